import dayjs from 'dayjs';

import { sectionsBy } from './sectionsBy';

/** Records, newest first, under the months in which they were made. */
export const byMonth = <Item extends { at: number }>(records: readonly Item[], now = Date.now()) =>
  sectionsBy(records, ({ at }) => dayjs(at).format(dayjs(at).isSame(now, 'year') ? 'M月' : 'YYYY年M月'));

/** The same with the year only where a month could pass for one of the last twelve. */
export const byRecentMonth = <Item extends { at: number }>(records: readonly Item[], now = Date.now()) =>
  sectionsBy(records, ({ at }) =>
    dayjs(at).format(dayjs(at).isAfter(dayjs(now).subtract(11, 'month').startOf('month')) ? 'M月' : 'YYYY年M月'),
  );
