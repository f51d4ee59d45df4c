import dayjs from 'dayjs';

import { range } from './calendarDays';

/** A time as three wheels show it, on the phone's own calendar and clock. */
export interface WheelTime {
  daysAgo: number;
  hour: number;
  minute: number;
}

const DAY_MS = 86_400_000;

/** Days are counted back from the latest one that can be chosen. */
export const wheelTimeOf = (time: Date, latest: Date): WheelTime => ({
  // Rounded, because a day on which the clocks change has another length.
  daysAgo: Math.round((dayjs(latest).startOf('day').valueOf() - dayjs(time).startOf('day').valueOf()) / DAY_MS),
  hour: time.getHours(),
  minute: time.getMinutes(),
});

/** The time between the two limits that comes closest to the wanted one, and what else can be chosen from there. */
export function instantsNear({ daysAgo, hour, minute }: WheelTime, earliest: Date, latest: Date) {
  const wanted = new Date(latest.getFullYear(), latest.getMonth(), latest.getDate() - daysAgo, hour, minute);
  const nearest = wanted < earliest ? earliest : wanted > latest ? latest : wanted;
  const isIn = (unit: 'day' | 'hour', limit: Date) => dayjs(nearest).isSame(limit, unit);
  return {
    nearest,
    days: range(0, wheelTimeOf(earliest, latest).daysAgo).reverse(),
    hours: range(isIn('day', earliest) ? earliest.getHours() : 0, isIn('day', latest) ? latest.getHours() : 23),
    minutes: range(isIn('hour', earliest) ? earliest.getMinutes() : 0, isIn('hour', latest) ? latest.getMinutes() : 59),
  };
}
