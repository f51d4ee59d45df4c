import { Latch } from '../async/Latch';

/** For each record that is being changed, the last change that was asked for. */
const changes = new Map<string, { end: Latch; isReplaced: boolean }>();

const outdated = new WeakSet<object>();

/** A newer change has taken the place of the one that failed, and tells people what becomes of the record. */
export const isOutdated = (failure: unknown) => outdated.has(Object(failure) as object);

/**
 * Changes of one record go out one after another. One that has failed must not be sent again once a newer one replaces the
 * record, which it would undo: `isReplaced` tells.
 */
export async function inTurn<Answer>(recordId: string, replaces: boolean, send: (isReplaced: () => boolean) => Promise<Answer>) {
  const earlier = changes.get(recordId);
  const change = { end: new Latch(), isReplaced: false };
  if (earlier && replaces) earlier.isReplaced = true;
  changes.set(recordId, change);
  await earlier?.end.waitForFree();
  try {
    return await send(() => change.isReplaced);
  } catch (error) {
    if (change.isReplaced) outdated.add(Object(error) as object);
    throw error;
  } finally {
    change.end.free();
    if (changes.get(recordId) === change) changes.delete(recordId);
  }
}
