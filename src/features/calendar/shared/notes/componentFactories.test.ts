import { expect, test, vi } from 'vitest';

import { UserNote } from '../../../../health_data/notes/UserNote';
import { DefaultEntryComponentFactory, DefaultSectionComponentFactory } from './componentFactories';

vi.mock('./ActionCalendarEntry', () => ({ ActionCalendarEntry: () => 'calendar' }));
vi.mock('./HeadTextEntry', () => ({ HeadTextEntry: () => 'head' }));
vi.mock('./NoteColumn', () => ({ NoteColumn: () => 'column' }));

const draws = (text: string) => () => text;
const note = new UserNote({ _id: 'n', type: 'Plan', entries: [{ section: 'header', type: 'X' }] }, { session: null as never });
const drawnBy = (component: unknown) => (component as (() => unknown) | undefined)?.();

/** From the weakest key to the strongest. */
test.each([
  {
    Factory: DefaultEntryComponentFactory,
    part: note.entries[0]!,
    keys: ['*.*.*', 'Plan.*.*', '*.*.X', '*.header.X', 'Plan.*.X', 'Plan.header.X'],
  },
  { Factory: DefaultSectionComponentFactory, part: note.sections[0]!, keys: ['*.*', '*.header', 'Plan.*', 'Plan.header'] },
])('the component with the most fitting key draws a part of a note', ({ Factory, part, keys }) => {
  const found = keys.map((_, index) => {
    const components = Object.fromEntries(keys.slice(0, index + 1).map((key) => [key, draws(key)]));
    return drawnBy(new Factory(components as never).getComponent(note, part as never));
  });
  expect(found).toEqual(keys);
});

test('an entry of a type that nobody knows draws nothing', () => {
  const entries = new DefaultEntryComponentFactory();
  const [strange] = new UserNote({ _id: 'n', entries: [{ type: 'constructor' }] }, { session: null as never }).entries;
  expect(drawnBy(entries.getComponent(note, strange!))).toBeNull();
});
