import type { Session } from '../../ground/session';

/** The health journeys that the account has joined. Its data comes later. */
export class JourneyManager {
  constructor(readonly session: Session) {}

  start() {}

  stop() {}
}
