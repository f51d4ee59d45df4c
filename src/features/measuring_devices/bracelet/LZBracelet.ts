import dayjs from 'dayjs';

import { listOf, number, recordOf, text } from '../../../ground/readers';
import { isHuman } from '../isHuman';
import { LZDevice } from './LZDevice';
import { sleepNoteOf, type SleepNote } from './sleepNotes';

/** Seconds between two heart rates. Those of a short exercise come closer, and are not kept. */
const SPACING = 300;

/** A damaged rate keeps its place, since the places tell the times. */
const readRate = (rate: unknown) => (typeof rate === 'number' && isHuman('HeartRate', rate) ? rate : null);
const readHeartRates = recordOf({ startTime: number, offset: number, heartRates: listOf(readRate) }, { _id: text });
const readOxygen = listOf(recordOf({ timestamp: number, bloodOxygen: number }, {}));

/** Times are Unix seconds. */
const readEntries = listOf(recordOf({ term_ref: text, value: text, timestamp: number }, {}));
type Entry = NonNullable<ReturnType<typeof readEntries>>[number];

const entryOf = (term: string, value: number, timestamp: number): Entry => ({
  term_ref: `lab_tests:${term}`,
  value: String(value),
  timestamp,
});

/** Brings heart rates, oxygen and nights into the account's records. */
export class LZBracelet extends LZDevice {
  static override readonly TYPE = 'lz_bracelet';

  protected readonly dataHandlers = {
    heartRates: (data: object) => this.takeHeartRates(data),
    bloodOxygen: ({ list }: { list?: unknown }) => this.takeOxygen(list),
    /** Only earlier versions kept some of these: the entries of an hour. */
    processedBloodOxygen: ({ _id, entries }: { _id?: unknown; entries?: unknown }) =>
      this.holdEntries('blood_oxygen', String(_id), readEntries(entries) ?? [], text(_id)),
    sleepReport: (night: Record<string, unknown>) => this.takeNight(night),
  };

  private takeHeartRates(data: object) {
    const { startTime = 0, offset, heartRates = [], _id } = readHeartRates(data) ?? {};
    if (offset !== SPACING) return;
    const entries = heartRates.flatMap((rate, index) =>
      rate === null ? [] : entryOf('HeartRate', rate, startTime + index * SPACING),
    );
    this.holdEntries('heart_rate', `HeartRate ${startTime}`, entries, _id);
  }

  private takeOxygen(list: unknown) {
    const hours = new Map<string, Entry[]>();
    for (const { timestamp, bloodOxygen } of (readOxygen(list) ?? []).sort(byTime)) {
      if (!isHuman('SpO2', bloodOxygen)) continue;
      const hour = dayjs.unix(timestamp).format('YYYY-MM-DD HH');
      hours.set(hour, [...(hours.get(hour) ?? []), entryOf('SpO2', bloodOxygen, timestamp)]);
    }
    hours.forEach((entries, hour) => this.holdEntries('blood_oxygen', `SpO2 ${hour}`, entries));
  }

  /** In one document with those about the same that came just before. */
  private holdEntries(pannelId: 'heart_rate' | 'blood_oxygen', about: string, news: readonly Entry[], id?: string) {
    if (!news.length) return;
    const join = (known?: { entries: readonly Entry[] }) => {
      const byTimestamp = new Map([...(known?.entries ?? []), ...news].map((entry) => [entry.timestamp, entry]));
      const entries = [...byTimestamp.values()].sort(byTime);
      const times = { start_time: entries[0]!.timestamp, end_time: entries.at(-1)!.timestamp };
      return { entries, result_provider: this._resultProvider, ...times };
    };
    this.hold(pannelId, about, join, id);
  }

  /** A night is reported again while it goes on. The report that reaches furthest counts. */
  private takeNight(night: Record<string, unknown>) {
    const id = `${this.deviceId} ${String(night.sleepTime)}`;
    const note = sleepNoteOf(night, this._resultProvider);
    const reachOf = ({ entries: [summary] }: SleepNote) => Number(summary!.awake_time);
    this.hold<SleepNote>('sleep_report', id, (known) => (known && reachOf(known) >= reachOf(note) ? known : note), id);
  }
}

const byTime = (one: { timestamp: number }, other: { timestamp: number }) => one.timestamp - other.timestamp;
