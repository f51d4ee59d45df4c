import type { Advertisement } from '../../platform/bluetooth';
import { phone } from '../../platform/phone';
import { BleManager } from '../BleManager';
import { ToiletRemoteControllerConnection } from '../ToiletRemoteControllerConnection';
import { DiscoveredPrefixedDevice, discoveryOf } from './DiscoveredPrefixedDevice';
import { SampleReaderConnection } from './SampleReaderConnection';

/** A fingerprint reader. The version of what it understands follows in its name. */
export class DiscoveredToiletRemoteControllerDevice extends DiscoveredPrefixedDevice {
  static readonly PREFIX = 'KVRemoteC';

  static createDiscovery() {
    return discoveryOf(DiscoveredToiletRemoteControllerDevice);
  }

  constructor(json: Advertisement) {
    super(json, DiscoveredToiletRemoteControllerDevice.PREFIX);
  }

  /** Not a number when the name has none. */
  get version() {
    return parseInt(this.deviceName.slice(this.prefix.length), 10);
  }

  async connect() {
    if (phone.deviceInformation.isEmulator) return SampleReaderConnection.open();
    return new ToiletRemoteControllerConnection(await BleManager.connect(this.id), { version: this.version });
  }
}
