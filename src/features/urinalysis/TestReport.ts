import { ServerRecord } from '../../ground/documents/ServerRecord';
import { anyId, flag, number, recordOf, text, unixTime, type Read } from '../../ground/readers';
import { inMillis } from '../../ground/unixTime';
import type { DataRecord } from '../../health_data/collectors/DataAdapter';
import { reportPath } from './results/reports/reportPath';

/** The server's scored summary of one finished test. Times are Unix seconds, perhaps with a fraction. */
export const readReport = recordOf(
  { _id: anyId },
  {
    /** Whose test it was. */
    uid: anyId,
    title: text,
    type: text,
    /** The owner has not opened it yet. */
    is_new: flag,
    /** A short word for the kind of test. */
    test_type: text,
    /** 1: the summary is a score; 2 and 3: it counts levels. */
    ver: number,
    created_time: unixTime,
    updated_time: unixTime,
    summary: recordOf({}, { score: number, state: text, level: text, level_count: recordOf({}, {}), num_of_warnings: number }),
  },
);

export type TestReportDocument = Read<typeof readReport>;

export class TestReport extends ServerRecord<TestReportDocument> implements DataRecord {
  get at() {
    return inMillis(this.json.created_time);
  }

  get updatedAt() {
    return inMillis(this.json.updated_time);
  }

  get createdTime() {
    return this.at;
  }

  get updatedTime() {
    return this.updatedAt;
  }

  get uid() {
    return this.json.uid;
  }

  get title() {
    return this.json.title;
  }

  get type() {
    return this.json.type;
  }

  get isNew() {
    return this.json.is_new ?? false;
  }

  get testType() {
    return this.json.test_type;
  }

  get ver() {
    return this.json.ver || 1;
  }

  get summary() {
    return this.json.summary ?? {};
  }

  /** How many of the report's items have one of these levels. */
  countLevels(levels: readonly string[]) {
    const counts: Record<string, unknown> = this.summary.level_count ?? {};
    return levels.reduce((sum, level) => sum + (number(counts[level]) ?? 0), 0);
  }

  /** Never fails: it stays unread, and the next opening tries again. */
  async markRead() {
    if (!this.isNew) return;
    try {
      const answer = await this.session.requestHealthCenterApi(reportPath(this.session.uid, this.id), {
        request: { method: 'PUT', body: { read: true, update_time: true } },
      });
      // It need not send the report again, or not all of it.
      this.loadFromJson({ ...this.json, ...readReport(answer), is_new: false });
    } catch (error) {
      console.error('Failed to mark report read', this.id, error);
    }
  }
}
