import type { Session } from '../../ground/session';

/** The greeting on the home tab. Its data comes later. */
export class TalvenuManager {
  readonly session: Session;

  constructor({ session }: { session: Session }) {
    this.session = session;
  }

  start() {}

  stop() {}
}
