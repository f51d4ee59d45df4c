import dayjs from 'dayjs';
import { createAtom } from 'mobx';

import { phone } from '../platform/phone';

/** Servers write the second of an answer, and some look at their clock but once a second. */
const COARSENESS_MS = 2000;

/** So many seconds the server's clock can be ahead of what the app knows of it, or behind, on a slow line. */
export const CLOCK_DOUBT = 10;

/** What time it is, for all that people read and write. It follows the server, since the phone's clock can be wrong. */
class Clock {
  /** How far the server's clock is ahead of the phone's. */
  private lead = 0;
  private readonly day = createAtom(
    'today',
    () => this.watch(),
    () => this.unwatch(),
  );
  /** These two do something while somebody observes the day. */
  private look = () => {};
  private unwatch = () => {};

  /** In milliseconds. */
  now() {
    return Date.now() + this.lead;
  }

  /** To reckon with: days, weeks, months. */
  dayjs() {
    return dayjs(this.now());
  }

  /** "YYYY-MM-DD". Who observes it hears of midnight, also of one that passed while the app was away. */
  get today() {
    this.day.reportObserved();
    return this.readDay();
  }

  /** Takes in the `Date` of an answer, which was written at some time of the wait for it. */
  learn(date: string | null, waitedMillis: number) {
    const least = Date.parse(date ?? '') - Date.now();
    const most = least + waitedMillis + COARSENESS_MS;
    if (this.lead < least || this.lead > most) {
      this.lead = least;
      this.look();
    }
  }

  private readDay() {
    return this.dayjs().format('YYYY-MM-DD');
  }

  private watch() {
    let told = this.readDay();
    let midnight: ReturnType<typeof setTimeout>;
    this.look = () => {
      clearTimeout(midnight);
      midnight = setTimeout(this.look, this.dayjs().endOf('day').diff(this.now()) + 1);
      if (told === this.readDay()) return;
      told = this.readDay();
      this.day.reportChanged();
    };
    const unfollow = phone.appLife.onStateChange((state) => state === 'active' && this.look());
    this.unwatch = () => {
      clearTimeout(midnight);
      unfollow();
      this.look = () => {};
    };
    this.look();
  }
}

export const clock = new Clock();

/**
 * Tells how many milliseconds have passed since, those included in which the phone slept. An answer can set the clock
 * anew, but not this.
 */
export function stopwatch() {
  let start = Date.now();
  return () => {
    const now = Date.now();
    start = Math.min(start, now); // somebody can set the phone's clock back
    return now - start;
  };
}
