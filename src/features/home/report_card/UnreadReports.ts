import { makeObservable, observable, runInAction } from 'mobx';

import { expected, flag, listOf, recordOf, text } from '../../../ground/readers';
import { forList } from '../../../ground/requests';
import type { Session } from '../../../ground/session';

const readUnread = listOf(recordOf({ message_type: text }, { is_read: flag }));

/** A person who has tapped waits no longer than this. */
const PATIENCE_MS = 3000;

const kinds = { week: 'double_week_report', report: 'report' } as const;
export type ReportKind = keyof typeof kinds;

/** Which shortcuts lead to something new. In spite of their names, true means that it was read. */
export class UnreadReports {
  weekUnRead = true;
  reportUnRead = true;
  /** What was read since the last question, whose answer can be from before that. */
  private readonly readHere = new Set<ReportKind>();

  constructor(private readonly session: Session) {
    makeObservable(this, { weekUnRead: observable, reportUnRead: observable });
  }

  async getUnreadReport() {
    this.readHere.clear();
    try {
      const answer = await this.session.requestHealthCenterApi(this.path, forList());
      const unread = expected(readUnread(answer), 'unread news');
      const isRead = (kind: ReportKind) =>
        this.readHere.has(kind) || (unread.find(({ message_type }) => message_type === kinds[kind])?.is_read ?? true);
      runInAction(() => {
        this.weekUnRead = isRead('week');
        this.reportUnRead = isRead('report');
      });
    } catch (error) {
      console.error('weekReport unread error', error);
    }
  }

  /** Tells the server that the person looks at them. Never fails. */
  async setUnreadReport(kind: ReportKind) {
    try {
      await this.session.requestHealthCenterApi(this.path, {
        request: { method: 'PUT', body: { message_type: kinds[kind] } },
        config: { timeoutMillis: PATIENCE_MS, retries: 0 },
      });
      this.readHere.add(kind);
      runInAction(() => (this[`${kind}UnRead`] = true));
    } catch (error) {
      console.error('report unread error', error);
    }
  }

  private get path() {
    return `/users/${this.session.uid}/unread`;
  }
}
