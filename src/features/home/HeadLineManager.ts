import type { Session } from '../../ground/session';
import type { HealthAttentionDataManager } from './HealthAttentionDataManager';

/** The life spectrum and its head lines. Its data comes later. */
export class HeadLineManager {
  constructor(
    readonly session: Session,
    readonly healthAttentionDataManager: HealthAttentionDataManager,
  ) {}

  start() {}

  /** Takes in the values of what the person follows. */
  async getAttentionFacts() {}
}
