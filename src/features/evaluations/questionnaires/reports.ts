import { anyId, expected, listOf, number, recordOf, text, unixTime, type Read, type Reader } from '../../../ground/readers';
import { forList } from '../../../ground/requests';
import type { Session } from '../../../ground/session';

/** Scores come as texts or as numbers, too. */
const label = anyId;
const place: Reader<number> = (value) => number(parseInt(label(value) ?? '', 10));

/** What the server made of somebody's answers to a questionnaire. */
export const readReport = recordOf(
  { id: anyId },
  {
    qnr_id: anyId,
    title: text,
    /** Unix seconds. */
    updated_time: unixTime,
    result: recordOf({}, { title: label, value: label }),
    grading: recordOf(
      {},
      {
        /** The person's own level, by its place. */
        index: place,
        levels: listOf((value) => recordOf({}, { level: text, value: label })(value) ?? {}),
      },
    ),
    advice: listOf(text),
  },
);

const readReports = listOf(readReport);

export type EvaluationReportRecord = Read<typeof readReport>;

/** Times are Unix seconds. */
export interface ReportRange {
  before?: number;
  after?: number;
  /** Oldest first. */
  order?: 1;
}

export const reportsPath = ({ uid }: Session) => `/users/${uid}/questionnaires`;

/** The questions that a report, such as that of a test, asks its reader. */
export const reportQuestionsPath = ({ uid }: Session, reportId: string) =>
  `/users/${uid}/reports/${encodeURIComponent(reportId)}/questions`;

/** A page of the person's reports, newest first unless told otherwise. */
export async function requestReports(session: Session, range: ReportRange = {}) {
  const answer = await session.requestHealthCenterApi(reportsPath(session), forList({ ...range, app_id: 'kyv_app' }));
  return expected(readReports(answer), 'list of reports');
}
