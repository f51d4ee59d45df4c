import type { ChipSlot, ToiletDeviceInfo } from '../../../src/features/toilets/toiletRecords';
import type { ToiletService } from '../../world/toilets/ToiletService';
import { element, optionsOf, panel } from '../dom';
import type { Phone } from '../Phone';

const DAY_SECS = 24 * 3600;
const ecgStates = { '': '没有', UNKNOWN: '断电', READY: '正常', WORKING: '测量中' };
const boxStates = { ready: '正常', full: '已满', missing: '没有' };

/** What a technician can meet. */
const pipelines = {
  work: { label: '成功', service: { isStuck: false, pipelineError: '' } },
  fail: { label: '失败：水泵故障', service: { isStuck: false, pipelineError: '水泵故障' } },
  hang: { label: '没有回答', service: { isStuck: true, pipelineError: '' } },
};
const urinalyses = {
  soon: { label: '成功', service: { questions: 2, urinalysisError: '' } },
  fail: { label: '失败：芯片用尽', service: { questions: 2, urinalysisError: '芯片用尽' } },
  never: { label: '没有结果', service: { questions: 1000, urinalysisError: '' } },
};

/** The toilet, how it stands to phones nearby, and what it does for technicians. */
type ShownToilet = ToiletDeviceInfo & {
  isFree: boolean;
  bluetooth: { isOn: boolean; isNear: boolean };
  service: ToiletService['behaviour'];
};

/** A control with the part of a toilet's state that it stands for. */
interface Field {
  row: HTMLElement;
  show(state: ShownToilet): void;
}
/** Takes only what changes, at its place. */
type Change = (fields: object) => void;

/** Lets people do to a toilet what otherwise happens in the bathroom. */
export function toilets(_phone: Phone, events: EventSource) {
  const choice = element('select');
  const digits = element('output');
  const chips = element('div');
  let known: ShownToilet[] = [];

  const chosen = () => known.find(({ device_id }) => device_id === choice.value) ?? known[0]!;
  const change: Change = (fields) =>
    void fetch(`/simulator/toilets/${chosen().device_id}`, {
      method: 'PUT',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify(fields),
    });

  const fields: Field[] = [
    tick(
      '已通电',
      ({ bluetooth }) => bluetooth.isOn,
      (isOn) => change({ bluetooth: { isOn } }),
    ),
    tick(
      '在手机附近',
      ({ bluetooth }) => bluetooth.isNear,
      (isNear) => change({ bluetooth: { isNear } }),
    ),
    tick(
      '已联网',
      ({ network_disconnected }) => !network_disconnected,
      (on) => change({ network_disconnected: !on }),
    ),
    tick(
      '没有故障',
      ({ status }) => status?.mode === 'URINE_TEST',
      (on) => change({ status: { mode: on ? 'URINE_TEST' : 'FAULT' } }),
    ),
    tick(
      '水压正常',
      ({ status }) => status?.water_pressure !== false,
      (on) => change({ status: { water_pressure: on } }),
    ),
    tick(
      '仓门关好',
      ({ status }) => status?.door_closed !== false,
      (on) => change({ status: { door_closed: on } }),
    ),
    pick('回收盒', boxStates, boxOf, (box) => change({ trash_full: box === 'full', trash_unmounted: box === 'missing' })),
    pick(
      '生物电模块',
      ecgStates,
      ({ status }) => status?.ecg?.status ?? '',
      (status) => change({ status: { ecg: status ? { status, enable: true } : null } }),
    ),
    tick(
      'IP 地址没有变',
      ({ service }) => !service.isReplaced,
      (isItself) => change({ service: { isReplaced: !isItself } }),
    ),
    pick(
      '硬件测试',
      labelsOf(pipelines),
      ({ service: { isStuck, pipelineError } }) => (isStuck ? 'hang' : pipelineError ? 'fail' : 'work'),
      (kind) => change({ service: pipelines[kind as keyof typeof pipelines].service }),
    ),
    pick(
      '尿检测试',
      labelsOf(urinalyses),
      ({ service: { questions, urinalysisError } }) => (urinalysisError ? 'fail' : questions > 2 ? 'never' : 'soon'),
      (kind) => change({ service: urinalyses[kind as keyof typeof urinalyses].service }),
    ),
  ];

  function show() {
    const state = chosen();
    digits.value = state.serial_number?.replace('BBBK', '') ?? '';
    fields.forEach((field) => field.show(state));
    // Whoever is typing a number goes on typing.
    if (!chips.contains(document.activeElement)) chips.replaceChildren(...chipRows(state.slots ?? [], change));
  }
  choice.onchange = show;
  const useWithoutPhone = () => void fetch(`/simulator/toilets/${chosen().device_id}/unknown_results`, { method: 'POST' });

  events.addEventListener('toilets', ({ data }: MessageEvent<string>) => {
    known = JSON.parse(data) as ShownToilet[];
    const { device_id } = chosen();
    choice.replaceChildren(
      ...known.map(({ device_id, name = '', isFree }) => element('option', { value: device_id }, isFree ? '未绑定的马桶' : name)),
    );
    choice.value = device_id;
    show();
  });
  return panel(
    '马桶',
    element('label', {}, '马桶', choice),
    element('label', {}, '标签上的数字', digits),
    ...fields.map(({ row }) => row),
    chips,
    element('div', { className: 'buttons single' }, element('button', { onclick: useWithoutPhone }, '有人没带手机就用了马桶')),
  );
}

const labelsOf = (kinds: Record<string, { label: string }>) =>
  Object.fromEntries(Object.entries(kinds).map(([kind, { label }]) => [kind, label]));

const boxOf = ({ trash_full, trash_unmounted }: ToiletDeviceInfo) =>
  trash_unmounted ? 'missing' : trash_full ? 'full' : 'ready';

function tick(label: string, read: (state: ShownToilet) => boolean, write: (on: boolean) => void): Field {
  const control = element('input', { type: 'checkbox', onchange: () => write(control.checked) });
  return { row: element('label', {}, label, control), show: (state) => (control.checked = read(state)) };
}

function pick(
  label: string,
  options: Record<string, string>,
  read: (state: ShownToilet) => string,
  write: (value: string) => void,
): Field {
  const control = element('select', { onchange: () => write(control.value) }, ...optionsOf(options));
  return { row: element('label', {}, label, control), show: (state) => (control.value = read(state)) };
}

/** How many chips are left in each slot, and whether they can still be used. */
const chipRows = (slots: ChipSlot[], change: Change) =>
  slots.flatMap(({ dipstick }, index) => {
    if (!dipstick) return [];
    const put = (fields: typeof dipstick) => change({ slots: { [index]: { dipstick: fields } } });
    const now = Date.now() / 1000;
    const left = element('input', {
      type: 'number',
      min: '0',
      max: String(dipstick.max_count),
      value: String(dipstick.left_count),
    });
    const isExpired = element('input', { type: 'checkbox', checked: (dipstick.exp_date ?? Infinity) < now });
    left.onchange = () => put({ left_count: left.valueAsNumber });
    isExpired.onchange = () => put({ exp_date: Math.floor(now + (isExpired.checked ? -1 : 300) * DAY_SECS) });
    return [element('label', {}, `${dipstick.name}（片）`, left), element('label', {}, `${dipstick.name}已过期`, isExpired)];
  });
