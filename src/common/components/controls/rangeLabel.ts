import dayjs from 'dayjs';

/** Two Unix times in seconds; the end no longer belongs to the range. */
export type TimeRange = readonly [start?: number, end?: number];

type DayFormat = 'D日' | 'DD日';

/** The range in words, up to its last day. */
export function rangeLabel([start, end]: TimeRange, dayFormat: DayFormat = 'D日') {
  if (start === undefined) return '';
  return spanLabel(start, end === undefined ? start : end - 1, dayFormat);
}

/** Two days in words, without saying twice what both share: "2024年3月1日至7日". */
export function spanLabel(start: number, end: number, dayFormat: DayFormat) {
  const parts = [
    { unit: 'year', format: 'YYYY年' },
    { unit: 'month', format: 'M月' },
    { unit: 'date', format: dayFormat },
  ] as const;
  const [first, last] = [dayjs.unix(start), dayjs.unix(end)];
  const words = (day: dayjs.Dayjs, from = 0) =>
    day.format(
      parts
        .slice(from)
        .map(({ format }) => format)
        .join(''),
    );
  const difference = parts.findIndex(({ unit }) => first.get(unit) !== last.get(unit));
  return difference < 0 ? words(first) : `${words(first)}至${words(last, difference)}`;
}
