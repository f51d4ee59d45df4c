import dayjs from 'dayjs';

interface Month<Item> {
  title: string;
  data: Item[];
}

/** Records, newest first, under the months in which they were made. */
export function byMonth<Item extends { at: number }>(records: readonly Item[], now = Date.now()) {
  const months: Month<Item>[] = [];
  for (const record of records) {
    const title = dayjs(record.at).format(dayjs(record.at).isSame(now, 'year') ? 'M月' : 'YYYY年M月');
    if (months.at(-1)?.title !== title) months.push({ title, data: [] });
    months.at(-1)!.data.push(record);
  }
  return months;
}
