import { number, text } from '../../../../../ground/readers';

/** A chart as the server has composed it. Each kind reads its own fields, which can hold anything. */
export type ChartEntry = Readonly<Record<string, unknown>>;

const MAX_TICKS = 12;

export const listIn = (value: unknown): unknown[] => (Array.isArray(value) ? value : []);

/** What each member of a list holds in its `data`. An unreadable member keeps its place, since colours and names go by it. */
export const seriesIn = (value: unknown) => listIn(value).map((series) => listIn((series as ChartEntry | null)?.data));

/** Texts or numbers that name positions, with the unit after the last one. */
export function labelsIn({ xAxis, unit }: ChartEntry) {
  const labels = textsIn(xAxis);
  return labels.map((label, index) => (index === labels.length - 1 ? label + (text(unit) ?? '') : label));
}

export const textsIn = (value: unknown) => listIn(value).map((entry) => text(entry) ?? String(number(entry) ?? ''));

/** The named fields as numbers, or nothing when one of them is missing. */
export function numbersIn<Name extends string>(value: unknown, ...names: Name[]) {
  const found = names.map((name) => [name, number((value as ChartEntry | null | undefined)?.[name])] as const);
  return found.every(([, entry]) => entry !== undefined) ? (Object.fromEntries(found) as Record<Name, number>) : undefined;
}

/** How many ticks or rings are asked for: a link must not ask for a million. */
export const tickCount = ({ numberOfTicks }: ChartEntry) =>
  Math.min(Math.max(Math.round(number(numberOfTicks) ?? 5), 1), MAX_TICKS);

/** What a screen reader says of a chart: its title, and each row of values by its name. */
export function chartName({ title }: ChartEntry, names: readonly string[], rows: readonly (readonly unknown[])[]) {
  const spoken = rows.flatMap((values, index) =>
    values.length ? `${names[index] ?? ''} ${values.map((value) => value ?? '无数据').join('、')}` : [],
  );
  return [text(title), ...spoken].filter(Boolean).join('；');
}
