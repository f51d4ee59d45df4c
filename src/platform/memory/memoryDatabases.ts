/*
 * Runs SQL in memory through sql.js, which loads at the first `open`. Databases are kept by name,
 * while each `open` gives a handle with its own open state.
 */
import type { Database } from 'sql.js';

import type { Databases, SqlStatement } from '../databases';

/** Closed databases keep what is in them. */
export function memoryDatabases(): Databases {
  const kept = new Map<string, Database>();

  return {
    async open(name) {
      const { default: initSqlJs } = await import('sql.js');
      const engine = await initSqlJs();
      // Nothing is awaited between this look and the `set`, so two openings at the same time share
      // one database.
      const database = kept.get(name) ?? new engine.Database();
      kept.set(name, database);
      let isOpen = true;

      function run<Row>(...[text, values]: SqlStatement) {
        if (!isOpen) throw new Error('The database is closed');
        const statement = database.prepare(text, values);
        const rows = [];
        while (statement.step()) rows.push(statement.getAsObject() as Row);
        statement.free();
        return rows;
      }

      return {
        run: async <Row>(...statement: SqlStatement) => run<Row>(...statement),
        async runTogether(statements) {
          // No step here awaits, so no other statement can slip in between BEGIN and COMMIT.
          run('BEGIN');
          try {
            statements.forEach((statement) => run(...statement));
            run('COMMIT');
          } catch (error) {
            run('ROLLBACK');
            throw error;
          }
        },
        // Shuts this handle alone; another one to the same name still works.
        close: async () => void (isOpen = false),
      };
    },

    delete: async (name) => void kept.delete(name),
  };
}
