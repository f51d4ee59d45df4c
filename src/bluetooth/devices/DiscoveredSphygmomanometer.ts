import type { Advertisement } from '../../platform/bluetooth';
import { DiscoveredPrefixedDevice, discoveryOf } from './DiscoveredPrefixedDevice';

/** A blood-pressure meter. */
export class DiscoveredSphygmomanometer extends DiscoveredPrefixedDevice {
  static readonly PREFIX = 'AES-U';

  static createDiscovery() {
    return discoveryOf(DiscoveredSphygmomanometer);
  }

  constructor(json: Advertisement) {
    super(json, DiscoveredSphygmomanometer.PREFIX);
  }

  /** By which the account knows it. */
  get bluetoothName() {
    return this.name ?? this.deviceName;
  }
}
