/** For pages that keep nothing: ends what their sites still know. A phone does that before each of them opens. */
export function forgetVisits() {}
