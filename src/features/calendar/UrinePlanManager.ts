import type { Session } from '../../ground/session/index';

/** The account's plan of urine tests. Its data comes later. */
export class UrinePlanManager {
  constructor(readonly session: Session) {}
}
