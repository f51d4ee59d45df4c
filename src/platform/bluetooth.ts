export type BluetoothState = 'unknown' | 'on' | 'off';

/** What a device tells everybody near it, again and again. */
export interface Advertisement {
  /** On Android the device's address, on iOS an id that only this phone uses. */
  id: string;
  name?: string;
  advertising: { localName?: string; manufacturerData?: { bytes: readonly number[] } };
}

const MANUFACTURER_FIELD = 0xff;

/** On Android the manufacturer's data come with the head of their field: its length and its type. */
export function asOnAndroid({ advertising, ...device }: Advertisement): Advertisement {
  const bytes = advertising.manufacturerData?.bytes;
  const manufacturerData = bytes && { bytes: [bytes.length + 1, MANUFACTURER_FIELD, ...bytes] };
  return { ...device, advertising: { ...advertising, manufacturerData } };
}

/** Where a device takes or gives values. Both are UUIDs, in small or capital letters. */
export interface Characteristic {
  service: string;
  characteristic: string;
}

export interface CharacteristicValue extends Characteristic {
  value: readonly number[];
}

export interface BluetoothLinkListener {
  onValue(value: CharacteristicValue): void;
  /** Comes once, also after our own `disconnect`. */
  onEnd(): void;
}

/** The line to one device. */
export interface BluetoothLink {
  /** From then on the listener gets what the device says there. */
  startNotification(characteristic: Characteristic): Promise<void>;
  /** At most 20 bytes. */
  write(value: CharacteristicValue): Promise<void>;
  disconnect(): void;
}

export interface Bluetooth {
  readonly state: BluetoothState;
  onStateChange(listener: (state: BluetoothState) => void): () => void;
  /** Asks the person to switch it on, and fails when they refuse. Only Android can ask. */
  enable(): Promise<void>;
  /** Completes once it listens; hands over every advertisement, repeats too, until the signal ends it. */
  scan(onAdvertisement: (advertisement: Advertisement) => void, end: AbortSignal): Promise<void>;
  connect(id: string, listener: BluetoothLinkListener): Promise<BluetoothLink>;
}
