import { IconNames } from '../../../../common/img/iconNames';
import { clock } from '../../../../ground/clock';
import type { ChipSlot } from '../../../toilets/toiletRecords';
import type { HealthTestRecord } from '../HealthTestRecord';
import { startUrinalysis } from '../startOnToilet';
import { DeviceTestItem } from './DeviceTestItem';
import type { DeviceTestModule } from './DeviceTestModule';
import type { TestState } from './TestAvailability';

const DAY_SECS = 24 * 3600;
const KIND = '芯片';

/** A urinalysis with the chip of one slot. */
export class UrinalysisTestItem extends DeviceTestItem {
  readonly samplingIcon = IconNames.URINE_2;

  constructor(
    module: DeviceTestModule,
    /** Of the slot, among all of the toilet. */
    private readonly index: number,
  ) {
    super(module);
  }

  get icon() {
    if (this.device.slots.length !== 2) return IconNames.URINE_2;
    return this.index ? IconNames.SLOT_RIGHT : IconNames.SLOT_LEFT;
  }

  get title() {
    return this.dipstickName ? `${this.dipstickName}尿检` : '尿液检测';
  }

  get dipstickName() {
    return this.slot.dipstick?.name?.slice(0, -KIND.length) || null;
  }

  get states() {
    return this.slot.is_trash ? [{ text: '此为回收盒' }] : [...this.module.states, stateOf(this.slot)];
  }

  override createInitTest() {
    const test = super.createInitTest();
    return { ...test, id: `${test.id}-${this.index}`, start_params: { box_index: this.index } };
  }

  protected override extraTestFilter({ startParams }: HealthTestRecord) {
    return startParams.box_index === this.index;
  }

  protected start() {
    return startUrinalysis(this.device, { dipstickType: this.slot.dipstick?.category_id, boxIndex: this.index });
  }

  /** As it is now: chips are used up and replaced. */
  private get slot(): ChipSlot {
    return this.device.slots[this.index] ?? {};
  }
}

function stateOf({ dipstick: chip }: ChipSlot): TestState {
  if (!chip) return { text: '未挂载芯片' };
  const { left_count: left, expired, exp_date = NaN } = chip;
  if (left === 0) return { text: '芯片已用尽' };
  const days = Math.ceil((exp_date - clock.now() / 1000) / DAY_SECS);
  if (expired || days <= 0) return { text: '芯片已过期' };
  const known = [left && `${left}片`, days && `${days}天过期`];
  return { text: known.filter(Boolean).join(' | '), available: true };
}
