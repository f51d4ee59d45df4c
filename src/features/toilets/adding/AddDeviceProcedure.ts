import { action, makeObservable, observable } from 'mobx';

import type { DiscoveredToiletDevice } from '../../../bluetooth/devices';
import { BleDeviceDisconnectedError } from '../../../bluetooth/errors';
import { NotProgressingError, Steps } from '../../../bluetooth/procedures/Steps';
import type { ToiletBleConnection } from '../../../bluetooth/ToiletBleConnection';
import { Dialog } from '../../../common/components/dialogs/Dialog';
import { TimeoutError } from '../../../ground/async';
import { reasonOf } from '../../../ground/requests';
import { goBackFrom } from '../../../navigation/goBackFrom';
import type { Navigation } from '../../../navigation/routeTypes';
import { whenInFront, type ScreenFocus } from '../../../navigation/whenInFront';
import type { DeviceManager } from '../DeviceManager';
import { ProcedurePageHandle } from './ProcedurePageHandle';
import { serverFailure } from './serverFailure';

const ID_START = 'kyv-toilet-device.';

/** The toilet as the pages know it. */
export interface DeviceInfo {
  id: string;
  serialNumber: string;
  /** Once it is added. */
  name?: string;
}

export type FirstPage = 'ValidPassword' | 'Wifi' | 'Add';
export type Page = FirstPage | 'Rename';

interface ProcedureOptions {
  navigation: Pick<Navigation, 'navigate' | 'dispatch'> & ScreenFocus;
  deviceManager: DeviceManager;
  /** The screen that closes, with all pages above it, when the toilet is added or the person gives up. */
  cancelScreenKey: string;
}

/**
 * Adds one toilet to the account, from the first word over Bluetooth to its new name. It runs once: whoever wants to try
 * again makes a new one. What goes wrong before its first page is said here; from then on the pages speak.
 */
export class AddDeviceProcedure {
  progressing = false;
  /** The screen that holds the pages, while it is open. */
  pagesScreen?: ScreenFocus;

  private readonly steps = new Steps();
  private connection?: ToiletBleConnection;
  private firstPage?: FirstPage;
  private page?: ProcedurePageHandle;

  constructor(
    readonly peripheral: DiscoveredToiletDevice,
    private readonly options: ProcedureOptions,
  ) {
    makeObservable<this, 'setProgressing'>(this, { progressing: observable, setProgressing: action });
  }

  /** Never fails. */
  async start() {
    this.setProgressing(true);
    try {
      await this.addDevice();
      this.cancel();
    } catch (error) {
      const isForPeople = this.progressing && !this.firstPage;
      this.cancel();
      if (isForPeople) void Dialog.alert({ title: '添加设备失败', message: reasonOf(error, '蓝牙连接断开') });
    }
  }

  /** Ends it at any time: from then on neither the toilet nor the server hears of it. */
  cancel() {
    if (!this.progressing) return;
    this.setProgressing(false);
    this.steps.stop();
    this.connection?.disconnect();
    this.page?.next();
  }

  private async addDevice() {
    const { deviceManager, navigation, cancelScreenKey } = this.options;
    const connection = (this.connection = await this.steps.connect(this.peripheral));
    await this._executeBle(() => connection.start());
    const { id, bindCode } = await this._executeBle(() => connection.getDeviceInfo());
    const { essid, ip } = await this._executeBle(() => connection.getWifiStatus());
    const deviceInfo: DeviceInfo = { id, serialNumber: id.replace(ID_START, '') };
    const findDevice = () => deviceManager.devices.find((device) => device.id === id);

    await this._executeApi(() => deviceManager.fetchDevices());
    if (findDevice()) throw new Error(`设备“${deviceInfo.serialNumber}”已绑定`);
    const password = (await this.needsPassword(deviceInfo)) ? await this.navigatePage('ValidPassword', { deviceInfo }) : '';
    if (!essid || !ip) await this.navigatePage('Wifi');
    await this.navigatePage('Add', { deviceInfo, password, bindCode });

    const device = findDevice();
    try {
      if (device) await this.navigatePage('Rename', { device, deviceInfo: { ...deviceInfo, name: device.name } });
    } finally {
      // The toilet is added, whether it got a name or not.
      whenInFront(this.screen, () => goBackFrom(navigation, cancelScreenKey));
    }
  }

  /** Asks the server to add the toilet, but only to see whether it would. */
  private async needsPassword({ id, serialNumber }: DeviceInfo) {
    try {
      await this._executeApi(() => this.options.deviceManager.validDevicePassword(id));
      return false;
    } catch (error) {
      const { status } = error as ReturnType<typeof serverFailure>;
      if (status === 404) throw new Error(`设备“${serialNumber}”未在云端注册`);
      if (status !== 403) throw error;
      return true;
    }
  }

  /** Completes with what the page hands on. The first page decides which stack holds all of them. */
  private navigatePage(name: Page, params: object = {}) {
    return this.steps.run(() => {
      const page = (this.page = new ProcedurePageHandle(this.connection!, () => this.giveUp()));
      this.firstPage ??= name as FirstPage;
      const stack = `ADProc_${this.firstPage}` as const;
      const opening = { procedure: this, screen: `${stack}_${name}` as const, params: { ...params, procedure: page } };
      whenInFront(this.screen, () => page.settled || this.options.navigation.navigate(`${stack}_Start`, opening));
      return page.result;
    });
  }

  /** Where people follow the procedure. */
  private get screen() {
    return this.pagesScreen ?? this.options.navigation;
  }

  private giveUp() {
    goBackFrom(this.options.navigation, this.options.cancelScreenKey);
    this.cancel();
  }

  private async _executeBle<Result>(step: () => Promise<Result>) {
    try {
      return await this.steps.run(step);
    } catch (error) {
      if (error instanceof BleDeviceDisconnectedError) throw new Error('蓝牙连接失败');
      if (error instanceof TimeoutError) throw new Error('操作超时');
      throw error;
    }
  }

  private async _executeApi<Result>(step: () => Promise<Result>) {
    try {
      return await this.steps.run(step);
    } catch (error) {
      throw error instanceof NotProgressingError ? error : serverFailure(error);
    }
  }

  private setProgressing(progressing: boolean) {
    this.progressing = progressing;
  }
}
