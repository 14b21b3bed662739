/*
 * Checks both ways of asking the platform for updates, with its answers and the host faked through
 * freshApp. For a single app, the helper collects the callbacks that ran and the request that was
 * sent, so that each case is one comparison. For all installed apps together, the test follows the
 * stored rows into the request and the answer back into the database. Global is shared and changed
 * by tests, so it is put back before each of them.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { Global } from '../sdk/Global';
import type { VersionRecord } from './database';
import { checkAppUpdateAndBind, checkUpdateOnAppStart } from './versionCheck';

/**
 * A copy from before any test replaces something in Global.
 */
const before = { ...Global };
const target = { uid: 'a', version: '2', resourceUrl: '/a.zip', resourceStatus: 1, applicationType: 0 };

beforeEach(() => {
  for (const level of ['log', 'warn', 'error'] as const) vi.spyOn(console, level).mockReturnValue();
  Object.assign(Global, before, { clientUid: 'client', getPin: () => ' ' });
});

/** Checks one app and tells which callbacks ran, with what. */
async function check(answer: object | (() => never), maInfo?: object) {
  const app = freshApp({ answers: { 'ostra.consume.checkAppUpdate': answer, 'ostra.consume.recordLogs': {} } });
  // Every callback adds an entry, so a second one, or the same one twice, makes the list too long
  // and the case fails.
  const ran: unknown[] = [];
  await checkUpdateOnAppStart({
    uid: 'a',
    maInfo: maInfo as Partial<VersionRecord>,
    appOfflineCallback: () => ran.push('offline'),
    appNeedUpdateCallback: (version) => ran.push(version),
    appNoUpdateCallback: () => ran.push('current'),
    failCallback: (error) => ran.push(String(error)),
  });
  const asked = app.calls.find(({ functionId }) => functionId === 'ostra.consume.checkAppUpdate');
  return { ran, asked: asked?.params };
}

// A missing binding outweighs needUpdate, and an empty answer counts as offline. An update without
// its details is a failure, not a callback with undefined. A refusal passes on its message if it
// has one.
it.each([
  ['offline, whatever else it says', { data: { binding: false, needUpdate: true, result: target } }, ['offline']],
  ['offline when it says nothing', {}, ['offline']],
  ['new', { data: { binding: true, needUpdate: true, result: target } }, [target]],
  ['new without saying what', { data: { binding: true, needUpdate: true } }, ['Error: 检查版本失败']],
  ['current', { data: { binding: true, needUpdate: false } }, ['current']],
  ['refused', { success: false, message: '停用' }, ['Error: 停用']],
  ['refused without a reason', { success: false, message: '' }, ['Error: 检查版本失败']],
])('tells once that an app is %s', async (_, answer, ran) => {
  expect((await check(answer)).ran).toEqual(ran);
});

// The status is sent as a number: '2' becomes 2, while 'x' or none at all becomes 1. The version
// and the account are left out when there is none.
it.each([
  [undefined, undefined, { resourceStatus: 1 }],
  [{ version: '1', resourceStatus: '2' }, 'lin', { version: '1', resourceStatus: 2, whiteAccount: 'lin' }],
  [{ version: '1', resourceStatus: 'x' }, '', { version: '1', resourceStatus: 1 }],
])('asks for the update of %o', async (installed, pin, expected) => {
  Global.getPin = () => pin;
  // The empty answer only ends the check; what counts here is the request.
  expect((await check({}, installed)).asked).toEqual({ uid: 'a', clientUid: 'client', ...expected });
});

it('tells what is installed, records new pages at once and new packages once they are there', async () => {
  const rows = [
    { uid: 'a', version: '1', resourceStatus: 2 },
    { uid: 'b', version: '1', resourceStatus: '' },
  ];
  // Type 0 is a package that has to be downloaded and installed first, type 1 a page that needs no
  // files.
  const item = (uid: string, type: number, needUpdate = true) => ({
    uid,
    needUpdate,
    type,
    updateVersion: '2',
    updateResourceUrl: `/${uid}.zip`,
    updateResourceStatus: 1,
  });
  const data = [item('good', 0), item('bad', 0), item('page', 1), item('same', 1, false), item('page2', 1)];
  // One inner list for each transaction, so that it shows which rows were written together and in
  // which order.
  const saved: string[][] = [];
  const ok = async () => ({ code: 0 });
  // Every path exists, so folders count as made and the unpacked page as found. It also makes each
  // package look installed already, which sends it through the backup.
  const there = async () => ({ code: 0, data: { exists: true, isDirectory: true } });
  const app = freshApp({
    host: {
      MASQLiteModule: {
        // This test doesn't open the database. Nothing has marked it as closed either, so queries
        // go straight to this host.
        executeQuery: async () => ({ code: 0, results: rows }),
        async executeUpdateInTransaction({ sqlParams }: { sqlParams: { sql: string }[] }) {
          // Takes the first value of each statement, which is the uid: VALUES ('page','2',… gives
          // page.
          saved.push(sqlParams.map(({ sql }) => /VALUES \('(\w+)'/.exec(sql)?.[1] ?? ''));
          return { code: 0 };
        },
      },
      KivMaNativeApi: {
        fileExistsAtPath: there,
        copyItemAtPath: ok,
        removeItemAtPath: ok,
        moveItemAtPath: ok,
        unZipFile: ok,
        // Only this download fails, so bad must never be recorded.
        downloadFile: async ({ url }: { url: string }) => ({ code: url === '/bad.zip' ? 1 : 0 }),
      },
    },
    answers: { 'ostra.consume.checkClientBindAndUpdate': { data }, 'ostra.consume.recordLogs': {} },
  });
  await checkAppUpdateAndBind();
  expect(app.calls.find(({ functionId }) => functionId.endsWith('BindAndUpdate'))?.params).toEqual({
    clientUid: 'client',
    localAppVersions: [
      { uid: 'a', version: '1', resourceStatus: 2 },
      { uid: 'b', version: '1', resourceStatus: 1 },
    ],
  });
  // The check may be done before the packages are, so this waits for the second transaction.
  await vi.waitFor(() => expect(saved).toHaveLength(2));
  // Both pages share the first transaction, and good follows once it is installed. The app without
  // an update is in neither.
  expect(saved).toEqual([['page', 'page2'], ['good']]);
});
