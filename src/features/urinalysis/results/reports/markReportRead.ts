import { Events } from '../../../../health_data/collectors';
import type { HealthDataManager } from '../../../../health_data/HealthDataManager';
import { PANNEL_ID } from './TestReportPannelModel';

/** On a fresh record, since another phone may have read it meanwhile. Every list in the app hears of it. */
export async function markReportRead(healthDataManager: HealthDataManager, id: string) {
  try {
    const report = await healthDataManager.getPannelModel(PANNEL_ID)!.dataAdapter.queryById(id);
    if (!report.isNew) return;
    await report.markRead();
    report.session.eventStream?.emit(Events.RECORD_UPDATED, { record: report });
  } catch (error) {
    console.warn('Failed to mark report read', id, error);
  }
}
