/*
 * Holds the choice of toilet and chip kind for a test and starts that test. `enter` begins a
 * visit: it restores the remembered choice, loads the toilets and runs `settle` whenever the
 * choice or the toilets change, which fills gaps and saves the result. The chosen toilet lives in
 * the `DeviceManager`, while the kinds are kept here by toilet id. `trigger` starts the test and
 * hands the outcome to `openResult`, unless the visit has ended by then.
 */
import { action, autorun, computed, makeObservable, observable, observableRef, runInAction } from 'mobx';

import { sleep } from '../../../ground/async';
import { recordOf, text } from '../../../ground/readers';
import type { DeviceManager } from '../../toilets/DeviceManager';
import type { ToiletDevice } from '../../toilets/ToiletDevice';
import { recall, remember } from '../remembered';
import { tryToStart, type StartFailure } from '../testing/startFailure';

export type DipstickCategory = ToiletDevice['dipstickCategories'][number];

const SELECTED_KEY = 'trigger_selected_info';
/** The button stays as it is until the result covers it. */
const SCREEN_MS = 1000;

const ABOUT_LIGHT = [
  '请依据马桶仓门运行状态指示灯判断',
  '绿灯闪烁表示设备已经开始工作，请及时排尿',
  '绿灯常亮表示设备暂未收到检测任务，若设备长时',
  '间没有反应请重新启动检测',
];

const selectedInfo = recordOf({}, { device: text, dipsticks: recordOf({}, {}) });

/**
 * A category without a state counts as not usable.
 */
export const isUsable = ({ urine_available_state: state }: DipstickCategory) => state?.available === true;

/** Which toilet and which kind of chip people test with, remembered from the last time, and the start of that test. */
export class ChipTrigger {
  /** The last choice is known. */
  inited = false;
  requesting = false;
  /** The kind of chip chosen for each toilet, by their ids. */
  private dipsticks: Readonly<Record<string, unknown>> = {};
  /**
   * Not observable, since nothing is drawn from it. It is read after each wait to see whether the
   * visit has ended.
   */
  private hasLeft = false;

  constructor(
    private readonly deviceManager: DeviceManager,
    private readonly openResult: (error?: StartFailure) => void,
  ) {
    // `dipsticks` and `setRequesting` are private, so MobX's types accept them only when they are
    // named in the type argument.
    makeObservable<this, 'dipsticks' | 'setRequesting'>(this, {
      inited: observable,
      requesting: observable,
      dipsticks: observableRef,
      selectedDevice: computed,
      selectedDipstickCategory: computed,
      selectDipstickCategory: action,
      setRequesting: action,
    });
  }

  get selectedDevice(): ToiletDevice | undefined {
    const { devices, defaultTriggerDeviceId } = this.deviceManager;
    // A default id that matches no toilet falls back to the first one; without toilets there is
    // none.
    return devices.find(({ id }) => id === defaultTriggerDeviceId) ?? devices[0];
  }

  get selectedDipstickCategory() {
    const { selectedDevice: device } = this;
    // Undefined when nothing is chosen for this toilet or the chosen kind is no longer listed.
    // `settle` then picks another.
    return device?.dipstickCategories.find(({ id }) => id === this.dipsticks[device.id]);
  }

  get canStart() {
    const { selectedDevice: device, selectedDipstickCategory: category } = this;
    return Boolean(device?.deviceUrineState.available && category && isUsable(category));
  }

  /** Also when somebody has left the screen meanwhile, and comes back. */
  get isStarting() {
    return this.requesting || this.selectedDevice?.isStarting === true;
  }

  get startLabel() {
    if (this.canStart) return this.isStarting ? '启动中' : '立即启动';
    if (!this.selectedDevice?.deviceUrineState.available) return '设备当前不可检测';
    return this.selectedDevice.dipstickCategories.some(isUsable) ? '无可用芯片' : '未选择检测芯片';
  }

  /** Returns the function that ends it. */
  enter() {
    this.hasLeft = false;
    // Nothing is settled before `inited`; otherwise the first toilet would be saved over the
    // remembered choice before that has been read.
    const stopKeeping = autorun(() => this.inited && this.settle());
    void this.restore();
    this.deviceManager.fetchDevices().catch((error: unknown) => console.warn('Cannot load the toilets', error));
    return () => {
      this.hasLeft = true;
      stopKeeping();
    };
  }

  /** Toilets that are gone are forgotten. */
  selectDipstickCategory(id: string) {
    const { selectedDevice, dipsticks } = this;
    if (!selectedDevice) return;
    const known = this.deviceManager.devices.filter((device) => device.id in dipsticks);
    // A new object is needed because the map is observed by reference only. With toilet A present,
    // { A: x, gone: y } and a choice of z for A become { A: z }.
    this.dipsticks = { ...Object.fromEntries(known.map((device) => [device.id, dipsticks[device.id]])), [selectedDevice.id]: id };
  }

  async trigger() {
    const { selectedDevice: device, selectedDipstickCategory: category } = this;
    // This check and the next line run without a wait between them, so a double tap starts one
    // test.
    if (this.isStarting || !device || !category) return;
    this.setRequesting(true);
    const { failure } = await tryToStart(device, { dipstickType: category.id }, ABOUT_LIGHT);
    if (!this.hasLeft) {
      this.openResult(failure);
      // `requesting` stays true meanwhile, so the button cannot be pressed again before the result
      // is on top.
      await sleep(SCREEN_MS);
    }
    this.setRequesting(false);
  }

  private async restore() {
    const { device = null, dipsticks = {} } = selectedInfo(await recall(this.kvStore, SELECTED_KEY)) ?? {};
    // Reading takes time. A visit that has ended must not change the toilet chosen in the shared
    // manager.
    if (this.hasLeft) return;
    // One action, so that `settle` first runs when the toilet and the kinds are both in place.
    runInAction(() => {
      this.deviceManager.selectDefaultTriggerDeviceId(device);
      this.dipsticks = dipsticks;
      this.inited = true;
    });
  }

  /** Where nothing is chosen yet, it chooses. Then it keeps the choice. */
  private settle() {
    const { deviceManager, selectedDevice: device, selectedDipstickCategory: category } = this;
    // A chosen kind that is used up still counts as chosen; only a missing one is replaced.
    const firstUsable = category ? undefined : device?.dipstickCategories.find(isUsable);
    runInAction(() => {
      deviceManager.selectDefaultTriggerDeviceId(device?.id ?? null);
      if (device && firstUsable) this.dipsticks = { [device.id]: firstUsable.id };
    });
    // These reads lie outside the action, so the autorun tracks them and saves later choices as
    // well.
    void remember(this.kvStore, SELECTED_KEY, { device: deviceManager.defaultTriggerDeviceId, dipsticks: this.dipsticks });
  }

  private get kvStore() {
    return this.deviceManager.session.kvStore;
  }

  private setRequesting(isRequesting: boolean) {
    this.requesting = isRequesting;
  }
}
