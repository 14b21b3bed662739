import { type SqlValue, sqliteHost } from '#/host/MASQLiteModule';
import type { NativeResult } from '#/host/resCode';
import { KivMiniAppConsole } from '../sdk/console';

/** What a host answers that can't do it, as a result like any other. */
async function attempt<T extends NativeResult>(work: () => Promise<T>): Promise<T | NativeResult> {
  try {
    return (await work()) ?? { code: -1, message: '返回值为空' };
  } catch (error) {
    return { code: -1, message: String(error) };
  }
}

/** The host's SQL databases. Failures are logged and come back as results; bound values are in no log. */
export const SQLite = {
  async openDatabase(
    dbPath: string,
    dbKey?: string,
    version?: string,
  ): Promise<NativeResult & { dbVersion?: unknown }> {
    const result = await attempt(() => sqliteHost().openDatabase({ dbPath, version, ...(dbKey && { dbKey }) }));
    KivMiniAppConsole.log('打开数据库，', result);
    return result;
  },
  releaseDatabase(): void {
    void attempt(async () => {
      await sqliteHost().releaseDatabase();
      return { code: 0 };
    });
  },
  tableExists: async (dbPath: string, tableName: string): Promise<boolean> =>
    Boolean(await sqliteHost().tableExists({ dbPath, tableName })),
  columnExists: async (dbPath: string, tableName: string, columnName: string): Promise<boolean> =>
    Boolean(await sqliteHost().columnExists({ dbPath, tableName, columnName })),
  async alertColumn(dbPath: string, tableName: string, columnName: string, columnType: string): Promise<void> {
    if (await SQLite.columnExists(dbPath, tableName, columnName)) return;
    await SQLite.executeUpdate(dbPath, `ALTER TABLE ${tableName} ADD ${columnName} ${columnType}`);
  },

  async executeUpdate(dbPath: string, sql: string, argumentList: readonly SqlValue[] = []): Promise<NativeResult> {
    const result = await attempt(() => sqliteHost().executeUpdate({ dbPath, sql, argumentList }));
    if (result.code !== 0) KivMiniAppConsole.warn('executeUpdate,失败:', result, sql);
    return result;
  },
  async executeUpdateInTransaction(
    dbPath: string,
    sqlParams: ReadonlyArray<{ sql: string }>,
    argumentList?: readonly SqlValue[],
  ): Promise<NativeResult> {
    const result = await attempt(() => sqliteHost().executeUpdateInTransaction({ dbPath, sqlParams, argumentList }));
    if (result.code !== 0) KivMiniAppConsole.warn('executeUpdateInTransaction,失败:', result, sqlParams);
    return result;
  },
  async executeQuery<Row>(
    dbPath: string,
    sql: string,
    argumentList: readonly SqlValue[] = [],
  ): Promise<NativeResult & { results?: Row[] }> {
    const result = await attempt(() => sqliteHost().executeQuery({ dbPath, sql, argumentList }));
    if (result.code !== 0) KivMiniAppConsole.warn('executeQuery,失败:', result);
    return result as NativeResult & { results?: Row[] };
  },
};
