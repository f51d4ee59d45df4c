import type { Session } from '../../ground/session';

/** The account's family. Its data comes later. */
export class UserFamilyManager {
  constructor(readonly session: Session) {}

  start() {}

  stop() {}
}
