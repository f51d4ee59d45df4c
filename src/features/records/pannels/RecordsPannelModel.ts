import { listOf } from '../../../ground/readers';
import { transformFromSirenArray } from '../../../ground/requests';
import { inMillis } from '../../../ground/unixTime';
import type { DataRecord } from '../../../health_data/collectors';
import { LatestRecordPannelModel } from '../../../health_data/pannels/LatestRecordPannelModel';
import type { AddingModel, PannelBundle, PannelParts } from '../../../health_data/pannels/PannelModel';
import { ON_ITS_WAY_MS, type Sent } from '../../../health_data/UnsentReadings';
import { readRecord, type RecordCategory, type RecordContent, type RecordDocument, type RecordsData } from '../RecordsData';
import { RecordsDataAdapter } from '../RecordsDataAdapter';

/** What people write down: what they took, and when. */
export interface RecordSubmission {
  category: RecordCategory;
  /** Unix seconds. */
  record_time: number;
  content: RecordContent;
}

type Parts = Pick<PannelParts, 'session'> & { category?: RecordCategory };

class RecordsPannelModel
  extends LatestRecordPannelModel<RecordsData, RecordsDataAdapter>
  implements AddingModel<RecordSubmission, RecordsData>
{
  readonly hasServerIds = true;

  constructor({ session, category }: Parts) {
    super(new RecordsDataAdapter(session, { category }));
  }

  /** Two equal beers of the same minute differ in the fraction of the second. */
  signed(written: RecordSubmission, id: string) {
    const fraction = Array.from(id).reduce((sum, letter) => (sum * 31 + letter.charCodeAt(0)) % 1000, 0) / 1000;
    return { ...written, record_time: Math.floor(written.record_time) + fraction };
  }

  isOf({ at }: DataRecord, _id: string, { versions }: Sent<RecordSubmission>) {
    return versions.some(({ record_time }) => inMillis(record_time) === at);
  }

  async find(id: string, sent: Sent<RecordSubmission>) {
    const times = sent.versions.map(({ record_time }) => inMillis(record_time));
    const records = await this.dataAdapter.query({ startTime: Math.min(...times), endTime: Math.max(...times) + 1000 });
    return records.find((record) => this.isOf(record, id, sent));
  }

  /** Adds a record, or replaces the one with this id. */
  async add(body: RecordSubmission, { id }: { id?: string } = {}): Promise<RecordDocument | undefined> {
    const answer = await this.session.requestHealthCenterApi(this.path(...(id ? [id] : [])), {
      request: { method: 'PUT', body },
      // People can try a new one again once this has failed. While a slow server is still at work on it, nobody would find it.
      config: { transformer: transformFromSirenArray, changes: id, ...(!id && { retries: 0, timeoutMillis: ON_ITS_WAY_MS }) },
    });
    const [stored] = listOf(readRecord)(answer) ?? [];
    const isGone = Array.isArray(answer) && !answer.length;
    if (stored) return stored;
    if (id && !isGone) return { ...body, doc_id: id };
    if (id) this.notifyUpdate({ id }, 'delete');
    // Else somebody would enter it a second time.
    else await this.showNew(body).catch((error: unknown) => console.warn('The new record does not show yet', error));
    return undefined;
  }

  private async showNew({ record_time }: RecordSubmission) {
    const startTime = inMillis(record_time);
    const records = await this.dataAdapter.query({ startTime, endTime: startTime + 1000 });
    records.forEach(({ json }) => this.notifyUpdate(json));
  }

  async correct(record: RecordsData, body: RecordSubmission) {
    const stored = await this.add(body, record);
    if (stored) this.notifyUpdate(stored);
  }

  async remove(id: string) {
    await this.session.requestHealthCenterApi(this.path(id), { request: { method: 'DELETE' }, config: { changes: id } });
    this.notifyUpdate({ id }, 'delete');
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
