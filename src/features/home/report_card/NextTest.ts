import { reaction } from 'mobx';

import { clock } from '../../../ground/clock';
import { dateOf } from '../../../ground/dates';
import { Loadable } from '../../../ground/Loadable';
import type { CalendarActions } from '../../calendar/CalendarActions';
import { isUrinalysis, type CalendarDay, type UserAction } from '../../calendar/calendarDays';

const DAYS_AHEAD = 30;

const isOpen = ({ state, progress = 0, target = Infinity }: UserAction) =>
  state !== 'expired' && state !== 'done' && progress < target;

const holdsTest = ({ actions }: CalendarDay) => actions.some((action) => isUrinalysis(action) && isOpen(action));

/** When the next urinalysis is planned, also beyond the days that the calendar holds. */
export class NextTest {
  private readonly search = new Loadable(() => this.searchFurther());

  constructor(private readonly calendarActions: Pick<CalendarActions, 'days' | 'queryActions'>) {}

  /** The day that was found beyond them. */
  get actionExtra() {
    return this.search.value;
  }

  /** Looks again whenever the calendar is loaded anew, until the function that it gives is called. */
  start() {
    return reaction(
      // Not when it only grows: then its days stay the same objects.
      () => this.calendarActions.days.find(({ date }) => date >= clock.today),
      () => void (this.action ?? this.search.load()),
      { fireImmediately: true },
    );
  }

  /** Such as "2024-03-08". */
  get date() {
    if (this.action) return this.action.date;
    // Of the days that it holds, the calendar knows better than an older search.
    const { date = '' } = this.actionExtra ?? {};
    return date >= this.searchStart ? date : null;
  }

  private get action() {
    return this.calendarActions.days.find((day) => day.date >= clock.today && holdsTest(day));
  }

  /** The last day of the calendar, unless that has passed. */
  private get searchStart() {
    const lastKnown = this.calendarActions.days.at(-1)?.date ?? '';
    return lastKnown >= clock.today ? lastKnown : clock.today;
  }

  private async searchFurther() {
    const days = await this.calendarActions.queryActions(this.searchStart, dateOf(clock.dayjs().add(DAYS_AHEAD, 'day')));
    return days.find(holdsTest) ?? null;
  }
}
