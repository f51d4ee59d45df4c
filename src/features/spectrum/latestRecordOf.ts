import type { HealthDataManager } from '../../health_data/HealthDataManager';

const pannels = ['fix_time_record', 'toilet_ecg'] as const;

/** Where the person's newest value of an index stands, if it is in one of these panels. */
export function latestRecordOf(
  id: string,
  healthDataManager: HealthDataManager,
  among: readonly (typeof pannels)[number][] = pannels,
) {
  for (const pannel of among) {
    const model = healthDataManager.getPannelModel(pannel);
    const record = model?.latestLabTestRecords.find(({ term }) => term?.id === id);
    if (model && record) return { term: record.term, recordId: record.id, collector: model.collector };
  }
  return { term: null, recordId: null, collector: null };
}
