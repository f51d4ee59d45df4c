import { sleep } from '../../ground/async';
import type { ToiletRemoteControllerConnection } from '../ToiletRemoteControllerConnection';

const CONNECT_MS = 500;
const START_MS = 100;
const ANSWER_MS = 3000;

/** An emulator has no Bluetooth: there, every fingerprint reader takes whatever it is told. */
export class SampleReaderConnection {
  static async open() {
    await sleep(CONNECT_MS);
    return new SampleReaderConnection() as unknown as ToiletRemoteControllerConnection;
  }

  readonly disconnected = false;
  start = () => sleep(START_MS);
  disconnect() {}
  collectFingerprint = () => sleep(ANSWER_MS);
  createFingerprint = () => sleep(ANSWER_MS);
  maskFingerprints = () => sleep(ANSWER_MS);
  pairing = () => sleep(ANSWER_MS);
}
