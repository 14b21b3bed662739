/*
 * Restarts the application so that installed scripts begin to run: through the bridge on Android,
 * elsewhere through the host's scripts module or, failing that, the framework's own reload. A
 * restart that fails is logged and not passed on to the caller.
 */
import { KivMiniAppConsole } from '#/features/miniapp/sdk/console';
import { getScriptsModule } from '#/host/updateModules';
import { hostModule } from '#/shell/hostModule';
import { isANDROID } from '#/shell/platform';
import { clearHotSilentInstallAwaitingRestart } from './flowFlags';
import { UpdateBridge } from './UpdateBridge';

async function relaunch(): Promise<void> {
  if (isANDROID) return UpdateBridge.restartAndroidAppAfterHotUpdate();
  const host = getScriptsModule();
  if (host?.reloadBundle) return host.reloadBundle();
  // The framework's own, which only test builds have.
  const framework = hostModule<{ reload(): void }>('DevSettings');
  if (framework?.reload) framework.reload();
  else KivMiniAppConsole.warn('[更新] reloadBundle 与开发重载均不可用，下次冷启动生效');
}

/** Starts the application again, with the scripts that were installed. */
export async function runHotUpdateRelaunchAfterApply(): Promise<void> {
  try {
    await relaunch();
  } catch (error) {
    KivMiniAppConsole.error('[更新] 重启应用失败', error);
  }
  // Reached after a failed relaunch as well, because the catch above swallows the error.
  clearHotSilentInstallAwaitingRestart('relaunch');
}
