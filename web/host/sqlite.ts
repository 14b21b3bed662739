import initSqlJs, { type Database } from 'sql.js';
import wasm from 'sql.js/dist/sql-wasm-browser.wasm?url';
import { fileStore } from './fileStore';

let engine: ReturnType<typeof initSqlJs> | undefined;

async function startEngine() {
  const response = await fetch(wasm);
  if (!response.ok) throw new Error(`${response.status}`);
  return initSqlJs({ wasmBinary: await response.arrayBuffer() });
}

function loadEngine() {
  engine ??= startEngine().catch((error) => {
    engine = undefined;
    throw error;
  });
  return engine;
}

const pathOf = (dbPath: string) => `/selvo${dbPath}`;

/** Works on a database as its file is now: the browser's other tabs use it too. */
export async function readDatabase<T>(dbPath: string, work: (database: Database) => T): Promise<T> {
  const [{ Database }, files] = await Promise.all([loadEngine(), fileStore()]);
  const database = new Database(await files.read(pathOf(dbPath)));
  try {
    return work(database);
  } finally {
    database.close();
  }
}

/** The same for work that changes it. When the work throws, the file stays as it was. */
export async function changeDatabase<T>(dbPath: string, work: (database: Database) => T): Promise<T> {
  const [{ Database }, files] = await Promise.all([loadEngine(), fileStore()]);
  let result: T | undefined;
  await files.update(pathOf(dbPath), (content) => {
    const database = new Database(content);
    try {
      result = work(database);
      return new Uint8Array(database.export());
    } finally {
      database.close();
    }
  });
  return result as T;
}
