import type { Session } from '../../ground/session';

/** The account's own photos of reports. Its data comes later. */
export class MineHealthRecord {
  readonly session: Session;

  constructor({ session }: { session: Session }) {
    this.session = session;
  }
}
