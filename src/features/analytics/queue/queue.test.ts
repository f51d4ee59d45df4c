/*
 * Tests the queues from createSequenceBuffer on a phone in memory: their numbering, what they read
 * after removals and failed writes, and when they are ready. A restart is played by opening a
 * second queue under the same name, which finds the database that the first one filled.
 */
import { beforeEach, expect, test, vi } from 'vitest';

import { createMemoryPhone } from '../../../platform/memory/memoryPhone';
import { installPhone, phone } from '../../../platform/phone';
import { BUFFERS, createSequenceBuffer } from './createSequenceBuffer';

beforeEach(() => installPhone(createMemoryPhone().phone));

/** As after a restart of the app. */
async function open(memoryBufferSize: number) {
  // A name that is still registered would make createSequenceBuffer throw.
  BUFFERS.delete('tests');
  const buffer = createSequenceBuffer<string>('tests', { memoryBufferSize });
  await buffer.waitForReady();
  return buffer;
}

test('no number is given twice, not even after a restart with an empty queue', async () => {
  const buffer = await open(4);
  // Both start at once, and the lock lets the batch finish before 'c' gets its number.
  expect(await Promise.all([buffer.batchPut(['a', 'b']), buffer.put('c')])).toEqual([[1, 2], 3]);
  // All three items go, but the meta table still says 3, so the queue opened next continues with
  // 4.
  await buffer.removeBeforeOffset(100);
  expect([buffer.head, buffer.tail, buffer.count]).toEqual([undefined, undefined, 0]);
  const later = await open(4);
  expect(await later.put('d')).toBe(4);
  expect(later.count).toBe(1);
  expect(() => createSequenceBuffer('tests')).toThrow('Buffer already exists for name: tests');
});

test('memory and database give the same, whatever was removed', async () => {
  const buffer = await open(4);
  // JSON in a text, as events are kept.
  for (let number = 1; number <= 9; number++) await buffer.put(`{"number":${number}}`);
  const answers = async () => {
    // Size 0 means no ring. The other queue has offsets 6 to 9 in its ring, so it answers from
    // memory from 6 on and from the database below that.
    const plain = await open(0);
    for (let after = 0; after <= 10; after++) {
      for (const limit of [2, 100]) {
        expect(await buffer.readAfterOffset(after, { limit }), `${limit} after ${after}`).toEqual(
          await plain.readAfterOffset(after, { limit }),
        );
      }
    }
  };
  await answers();
  await buffer.removeBeforeOffset(7);
  await answers();
  expect((await buffer.readAfterOffset(0)).map(({ offset }) => offset)).toEqual([7, 8, 9]);
  await buffer.removeBeforeOffset(20);
  expect(await buffer.readAfterOffset(0)).toEqual([]);
  await buffer.put('later');
  // The ring still holds 7 to 9, which were removed; they must not come back together with 10.
  expect(await buffer.readAfterOffset(3)).toEqual([{ offset: 10, data: 'later' }]);
});

test('what could not be written leaves its numbers to the next', async () => {
  const buffer = await open(4);
  await buffer.put('a');
  const database = await phone.databases.open('tests');
  // Offset 3 is now taken, so the batch for 2 and 3 fails at its second item.
  await database.run('INSERT INTO items VALUES (3, ?)', ['"in the way"']);
  await expect(buffer.batchPut(['lost', 'lost'])).rejects.toThrow();
  await database.run('DELETE FROM items WHERE offset = 3');
  // This works only if the failed batch left no row 2 behind.
  expect(await buffer.put('c')).toBe(2);
  expect(await buffer.readAfterOffset(0)).toEqual([
    { offset: 1, data: 'a' },
    { offset: 2, data: 'c' },
  ]);
});

test('it is ready once its database is open, and never if that fails', async () => {
  expect((await open(4)).ready).toBe(true);
  vi.spyOn(phone.databases, 'open').mockRejectedValue(new Error('full'));
  const buffer = createSequenceBuffer('on a full phone', { memoryBufferSize: 4 });
  await expect(buffer.waitForReady()).rejects.toThrow('full');
  expect(buffer.ready).toBe(false);
});
