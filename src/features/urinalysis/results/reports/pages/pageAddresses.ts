import type { ShareMessage } from '../../../../../common/components/sharing/ShareMessage';
import { clock } from '../../../../../ground/clock';
import { CONFIG, paramsToUrlString, type Params } from '../../../../../ground/requests';
import type { Session } from '../../../../../ground/session';

const APP = 'kyv_app';

type Account = Pick<Session, 'uid' | 'token'>;

const pageOf = (name: string, params: Params) => `${CONFIG.api_endpoint}/sites/${name}?${paramsToUrlString(params)}`;

const seconds = () => clock.now() / 1000;

interface ReportPage {
  reportId: string;
  /** Of the person who reads it; empty until it has loaded. */
  name: string;
  /** The header lies over the page until the page gives it a colour. */
  headerHeight: number;
  isLatestBasicReport: boolean;
}

/** Holds the account's own secret: only our server may see this address. */
export const reportPage = ({ uid, token }: Account, { reportId, name, headerHeight, isLatestBasicReport }: ReportPage) =>
  pageOf('report', {
    app: APP,
    token,
    uid,
    name,
    hh: headerHeight,
    ts: seconds(),
    isLatestBasicReport,
    doc_id: reportId,
    sea: 1,
  });

/** Holds the account's own secret: only our server may see this address. Without a report it shows the newest. */
export const weekReportPage = (
  { uid, token }: Account,
  { name, headerHeight, reportId }: Pick<ReportPage, 'name' | 'headerHeight'> & { reportId?: string },
) => pageOf('week_report', { app: APP, token, uid, name, hh: headerHeight, ts: clock.now(), doc_id: reportId });

/** Holds the account's own secret: only our server may see this address. */
export const resultDataPage = ({ uid, token }: Account, docIds: readonly string[]) =>
  pageOf('result_data', { uid, token, app: APP, doc_ids: docIds.join(), ts: seconds() });

/** What lets others read a report for a quarter of an hour. */
export const sharedReport = (uid: string, token: string, reportId: string, name: string): ShareMessage => ({
  ...card(name),
  path: `/pages/report/report?${paramsToUrlString({ uid, token, docId: reportId })}`,
  webpageUrl: pageOf('report', { token, uid, doc_id: reportId }),
});

/** The same for the values behind a report. */
export const sharedResultData = (uid: string, token: string, docIds: readonly string[], name: string): ShareMessage => ({
  ...card(name),
  path: `/pages/result_data/result_data?uid=${uid}&token=${token}&docIds=${docIds.map(encodeURIComponent).join()}`,
  webpageUrl: pageOf('result_data', { uid, token, doc_ids: docIds.join(), ts: seconds() }),
});

const card = (name: string) => ({
  title: `${name}的检测报告，15分钟内点击查看`,
  thumbImageUrl: CONFIG.report_thumbnail_url,
  userName: 'quillanbrosway',
});
