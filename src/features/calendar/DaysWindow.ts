import dayjs from 'dayjs';
import { makeObservable, observableRef, runInAction } from 'mobx';

import { sleep } from '../../ground/async';
import { dateOf } from '../../ground/dates';
import { Loadable } from '../../ground/Loadable';
import type { Session } from '../../ground/session';
import type { CalendarDay } from './calendarDays';

const TRIES = 4;
const TRY_AGAIN_MS = 1000;

/** The days of the calendar, for a stretch of time that grows as people look further. */
export class DaysWindow {
  /** In their order, each date once. */
  days: readonly CalendarDay[] = [];
  /** Loads what lacks at either end. */
  readonly growth: Loadable<void>;
  private first = '';
  private last = '';
  private begun = 0;
  private newestReload = 0;

  constructor(
    private readonly fetch: (first: string, last: string) => Promise<readonly CalendarDay[]>,
    private readonly session: Session,
  ) {
    this.growth = new Loadable(() => this.loadMissing(), session);
    makeObservable(this, { days: observableRef });
  }

  /** It never shrinks, so that looking back costs nothing. */
  include(first: string, last: string) {
    if (this.first && this.first <= first && last <= this.last) return;
    this.first = this.first && this.first < first ? this.first : first;
    this.last = this.last > last ? this.last : last;
    void this.growth.load();
  }

  reload() {
    return this.load(this.first, this.last, { isReload: true });
  }

  private async loadMissing(tries = TRIES): Promise<void> {
    try {
      for (const [first, last] of this.missing()) await this.load(first, last);
    } catch (error) {
      if (tries === 1 || this.session.ended) throw error;
      await sleep(TRY_AGAIN_MS);
      return this.loadMissing(tries - 1);
    }
  }

  private missing() {
    const [firstHeld, lastHeld] = [this.days[0]?.date, this.days.at(-1)?.date];
    if (!firstHeld) return [[this.first, this.last]] as const;
    const ends = [[this.first, firstHeld] as const, [dateOf(dayjs(lastHeld).add(1, 'day')), this.last] as const];
    return ends.filter(([first, last]) => first < last);
  }

  private async load(first: string, last: string, { isReload = false } = {}) {
    const load = ++this.begun;
    const loaded = await this.fetch(first, last);
    // One that began later has brought these days, too.
    if (load < this.newestReload) return;
    if (isReload) this.newestReload = load;
    // Not every server counts the last day in.
    const isReplaced = (date: string) => (first <= date && date < last) || loaded.some((day) => day.date === date);
    const others = this.days.filter(({ date }) => !isReplaced(date));
    runInAction(() => (this.days = [...others, ...loaded].sort((one, other) => (one.date < other.date ? -1 : 1))));
  }
}
