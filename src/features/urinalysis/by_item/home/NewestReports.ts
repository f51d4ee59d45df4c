import { action, computed, makeObservable, observable, observableRef, reaction } from 'mobx';

import { show } from '../../../../common/components/dialogs/toast';
import { TimeSeriesDataCollector } from '../../../../health_data/collectors';
import type { TestReport } from '../../TestReport';
import type { TestReportsAdapter } from '../../results/reports/TestReportsAdapter';

const COUNT = 6;
const PAGE = 10;

/** The account's six newest reports, as the app hears of them. */
export class NewestReports {
  /** The newest ones did not load. */
  error = false;
  /** Those with which older ones were asked for. After a failure the same ones ask no second time. */
  private askedWith: readonly TestReport[] | null = null;
  private readonly collector: TimeSeriesDataCollector<TestReport>;

  constructor(adapter: TestReportsAdapter) {
    this.collector = new TimeSeriesDataCollector(adapter, { fulfil: 'week' });
    makeObservable<this, 'askedWith' | 'lacksOlder' | 'setError' | 'setAskedWith'>(this, {
      error: observable,
      askedWith: observableRef,
      recent: computed,
      lacksOlder: computed,
      setError: action,
      setAskedWith: action,
    });
  }

  /** Newest first. */
  get recent() {
    return this.collector.records.slice(-COUNT).reverse();
  }

  /** Returns the function that ends it. */
  start() {
    const stopFollowing = this.collector.follow();
    void this.load();
    const stopFilling = reaction(
      () => this.lacksOlder,
      (lacksOlder) => lacksOlder && void this.loadOlder(),
    );
    return () => {
      stopFollowing();
      stopFilling();
    };
  }

  async load() {
    if (this.collector.forwarding) return;
    try {
      await this.collector.forward();
      this.setError(false);
    } catch (error) {
      console.warn('The newest reports did not load', error);
      this.setError(true);
    }
  }

  /** The person has come back to them, so it is worth another try. */
  tryAgain() {
    this.setAskedWith(null);
  }

  private get lacksOlder() {
    const { records, backwarding, backwardExhausted } = this.collector;
    const isShort = records.length > 0 && records.length < COUNT;
    return isShort && !backwarding && !backwardExhausted && records !== this.askedWith;
  }

  private async loadOlder() {
    this.setAskedWith(this.collector.records);
    try {
      await this.collector.backward({ limit: PAGE });
    } catch (error) {
      console.warn('Older reports did not load', error);
      show('获取数据失败');
    }
  }

  private setError(hasFailed: boolean) {
    this.error = hasFailed;
  }

  private setAskedWith(records: readonly TestReport[] | null) {
    this.askedWith = records;
  }
}
