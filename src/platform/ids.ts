export interface Ids {
  /** A new UUID that carries the time at which it was made. */
  timeBased(): string;
}
