import dayjs from 'dayjs';

/** Two Unix times in seconds; the end no longer belongs to the range. */
export type TimeRange = readonly [start?: number, end?: number];

const PARTS = [
  { unit: 'year', format: 'YYYY年' },
  { unit: 'month', format: 'M月' },
  { unit: 'date', format: 'D日' },
] as const;

/** The range in words, without saying twice what both days share: "2024年3月1日至7日". */
export function rangeLabel([start, end]: TimeRange) {
  if (start === undefined) return '';
  const first = dayjs.unix(start);
  const from = first.format('YYYY年M月D日');
  if (end === undefined) return from;

  const last = dayjs.unix(end - 1);
  const difference = PARTS.findIndex(({ unit }) => first.get(unit) !== last.get(unit));
  if (difference < 0) return from;
  const to = PARTS.slice(difference).map(({ format }) => last.format(format));
  return `${from}至${to.join('')}`;
}
