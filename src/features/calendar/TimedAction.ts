import { makeObservable, observable, runInAction } from 'mobx';

import { clock } from '../../ground/clock';
import { ActionClock } from './ActionClock';
import type { ActionWithTerm } from './actionsOn';
import type { CalendarActions } from './CalendarActions';
import { checkIn } from './checkIn';
import type { ButtonState } from './shared/TimeProcessActionButton';

interface TimedActionParts extends ActionWithTerm {
  calendarActions: CalendarActions;
  onEnd: () => void;
}

/** Says whether the change was made. */
type Change = (send: () => Promise<unknown>) => Promise<boolean | undefined>;

/** An action on which people spend some time. */
export class TimedAction {
  readonly clock: ActionClock;
  /** The seconds that the server has. */
  saved: number;
  /** Only the first command can plan the action, too. */
  private isPlanned = false;
  private hasSent = false;
  private day = clock.today;

  constructor(private readonly parts: TimedActionParts) {
    const { progress = 0, target = 0 } = parts.action;
    const { session } = parts.calendarActions;
    this.saved = progress;
    this.clock = new ActionClock({ session, key: 'action_countdown_ts', progress, target, onEnd: parts.onEnd });
    makeObservable(this, { saved: observable });
  }

  get buttonState(): ButtonState {
    const { isRunning, progress, target } = this.clock;
    if (this.parts.action.state !== 'active') return 'inactive';
    if (isRunning) return 'running';
    if (!progress) return 'idle';
    return this.saved < target ? 'paused' : 'reached';
  }

  /**
   * The server can have another time than the screen was opened with, and begins anew each day. Once we have sent some, more
   * can be our own that arrived late.
   */
  learn(progress: number, day: string) {
    const isOurs = this.hasSent && day === this.day;
    if (isOurs && progress <= this.saved) return;
    this.clock.add(isOurs ? Math.max(progress - this.clock.progress, 0) : progress - this.saved);
    this.day = day;
    runInAction(() => (this.saved = progress));
  }

  /** Stops the clock, and tells the server of its time. After a failure the clock rests with it, and can go on from there. */
  async save(change: Change) {
    this.clock.pause();
    const { saved, clock, parts } = this;
    const { progress } = clock;
    if (progress === saved) return false;
    const descriptor = this.isPlanned ? undefined : parts.term.actions?.actionInfo;
    this.hasSent = true;
    runInAction(() => (this.saved = progress));
    const isDone = await change(() => checkIn(parts.calendarActions, parts.action, descriptor, progress));
    if (isDone) this.isPlanned = true;
    else runInAction(() => (this.saved = saved));
    return isDone;
  }
}
