/** Servers write the second of an answer, and some look at their clock but once a second. */
const COARSENESS_MS = 2000;

/** How far the server's clock is ahead of the phone's. */
let lead = 0;

/** What the server's clock shows, in milliseconds: now, or at another moment of the phone's clock, which can be wrong. */
export const serverTime = (phoneTime = Date.now()) => phoneTime + lead;

/** Takes in the `Date` of an answer, which was written at some time between the request and now. */
export function learnServerTime(date: string | null, requestedAt: number) {
  const written = Date.parse(date ?? '');
  const least = written - Date.now();
  const most = written + COARSENESS_MS - requestedAt;
  if (lead < least || lead > most) lead = least;
}
