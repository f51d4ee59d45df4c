import type { Session } from '../app/session';

/** The account's paid consultations. Its data comes later. */
export class ConsultationManager {
  constructor(readonly session: Session) {}
}
