/*
 * Plays the iOS installation of scripts through `doHotUpdate` against a host whose storage is a
 * map from paths to contents. Each test calls `start`, which loads the engine for iOS with new
 * key-value storage, and then judges the result by the files that remain and the version that is
 * reported. `refusals` makes single operations of the host fail, so a test can break the
 * installation at a chosen step. The last tests cover the restart that follows an installation.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { onSystem } from '#/../tests/onSystem';

const load = async () => ({
  ...(await import('#/../tests/freshApp')),
  ...(await import('./flowFlags')),
  ...(await import('./hotInstall')),
  ...(await import('./hotVersions')),
});

const folder = '/home/Documents/hotUpdate/Selvo';
/**
 * Maps a path to its content. Folders have no entry of their own: one exists as long as some file
 * lies below it.
 */
const files = new Map<string, string>();
/**
 * Names the operations that must fail, such as `move` with the path it starts from, or `unzip`.
 */
const refusals = new Set<string>();
const ok = { code: 0 };
/**
 * The slash keeps neighbours apart: files in `Selvo.new` don't count as files of `Selvo`.
 */
const under = (path: string) => [...files.keys()].filter((file) => file === path || file.startsWith(`${path}/`));

/** A package is the names of its files; what an unpacked file holds is the address that it came from. */
const packages: Record<string, string> = {
  'https://x/whole': 'Selvo.js Selvo.hbc assets/a.png',
  'https://x/noScript': 'Selvo.hbc assets/a.png',
  'https://x/noPictures': 'Selvo.js',
};

const KivMaNativeApi = {
  rootPath: '/home',
  fileExistsAtPath: async (path: string) => ({ exists: under(path).length > 0, isDirectory: !files.has(path) }),
  createFolderAtPath: async () => ok,
  async removeItemAtPath(path: string) {
    if (refusals.has(`remove ${path}`)) return { code: 9 };
    const found = under(path);
    for (const file of found) files.delete(file);
    // Nothing found answers 4, which the installer has to accept: a first installation has no
    // leftovers to remove.
    return found.length > 0 ? ok : { code: 4 };
  },
  async moveItemAtPath(from: string, to: string) {
    // A move onto something that exists fails, so the installed folder must be out of the way
    // before the new one comes.
    if (refusals.has(`move ${from}`) || under(to).length > 0) return { code: 9 };
    for (const file of under(from)) {
      // `slice` keeps what follows the old folder: moving `Selvo.new` to `Selvo` turns
      // `Selvo.new/assets/a.png` into `Selvo/assets/a.png`.
      files.set(to + file.slice(from.length), files.get(file) ?? '');
      files.delete(file);
    }
    return ok;
  },
  async downloadFile({ url, toPath }: { url: string; toPath: string }) {
    if (!packages[url]) throw new Error('cancelled');
    // The zip holds its own address, by which `unZipFile` finds the names to unpack.
    files.set(toPath, url);
    return ok;
  },
  async unZipFile(zip: string, to: string) {
    const url = files.get(zip) ?? '';
    for (const name of packages[url]?.split(' ') ?? []) files.set(`${to}/${name}`, url);
    // The files are written even when this fails, so the test also sees whether a half-finished
    // folder is cleaned up.
    return refusals.has('unzip') ? { code: 1 } : ok;
  },
  async writeStringToFile(content: string, path: string) {
    files.set(path, content);
    return ok;
  },
  fileToBase64: async (path: string) => ({ code: 0, data: btoa(files.get(path) ?? '') }),
};

const reloadBundle = vi.fn();
const DevSettings = { reload: vi.fn() };
const KivMainModule: { reloadBundle?: () => void } = {};

async function start() {
  const engine = await onSystem('ios', load);
  const kept = new Map<string, string>();
  const KivMiniAppUtil = {
    saveLog() {},
    getLocalValue: async (key: string) => kept.get(key),
    saveLocalValue: async (key: string, value: string) => void kept.set(key, value),
  };
  engine.freshApp({ host: { KivMaNativeApi, KivMiniAppUtil, KivMainModule, DevSettings } });
  return engine;
}

