import { action, makeObservable, observable, runInAction } from 'mobx';

import type { Session } from '../../ground/session';

const TIP = '填写信息，获取科学检测计划 >';

/** Invites people to say how often they want to test, until they have. */
export class BasicTestEvaluationManager {
  state: 'init' | 'loading' | 'running' | 'failed' = 'init';
  tipText: string | null = null;

  constructor(readonly session: Session) {
    makeObservable(this, { state: observable, tipText: observable, clearTipText: action });
  }

  async queryTestEvalText() {
    this.set({ state: 'loading' });
    try {
      const answers = await this.session.requestHealthCenterApi(`/users/${this.session.uid}/questionnaires/urine_frequency`);
      if (answers) this.set({ state: 'running' });
      else this.set({ state: 'running', tipText: TIP });
    } catch (error) {
      console.error('Cannot find out whether the questionnaire was answered', error);
      this.set({ state: 'failed', tipText: null });
    }
  }

  clearTipText() {
    this.tipText = null;
  }

  private set(changes: Partial<Pick<BasicTestEvaluationManager, 'state' | 'tipText'>>) {
    runInAction(() => Object.assign(this, changes));
  }
}
