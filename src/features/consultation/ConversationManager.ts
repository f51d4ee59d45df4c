import { computed, makeObservable, observableRef } from 'mobx';

import type { Session } from '../../ground/session';
import type { HealthDataManager } from '../../health_data/HealthDataManager';
import type { MessageCenter } from '../messages/MessageCenter';

/** The account's conversations with doctors and family. Its data comes later. */
export class ConversationManager {
  _conversations: readonly { id: string }[] = [];

  constructor(
    readonly session: Session,
    readonly messageCenter: MessageCenter,
    readonly healthDataManager: HealthDataManager,
  ) {
    makeObservable(this, { _conversations: observableRef, canConsult: computed });
  }

  /** The conversation in which everybody can ask the experts. */
  get consultId() {
    return `${this.session.uid}_consult_conversation_common_consult`;
  }

  /** Whether that conversation is there. */
  get canConsult() {
    return this._conversations.some(({ id }) => id === `${this.session.uid}_${this.consultId}`);
  }

  start() {}

  stop() {}
}
