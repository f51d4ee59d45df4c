/** A list under headings: a new one begins where it differs from the one before. */
export function sectionsBy<Item>(items: readonly Item[], titleOf: (item: Item) => string) {
  const sections: { title: string; data: Item[] }[] = [];
  for (const item of items) {
    const title = titleOf(item);
    if (sections.at(-1)?.title === title) sections.at(-1)!.data.push(item);
    else sections.push({ title, data: [item] });
  }
  return sections;
}
