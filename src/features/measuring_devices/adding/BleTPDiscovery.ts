import type { BleDiscovery } from '../../../bluetooth/BleDiscovery';
import { TPDiscovery, type TPPeripheral } from './TPDiscovery';

const SECONDS = 15;

/** A search among the devices that the phone hears over Bluetooth. */
export abstract class BleTPDiscovery<Found> extends TPDiscovery {
  protected abstract readonly discovery: BleDiscovery<Found>;
  protected abstract describe(found: Found): Omit<TPPeripheral, 'type' | 'isBound'>;

  get scanning() {
    return this.discovery.scanning;
  }

  get peripherals() {
    return this.discovery.peripherals.map((found) => this.peripheralOf(this.describe(found)));
  }

  scan = ({ seconds = SECONDS }: { seconds?: number } = {}) => {
    this.discovery.search({ seconds, clear: true });
  };

  stopScan() {
    this.discovery.stopScan();
  }

  destroy() {
    this.stopScan();
  }
}