beforeEach(() => {
  for (const level of ['log', 'warn', 'error'] as const) vi.spyOn(console, level).mockReturnValue();
  vi.clearAllMocks();
  KivMainModule.reloadBundle = reloadBundle;
  files.clear();
  refusals.clear();
  files.set(`${folder}/Selvo.js`, 'before');
});

it('puts new scripts in the place of the installed ones, without byte code that may be older', async () => {
  const engine = await start();
  const offer = { version: '2', resourceUrl: 'https://x/whole' };
  expect(await engine.doHotUpdate(offer, 'Selvo')).toMatchObject({ success: true, code: 200 });
  // Comparing the whole map also proves that no zip, `.new` or `.old` folder stays behind.
  expect(Object.fromEntries(files)).toEqual({
    [`${folder}/Selvo.js`]: 'https://x/whole',
    [`${folder}/assets/a.png`]: 'https://x/whole',
    [`${folder}/version.txt`]: '2',
  });
  expect(await engine.getReportedHotVersion()).toBe('2');
});

it.each([
  ['a download that throws', 'cancelled', '', -1],
  ['a package without a script', 'noScript', '', -10],
  ['a package without pictures', 'noPictures', '', -10],
  ['a full storage', 'whole', 'unzip', -10],
  ['leftovers that stay', 'whole', `remove ${folder}.new`, -9],
  ['installed scripts that stay', 'whole', `move ${folder}`, -9],
  ['new scripts that stay where they are', 'whole', `move ${folder}.new`, -10],
])('keeps the installed scripts after %s', async (_, name, refusal, code) => {
  const engine = await start();
  // The empty text of the first rows matches no operation, so there the package itself is the
  // trouble.
  refusals.add(refusal);
  const result = await engine.doHotUpdate({ version: '2', resourceUrl: `https://x/${name}` }, 'Selvo');
  // The rows expect -1 for a failed download, -9 when something old can't be cleared or moved
  // aside, and -10 when the new scripts are incomplete or can't be moved in.
  expect(result).toMatchObject({ success: false, code });
  expect(files.get(`${folder}/Selvo.js`)).toBe('before');
  if (!refusal.startsWith('remove')) expect(files.size).toBe(1);
  expect(await engine.getReportedHotVersion()).toBe('');
});

it('installs only what its maker has published', async () => {
  const engine = await start();
  const offer = { version: '2', resourceUrl: 'https://x/whole' };
  expect((await engine.doHotUpdate({ ...offer, sha256: 'ab'.repeat(32) }, 'Selvo')).success).toBe(false);
  const { createHash } = await import('node:crypto');
  // The digest is taken of the address because that is what the downloaded zip contains. Upper
  // case shows that the spelling of the digest doesn't matter.
  const sha256 = createHash('sha256').update(offer.resourceUrl).digest('hex').toUpperCase();
  expect((await engine.doHotUpdate({ ...offer, sha256 }, 'Selvo')).success).toBe(true);
});

it.each([
  ['the host', () => reloadBundle],
  ['the framework, where the host can’t', () => DevSettings.reload],
  ['nobody, when the host fails', () => reloadBundle.mockRejectedValueOnce(new Error('busy'))],
])('lets %s start the application anew, and waits for no restart afterwards', async (who, reload) => {
  const engine = await start();
  if (who.startsWith('the framework')) KivMainModule.reloadBundle = undefined;
  // Called here and not in the table, so the rejection is prepared for this test alone. Each row
  // yields the function that should be asked.
  const asked = reload();
  engine.setHotSilentInstallAwaitingRestart('2');
  await engine.runHotUpdateRelaunchAfterApply();
  // The sum rules out a second attempt: when the host fails, the framework isn't asked as well.
  expect(reloadBundle.mock.calls.length + DevSettings.reload.mock.calls.length).toBe(1);
  expect(asked).toHaveBeenCalledOnce();
  expect(engine.isHotSilentInstallAwaitingRestart()).toBe(false);
});
