import { element, hint, panel } from '../dom';
import type { Phone } from '../Phone';

const SHOW_EVERY_MS = 200;

const waiting = {
  wrist: '手环没有戴在手上，应用连不上它。',
  binding: '手环还没有绑定：请在应用的“我的设备”里添加。测到的数据先存在手环里。',
  confirmation: '应用想绑定手环，请点“确认绑定”。',
  readings: '手环已连接，还没有新的数据。',
  sync: '测好了，数据还在手环里。应用一分钟内会来取。',
};
const handedOver = (time: Date) =>
  `应用在 ${time.toLocaleTimeString('zh-CN')} 取走了数据，20 秒内会出现在首页“数据记录”的心率、血氧或睡眠里。`;

/** Lets people wear the bracelet, and answer on it. Its readings take over a minute to show, so it tells where they are. */
export function bracelet(phone: Phone) {
  const isWorn = element('input', { type: 'checkbox', checked: true });
  isWorn.onchange = () => phone.app?.bracelet.wear(isWorn.checked);
  phone.onChange(() => (isWorn.checked = phone.app?.bracelet.isWorn ?? true));
  const press = (text: string, onclick: () => void) => element('button', { onclick }, text);
  const status = Object.assign(hint(), { role: 'status' });
  setInterval(() => {
    const { awaits, handedOverAt } = phone.app?.bracelet ?? {};
    const text = awaits === 'readings' && handedOverAt ? handedOver(handedOverAt) : awaits ? waiting[awaits] : '';
    if (status.textContent !== text) status.textContent = text;
  }, SHOW_EVERY_MS);
  return panel(
    '手环',
    element('label', {}, '戴在手上', isWorn),
    element(
      'div',
      { className: 'buttons pairs' },
      press('测一小时', () => phone.app?.bracelet.measureHour()),
      press('测一晚', () => phone.app?.bracelet.measureNight()),
      press('确认绑定', () => phone.app?.bracelet.confirm()),
    ),
    status,
  );
}
