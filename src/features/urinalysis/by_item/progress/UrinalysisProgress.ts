import { action, computed, makeObservable, observable } from 'mobx';

import { anyId, recordOf } from '../../../../ground/readers';
import { tableOf } from '../../../../ground/tableOf';
import type { UrineProgressReport } from '../../../evaluations/urineProgress';
import { urineTestItem } from '../../../toilets/toiletRecords';

const USUAL_SECS = 300;
const USUAL_MODULES = [{ type: 'toilet_dipstick_v60', module: 'urinalysis' }];

const readParams = recordOf({}, { urineItem: urineTestItem, actionId: anyId });

interface Phase {
  /** The seconds up to which the count climbs, and those that are over at least. */
  goal: (duration: number) => number;
  floor?: (duration: number) => number;
  message: string;
  tip: string;
  /** Whether it tells how long the rest takes. */
  visibleTime: boolean;
}

const TRIGGERING: Phase = {
  goal: (duration) => 0.1 * duration,
  message: '尿检模块启动中',
  tip: '请您在听到“滴滴”声后开始准备如厕',
  visibleTime: false,
};

const phases = tableOf<Phase>({
  collecting: {
    goal: (duration) => 0.4 * duration,
    floor: (duration) => 0.1 * duration,
    message: '采样中',
    tip: '请您如厕至采样口提高采样率',
    visibleTime: false,
  },
  analyzing: {
    goal: (duration) => 0.9 * duration,
    floor: (duration) => 0.4 * duration,
    message: '采样成功，检测中',
    tip: '正在进行科学分析，请耐心等待',
    visibleTime: true,
  },
  success: {
    goal: (duration) => duration - 60,
    floor: (duration) => duration - 60,
    message: '检测完成',
    tip: '正在生成报告',
    visibleTime: true,
  },
});

/** Makes a bar that climbs every second of the few phases that the server reports. */
export class UrinalysisProgress {
  /** The seconds that are shown; those that have passed go on while nobody looks. */
  progress = 0;
  persistProgress = 0;
  currentGoal = 0;
  message = '';
  tip = '';
  visibleTime = true;
  /** The test has failed. `message` says why. */
  visible = false;
  showGuideSwiper = false;
  readonly duration: number;
  readonly modules: (string | undefined)[];
  /** Of the test that it follows, where that is known. */
  private readonly actionId?: string;
  /** A test that was over before. The server goes on listing it for a while. */
  private readonly formerId?: string | null = null;
  private hasFailed = false;
  private isAtEnd = false;

  /** `params` is what the screen was opened with, which can be anything. */
  constructor(report: UrineProgressReport | null, params: unknown) {
    const { urineItem, actionId } = readParams(params) ?? {};
    const last = report?.procs?.at(-1);
    const isOver = last?.status === 'failed' || last?.status === 'success';
    this.actionId = actionId;
    if (isOver) this.formerId = last.action_id;
    const item = urineTestItem(this.followed(report)?.test_item_info) ?? urineItem ?? {};
    this.duration = item.duration || USUAL_SECS;
    this.modules = (item.modules ?? USUAL_MODULES).map(({ module }) => module);
    makeObservable(this, {
      progress: observable,
      persistProgress: observable,
      currentGoal: observable,
      message: observable,
      tip: observable,
      visibleTime: observable,
      visible: observable,
      showGuideSwiper: observable,
      share: computed,
      minutesLeft: computed,
      analyse: action,
      tick: action,
      closeFailure: action,
      openGuide: action,
    });
    this.enter(TRIGGERING);
    this.analyse(report);
    this.progress = this.persistProgress = this.currentGoal;
  }

  /** How much of the bar is filled, from 0 to 1. */
  get share() {
    return Math.round((this.progress / this.duration) * 100) / 100;
  }

  get minutesLeft() {
    return Math.round((this.duration - this.progress) / 60);
  }

  analyse(report: UrineProgressReport | null) {
    const test = this.followed(report);
    // The server soon forgets a test that is over. That is no new beginning.
    if (!test) return;
    const first = this.actionId ? test : report?.procs?.[0];
    if (first?.status === 'triggering') this.enter(TRIGGERING);
    else if (test.status !== 'failed') this.enter(phases[test.status ?? '']);
    else if (report?.error) this.fail(report.error.message);
  }

  /** The test whose start is known, else the newest one. */
  private followed(report: UrineProgressReport | null) {
    const { procs = [] } = report ?? {};
    if (this.actionId) return procs.find(({ action_id }) => action_id === this.actionId);
    const last = procs.at(-1);
    return last?.action_id === this.formerId ? undefined : last;
  }

  /** Once a second. */
  tick() {
    if (this.isAtEnd) return;
    if (this.persistProgress < this.currentGoal) this.persistProgress++;
    if (!this.showGuideSwiper) this.progress = this.persistProgress;
    // The last minute belongs to the report, which takes the place of it all.
    this.isAtEnd = this.persistProgress === this.duration - 60;
  }

  closeFailure() {
    this.visible = false;
  }

  openGuide(isOpen: boolean) {
    this.showGuideSwiper = isOpen;
  }

  private enter(phase?: Phase) {
    if (!phase) return;
    this.currentGoal = phase.goal(this.duration);
    this.persistProgress = Math.max(this.persistProgress, phase.floor?.(this.duration) ?? 0);
    this.message = phase.message;
    this.tip = phase.tip;
    this.visibleTime = phase.visibleTime;
  }

  private fail(reason = '') {
    if (this.hasFailed) return;
    this.hasFailed = true;
    this.visible = true;
    this.message = reason;
  }
}
