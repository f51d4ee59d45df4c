import { anyId } from '../../ground/readers';
import type { DataRecord } from '../collectors';
import type { LabTestFact } from '../ontology/LabTestFact';
import { ResultDataRecord } from '../result_data/ResultDataRecord';

/** A value of an index, with the record that it stands in and the report on it. */
export interface IndexFact extends Pick<LabTestFact, 'term' | 'value' | 'valueText' | 'isNormal' | 'json'> {
  /** In milliseconds. */
  at: number;
  recordId: string;
  reportId?: string;
}

/** The values of one index, oldest first. */
export const indexFacts = (records: readonly DataRecord[], termId: string): IndexFact[] =>
  records
    .flatMap((record) => (record instanceof ResultDataRecord ? (factOf(record, termId) ?? []) : []))
    .sort((one, other) => one.at - other.at);

/** All that was measured of an index, also within one record. Of two values of one moment the last counts, as above. */
export const measuredFacts = (records: readonly DataRecord[], termId: string) =>
  records.flatMap((record) => {
    const facts = record instanceof ResultDataRecord ? factsIn(record, termId) : [];
    return [...new Map(facts.map((fact) => [fact.at, { ...fact, at: fact.at! }])).values()];
  });

/**
 * The index is known by its id: a page that asks for it brings a term of its own. Of many values, as a bracelet's record
 * of an hour has them, the newest stands for the record.
 */
export const newestFactOf = (record: ResultDataRecord, termId: string) => factsIn(record, termId).at(-1);

const factsIn = ({ labTestFacts }: ResultDataRecord, termId: string) =>
  labTestFacts.filter((one) => one.termId === termId && isMeasured(one));

function factOf(record: ResultDataRecord, termId: string): IndexFact | undefined {
  const fact = newestFactOf(record, termId);
  if (!fact || !Number.isFinite(fact.at)) return undefined;
  return { ...fact, at: fact.at!, recordId: record.id, reportId: reportIdOf(record) };
}

/** What could not be measured has no place in a chart. */
const isMeasured = ({ scale, value, valueText }: LabTestFact) => valueText !== '' && (scale !== 'Qn' || Number.isFinite(value));

function reportIdOf({ json: { clinical_notebooks } }: ResultDataRecord) {
  return anyId(Array.isArray(clinical_notebooks) && clinical_notebooks[0]?.clinical_notebook_id);
}
