import type { Session } from '../../ground/session/index';

/** The account's paid consultations. Its data comes later. */
export class ConsultationManager {
  constructor(readonly session: Session) {}
}
