import { Latch } from '../async/Latch';

/** For each record that is being changed, the end of the last change that was asked for. */
const changes = new Map<string, Latch>();

/**
 * Changes of one record go out one after another. One that has failed must not be sent again once there is a newer, which it
 * would undo: `isNewest` tells.
 */
export async function inTurn<Answer>(recordId: string, send: (isNewest: () => boolean) => Promise<Answer>) {
  const earlier = changes.get(recordId);
  const end = new Latch();
  const isNewest = () => changes.get(recordId) === end;
  changes.set(recordId, end);
  await earlier?.waitForFree();
  try {
    return await send(isNewest);
  } finally {
    end.free();
    if (isNewest()) changes.delete(recordId);
  }
}
