export { AllTimeDataCollector } from './AllTimeDataCollector';
export { DataAdapter, type DataRecord, type Query } from './DataAdapter';
export { Events } from './events';
export { EventSubscription } from './EventSubscription';
export { FixedTimeRangeDataCollector } from './FixedTimeRangeDataCollector';
export { LatestDataCollector } from './LatestDataCollector';
export type { Fulfil } from './loadPage';
export { TimeSeriesDataCollector } from './TimeSeriesDataCollector';
