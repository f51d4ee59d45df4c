import { CLOCK_DOUBT } from '../../../ground/clock';
import { listOf } from '../../../ground/readers';
import { transformFromSirenArray } from '../../../ground/requests';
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

  /** A record is known by what it says. Somebody can have had the same drink before. */
  async find(_id: string, { versions, first }: Sent<RecordSubmission>) {
    const seconds = versions.map(({ record_time }) => Math.floor(record_time));
    const span = { startTime: Math.min(...seconds) * 1000, endTime: (Math.max(...seconds) + 1) * 1000 };
    const found = (await this.dataAdapter.query(span)).filter(({ created_time = first }) => created_time >= first - CLOCK_DOUBT);
    return found.find((record) => versions.some((version) => isSame(record, version)));
  }

  /** Adds a record, or replaces the one with this id, and tells the open screens. */
  async add(body: RecordSubmission, { id }: { id?: string } = {}) {
    const answer = await this.session.requestHealthCenterApi(this.path(...(id ? [id] : [])), {
      request: { method: 'PUT', body },
      // People can try a new one again once this has failed. While a slow server is still at work on it, nobody would find it.
      config: { transformer: transformFromSirenArray, ...(!id && { retries: 0, timeoutMillis: ON_ITS_WAY_MS }) },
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

  private path(...id: string[]) {
    return ['/users', this.session.uid, 'records', ...id].join('/');
  }

  protected override _buildRecord(json: RecordDocument) {
    return this.dataAdapter.buildRecord(json);
  }
}

const isSame = (record: RecordsData, { record_time, content }: RecordSubmission) =>
  Math.floor(record.record_time) === Math.floor(record_time) &&
  record.content.title === content.title &&
  String(record.content.value) === String(content.value);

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
