import type { Session } from '../../ground/session';

/** The account's plan of urine tests. Its data comes later. */
export class UrinePlanManager {
  constructor(readonly session: Session) {}
}
