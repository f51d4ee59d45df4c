import { runInAction } from 'mobx';

import { AsyncLock } from '../../../ground/async';
import { ActionClock } from '../../calendar/ActionClock';
import type { VisitedAction } from '../../calendar/VisitedAction';
import type { JourneyManager } from '../JourneyManager';
import type { ActionDetail } from '../journeyPlans';

interface PersistentActionParts {
  journeyManager: JourneyManager;
  visited: VisitedAction;
  /** The server has not taken the newest progress. */
  onFailure: () => void;
}

/** An action whose progress builds up towards a target, by a clock or by amounts. */
export class PersistentAction {
  private readonly clock: ActionClock;
  /** One that overtakes another would be undone by it. */
  private readonly reporting = new AsyncLock();

  constructor(
    readonly detail: ActionDetail,
    private readonly parts: PersistentActionParts,
  ) {
    const { visited } = parts;
    this.clock = new ActionClock({ visited, key: 'journey_action_countdown_timestamp', onEnd: () => void this.report() });
  }

  get buttonState() {
    const { isRunning, progress, target } = this.clock;
    if (isRunning) return 'running';
    return progress >= target ? 'finished' : progress ? 'paused' : 'ready';
  }

  get target() {
    return this.clock.target;
  }

  get progress() {
    return this.clock.progress;
  }

  /** From 0 to 1, in whole hundredths. */
  get share() {
    return this.target > 0 ? Math.floor((100 * this.progress) / this.target) / 100 : 0;
  }

  /** What one press can add; nothing for an action with a clock. */
  get amounts() {
    return this.buttonState === 'finished' ? undefined : this.detail.input_range;
  }

  get isDrink() {
    return this.detail.id === 'drink_water' || this.detail.scale === 'quantity';
  }

  /** Whoever leaves now leaves something undone. Water can be drunk all day. */
  get isUnfinished() {
    return !this.isDrink && this.progress < this.target && this.parts.visited.action.state !== 'expired';
  }

  start() {
    this.clock.start();
  }

  pause() {
    this.clock.pause();
    void this.report();
  }

  add(amount: number) {
    this.clock.add(amount);
    void this.report();
  }

  /** For whoever leaves the screen by its own ways. */
  leave() {
    if (!this.amounts) this.pause();
  }

  /** The screen can also go with its account, or make way for a link. */
  stop() {
    if (this.clock.isRunning) this.pause();
    this.clock.stop();
  }

  private async report() {
    const { clock, detail, parts, progress } = this;
    const hasOnlyLooked = !clock.hasSent && progress <= clock.saved;
    if (hasOnlyLooked) return;
    const command = { cmd: 'update_action', actionId: detail.id, progress } as const;
    const isTaken = await clock.report(() => this.reporting.executeWithLock(() => parts.journeyManager.journeyAction(command)));
    if (isTaken || progress <= clock.saved) return;
    // An amount can be added once more. Time that was spent stays, and goes out with the next report.
    if (detail.input_range) runInAction(() => (clock.progress = clock.saved));
    if (!parts.journeyManager.session.ended) parts.onFailure();
  }
}
