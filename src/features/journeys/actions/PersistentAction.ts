import { action, makeObservable, observable } from 'mobx';

import type { Session } from '../../../ground/session';
import { ActionClock } from '../../calendar/ActionClock';
import type { JourneyManager } from '../JourneyManager';
import type { ActionDetail, PlanAction } from '../journeyPlans';

interface PersistentActionParts {
  session: Session;
  journeyManager: JourneyManager;
}

/** An action whose progress builds up towards a target, by a clock or by amounts. */
export class PersistentAction {
  buttonState: 'ready' | 'running' | 'paused' | 'finished';
  readonly target: number;
  private readonly clock: ActionClock;

  constructor(
    readonly detail: ActionDetail,
    planned: PlanAction | undefined,
    private readonly parts: PersistentActionParts,
  ) {
    const { progress = 0, target = detail.default_target ?? 0 } = planned ?? {};
    this.target = target;
    this.buttonState = planned && progress >= target ? 'finished' : progress ? 'paused' : 'ready';
    this.clock = new ActionClock({
      session: parts.session,
      key: 'journey_action_countdown_timestamp',
      progress,
      target,
      onEnd: () => this.finish(),
    });
    makeObservable<this, 'finish'>(this, { buttonState: observable, start: action, pause: action, add: action, finish: action });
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

  /** Whoever leaves now leaves something undone. Water can be drunk all day. */
  get isUnfinished() {
    return this.detail.id !== 'drink_water' && this.progress < this.target;
  }

  start() {
    this.clock.start();
    this.buttonState = 'running';
  }

  pause() {
    this.clock.pause();
    this.buttonState = 'paused';
    this.report();
  }

  add(amount: number) {
    this.clock.add(amount);
    if (this.progress >= this.target) this.buttonState = 'finished';
    else this.buttonState = 'ready';
    this.report();
  }

  /** For whoever leaves the screen by its own ways. */
  leave() {
    this.clock.pause();
    if (this.buttonState !== 'ready') this.report();
  }

  /** The screen can also go with its account, or make way for a link. */
  stop() {
    if (this.clock.isRunning && this.buttonState === 'running') this.report();
    this.clock.stop();
  }

  private finish() {
    this.buttonState = 'finished';
    this.report();
  }

  /** One that fails does no harm: the next one carries the newer progress. */
  private report() {
    const { detail, progress } = this;
    if (progress) void this.parts.journeyManager.journeyAction({ cmd: 'update_action', actionId: detail.id, progress });
  }
}
