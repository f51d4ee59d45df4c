/*
 * Collects the scales that the native module reports during a scan and offers them for adding. The
 * module's listener is there from construction until destroy, and each new address goes through
 * take into found, from which peripherals is computed. The owner must call destroy, or the
 * listener stays.
 */
import { action, computed, makeObservable, observable, observableRef } from 'mobx';

import { anyRecord, text } from '../../../ground/readers';
import { phone } from '../../../platform/phone';
import { TPDiscovery } from '../adding/TPDiscovery';

/** A search by the scales' own module. It keeps what it found from one scan to the next. */
export class ICFatScaleDiscovery extends TPDiscovery {
  readonly deviceName = '体脂秤';
  override readonly tips = '请靠近并踩亮体脂秤';
  scanning = false;
  private found: readonly string[] = [];
  private readonly unsubscribe = phone.fatScales.onScanResult((found) => this.take(text(anyRecord(found).macAddr)));

  constructor(...parts: ConstructorParameters<typeof TPDiscovery>) {
    super(...parts);
    makeObservable<this, 'found' | 'take'>(this, {
      scanning: observable,
      found: observableRef,
      peripherals: computed,
      scan: action,
      stopScan: action,
      take: action,
    });
  }

  get peripherals() {
    // The name ends in the last four digits of the address: A1:B2:C3:D4:E5:F6 gives E5F6.
    return this.found.map((mac) =>
      this.peripheralOf({ id: mac, name: `${this.deviceName} ${mac.replaceAll(':', '').slice(-4)}`, bindInfo: { mac } }),
    );
  }

  scan = ({ seconds = 15 }: { seconds?: number } = {}) => {
    if (this.scanning) return;
    this.scanning = true;
    phone.fatScales.scanDevice();
    setTimeout(() => this.scanning && this.stopScan(), seconds * 1000);
  };

  stopScan() {
    phone.fatScales.stopScan();
    this.scanning = false;
  }

  destroy() {
    this.stopScan();
    this.unsubscribe();
  }

  private take(mac?: string) {
    // Replaces the list instead of adding to it, since only a new reference is noticed by
    // observers.
    if (mac && !this.found.includes(mac)) this.found = [...this.found, mac];
  }
}
