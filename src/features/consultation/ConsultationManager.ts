import type { Session } from '../../ground/session';

/** The account's paid consultations. Its data comes later. */
export class ConsultationManager {
  constructor(readonly session: Session) {}
}
