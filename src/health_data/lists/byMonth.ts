import dayjs from 'dayjs';

import { clock } from '../../ground/clock';
import { sectionsBy } from './sectionsBy';

/** Records, newest first, under the months in which they were made. */
export const byMonth = <Item extends { at: number }>(records: readonly Item[], today = clock.today) =>
  sectionsBy(records, ({ at }) => dayjs(at).format(dayjs(at).isSame(today, 'year') ? 'M月' : 'YYYY年M月'));

/** The same with the year only where a month could pass for one of the last twelve. */
export const byRecentMonth = <Item extends { at: number }>(records: readonly Item[], today = clock.today) =>
  sectionsBy(records, ({ at }) =>
    dayjs(at).format(dayjs(at).isAfter(dayjs(today).subtract(11, 'month').startOf('month')) ? 'M月' : 'YYYY年M月'),
  );
