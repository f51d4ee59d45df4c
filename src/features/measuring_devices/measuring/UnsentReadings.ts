import { when } from 'mobx';

import { RepeatingTask } from '../../../ground/async';
import { listOf, recordOf, text } from '../../../ground/readers';
import type { HealthDataManager } from '../../../health_data/HealthDataManager';
import type { ResultDataDocument } from '../../../health_data/result_data/ResultDataDocument';
import { Refusals } from '../Refusals';

const KEY = 'unsent_reading.';
const ROUND_EVERY_MS = 15_000;

export interface UnsentReading extends Partial<ResultDataDocument> {
  _id: string;
  pannelId: 'fat_scale_data' | 'blood_pressure';
}

const readUnsent = listOf(recordOf({ _id: text, pannelId: text }, {}));

/**
 * What the account has measured, until the server has it or somebody says that it does not count. The phone has a copy of
 * each, since the app can be closed at any time.
 */
export class UnsentReadings {
  private readonly readings = new Map<string, UnsentReading>();
  /** People are asked about these, and can still say no. */
  private readonly asked = new Set<string>();
  private readonly refusals = new Refusals();
  private restored?: Promise<void>;
  private rounds?: RepeatingTask;

  constructor(private readonly healthDataManager: HealthDataManager) {}

  /** Sends what nobody is asked about any more, for as long as the account is in front. */
  start() {
    this.stop();
    this.rounds = new RepeatingTask(() => this.sendAll(), { repeatMillis: ROUND_EVERY_MS });
    this.rounds.start();
  }

  stop() {
    this.rounds?.stop();
  }

  /** Keeps one that people are asked about. */
  hold(reading: UnsentReading) {
    this.readings.set(reading._id, reading);
    this.asked.add(reading._id);
    this.kvStore.setItem(KEY + reading._id, reading).catch((error: unknown) => console.warn('Cannot keep a reading', error));
  }

  /** Nobody has said no, and nobody is asked any more. */
  release(id: string) {
    this.asked.delete(id);
    void this.sendAll();
  }

  drop(id: string) {
    this.readings.delete(id);
    this.kvStore.removeItem(KEY + id).catch((error: unknown) => console.warn('Cannot forget a reading', error));
  }

  /** Fails when the server does not take it. It can be sent again: the server has it once. */
  async send({ pannelId, ...document }: UnsentReading) {
    const { healthDataManager } = this;
    healthDataManager.start(); // once more, when it did not load before
    await when(() => healthDataManager.state !== 'loading');
    const model = healthDataManager.getPannelModel(pannelId);
    if (!model) throw new Error(`${pannelId} model not ready`);
    await model.add(document);
    this.drop(document._id);
  }

  private async sendAll() {
    await (this.restored ??= this.restore().catch((error: unknown) => console.warn('Cannot read what was measured', error)));
    for (const reading of [...this.readings.values()]) {
      const { _id } = reading;
      if (this.asked.has(_id) || this.refusals.rests(_id)) continue;
      await this.send(reading).catch((error: unknown) => {
        console.warn('Cannot upload a reading', error);
        this.refusals.note(_id, error);
      });
    }
  }

  private async restore() {
    const keys = (await this.kvStore.keys()).filter((key) => key.startsWith(KEY));
    const kept = readUnsent((await this.kvStore.multiGet(keys)).map(([, value]) => value)) as UnsentReading[];
    for (const reading of kept) this.readings.set(reading._id, reading);
  }

  private get kvStore() {
    return this.healthDataManager.session.kvStore;
  }
}
