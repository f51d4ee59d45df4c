import type { ToiletDevice } from '../../features/toilets/ToiletDevice';
import type { KVStore } from '../../ground/storage';
import type { Advertisement } from '../../platform/bluetooth';
import { phone } from '../../platform/phone';
import { BleManager } from '../BleManager';
import { ToiletBleConnection } from '../ToiletBleConnection';
import { DiscoveredPrefixedDevice, discoveryOf } from './DiscoveredPrefixedDevice';
import { SampleToiletConnection } from './SampleToiletConnection';

const NAMELESS = 'kyv-TD';

/** A toilet near the phone, whoever it belongs to. */
export class DiscoveredToiletDevice extends DiscoveredPrefixedDevice {
  static readonly PREFIX = 'kyv-';

  static createDiscovery() {
    return discoveryOf(DiscoveredToiletDevice);
  }

  /**
   * Connects with a toilet of the account. It is tried where it was found the last time, and only then looked for.
   * The connection is not started yet.
   */
  static async connectDevice(device: ToiletDevice, kvStore: KVStore, { seconds = 60 } = {}) {
    const key = `PERIPHERAL_ID_${device.serialNumber}`;
    const knownId = await kvStore.getItem<unknown>(key, undefined);
    const connection = (await connectDirectly(knownId)) ?? (await findAndConnect(device, seconds));
    const id = connection.connection?.peripheralId;
    if (id && id !== knownId) {
      kvStore.setItem(key, id).catch((error: unknown) => console.error('Cannot keep where a toilet was found', error));
    }
    return connection;
  }

  constructor(json: Advertisement) {
    super(json, DiscoveredToiletDevice.PREFIX);
  }

  /** Some toilets do not say which one they are. */
  get serialNumber() {
    return this.deviceName === NAMELESS ? undefined : this.deviceName.slice(this.prefix.length);
  }

  override get title() {
    return `澜栖马桶 ${this.serialNumber ?? this.macAddress ?? ''}`;
  }

  isDeviceMatch(device?: ToiletDevice) {
    if (!device) return false;
    return this.serialNumber ? this.serialNumber === device.serialNumber : device.isBleMacAddressMatch(this.macAddress);
  }

  async connect() {
    return phone.deviceInformation.isEmulator ? SampleToiletConnection.open() : connectWith(this.id);
  }
}

const connectWith = async (id: string) => new ToiletBleConnection(await BleManager.connect(id));

async function connectDirectly(id: unknown) {
  if (typeof id !== 'string') return undefined;
  try {
    return await connectWith(id);
  } catch (error) {
    console.error('Failed to connect ble directly', error);
    return undefined;
  }
}

async function findAndConnect(device: ToiletDevice, seconds: number) {
  const discovery = DiscoveredToiletDevice.createDiscovery();
  try {
    discovery.search({ seconds });
    const found = await discovery.waitForPeripheral(seconds, (toilet) => toilet.isDeviceMatch(device));
    if (!found) throw new Error('ble device not found');
    return await found.connect();
  } finally {
    discovery.stopScan();
  }
}
