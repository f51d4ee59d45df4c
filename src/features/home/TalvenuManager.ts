import type { Session } from '../../ground/session/index';

/** The greeting on the home tab. Its data comes later. */
export class TalvenuManager {
  readonly session: Session;

  constructor({ session }: { session: Session }) {
    this.session = session;
  }

  start() {}

  stop() {}
}
