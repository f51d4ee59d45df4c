import type { SpectrumItem } from '../spectrumData';

const NOTHING: readonly SpectrumItem[] = [];

/** The worst first. Of equal tests or risks those that the person follows come first, and then the newest in the data. */
export const byGravity = (items = NOTHING, followed: readonly string[]) =>
  items
    .toReversed()
    .sort(
      (one, other) => gravity(other) - gravity(one) || Number(followed.includes(other.id)) - Number(followed.includes(one.id)),
    );

/** The worst first, and otherwise as the server sends them. */
export const surroundingsByGravity = (items = NOTHING) => [...items].sort((one, other) => gravity(other) - gravity(one));

const gravity = ({ grade = -1 }: SpectrumItem) => grade;

/** What test strips say in signs. */
function inWords(value: number | string) {
  if (value === '-') return '阴性';
  if (value === '-+' || value === '+-') return '弱阳性';
  return /^\++$/.test(String(value)) ? '阳性' : undefined;
}

/** What stands in the row of an item: its value or verdict, if there is any, and what belongs to it. */
export function readingOf({ value, unit, state = '' }: SpectrumItem, category: string) {
  const hasValue = value === 0 || (category !== 'risks' && Boolean(value));
  const text = hasValue ? String(value) : state;
  return { text, unit: (hasValue && inWords(value!)) || unit, isNumber: /\d/.test(text) };
}
