import { Loadable } from '../../ground/Loadable';
import type { Session } from '../../ground/session';

const TIP = '填写信息，获取科学检测计划 >';

/** Invites people to say how often they want to test, until they have. */
export class BasicTestEvaluationManager {
  private readonly tip: Loadable<string | null>;

  constructor(readonly session: Session) {
    this.tip = new Loadable(() => this.request(), session);
  }

  get state() {
    const { progress } = this.tip;
    return progress === 'loaded' ? 'running' : progress;
  }

  get tipText() {
    return this.state === 'failed' ? null : this.tip.value;
  }

  async queryTestEvalText() {
    // What a failure has hidden does not come back with the next try.
    if (this.state === 'failed') this.clearTipText();
    await this.tip.load();
  }

  clearTipText() {
    this.tip.hold(null);
  }

  private async request() {
    const answers = await this.session.requestHealthCenterApi(`/users/${this.session.uid}/questionnaires/urine_frequency`);
    return Object.keys(answers ?? {}).length ? this.tip.value : TIP;
  }
}
