import { makeObservable, observableRef, reaction, runInAction } from 'mobx';

import { clock } from '../../../ground/clock';
import type { CalendarActions } from '../../calendar/CalendarActions';
import { dateOf, isUrinalysis, type CalendarDay, type UserAction } from '../../calendar/calendarDays';

const DAYS_AHEAD = 30;

const isOpen = ({ state, progress = 0, target = Infinity }: UserAction) =>
  state !== 'expired' && state !== 'done' && progress < target;

const holdsTest = ({ actions }: CalendarDay) => actions.some((action) => isUrinalysis(action) && isOpen(action));

/** When the next urinalysis is planned, also beyond the days that the calendar holds. */
export class NextTest {
  /** The day that was found beyond them. */
  actionExtra: CalendarDay | null = null;
  private newestSearch = 0;

  constructor(private readonly calendarActions: Pick<CalendarActions, 'days' | 'queryActions'>) {
    makeObservable(this, { actionExtra: observableRef });
  }

  /** Looks again whenever the calendar changes, until the function that it gives is called. */
  start() {
    return reaction(
      () => this.calendarActions.days,
      () => void (this.action ?? this.searchFurther()),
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
    const search = ++this.newestSearch;
    try {
      const days = await this.calendarActions.queryActions(this.searchStart, dateOf(clock.dayjs().add(DAYS_AHEAD, 'day')));
      if (search === this.newestSearch) runInAction(() => (this.actionExtra = days.find(holdsTest) ?? null));
    } catch (error) {
      console.warn('Cannot look for the next test', error);
    }
  }
}
