import type { Session } from '../../ground/session';
import type { HealthDataManager } from '../../health_data/HealthDataManager';

/** The account's measuring devices. Its data comes later. */
export class TPDeviceManager {
  readonly session: Session;
  readonly healthDataManager: HealthDataManager;

  constructor({ session, healthDataManager }: { session: Session; healthDataManager: HealthDataManager }) {
    this.session = session;
    this.healthDataManager = healthDataManager;
  }

  start() {}
}
