import { computed, makeObservable } from 'mobx';

import { clock } from '../../ground/clock';
import { Loadable } from '../../ground/Loadable';
import { RequestError } from '../../ground/requests';
import type { Session } from '../../ground/session';
import type { UserNote } from '../../health_data/notes/UserNote';
import { UserNoteAdapter } from '../../health_data/notes/UserNoteAdapter';
import type { JourneyManager } from './JourneyManager';

/** An action of today, with what it is about. */
export type DayAction = JourneyModel['actions'][number];

/** One journey of the person. */
export class JourneyModel {
  private readonly plan: Loadable<{ note?: UserNote }>;

  constructor(
    readonly session: Session,
    readonly id: string,
    private readonly journeyManager: JourneyManager,
  ) {
    this.plan = new Loadable(() => this.findPlan(), session);
    makeObservable(this, { actions: computed });
  }

  get name() {
    return this.journeyManager.journeyList.find(({ id }) => id === this.id)?.title ?? '';
  }

  /** What the server has written down to do, for a journey that has such a note. */
  get journeyPlan() {
    return this.plan.value?.note;
  }

  get planState() {
    return this.plan.state;
  }

  loadPlan() {
    return this.plan.load();
  }

  /** For a plan that somebody has asked for, once the server has changed something. */
  async refreshPlan() {
    if (this.plan.progress !== 'init') await this.loadPlan();
  }

  /** Today's. */
  get actions() {
    const { plan = [], details = [] } = this.journeyManager.journeyPlans;
    const today = plan.find(({ date }) => date === clock.today)?.actions ?? [];
    return today
      .filter(({ journeys }) => journeys?.includes(this.id))
      .map((action) => {
        const detail = details.find(({ id }) => id === action.type);
        return { ...action, title: detail?.title ?? '', detail };
      });
  }
  private async findPlan() {
    try {
      return { note: await new UserNoteAdapter(this.session).queryById(`${this.id}_${this.session.uid}`) };
    } catch (error) {
      const isMissing = error instanceof RequestError && error.status === 404;
      if (isMissing) return {};
      throw error;
    }
  }
}
