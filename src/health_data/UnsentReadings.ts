import { compareStructural } from 'mobx';

import { RepeatingTask, sleep, timeout } from '../ground/async';
import { clock } from '../ground/clock';
import { anyRecord, listOf, number, recordOf, text } from '../ground/readers';
import { isRefusal, USUAL_PATIENCE_MS } from '../ground/requests';
import { Refusals } from '../ground/requests/Refusals';
import { phone } from '../platform/phone';
import type { DataRecord } from './collectors';
import type { HealthDataManager } from './HealthDataManager';
import type { AddingModel } from './pannels/PannelModel';

const KEY = 'unsent_reading.';
const ROUND_EVERY_MS = 15_000;
const PAUSE_MS = 500;
/** After that, what nobody has answered reaches the server no more. */
export const ON_ITS_WAY_MS = 60_000;
/** What only a bracelet measures. Nobody could add it a second time. */
const WORN = ['heart_rate', 'blood_oxygen', 'sleep_report'];

/** What a person has just written down, or a device has measured. */
export interface NewReading {
  id: string;
  pannelId: string;
  /** What `add` of its panel model takes. */
  written: object;
}

/** What the server may have of one. Times are Unix seconds. */
export interface Sent<Written = object> {
  /** The last one at the end. */
  versions: readonly Written[];
  first: number;
  last: number;
}

interface UnsentReading extends NewReading {
  sent?: Sent;
  /** It need not arrive any more: what the server may have of it goes, or stays and shows. */
  end?: 'delete' | 'show';
}

const anyObject = recordOf({}, {});
const readKept = recordOf(
  { id: text, pannelId: text, written: anyObject },
  {
    sent: recordOf({ versions: listOf(anyObject), first: number, last: number }, {}),
    end: (end) => (end === 'delete' || end === 'show' ? end : undefined),
  },
);

/**
 * What becomes of new readings, from the tap or the device until the server has them.
 *
 * Each is in somebody's care: first a screen or a device holds it. Once they let go, rounds send it for as long as the account
 * is in front. The phone has a copy from the first moment, since the app can be closed at any time.
 *
 * A request without an answer can have arrived. So whatever was sent is looked for first, and corrected or deleted there.
 */
export class UnsentReadings {
  private readonly readings = new Map<string, UnsentReading>();
  /** What has arrived of each that a screen or a device holds: a form that is still open can correct it. */
  private readonly held = new Map<string, Sent | undefined>();
  private readonly underWay = new Set<string>();
  private changesUnderWay = 0;
  private readonly refusals = new Refusals();
  private restored?: Promise<void>;
  private rounds?: RepeatingTask;

  constructor(private readonly healthDataManager: HealthDataManager) {}

  start() {
    this.stop();
    this.rounds = new RepeatingTask(() => this.sendAll(), { repeatMillis: ROUND_EVERY_MS });
    this.rounds.start();
  }

  stop() {
    this.rounds?.stop();
  }

  /** For whoever can still change it, or say no. They can hold it again with other values. */
  hold(reading: NewReading) {
    const sent = this.held.get(reading.id);
    this.held.set(reading.id, sent);
    void this.keep({ sent, ...this.readings.get(reading.id), ...reading });
  }

  get(id: string) {
    return this.readings.get(id)?.written;
  }

  /** Whether some that count have yet to arrive, or a change of one. */
  get isSaving() {
    return this.changesUnderWay > 0 || [...this.readings.values()].some(({ end }) => !end);
  }

  /** Completes once the server has it. After a failure it can be sent again. */
  async send(id: string) {
    const askedAt = clock.now() / 1000;
    await this.deliver(id, askedAt).catch((error: unknown) => {
      if (isRefusal(error)) throw error;
      return this.deliver(id, askedAt); // perhaps only the answer got lost
    });
  }

  /** For a form: holds what it says, and sends it. */
  add(reading: NewReading) {
    this.hold(reading);
    return this.send(reading.id);
  }

  /** They count, and nobody will ask after them again. */
  release(...ids: string[]) {
    ids.forEach((id) => this.held.delete(id));
    void this.sendInTurn(ids);
  }

  /** It does not count, so the server must not have it either. One that is known to have arrived stays. */
  discard(id: string) {
    this.end(id, 'delete');
  }

  /** What is still under way has to arrive. After a failure people have given up, and the lists show what the server has. */
  closeForm(id: string) {
    if (!this.underWay.has(id)) return this.end(id, 'show');
    this.release(id);
    tellOfSaving();
  }

  /** Corrects or deletes what a list shows. That has arrived, so nobody sends it again: whoever acts last has the last word. */
  async change(record: DataRecord, work: () => Promise<unknown>) {
    for (const [id, { pannelId, sent }] of this.readings) {
      if (sent && this.getModel(pannelId)?.isOf(record, id, sent)) this.forget(id);
    }
    this.changesUnderWay++;
    try {
      return await work();
    } finally {
      this.changesUnderWay--;
    }
  }

