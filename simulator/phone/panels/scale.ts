import { element, panel } from '../dom';
import type { Phone } from '../Phone';

/** Lets people step on the scales beside the phone: one calls out what it weighs, the other is connected. */
export function scale(phone: Phone) {
  const weight = element('input', { type: 'number', min: '1', max: '200', step: '0.1', value: '65.3' });
  const stepOn = (text: string, isBarefoot: boolean) =>
    element(
      'button',
      {
        onclick: () =>
          void fetch('/simulator/scale', {
            method: 'POST',
            headers: { 'Content-Type': 'application/json' },
            body: JSON.stringify({ weight: weight.valueAsNumber, isBarefoot }),
          }),
      },
      text,
    );
  return panel(
    '体脂秤',
    element('label', {}, '体重（kg）', weight),
    element('div', { className: 'buttons pairs' }, stepOn('光脚站上去', true), stepOn('穿鞋站上去', false)),
    element(
      'div',
      { className: 'buttons single' },
      element('button', { onclick: () => phone.app?.fatScale.stepOn(weight.valueAsNumber) }, '站上客厅的智能秤'),
    ),
  );
}
