import { listOf } from '../../../ground/readers';
import { transformFromSirenArray, type RequestError } from '../../../ground/requests';
import type { ResultDataPannelModel } from '../../../health_data/pannels/ResultDataPannelModel';
import type { ResultDataRecord } from '../../../health_data/result_data/ResultDataRecord';
import type { DrinkingRecordsPannelModel, MedicalRecordsPannelModel } from '../pannels/RecordsPannelModel';
import { readRecord, type RecordCategory, type RecordContent } from '../RecordsData';

/** A drink or a medicine, as its form hands it over. */
export interface RecordSubmission {
  category: RecordCategory;
  /** Unix seconds. */
  record_time: number;
  content: RecordContent;
}

/** Values that were measured, as their form hands them over. */
export interface ResultSubmission {
  /** The index and its value. */
  data: { id: string; value: string }[];
  /** Unix seconds. */
  startTime: number;
}

type RecordsModel = DrinkingRecordsPannelModel | MedicalRecordsPannelModel;

const readRecords = listOf(readRecord);

/** Adds a drink or a medicine, or replaces the one with this id, and tells the open screens. */
export async function saveRecord(model: RecordsModel, body: RecordSubmission, id?: string) {
  const { uid } = model.session;
  const answer = await model.session.requestHealthCenterApi(['/users', uid, 'records', ...(id ? [id] : [])].join('/'), {
    request: { method: 'PUT', body },
    // Every new one that reaches the server makes a record, also when its answer is lost.
    config: { transformer: transformFromSirenArray, ...(!id && { retries: 0 }) },
  });
  const stored = readRecords(answer)?.[0];
  if (stored) model.notifyUpdate(stored);
  else if (id) model.notifyUpdate({ id }, 'delete');
}

export async function deleteRecord(model: RecordsModel, id: string) {
  await model.session
    .requestHealthCenterApi(`/users/${model.session.uid}/records/${id}`, { request: { method: 'DELETE' } })
    .catch(unlessGone);
  model.notifyUpdate({ id }, 'delete');
}

const entriesOf = ({ data }: ResultSubmission) => data.map(({ id, value }) => ({ term_ref: `lab_tests:${id}`, value }));

/** Adds typed-in values as a document with this id, which the phone has chosen. */
export async function addResult(model: ResultDataPannelModel, _id: string, submission: ResultSubmission) {
  const written = { _id, entries: entriesOf(submission), start_time: submission.startTime };
  const stored = await model.writer.create(written);
  model.notifyUpdate({ category: model.writer.category, ...written, ...stored });
}

/** Replaces the values, and keeps all else that the document holds. */
export const correctResult = (record: ResultDataRecord, submission: ResultSubmission) =>
  record.correct({ entries: entriesOf(submission), start_time: submission.startTime });

export async function deleteResult(model: ResultDataPannelModel, id: string) {
  await model.writer.delete(id).catch(unlessGone);
  model.notifyUpdate({ id }, 'delete');
}

/** The request is sent again when its answer is lost, and then finds nothing more to delete. */
function unlessGone(error: RequestError) {
  if (error.status !== 404) throw error;
}
