import { expect, test } from 'vitest';

import { createMemoryPhone } from '../../../platform/memory/memoryPhone';
import { installPhone, phone } from '../../../platform/phone';
import { openSequenceStorage, type SequenceRecord } from './SequenceStorage';

interface Note extends SequenceRecord {
  text?: string;
}

test('records keep their row, whatever stands in them, and a batch is saved whole or not at all', async () => {
  installPhone(createMemoryPhone().phone);
  const open = () => openSequenceStorage<Note>('space', 'notes', phone.databases.open);
  const notes = await open();
  const evil = { id: "1'; DROP TABLE N_space_S_notes;--", seq: 3, text: '"?' };
  await notes.batchSave([{ id: 'a', seq: 1 }, { id: 'b', seq: 2, text: '二' }, evil]);
  await expect(
    notes.batchSave(
      [
        { id: 'c', seq: 4 },
        { id: 'a', seq: 5 },
      ],
      false,
    ),
  ).rejects.toThrow();

  const again = await open();
  expect(await again.find({}, { desc: true })).toEqual([evil, { id: 'b', seq: 2, text: '二' }, { id: 'a', seq: 1 }]);
  const seqs = async (...how: Parameters<typeof again.find>) => (await again.find(...how)).map(({ seq }) => seq);
  expect(await seqs({ seq: { end: 3 } }, { desc: true, limit: 1 })).toEqual([2]);
  expect(await seqs({ seq: { start: 2, end: 3 } })).toEqual([2]);
  expect(await seqs({ seq: 0 })).toEqual([]);
  await again.save({ id: evil.id, seq: 9 });
  expect(await again.find({ id: evil.id })).toEqual([{ id: evil.id, seq: 9 }]);
  await again.remove('a');
  expect(await seqs({}, { desc: false })).toEqual([2, 9]);
});
