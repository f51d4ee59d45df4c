import type { Session } from '../app/session';

/** The account's health archive. Its data comes later. */
export class HealthInfo {
  readonly session: Session;

  constructor({ session }: { session: Session }) {
    this.session = session;
  }
}
