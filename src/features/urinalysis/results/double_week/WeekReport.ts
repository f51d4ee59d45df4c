import { ServerRecord } from '../../../../ground/documents/ServerRecord';
import { anyId, recordOf, text, unixTime, type Read } from '../../../../ground/readers';
import { inMillis } from '../../../../ground/unixTime';
import type { DataRecord } from '../../../../health_data/collectors/DataAdapter';

/** What the server writes about two weeks. Times are Unix seconds. */
export const readWeekReport = recordOf(
  { _id: anyId, created_time: unixTime, start_date: unixTime, end_date: unixTime },
  { type: text, provider: text, clinic_id: anyId, thread_id: anyId },
);

export type WeekReportDocument = Read<typeof readWeekReport>;

export class WeekReport extends ServerRecord<WeekReportDocument> implements DataRecord {
  get at() {
    return inMillis(this.json.created_time);
  }

  /** It never changes. */
  get updatedAt() {
    return this.at;
  }

  get uid() {
    return this.session.uid;
  }

  get type() {
    return this.json.type;
  }

  /** The first day, in Unix seconds like the last one. */
  get startDate() {
    return this.json.start_date;
  }

  get endDate() {
    return this.json.end_date;
  }
}
