import { action, compareStructural, makeObservable, observable, reaction } from 'mobx';

import { AsyncLock } from '../../../ground/async';
import { ActionClock } from '../../calendar/ActionClock';
import type { CalendarActions } from '../../calendar/CalendarActions';
import { progressToday } from '../../calendar/progressToday';
import type { JourneyManager } from '../JourneyManager';
import type { ActionDetail, PlanAction } from '../journeyPlans';

interface PersistentActionParts {
  journeyManager: JourneyManager;
  calendarActions: CalendarActions;
  /** The server has not taken the newest progress. */
  onFailure: () => void;
}

/** An action whose progress builds up towards a target, by a clock or by amounts. */
export class PersistentAction {
  buttonState: 'ready' | 'running' | 'paused' | 'finished';
  /** Whether it has begun with what was done today, also elsewhere. Before that, nobody should add to it. */
  isKnown = false;
  readonly target: number;
  private readonly clock: ActionClock;
  /** The progress that the server is known to have. */
  private confirmed: number;
  /** One that overtakes another would be undone by it. */
  private readonly reporting = new AsyncLock();
  private readonly unfollow: () => void;

  constructor(
    readonly detail: ActionDetail,
    planned: PlanAction | undefined,
    private readonly parts: PersistentActionParts,
  ) {
    const { progress = 0, target = detail.default_target ?? 0 } = planned ?? {};
    this.target = target;
    this.confirmed = progress;
    this.buttonState = planned && progress >= target ? 'finished' : progress ? 'paused' : 'ready';
    this.clock = new ActionClock({
      session: parts.journeyManager.session,
      key: 'journey_action_countdown_timestamp',
      progress,
      target,
      onEnd: () => this.finish(),
    });
    makeObservable<this, 'finish' | 'learn' | 'takeBack'>(this, {
      buttonState: observable,
      isKnown: observable,
      start: action,
      pause: action,
      add: action,
      finish: action,
      learn: action,
      takeBack: action,
    });
    this.unfollow = reaction(
      () => progressToday(parts.calendarActions, detail.id),
      (today) => this.learn(today),
      { fireImmediately: true, equals: compareStructural },
    );
  }

  /** The loading of what `isKnown` waits for. */
  get days() {
    return this.parts.calendarActions.growth;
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
    return !this.isDrink && this.progress < this.target;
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
    if (this.isKnown && this.buttonState !== 'ready') this.report();
  }

  /** The screen can also go with its account, or make way for a link. */
  stop() {
    if (this.clock.isRunning && this.buttonState === 'running') this.report();
    this.clock.stop();
    this.unfollow();
  }

  private learn({ today, isKnown, progress }: ReturnType<typeof progressToday>) {
    this.isKnown ||= isKnown;
    if (progress === undefined) return;
    this.confirmed = progress;
    const before = this.progress;
    this.clock.learn(progress, today);
    if (this.progress === before || this.buttonState === 'running') return;
    this.buttonState = this.progress >= this.target ? 'finished' : this.progress ? 'paused' : 'ready';
  }

  private finish() {
    this.buttonState = 'finished';
    this.report();
  }

  /** An older one that fails does no harm: the next one carries the newer progress. */
  private report() {
    const { clock, detail, parts, progress } = this;
    // More than the target can have been done elsewhere.
    if (!progress || progress < clock.saved) return;
    clock.noteSent();
    const command = { cmd: 'update_action', actionId: detail.id, progress } as const;
    void this.reporting.executeWithLock(async () => {
      if (await parts.journeyManager.journeyAction(command)) this.confirmed = progress;
      else if (progress === clock.saved) this.takeBack();
    });
  }

  /** An amount can be added once more. Time that was spent stays, and goes out with the next report. */
  private takeBack() {
    const { clock, confirmed, detail, parts } = this;
    clock.saved = confirmed;
    if (detail.input_range) {
      clock.progress = confirmed;
      this.buttonState = 'ready';
    }
    if (!parts.journeyManager.session.ended) parts.onFailure();
  }
}
