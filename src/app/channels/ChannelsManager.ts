import type { Session } from '../session';

/** The account's channels, which follow what the server announces. Its data comes later. */
export class ChannelsManager {
  readonly session: Session;

  constructor({ session }: { session: Session }) {
    this.session = session;
  }

  start() {}

  stop() {}

  foreground() {}

  background() {}
}
