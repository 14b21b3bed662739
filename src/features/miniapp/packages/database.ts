import { KivMiniAppConsole } from '../sdk/console';
import type { BoundApp, OstraVersion } from '../sdk/services';
import { SQLite } from './SQLite';
import { getSqlParamList, sqlColumns } from './sqlTables';

/** A mini-app or web app as this device knows it. Without a stored status or kind, they are 0. */
export type VersionRecord = OstraVersion;

export const dbPath = '/cache/data/ma_data.db';
const DB_VERSION = 2;

const versionColumns = ['uid', 'version', 'resource_url', 'resource_status', 'application_type'] as const;
const SELECT_VERSIONS =
  'SELECT uid, version, resource_url AS resourceUrl, resource_status AS resourceStatus, application_type AS applicationType FROM ostra_version';

let opening: Promise<void> | undefined;
/** It didn't open. A host that was silent then would only let everybody wait for each question. */
let isClosed = false;
let tellOpened = () => {};
/** Settled once what is installed can be read, or never will be: mini-apps run without it too. */
export const databaseOpened = new Promise<void>((done) => {
  tellOpened = done;
});

/** Opens the mini-apps' database and brings it up to date. Whoever needs it meanwhile waits. Never rejects. */
export function initDatabase(): Promise<void> {
  opening = openDatabase().then(
    () => {
      isClosed = false;
      tellOpened();
    },
    (error) => {
      KivMiniAppConsole.warn('数据库打开失败!', error);
      isClosed = true;
      tellOpened();
    },
  );
  return opening;
}

async function openDatabase(): Promise<void> {
  const result = await SQLite.openDatabase(dbPath);
  if (result.code !== 0) throw new Error(result.message);
  KivMiniAppConsole.log('数据库打开成功:', result);
  await updateDatabase(Number.parseInt(String(result.dbVersion), 10));
  await initTable();
}

async function updateDatabase(version: number): Promise<void> {
  if (!(version < DB_VERSION)) {
    KivMiniAppConsole.log('数据库无需更新');
    return;
  }
  const dropped = await SQLite.executeUpdate(dbPath, 'DROP TABLE IF EXISTS ma_application');
  if (dropped.code === 0) await updateDbVersion();
  else KivMiniAppConsole.warn('数据库升级失败:', dropped);
}

async function updateDbVersion(): Promise<void> {
  const result = await SQLite.executeUpdate(dbPath, `UPDATE tb_dbInfo SET version = ${DB_VERSION}`);
  if (result.code === 0) KivMiniAppConsole.log('数据库版本号更新成功，最新版本号:', DB_VERSION);
  else KivMiniAppConsole.warn('数据库版本号更新失败:', result);
}

async function initTable(): Promise<void> {
  KivMiniAppConsole.log('开始创建表格');
  for (const [index, [table, columns]] of Object.entries(sqlColumns).entries()) {
    if (!(await SQLite.tableExists(dbPath, table)))
      await SQLite.executeUpdate(dbPath, `CREATE table IF NOT EXISTS ${table} (${columns.join(',')})`);
    KivMiniAppConsole.log('创建表格结束:', index);
  }
  KivMiniAppConsole.log('创建表格完成');
}

async function isOpen(): Promise<boolean> {
  await opening;
  return !isClosed;
}

/** Runs a statement; tells whether it did. */
async function change(failure: string, sql: string, values: readonly unknown[] = []): Promise<boolean> {
  if (!(await isOpen())) return false;
  const result = await SQLite.executeUpdate(dbPath, sql, values.map(String));
  if (result.code !== 0) KivMiniAppConsole.warn(failure, result);
  return result.code === 0;
}

/** The rows that a query finds; nothing when they can't be read. */
async function read<Row>(failure: string, sql: string, values?: readonly string[]): Promise<Row[] | undefined> {
  if (!(await isOpen())) return undefined;
  const result = await SQLite.executeQuery<Row>(dbPath, sql, values);
  if (result.code === 0) return result.results ?? [];
  KivMiniAppConsole.warn(failure, result);
  return undefined;
}

/** Keeps a text for a mini-app, which alone can read it. */
export const saveLocalValue = (uid: string, key: string, value: unknown): Promise<boolean> =>
  change('保存值失败:', 'INSERT OR REPLACE INTO ma_local_value (ma_uuid,key,value) VALUES (?,?,?)', [uid, key, value]);

export async function getLocalValue(uid: string, key: string): Promise<string | undefined> {
  const sql = 'SELECT value FROM ma_local_value WHERE ma_uuid = ? AND key = ?';
  const rows = await read<{ value: string }>('获取值失败:', sql, [String(uid), String(key)]);
  return rows?.[0]?.value;
}

export const deleteLocalValue = (uid: string, key: string): Promise<boolean> =>
  change('删除值失败:', 'DELETE FROM ma_local_value WHERE ma_uuid = ? AND key = ?', [uid, key]);

export const deleteAllLocalValue = (uid: string): Promise<boolean> =>
  change('删除全部值失败:', 'DELETE FROM ma_local_value WHERE ma_uuid = ?', [uid]);

/** Writes all rows or none. */
async function saveVersions(statements: { sql: string }[]): Promise<boolean> {
  if (!(await isOpen())) return false;
  const result = await SQLite.executeUpdateInTransaction(dbPath, statements);
  if (result.code !== 0) KivMiniAppConsole.warn('存储轻应用版本号失败:', result);
  return result.code === 0;
}

export const saveOstraVersionInfo = (record: VersionRecord): Promise<boolean> => {
  const fields = ['uid', 'version', 'resourceUrl', 'resourceStatus', 'applicationType'] as const;
  return saveVersions(getSqlParamList([record], fields, versionColumns, 'ostra_version'));
};

export const saveOstraVersion = (apps: readonly BoundApp[]): Promise<boolean> => {
  KivMiniAppConsole.log('保存版本号：', apps);
  const fields = ['uid', 'updateVersion', 'updateResourceUrl', 'updateResourceStatus', 'type'] as const;
  return saveVersions(getSqlParamList(apps, fields, versionColumns, 'ostra_version'));
};

const translateDbVersionToInfo = (row: VersionRecord): VersionRecord => ({
  ...row,
  resourceStatus: Number(row.resourceStatus),
  applicationType: Number(row.applicationType),
});

/** The version that this device has of an app. */
export async function getLocalVersion(uid: string): Promise<VersionRecord | undefined> {
  const rows = await read<VersionRecord>('获取本地轻应用版本号失败:', `${SELECT_VERSIONS} WHERE uid = ?`, [uid]);
  return rows?.[0] && translateDbVersionToInfo(rows[0]);
}

/** All rows as they are stored; nothing when they can't be read. */
export const getAllLocalVersion = (): Promise<VersionRecord[] | undefined> =>
  read('获取本地所有的轻应用版本号失败:', SELECT_VERSIONS);
