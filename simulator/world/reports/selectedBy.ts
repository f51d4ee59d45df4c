interface Listed {
  type: string;
  /** Unix seconds. */
  created_time: number;
}

/** What a query asks for, by type and time. */
export function selectedBy<Item extends Listed>(query: Record<string, string | undefined>, items: readonly Item[]) {
  const { types, after = -Infinity, before = Infinity, limit = Infinity, reverse } = query;
  const found = items
    .filter(({ type }) => !types || types.split(',').includes(type))
    .filter(({ created_time: time }) => time > Number(after) && time < Number(before))
    .sort((one, other) => one.created_time - other.created_time);
  return (reverse === 'true' ? found.reverse() : found).slice(0, Number(limit));
}
