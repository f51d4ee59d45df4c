/** A table for keys that come from outside: "constructor" and the like find nothing in it. */
export const tableOf = <Entry>(entries: Readonly<Record<string, Entry>>): Readonly<Record<string, Entry | undefined>> =>
  Object.assign(Object.create(null), entries);
