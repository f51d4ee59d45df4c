import type { Databases } from '../src/platform/databases';

/** Asks a phone's databases for all they can do. Runs in the page, too, so it uses nothing from outside. */
export async function tryDatabases(databases: Databases) {
  const first = await databases.open('notes');
  await first.run('CREATE TABLE IF NOT EXISTS notes (id INTEGER PRIMARY KEY, text VARCHAR)');
  await first.runTogether([
    ['INSERT INTO notes VALUES (?, ?)', [1, "Robert'); DROP TABLE notes;--"]],
    ['INSERT INTO notes VALUES (?, ?)', [2, null]],
  ]);
  const broken = first.runTogether([
    ['UPDATE notes SET text = ?', ['lost']],
    ['INSERT INTO notes VALUES (?, ?)', [2, 'a number twice']],
  ]);
  // Asked for in the middle of the transaction, and no part of it.
  const meanwhile = first.run('INSERT INTO notes VALUES (?, ?)', [3, '三']);
  const wasUndone = await broken.then(
    () => false,
    () => true,
  );
  await meanwhile;
  await first.close();
  const failsWhenClosed = await first.run('SELECT * FROM notes').then(
    () => false,
    () => true,
  );

  const second = await databases.open('notes');
  const rows = await second.run('SELECT * FROM notes WHERE id < ? ORDER BY id', [9]);
  await second.close();
  await databases.delete('notes');
  const third = await databases.open('notes');
  const tables = await third.run('SELECT name FROM sqlite_master');
  return { wasUndone, failsWhenClosed, rows, tables };
}

export const databaseAnswers = {
  wasUndone: true,
  failsWhenClosed: true,
  rows: [
    { id: 1, text: "Robert'); DROP TABLE notes;--" },
    { id: 2, text: null },
    { id: 3, text: '三' },
  ],
  tables: [],
};
