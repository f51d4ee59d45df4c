import dayjs from 'dayjs';
import { makeObservable, observableRef, reaction, runInAction } from 'mobx';

import type { CalendarActions } from '../../calendar/CalendarActions';
import { isUrinalysis, type CalendarDay, type UserAction } from '../../calendar/calendarDays';

const DAYS_AHEAD = 30;

const dateOf = (day: dayjs.Dayjs) => day.format('YYYY-MM-DD');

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
    const { date = '' } = this.action ?? this.actionExtra ?? {};
    return date >= dateOf(dayjs()) ? date : null;
  }

  private get action() {
    const today = dateOf(dayjs());
    return this.calendarActions.days.find((day) => day.date >= today && holdsTest(day));
  }

  private async searchFurther() {
    const search = ++this.newestSearch;
    const today = dateOf(dayjs());
    const lastKnown = this.calendarActions.days.at(-1)?.date ?? today;
    try {
      const start = lastKnown >= today ? lastKnown : today;
      const days = await this.calendarActions.queryActions(start, dateOf(dayjs().add(DAYS_AHEAD, 'day')));
      if (search === this.newestSearch) runInAction(() => (this.actionExtra = days.find(holdsTest) ?? null));
    } catch (error) {
      console.warn('Cannot look for the next test', error);
    }
  }
}
