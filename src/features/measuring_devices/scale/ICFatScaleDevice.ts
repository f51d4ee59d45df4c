import { action, makeObservable, observableRef } from 'mobx';

import { phone } from '../../../platform/phone';
import { MeasuringDevice } from '../measuring/MeasuringDevice';
import type { TPDeviceParts } from '../TPDevice';
import { ICFatScaleConnection } from './ICFatScaleConnection';

/** A scale whose maker's module keeps the connection, for as long as its account is in front. */
export class ICFatScaleDevice extends MeasuringDevice {
  static readonly TYPE = 'ic_fat_scale';
  protected readonly pannelId = 'fat_scale_data';
  protected readonly terms = ['Weight'];
  /** As the module says it. It counts as connected until there is other news. */
  connectStatus: unknown = 0;
  private unsubscribe: (() => void) | null = null;

  constructor(parts: TPDeviceParts) {
    super(parts);
    makeObservable<this, 'setStatus'>(this, { connectStatus: observableRef, setStatus: action });
  }

  /** The module knows it by the id that it was added with. */
  override get mac() {
    return this.id;
  }

  override start() {
    this.unsubscribe ??= phone.fatScales.onDeviceConnectionChanged(this.mac, (status) => this.setStatus(status));
    phone.fatScales.addDevice(this.mac);
  }

  override stop() {
    phone.fatScales.removeDevice(this.mac);
    this.unsubscribe?.();
    this.unsubscribe = null;
  }

  onCreateConnect() {
    return new ICFatScaleConnection(this);
  }

  private setStatus(status: unknown) {
    this.connectStatus = status;
  }
}
