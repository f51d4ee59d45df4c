import type { MessageCenter } from '../app/messages/MessageCenter';
import type { Session } from '../app/session';
import type { HealthDataManager } from '../health_data/HealthDataManager';

/** The clinics that serve the account. Its data comes later. */
export class HealthServicesManager {
  constructor(
    readonly session: Session,
    readonly messageCenter: MessageCenter,
    readonly healthDataManager: HealthDataManager,
  ) {}

  start() {}

  stop() {}
}
