/*
 * Drives the time series, latest, fixed range and all-time collectors against a server in memory,
 * and checks which records they hold and in which order. A test fills a `Source`, lets a collector
 * load from it, and may announce changes on the event stream that the source's collectors share.
 * Filling the source tells nobody: a collector learns of a reading by a query or by an
 * announcement. Time stands still unless a test advances the fake timers, and an answer can be
 * held back so that news overtakes it.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';

import {
  AllTimeDataCollector,
  DataAdapter,
  Events,
  FixedTimeRangeDataCollector,
  LatestDataCollector,
  TimeSeriesDataCollector,
  type DataRecord,
  type Query,
} from '.';
import { EventStream, type Session } from '../../ground/session';

const SECOND = 1000;
const DAY = 24 * 3600 * SECOND;
/**
 * Noon in local time, as `loadPage` finds the start of a day or month in local time too. Readings
 * whole days apart so stay well within their day.
 */
const NOW = new Date(2024, 4, 15, 12).getTime();

interface Json {
  id: string;
  /** NaN for one that cannot be read. */
  at: number;
  value: number;
}

class Reading implements DataRecord {
  id: string;
  at = 0;
  json!: Json;

  constructor(json: Json) {
    this.id = json.id;
    this.loadFromJson(json);
  }

  /**
   * Replaces `json` as a whole. `LatestDataCollector` compares the objects by identity to find out
   * which records have changed.
   */
  loadFromJson(json: Json) {
    this.json = json;
    this.at = json.at;
  }
}

/** A server in memory. An answer tells what was there when it was asked, and can be held back. */
class Source extends DataAdapter<Reading> {
  /**
   * Each source has a stream of its own, so its collectors hear each other and nothing from
   * another test.
   */
  readonly session = { eventStream: new EventStream() } as unknown as Session;
  readonly asked: Query[] = [];
  readings: Json[] = [];
  /**
   * A query waits for the promise that stands here when it is asked. A pending one holds the
   * answer back, a rejected one makes the query fail.
   */
  line: Promise<void> = Promise.resolve();

  /**
   * The start counts in and the end does not, unless a test passes another rule.
   */
  constructor(readonly isWithin = (at: number, { startTime = 0, endTime = Infinity }: Query) => at >= startTime && at < endTime) {
    super();
  }

  /**
   * The answer is put together before the wait, from copies, so what a test changes afterwards
   * does not get into it. Unreadable readings match any span of time and come first, which lets
   * them use up the limit. Of readings with the same time, the one added last comes first in
   * descending order.
   */
  async _query(query: Query) {
    this.asked.push(query);
    const { order = 'asc', limit } = query;
    const damaged = this.readings.filter(({ at }) => Number.isNaN(at));
    const found = this.readings.filter(({ at }) => this.isWithin(at, query)).sort((one, other) => one.at - other.at);
    const sent = [...damaged, ...(order === 'desc' ? found.reverse() : found)].slice(0, limit);
    const answer = sent.map((json) => (Number.isNaN(json.at) ? undefined : new Reading({ ...json })));
    await this.line;
    return answer;
  }

  isAdapterRecord(record: unknown): record is Reading {
    return record instanceof Reading;
  }

  /**
   * Puts the reading on the server without telling anybody. The record that it returns is there to
   * be announced where a test wants that.
   */
  add(id: string, at: number, value = 0) {
    this.readings.push({ id, at, value });
    return new Reading({ id, at, value });
  }

  /**
   * The promise calls its function at once, so `release` is already the real one when it is
   * returned.
   */
  holdLine() {
    let release = () => {};
    this.line = new Promise((resolve) => (release = resolve));
    return release;
  }

  announce(record: Reading) {
    this.session.eventStream!.emit(Events.RECORD_UPDATED, { record });
  }

  announceDeletion(recordId: string) {
    this.session.eventStream!.emit(Events.RECORD_DELETED, { recordId });
  }
}

