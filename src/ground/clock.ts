import dayjs from 'dayjs';
import { createAtom } from 'mobx';

import { phone } from '../platform/phone';
import { serverTime } from './requests/serverTime';

const DAY = 'YYYY-MM-DD';

/** What time it is, for all that people read and write. It follows the server, since the phone's clock can be wrong. */
class Clock {
  private shown = '';
  private readonly atom = createAtom(
    'today',
    () => this.watch(),
    () => this.unwatch(),
  );
  private unwatch = () => {};

  /** In milliseconds. */
  now() {
    return serverTime();
  }

  /** To reckon with: days, weeks, months. */
  dayjs() {
    return dayjs(this.now());
  }

  /** "YYYY-MM-DD". Who observes it hears of midnight, also of one that passed while the app was away. */
  get today() {
    this.atom.reportObserved();
    return (this.shown = this.dayjs().format(DAY));
  }

  private watch() {
    let timer: ReturnType<typeof setTimeout>;
    const look = () => {
      if (this.dayjs().format(DAY) !== this.shown) this.atom.reportChanged();
      clearTimeout(timer);
      timer = setTimeout(look, this.dayjs().endOf('day').diff(this.now()) + 1);
    };
    const unfollow = phone.appLife.onStateChange((state) => state === 'active' && look());
    this.unwatch = () => {
      clearTimeout(timer);
      unfollow();
    };
    look();
  }
}

export const clock = new Clock();

/** Tells how many milliseconds have passed since. An answer can set the clock anew, but not this. */
export function stopwatch() {
  const start = Date.now();
  return () => Date.now() - start;
}
