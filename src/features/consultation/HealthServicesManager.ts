import type { Session } from '../../ground/session';
import type { HealthDataManager } from '../../health_data/HealthDataManager';
import type { MessageCenter } from '../messages/MessageCenter';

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
