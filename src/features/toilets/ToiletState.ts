import { action, makeObservable, observable, observableRef } from 'mobx';

import { CONFIG } from '../../ground/requests';
import { isSameMacAddress } from './macAddress';
import type { ToiletDeviceInfo } from './toiletRecords';
import { ToiletRemoteController } from './ToiletRemoteController';

const WORKS_NORMALLY = 'URINE_TEST';
const FAILED_TEST = 'test_error';
const CAN_TEST = { state: 'normal', title: '可用', available: true };

/** What the server last said of a toilet. Everything is read afresh from its record, which each list replaces. */
export class ToiletState {
  readonly id: string;
  info: ToiletDeviceInfo;
  /** A new object after each load, so read it from the toilet each time. */
  remoteController: ToiletRemoteController | null = null;
  /** No longer among the account's toilets. Screens that still show it stay usable. */
  removed = false;

  constructor(info: ToiletDeviceInfo) {
    this.id = info.device_id;
    this.info = info;
    makeObservable(this, {
      info: observableRef,
      remoteController: observableRef,
      removed: observable,
      realodFromInfo: action,
    });
    this.realodFromInfo(info);
  }

  realodFromInfo(info: ToiletDeviceInfo) {
    if (info.device_id !== this.id) throw new Error(`The record of ${info.device_id} does not belong to ${this.id}`);
    this.info = info;
    const { remote_controller: reader, status } = info;
    this.remoteController = reader ? new ToiletRemoteController(reader, status?.last_update_time) : null;
  }

  get name() {
    return this.info.name ?? '';
  }

  get model() {
    return this.info.model;
  }

  get serialNumber() {
    return this.info.serial_number;
  }

  get brandName() {
    return this.info.brand_name;
  }

  get brandServiceTel() {
    return this.info.brand_service_tel || CONFIG.customer_service_number;
  }

  get firmwareVersion() {
    return this.status.firmware_version;
  }

  get network() {
    const { ip, essid, mac_addr } = this.status.network ?? {};
    return { ip, essid, macAddress: mac_addr?.toLowerCase() };
  }

  get ble() {
    return { macAddress: this.status.ble?.mac?.toLowerCase() };
  }

  isBleMacAddressMatch(address?: string) {
    return isSameMacAddress(address, this.ble.macAddress);
  }

  /** The chips and the recycle box. */
  get slots() {
    return this.info.slots ?? [];
  }

  get chipSlots() {
    return this.slots.filter(({ is_trash }) => !is_trash);
  }

  get trashFull() {
    return this.info.trash_full ?? false;
  }

  get trashUnmounted() {
    return this.info.trash_unmounted ?? false;
  }

  get doorClosed() {
    return this.status.door_closed !== false;
  }

  get waterPressure() {
    return this.status.water_pressure !== false;
  }

  get networkDisconnected() {
    return this.info.network_disconnected ?? false;
  }

  get deviceFault() {
    return this.status.mode !== WORKS_NORMALLY;
  }

  get isInit() {
    return this.info.is_init ?? false;
  }

  get isWorking() {
    return this.info.is_working ?? false;
  }

  get deviceUrineState() {
    const { urine_available_state: state } = this.info;
    return state ? { ...CAN_TEST, available: false, ...state } : CAN_TEST;
  }

  get dipstickCategories() {
    return this.info.dipstick_categories ?? [];
  }

  get testItems() {
    return this.info.test_items ?? [];
  }

  get authCode() {
    return this.status.auth_code;
  }

  get urinalysisEnable() {
    return this.status.urinalysis_enable !== false;
  }

  get supportUrinalysisSwitch() {
    return this.status.urinalysis_enable !== undefined;
  }

  /** As the switch shows it: a toilet that does not know whether it is on counts as off. */
  get urinalysisSwitchEnabled() {
    return !this.supportUrinalysisSwitch || Boolean(this.status.urinalysis_enable);
  }

  /** None when the toilet has no such module. */
  get ecg() {
    return this.status.ecg;
  }

  get ecgModule() {
    return this.ecg;
  }

  get autocleanTime() {
    return this.status.autoclean_time;
  }

  get supportAutoTest() {
    return this.model?.split('-').at(-1) === 'vB';
  }

  get isAutoTesting() {
    return this.supportAutoTest && (this.info.is_auto_testing ?? true);
  }

  get autoTestTimes() {
    return this.info.auto_testing_times ?? [];
  }

  get supportedControllers() {
    return this.info.supported_controllers ?? [];
  }

  /** What is wrong with the toilet itself. Failed tests are told apart. */
  get errors() {
    return this.info.errors?.filter(({ id }) => id !== FAILED_TEST) ?? [];
  }

  get latestTestError() {
    return newest(this.info.errors?.filter(({ id }) => id === FAILED_TEST) ?? []);
  }

  private get status() {
    return this.info.status ?? {};
  }
}

/** Of those with the same time, the first. */
export const newest = <Item extends { time?: number }>(items: Item[]) =>
  items.reduce<Item | undefined>((best, item) => (best && (item.time ?? 0) <= (best.time ?? 0) ? best : item), undefined);
