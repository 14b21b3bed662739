import { expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { KivToast } from '#/components/dialog/KivToast';
import { t } from '#/i18n/i18n';
import { Global } from '#/shell/Global';
import { checkForUpdate } from './checkForUpdate';

const runUnifiedUpdateCheck = vi.hoisted(() => vi.fn());
vi.mock('#/features/update/check/unifiedCheck', () => ({ runUnifiedUpdateCheck }));
vi.mock('#/features/miniapp/shared/sdk/miniAppsReady', () => ({ miniAppsReady: async () => {} }));

const latest = { handled: false, alreadyLatest: true };

it.each([
  ['nothing more after a question', { handled: true }, true, []],
  ['that this is the newest version', latest, false, ['isNewestVersion']],
  ['what only the device knows of', latest, true, ['newVersion']],
  ['that the check failed', { handled: false }, false, ['updateCheckFailed']],
] as const)('says %s', async (_, result, hasUpgrade, said) => {
  vi.spyOn(console, 'info').mockReturnValue();
  const toast = vi.spyOn(KivToast, 'showString').mockReturnValue();
  freshApp({ host: { KivUpgradeModule: { hasNewVersion: async () => ({ hasUpgrade }) } } });
  Global.isAgreePrivacy = true;
  runUnifiedUpdateCheck.mockResolvedValue(result);
  await checkForUpdate();
  expect(runUnifiedUpdateCheck).toHaveBeenLastCalledWith({ manual: true });
  expect(toast.mock.calls.map(([text]) => text)).toEqual(said.map((key) => t(key)));
});
