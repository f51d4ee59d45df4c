import { action, makeObservable, observable, runInAction } from 'mobx';

import { clock } from '../../ground/clock';
import { number } from '../../ground/readers';
import type { Session } from '../../ground/session';
import { phone } from '../../platform/phone';

const TICK_MS = 1000;

interface ActionClockParts {
  session: Session;
  /** Under which the phone remembers when the app was left. */
  key: string;
  /** Both in seconds. */
  progress: number;
  target: number;
  /**
   * Called one tick after the target was reached. Unless that pauses the clock, it is called again when people return to
   * the app.
   */
  onEnd: () => void;
}

/** Counts the seconds that somebody spends on an action, also while another app is in front. */
export class ActionClock {
  progress: number;
  target: number;
  /** The seconds that the server has. */
  saved: number;
  isRunning = false;
  private hasSent = false;
  private day = clock.today;
  private ticking: ReturnType<typeof setInterval> | undefined;
  /** While the app is away: whether the time of leaving could be written. */
  private departure: Promise<boolean> | null = null;
  private readonly unfollow: () => void;

  constructor(private readonly parts: ActionClockParts) {
    this.progress = parts.progress;
    this.target = parts.target;
    this.saved = parts.progress;
    makeObservable(this, {
      progress: observable,
      target: observable,
      saved: observable,
      isRunning: observable,
      start: action,
      pause: action,
      changeTarget: action,
      noteSent: action,
      learn: action,
    });
    this.unfollow = phone.appLife.onStateChange((state) => {
      if (state !== 'active') this.noteDeparture();
      else if (this.departure) void this.catchUp(this.departure);
    });
  }

  start() {
    this.isRunning = true;
    this.tickOn();
  }

  pause() {
    this.isRunning = false;
    clearInterval(this.ticking);
  }

  changeTarget(target: number) {
    this.target = target;
  }

  /** The server is being told of the progress. */
  noteSent() {
    this.hasSent = true;
    this.saved = this.progress;
  }

  /**
   * The server can have another time than the screen was opened with, and begins anew each day. Once we have sent some, more
   * can be our own that arrived late.
   */
  learn(progress: number, day: string) {
    const isOurs = this.hasSent && day === this.day;
    if (isOurs && progress <= this.saved) return;
    this.add(isOurs ? Math.max(progress - this.progress, 0) : progress - this.saved);
    this.day = day;
    this.saved = progress;
  }

  /** For whoever leaves the screen. */
  stop() {
    this.pause();
    this.unfollow();
  }

  private tickOn() {
    clearInterval(this.ticking);
    this.ticking = setInterval(() => {
      if (this.progress < this.target) return this.add(1);
      clearInterval(this.ticking);
      this.parts.onEnd();
    }, TICK_MS);
  }

  /** Never beyond the target. */
  add(seconds: number) {
    runInAction(() => (this.progress = Math.min(this.progress + seconds, this.target)));
  }

  /** Phones can say "inactive" first, and then "background". */
  private noteDeparture() {
    if (!this.isRunning || this.departure) return;
    clearInterval(this.ticking);
    this.departure = this.parts.session.kvStore.setItem(this.parts.key, clock.now()).then(
      () => true,
      () => false,
    );
  }

  /** Without the time of leaving, an older one would count. */
  private async catchUp(departure: Promise<boolean>) {
    const now = clock.now();
    this.departure = null;
    this.tickOn();
    try {
      const left = (await departure) && number(await this.parts.session.kvStore.getItem(this.parts.key));
      if (this.isRunning && left && left < now) this.add(Math.round((now - left) / 1000));
    } catch (error) {
      console.error('Cannot read when the app was left', error);
    }
  }
}
