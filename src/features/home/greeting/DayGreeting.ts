import { makeAutoObservable, observableRef } from 'mobx';

import { clock } from '../../../ground/clock';
import { phone } from '../../../platform/phone';
import type { TalvenuManager } from '../TalvenuManager';

/** Until which hour people are greeted how. */
const greetings = [
  [5, '夜深了'],
  [11, '早上好'],
  [14, '中午好'],
  [20, '下午好'],
  [23, '晚上好'],
  [24, '夜深了'],
] as const;

/** Greets by the hour, or by the mood that the person has told today. */
export class DayGreeting {
  private now = clock.dayjs();
  private nextLook?: ReturnType<typeof setTimeout>;

  constructor(
    private readonly mood: TalvenuManager,
    /** Called at the start, and then for each day that begins. */
    private readonly onLook: (isNewDay: boolean) => void,
  ) {
    makeAutoObservable<this, 'mood' | 'now' | 'nextLook' | 'onLook'>(
      this,
      { mood: false, now: observableRef, nextLook: false, onLook: false },
      { autoBind: true },
    );
  }

  get date() {
    return this.now.format('M月D日');
  }

  get hello() {
    return this.mood._greeting || greetings.find(([end]) => this.now.hour() < end)![1];
  }

  get isDay() {
    return this.now.hour() >= 5 && this.now.hour() < 19;
  }

  /** Follows the clock until the returned function is called. */
  start() {
    this.look();
    const unfollow = phone.appLife.onStateChange((state) => state === 'active' && this.look());
    return () => {
      clearTimeout(this.nextLook);
      unfollow();
    };
  }

  private look() {
    this.now = clock.dayjs();
    clearTimeout(this.nextLook);
    this.nextLook = setTimeout(this.look, this.now.endOf('hour').diff(this.now) + 1);
    const isNewDay = this.mood.timestamp < this.now.startOf('day').valueOf();
    if (isNewDay) {
      this.mood.saveTimestamp(this.now.valueOf());
      this.mood.saveStatus(0);
      this.mood.saveGreeing('');
    }
    this.onLook(isNewDay);
  }
}
