/** A part of the script cannot come any more: a newer app has taken this one's place on the server. */
export class PartGoneError extends Error {
  override name = 'PartGoneError';
}
