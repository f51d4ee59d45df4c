import { makeObservable, observable, observableRef, runInAction } from 'mobx';

import type { Session } from './session';

export type LoadState = 'init' | 'loading' | 'failed' | 'loaded';

/**
 * Something that is asked for: it loads, has failed, or is there. Only the newest answer counts, and none after the
 * sign-out. What was there stays while it is asked for again, and when that fails.
 */
export class Loadable<Value> {
  state: LoadState = 'init';
  value: Value | null = null;
  private newest = 0;

  constructor(
    private readonly request: () => Promise<Value>,
    private readonly session?: Pick<Session, 'ended'>,
  ) {
    makeObservable(this, { state: observable, value: observableRef });
  }

  /** Also what people try again with. Completes when the answer is there or has failed, and does not fail itself. */
  load = async () => {
    const load = ++this.newest;
    const finish = (outcome: Partial<Pick<this, 'state' | 'value'>>) =>
      runInAction(() => {
        if (load === this.newest && !this.session?.ended) Object.assign(this, outcome);
      });
    finish({ state: 'loading' });
    try {
      finish({ value: await this.request(), state: 'loaded' });
    } catch (error) {
      console.warn('Cannot load', error);
      finish({ state: 'failed' });
    }
  };
}
