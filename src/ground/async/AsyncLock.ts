import { sleep } from './time';

/** Runs asynchronous works one at a time, in the order in which they were asked for. */
export class AsyncLock {
  private last: Promise<unknown> = Promise.resolve();

  /**
   * Completes with the outcome of `work`. After `lockExpire` milliseconds the next work no longer waits for it,
   * so that one that hangs does not hold up the others for good.
   */
  executeWithLock<Result>(work: () => Promise<Result>, _owner?: unknown, { lockExpire }: { lockExpire?: number } = {}) {
    const result = this.last.then(work);
    const settled = result.then(
      () => {},
      () => {},
    );
    this.last = lockExpire ? Promise.race([settled, this.last.then(() => sleep(lockExpire))]) : settled;
    return result;
  }
}
