import type { Session } from '../../ground/session';
import { resultDataPath } from './resultDataPath';

/** Asks for what lets others look at results for a while. */
export class ResultReportDataAdapter {
  constructor(readonly session: Session) {}

  /** Several ids are joined by ",". */
  queryByIdForVisitorToken(id: string) {
    return this.session.requestHealthCenterApi<{ token?: string }>(`${resultDataPath(this.session, id)}/visitor_token`);
  }
}
