/*
 * Runs the database module against a working SQL engine behind the host that freshApp sets up, so
 * statements, keys and transactions are put to the test and not just the calls. Tests write
 * through the module's own functions and read back the same way, using raw statements only to set
 * up a state. The module remembers between tests whether it is open, and for that reason each test
 * opens it anew before it starts.
 */
import { readFile } from 'node:fs/promises';
import { beforeEach, expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { sqliteHost } from '#/host/MASQLiteModule';
import * as database from './database';

const { dbPath } = database;
const run = (sql: string) => sqliteHost().executeUpdate({ dbPath, sql });
/**
 * The quote in the address checks the quoting of generated statements: /a's.zip has to be written
 * as '/a''s.zip' and come back unchanged.
 */
const row = (uid: string, version: string) => ({
  uid,
  version,
  resourceUrl: `/${uid}'s.zip`,
  resourceStatus: 1,
  applicationType: 0,
});
const bound = (uid: string, updateResourceStatus = 1) => ({
  uid,
  needUpdate: true,
  type: 1,
  updateVersion: '3',
  updateResourceUrl: '/page',
  updateResourceStatus,
});

beforeEach(async () => {
  vi.spyOn(console, 'warn').mockReturnValue();
  // The SQL engine lies among the packages.
  vi.stubGlobal('fetch', async (url: string) => new Response(await readFile(`.${url}`)));
  freshApp();
  await database.initDatabase();
  // The tables have to exist before they can be emptied, and opening is what creates them.
  for (const table of ['ma_local_value', 'ostra_version']) await run(`DELETE FROM ${table}`);
});

it('keeps the values of each mini-app apart, whatever they say', async () => {
  // Values are bound to placeholders, so this stays plain text. Pasted into the statement, its
  // quote would end the literal and the rest would run.
  const evil = "x'); DROP TABLE ma_local_value; --";
  expect(await database.saveLocalValue('a', evil, evil)).toBe(true);
  await database.saveLocalValue('a', 'count', 4);
  // App and key together are the primary key, so this replaces the 4. Values are bound as strings,
  // which is why 5 comes back as '5'.
  await database.saveLocalValue('a', 'count', 5);
  await database.saveLocalValue('b', 'count', true);
  expect(await database.getLocalValue('a', evil)).toBe(evil);
  expect(await database.getLocalValue('a', 'count')).toBe('5');
  await database.deleteLocalValue('a', 'count');
  expect(await database.getLocalValue('a', 'count')).toBeUndefined();
  await database.deleteAllLocalValue('a');
  expect(await database.getLocalValue('a', evil)).toBeUndefined();
  expect(await database.getLocalValue('b', 'count')).toBe('true');
});

it('knows one version of each app, and writes several together or not at all', async () => {
  await database.saveOstraVersionInfo(row('a', '1.0.0'));
  await database.saveOstraVersionInfo(row('a', '1.0.1'));
  // NaN is written without quotes, and SQL takes it for an unknown column. That statement fails,
  // and the transaction takes the valid row of b back with it.
  expect(await database.saveOstraVersion([bound('b'), bound('c', Number.NaN)])).toBe(false);
  expect(await database.getAllLocalVersion()).toEqual([row('a', '1.0.1')]);
  expect(await database.saveOstraVersion([bound('b'), bound('a', 2)])).toBe(true);
  expect(await database.getLocalVersion('a')).toMatchObject({ version: '3', resourceStatus: 2, applicationType: 1 });
  expect(await database.getLocalVersion('none')).toBeUndefined();
  await database.saveOstraVersionInfo({ uid: 'd', version: '1', resourceUrl: '' } as database.VersionRecord);
  expect(await database.getLocalVersion('d')).toMatchObject({ resourceStatus: 0, applicationType: 0 });
});

it.each([
  ['1', '2', false],
  ['3', '3', true],
])('brings a database of version %s up to date', async (version, after, keepsOldTable) => {
  await run('CREATE TABLE IF NOT EXISTS ma_application (uid)');
  await run(`UPDATE tb_dbInfo SET version = '${version}'`);
  await database.saveLocalValue('a', 'key', 'kept');
  // Version 1 is below 2, so the old table is dropped and 2 is stored. Version 3 isn't, so nothing
  // changes.
  await database.initDatabase();
  expect(await sqliteHost().openDatabase({ dbPath })).toMatchObject({ dbVersion: after });
  expect(await sqliteHost().tableExists({ dbPath, tableName: 'ma_application' })).toBe(keepsOldTable);
  expect(await database.getLocalValue('a', 'key')).toBe('kept');
});

it.each([
  ['refuses', async () => ({ code: 1 })],
  ['stays silent', () => new Promise(() => {})],
])('goes on without a database when the host %s, and asks no more', async (_, openDatabase) => {
  const silent = vi.fn(() => new Promise(() => {}));
  freshApp({ host: { MASQLiteModule: { openDatabase, executeUpdate: silent, executeQuery: silent } } });
  vi.useFakeTimers();
  const opened = database.initDatabase();
  // The fake clock has to be in place before opening starts. If the wait for a silent host didn't
  // end within these ten seconds, the next line would hang.
  await vi.advanceTimersByTimeAsync(10_000);
  await opened;
  vi.useRealTimers();
  expect(await database.saveLocalValue('a', 'b', 'c')).toBe(false);
  expect(await database.getLocalValue('a', 'b')).toBeUndefined();
  expect(await database.getAllLocalVersion()).toBeUndefined();
  expect(silent).not.toHaveBeenCalled();
  // The closed state belongs to the module and outlives this test; only a successful opening
  // clears it.
  freshApp();
  await database.initDatabase();
});
