import { clock } from '../../ground/clock';
import type { CalendarActions } from './CalendarActions';
import { actionsByNow, type UserAction } from './calendarDays';

/**
 * The action whose screen is open, as it stands by now. That can differ from what the screen was opened with: a link is older,
 * a change comes from another phone, and each midnight all begins anew.
 */
export class VisitedAction {
  private readonly openedOn = clock.today;

  constructor(
    readonly calendarActions: CalendarActions,
    private readonly opened: UserAction,
  ) {}

  /** The days have come. Who adds to an older number before that takes away what was done since. */
  get isKnown() {
    const { growth } = this.calendarActions;
    return this.opened.state !== 'active' || Boolean(this.day(clock.today)) || growth.progress === 'loaded';
  }

  /** Until the days have come, nobody can tell whether what was opened on an earlier day is over. */
  get hasDay() {
    return this.openedOn === clock.today || this.isKnown;
  }

  /** What was to do on an earlier day is that of today, or else has expired: the server counts progress for today alone. */
  get action(): UserAction {
    const { opened, openedOn } = this;
    const { today } = clock;
    const { date = '', state } = opened;
    const ofToday = state === 'active' && date < today ? this.on(today) : undefined;
    // In another time zone, the phone's day can begin before the server's.
    const planned = ofToday && ofToday.state !== 'planned' ? ofToday : this.on(date || openedOn);
    if (planned) return { target: opened.target, ...planned };
    if (state !== 'active') return opened;
    if (date && !this.isKnown) return opened;
    if (date && date < today) return { ...opened, state: 'expired' };
    // Somebody has taken it out of the calendar. People can still do it, as one that was only proposed.
    if (date) return { ...opened, id: '', date: undefined, progress: 0 };
    // What a report proposes, or a journey keeps in a plan of its own, is in none of the days.
    return openedOn < today ? { ...opened, progress: 0 } : opened;
  }

  private day(date: string) {
    return this.calendarActions.days.find((day) => day.date === date);
  }

  private on(date: string) {
    const day = this.day(date);
    const ofItsKind = day ? actionsByNow(day).filter(({ type }) => type === this.opened.type) : [];
    return ofItsKind.find(({ id }) => id === this.opened.id) ?? ofItsKind[0];
  }
}
