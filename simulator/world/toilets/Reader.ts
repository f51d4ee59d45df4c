import type { RemoteControllerRecord } from '../../../src/features/toilets/toiletRecords';
import { CommandDevice, type CommandAnswer } from '../bluetooth/CommandDevice';
import type { Toilets } from './Toilets';

const commands = { collect: 4, create: 5, mask: 13, pairing: 14 };
type Command = keyof typeof commands;

/** How somebody puts a finger on it. */
export type Touch = 'good' | 'bad';

const done: CommandAnswer = { status: 0, data: [] };
const refusal = (code: number): CommandAnswer => ({ status: 1, data: [code] });

/** The buffers that make up a finger, and the codes for a bad touch and for buffers that are missing. */
const KINDS = {
  1: { buffers: [1, 2], badTouch: 0x02, incomplete: 0x0a },
  2: { buffers: [0, 1, 2], badTouch: 0xb2, incomplete: 0x94 },
};

/** A fingerprint reader beside a toilet. */
export class Reader extends CommandDevice<Command> {
  /** The button on its back. Phones find it only while somebody holds it. */
  isHeld = false;
  /** Where it has stored fingers. */
  readonly pages = new Set<number>();
  /** Come by themselves, one each time it waits for a finger. */
  readonly nextTouches: Touch[] = [];

  private readonly buffers = new Set<number>();
  private onTouch?: (touch: Touch) => void;

  constructor(
    readonly address: string,
    /** Without one, its name does not tell, and it works as the first did. */
    readonly version: 1 | 2 | undefined,
    private readonly toilets: Pick<Toilets, 'pair' | 'startBy'>,
  ) {
    super(commands);
  }

  get advertisement() {
    return this.isHeld ? { name: `KVRemoteC${this.version ?? ''}`, advertising: {} } : undefined;
  }

  /** As the server knows it when it is new. */
  get record(): RemoteControllerRecord {
    return {
      model: `toilet-controller-${this.version === 2 ? 'vB' : 'vA'}`,
      name: '指纹识别仪',
      mac_addr: this.address,
      modules: { fingerprints: {} },
      pairing: 'by_user',
      fingerprints: [],
      keys: [],
    };
  }

  /** Unless it learns a finger just now, one that it knows starts its tests. */
  touch(touch: Touch) {
    if (this.onTouch) this.onTouch(touch);
    else if (touch === 'good') this.toilets.startBy(this);
    this.onTouch = undefined;
  }

  pressKey(index: number) {
    this.toilets.startBy(this, index);
  }

  protected async carryOut(command: Command, data: readonly number[]) {
    const { buffers, badTouch, incomplete } = KINDS[this.version ?? 1];
    if (command === 'pairing') {
      this.toilets.pair(data.map((byte) => byte.toString(16).padStart(2, '0')).join(':'), this);
    } else if (command === 'mask') {
      this.pages.forEach((page) => (data[page >> 3]! >> (page & 7)) & 1 || this.pages.delete(page));
      this.buffers.clear();
    } else if (command === 'collect') {
      if ((await this.finger()) === 'bad') return refusal(badTouch);
      this.buffers.add(data[0]!);
    } else {
      const isComplete = buffers.every((buffer) => this.buffers.has(buffer));
      this.buffers.clear();
      if (!isComplete) return refusal(incomplete);
      this.pages.add(data[0]! * 0x100 + data[1]!);
    }
    return done;
  }

  private finger() {
    const next = this.nextTouches.shift();
    return next ?? new Promise<Touch>((resolve) => (this.onTouch = resolve));
  }
}
