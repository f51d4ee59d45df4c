/** Where reading can go on: here, around a button that is done with, or at what comes next in the same list. */
export function stopsFrom(place: HTMLElement) {
  let list = place.parentElement;
  while (list && getComputedStyle(list).overflowY !== 'auto') list = list.parentElement;
  const stops = [...(list?.querySelectorAll<HTMLElement>('[tabindex="0"]') ?? [])];
  const isNext = (stop: HTMLElement) => place.compareDocumentPosition(stop) === Node.DOCUMENT_POSITION_FOLLOWING;
  return [place, place.parentElement, ...stops.filter(isNext)];
}
