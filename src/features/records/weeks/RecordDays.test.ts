import dayjs from 'dayjs';
import { expect, onTestFinished, test, vi } from 'vitest';

import { EventStream, type Session } from '../../../ground/session';
import { DataAdapter, Events, type Query } from '../../../health_data/collectors';
import { phone } from '../../../platform/phone';
import { RecordDays, type DayRecord } from './RecordDays';

const dayBefore = (days: number) => dayjs().subtract(days, 'day').format('YYYY-MM-DD');

class Weighing implements DayRecord {
  readonly json = {};

  constructor(
    readonly id: string,
    readonly at: number,
    readonly dates?: ReadonlySet<string>,
  ) {}

  get date() {
    return dayjs(this.at).format('YYYY-MM-DD');
  }

  loadFromJson() {}
}

class Scale extends DataAdapter<Weighing> {
  readonly session = { eventStream: new EventStream() } as unknown as Session;
  readonly asked: Query[] = [];
  readonly weighings: Weighing[] = [];
  isCutOff = false;

  async _query(query: Query) {
    this.asked.push(query);
    if (this.isCutOff) throw new Error('No line');
    const { startTime = -Infinity, endTime = Infinity, order, limit } = query;
    const found = this.weighings.filter(({ at }) => at >= startTime && at < endTime).sort((one, other) => one.at - other.at);
    return (order === 'desc' ? found.reverse() : found).slice(0, limit);
  }

  isAdapterRecord(record: unknown): record is Weighing {
    return record instanceof Weighing;
  }

  add(daysAgo: number, id = `${daysAgo} days ago`, dates?: ReadonlySet<string>) {
    const weighing = new Weighing(id, dayjs().startOf('day').subtract(daysAgo, 'day').add(8, 'hour').valueOf(), dates);
    this.weighings.push(weighing);
    return weighing;
  }
}

function openDays(scale: Scale) {
  const days = new RecordDays(scale);
  onTestFinished(days.open());
  const idsOn = async (date: string, expected: string[]) => {
    days.choose(date);
    await vi.waitFor(() => expect(days.list.map(({ id }) => id)).toEqual(expected));
  };
  return { days, idsOn };
}

test('the last weighing shows however long ago it was, and nothing is asked for where nothing is', async () => {
  const scale = new Scale();
  scale.add(40);
  const { days, idsOn } = openDays(scale);
  // Nobody knows yet that there is nothing today.
  expect(days.state).toBe('loading');
  await vi.waitFor(() => expect([...days.marked]).toEqual([dayBefore(40)]));
  await vi.waitFor(() => expect(days.state).toBe('loaded'));
  await idsOn(dayBefore(40), ['40 days ago']);

  const never = new Scale();
  const { days: empty } = openDays(never);
  empty.choose(dayBefore(3));
  await vi.waitFor(() => expect(never.asked).toHaveLength(1));
  expect(empty.list).toEqual([]);
});

test('a day far back is reached through many pages, and a record counts for the next day when it reaches into it', async () => {
  const scale = new Scale();
  for (let day = 0; day < 200; day++) scale.add(day);
  scale.add(101, 'a night', new Set([dayBefore(101), dayBefore(100)]));
  const { idsOn } = openDays(scale);
  await idsOn(dayBefore(100), ['100 days ago', 'a night']);
});

test('the day that was chosen last is reached, though another one was still loading', async () => {
  const scale = new Scale();
  for (let day = 0; day < 300; day++) scale.add(day);
  const { days, idsOn } = openDays(scale);
  days.choose(dayBefore(90));
  await idsOn(dayBefore(250), ['250 days ago']);
});

test('what did not load is told, and loads at the next try', async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  const scale = new Scale();
  for (let day = 0; day < 100; day++) scale.add(day);
  scale.isCutOff = true;
  const { days, idsOn } = openDays(scale);
  await vi.waitFor(() => expect(days.hasFailed).toBe(true));
  scale.isCutOff = false;
  await idsOn(dayBefore(0), ['0 days ago']);
  scale.isCutOff = true;
  days.choose(dayBefore(90));
  await vi.waitFor(() => expect(days.hasFailed).toBe(true));
  scale.isCutOff = false;
  await days.load();
  expect([days.hasFailed, days.list.length]).toEqual([false, 1]);
});

test('a week that was open while the phone lay aside shows what was measured meanwhile', async () => {
  const onStateChange = vi.spyOn(phone.appLife, 'onStateChange');
  const scale = new Scale();
  const { days } = openDays(scale);
  await vi.waitFor(() => expect(days.isLoading).toBe(false));
  const weighing = scale.add(0);
  onStateChange.mock.calls.forEach(([listener]) => listener('active'));
  await vi.waitFor(() => expect(days.list).toEqual([weighing]));
});

test('what is written or deleted elsewhere shows at once', async () => {
  const scale = new Scale();
  const { days } = openDays(scale);
  const weighing = scale.add(0);
  scale.session.eventStream!.emit(Events.RECORD_UPDATED, { record: weighing });
  await vi.waitFor(() => expect(days.list).toEqual([weighing]));
  scale.session.eventStream!.emit(Events.RECORD_DELETED, { recordId: weighing.id });
  expect(days.list).toEqual([]);
});

test('the chosen day stays over midnight, but whoever comes back on the next morning finds the new one', async () => {
  vi.useFakeTimers({ now: new Date(2026, 11, 30, 22) });
  onTestFinished(() => void vi.useRealTimers());
  const onStateChange = vi.spyOn(phone.appLife, 'onStateChange');
  const comeBack = () => onStateChange.mock.calls.forEach(([listener]) => listener('active'));
  const { days } = openDays(new Scale());
  days.choose('2026-12-23');
  await vi.advanceTimersByTimeAsync(60 * 60 * 1000);
  comeBack();
  await vi.advanceTimersByTimeAsync(9 * 60 * 60 * 1000);
  expect(days.date).toBe('2026-12-23');
  comeBack();
  expect([days.date, days.chosen]).toEqual(['2026-12-31', null]);
});
