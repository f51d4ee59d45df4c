import type { Session } from '../../../ground/session';
import type { DeviceManager } from './DeviceManager';

/** Advice that the phone itself gives on the account's toilets. Its data comes later. */
export class LocalAdvices {
  readonly session: Session;
  readonly deviceManager: DeviceManager;

  constructor({ session, deviceManager }: { session: Session; deviceManager: DeviceManager }) {
    this.session = session;
    this.deviceManager = deviceManager;
  }

  start() {}

  stop() {}
}
