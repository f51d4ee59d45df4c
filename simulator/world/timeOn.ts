import { clock } from '../clock';

/** Unix seconds of a time of day, so many days ago. */
export const timeOn = (daysAgo: number, hour: number, minute = 0) =>
  clock.dayjs().subtract(daysAgo, 'day').startOf('day').hour(hour).minute(minute).unix();
