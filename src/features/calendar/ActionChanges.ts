import { action, makeObservable, observable } from 'mobx';

import { Latch, RepeatingTask, sleep } from '../../ground/async';
import { reasonOf } from '../../ground/requests';

const RELOAD_DELAY_MS = 500;
const TRY_AGAIN_MS = 5000;
/** How long people wait for a change. */
const PATIENCE_MS = 20_000;
const INQUIRY_MS = 3000;
/** The answer to a request can come this much later than the news that it is carried out. */
const OVERLAP_MS = 1000;

interface ActionChangesParts {
  /** Loads all days again. */
  reload: () => Promise<void>;
  isCarriedOut: (command: string) => Promise<boolean>;
}

interface Change {
  /** Opens when the change is done. */
  readonly confirmation: Latch;
  /** The id of its command, once the server has it. */
  command?: string;
}

/**
 * The server carries out a change in its own time. Once it has told so and the days have come anew, the change is done.
 */
export class ActionChanges {
  /** Of the newest change. */
  status: 'init' | 'loading' | 'done' = 'init';
  newest: Change = { confirmation: new Latch() };
  /** The newest one when the server last told that something is carried out. */
  private announced: Change | null = null;
  private nextReload: ReturnType<typeof setTimeout> | undefined;
  private isStopped = false;

  constructor(private readonly parts: ActionChangesParts) {
    makeObservable(this, { status: observable, changeStatus: action });
  }

  changeStatus(status: ActionChanges['status'] = 'loading') {
    this.status = status;
    if (status === 'loading') this.newest = { confirmation: new Latch() };
  }

  /**
   * Makes one change, from the tap to its end: it completes once the days show it. Else it fails with a text for people,
   * and everything is as before.
   */
  async change(send: () => Promise<unknown>, patienceMillis = PATIENCE_MS) {
    const inquiry = new RepeatingTask(() => this.inquire(), { repeatMillis: INQUIRY_MS });
    const overdue = sleep(patienceMillis).then(() => Promise.reject(new Error('超时')));
    this.changeStatus();
    inquiry.start();
    try {
      await Promise.race([this.carryOut(send), overdue]);
    } catch (error) {
      this.reloadSoon();
      throw error;
    } finally {
      inquiry.stop();
      this.changeStatus('init');
    }
  }

  /** The answer to the newest change. News of it can come before the answer, and in its place. */
  answerOrNews<Answer>(answer: Promise<Answer>) {
    return Promise.race([answer, this.newest.confirmation.waitForFree().then(() => sleep(OVERLAP_MS))]);
  }

  /** The server has carried out something. */
  announce() {
    this.announced = this.newest;
    this.reloadSoon();
  }

  /** Changes are often announced one after another. */
  reloadSoon(delay = RELOAD_DELAY_MS) {
    clearTimeout(this.nextReload);
    if (this.isStopped) return;
    this.nextReload = setTimeout(() => {
      this.reload().catch((error: unknown) => {
        console.error('Failed to update calendar actions', error);
        this.reloadSoon(TRY_AGAIN_MS);
      });
    }, delay);
  }

  async reload() {
    const { announced } = this;
    await this.parts.reload();
    // News from before the newest change say nothing about it.
    if (!announced || announced !== this.newest) return;
    this.announced = null;
    this.changeStatus('done');
    announced.confirmation.free();
  }

  stop() {
    this.isStopped = true;
    clearTimeout(this.nextReload);
  }

  private async carryOut(send: () => Promise<unknown>) {
    try {
      await send();
    } catch (error) {
      throw new Error(reasonOf(error, '操作失败'), { cause: error });
    }
    await this.newest.confirmation.waitForFree();
  }

  /** News can get lost on the way. */
  private async inquire() {
    const { newest } = this;
    if (this.isStopped || !newest.command) return;
    if ((await this.parts.isCarriedOut(newest.command)) && newest === this.newest) this.announce();
  }
}
