import type { Session } from '../../ground/session';

/** What the account, or a member of its family, keeps an eye on. Its data comes later. */
export class HealthAttentionDataManager {
  constructor(readonly session: Session) {}

  async load() {}
}
