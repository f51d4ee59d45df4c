import type { ToiletDevice } from '../ToiletDevice';
import type { ToiletRemoteController } from '../ToiletRemoteController';

/** What the parts of the reader's page get. */
export interface ReaderPartProps {
  device: ToiletDevice;
  /** Of this moment: each list of the toilets brings a new one. */
  reader: ToiletRemoteController;
  /** Tells the toilet something, and the person when that fails. */
  run: (command: () => Promise<unknown>, failureText: string) => Promise<void>;
}
