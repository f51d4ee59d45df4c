import dayjs from 'dayjs';

import { listOf, number, recordOf } from '../../../ground/readers';
import { isHuman } from '../isHuman';
import type { TPDeviceParts } from '../TPDevice';
import type { Payload } from './Inbox';
import { LZDevice } from './LZDevice';
import { Outbox } from './Outbox';
import { latestNights, sleepNoteOf } from './sleepNotes';

/** Seconds between two heart rates. Those of a short exercise come closer, and are not kept. */
const SPACING = 300;

/** A damaged rate keeps its place, since the places tell the times. */
const readRate = (rate: unknown) => (typeof rate === 'number' && isHuman('HeartRate', rate) ? rate : null);
const readHeartRates = recordOf({ startTime: number, offset: number, heartRates: listOf(readRate) }, {});
const readOxygen = listOf(recordOf({ timestamp: number, bloodOxygen: number }, {}));

interface Entry {
  term_ref: string;
  value: string;
  /** Unix seconds. */
  timestamp: number;
}

const entryOf = (term: string, value: number, timestamp: number): Entry => ({
  term_ref: `lab_tests:${term}`,
  value: String(value),
  timestamp,
});

/** Brings heart rates, oxygen and nights into the account's records. */
export class LZBracelet extends LZDevice {
  static override readonly TYPE = 'lz_bracelet';
  protected readonly dataHandlers;

  constructor(parts: TPDeviceParts) {
    super(parts);
    const heartRates = this.outbox('heartRates', (payload) => this.uploadHeartRates(payload), withFiveMinutes);
    const oxygen = this.outbox('processedBloodOxygen', ({ _id, entries }) =>
      this.uploadEntries('blood_oxygen', _id, entries as Entry[]),
    );
    const nights = this.outbox('sleepReport', (night) => this.uploadNight(night), latestNights);
    this.dataHandlers = new Map([
      ['heartRates', (news: readonly Payload[]) => heartRates.send(news)],
      ['bloodOxygen', async (news: readonly Payload[]) => this.sortByHour(news)],
      ['processedBloodOxygen', (news: readonly Payload[]) => oxygen.send(news)],
      ['sleepReport', (news: readonly Payload[]) => nights.send(news)],
    ]);
  }

  private outbox(type: string, upload: (payload: Payload) => Promise<unknown>, arrange?: typeof withFiveMinutes) {
    const { session } = this.healthDataManager;
    async function uploadWhileSignedIn(payload: Payload) {
      if (session.ended) throw new Error('The account has left');
      await upload(payload);
    }
    return new Outbox(session.kvStore, `${this.id.toUpperCase()}.${type}`, uploadWhileSignedIn, arrange);
  }

  /** Groups go into the queue whose turn is next. */
  private sortByHour(payloads: readonly Payload[]) {
    const entries = payloads
      .flatMap(({ list }) => readOxygen(list) ?? [])
      .filter(({ bloodOxygen }) => isHuman('SpO2', bloodOxygen))
      .map(({ timestamp, bloodOxygen }) => entryOf('SpO2', bloodOxygen, timestamp))
      .sort((one, other) => one.timestamp - other.timestamp);
    const hours = new Map<string, Entry[]>();
    for (const entry of entries) {
      const hour = dayjs.unix(entry.timestamp).format('YYYY-MM-DD HH');
      hours.set(hour, [...(hours.get(hour) ?? []), entry]);
    }
    hours.forEach((group) => this.receive({ dataType: 'processedBloodOxygen', entries: group }));
    return [];
  }

  private uploadHeartRates(payload: Payload) {
    const { startTime, heartRates } = readHeartRates(payload)!;
    const entries = heartRates.flatMap((rate, index) =>
      rate === null ? [] : entryOf('HeartRate', rate, startTime + index * SPACING),
    );
    return this.uploadEntries('heart_rate', payload._id, entries);
  }

  private async uploadEntries(pannelId: 'heart_rate' | 'blood_oxygen', _id: string, entries: readonly Entry[]) {
    const model = this.healthDataManager.getPannelModel(pannelId);
    if (!model) {
      this.healthDataManager.start(); // so that the next try finds it
      throw new Error(`${pannelId} model not ready`);
    }
    const times = { start_time: entries[0]!.timestamp, end_time: entries.at(-1)!.timestamp };
    await model.add({ _id, entries: [...entries], result_provider: this._resultProvider, ...times });
  }

  private uploadNight(night: Payload) {
    const { session } = this.healthDataManager;
    const body = sleepNoteOf(night, this._resultProvider);
    return session.requestHealthCenterApi(`/users/${session.uid}/user_notebooks`, { request: { method: 'POST', body } });
  }
}

const withFiveMinutes = (payloads: readonly Payload[]) =>
  payloads.filter((payload) => {
    const { offset, heartRates } = readHeartRates(payload) ?? {};
    return offset === SPACING && heartRates?.some((rate) => rate !== null);
  });
