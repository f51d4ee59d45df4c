import type { Session } from '../../ground/session';

/** The account's questionnaires and their results. Its data comes later. */
export class HealthEvaluationManager {
  constructor(readonly session: Session) {}
}
