import initSql, { type Database, type SqlValue, type Statement } from 'sql.js';

import type { AndroidPhone } from './AndroidPhone';

const sql = await initSql();

/** Databases are kept in memory, for as long as they are open. */
export function sqliteModule({ engine: { promising } }: AndroidPhone) {
  class NativeStatement {
    statement!: Statement;
    runAsync = promising((_database: unknown, values: Record<number, SqlValue>) => {
      this.statement.bind(Object.values(values));
      return { firstRowValues: this.statement.step() ? this.statement.get() : [] };
    });
    getAllAsync = promising(() => {
      const rows = [];
      while (this.statement.step()) rows.push(this.statement.get());
      return rows;
    });
    getColumnNamesAsync = promising(() => this.statement.getColumnNames());
    finalizeAsync = promising(() => this.statement.free());
  }

  class NativeDatabase {
    private database!: Database;
    initAsync = promising(() => void (this.database = new sql.Database()));
    execAsync = promising((text: string) => void this.database.exec(text));
    prepareAsync = promising(
      (prepared: NativeStatement, text: string) => void (prepared.statement = this.database.prepare(text)),
    );
    closeAsync = promising(() => this.database.close());
  }

  return {
    defaultDatabaseDirectory: '/databases',
    ensureDatabasePathExistsAsync: promising(() => {}),
    NativeDatabase,
    NativeStatement,
  };
}
