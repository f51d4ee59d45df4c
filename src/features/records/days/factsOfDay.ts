import dayjs from 'dayjs';

import type { IndexFact } from '../../../health_data/charts/indexFacts';
import type { ResultDataRecord } from '../../../health_data/result_data/ResultDataRecord';

const DAY_MS = 24 * 60 * 60 * 1000;

/** The day from midnight on, in milliseconds. The end no longer belongs to it. */
export function rangeOfDay(date: string): [start: number, end: number] {
  const start = dayjs(date).valueOf();
  return [start, start + DAY_MS];
}

type Measured = Pick<ResultDataRecord, 'id' | 'labTestFacts'>;

/** All values of an index that were measured on a day, oldest first. A record can hold many, each with its own time. */
export function factsOfDay(records: readonly Measured[], termId: string, date: string): IndexFact[] {
  const [start, end] = rangeOfDay(date);
  return records
    .flatMap(({ id, labTestFacts }) => labTestFacts.map((fact) => ({ ...fact, at: fact.at ?? NaN, recordId: id })))
    .filter(({ term, at, value }) => term.id === termId && at >= start && at < end && Number.isFinite(value))
    .sort((one, other) => one.at - other.at);
}
