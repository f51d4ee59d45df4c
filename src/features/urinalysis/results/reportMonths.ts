import dayjs from 'dayjs';

import type { TestReport } from './TestReport';

export interface ReportMonth {
  title: string;
  data: TestReport[];
}

/** Reports, newest first, under the months in which they were made. */
export function reportMonths(reports: readonly TestReport[], now = Date.now()) {
  const months: ReportMonth[] = [];
  for (const report of reports) {
    const title = dayjs(report.at).format(dayjs(report.at).isSame(now, 'year') ? 'M月' : 'YYYY年M月');
    if (months.at(-1)?.title !== title) months.push({ title, data: [] });
    months.at(-1)!.data.push(report);
  }
  return months;
}
