import type { Advertisement } from '../../platform/bluetooth';
import { phone } from '../../platform/phone';
import { BleDiscovery } from '../BleDiscovery';
import { DiscoveredPeripheral } from '../DiscoveredPeripheral';

/** On iOS a device has to tell its address itself: after two other bytes. */
const TOLD_BYTES = 8;

/** A device whose kind shows in how its name begins. */
export class DiscoveredPrefixedDevice extends DiscoveredPeripheral {
  constructor(
    json: Advertisement,
    readonly prefix: string,
  ) {
    super(json);
  }

  static createDiscoveryFilter(prefix: string) {
    return ({ name, localName }: DiscoveredPeripheral) => Boolean(name?.startsWith(prefix) || localName?.startsWith(prefix));
  }

  get deviceName() {
    return [this.localName, this.name].find((name) => name?.startsWith(this.prefix)) ?? '<Unknown>';
  }

  get title() {
    return this.deviceName;
  }

  get macAddress() {
    if (phone.platformName === 'android') return this.id.toLowerCase();
    const { bytes = [] } = this.manufacturerData ?? {};
    if (bytes.length !== TOLD_BYTES) return undefined;
    return bytes
      .slice(2)
      .map((byte) => byte.toString(16).padStart(2, '0'))
      .join(':');
  }
}

/** Finds the devices of one class only. */
export const discoveryOf = <Device>(Kind: { PREFIX: string; new (json: Advertisement): Device }) =>
  new BleDiscovery<Device>({
    filter: DiscoveredPrefixedDevice.createDiscoveryFilter(Kind.PREFIX),
    transform: ({ json }) => new Kind(json),
  });
