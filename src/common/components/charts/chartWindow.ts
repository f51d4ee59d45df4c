import dayjs from 'dayjs';

import type { TimeScale } from './timeScales';

/** How many days a chart shows at once. */
export const WINDOW_DAYS: Record<TimeScale, number> = { day: 1, week: 7, month: 30 };

// All times are Unix seconds. Days are those of the phone's calendar, so some have 23 or 25 hours.
const startOfDay = (time: number) => dayjs.unix(time).startOf('day').unix();
export const endOfDay = (time: number) => moveDays(startOfDay(time), 1);
export const moveDays = (time: number, days: number) => dayjs.unix(time).add(days, 'day').unix();
export const daysBetween = (from: number, to: number) => Math.round((to - from) / (24 * 60 * 60));

/** The earliest and the latest end that the window can have: it never leaves the data wholly. */
export function endsOfWindow(timeScale: TimeScale, oldest: number, newest: number) {
  const last = endOfDay(newest);
  return { first: Math.min(moveDays(startOfDay(oldest), WINDOW_DAYS[timeScale]), last), last };
}

/** The end of a window with that time near its middle. */
export const endAround = (time: number, timeScale: TimeScale) => moveDays(endOfDay(time), Math.floor(WINDOW_DAYS[timeScale] / 2));

/** Where the axis of time is marked, and with what. */
export function timeTicks(timeScale: TimeScale, start: number, end: number) {
  const ticks: { time: number; label: string }[] = [];
  for (let day = startOfDay(start); day < end; day = moveDays(day, 1)) {
    if (timeScale === 'day') {
      for (const hour of [0, 6, 12, 18]) {
        const time = dayjs.unix(day).hour(hour).unix();
        ticks.push({ time, label: dayjs.unix(time).format('HH:mm') });
      }
    } else if (timeScale === 'week' || daysBetween(0, day) % 5 === 0) {
      ticks.push({ time: (day + moveDays(day, 1)) / 2, label: dayjs.unix(day).format('M/D') });
    }
  }
  return ticks;
}
