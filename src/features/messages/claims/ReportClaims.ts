import { Loadable } from '../../../ground/Loadable';
import { anyId, anyRecord, expected, flag, listOf, recordOf, text, unixTime, type Read } from '../../../ground/readers';
import { forList } from '../../../ground/requests';
import type { Session } from '../../../ground/session';

const readClaimable = recordOf({}, { doc_id: anyId, created_time: unixTime, is_claimed: flag });

/** What a toilet has measured of somebody without a phone. */
export type ClaimableDocument = Read<typeof readClaimable>;

/** The results of one toilet that wait for somebody to say whose they are. */
export class ReportClaims {
  readonly reports: Loadable<ClaimableDocument[]>;

  constructor(
    private readonly session: Session,
    deviceId: string,
  ) {
    this.reports = new Loadable(() => this.fetchMessageData(deviceId), session);
  }

  /** Completes with the new report, if there is one now. */
  async updateMessageData(documentId: string | undefined, isMine: boolean) {
    if (!documentId) return null;
    const answer = await this.session.requestHealthCenterApi(`${this.path}/${encodeURIComponent(documentId)}/claim`, {
      request: { method: 'PUT', body: { is_claimed: isMine } },
    });
    const { id, title } = anyRecord(answer);
    const reportId = anyId(id);
    return reportId ? { reportId, title: text(title) ?? '' } : null;
  }

  private async fetchMessageData(device_id: string) {
    const answer = await this.session.requestHealthCenterApi(`${this.path}/claim`, forList({ device_id }));
    return expected(listOf(readClaimable)(answer), 'results to claim');
  }

  private get path() {
    return `/users/${this.session.uid}/result_data_documents`;
  }
}
