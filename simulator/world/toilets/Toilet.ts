import { randomUUID } from 'node:crypto';

import type { ChipSlot, Dipstick, ToiletDeviceInfo, UrineTestItem } from '../../../src/features/toilets/toiletRecords';
import { clock } from '../../clock';
import { Refusal } from '../../server/answers';
import type { Simulator } from '../../Simulator';
import type { HealthTest, TestStart } from './HealthTests';
import { ToiletBluetooth } from './ToiletBluetooth';
import { ToiletService } from './ToiletService';

export type ToiletStatus = NonNullable<ToiletDeviceInfo['status']>;
type Reader = NonNullable<ToiletDeviceInfo['remote_controller']>;
type ToiletReport = ToiletDeviceInfo & { name: string; status: ToiletStatus; slots: ChipSlot[] };

/** Something that the server passes on to the toilet. */
interface Order {
  carryOut: () => void;
  /** Unix milliseconds. */
  notBefore: number;
  notBeforeRead: number;
}

interface StartAction {
  start_params: { action_id: string };
  failed: boolean;
  error?: { message: string };
}

const LOW = 0.1;
const CAN_TEST = { state: 'normal', title: '可用', available: true };

/** A toilet in somebody's bathroom. It reports how it is, and carries out in its own time what it is told. */
export class Toilet {
  owner?: string;
  /** Asked for when somebody wants to add it; none when empty. */
  password = '';
  readonly bindCode = randomUUID().slice(0, 8);
  /** Lets visitors use it. */
  visitorToken: string = randomUUID();
  /** How long it takes to carry something out: at least so many milliseconds, and so many readings of the account's list. */
  pace = { millis: 3000, reads: 0 };
  /** How often it tells the server how it is, and learns of new keys and fingers. */
  reportEverySecs = 5;
  /** What the next test start fails with, whatever state the toilet is in. */
  nextStartFailure?: string;
  readonly startActions: StartAction[] = [];
  readonly bluetooth = new ToiletBluetooth(this);
  readonly service = new ToiletService(this);
  /** Those that it makes right now: it can look at urine and listen to a heart at once. */
  readonly tests = new Map<TestStart['type'], HealthTest>();
  /** Whether the server has heard of it at all. */
  isRegistered = true;

  private readonly orders: Order[] = [];
  private reads = 0;

  constructor(
    /** What it reports. Tests and the phone page change it as they like. */
    readonly state: ToiletReport,
    readonly simulator: Simulator,
  ) {}

  get id() {
    return this.state.device_id;
  }

  begin(start: TestStart) {
    this.simulator.healthTests.begin(this, start);
  }

  /** The toilet as its owner's list shows it. */
  read(): ToiletDeviceInfo {
    this.reads++;
    this.catchUp();
    const slots = this.state.slots.map((slot) => (slot.is_trash ? this.recycleBox : { ...slot, dipstick: aged(slot.dipstick) }));
    const chips = slots.flatMap(({ is_trash, dipstick }) => (dipstick && !is_trash ? dipstick : []));
    const kinds = [...new Set(chips.map(({ category_id }) => category_id))];
    const { status } = this.state;
    const ecg = status.ecg && this.tests.has('ecg') ? { ...status.ecg, status: 'WORKING' } : status.ecg;
    return {
      ...this.state,
      status: { ...status, ecg },
      is_working: this.tests.has('urinalysis'),
      slots,
      urine_available_state: this.obstacle ? unavailable(this.obstacle) : stateOf(chips),
      dipstick_categories: kinds.map((id) => {
        const ofKind = chips.filter(({ category_id }) => category_id === id);
        return { id: id!, name: ofKind[0]?.name, urine_available_state: stateOf(ofKind) };
      }),
    };
  }

  /** Does what is due by now. A toilet without a network hears of nothing, and is not heard of. */
  catchUp() {
    const { state, orders, reads } = this;
    if (state.network_disconnected) return;
    const isDue = ({ notBefore, notBeforeRead }: Order) => clock.now() >= notBefore && reads >= notBeforeRead;
    const due = orders.filter(isDue);
    due.forEach((order) => orders.splice(orders.indexOf(order), 1));
    due.forEach(({ carryOut }) => carryOut());
    if (clock.unix() - (state.status.last_update_time ?? 0) >= this.reportEverySecs) state.status.last_update_time = clock.unix();
  }

  /** A message of the server, such as "ecg.disable". */
  receive(type: string, content: { time?: string }) {
    const { status } = this.state;
    const on = type.endsWith('.enable');
    if (/^urinalysis\.(enable|disable)$/.test(type)) this.pass(() => (status.urinalysis_enable = on));
    if (/^ecg\.(enable|disable)$/.test(type) && status.ecg) this.pass(() => (status.ecg!.enable = on));
    if (type === 'autoclean.time.update') this.pass(() => (status.autoclean_time = content.time));
  }

