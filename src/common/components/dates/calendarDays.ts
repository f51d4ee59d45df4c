import { clock } from '../../../ground/clock';

/** A day of the calendar, the same in every time zone. Months count from 1. */
export interface CalendarDay {
  year: number;
  month: number;
  day: number;
}

/** The UTC day of a time. */
export const dayOf = (time: Date): CalendarDay => ({
  year: time.getUTCFullYear(),
  month: time.getUTCMonth() + 1,
  day: time.getUTCDate(),
});

export const timeOf = ({ year, month, day }: CalendarDay) => new Date(Date.UTC(year, month - 1, day));

/** The person's own day, which can be another than the UTC one, some years ago. */
export function yearsBeforeToday(years: number) {
  const today = clock.dayjs();
  return new Date(Date.UTC(today.year() - years, today.month(), today.date()));
}

/** The day that comes closest to the wanted one, and what else can be chosen from there. */
export function choicesNear(wanted: CalendarDay, earliest: CalendarDay, latest: CalendarDay) {
  const year = within(wanted.year, earliest.year, latest.year);
  const isFirstYear = year === earliest.year;
  const isLastYear = year === latest.year;

  const firstMonth = isFirstYear ? earliest.month : 1;
  const lastMonth = isLastYear ? latest.month : 12;
  const month = within(wanted.month, firstMonth, lastMonth);

  const firstDay = isFirstYear && month === earliest.month ? earliest.day : 1;
  const lastDay = isLastYear && month === latest.month ? latest.day : new Date(Date.UTC(year, month, 0)).getUTCDate();
  const day = within(wanted.day, firstDay, lastDay);

  return {
    nearest: { year, month, day },
    years: range(earliest.year, latest.year),
    months: range(firstMonth, lastMonth),
    days: range(firstDay, lastDay),
  };
}

const within = (value: number, first: number, last: number) => Math.min(Math.max(value, first), last);

export const range = (first: number, last: number) => Array.from({ length: last - first + 1 }, (_, index) => first + index);
