/*
 * Keeps a short list of rankings up to date for the page. Starting subscribes to record events and
 * loads until one attempt succeeds; later a new test report loads the list again. A flag lets one
 * request run at a time, and destroying ends both the subscription and the attempts.
 */
import { makeObservable, observable, observableRef, runInAction } from 'mobx';

import { sleep } from '../../../ground/async';
import { clock } from '../../../ground/clock';
import type { LoadState } from '../../../ground/Loadable';
import { EventSubscription, type RecordFollower } from '../../../health_data/collectors/EventSubscription';
import { LatestDataCollector } from '../../../health_data/collectors/LatestDataCollector';
import { TestReport } from '../../urinalysis/TestReport';
import type { RankingDataAdapter, RankingRecord } from './RankingDataAdapter';

const TRY_AGAIN_MS = 10_000;

/** Keeps the last rankings, which change with each new test report. */
export class RankingDataCollector implements RecordFollower {
  /** The oldest first. Replaced whole. */
  records: readonly RankingRecord[] = [];
  /** How it went so far. What has loaded once stays. */
  state: LoadState = 'loading';
  readonly session;
  /**
   * When the last successful load ended. Reports from before that moment bring no new request.
   */
  private lastCollectTime = 0;
  private isCollecting = false;
  private isDestroyed = false;
  private readonly subscription = new EventSubscription(this);

  constructor(
    private readonly adapter: Pick<RankingDataAdapter, 'session' | 'query'>,
    private readonly size = 7,
  ) {
    this.session = adapter.session;
    makeObservable(this, { records: observableRef, state: observable });
  }

  get latestRecord() {
    return this.records.at(-1) ?? null;
  }

  /** Follows the reports, and tries to load until it works. */
  async start() {
    // Clears what an earlier destroy has left, or the loop below would not run at all.
    this.isDestroyed = false;
    this.subscription.start();
    while (!this.isDestroyed) {
      try {
        // The await is needed: without it a rejected promise would leave the function past the
        // catch, and nothing would be tried again.
        return await this.collect();
      } catch (error) {
        console.error('Failed to init ranking data', error);
        // A destroy during this pause does not cut it short. The loop sees the flag when it wakes,
        // and ends without another request.
        await sleep(TRY_AGAIN_MS);
      }
    }
  }

  async collect() {
    if (this.isCollecting) return;
    this.isCollecting = true;
    try {
      const newestFirst = await this.adapter.query({ limit: this.size, order: 'desc' });
      // The server gives the newest first so that the limit cuts off the old ones, and the list is
      // turned round for reading. Both fields change in one action, so no observer sees "loaded"
      // with the old records.
      runInAction(() => Object.assign(this, { records: newestFirst.reverse(), state: 'loaded' }));
      this.lastCollectTime = clock.now();
    } catch (error) {
      // A failed refresh leaves loaded rankings on the page. The error is still thrown on, since
      // start needs it to try again and refresh to log it.
      if (this.state !== 'loaded') runInAction(() => (this.state = 'failed'));
      throw error;
    } finally {
      this.isCollecting = false;
    }
  }

  /** Never fails. */
  refresh = () => this.collect().catch((error: unknown) => console.warn('Failed to refresh ranking data', error));

  async updateRecord(record: unknown, { sender }: { sender?: unknown }) {
    // All three must hold: a test report, sent by a collector of latest data, and newer than the
    // last load. Other records pass through the same events.
    const isNews = record instanceof TestReport && sender instanceof LatestDataCollector && record.at > this.lastCollectTime;
    if (!isNews) return;
    await this.refresh();
  }

  /** Rankings stay when their tests are deleted. */
  deleteRecord() {}

  destroy() {
    this.isDestroyed = true;
    this.subscription.stop();
  }
}
