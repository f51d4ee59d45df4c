import type { ICFatScaleManager } from './ICFatScaleManager';
import { SimulatedEvents } from './SimulatedEvents';

type Report = 'found' | `${'connection' | 'weight'} ${string}`;

/** One scale, together with its maker's module. It serves where there is no real one: in a browser and on emulators. */
export class SimulatedFatScale extends SimulatedEvents<Report> implements ICFatScaleManager {
  readonly macAddr = 'A1:B2:C3:D4:E5:F6';
  private isSearched = false;
  private isServed = false;

  /** Somebody steps on, and sways before they stand still. */
  stepOn(weight_kg: number, time = Date.now() / 1000) {
    const { macAddr } = this;
    if (this.isSearched) this.emit('found', { macAddr });
    if (!this.isServed) return;
    this.emit(`weight ${macAddr}`, { weight_kg: weight_kg + 1.7, time }, false);
    this.emit(`weight ${macAddr}`, { weight_kg, time }, true);
  }

  start() {}

  scanDevice() {
    this.isSearched = true;
  }

  stopScan() {
    this.isSearched = false;
  }

  onScanResult(listener: (found: unknown) => void) {
    return this.on('found', listener);
  }

  addDevice(macAddr: string) {
    if (macAddr === this.macAddr) this.isServed = true;
  }

  removeDevice(macAddr: string) {
    if (macAddr === this.macAddr) this.isServed = false;
  }

  onDeviceConnectionChanged(macAddr: string, listener: (status: unknown) => void) {
    return this.on(`connection ${macAddr}`, listener);
  }

  onReceiveWeightData(macAddr: string, listener: (weighing: unknown, isSettled: unknown) => void) {
    return this.on(`weight ${macAddr}`, listener);
  }
}
