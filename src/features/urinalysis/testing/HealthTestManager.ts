import type { Session } from '../../../ground/session';

/** The account's running health tests. Its data comes later. */
export class HealthTestManager {
  constructor(readonly session: Session) {}

  start() {}

  stop() {}
}
