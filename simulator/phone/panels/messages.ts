import { DEMO } from '../../world/addDemoAccount';
import type { Sms } from '../../world/SmsCentre';
import { element, hint, panel } from '../dom';
import type { Phone } from '../Phone';

/** The SMS that reach the phone. */
export function messages(phone: Phone, events: EventSource) {
  const list = element('ul', { className: 'messages' });
  const empty = hint(`还没有短信。在应用里输入手机号并登录，验证码会马上出现在这里。想看看有数据的样子，请用 ${DEMO}。`);
  let newest: number | undefined;

  events.addEventListener('sms', ({ data }: MessageEvent<string>) => {
    const received = JSON.parse(data) as Sms[];
    list.replaceChildren(...received.map((sms) => messageItem(sms, phone)));
    empty.hidden = received.length > 0;
    const [latest] = received;
    // The first list holds what came before the page was opened.
    if (latest && newest !== undefined && latest.time > newest) {
      phone.notify(`短信 ${latest.mobile}`, latest.text, () => void useCode(latest.code, phone));
    }
    newest = latest?.time ?? 0;
  });
  const created = panel('短信', empty, list);
  created.open = true;
  return created;
}

function messageItem({ mobile, text, code, time }: Sms, phone: Phone) {
  const [before, after] = text.split(code);
  const action = element('span', { className: 'action' }, '点按填入');
  const onclick = async () => {
    action.textContent = await useCode(code, phone);
    setTimeout(() => (action.textContent = '点按填入'), 2000);
  };
  return element(
    'li',
    {},
    element(
      'button',
      { onclick },
      element('small', {}, mobile, element('time', {}, clock(time))),
      element('span', {}, before ?? '', element('strong', {}, code), after ?? ''),
      action,
    ),
  );
}

async function useCode(code: string, phone: Phone) {
  if (phone.fillInCode(code)) return '已填入';
  try {
    await navigator.clipboard.writeText(code);
    return '已复制';
  } catch {
    return '请手动输入';
  }
}

const clock = (time: number) => new Date(time).toLocaleTimeString('zh-CN', { hour: '2-digit', minute: '2-digit' });
