/*
 * Sends a command over a BleConnection in packets and builds the answer from the packets that are
 * notified back. One listener, set up by start, hands each value to onPacket, and every request
 * puts its own reader there. A command must therefore have its answer before the next one begins,
 * or the first loses its packets.
 */
import { timeout } from '../ground/async';
import type { BleConnection } from './BleConnection';
import { FrameReader, packetsOf, type Frame } from './frames';

const SERVICE = '6c710001-5a4e-4b1d-9c1e-2f0a6d3b7e10';
const REQUESTS = '6c710002-5a4e-4b1d-9c1e-2f0a6d3b7e10';
const ANSWERS = '6c710003-5a4e-4b1d-9c1e-2f0a6d3b7e10';
const USUAL_PATIENCE_MS = 10_000;

/** A device that carries out numbered commands, one at a time. */
export class BleCommandDevice {
  private lastNumber = 0;
  private onPacket = (_packet: readonly number[]) => {};

  constructor(readonly connection: BleConnection) {}

  get disconnected() {
    return this.connection.disconnected;
  }

  /** Comes before the first command. */
  async start() {
    // The arrow looks up onPacket for each value. Passing the function itself would keep the empty
    // one from the beginning.
    this.connection.onValueUpdate(({ value }) => this.onPacket(value));
    await this.connection.startNotification(SERVICE, ANSWERS);
  }

  disconnect() {
    this.connection.disconnect();
  }

  /** The answer's `status` is 0 when the device did what it was told. */
  async requestForResponse(
    command: number,
    data: readonly number[] = [],
    { timeoutMillis = USUAL_PATIENCE_MS }: { timeoutMillis?: number } = {},
  ): Promise<Pick<Frame, 'status' | 'data'>> {
    // Stays within one byte: the first command gets 1, and 255 is followed by 0.
    const number = (this.lastNumber = (this.lastNumber + 1) % 0x100);
    const answered = new Promise<Frame>((resolve) => {
      const reader = new FrameReader({ number, command });
      this.onPacket = (packet) => {
        const answer = reader.read(packet);
        if (answer) resolve(answer);
      };
    });
    const work = async () => {
      for (const packet of packetsOf({ number, command, status: 0, data })) {
        await this.connection.write(SERVICE, REQUESTS, packet);
      }
      return answered;
    };
    // The patience covers the writing of the packets as well as the wait for the answer.
    return Promise.race([this.connection.whileConnected(work), timeout(timeoutMillis)]);
  }
}
