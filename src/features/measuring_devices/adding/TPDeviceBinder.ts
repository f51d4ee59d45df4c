import { action, makeObservable, observable } from 'mobx';

import { Dialog } from '../../../common/components/dialogs/Dialog';
import type { RequestError } from '../../../ground/requests';
import type { TPDeviceManager } from '../TPDeviceManager';
import type { TPPeripheral } from './TPDiscovery';

type Status = 'INIT' | 'BINDING' | 'SUCCESS' | 'FAIL';

/** Adds one device to the account. Kinds that need more than the server's word have a binder of their own. */
export class TPDeviceBinder {
  status: Status = 'INIT';
  private isLeft = false;

  constructor(
    protected readonly peripheral: TPPeripheral,
    protected readonly tpDeviceManager: TPDeviceManager,
    /** Takes people back to the search. */
    private readonly goBack: () => void,
  ) {
    makeObservable<this, 'setStatus'>(this, { status: observable, setStatus: action });
  }

  /** Never fails: what came of it is in `status`. */
  async bind() {
    if (this.status === 'BINDING' || this.status === 'SUCCESS') return;
    this.setStatus('BINDING');
    try {
      const { deviceId, json } = await this._bind();
      await this.tpDeviceManager.bind(deviceId, json);
      this.setStatus('SUCCESS');
    } catch (error) {
      if ((error as RequestError).status === 409) return this.tellOfDuplicate();
      console.error('Failed to bind third party device', error);
      this.setStatus('FAIL');
    }
  }

  /** Nobody waits for it any more. What has begun goes on. */
  leave() {
    this.isLeft = true;
  }

  /** Once it is added. */
  getBoundDevice() {
    return this.tpDeviceManager.getDevice(this.deviceId);
  }

  protected async _bind() {
    return { deviceId: this.deviceId, json: this.peripheral.bindInfo ?? {} };
  }

  private get deviceId() {
    return `${this.peripheral.type}.${this.peripheral.id}`;
  }

  private async tellOfDuplicate() {
    if (this.isLeft) return;
    await Dialog.alert({ title: '重复绑定', message: '无法重复绑定同一设备' });
    this.goBack();
  }

  private setStatus(status: Status) {
    this.status = status;
  }
}
