import { when } from 'mobx';

import { RepeatingTask } from '../ground/async';
import { listOf, recordOf, text } from '../ground/readers';
import { Refusals } from '../ground/requests/Refusals';
import type { HealthDataManager } from './HealthDataManager';
import type { PannelModel } from './pannels/PannelModel';

const KEY = 'unsent_reading.';
const ROUND_EVERY_MS = 15_000;

interface UnsentReading {
  id: string;
  pannelId: string;
  /** What `add` of its panel model takes. Taken twice, it makes one record. */
  written: readonly unknown[];
}

interface Adding extends PannelModel {
  add(...written: readonly unknown[]): Promise<unknown>;
}

const readUnsent = listOf(recordOf({ id: text, pannelId: text, written: listOf((part) => part) }, {}));

/**
 * What the account has measured or written down, until the server has it or somebody says that it does not count. The phone
 * has a copy of each, since the app can be closed at any time.
 */
export class UnsentReadings {
  private readonly readings = new Map<string, UnsentReading>();
  /** A screen has these in its care, where people can still say no. */
  private readonly onScreen = new Set<string>();
  private readonly refusals = new Refusals();
  private restored?: Promise<void>;
  private rounds?: RepeatingTask;

  constructor(private readonly healthDataManager: HealthDataManager) {}

  /** Sends what is on no screen any more, for as long as the account is in front. */
  start() {
    this.stop();
    this.rounds = new RepeatingTask(() => this.sendAll(), { repeatMillis: ROUND_EVERY_MS });
    this.rounds.start();
  }

  stop() {
    this.rounds?.stop();
  }

  /** For a screen that has a reading in its care. */
  hold(reading: UnsentReading) {
    const { id } = reading;
    this.readings.set(id, reading);
    this.onScreen.add(id);
    this.kvStore.setItem(KEY + id, reading).catch((error: unknown) => console.warn('Cannot keep a reading', error));
  }

  /** The screen has gone, and nobody has said no. */
  release(id: string) {
    this.onScreen.delete(id);
    void this.sendAll();
  }

  /** The server has it, or it does not count. */
  drop(id: string) {
    if (!this.readings.delete(id)) return;
    this.kvStore.removeItem(KEY + id).catch((error: unknown) => console.warn('Cannot forget a reading', error));
  }

  /** Fails when the server does not take it. Then it can be sent again. */
  async send(id: string) {
    const { pannelId, written } = this.readings.get(id)!;
    const { healthDataManager } = this;
    healthDataManager.start(); // once more, when it did not load before
    await when(() => healthDataManager.state !== 'loading');
    const model = healthDataManager.getPannelModel(pannelId) as Adding | null;
    if (!model) throw new Error(`${pannelId} model not ready`);
    await model.add(...written);
    this.drop(id);
  }

  private async sendAll() {
    await (this.restored ??= this.restore().catch((error: unknown) => {
      console.warn('Cannot read what is unsent', error);
      this.restored = undefined;
    }));
    for (const id of [...this.readings.keys()]) {
      if (!this.readings.has(id) || this.onScreen.has(id) || this.refusals.rests(id)) continue;
      await this.send(id).catch((error: unknown) => {
        console.warn('Cannot send a reading', error);
        this.refusals.note(id, error);
      });
    }
  }

  private async restore() {
    const keys = (await this.kvStore.keys()).filter((key) => key.startsWith(KEY));
    const kept = readUnsent((await this.kvStore.multiGet(keys)).map(([, value]) => value))!;
    for (const reading of kept) this.readings.set(reading.id, reading);
  }

  private get kvStore() {
    return this.healthDataManager.session.kvStore;
  }
}
