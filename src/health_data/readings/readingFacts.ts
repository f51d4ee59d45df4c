import type { ChartSeries, RangeLevel } from '../../common/components/charts/chartTypes';
import type { LabTestFact } from '../ontology/LabTestFact';
import type { ResultDataRecord } from '../result_data/ResultDataRecord';

type Series = ChartSeries<ResultDataRecord>;

/** By document. A chart asks several times for the values of each point. */
const known = new WeakMap<object, readonly LabTestFact[]>();

function factsOf(record: ResultDataRecord) {
  const facts = known.get(record.json) ?? record.labTestFacts;
  known.set(record.json, facts);
  return facts;
}

export const isNormalReading = (record: ResultDataRecord) => factsOf(record).every(({ normal }) => normal);

/** The first value of a reading that belongs to one of the terms. */
export function factOf(record: ResultDataRecord, termId: Series['termId']) {
  const terms = [termId].flat();
  return factsOf(record).find((fact) => terms.includes(fact.termId));
}

/** A line of a chart. Readings without such a value leave no point in it. */
export const seriesOf = (termId: NonNullable<Series['termId']>): Series => ({
  termId,
  valueGetter: (record) => factOf(record, termId)?.value,
});

/** Where the value of a reading in a series lies, seen from its normal range. */
export const levelOf = (record: ResultDataRecord, { termId }: Series): RangeLevel =>
  factOf(record, termId)?.inspectionInfo.trend ?? 'normal';
