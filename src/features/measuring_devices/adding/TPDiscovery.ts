import type { TPDeviceManager } from '../TPDeviceManager';

/** A measuring device near the phone. */
export interface TPPeripheral {
  /** What the device itself is known by. */
  id: string;
  type: string;
  name: string;
  /** It is one of the account's. */
  isBound: boolean;
  /** What the server is told about it. */
  bindInfo?: object;
}

/** A search for the devices of one kind. */
export abstract class TPDiscovery {
  /** The word for the kind. */
  abstract readonly deviceName: string;
  /** How people help the phone to find one, if there is more to do than to switch it on. */
  readonly tips: string | undefined;
  abstract readonly scanning: boolean;
  abstract readonly peripherals: readonly TPPeripheral[];

  constructor(
    protected readonly _type: string,
    protected readonly _tpDeviceManager: TPDeviceManager,
  ) {}

  /** Can be handed to a button as it is. */
  abstract readonly scan: (options?: { seconds?: number }) => void;
  abstract stopScan(): void;
  /** The screen has closed. */
  abstract destroy(): void;

  protected peripheralOf(found: Omit<TPPeripheral, 'type' | 'isBound'>): TPPeripheral {
    const isBound = this._tpDeviceManager.getDevice(`${this._type}.${found.id}`) !== undefined;
    return { ...found, type: this._type, isBound };
  }
}
