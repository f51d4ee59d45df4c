import { tableOf } from './tableOf';

/**
 * What servers, links and the phone's storage hand over can hold anything. A reader gives the value when it is of its
 * kind, else nothing, so that one bad field costs that field only. What it has given, it can read again.
 */
export type Reader<Value> = (value: unknown) => Value | undefined;

/** What a reader gives. */
export type Read<Kind> = Kind extends Reader<infer Value> ? Value : never;

type Fields = Record<string, Reader<unknown>>;
type Required<Kinds extends Fields> = { [Name in keyof Kinds]: Read<Kinds[Name]> };
type Optional<Kinds extends Fields> = { [Name in keyof Kinds]?: Read<Kinds[Name]> };

export const text: Reader<string> = (value) => (typeof value === 'string' ? value : undefined);

export const number: Reader<number> = (value) => (Number.isFinite(value) ? (value as number) : undefined);

export const textOrNumber: Reader<string | number> = (value) => text(value) ?? number(value);

/** In Unix seconds. What lies beyond the year 5000 was counted in smaller parts, and names no time. */
export const unixTime: Reader<number> = (value) => (Math.abs(number(value) ?? Infinity) < 1e11 ? (value as number) : undefined);

/** "2024-03-05". Such texts compare in the order of their days. */
export const day: Reader<string> = (value) => (/^\d{4}-\d\d-\d\d$/.test(text(value) ?? '') ? (value as string) : undefined);

/** Servers give out ids as texts or as numbers. */
export const anyId: Reader<string> = (value) => textOrNumber(value)?.toString();

/** Some servers say null for a flag that they know nothing about, which is not the same as leaving it out. */
export const flag: Reader<boolean | null> = (value) => (typeof value === 'boolean' || value === null ? value : undefined);

export const listOf =
  <Entry>(entry: Reader<Entry>): Reader<Entry[]> =>
  (value) =>
    Array.isArray(value) ? value.map(entry).filter((read) => read !== undefined) : undefined;

/** By names that are data themselves, such as ids. */
export const tableFrom =
  <Entry>(entry: Reader<Entry>): Reader<Record<string, Entry>> =>
  (value) => {
    if (typeof value !== 'object' || value === null) return undefined;
    const read = Object.entries(value).map(([name, each]) => [name, entry(each)] as const);
    return tableOf(Object.fromEntries(read.filter(([, each]) => each !== undefined))) as Record<string, Entry>;
  };

/** Fields that are not named stay as they are. Without all of the required ones there is no record. */
export const recordOf =
  <Needed extends Fields, More extends Fields>(required: Needed, optional: More): Reader<Required<Needed> & Optional<More>> =>
  (value) => {
    if (typeof value !== 'object' || value === null || Array.isArray(value)) return undefined;
    const record: Record<string, unknown> = { ...value };
    for (const [name, read] of Object.entries({ ...optional, ...required })) {
      record[name] = read(record[name]);
      if (record[name] !== undefined) continue;
      if (name in required) return undefined;
      delete record[name];
    }
    return record as Required<Needed> & Optional<More>;
  };

/** For whoever wants single fields of something. */
export const anyRecord = (value: unknown): Record<string, unknown> => recordOf({}, {})(value) ?? {};

/** For what nobody can go on without. A list that did not arrive must fail, else all that it held would seem to be gone. */
export function expected<Value>(read: Value | undefined, name: string) {
  if (read === undefined) throw new Error(`The server sent no ${name}`);
  return read;
}
