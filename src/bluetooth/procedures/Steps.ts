import { Latch } from '../../ground/async';
import type { BleDiscovery } from '../BleDiscovery';

const SEARCH_SECONDS = 30;

/** The person has left. This is for nobody to read. */
export class NotProgressingError extends Error {
  override name = 'NotProgressingError';

  constructor() {
    super('not progress');
  }
}

interface Peripheral<Connection> {
  connect(): Promise<Connection>;
}

/** The steps of something that people can leave at any time. The one under way fails then, and no other begins. */
export class Steps {
  private readonly end = new Latch();

  get haveEnded() {
    return this.end.isFree();
  }

  stop() {
    this.end.free();
  }

  /** After the end it fails, whatever the step has come to meanwhile. */
  async run<Result>(step: () => Promise<Result>) {
    try {
      if (!this.haveEnded) {
        const result = await Promise.race([step(), this.end.waitForFree()]);
        if (!this.haveEnded) return result as Result;
      }
    } catch (error) {
      if (!this.haveEnded) throw error;
    }
    throw new NotProgressingError();
  }

  /** The first such device near the phone. The scan goes on: whoever began the steps stops it in the end. */
  async find<Device>(
    discovery: BleDiscovery<Device>,
    isWanted: (device: Device) => boolean,
    problem: string,
    seconds = SEARCH_SECONDS,
  ) {
    const device = await this.run(() => {
      discovery.search({ seconds });
      return discovery.waitForPeripheral(seconds, isWanted);
    });
    if (!device) throw new Error(problem);
    return device;
  }

  /** A connection that comes too late is closed at once. */
  async connect<Connection extends { disconnect(): void }>(peripheral: Peripheral<Connection>) {
    let connecting: Promise<Connection> | undefined;
    try {
      return await this.run(() => (connecting = peripheral.connect()));
    } catch (error) {
      connecting?.then(
        (connection) => connection.disconnect(),
        () => {},
      );
      throw error;
    }
  }
}
