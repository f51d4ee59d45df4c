/*
 * Puts the in-memory databases through the shared trial and compares their answers with the
 * expected ones.
 */
import { expect, test } from 'vitest';

import { databaseAnswers, tryDatabases } from '../../../tests/tryDatabases';
import { memoryDatabases } from './memoryDatabases';

test('databases in memory answer as those of a phone', async () => {
  expect(await tryDatabases(memoryDatabases())).toEqual(databaseAnswers);
});
