import type { HealthDataManager } from '../../health_data/HealthDataManager';
import { readResultDocument } from '../../health_data/result_data/ResultDataDocument';
import type { ResultDataRecord } from '../../health_data/result_data/ResultDataRecord';

interface Chat {
  readonly healthDataManager: HealthDataManager;
  readonly resultDataRecordsCache: Map<string, ResultDataRecord>;
}

/** Brings the result of a message into the chat's `resultDataRecordsCache`, if it can be had. */
export async function loadResultOf({ healthDataManager, resultDataRecordsCache }: Chat, id: string, ask: () => Promise<unknown>) {
  try {
    await healthDataManager.settled();
    const adapter = healthDataManager.getPannelModel('toilet_urinalysis')?.dataAdapter;
    const json = readResultDocument(adapter && (await ask()));
    if (json) resultDataRecordsCache.set(id, adapter!.buildResultDataRecord(json));
  } catch (error) {
    console.warn(`Cannot load the result of the message ${id}`, error);
  }
}
