import type { Databases, SqlDatabase } from './databases';
import { loadPart } from './loadPart';

const loadEngine = () => loadPart(() => import('expo-sqlite'));

export const sqliteDatabases: Databases = {
  async open(name) {
    const { openDatabaseAsync } = await loadEngine();
    const database = await openDatabaseAsync(name);

    // What ran between the statements of a transaction would become part of it.
    let last: Promise<unknown> = Promise.resolve();
    function inTurn<Result>(work: () => Promise<Result>) {
      const result = last.then(work);
      last = result.catch(() => {});
      return result;
    }

    return {
      run: <Row>(text: string, values = []) => inTurn(() => database.getAllAsync<Row>(text, values)),
      runTogether: (statements) =>
        inTurn(() =>
          database.withTransactionAsync(async () => {
            for (const [text, values = []] of statements) await database.runAsync(text, values);
          }),
        ),
      close: () => inTurn(() => database.closeAsync()),
    } satisfies SqlDatabase;
  },

  delete: async (name) => (await loadEngine()).deleteDatabaseAsync(name),
};
