import { anyId, flag, listOf, number, recordOf, text, type Read } from '../../../../ground/readers';
import type { JourneyManager } from '../../JourneyManager';

const readHeader = recordOf(
  {},
  {
    /** The kind of the report, which is the id of its journey. */
    id: anyId,
    title: text,
    /** Today is this day of the journey. */
    start_days: number,
    subtitle: text,
    subtext: text,

    urine_test: flag,
    upward_days_num: number,
    explain_title: text,
    explain: text,

    /** So many recent tests are to show. */
    test_nums: number,
    reports: listOf(recordOf({}, { date: text, level: text, score: number, docId: anyId })),

    emotion_data: listOf(recordOf({}, { emotion: text, date: text })),

    fact_hits: listOf(recordOf({}, { id: anyId, name: text, value: number })),

    actions_state: text,
    message: text,
  },
);

export type JourneyReportHeader = Read<typeof readHeader>;

/** What the card of a report shows. */
export const headerOf = ({ entries = [] }: JourneyManager['journeyReports'][number]) =>
  readHeader(entries.find(({ type, section }) => type === 'header' && section === 'header'));
