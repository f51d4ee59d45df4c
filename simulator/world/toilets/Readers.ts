import { done } from '../../server/answers';
import { anyone } from '../../server/routes';
import type { Simulator } from '../../Simulator';
import type { World } from '../World';
import { Reader, type Touch } from './Reader';

/** The fingerprint readers around the phone. */
export class Readers implements World {
  readonly routes = [
    // From the phone page, where somebody has the reader in hand.
    anyone('PUT /simulator/readers/:address', ({ params, body: { isHeld, touch, key } }) => {
      const reader = this.readers.find(({ address }) => address === decodeURIComponent(params.address))!;
      if (typeof isHeld === 'boolean') reader.isHeld = isHeld;
      if (touch) reader.touch(touch as Touch);
      if (key) reader.pressKey(Number(key));
      this.show();
      return done;
    }),
  ];
  private readonly readers: Reader[] = [];

  constructor(private readonly simulator: Simulator) {}

  /** `version` is that of what it understands; null for one whose name does not tell. */
  add({ version = 2, isHeld = false }: { version?: 1 | 2 | null; isHeld?: boolean } = {}) {
    const address = `D0:CF:5E:10:22:${(0x10 + this.readers.length).toString(16).toUpperCase()}`;
    const reader = new Reader(address, version ?? undefined, this.simulator.toilets);
    reader.isHeld = isHeld;
    this.readers.push(reader);
    this.simulator.bluetooth.devices.push(reader);
    this.show();
    return reader;
  }

  private show() {
    this.simulator.events.show(
      'readers',
      this.readers.map(({ address, isHeld }) => ({ address, isHeld })),
    );
  }
}
