import { action, makeObservable, observable } from 'mobx';

import { sleep } from '../../ground/async';
import { reasonOf } from '../../ground/requests';

const RELOAD_DELAY_MS = 500;
const TRY_AGAIN_MS = 5000;
/** Days that take longer do not keep people from hearing that their change is done. */
const DAYS_PATIENCE_MS = 5000;

/** Keeps the days in step with what is changed, on this phone or elsewhere. */
export class ActionChanges {
  /** "loading" while a change is on its way, "done" once the days have come anew for another reason. */
  status: 'init' | 'loading' | 'done' = 'init';
  private nextReload: ReturnType<typeof setTimeout> | undefined;
  private isStopped = false;

  constructor(private readonly reloadDays: () => Promise<void>) {
    makeObservable(this, { status: observable, changeStatus: action });
  }

  changeStatus(status: ActionChanges['status'] = 'loading') {
    this.status = status;
  }

  async change(carryOut: () => Promise<unknown>) {
    this.changeStatus();
    try {
      await carryOut();
      await Promise.race([this.reload(), sleep(DAYS_PATIENCE_MS)]);
    } catch (error) {
      this.reloadSoon();
      throw new Error(reasonOf(error, '操作失败'), { cause: error });
    } finally {
      this.changeStatus('init');
    }
  }

  /** Changes are often announced one after another. */
  reloadSoon(delay = RELOAD_DELAY_MS) {
    clearTimeout(this.nextReload);
    if (!this.isStopped) this.nextReload = setTimeout(() => void this.reload(), delay);
  }

  stop() {
    this.isStopped = true;
    clearTimeout(this.nextReload);
  }

  private async reload() {
    clearTimeout(this.nextReload);
    if (this.isStopped) return;
    try {
      await this.reloadDays();
      if (this.status === 'init') this.changeStatus('done');
    } catch (error) {
      console.error('Failed to update calendar actions', error);
      this.reloadSoon(TRY_AGAIN_MS);
    }
  }
}
