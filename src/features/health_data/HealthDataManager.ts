import type { Session } from '../../ground/session';

/** The account's health data, a panel model for each kind. Its data comes later. */
export class HealthDataManager {
  readonly session: Session;

  constructor({ session }: { session: Session }) {
    this.session = session;
  }

  start() {}

  stop() {}

  foreground() {}

  background() {}
}
