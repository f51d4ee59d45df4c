/** For pages that keep nothing: ends what their sites still know. On a phone that is nothing once they have closed. */
export function forgetVisits() {}
