import type { BluetoothDevice } from '../bluetooth/Bluetooth';

const SWAY_MS = 400;
const SWAYS = [-3.2, 1.7, -0.6];
/** How long it goes on calling out a weighing. */
const REPEAT_MS = 10_000;

/** A scale that calls out what it weighs, and takes no link. */
export class Scale implements BluetoothDevice {
  /** What it says just now; nothing while nobody stands on it. A test can let it say anything. */
  frame?: readonly number[];
  private dataId = 0;
  private timers: ReturnType<typeof setTimeout>[] = [];

  constructor(readonly address: string) {}

  get advertisement() {
    return this.frame && { advertising: { manufacturerData: { bytes: this.frame } } };
  }

  /** Somebody steps on, and sways before they stand still. Only bare feet let it feel a resistance. */
  stepOn({ weight, resistance = 0 }: { weight: number; resistance?: number }) {
    this.timers.forEach(clearTimeout);
    this.timers = SWAYS.map((sway, index) => this.after(index * SWAY_MS, () => this.say(weight + sway, 0, false)));
    const still = SWAYS.length * SWAY_MS;
    this.timers.push(
      this.after(still, () => this.say(weight, resistance, true)),
      this.after(still + REPEAT_MS, () => (this.frame = undefined)),
    );
  }

  async admits() {
    return false;
  }

  serve() {
    return () => {};
  }

  private say(weight: number, resistance: number, isStable: boolean) {
    this.dataId = (this.dataId + 1) % 0x100;
    const inTwo = (value: number) => [Math.round(value * 10) >> 8, Math.round(value * 10) & 0xff];
    const mac = this.address.split(':').map((byte) => parseInt(byte, 16));
    this.frame = [0xc0, this.dataId, ...inTwo(weight), ...inTwo(resistance), 0, 2, Number(isStable), ...mac];
  }

  private after(millis: number, work: () => void) {
    return setTimeout(work, millis).unref();
  }
}
