/** Servers count time in Unix seconds, perhaps with a fraction, and the app in whole milliseconds. */
export const inMillis = (seconds = NaN) => Math.trunc(seconds * 1000);

export const inSeconds = (millis?: number) => (millis === undefined ? undefined : millis / 1000);

/** For those servers that know no fractions. */
export const inWholeSeconds = (millis?: number) => (millis === undefined ? undefined : Math.floor(millis / 1000));
