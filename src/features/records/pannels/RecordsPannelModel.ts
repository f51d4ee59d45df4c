import { CLOCK_LAG } from '../../../ground/clock';
import { listOf } from '../../../ground/readers';
import { transformFromSirenArray } from '../../../ground/requests';
import { LatestRecordPannelModel } from '../../../health_data/pannels/LatestRecordPannelModel';
import type { AddingModel, PannelBundle, PannelParts } from '../../../health_data/pannels/PannelModel';
import type { SentVersion } from '../../../health_data/UnsentReadings';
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
  constructor({ session, category }: Parts) {
    super(new RecordsDataAdapter(session, { category }));
  }

  /** The server gives out the ids, so a record is known by what it says. Somebody can have had the same drink before. */
  async find(_id: string, sent: readonly SentVersion<RecordSubmission>[]) {
    const seconds = sent.map(({ written }) => Math.floor(written.record_time));
    const span = { startTime: Math.min(...seconds) * 1000, endTime: (Math.max(...seconds) + 1) * 1000 };
    const found = await this.dataAdapter.query(span);
    return found.find((record) => sent.some((version) => isSame(record, version)));
  }

  /** Adds a record, or replaces the one with this id, and tells the open screens. */
  async add(body: RecordSubmission, { id }: { id?: string } = {}) {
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

  private path(...id: string[]) {
    return ['/users', this.session.uid, 'records', ...id].join('/');
  }

  protected override _buildRecord(json: RecordDocument) {
    return this.dataAdapter.buildRecord(json);
  }
}

function isSame(record: RecordsData, { written, at }: SentVersion<RecordSubmission>) {
  const { title, value } = written.content;
  return (
    Math.floor(record.record_time) === Math.floor(written.record_time) &&
    record.content.title === title &&
    String(record.content.value) === String(value) &&
    (record.created_time ?? at) >= at - CLOCK_LAG
  );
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
