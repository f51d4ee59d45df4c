import { clock, CLOCK_LAG } from '../../../ground/clock';
import { listOf } from '../../../ground/readers';
import { transformFromSirenArray } from '../../../ground/requests';
import { LatestRecordPannelModel } from '../../../health_data/pannels/LatestRecordPannelModel';
import type { PannelBundle, PannelParts } from '../../../health_data/pannels/PannelModel';
import { readRecord, type RecordCategory, type RecordContent, type RecordDocument, type RecordsData } from '../RecordsData';
import { RecordsDataAdapter } from '../RecordsDataAdapter';

/** What people write down: what they took, and when. */
export interface RecordSubmission {
  category: RecordCategory;
  /** Unix seconds. */
  record_time: number;
  content: RecordContent;
}

/** What a form for a new record has sent so far. */
export interface NewRecord {
  sent?: RecordSubmission;
  /** When it was sent first, in Unix seconds. */
  since?: number;
}

type Parts = Pick<PannelParts, 'session'> & { category?: RecordCategory };

class RecordsPannelModel extends LatestRecordPannelModel<RecordsData, RecordsDataAdapter> {
  constructor({ session, category }: Parts) {
    super(new RecordsDataAdapter(session, { category }));
  }

  /** Adds a record once, however often its form is sent: the server can have it although its answer got lost. */
  async add(body: RecordSubmission, form: NewRecord) {
    const stored = form.sent && (await this.find(form.sent, form.since));
    form.sent = body;
    form.since ??= clock.now() / 1000 - CLOCK_LAG;
    await this.save(body, stored?.id);
  }

  /** Adds a record, or replaces the one with this id, and tells the open screens. */
  async save(body: RecordSubmission, id?: string) {
    const answer = await this.session.requestHealthCenterApi(this.path(...(id ? [id] : [])), {
      request: { method: 'PUT', body },
      // Every new one that reaches the server makes a record, also when its answer is lost.
      config: { transformer: transformFromSirenArray, ...(!id && { retries: 0 }) },
    });
    const [stored] = listOf(readRecord)(answer) ?? [];
    const isGone = Array.isArray(answer) && !answer.length;
    if (stored) this.notifyUpdate(stored);
    else if (id && isGone) this.notifyUpdate({ id }, 'delete');
    else if (id) this.notifyUpdate({ ...body, doc_id: id });
    // Else somebody would enter it a second time.
    else await this.collector.collect().catch((error: unknown) => console.warn('The new record does not show yet', error));
  }

  async remove(id: string) {
    await this.session.requestHealthCenterApi(this.path(id), { request: { method: 'DELETE' } });
    this.notifyUpdate({ id }, 'delete');
  }

  /** The server gives out the ids, so the record is known by what it says. Somebody can have had the same drink before. */
  private async find({ record_time, content }: RecordSubmission, since = 0) {
    const startTime = Math.floor(record_time) * 1000;
    const found = await this.dataAdapter.query({ startTime, endTime: startTime + 1000 });
    const isSame = (one: RecordContent) => one.title === content.title && String(one.value) === String(content.value);
    return found.find(
      (record) =>
        Math.floor(record.record_time) === Math.floor(record_time) &&
        isSame(record.content) &&
        (record.created_time ?? since) >= since,
    );
  }

  private path(...id: string[]) {
    return ['/users', this.session.uid, 'records', ...id].join('/');
  }

  protected override _buildRecord(json: RecordDocument) {
    return this.dataAdapter.buildRecord(json);
  }
}

export class DrinkingRecordsPannelModel extends RecordsPannelModel {
  constructor({ session, category = 'drinking' }: Parts) {
    super({ session, category });
  }
}

export class MedicalRecordsPannelModel extends RecordsPannelModel {
  constructor({ session, category = 'medical' }: Parts) {
    super({ session, category });
  }
}

export const drinkingRecordsPannel = {
  id: 'records_drinking',
  PannelModel: DrinkingRecordsPannelModel,
} as const satisfies PannelBundle;

export const medicalRecordsPannel = {
  id: 'records_medical',
  PannelModel: MedicalRecordsPannelModel,
} as const satisfies PannelBundle;
