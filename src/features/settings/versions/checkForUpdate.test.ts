/*
 * Checks which toast checkForUpdate shows for each mix of answers from the update service, the
 * device and the script check. The service is mocked whole, while the host modules are faked below
 * the real code that calls them.
 */
import { expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { KivToast } from '#/components/dialog/KivToast';
import { t } from '#/i18n/i18n';
import { moduleCode } from '#/shell/config';
import { Global } from '#/shell/Global';
import { checkForUpdate } from './checkForUpdate';

/**
 * Hoisted because vi.mock is moved above the imports and its factory needs the function by then.
 */
const runUnifiedUpdateCheck = vi.hoisted(() => vi.fn());
vi.mock('#/features/update/check/unifiedCheck', () => ({ runUnifiedUpdateCheck }));
vi.mock('#/features/miniapp/sdk/miniAppsReady', () => ({ miniAppsReady: async () => {} }));

const latest = { handled: false, alreadyLatest: true };

// Columns: the words of the title, the service's result, hasUpgrade on the device, the expected
// message keys, then the version code of the scripts on offer and the host's code. That code
// defaults to 1 when scripts are given and to 0 otherwise.
it.each([
  ['nothing more after a question', { handled: true }, true, []],
  ['that this is the newest version', latest, false, ['isNewestVersion']],
  ['what only the device knows of', latest, true, ['newVersion']],
  ['which scripts only the device knows of', latest, false, ['newVersion'], '99.1'],
  ['nothing of scripts that run already', latest, false, ['isNewestVersion'], moduleCode],
  ['nothing of an answer that nobody understands', latest, false, ['isNewestVersion'], '99.1', 3],
  ['that the check failed', { handled: false }, false, ['updateCheckFailed']],
] as const)('says %s', async (_, result, hasUpgrade, said, scripts?: string, code: number = scripts ? 1 : 0) => {
  vi.spyOn(console, 'info').mockReturnValue();
  const toast = vi.spyOn(KivToast, 'showString').mockReturnValue();
  const jsonData = JSON.stringify([{ versionCode: scripts }]);
  const checkHotUpdate = async () => ({ code, jsonData });
  const KivUpgradeModule = { hasNewVersion: async () => ({ hasUpgrade }) };
  freshApp({ host: { KivUpgradeModule, KivMainModule: { checkHotUpdate } } });
  Global.isAgreePrivacy = true;
  runUnifiedUpdateCheck.mockResolvedValue(result);
  await checkForUpdate();
  expect(runUnifiedUpdateCheck).toHaveBeenLastCalledWith({ manual: true });
  // Compares the whole list, so a toast too many fails as well; after a handled question there
  // must be none.
  expect(toast.mock.calls.map(([text]) => text)).toEqual(said.map((key) => t(key)));
});
