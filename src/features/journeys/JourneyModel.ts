import { computed, makeObservable } from 'mobx';

import { clock } from '../../ground/clock';
import { Loadable } from '../../ground/Loadable';
import type { Session } from '../../ground/session';
import { UserNoteAdapter } from '../../health_data/notes/UserNoteAdapter';
import type { JourneyManager } from './JourneyManager';

/** One journey of the person. */
export class JourneyModel {
  private readonly plan: Loadable<Awaited<ReturnType<UserNoteAdapter['queryById']>>>;

  constructor(
    readonly session: Session,
    readonly id: string,
    private readonly journeyManager: JourneyManager,
  ) {
    const notes = new UserNoteAdapter(session);
    this.plan = new Loadable(() => notes.queryById(`${id}_${session.uid}`), session);
    makeObservable(this, { actions: computed });
  }

  get name() {
    return this.journeyManager.journeyList.find(({ id }) => id === this.id)?.title ?? '';
  }

  /** What the server has written down to do, for a journey that has such a note. */
  get journeyPlan() {
    return this.plan.value;
  }

  loadPlan() {
    return this.plan.load();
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
}
