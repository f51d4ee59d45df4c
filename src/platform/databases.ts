export type SqlValue = string | number | null;

/** One statement, with the values for its question marks. */
export type SqlStatement = [text: string, values?: SqlValue[]];

/** Each thing that is asked of it begins when the one before has ended. */
export interface SqlDatabase {
  /** Gives the rows that the statement selects. */
  run<Row = Record<string, SqlValue>>(...statement: SqlStatement): Promise<Row[]>;
  /** Carries out all of them, or, when one fails, none. */
  runTogether(statements: SqlStatement[]): Promise<void>;
  /** What is asked of it afterwards fails. */
  close(): Promise<void>;
}

/** The SQL databases on the phone. Their engine loads when the first one is opened. */
export interface Databases {
  /** Creates it where it is missing. */
  open(name: string): Promise<SqlDatabase>;
  /** Only for one that is closed. */
  delete(name: string): Promise<void>;
}
