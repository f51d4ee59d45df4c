/** After this long a loading indicator shows for a request, so that fast ones show none. */
export const GENERAL_NETWORK_DELAY_MS = 250;

/** The app does not wait longer than this for a silent server before it opens with what it has. */
export const START_PATIENCE_MS = 3000;

export class TimeoutError extends Error {
  override name = 'TimeoutError';
}

export const sleep = (millis: number) => new Promise<void>((resolve) => setTimeout(resolve, millis));

/** Fails with a `TimeoutError` after that time; with 0 or less it never ends, so that 0 means no limit. */
export const timeout = (millis: number) =>
  new Promise<never>((_, reject) => {
    if (millis > 0) setTimeout(() => reject(new TimeoutError('timeout')), millis);
  });