  private end(id: string, end: UnsentReading['end']) {
    const reading = this.readings.get(id);
    if (reading?.sent) void this.keep({ ...reading, end });
    else this.forget(id);
    this.release(id);
  }

  private async sendAll() {
    await (this.restored ??= this.restore().catch(() => (this.restored = undefined)));
    await this.sendInTurn([...this.readings.keys()]);
  }

  private async sendInTurn(ids: readonly string[]) {
    for (const id of ids) {
      if (this.rounds?.status !== 'running') return;
      if (!this.readings.has(id) || this.held.has(id) || this.underWay.has(id) || this.refusals.rests(id)) continue;
      await this.deliver(id).catch((error: unknown) => this.refusals.note(id, error));
      if (this.healthDataManager.state === 'failed') return; // each of the others would load them all again
      await sleep(PAUSE_MS);
    }
  }

  /** Whoever asks for it has seen all earlier requests fail. */
  private async deliver(id: string, askedAt = 0) {
    this.underWay.add(id);
    try {
      await this.healthDataManager.settled();
      const { pannelId = '', sent } = this.readings.get(id) ?? {};
      const model = this.getModel(pannelId);
      const found = sent && (await Promise.race([model?.find(id, sent), timeout(USUAL_PATIENCE_MS)]));
      const reading = this.readings.get(id); // it can be another one by now, or none
      if (!reading) return;
      if (!model) throw new Error(`${pannelId} model not ready`);
      if (reading.end) return await this.finish(reading, model, found);
      // A slow server may still be at work on it, and would then have two.
      if (!found && model.hasServerIds && isOnItsWay(reading.sent, askedAt)) throw new Error(`${id} may still arrive`);
      await this.write(reading, model, found);
    } finally {
      this.underWay.delete(id);
    }
  }

  private async write(reading: UnsentReading, model: AddingModel, found?: DataRecord) {
    const { id, sent } = reading;
    const written = model.signed?.(reading.written, id) ?? reading.written;
    const others = sent?.versions.filter((version) => !compareStructural(version, written)) ?? [];
    let stored = found?.json; // not written once more, since the server can have added to it
    if (!found || others.length) {
      const last = clock.now() / 1000;
      reading = { ...reading, sent: { versions: [...others, written], first: sent?.first ?? last, last } };
      await this.keep(reading);
      stored = await model.add(written, found, id);
    }
    if (this.readings.get(id) !== reading) return;
    if (stored) model.notifyUpdate(stored);
    if (this.held.has(id)) this.held.set(id, reading.sent);
    this.forget(id);
  }

  private async finish({ id, sent, end }: UnsentReading, model: AddingModel, found?: DataRecord) {
    if (found && end === 'delete') await model.remove?.(found.id);
    else if (found) model.notifyUpdate(found.json);
    // After a "no", another try that is still on its way would bring it back.
    if ((found && end === 'show') || !isOnItsWay(sent)) this.forget(id);
  }

  private getModel(pannelId: string) {
    return this.healthDataManager.getPannelModel(pannelId) as AddingModel | null;
  }

  private async keep(reading: UnsentReading) {
    this.readings.set(reading.id, reading);
    await this.healthDataManager.session.kvStore.setItem(KEY + reading.id, reading).catch(console.warn);
  }

  private forget(id: string) {
    if (!this.readings.delete(id)) return;
    this.healthDataManager.session.kvStore.removeItem(KEY + id).catch(console.warn);
  }

  private async restore() {
    const { kvStore } = this.healthDataManager.session;
    let isSaving = false;
    const keys = (await kvStore.keys()).filter((key) => key.startsWith(KEY));
    for (const [, kept] of await kvStore.multiGet(keys)) {
      const reading = readKept(upToDate(anyRecord(kept)));
      if (!reading || this.readings.has(reading.id)) continue;
      this.readings.set(reading.id, reading);
      isSaving ||= !reading.end && !WORN.includes(reading.pannelId);
    }
    if (isSaving) tellOfSaving();
  }
}

/** The lists do not show them yet. */
const tellOfSaving = () => phone.toast.show('记录仍在保存，请勿重复添加', 'middle');

const isOnItsWay = ({ last = 0 }: Partial<Sent> = {}, since = 0) => last >= since && clock.now() < last * 1000 + ON_ITS_WAY_MS;

/** Earlier versions kept what `add` took then: the reading, and for a drink what had been sent of it before, and since when. */
function upToDate({ written, ...kept }: Record<string, unknown>) {
  if (!Array.isArray(written)) return { written, ...kept };
  const [latest, known] = written as unknown[];
  const { sent = latest, since = 0 } = anyRecord(known);
  return { ...kept, written: latest, sent: { versions: [sent, latest], first: since, last: since } };
}
