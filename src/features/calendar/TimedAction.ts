import { ActionClock } from './ActionClock';
import type { ActionTerm } from './ActionTerm';
import { checkIn } from './checkIn';
import type { ButtonState } from './shared/TimeProcessActionButton';
import type { VisitedAction } from './VisitedAction';

interface TimedActionParts {
  visited: VisitedAction;
  term: ActionTerm;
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
    this.clock = new ActionClock({ ...parts, key: 'action_countdown_ts' });
  }

  get buttonState(): ButtonState {
    const { isRunning, progress, saved, target } = this.clock;
    if (this.parts.visited.action.state !== 'active') return 'inactive';
    if (isRunning) return 'running';
    if (!progress) return 'idle';
    return saved < target ? 'paused' : 'reached';
  }

  /** Stops the clock, and tells the server of its time. After a failure the clock rests with it, and can go on from there. */
  async save(change: Change) {
    const { clock } = this;
    const { visited, term } = this.parts;
    clock.pause();
    if (clock.progress <= clock.saved) return false;
    const descriptor = this.isPlanned ? undefined : term.actions?.actionInfo;
    const isDone = await clock.report((progress) =>
      change(() => checkIn(visited.calendarActions, visited.action, descriptor, progress)),
    );
    if (isDone) this.isPlanned = true;
    return isDone;
  }
}
