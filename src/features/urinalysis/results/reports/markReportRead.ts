import type { Session } from '../../../../ground/session';
import { Events } from '../../../../health_data/collectors';
import { TestReportsAdapter } from './TestReportsAdapter';

/** On a fresh record, since another phone may have read it meanwhile. Every list in the app hears of it. */
export async function markReportRead(session: Session, id: string) {
  try {
    const report = await new TestReportsAdapter(session).queryById(id);
    if (!report.isNew) return;
    await report.markRead();
    session.eventStream?.emit(Events.RECORD_UPDATED, { record: report });
  } catch (error) {
    console.warn('Failed to mark report read', id, error);
  }
}
