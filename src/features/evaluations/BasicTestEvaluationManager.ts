import type { Session } from '../../ground/session';

/** Whether the account still has to say how often it wants to test. Its data comes later. */
export class BasicTestEvaluationManager {
  constructor(readonly session: Session) {}

  /** The person has said so. */
  clearTipText() {}
}
