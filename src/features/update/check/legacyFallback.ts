import { KivLog } from '#/shell/log';
import { dispatch } from '#/shell/store';
import { type LegacyUpdateResult, runLegacyHotUpdateCheck } from './legacyScripts';
import { UpdateFlowCoordinator } from './UpdateFlowCoordinator';

async function offer(manual: boolean): Promise<LegacyUpdateResult> {
  const hasPackage = await dispatch({ type: 'PersonalCenter/hasNewVersion', payload: { limit: false } });
  if (!hasPackage) return runLegacyHotUpdateCheck({ manual });
  KivLog.i('Ostra兜底', '走 KivUpgrade APK 冷更新');
  const answer = await dispatch({ type: 'appUpgrade/checkUpgrade', payload: { fromLegacyFallback: true } });
  if (answer?.legacyApkPresented) return { handled: true, awaitingUser: true };
  KivLog.w('Ostra兜底', 'KivUpgrade 有版本但未展示 APK 弹窗，不占用更新互斥');
  return { handled: false };
}

/**
 * Updates in the host's own ways, for when the update service has nothing to say: a new package, or else new scripts.
 * `nested` runs in the hold of the caller.
 */
export async function runLegacyUpdateFallback({ nested = false, manual = false } = {}): Promise<LegacyUpdateResult> {
  if (!nested && !UpdateFlowCoordinator.tryAcquire('legacy')) {
    KivLog.w('runLegacyUpdateFallback 跳过：已有更新流程进行中');
    return { handled: false };
  }
  const result = await offer(manual).catch((error): LegacyUpdateResult => {
    KivLog.w('runLegacyUpdateFallback 异常', String(error?.message ?? error));
    return { handled: false };
  });
  if (result.awaitingUser) UpdateFlowCoordinator.markAwaitingUser();
  else if (!nested) UpdateFlowCoordinator.release();
  return result;
}
