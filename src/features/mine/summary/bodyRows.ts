/*
 * Makes one summary row for each entry of a table that names the panel, the unit, how to read the
 * value out of the latest record, and where a tap leads. Entries with a route open a page of their
 * own; those with a termId share the IndexChart page.
 */
import { TimeSeriesDataCollector } from '../../../health_data/collectors';
import type { HealthDataManager } from '../../../health_data/HealthDataManager';
import type { LabTestFact } from '../../../health_data/ontology/LabTestFact';
import type { Navigation } from '../../../navigation/routeTypes';
import type { SummaryRow } from './SummarySection';

type Facts = readonly LabTestFact[];

const first = (facts: Facts) => facts[0]?.valueText;
/** A scale's record holds all of the body, a bracelet's one a value every few minutes. */
const newest = (termId: string) => (facts: Facts) => facts.findLast((fact) => fact.termId === termId)?.valueText;

function bloodPressure(facts: Facts) {
  // Both values are needed: 120 and 80 become "120 / 80", while one alone gives no value, and the
  // row falls back to its hint.
  const [high, low] = ['BP_Sys', 'BP_Dias'].map((id) => facts.find(({ termId }) => termId === id)?.valueText);
  return high && low && `${high} / ${low}`;
}

const measurements = [
  { title: '血糖', pannel: 'blood_glucose', unit: 'mmol/L', read: first, route: 'BloodGlucoseDetail' },
  { title: '血压', pannel: 'blood_pressure', unit: 'mmHg', read: bloodPressure, route: 'BloodPressureDetail' },
  { title: '体重', pannel: 'fat_scale_data', unit: 'kg', read: newest('Weight'), termId: 'Weight' },
  { title: '心率', pannel: 'heart_rate', unit: '/min', read: newest('HeartRate'), termId: 'HeartRate' },
  { title: '血氧饱和度', pannel: 'blood_oxygen', unit: '%', read: newest('SpO2'), termId: 'SpO2' },
] as const;

/** The newest value of what people measure at home. */
export const bodyRows = (healthDataManager: HealthDataManager, navigation: Navigation): SummaryRow[] =>
  measurements.map(({ title, pannel, unit, read, ...target }) => {
    const { latestRecord, dataAdapter } = healthDataManager.getPannelModel(pannel)!;
    // Without a latest record the reader is not called at all.
    const value = latestRecord && read(latestRecord.labTestFacts);

    function open() {
      if ('route' in target) return navigation.navigate(target.route);
      // Created at the tap and not while rendering, so each opening of the chart gets a fresh
      // collector.
      const collector = new TimeSeriesDataCollector(dataAdapter, { fulfil: 'month' });
      navigation.navigate('IndexChart', { termId: target.termId, recordId: latestRecord?.id, collector });
    }
    return { title, value: value ? `${value} ${unit}` : undefined, hint: '暂无数据', open };
  });