/**
 * In the order of the collector, which is oldest first.
 */
const ids = ({ records }: { records: readonly DataRecord[] }) => records.map(({ id }) => id);

beforeEach(() => void vi.useFakeTimers({ now: NOW }));
afterEach(() => void vi.useRealTimers());

/** One reading a day, newest first: "0" is today's. */
function daily(source: Source, days: number) {
  for (let day = 0; day < days; day++) source.add(`${day}`, NOW - day * DAY);
  return source;
}

describe('TimeSeriesDataCollector', () => {
  // A missing start becomes 0, and an end of Infinity stays as it is.
  const wholeSeconds = (millis = 0) => Math.floor(millis / SECOND) * SECOND;

  test.each([
    ['leaves out the end', undefined],
    ['counts the end in', (at: number, { startTime = 0, endTime = Infinity }: Query) => at >= startTime && at <= endTime],
    [
      'knows whole seconds only',
      (at: number, { startTime, endTime = Infinity }: Query) => at >= wholeSeconds(startTime) && at < wholeSeconds(endTime),
    ],
  ])('pages meet without a gap or a double on a server that %s', async (_, isWithin) => {
    const source = new Source(isWithin);
    // Seven share each second, more than a page holds.
    for (let index = 0; index < 60; index++) source.add(`${index}`, NOW - Math.floor(index / 7) * SECOND - (index % 7));
    const series = new TimeSeriesDataCollector(source);
    // The first page brings "0" to "3", the oldest at NOW - 3. The next one therefore ends at the
    // full second NOW and asks for 4 + 4, since the four that are held may come again. Without
    // that addition, a second with more records than the page would bring the same ones over and
    // over.
    while (!series.backwardExhausted) await series.backward({ limit: 4 });
    expect(ids(series)).toEqual([...source.readings].sort((one, other) => one.at - other.at).map(({ id }) => id));
  });

  test('completes a page to its unit, and back to the time that was asked for', async () => {
    const source = daily(new Source(), 100);
    const months = new TimeSeriesDataCollector(source, { fulfil: 'month' });
    // The newest reading is of 15 May, so the page is completed back to the 1st: 15 records. The
    // next page starts from there and reaches 30 April, which brings in all 30 days of that month.
    await months.backward({ limit: 1 });
    expect(months.records).toHaveLength(15);
    await months.backward({ limit: 1 });
    expect(months.records).toHaveLength(15 + 30);

    const days = new TimeSeriesDataCollector(source, { fulfil: 'day' });
    // Two readings would reach back to yesterday only. `utilTime` is earlier than the start of
    // that day and wins, and as the start counts in, these are the days 0 to 20.
    await days.backward({ limit: 2, utilTime: NOW - 20 * DAY });
    expect(days.records).toHaveLength(21);
  });

  test.each([1, 9])('%i unreadable readings hide no sound one, and no page is asked for twice', async (damaged) => {
    const source = daily(new Source(), 6);
    for (let index = 0; index < damaged; index++) source.add(`damaged ${index}`, NaN);
    const series = new TimeSeriesDataCollector(source);
    // With nine unreadable ones the limit doubles from 1 to 16 before anything sound turns up.
    // Then 9 + 6 entries are fewer than 16, so all six readings come at once. One more call finds
    // only what is held, and that ends the paging.
    while (!series.backwardExhausted) await series.backward({ limit: 1 });
    expect(series.records).toHaveLength(6);
    const pages = source.asked.map((query) => JSON.stringify(query));
    expect(new Set(pages).size).toBe(pages.length);
  });

  test('a filter does not end the paging', async () => {
    const source = daily(new Source(), 50);
    const rare = new TimeSeriesDataCollector(source, { filter: ({ id }) => ['30', '45'].includes(id) });
    // The first page of 20 shows nothing, so a second one follows by itself and finds "30".
    expect(await rare.forward()).toHaveLength(1);
    await rare.backward({ limit: 3 });
    expect(ids(rare)).toEqual(['45', '30']);
    // Only "46" to "49" are left and none passes the filter, so the call goes on until the source
    // is exhausted.
    await rare.backward({ limit: 3 });
    expect(rare.backwardExhausted).toBe(true);
  });

  test('both directions may begin at once, and nothing at all is no failure', async () => {
    const series = new TimeSeriesDataCollector(daily(new Source(), 30));
    await Promise.all([series.forward(), series.backward({ limit: 8 })]);
    // These are the 20 of a default page and the 8 asked for: the second load goes on where the
    // first one ended.
    expect(ids(series)).toEqual(Array.from({ length: 28 }, (_, index) => `${27 - index}`));

    const source = new Source();
    const empty = new TimeSeriesDataCollector(source);
    expect(await empty.forward()).toEqual([]);
    await empty.backward({ limit: 1 });
    expect([empty.ready, empty.backwardExhausted, empty.records]).toEqual([true, true, []]);
    source.add('first', NOW);
    // The paging counts as exhausted here, so `backward` would return at once. `forward` asks for
    // the newest page again as long as nothing is held.
    expect(await empty.forward()).toHaveLength(1);
  });

  test('a failed load rejects, and the next one goes on from there', async () => {
    const source = daily(new Source(), 5);
    const series = new TimeSeriesDataCollector(source);
    source.line = Promise.reject(new Error('no line'));
    await expect(series.backward()).rejects.toThrow('no line');
    // `loaded` is set only when an answer is taken in, and the flag is reset whether the load
    // succeeds or not.
    expect([series.ready, series.backwarding]).toEqual([false, false]);
    source.line = Promise.resolve();
    await series.backward();
    expect(series.records).toHaveLength(5);
  });

  test('follows what is announced, also while an older answer is on its way', async () => {
    const source = daily(new Source(), 4);
    const series = new TimeSeriesDataCollector(source);
    series.createEventSubscription().start();
    const release = source.holdLine();
    const loading = series.backward({ limit: 4 });
    // Lets the waiting promises run, so that the query has its answer and stands at the line
    // before the news come.
    await vi.advanceTimersByTimeAsync(0);
    source.announce(new Reading({ id: '1', at: NOW - DAY, value: 130 }));
    source.announceDeletion('2');
    source.announce(new Reading({ id: 'new', at: NOW + SECOND, value: 0 }));
    release();
    await loading;
    // The answer still has the old value of "1", still contains "2" and knows nothing of "new".
    // What was announced in the meantime counts for more.
    expect(ids(series)).toEqual(['3', '1', '0', 'new']);
    const held = series.records[1]!;
    expect(held.json.value).toBe(130);

    // The later time makes "1" the latest record. It is changed in place, so whoever holds the
    // object sees the new value.
    source.announce(new Reading({ id: '1', at: NOW + DAY, value: 140 }));
    expect(series.latestRecord).toBe(held);
    expect(held.json.value).toBe(140);
  });

  test('a second entry of one minute stays the newer one when an older page comes after it', async () => {
    const source = daily(new Source(), 4);
    const series = new TimeSeriesDataCollector(source);
    series.follow();
    source.announce(source.add('slip', NOW + SECOND));
    await series.backward({ limit: 1 });
    const release = source.holdLine();
    const loading = series.backward({ limit: 2 });
    await vi.advanceTimersByTimeAsync(0);
    // Both have the same time, so only their order of arrival tells them apart. The page on its
    // way ends a second after "slip" and brings it once more, which must not move it behind
    // "right".
    source.announce(source.add('right', NOW + SECOND));
    release();
    await loading;
    expect(ids(series).slice(-2)).toEqual(['slip', 'right']);
  });

  test('a record that is announced before anything has loaded stands in for no page', async () => {
    const series = new TimeSeriesDataCollector(daily(new Source(), 3));
    series.follow();
    // `_covers` accepts any record before the first load. `forward` still has to fetch a page,
    // because `loaded` is null.
    (series._adapter as Source).announce(new Reading({ id: '0', at: NOW, value: 0 }));
    await series.forward();
    expect(ids(series)).toEqual(['2', '1', '0']);
  });

  test('a record announced early opens no gap around it', async () => {
    const source = daily(new Source(), 40);
    const series = new TimeSeriesDataCollector(source);
    series.createEventSubscription().start();
    source.announce(new Reading(source.readings[35]!));
    await series.backward({ limit: 4 });
    // Five and not four, since the announced record is held and adds one to the limit. It is then
    // dropped itself: it lies before "4", and the days between them were never asked for.
    expect(ids(series)).toEqual(['4', '3', '2', '1', '0']);

    source.announce(new Reading(source.readings[20]!));
    source.add('from elsewhere', NOW + SECOND);
    source.announce(source.add('mine', NOW + 9 * SECOND));
    expect(ids(series)).toEqual(['4', '3', '2', '1', '0', 'mine']);
    // `forward` asks from NOW, the end of what was loaded, and not from "mine". So it finds what
    // lies before that one.
    expect((await series.forward()).map(({ id }) => id)).toEqual(['from elsewhere']);
  });
});

