import type { BleManager, Device } from 'react-native-ble-plx';

import {
  asOnAndroid,
  type Advertisement,
  type Bluetooth,
  type BluetoothLink,
  type BluetoothLinkListener,
  type BluetoothState,
  type Characteristic,
} from '../bluetooth';

/** What is used of the package. */
export type Central = Pick<
  BleManager,
  | 'onStateChange'
  | 'startDeviceScan'
  | 'stopDeviceScan'
  | 'connectToDevice'
  | 'cancelDeviceConnection'
  | 'onDeviceDisconnected'
  | 'discoverAllServicesAndCharacteristicsForDevice'
  | 'characteristicsForDevice'
  | 'monitorCharacteristicForDevice'
  | 'writeCharacteristicWithResponseForDevice'
  | 'writeCharacteristicWithoutResponseForDevice'
>;

interface Person {
  /** Lets the app search and connect, if it has to ask at all. */
  allows(): Promise<boolean>;
  switchesOn(): Promise<boolean>;
}

const CONNECT_MS = 30_000;
const SEARCH_AGAIN_MS = 2000;

const states: Record<string, BluetoothState | undefined> = { Unknown: 'unknown', Resetting: 'unknown', PoweredOn: 'on' };

const bytesOf = (base64: string | null) => Array.from(atob(base64 ?? ''), (letter) => letter.charCodeAt(0));
const base64Of = (bytes: readonly number[]) => btoa(String.fromCharCode(...bytes));

/** The Bluetooth of an Android phone. The package carries bytes as Base64, and takes one search at a time. */
export class AndroidBluetooth implements Bluetooth {
  state: BluetoothState = 'unknown';

  private readonly stateListeners = new Set<(state: BluetoothState) => void>();
  private readonly searches = new Set<(advertisement: Advertisement) => void>();
  private searching?: Promise<void>;
  private nextTry?: ReturnType<typeof setTimeout>;
  private opened?: Central;

  constructor(
    private readonly open: () => Central,
    private readonly person: Person,
  ) {}

  onStateChange(listener: (state: BluetoothState) => void) {
    this.stateListeners.add(listener);
    void this.central;
    return () => void this.stateListeners.delete(listener);
  }

  async enable() {
    if (!(await this.person.allows()) || !(await this.person.switchesOn())) throw new Error('The person wants no Bluetooth');
  }

  async scan(onAdvertisement: (advertisement: Advertisement) => void, end: AbortSignal) {
    await this.mustBeAllowed();
    if (end.aborted) return;
    const hear = (advertisement: Advertisement) => onAdvertisement(advertisement);
    this.searches.add(hear);
    end.addEventListener('abort', () => this.endSearch(hear));
    try {
      await (this.searching ??= this.search());
    } catch (error) {
      this.endSearch(hear);
      throw error;
    }
  }

  async connect(id: string, listener: BluetoothLinkListener): Promise<BluetoothLink> {
    await this.mustBeAllowed();
    const { central } = this;
    await central.connectToDevice(id, { timeout: CONNECT_MS });
    let hasEnded = false;
    const onEnd = () => {
      if (hasEnded) return;
      hasEnded = true;
      disconnection.remove();
      listener.onEnd();
    };
    const disconnection = central.onDeviceDisconnected(id, onEnd);
    const disconnect = () =>
      void central
        .cancelDeviceConnection(id)
        .catch(() => {})
        .then(onEnd);
    try {
      await central.discoverAllServicesAndCharacteristicsForDevice(id);
    } catch (error) {
      hasEnded = true;
      disconnection.remove();
      disconnect();
      throw error;
    }
    return {
      disconnect,

      async startNotification({ service, characteristic }) {
        central.monitorCharacteristicForDevice(id, service, characteristic, (error, news) => {
          // Nobody can use a device that does not answer.
          if (error) disconnect();
          else if (!hasEnded) listener.onValue({ service, characteristic, value: bytesOf(news?.value ?? null) });
        });
      },

      write: async ({ value, ...place }) => {
        const write = (await this.confirms(id, place))
          ? central.writeCharacteristicWithResponseForDevice
          : central.writeCharacteristicWithoutResponseForDevice;
        await write.call(central, id, place.service, place.characteristic, base64Of(value));
      },
    };
  }

  /** The package begins to follow the phone when it is first used. */
  private get central() {
    if (!this.opened) {
      this.opened = this.open();
      this.opened.onStateChange((state) => this.follow(states[state] ?? 'off'), true);
    }
    return this.opened;
  }

  private follow(state: BluetoothState) {
    if (state === this.state) return;
    this.state = state;
    this.stateListeners.forEach((listener) => listener(state));
  }

  private async mustBeAllowed() {
    if (!(await this.person.allows())) throw new Error('The person has not allowed Bluetooth');
  }

  /** Several screens can search at once, so they share what is heard. */
  private search() {
    // Every advertisement counts: a scale tells its weight with them. 2: with all the phone's attention.
    return this.central.startDeviceScan(null, { allowDuplicates: true, scanMode: 2, callbackType: 1 }, (error, device) => {
      if (error) this.searchAgain();
      else if (device) this.searches.forEach((search) => search(advertisementOf(device)));
    });
  }

  /** The package says yes to every search, and only later that the phone has turned it down, as it does the sixth in a row. */
  private searchAgain() {
    this.stopSearching();
    if (this.searches.size) this.nextTry = setTimeout(() => void (this.searching ??= this.search()), SEARCH_AGAIN_MS);
  }

  private stopSearching() {
    clearTimeout(this.nextTry);
    this.searching = undefined;
    void this.central.stopDeviceScan();
  }

  private endSearch(hear: (advertisement: Advertisement) => void) {
    if (this.searches.delete(hear) && !this.searches.size) this.stopSearching();
  }

  private async confirms(id: string, { service, characteristic }: Characteristic) {
    const found = await this.central.characteristicsForDevice(id, service);
    return found.find(({ uuid }) => uuid.toLowerCase() === characteristic.toLowerCase())?.isWritableWithResponse !== false;
  }
}

/** The package reports the manufacturer's data bare. */
const advertisementOf = ({ id, name, localName, manufacturerData }: Device) =>
  asOnAndroid({
    id,
    name: name ?? undefined,
    advertising: {
      localName: localName ?? undefined,
      manufacturerData: manufacturerData ? { bytes: bytesOf(manufacturerData) } : undefined,
    },
  });
