/*
 * Binds a bracelet by its MAC address and turns the module's answer into the id and details under
 * which the account keeps it. The answer comes as an event, so `_bind` listens first, then asks,
 * and waits at most 15 seconds.
 */
import { timeout } from '../../../ground/async';
import { anyRecord, text } from '../../../ground/readers';
import { TPDeviceBinder } from '../adding/TPDeviceBinder';
import { LZManager } from './LZManager';

const PATIENCE_MS = 15_000;

/** Waits until the wearer has confirmed on the bracelet. Only then it tells its maker's id. */
export class LZDeviceBinder extends TPDeviceBinder {
  override getBoundDevice() {
    const { type, id } = this.peripheral;
    return this.tpDeviceManager.getDevices(type).find(({ mac }) => mac === id);
  }

  protected override async _bind() {
    let unsubscribe = () => {};
    const confirmed = new Promise<{ deviceId: string; json: object }>((resolve, reject) => {
      unsubscribe = LZManager.onBindStateChange(({ mac, bindState, deviceInfo }) => {
        // Events of other bracelets and the request to confirm leave the promise open.
        if (mac !== this.peripheral.id || bindState === 'AWAIT_USER_CONFIRM') return;
        const { deviceType, deviceId, ...info } = anyRecord(deviceInfo);
        const vendorId = text(deviceId)?.toUpperCase();
        if (bindState !== 'BIND_SUCCESS' || !vendorId) return reject(new Error(String(bindState)));
        // A vendor id "c47c" of type "lz_bracelet" becomes "lz_bracelet.C47C".
        resolve({ deviceId: `${text(deviceType) ?? this.peripheral.type}.${vendorId}`, json: { mac: info.mac, sn: info.sn } });
      });
    });
    LZManager.bind(this.peripheral.id);
    try {
      return await Promise.race([confirmed, timeout(PATIENCE_MS)]);
    } finally {
      unsubscribe();
    }
  }
}
