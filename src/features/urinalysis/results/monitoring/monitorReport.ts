import { anyId, listOf, number, recordOf, text, textOrNumber, type Read } from '../../../../ground/readers';

/** One figure of the report; without a value there is no data. */
const readItem = recordOf(
  {},
  {
    id: anyId,
    title: text,
    value: textOrNumber,
    unit: text,
    /** How it has changed; 0 shows nothing. */
    trend: number,
    /** Advice, where the figure stands out. */
    suggestion: text,
  },
);

export type MonitorItem = Read<typeof readItem>;

/** What `data` holds depends on `type`; an entry of type "chart" has more fields, which its chart reads. */
const readEntry = recordOf({}, { section: text, type: text, title: text, suggestion: text });

export type MonitorEntry = Read<typeof readEntry> & { data?: unknown; chart_type?: unknown };

/** The whole report comes with a link, from outside. */
const readReport = recordOf({}, { start_date: text, end_date: text, entries: listOf(readEntry) });

export type MonitorReport = Read<typeof readReport>;

export const monitorReportOf = (monitorData: unknown): MonitorReport => readReport(monitorData) ?? {};

export const itemsOf = ({ data }: MonitorEntry) => listOf(readItem)(data) ?? [];

/** Names the report, and the question that is asked about it. */
export const titleOf = ({ entries }: MonitorReport) => entries?.[0]?.title ?? '';

/** The entries by their sections: names that are whole numbers in rising order, then the others as they first appear. */
export function sectionsOf({ entries = [] }: MonitorReport) {
  // Without a prototype, so that any name is only a name. Its order is that of every object.
  const sections = Object.create(null) as Record<string, MonitorEntry[]>;
  for (const entry of entries) (sections[entry.section ?? ''] ??= []).push(entry);
  return Object.entries(sections);
}