describe('LatestDataCollector', () => {
  test('finds newer records while it may, and passes them on', async () => {
    const source = daily(new Source(), 5);
    const latest = new LatestDataCollector(source);
    const other = new TimeSeriesDataCollector(source);
    other.createEventSubscription().start();
    await Promise.all([latest.collect(), other.forward()]);
    const newest = latest.latestRecord;
    latest.enableAutoFetch();
    await vi.advanceTimersByTimeAsync(60_000);
    // The source sends new copies each time, but an unchanged record stays the same object.
    expect(latest.latestRecord).toBe(newest);

    source.add('new', NOW + SECOND);
    await vi.advanceTimersByTimeAsync(60_000);
    expect([latest.latestRecord?.id, other.latestRecord?.id]).toEqual(['new', 'new']);

    latest.disableAutoFetch();
    const { length } = source.asked;
    await vi.advanceTimersByTimeAsync(600_000);
    expect(source.asked).toHaveLength(length);
    latest.enableAutoFetch(); // an account that was away for so long is up to date at once
    await vi.advanceTimersByTimeAsync(0);
    expect(source.asked).toHaveLength(length + 1);
  });

  test('a night of readings that arrives at once reaches open screens whole', async () => {
    const source = daily(new Source(), 5);
    const latest = new LatestDataCollector(source);
    const other = new TimeSeriesDataCollector(source);
    other.follow();
    await Promise.all([latest.collect(), other.forward()]);
    // The newest three are all later than NOW, so `collect` asks again for everything from NOW on.
    // Otherwise "night 1" to "night 5" would never be announced.
    for (let index = 1; index <= 8; index++) source.add(`night ${index}`, NOW + index * SECOND);
    await latest.collect();
    expect(ids(other)).toHaveLength(5 + 8);
  });

  test('tells of what was changed elsewhere, and of what comes late, whatever else has a time to come', async () => {
    const source = daily(new Source(), 5);
    source.add('clock ahead', NOW + DAY);
    const [latest, other] = [new LatestDataCollector(source), new TimeSeriesDataCollector(source)];
    other.follow();
    await Promise.all([latest.collect(), other.forward()]);
    source.add('late', NOW - SECOND);
    source.readings.find(({ id }) => id === '0')!.value = 7;
    await latest.collect();
    expect(ids(other).slice(-3)).toEqual(['late', '0', 'clock ahead']);
    expect(other.records.at(-2)!.json.value).toBe(7);
    // The series counts itself as loaded up to NOW, not up to "clock ahead" a day later, so this
    // one is still asked for.
    source.add('pulled', NOW);
    expect(await other.forward()).toHaveLength(1);
  });

  test('looks again at once when all that it held are deleted', async () => {
    const source = daily(new Source(), 5);
    const latest = new LatestDataCollector(source);
    await latest.collect();
    source.readings.splice(0, 3);
    // From the second deletion on fewer than two are held, which starts a new fetch.
    ['0', '1', '2'].forEach((id) => source.announceDeletion(id));
    await vi.advanceTimersByTimeAsync(0);
    expect(latest.latestRecord?.id).toBe('3');
  });

  test('shows the next one when the newest is deleted, and hears nothing once destroyed', async () => {
    const source = daily(new Source(), 3);
    const latest = new LatestDataCollector(source);
    await latest.collect();
    // Two of the three are left, so the next one is there without a fetch.
    source.announceDeletion('0');
    expect(latest.latestRecord?.id).toBe('1');
    latest.destroy();
    source.announceDeletion('1');
    expect(latest.latestRecord?.id).toBe('1');
  });
});

