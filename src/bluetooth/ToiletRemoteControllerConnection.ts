import { BleCommandDevice } from './BleCommandDevice';
import type { BleConnection } from './BleConnection';
import { BleDeviceOperationError } from './errors';
import { ERROR_CODES } from './readerErrors';

const COLLECT = 4;
const CREATE = 5;
const MASK = 13;
const PAIR = 14;
/** How long the reader waits for a finger. */
const FINGER_PATIENCE_MS = 60_000;

/** Talks to a fingerprint reader. */
export class ToiletRemoteControllerConnection extends BleCommandDevice {
  /** Of what the reader understands. Not a number when the reader does not say. */
  readonly version?: number;

  constructor(connection: BleConnection, { version }: { version?: number } = {}) {
    super(connection);
    this.version = version;
  }

  /** Waits for a finger, and reads it into one of the reader's buffers. */
  collectFingerprint(bufferId: number) {
    return this.execute(COLLECT, [bufferId], { timeoutMillis: FINGER_PATIENCE_MS });
  }

  /** Stores the finger that the buffers hold at one of the reader's pages. */
  createFingerprint(pageId: number) {
    return this.execute(CREATE, [pageId >> 8, pageId & 0xff]);
  }

  /** Says which pages are in use, a bit for each. A reader that does not take it goes on working. */
  async maskFingerprints(mask: readonly number[]) {
    const { status } = await this.requestForResponse(MASK, mask);
    return { status };
  }

  /** Tells the reader the Bluetooth address of the toilet that it belongs to. */
  async pairing(address: readonly number[]) {
    const { status } = await this.requestForResponse(PAIR, address);
    if (status !== 0) throw new BleDeviceOperationError(`配对失败, 返回状态: ${status}`);
  }

  private async execute(command: number, data: readonly number[], options?: { timeoutMillis: number }) {
    const answer = await this.requestForResponse(command, data, options);
    if (answer.status !== 0) this._createError(answer.data[0] ?? 0);
  }

  private _createError(code: number): never {
    throw new BleDeviceOperationError(ERROR_CODES[this.version ?? 0]?.[code] ?? `错误码: ${code}`, code);
  }
}
