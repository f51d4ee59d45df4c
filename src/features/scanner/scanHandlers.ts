import type { FromAppContext } from '../../common/context/withAppContext';
import { CONFIG } from '../../ground/requests';
import type { Navigation } from '../../navigation/routeTypes';
import { addDevice } from './addDevice';
import { addTag } from './addTag';
import { startUrinalysis } from './startUrinalysis';

/** One code that was read, and the scanner that read it. */
export interface Scan extends FromAppContext<'orderManager' | 'userProfile'> {
  prefix: string;
  /** The whole text of the code. */
  data: string;
  /** The moves from the scanner's own screen. */
  here: Navigation;
  /** Whether the person still looks at the scanner. Nothing may happen to them once they have left it. */
  isOpen: () => boolean;
  /** Shows a spinner if the work takes its time. */
  waitFor: <Result>(work: Promise<Result>) => Promise<Result>;
}

interface ScanHandler {
  prefixes: readonly string[];
  /** Ends by leaving the scanner, or throws what the person should read. */
  handle: (scan: Scan) => void | Promise<void>;
}

export const SCAN_HANDLERS: Partial<Record<string, ScanHandler>> = {
  QR_URINALYSIS: { prefixes: CONFIG.qr_urinalysis_prefixes, handle: startUrinalysis },
  DEVICE: { prefixes: ['SN://'], handle: addDevice },
  TAG: { prefixes: ['tag:'], handle: addTag },
};

export const DEFAULT_SCAN_HANDLERS: readonly string[] = ['QR_URINALYSIS', 'DEVICE', 'TAG'];
