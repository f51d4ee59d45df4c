import { setTimeout as sleep } from 'node:timers/promises';

import type { Advertisement, Characteristic } from '../../../src/platform/bluetooth';
import type { BluetoothDevice, Link, PhoneMessage } from './Bluetooth';

/** Before the data come a number, the command, the status, and the length in two bytes. */
const HEAD = 5;
const PACKET = 20;

export interface CommandAnswer {
  /** 0 when all went well. */
  status: number;
  data: readonly number[];
}

/** What goes wrong at a step. Without an answer of its own, the device does what it is told all the same. */
interface BluetoothFault {
  /** Milliseconds. */
  delay?: number;
  /** The link ends instead of the answer, or does not come about. */
  drop?: boolean;
  answer?: CommandAnswer;
}

/** A device that carries out numbered commands; their names are the steps at which a test can let it fail. */
export abstract class CommandDevice<Command extends string> implements BluetoothDevice {
  abstract readonly address: string;
  abstract readonly advertisement?: Omit<Advertisement, 'id'>;
  protected abstract carryOut(command: Command, data: readonly number[]): CommandAnswer | Promise<CommandAnswer>;

  /** What it was told, oldest first. */
  readonly received: { command: Command; data: readonly number[] }[] = [];
  private readonly faults: { step: Command | 'connect'; fault: BluetoothFault }[] = [];

  constructor(private readonly commands: Record<Command, number>) {}

  /** What goes wrong when this step comes next. */
  next(step: Command | 'connect', fault: BluetoothFault) {
    this.faults.push({ step, fault });
  }

  async admits() {
    const { drop } = await this.meetFault('connect');
    return !drop;
  }

  serve(link: Link) {
    let answers: Characteristic;
    let bytes: number[] = [];
    return ({ value, ...characteristic }: PhoneMessage) => {
      if (!value) return void (answers = characteristic);
      bytes.push(...value);
      const [number = 0, command = 0, , high = 0, low = 0] = bytes;
      if (bytes.length < HEAD + high * 0x100 + low) return;
      const data = bytes.slice(HEAD);
      bytes = [];
      void this.answer(command, data).then((answer) => {
        if (!answer) return link.drop();
        const { length } = answer.data;
        const frame = [number, command, answer.status, length >> 8, length & 0xff, ...answer.data];
        for (let at = 0; at < frame.length; at += PACKET) link.send({ ...answers, value: frame.slice(at, at + PACKET) });
      });
    };
  }

  private async answer(number: number, data: readonly number[]) {
    const command = (Object.keys(this.commands) as Command[]).find((name) => this.commands[name] === number);
    if (!command) return { status: 0xff, data: [] };
    this.received.push({ command, data });
    const { drop, answer } = await this.meetFault(command);
    return drop ? undefined : (answer ?? this.carryOut(command, data));
  }

  private async meetFault(step: Command | 'connect') {
    const index = this.faults.findIndex((planned) => planned.step === step);
    const [planned] = index < 0 ? [] : this.faults.splice(index, 1);
    const fault: BluetoothFault = planned?.fault ?? {};
    if (fault.delay) await sleep(fault.delay);
    return fault;
  }
}
