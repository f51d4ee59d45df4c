import type { Session } from '../../ground/session';

/** Advice that the server gives. Its data comes later. */
export class RemoteAdvices {
  readonly session: Session;

  constructor({ session }: { session: Session }) {
    this.session = session;
  }

  start() {}

  stop() {}
}
