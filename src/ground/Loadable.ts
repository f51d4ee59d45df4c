import { makeObservable, observable, observableRef, runInAction } from 'mobx';

import type { Session } from './session';

export type LoadState = 'init' | 'loading' | 'failed' | 'loaded';

/**
 * Something that is asked for: it loads, has failed, or is there. Once there it stays, also while it is asked for again
 * and when that fails. No older answer replaces a newer one, and none counts after the sign-out.
 *
 *     readonly report = new Loadable(() => fetchReport(session), session);
 *
 *     if (!report.value) return <LoadGuard state={report.state} onRetry={report.load} />;
 */
export class Loadable<Value> {
  /** Null until it is there, and replaced whole. */
  value: Value | null = null;
  /** How the newest load goes, or went. */
  progress: LoadState = 'init';
  private asked = 0;
  private answered = 0;

  constructor(
    private readonly request: () => Promise<Value>,
    private readonly session?: Pick<Session, 'ended'>,
  ) {
    makeObservable(this, { value: observableRef, progress: observable });
  }

  /** What a screen shows. */
  get state(): LoadState {
    return this.value === null ? this.progress : 'loaded';
  }

  /** Also what people try again with. Never fails: the state tells how it went. */
  load = () =>
    this.loadOrFail().catch((error: unknown) => {
      console.warn('Cannot load', error);
      return undefined;
    });

  /** Completes with the answer, if it counts. A failure does not count either once a later answer is there. */
  async loadOrFail() {
    if (this.session?.ended) return undefined;
    const question = ++this.asked;
    this.set({ progress: 'loading' });
    try {
      const value = await this.request();
      if (question < this.answered || this.session?.ended) return undefined;
      this.answered = question;
      this.set({ value, ...(question === this.asked && { progress: 'loaded' }) });
      return value;
    } catch (error) {
      if (question === this.asked) this.set({ progress: 'failed' });
      if (question < this.answered || this.session?.ended) return undefined;
      throw error;
    }
  }

  /** Takes what is known better by now, or null when something else is wanted. No answer that is on its way undoes it. */
  hold(value: Value | null) {
    this.answered = ++this.asked;
    this.set({ value, progress: value === null ? 'init' : 'loaded' });
  }

  protected set(changes: Partial<Pick<Loadable<Value>, 'value' | 'progress'>>) {
    if (!this.session?.ended) runInAction(() => Object.assign(this, changes));
  }
}
