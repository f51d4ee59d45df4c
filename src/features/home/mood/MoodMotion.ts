import { makeObservable, observable, runInAction } from 'mobx';
import { Animated, Easing } from 'react-native';

import { dragUpAndDown } from '../../../common/components/gestures/dragUpAndDown';
import type { TalvenuManager } from '../TalvenuManager';
import { BEST, greetingFor } from './moods';

/** How far a finger moves from one mood to the next. */
const STEP = 42;
const SETTLE_MS = 100;
const GREETING_MS = 1000;
const FADE_MS = 1500;

const within = (level: number) => Math.min(Math.max(level, 0), BEST);

/** Lets a finger choose the mood, and greets the person for it. The values say how far each of it has come. */
export class MoodMotion {
  /** `kept`: what was answered before shows. */
  stage: 'kept' | 'choosing' | 'greeting' = 'kept';
  readonly level: Animated.Value;
  readonly greeting = new Animated.Value(0);
  readonly fade = new Animated.Value(0);
  readonly handlers = dragUpAndDown({
    canBegin: () => this.stage !== 'greeting',
    start: () => 0,
    onMove: (distance) => this.follow(distance),
    // Whoever moves up at all feels better, also when the finger has not come as far as the next mood.
    onLetGo: () => this.choose(Math.ceil(this.reached)),
    onInterrupt: () => this.settle(),
  });
  /** Where the finger has brought the mood, between two levels, too. */
  private reached = 0;

  constructor(private readonly talvenuManager: TalvenuManager) {
    this.level = new Animated.Value(talvenuManager._status);
    makeObservable(this, { stage: observable });
  }

  appear() {
    return run(this.fade, 1, FADE_MS);
  }

  choose(level: number) {
    this.talvenuManager.saveStatus(within(level));
    this.settle();
  }

  /** For a key, or a screen reader. */
  step(by: number) {
    if (this.stage === 'greeting') return;
    this.enter('choosing');
    this.choose(this.talvenuManager._status + by);
  }

  /** Brings the picture to the chosen mood. */
  settle() {
    void run(this.level, this.talvenuManager._status, SETTLE_MS);
  }

  /** Completes when the greeting has gone. */
  async greet() {
    const { _status: level } = this.talvenuManager;
    this.talvenuManager.saveGreeing(greetingFor(level));
    if (!level) return;
    this.enter('greeting');
    this.greeting.setValue(0.5);
    await run(this.greeting, 1, GREETING_MS);
    await run(this.fade, 0, FADE_MS);
  }

  private follow(distance: number) {
    this.reached = within(this.talvenuManager._status - distance / STEP);
    if (distance) this.enter('choosing');
    this.level.setValue(this.reached);
  }

  private enter(stage: MoodMotion['stage']) {
    runInAction(() => (this.stage = stage));
  }
}

const run = (moved: Animated.Value, toValue: number, duration: number) =>
  new Promise<void>((resolve) =>
    Animated.timing(moved, { toValue, duration, easing: Easing.inOut(Easing.ease), useNativeDriver: true }).start(() =>
      resolve(),
    ),
  );
