import { expect, it } from 'vitest';
import { onSystem } from '#/../tests/onSystem';

it('lets a mini-app open that somebody asks for before the login has started them', async () => {
  const { freshApp, miniAppsReady, getLocalVersion } = await onSystem('android', async () => ({
    ...(await import('#/../tests/freshApp')),
    ...(await import('./miniAppsReady')),
    ...(await import('../packages/database')),
  }));
  const row = { uid: 'a', version: '1.2', resourceUrl: '', resourceStatus: 1, applicationType: 0 };
  let isOpen = false;
  const MASQLiteModule = {
    async openDatabase() {
      isOpen = true;
      return { code: 0, dbVersion: '2' };
    },
    tableExists: async () => true,
    executeQuery: async () => (isOpen ? { code: 0, results: [row] } : { code: 1 }),
  };
  // The platform's answer isn't waited for.
  const never = () => new Promise<object>(() => {});
  freshApp({ host: { MASQLiteModule }, answers: { 'ostra.consume.checkClientBindAndUpdate': never } });
  await miniAppsReady();
  expect(await getLocalVersion('a')).toEqual(row);
});
