import { element, panel } from '../dom';
import type { Phone } from '../Phone';

/** Lets people wear the bracelet, and answer on it. */
export function bracelet(phone: Phone) {
  const isWorn = element('input', { type: 'checkbox', checked: true });
  isWorn.onchange = () => phone.app?.bracelet.wear(isWorn.checked);
  phone.onChange(() => (isWorn.checked = phone.app?.bracelet.isWorn ?? true));
  const press = (text: string, onclick: () => void) => element('button', { onclick }, text);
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
  );
}
