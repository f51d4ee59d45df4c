import type { MessageCenter } from '../messages/MessageCenter';
import type { Session } from '../../ground/session';
import type { HealthDataManager } from '../health_data/HealthDataManager';

/** The account's conversations with doctors and family. Its data comes later. */
export class ConversationManager {
  constructor(
    readonly session: Session,
    readonly messageCenter: MessageCenter,
    readonly healthDataManager: HealthDataManager,
  ) {}

  start() {}

  stop() {}
}
