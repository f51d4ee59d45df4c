import dayjs from 'dayjs';

import { sectionsBy } from '../../health_data/shared/sectionsBy';
import type { TestReport } from './TestReport';

/** Reports, newest first, under the months in which they were made. */
export const reportMonths = (reports: readonly TestReport[], now = Date.now()) =>
  sectionsBy(reports, ({ at }) => dayjs(at).format(dayjs(at).isSame(now, 'year') ? 'M月' : 'YYYY年M月'));
