import { runInAction } from 'mobx';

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
  /** Only the first command can plan the action, too. */
  private isPlanned = false;

  constructor(private readonly parts: TimedActionParts) {
    const { progress = 0, target = 0 } = parts.action;
    const { session } = parts.calendarActions;
    this.clock = new ActionClock({ session, key: 'action_countdown_ts', progress, target, onEnd: parts.onEnd });
  }

  get buttonState(): ButtonState {
    const { isRunning, progress, saved, target } = this.clock;
    if (this.parts.action.state !== 'active') return 'inactive';
    if (isRunning) return 'running';
    if (!progress) return 'idle';
    return saved < target ? 'paused' : 'reached';
  }

  /** Stops the clock, and tells the server of its time. After a failure the clock rests with it, and can go on from there. */
  async save(change: Change) {
    const { clock, parts } = this;
    clock.pause();
    const { progress, saved } = clock;
    if (progress === saved) return false;
    const descriptor = this.isPlanned ? undefined : parts.term.actions?.actionInfo;
    clock.noteSent();
    const isDone = await change(() => checkIn(parts.calendarActions, parts.action, descriptor, progress));
    if (isDone) this.isPlanned = true;
    else runInAction(() => (clock.saved = saved));
    return isDone;
  }
}
