import { TimeSeriesDataCollector } from '../../health_data/collectors';
import type { ResultDataRecord } from '../../health_data/result_data/ResultDataRecord';

/** The results that one screen hands to the next. A link can bring any JSON in their place. */
export const readResultCollector = (value: unknown) =>
  value instanceof TimeSeriesDataCollector ? (value as TimeSeriesDataCollector<ResultDataRecord>) : undefined;
