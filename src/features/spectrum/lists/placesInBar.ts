const MARGIN = 4;
/** Of an entry, around its icon. */
export const SIDE = 8;
export const ENTRY_WIDTH = 32;
/** How much wider the chosen one is, for its name. */
export const NAME_WIDTH = 36;
const EDGE = 16;

export function gapInBar(entries: number, chosen: number, width: number) {
  const edges = chosen === 0 || chosen === entries - 1 ? EDGE : 2 * EDGE;
  return (width - 2 * MARGIN - entries * ENTRY_WIDTH - NAME_WIDTH - edges) / (entries - 1);
}

/** Where the entries of the bar stand. The block lies under the chosen one. */
export function placesInBar(entries: number, chosen: number, width: number) {
  const gap = gapInBar(entries, chosen, width);
  const start = MARGIN + (chosen === 0 ? 0 : EDGE);
  return Array.from({ length: entries }, (_, place) => start + place * (ENTRY_WIDTH + gap) + (place > chosen ? NAME_WIDTH : 0));
}
