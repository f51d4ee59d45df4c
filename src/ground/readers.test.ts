/*
 * Checks that readers drop entries of the wrong kind, and that reading the result again changes
 * nothing.
 */
import { expect, test } from 'vitest';

import { listOf, recordOf, tableFrom, text, type Reader } from './readers';

// In the last row `d` is null, which is no table, so only `a` stays.
test.each<[string, Reader<unknown>, unknown, unknown]>([
  ['a list', listOf(text), ['a', 1], ['a']],
  ['a table', tableFrom(text), { a: 'b', c: 1 }, { a: 'b' }],
  [
    'a record of tables',
    recordOf({ all: tableFrom(tableFrom(text)) }, {}),
    { all: { a: { b: 'c' }, d: null } },
    { all: { a: { b: 'c' } } },
  ],
])('%s can be read again, as a screen does with what another hands it', (_, read, received, kept) => {
  expect(read(received)).toEqual(kept);
  expect(read(read(received))).toEqual(kept);
});
