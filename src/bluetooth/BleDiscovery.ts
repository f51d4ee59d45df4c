import { action, computed, makeObservable, observable, when } from 'mobx';

import type { Advertisement } from '../platform/bluetooth';
import { phone } from '../platform/phone';
import { DiscoveredPeripheral } from './DiscoveredPeripheral';

const USUAL_SECONDS = 30;

interface DiscoveryParts<Item> {
  /** Sees every advertisement, repeats too, and says whether its device belongs into the list. */
  filter: (peripheral: DiscoveredPeripheral) => boolean;
  transform?: (peripheral: DiscoveredPeripheral) => Item;
}

interface ScanOptions {
  seconds?: number;
  /** Begins with an empty list. */
  clear?: boolean;
}

/** Looks for the devices of one kind near the phone. */
export class BleDiscovery<Item = DiscoveredPeripheral> {
  scanning = false;

  private readonly found = observable.map<string, Item>({}, { deep: false });
  private readonly filter: (peripheral: DiscoveredPeripheral) => boolean;
  private readonly transform: (peripheral: DiscoveredPeripheral) => Item;
  private run?: AbortController;
  private clock?: ReturnType<typeof setTimeout>;

  constructor({ filter, transform = (peripheral) => peripheral as Item }: DiscoveryParts<Item>) {
    this.filter = filter;
    this.transform = transform;
    makeObservable<this, 'hear'>(this, {
      scanning: observable,
      peripherals: computed,
      scan: action,
      stopScan: action,
      hear: action,
    });
  }

  /** Each device once, in the order in which they were found. */
  get peripherals(): readonly Item[] {
    return [...this.found.values()];
  }

  /** For so many seconds from now, also when a scan runs already. Completes when the phone listens. */
  async scan(options: number | ScanOptions = {}) {
    const { seconds = USUAL_SECONDS, clear = false } = typeof options === 'number' ? { seconds: options } : options;
    if (clear) this.found.clear();
    clearTimeout(this.clock);
    this.clock = setTimeout(() => this.stopScan(), seconds * 1000);
    if (this.scanning) return;

    this.scanning = true;
    const { signal } = (this.run = new AbortController());
    // Without Bluetooth the phone stops listening, and does not begin again by itself.
    const stopWatching = phone.bluetooth.onStateChange((state) => state !== 'on' && this.stopScan());
    signal.addEventListener('abort', stopWatching);
    try {
      await phone.bluetooth.scan((advertisement) => signal.aborted || this.hear(advertisement), signal);
    } catch (error) {
      if (!signal.aborted) this.stopScan();
      throw error;
    }
  }

  /** The same for whoever only waits for devices. A phone that cannot listen finds none. */
  search(options?: ScanOptions) {
    this.scan(options).catch((error: unknown) => console.warn('The phone does not listen', error));
  }

  stopScan() {
    clearTimeout(this.clock);
    this.run?.abort();
    this.scanning = false;
  }

  /** The first that is found, or was already. Nothing when the seconds have passed. */
  async waitForPeripheral(seconds: number, isWanted: (item: Item) => boolean = () => true) {
    const find = () => this.peripherals.find(isWanted);
    await when(() => find() !== undefined, { timeout: seconds * 1000 }).catch(() => {});
    return find();
  }

  private hear(advertisement: Advertisement) {
    const peripheral = new DiscoveredPeripheral(advertisement);
    if (this.filter(peripheral) && !this.found.has(peripheral.id)) this.found.set(peripheral.id, this.transform(peripheral));
  }
}
