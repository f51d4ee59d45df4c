import { makeObservable, observable, observableRef, runInAction } from 'mobx';

import type { Session } from '../../ground/session';
import type { HealthDataManager } from '../../health_data/HealthDataManager';
import { loadPart } from '../../platform/loadPart';
import type { MessageCenter } from '../messages/MessageCenter';
import type { Clinic, ClinicRecord } from './clinics/Clinic';

/** The clinics that serve the account. No request names any yet. */
export class HealthServicesManager {
  readonly clinics = observable.map<string, Clinic>({}, { deep: false });
  /** Its chat costs nothing. */
  currentClinic: Clinic | null = null;

  constructor(
    readonly session: Session,
    readonly messageCenter: MessageCenter,
    readonly healthDataManager: HealthDataManager,
  ) {
    makeObservable(this, { currentClinic: observableRef });
  }

  start() {}

  stop() {
    this.clinics.forEach(({ messenger }) => messenger?.stop());
  }

  /** What a clinic needs loads with the first one. */
  async add(record: ClinicRecord) {
    const { Clinic } = await loadPart(() => import('./clinics/Clinic'));
    if (this.session.ended) return;
    const { session, messageCenter, healthDataManager } = this;
    const clinic = new Clinic({ session, record, messageCenter, healthDataManager });
    runInAction(() => this.clinics.set(clinic.id, clinic));
  }
}
