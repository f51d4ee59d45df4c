import type { Advertisement } from '../platform/bluetooth';

/** A device as it announced itself. */
export class DiscoveredPeripheral {
  readonly id: string;
  readonly name?: string;
  readonly localName?: string;
  readonly manufacturerData?: { readonly bytes: readonly number[] };

  constructor(readonly json: Advertisement) {
    this.id = json.id;
    this.name = json.name;
    this.localName = json.advertising.localName;
    this.manufacturerData = json.advertising.manufacturerData;
  }
}
