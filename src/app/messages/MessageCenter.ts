import type { Session } from '../session';

/** The account's message channels, with their unread counts. Its data comes later. */
export class MessageCenter {
  readonly session: Session;
  /** What waits to be read in all channels together. */
  readonly unreadNum = 0;

  constructor({ session }: { session: Session }) {
    this.session = session;
  }
}
