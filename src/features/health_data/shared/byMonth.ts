import dayjs from 'dayjs';

import { sectionsBy } from './sectionsBy';

/** Records, newest first, under the months in which they were made. */
export const byMonth = <Item extends { at: number }>(records: readonly Item[], now = Date.now()) =>
  sectionsBy(records, ({ at }) => dayjs(at).format(dayjs(at).isSame(now, 'year') ? 'M月' : 'YYYY年M月'));
