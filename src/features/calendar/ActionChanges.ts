import { sleep } from '../../ground/async';
import { reasonOf } from '../../ground/requests';

const RELOAD_DELAY_MS = 500;
const TRY_AGAIN_MS = 5000;
/** Days that take longer do not keep people from hearing that their change is done. */
const DAYS_PATIENCE_MS = 5000;

/** Keeps the days in step with what is changed, on this phone or elsewhere. */
export class ActionChanges {
  private nextReload: ReturnType<typeof setTimeout> | undefined;
  private isStopped = false;

  constructor(private readonly reloadDays: () => Promise<void>) {}

  async change(carryOut: () => Promise<unknown>) {
    try {
      await carryOut();
      await Promise.race([this.reload(), sleep(DAYS_PATIENCE_MS)]);
    } catch (error) {
      this.reloadSoon();
      throw new Error(reasonOf(error, '操作失败'), { cause: error });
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
    } catch (error) {
      console.error('Failed to update calendar actions', error);
      this.reloadSoon(TRY_AGAIN_MS);
    }
  }
}
