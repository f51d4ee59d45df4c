import { element, panel } from '../dom';

/** Lets people step on the scale beside the phone. */
export function scale() {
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
  );
}
