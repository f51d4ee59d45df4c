import { action, compareStructural, makeObservable, observable, reaction, runInAction } from 'mobx';

import { clock } from '../../ground/clock';
import { number } from '../../ground/readers';
import { phone } from '../../platform/phone';
import type { UserAction } from './calendarDays';
import type { VisitedAction } from './VisitedAction';

const TICK_MS = 1000;

interface ActionClockParts {
  visited: VisitedAction;
  /** Under which the phone remembers when the app was left. */
  key: string;
  /** Called one tick after the target was reached, when the clock has stopped. */
  onEnd: () => void;
}

interface Departure {
  /** Whether the time of leaving could be written. */
  isNoted: Promise<boolean>;
  /** The seconds that the clock still had to run. */
  remaining: number;
}

/** Counts the seconds that somebody spends on an action today, also while another app is in front. */
export class ActionClock {
  progress = 0;
  target = 0;
  /** The seconds that the server has, or is being told of. */
  saved = 0;
  isRunning = false;
  /** Whether the server was told of some today. */
  hasSent = false;
  /** The seconds that the server is known to have. */
  private confirmed = 0;
  private day = clock.today;
  /** Of the action in the calendar that it counts for. */
  private id = '';
  private ticking: ReturnType<typeof setInterval> | undefined;
  /** While the app is away. */
  private departure: Departure | null = null;
  private readonly followed: (() => void)[];

  constructor(private readonly parts: ActionClockParts) {
    makeObservable<this, 'learn' | 'followDay'>(this, {
      progress: observable,
      target: observable,
      saved: observable,
      isRunning: observable,
      start: action,
      pause: action,
      add: action,
      changeTarget: action,
      learn: action,
      followDay: action,
    });
    // A clock that is made while a screen is drawn must be right at once, and a reaction would wait.
    this.learn(parts.visited.action);
    this.followed = [
      reaction(
        () => [parts.visited.action, clock.today] as const,
        ([action]) => this.learn(action),
        { equals: compareStructural },
      ),
      phone.appLife.onStateChange((state) => {
        if (state !== 'active') this.noteDeparture();
        else if (this.departure) void this.catchUp(this.departure);
      }),
    ];
  }

  start() {
    this.isRunning = true;
    this.tickOn();
  }

  pause() {
    this.followDay();
    this.isRunning = false;
    clearInterval(this.ticking);
  }

  /** Never beyond the target, though more than that can have been done elsewhere. */
  add(seconds: number) {
    this.followDay();
    this.progress = Math.max(this.progress, Math.min(this.progress + seconds, this.target));
  }

  changeTarget(target: number) {
    this.target = target;
  }

  /** Tells the server of the progress with `send`, which says whether it was taken. If not, it counts as unsaved again. */
  async report(send: (progress: number) => Promise<boolean | undefined>) {
    const { progress, day } = this;
    this.hasSent = true;
    runInAction(() => (this.saved = progress));
    const isTaken = await send(progress);
    if (day !== this.day) return isTaken;
    if (isTaken) this.confirmed = progress;
    // An older one that fails does no harm: the next one carries the newer progress.
    else if (progress === this.saved) runInAction(() => (this.saved = this.confirmed));
    return isTaken;
  }

  /** For whoever leaves the screen. */
  stop() {
    this.pause();
    this.followed.forEach((unfollow) => unfollow());
  }

  /** The server can have another time and target than we know. Once we have sent some, more can be our own that arrived late. */
  private learn({ id, progress = 0, target = 0, state }: UserAction) {
    this.followDay();
    if (this.id && !id) {
      // Whoever takes an action out of the calendar does not want its time back there.
      this.pause();
      this.beginAnew();
    }
    this.id = id;
    if (state === 'expired') {
      this.pause();
      this.progress = this.saved; // today has no action that the rest could count for
    }
    this.target = target;
    this.confirmed = progress;
    if (this.hasSent && progress <= this.saved) return;
    const unsaved = this.progress - (this.hasSent ? progress : this.saved);
    this.progress = this.saved = progress;
    this.add(unsaved);
  }

  /** The server would count yesterday's time for today. */
  private followDay() {
    if (this.day === clock.today) return;
    this.day = clock.today;
    this.beginAnew();
  }

  private beginAnew() {
    this.progress = this.saved = this.confirmed = 0;
    this.hasSent = false;
  }

  private tickOn() {
    clearInterval(this.ticking);
    this.ticking = setInterval(() => {
      if (this.progress < this.target) return this.add(1);
      runInAction(() => {
        this.pause();
        this.parts.onEnd();
      });
    }, TICK_MS);
  }

  private get kvStore() {
    return this.parts.visited.calendarActions.session.kvStore;
  }

  /** Phones can say "inactive" first, and then "background". */
  private noteDeparture() {
    if (!this.isRunning || this.departure) return;
    clearInterval(this.ticking);
    const isNoted = this.kvStore.setItem(this.parts.key, clock.now()).then(
      () => true,
      () => false,
    );
    this.departure = { isNoted, remaining: this.target - this.progress };
  }

  /** Without the time of leaving, an older one would count. */
  private async catchUp({ isNoted, remaining }: Departure) {
    const now = clock.now();
    this.departure = null;
    if (this.isRunning) this.tickOn();
    try {
      const left = (await isNoted) && number(await this.kvStore.getItem(this.parts.key));
      if (!this.isRunning || !left) return;
      const midnight = clock.dayjs().startOf('day').valueOf();
      const end = Math.min(now, left + 1000 * remaining);
      this.add(Math.round((end - Math.max(left, midnight)) / 1000));
      // It has reached yesterday's target meanwhile, and stopped there.
      if (left < midnight && end < now) this.pause();
    } catch (error) {
      console.error('Cannot read when the app was left', error);
    }
  }
}
