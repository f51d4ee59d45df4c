import dayjs from 'dayjs';
import { actionBound, computed, makeObservable, observable, reaction, runInAction } from 'mobx';

import { clock } from '../../../ground/clock';
import type { LoadState } from '../../../ground/Loadable';
import { TimeSeriesDataCollector, type DataAdapter, type DataRecord } from '../../../health_data/collectors';
import { phone } from '../../../platform/phone';

/** A record that knows its day, or the days of its values where each has a time of its own. */
export interface DayRecord extends DataRecord {
  readonly date: string;
  readonly dates?: ReadonlySet<string>;
}

const FIRST_PAGE = 50;
const PAGE = 8;

const daysOf = ({ date, dates }: DayRecord) => dates ?? new Set([date]);

/** Records of one kind, day by day. It loads as far back as somebody looks. */
export class RecordDays<Item extends DayRecord = DayRecord> {
  /** What was asked for last did not come, so the chosen day can lack records. */
  hasFailed = false;
  isLoading = false;
  /** Nothing for today, so that a screen that stays open overnight shows the new day. */
  chosen: string | null = null;
  private chosenOn = '';
  private readonly collector: TimeSeriesDataCollector<Item>;

  constructor(adapter: DataAdapter<Item>) {
    this.collector = new TimeSeriesDataCollector(adapter, { fulfil: 'week' });
    makeObservable(this, {
      chosen: observable,
      hasFailed: observable,
      isLoading: observable,
      list: computed,
      marked: computed,
      choose: actionBound,
      load: actionBound,
    });
  }

  /** The chosen day, as "YYYY-MM-DD". */
  get date() {
    return this.chosen ?? clock.today;
  }

  /** The records of the chosen day, newest first. */
  get list() {
    return this.collector.records.filter((record) => daysOf(record).has(this.date)).reverse();
  }

  /** The days with records, as far as they are loaded. */
  get marked(): ReadonlySet<string> {
    return new Set(this.collector.records.flatMap((record) => [...daysOf(record)]));
  }

  /** Of a day without records: whether it is known to have none. */
  get state(): LoadState {
    const isKnown = this.collector.ready && !this.isShort;
    if (this.isLoading) return isKnown && !this.hasFailed ? 'loaded' : 'loading';
    return this.hasFailed ? 'failed' : 'loaded';
  }

  /** Shows what there is, and from then on what is new. Gives back what ends that. */
  open(isInFront = () => true) {
    const stopFollowing = this.collector.follow();
    const stopLoading = reaction(
      () => clock.today,
      () => void this.load(),
      { fireImmediately: true },
    );
    const stopWatching = phone.appLife.onStateChange((state) => {
      if (state !== 'active') return;
      // Whoever comes back on another day does not remember which one was open.
      if (this.chosen && this.chosenOn !== clock.today && isInFront()) this.choose(clock.today);
      // Meanwhile devices and other phones can have added records.
      void this.lookForNews();
    });
    return () => {
      stopFollowing();
      stopLoading();
      stopWatching();
    };
  }

  choose(date: string) {
    this.chosen = date === clock.today ? null : date;
    this.chosenOn = clock.today;
    void this.load();
  }

  /** Also what people try again with. One page is under way at a time, and another day can be chosen meanwhile. */
  async load() {
    if (this.isLoading) return;
    this.isLoading = true;
    for (let day = ''; day !== this.date;) {
      day = this.date;
      const hasFailed = await this.reach(day).then(() => false, didNotLoad);
      runInAction(() => (this.hasFailed = hasFailed));
    }
    runInAction(() => (this.isLoading = false));
  }

  private async lookForNews() {
    if (this.collector.ready) await this.collector.forward().catch(didNotLoad);
    else await this.load();
  }

  /** Older records can belong to the chosen day. One from before the day can have values of the day. */
  private get isShort() {
    const [oldest] = this.collector.records;
    return oldest !== undefined && !this.collector.backwardExhausted && oldest.at >= dayjs(this.date).valueOf();
  }

  private async reach(day: string) {
    const { collector } = this;
    const start = dayjs(day).valueOf();
    // The newest records come however old they are, so that nobody misses those of a month ago.
    if (!collector.ready) await collector.backward({ limit: FIRST_PAGE, utilTime: startOfLastWeek() });

    for (let held = 0; this.isShort && collector.records.length > held && day === this.date;) {
      held = collector.records.length;
      await collector.backward({ limit: PAGE, utilTime: start });
    }
    if (collector.latestRecord && collector.latestRecord.at <= start) await collector.forward();
  }
}

const startOfLastWeek = () => clock.dayjs().startOf('week').subtract(1, 'week').valueOf();

function didNotLoad(error: unknown) {
  console.warn('The records of a day did not load', error);
  return true;
}
