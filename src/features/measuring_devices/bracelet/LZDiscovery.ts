/*
 * Collects the bracelets that `LZManager` reports during a search, and marks those the account
 * already has. `scan` empties the list, `take` adds to it, and `peripherals` is derived from it
 * and from the bound devices.
 */
import { action, computed, makeObservable, observableRef } from 'mobx';

import { text } from '../../../ground/readers';
import { TPDiscovery, type TPPeripheral } from '../adding/TPDiscovery';
import { LZManager } from './LZManager';

type Found = Omit<TPPeripheral, 'isBound'>;

/** A search by the bracelets' own module. */
export class LZDiscovery extends TPDiscovery {
  readonly deviceName = '手环';
  private found: readonly Found[] = [];

  constructor(...parts: ConstructorParameters<typeof TPDiscovery>) {
    super(...parts);
    // `found` is observed by reference, so it must be replaced and not changed in place.
    makeObservable<this, 'found' | 'take'>(this, {
      found: observableRef,
      peripherals: computed,
      scan: action,
      take: action,
    });
  }

  get scanning() {
    return LZManager.scanning;
  }

  get peripherals() {
    const bound = new Set(this._tpDeviceManager.getDevices(this._type).map(({ mac }) => mac));
    return this.found.map((bracelet) => ({ ...bracelet, isBound: bound.has(bracelet.id) }));
  }

  scan = ({ seconds }: { seconds?: number } = {}) => {
    // A running search ignores a new listener, so emptying the list here would lose what was
    // found.
    if (LZManager.scanning) return;
    this.found = [];
    LZManager.scan({ seconds, listener: (payload) => this.take(payload) });
  };

  stopScan() {
    LZManager.stopScan();
  }

  destroy() {
    this.stopScan();
  }

  private take({ deviceType, deviceName, mac }: Record<string, unknown>) {
    const id = text(mac);
    if (!id || deviceType !== this._type || this.found.some((bracelet) => bracelet.id === id)) return;
    // "Band" with a MAC ending in "21:F0" becomes "Band 21F0".
    const name = `${text(deviceName) ?? this.deviceName} ${id.replaceAll(':', '').slice(-4)}`;
    this.found = [...this.found, { id, type: this._type, name }];
  }
}
