import { anyId, flag, listOf, number, recordOf, text, type Read } from '../../../../ground/readers';
import type { UserNote } from '../../../../health_data/notes/UserNote';
import { LabTestTerm, readLabTest } from '../../../../health_data/ontology/LabTestTerm';

const readItem = recordOf(
  {},
  {
    section: text,
    type: text,
    id: anyId,
    name: text,
    text,
    state: text,
    explain: text,
    suggestion: text,
    grade: number,
    is_normal: flag,
    abnormal_items: listOf(recordOf({}, { value: number, text })),
  },
);

export type ReportItem = Read<typeof readItem>;

/** What the report says of an index. */
export interface IndexRow {
  term: LabTestTerm;
  value: string;
  extraValueText: string;
  trend?: 'low' | 'high';
  /** In the eyes of the server, which can differ from the normal range. */
  isNormal: boolean;
}

export type ReportLevel = 1 | 2 | 3;

export function scoreOf({ json }: UserNote) {
  const score = number((json as { score?: unknown }).score);
  return score === undefined ? undefined : Math.round(score);
}

/** 1 is the best. A report that lost its score frightens nobody. */
export function levelOf(note: UserNote): ReportLevel {
  const score = scoreOf(note) ?? Infinity;
  if (score >= 86) return 1;
  return score >= 70 ? 2 : 3;
}

/** Nothing where the report does not say: nobody may read then that all is well. */
export const countOf = (item?: ReportItem) => number((item as { value?: unknown } | undefined)?.value);

const INDEX_COUNT = '尿常规13项';

/** The parts of the report as its screen shows them. Any of them can be missing. */
export function readBasicReport(note: UserNote) {
  const items = note.entries.flatMap(({ json }) => readItem(json) ?? []);
  const ofType = (type: string, section?: string) =>
    items.find((item) => item.type === type && (!section || item.section === section));
  const others = (section: string, ...types: string[]) =>
    items.filter((item) => item.section === section && !types.includes(item.type ?? ''));

  const data = others('urine_datas', 'urine_datas_summary');
  const isCount = ({ type, name }: ReportItem) => type !== 'urine_datas_derive' && name === INDEX_COUNT;
  const values = data.filter((item) => !isCount(item));
  const { state, urine_id: resultId } = note.json as { state?: unknown; urine_id?: unknown };
  return {
    state: text(state),
    resultId: anyId(resultId),
    found: ofType('baisic_urinalysis_report_summary')?.abnormal_items,
    bodySummary: ofType('pysical_states_summary', 'pysical_states'),
    bodyStates: others('pysical_states', 'pysical_states_summary'),
    riskSummary: ofType('disease_risks_summary', 'disease_risks_summary'),
    risks: items.filter(({ section, type }) => section === 'disease_risks' && type === 'disease_risks_items'),
    dataSummary: ofType('urine_datas_summary', 'urine_datas'),
    indexCount: data.find(isCount),
    derived: values.filter(({ type }) => type === 'urine_datas_derive').flatMap(readIndexRow),
    indices: values.filter(({ type }) => type !== 'urine_datas_derive').flatMap(readIndexRow),
  };
}

/** The item describes its index by itself. */
function readIndexRow(item: ReportItem): IndexRow[] {
  const json = readLabTest(item);
  const { value: measured } = item as { value?: unknown };
  if (!json || measured instanceof Object) return [];
  const term = new LabTestTerm(json);
  const { value, valueText, extraValueText, inspectionInfo } = term.createFact(measured);
  return [
    {
      term,
      value: Number.isFinite(value) ? String(value) : valueText,
      extraValueText,
      trend: inspectionInfo.trend,
      isNormal: item.is_normal !== false,
    },
  ];
}
