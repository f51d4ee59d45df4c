import { setTimeout as sleep } from 'node:timers/promises';

import { clock } from '../../clock';
import type { BluetoothDevice, Link, PhoneMessage } from '../bluetooth/Bluetooth';

const MEASURING_MS = 3000;

interface Pressure {
  systolic: number;
  diastolic: number;
  heartRate: number;
  isIrregular?: boolean;
}

/** A blood-pressure meter. */
export class Meter implements BluetoothDevice {
  /** What comes of the next measurement: values, or the number of an error. Nothing: it goes on for ever. */
  outcome?: Pressure | number;
  /** How long it stays on afterwards. */
  offAfterMillis = 5000;
  private isPowered = false;
  private link?: Link;
  private answers?: PhoneMessage;

  constructor(
    readonly address: string,
    readonly name: string,
    private readonly onChange = () => {},
  ) {}

  get advertisement() {
    return this.isOn ? { name: this.name, advertising: {} } : undefined;
  }

  get isOn() {
    return this.isPowered;
  }

  set isOn(isOn) {
    this.isPowered = isOn;
    if (!isOn) {
      this.link?.drop();
      this.answers = undefined;
    }
    this.onChange();
  }

  /** Whether a phone hears it. */
  get isHeard() {
    return this.answers !== undefined;
  }

  async admits() {
    return true;
  }

  serve(link: Link) {
    this.link = link;
    this.answers = undefined;
    return (message: PhoneMessage) => {
      this.answers = message;
      if (this.outcome !== undefined) void this.measure(link, this.outcome);
    };
  }

  /** A test can let it say anything. */
  say(value: readonly number[]) {
    const { service, characteristic } = this.answers!;
    this.link!.send({ service, characteristic, value });
  }

  private async measure(link: Link, outcome: Pressure | number) {
    await sleep(MEASURING_MS, undefined, { ref: false });
    if (!this.isHeard || this.link !== link) return;
    this.say(typeof outcome === 'number' ? frame(0x56, [outcome]) : frame(0x55, bytesOf(outcome)));
    await sleep(this.offAfterMillis, undefined, { ref: false });
    this.isOn = false;
  }
}

function bytesOf({ systolic, diastolic, heartRate, isIrregular }: Pressure) {
  const now = new Date(clock.now());
  const time = [now.getFullYear() % 100, now.getMonth() + 1, now.getDate(), now.getHours(), now.getMinutes()];
  return [isIrregular ? 0x80 : 0, systolic, 0, diastolic, heartRate, ...time];
}

function frame(command: number, payload: readonly number[]) {
  const length = payload.length + 3;
  const sum = [command, ...payload].reduce((sum, byte) => sum + byte, length);
  return [0xff, 0xfe, length, sum % 0x100, command, ...payload];
}
