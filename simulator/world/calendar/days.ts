import dayjs from 'dayjs';

import { clock } from '../../clock';

const DAY_MS = 86_400_000;

/** A day of the server's own calendar, such as "2024-03-06". */
export const dateOf = (time: dayjs.ConfigType) => dayjs(time).format('YYYY-MM-DD');

export const dayFromToday = (days: number) => dateOf(clock.dayjs().add(days, 'day'));

/** So many days, beginning with this one. */
export const daysFrom = (date: string, count: number) =>
  Array.from({ length: count }, (_, index) => new Date(Date.parse(date) + index * DAY_MS).toISOString().slice(0, 10));

export const daysBetween = (first: string, last: string) =>
  daysFrom(first, Math.round((Date.parse(last) - Date.parse(first)) / DAY_MS) + 1 || 0);