  /** From its next report on, it names this reader. What another one knew is gone. */
  pair(reader: Reader) {
    this.pass(() => {
      if (this.state.remote_controller?.mac_addr !== reader.mac_addr) this.state.remote_controller = reader;
    });
  }

  /** The test that a start names by what it leads to, and by the chip that it uses. */
  itemFor(reportTypes?: unknown, dipstickType?: unknown) {
    if (!Array.isArray(reportTypes)) return undefined;
    const items = (this.state.test_items ?? []).filter(({ report_type }) => reportTypes.includes(report_type));
    return items.find(({ modules }) => modules?.some(({ type }) => type === dipstickType)) ?? items[0];
  }

  /** As the server passes it on. */
  start(test: Omit<TestStart, 'id' | 'actionId'>) {
    const ids = { action_id: randomUUID(), thread_id: randomUUID(), health_test_id: randomUUID() };
    this.pass(() => {
      const message = this.nextStartFailure ?? this.refusalOf(ids.health_test_id, test.type);
      this.nextStartFailure = undefined;
      const action = { start_params: { action_id: ids.action_id }, failed: Boolean(message) };
      this.startActions.push({ ...action, ...(message && { error: { message } }) });
      if (!message) this.begin({ id: ids.health_test_id, actionId: ids.action_id, ...test });
    });
    return ids;
  }

  /** Where the chip for a test lies, by its place among all slots. */
  slotFor(item?: UrineTestItem) {
    const wanted = item?.modules?.find(({ module }) => module === 'urinalysis')?.type;
    const index = this.state.slots.findIndex(
      ({ dipstick }) => dipstick?.left_count && (!wanted || dipstick.category_id === wanted),
    );
    return index < 0 ? undefined : index;
  }

  useChip(index = -1) {
    const chip = this.state.slots[index]?.dipstick;
    if (chip?.left_count) chip.left_count--;
  }

  /** The paired reader, whose keys and fingers start tests. */
  get reader(): Required<Pick<Reader, 'keys' | 'fingerprints'>> {
    const { remote_controller: reader } = this.state;
    if (!reader) throw new Refusal(404, 'NotFound', 'No reader is paired with the toilet');
    return Object.assign(reader, { keys: reader.keys ?? [], fingerprints: reader.fingerprints ?? [] });
  }

  /** What it says to a start that it does not take, whichever way that comes. */
  refusalOf(testId: string, type: TestStart['type']) {
    const fault = type === 'urinalysis' ? this.fault : undefined;
    return fault ?? ((this.tests.get(type)?.id ?? testId) === testId ? undefined : '马桶正在检测');
  }

  /** What keeps the account from testing urine with it, as people read it. */
  private get obstacle() {
    return this.state.network_disconnected ? '网络已断开' : this.fault;
  }

  private get fault() {
    const { status, trash_full, trash_unmounted } = this.state;
    if (status.mode !== 'URINE_TEST') return '设备故障';
    if (status.urinalysis_enable === false) return '尿检功能已关闭';
    if (status.water_pressure === false) return '水压不足';
    if (status.door_closed === false) return '仓门未关闭';
    if (trash_unmounted) return '无回收盒';
    if (trash_full) return '回收盒已满';
    return undefined;
  }

  private get recycleBox(): ChipSlot {
    const { trash_full, trash_unmounted } = this.state;
    return { is_trash: true, ...(!trash_unmounted && { dipstick: { left_count: trash_full ? 30 : 8, max_count: 30 } }) };
  }

  private pass(carryOut: () => void) {
    const { millis, reads } = this.pace;
    this.orders.push({ carryOut, notBefore: clock.now() + millis, notBeforeRead: this.reads + reads });
  }
}

const aged = (chip?: Dipstick) => chip && { ...chip, expired: chip.expired ?? (chip.exp_date ?? Infinity) < clock.unix() };

const unavailable = (title: string) => ({ state: 'alert', title, available: false });

function stateOf(chips: Dipstick[]) {
  const usable = chips.filter(({ expired, left_count = 0 }) => !expired && left_count > 0);
  if (!usable.length) return unavailable(chips.length ? '芯片已用尽或过期' : '未安装芯片');
  const isLow = usable.every(({ left_count = 0, max_count = 1 }) => left_count / max_count <= LOW);
  return isLow ? { state: 'warn', title: '芯片不足', available: true } : CAN_TEST;
}
