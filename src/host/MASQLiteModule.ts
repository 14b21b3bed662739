import { hostService } from './hostService';
import type { NativeResult } from './resCode';

/** What may stand for a placeholder of a statement. */
export type SqlValue = string | number | null;

interface Statement {
  dbPath: string;
  sql: string;
  /** For the placeholders, in order. */
  argumentList?: readonly SqlValue[];
}

export interface MASQLiteModule {
  /** `dbVersion`: the version that the database's own table `tb_dbInfo` holds. */
  openDatabase(database: {
    dbPath: string;
    version?: string;
    dbKey?: string;
  }): Promise<NativeResult & { dbVersion?: string | number }>;
  /** Closes the open database. */
  releaseDatabase(): Promise<unknown>;
  tableExists(table: { dbPath: string; tableName: string }): Promise<unknown>;
  columnExists(column: { dbPath: string; tableName: string; columnName: string }): Promise<unknown>;
  executeUpdate(statement: Statement): Promise<NativeResult>;
  /** All of the statements, or none. */
  executeUpdateInTransaction(statements: {
    dbPath: string;
    sqlParams: ReadonlyArray<{ sql: string }>;
    argumentList?: readonly SqlValue[];
  }): Promise<NativeResult>;
  executeQuery(statement: Statement): Promise<NativeResult & { results?: Record<string, unknown>[] }>;
}

/** The host's SQL databases. */
export const sqliteHost = () => hostService<MASQLiteModule>('MASQLiteModule') as MASQLiteModule;
