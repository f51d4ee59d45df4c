const DAY_MS = 86_400_000;

/** A day of the server's own calendar, such as "2024-03-06". */
export const dateOf = (time: Date) =>
  [time.getFullYear(), time.getMonth() + 1, time.getDate()].map((part) => String(part).padStart(2, '0')).join('-');

export function dayFromToday(days: number) {
  const day = new Date();
  day.setDate(day.getDate() + days);
  return dateOf(day);
}

/** So many days, beginning with this one. */
export const daysFrom = (date: string, count: number) =>
  Array.from({ length: count }, (_, index) => new Date(Date.parse(date) + index * DAY_MS).toISOString().slice(0, 10));

export const daysBetween = (first: string, last: string) =>
  daysFrom(first, Math.round((Date.parse(last) - Date.parse(first)) / DAY_MS) + 1 || 0);
