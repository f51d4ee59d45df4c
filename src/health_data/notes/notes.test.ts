import { expect, test } from 'vitest';

import { startWorld } from '../../../tests/storeWorld';
import { NoteEntry, readNote, UserNote } from './UserNote';
import { UserNoteAdapter } from './UserNoteAdapter';

const NOTES = /\/user_notebooks/;

async function signedIn() {
  const world = await startWorld();
  const { uid, profile } = world.server.addPerson();
  const session = await world.signIn(await world.startApp(), profile.mobile);
  return { ...world, uid, session };
}

class HeadText extends NoteEntry {}

test('entries lie in the sections that they name, and a damaged one costs itself', () => {
  const entries = [{ section: 'A' }, { section: 'B', type: 'Head' }, { section: 'A', type: 'toString' }, 'none', { type: 'x' }];
  const note = new UserNote(readNote({ _id: 'n', updated_time: 1.0019, entries })!, {
    session: null!,
    entryClasses: { Head: HeadText },
  });
  expect(note.sections.map(({ name, entries }) => [name, entries.length])).toEqual([
    ['A', 2],
    ['B', 1],
    [undefined, 1],
  ]);
  expect(note.sections[1]!.entries[0]).toBeInstanceOf(HeadText);
  expect([note.at, note.updatedAt]).toEqual([1001, 1001]);
  expect(new UserNote({ _id: 'bare' }, { session: null! }).sections).toEqual([]);
  expect(() => note.loadFromJson({ _id: 'other' })).toThrow('n cannot take in the record other');
});

test('notes are asked for by type and time, and found by any id', async () => {
  const { uid, session, server } = await signedIn();
  const note = { type: 'SleepReport', updated_time: 1000, created_time: 1000 };
  server.notebooks.add(uid, { ...note, _id: 'a/b?c' });
  server.notebooks.add(uid, { ...note, _id: 'old', created_time: 1 });
  server.notebooks.add(uid, { ...note, _id: 'plan', type: 'Plan' });
  const adapter = new UserNoteAdapter(session, { type: 'SleepReport' });

  expect((await adapter.query({ startTime: 1500, order: 'desc' })).map(({ id }) => id)).toEqual(['a/b?c']);
  expect(server.requestsTo('GET', NOTES).at(-1)!.query).toEqual({
    owner: uid,
    reverse: 'true',
    types: 'SleepReport',
    after: '1.5',
  });
  await new UserNoteAdapter(session).query({ startTime: 0 });
  expect(server.requestsTo('GET', NOTES).at(-1)!.query).toEqual({ owner: uid, reverse: 'false', after: '0' });

  expect((await adapter.queryById('a/b?c')).type).toBe('SleepReport');
  const plan = await adapter.queryById('plan');
  expect([adapter.isAdapterRecord(plan), new UserNoteAdapter(session).isAdapterRecord(plan)]).toEqual([false, true]);
  await expect(adapter.queryById('none')).rejects.toMatchObject({ status: 404 });
});
