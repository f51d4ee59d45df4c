import { element, optionsOf, panel } from '../dom';
import type { Phone } from '../Phone';

const outcomes = { 0: '量好了', 1: '袖带没有绑好', 3: '没有测到脉搏', 4: '有人说话或摇动', 6: '电量不足' };

/** Lets people measure with the blood-pressure meter beside the phone. It begins once the app listens. */
export function meter(_phone: Phone, events: EventSource) {
  const value = (initial: number) => element('input', { type: 'number', min: '1', max: '255', value: String(initial) });
  const [systolic, diastolic, heartRate] = [value(120), value(80), value(72)];
  const isIrregular = element('input', { type: 'checkbox' });
  const outcome = element('select', {}, ...optionsOf(outcomes));
  const isOn = element('input', { type: 'checkbox' });

  const values = () => ({
    systolic: systolic.valueAsNumber,
    diastolic: diastolic.valueAsNumber,
    heartRate: heartRate.valueAsNumber,
    isIrregular: isIrregular.checked,
  });
  isOn.onchange = () =>
    void fetch('/simulator/meter', {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify({ isOn: isOn.checked, outcome: Number(outcome.value) || values() }),
    });
  events.addEventListener('meter', ({ data }: MessageEvent<string>) => {
    isOn.checked = (JSON.parse(data) as { isOn: boolean }).isOn;
  });
  return panel(
    '血压仪',
    element('label', {}, '收缩压', systolic),
    element('label', {}, '舒张压', diastolic),
    element('label', {}, '心率', heartRate),
    element('label', {}, '心率不齐', isIrregular),
    element('label', {}, '结果', outcome),
    element('label', {}, '开机', isOn),
  );
}
