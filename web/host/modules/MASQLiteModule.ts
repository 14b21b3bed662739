/*
 * Gives the application SQLite databases by path. openDatabase puts a path into `opened`, and the
 * later queries and changes go through `on`, which refuses paths outside that set, loads the
 * engine and turns failures into code 1. A database therefore has to be opened first, and after
 * releaseDatabase every path is refused until it is opened again.
 */
import type { MASQLiteModule } from '#/host/MASQLiteModule';
import type { NativeResult } from '#/host/resCode';

const opened = new Set<string>();

/** Loads the SQL engine when it is first needed. What goes wrong is the answer. */
async function on<T extends object>(
  dbPath: string,
  work: (engine: typeof import('../sqlite')) => Promise<T>,
): Promise<NativeResult & Partial<T>> {
  if (!opened.has(dbPath)) return { code: 1, message: `${dbPath} is not open` } as NativeResult & Partial<T>;
  try {
    // Awaited inside the try, so that a failed import or a rejected query also ends as an answer
    // with code 1.
    return { code: 0, ...(await work(await import('../sqlite'))) };
  } catch (error) {
    return { code: 1, message: String(error) } as NativeResult & Partial<T>;
  }
}

const exists = async (dbPath: string, sql: string, values: string[]): Promise<boolean> => {
  const found = await on(dbPath, async ({ readDatabase }) => ({
    any: await readDatabase(dbPath, (database) => database.exec(sql, values).length > 0),
  }));
  // A database that isn't open and a query that fails both leave `any` undefined, which counts as
  // not existing.
  return found.any ?? false;
};

export default {
  async openDatabase({ dbPath, version = '0', dbKey }) {
    if (dbKey) return { code: 1, message: 'A browser encrypts no databases' };
    // The path has to be in the set before `on` runs, or `on` would refuse it. A failed opening
    // takes it out again below.
    opened.add(dbPath);
    const result = await on(dbPath, async ({ changeDatabase }) => ({
      dbVersion: await changeDatabase(dbPath, (database) => {
        database.run('CREATE TABLE IF NOT EXISTS tb_dbInfo (version)');
        // Stores the version only while the table is empty: a database created with '1' and opened
        // again with '2' still answers '1'.
        const sql = 'INSERT INTO tb_dbInfo SELECT ? WHERE NOT EXISTS (SELECT * FROM tb_dbInfo)';
        database.run(sql, [version]);
        return String(database.exec('SELECT version FROM tb_dbInfo')[0]?.values[0]?.[0]);
      }),
    }));
    if (result.code !== 0) opened.delete(dbPath);
    return result;
  },
  async releaseDatabase() {
    opened.clear();
  },

  tableExists: ({ dbPath, tableName }) =>
    exists(dbPath, "SELECT 1 FROM sqlite_master WHERE type = 'table' AND name = ?", [tableName]),
  columnExists: ({ dbPath, tableName, columnName }) =>
    exists(dbPath, 'SELECT 1 FROM pragma_table_info(?) WHERE name = ?', [tableName, columnName]),

  executeUpdate: ({ dbPath, sql, argumentList = [] }) =>
    on(dbPath, async ({ changeDatabase }) => {
      await changeDatabase(dbPath, (database) => void database.run(sql, [...argumentList]));
      return {};
    }),
  executeUpdateInTransaction: ({ dbPath, sqlParams }) =>
    on(dbPath, async ({ changeDatabase }) => {
      // The statements share one changeDatabase call, and one that fails throws out of the loop,
      // so those after it don't run.
      await changeDatabase(dbPath, (database) => {
        for (const { sql } of sqlParams) database.run(sql);
      });
      return {};
    }),
  executeQuery: ({ dbPath, sql, argumentList = [] }) =>
    on(dbPath, ({ readDatabase }) =>
      readDatabase(dbPath, (database) => {
        // Rows are collected one by one, so a query without matches answers an empty list.
        const results: Record<string, unknown>[] = [];
        database.each(
          sql,
          [...argumentList],
          (row) => void results.push(row),
          () => undefined,
        );
        return { results };
      }),
    ),
} satisfies MASQLiteModule;
