import { observable, runInAction } from 'mobx';

import { anyId, anyRecord, listOf } from '../../ground/readers';
import type { Session } from '../../ground/session';
import { Consultation } from './Consultation';

const readIds = listOf(anyId);

/** The account's paid consultations, by the ids of their chats. */
export class ConsultationManager {
  readonly consultations = observable.map<string, Consultation>({}, { deep: false });

  constructor(readonly session: Session) {
    void this.refresh();
  }

  /** Never fails. */
  async refresh() {
    try {
      const answer = await this.session.requestHealthCenterApi(`/users/${this.session.uid}/consultations`);
      const added = (readIds(anyRecord(answer).convids) ?? []).filter((convid) => !this.consultations.has(convid));
      runInAction(() => added.forEach((convid) => this.consultations.set(convid, new Consultation(this.session, convid))));
    } catch (error) {
      console.warn('Cannot load the paid consultations', error);
    }
  }
}
