import { AllTimeDataCollector, TimeSeriesDataCollector } from '../../../health_data/collectors';
import type { ResultDataRecord } from '../../../health_data/result_data/ResultDataRecord';

/** The results that one screen hands to the next. */
export type ResultCollector = TimeSeriesDataCollector<ResultDataRecord> | AllTimeDataCollector<ResultDataRecord>;

/** A link can bring any JSON in their place. */
export const readResultCollector = (value: unknown) =>
  value instanceof TimeSeriesDataCollector || value instanceof AllTimeDataCollector ? (value as ResultCollector) : undefined;