test.each(Object.entries({ TimeSeriesDataCollector, LatestDataCollector, FixedTimeRangeDataCollector }))(
  'a %s takes the later record of one minute for the newer, whatever is remarked on the other',
  async (_, Collector) => {
    const source = new Source();
    source.add('slip', NOW);
    source.add('right', NOW);
    const collector = new Collector(source);
    collector.follow();
    const load = () => (collector instanceof TimeSeriesDataCollector ? collector.backward({ limit: 1 }) : collector.collect());
    // The time series gets only "right" with its page of one. "slip" reaches it by the
    // announcement and the second page, and must still go before "right".
    await load();
    const release = source.holdLine();
    const loading = load();
    await vi.advanceTimersByTimeAsync(0);
    source.announce(new Reading({ id: 'slip', at: NOW, value: 1 }));
    release();
    await loading;
    expect(ids(collector)).toEqual(['slip', 'right']);
  },
);

test('a fixed range keeps its records when a load fails, and takes in only what lies within', async () => {
  const source = daily(new Source(), 10);
  const range = new FixedTimeRangeDataCollector(source, { startTime: NOW - 2 * DAY, filter: ({ id }) => id !== '1' });
  await range.collect();
  source.line = Promise.reject(new Error('no line'));
  await expect(range.collect()).rejects.toThrow('no line');
  source.announce(new Reading({ id: 'old', at: NOW - 3 * DAY, value: 0 }));
  // "2" lies exactly on the start and counts in, the filter takes out "1", and "old" is a day too
  // early.
  expect(ids(range)).toEqual(['2', '0']);
});

test('a collector of everything drops what is too old once something new was announced, and finds news on its own', async () => {
  const source = new Source();
  source.add('0', NOW - DAY);
  source.add('ancient', NOW - 4 * 366 * DAY);
  const all = new AllTimeDataCollector(source);
  await all.collect();
  expect(ids(all)).toEqual(['ancient', '0']);
  // A collector passes over an update that names itself as the sender.
  all.updateRecord(new Reading({ id: 'own', at: NOW - SECOND, value: 0 }), { sender: all });
  expect(all.records).toHaveLength(2);

  source.announce(new Reading({ id: 'new', at: NOW - SECOND, value: 0 }));
  expect(ids(all)).toEqual(['0', 'new']);

  source.add('from the toilet', NOW + SECOND);
  source.add('clock ahead', NOW + DAY);
  all.enableAutoFetch();
  await vi.advanceTimersByTimeAsync(60_000);
  // "clock ahead" is left out, as its time is still to come after the minute that has passed.
  expect(ids(all)).toEqual(['0', 'new', 'from the toilet']);
  all.destroy();

  const again = new AllTimeDataCollector(source);
  await again.collect();
  // Earlier than "clock ahead", which was on the server before this collector first loaded, and it
  // must be found all the same.
  source.add('later', NOW + 2 * SECOND);
  again.enableAutoFetch();
  await vi.advanceTimersByTimeAsync(60_000);
  expect(ids(again)).toContain('later');
  again.destroy();
});
