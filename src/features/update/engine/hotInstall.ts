import { isSafeAddress } from '#/features/miniapp/packages/safeAddress';
import { KivMiniAppConsole } from '#/features/miniapp/sdk/console';
import type { NativeHotResult } from '#/host/updateModules';
import { isIOS } from '#/shell/platform';
import {
  EMPTY_NORMALIZED_HOT_UPGRADE_INFO,
  NATIVE_HOT_INSTALL_QUEUE_CODE,
  SDK_UPDATE_ERR_GENERIC,
  SDK_UPDATE_ERR_INVALID_PARAM,
  SDK_UPDATE_SUCCESS_CODE,
} from './constants';
import { clearHotDownloadPending, setHotDownloadPending, setHotSilentInstallAwaitingRestart } from './flowFlags';
import { compareHotVersions, persistReportedHotVersionAfterInstall } from './hotVersions';
import { installScriptsOnIos } from './iosHotInstall';
import { reasonOf } from './reasonOf';
import { buildHotUpdateInfoForNative } from './scriptPackage';
import { UpdateBridge } from './UpdateBridge';
import type { HotInstallResult, HotUpdateInfo } from './updateRecords';
import { getUpdateI18nString } from './updateTexts';

export { runHotUpdateRelaunchAfterApply } from './relaunch';

type Version = string | null | undefined;

const { log, warn, error: logError } = KivMiniAppConsole;
const { installedOrQueued, alreadyInQueue, alreadySatisfied } = NATIVE_HOT_INSTALL_QUEUE_CODE;

const refused = (code: number, message?: string): HotInstallResult => ({ success: false, code, message });

/** What the host's answer means. */
function mapNativeHotInstallResult(
  answer: Partial<NativeHotResult> | null | undefined,
  context: object,
): HotInstallResult {
  const { code, message } = answer ?? {};
  const done = { success: true, code: SDK_UPDATE_SUCCESS_CODE };
  const details = { nativeCode: code, nativeMessage: message, ...context };
  switch (code) {
    case installedOrQueued:
      return { ...done, message: message || getUpdateI18nString('hotUpdateCompleted') };
    case alreadyInQueue:
      warn('[更新] 热更原生 alreadyInQueue：同插件下载已在队列，等待在途任务结束', details);
      return { ...done, alreadyInQueue: true, message: message || getUpdateI18nString('hotUpdateCompleted') };
    case alreadySatisfied:
      log('[更新] 热更原生 alreadySatisfied：本地版本已满足，本次未重复下载', details);
      return { ...done, alreadySatisfied: true, message: message || getUpdateI18nString('noUpdateNeeded') };
    default:
      return refused(
        (typeof code === 'number' && code) || SDK_UPDATE_ERR_GENERIC,
        message || getUpdateI18nString('hotUpdateFailed'),
      );
  }
}

const shouldMarkAwaitingRestartAfterAlreadySatisfied = (current: Version, target: Version): boolean =>
  Boolean(target) && compareHotVersions(current, target) < 0;

export const reportHotUpdateInstallFailure = (scene: string, result: HotInstallResult, context: object = {}): void =>
  logError('热更安装失败', { scene, code: result.code, nativeMessage: result.message, ...context });

interface Installation {
  scene: 'doHotUpdate' | 'doHotRollbackRepointInstall';
  info: HotUpdateInfo;
  moduleKey: string;
  curHotVersion: Version;
}

/** Notes for later checks what an installation has come to. */
async function noteOutcome(result: HotInstallResult, { scene, info, moduleKey, curHotVersion }: Installation) {
  const { version, rollbackId } = info;
  const isBack = scene === 'doHotRollbackRepointInstall';
  if (!result.success) {
    const failure = isBack ? '热更回滚重装失败' : '热更失败';
    logError(failure, { version, rollbackId, code: result.code, message: result.message });
  } else if (result.alreadyInQueue) {
    setHotDownloadPending(version, info.moduleCode || moduleKey, isBack);
  } else if (result.alreadySatisfied) {
    if (isBack || shouldMarkAwaitingRestartAfterAlreadySatisfied(curHotVersion, version))
      setHotSilentInstallAwaitingRestart(version, isBack);
    clearHotDownloadPending('already_satisfied');
  } else {
    // Also when the caller asks for the restart itself: its question may still wait for the end of a sale.
    clearHotDownloadPending('install_success');
    setHotSilentInstallAwaitingRestart(version, isBack);
    await persistReportedHotVersionAfterInstall(version);
  }
}

async function installByHost({ scene, info, moduleKey }: Installation): Promise<HotInstallResult> {
  const offer = buildHotUpdateInfoForNative(info, moduleKey);
  const { version, rollbackId, moduleCode, resourceUrl } = offer;
  const context = { scene, version, rollbackId, moduleCode };
  log('[更新] 热更安装', { ...context, hasResourceUrl: Boolean(resourceUrl) });
  const normalized = await UpdateBridge.normalizeUpgradeInfo(JSON.stringify(offer));
  if (!normalized || normalized === EMPTY_NORMALIZED_HOT_UPGRADE_INFO) {
    warn('[更新] 热更信息归一化后为空', context);
    return refused(SDK_UPDATE_ERR_GENERIC, getUpdateI18nString('noHotUpdateAvailable'));
  }
  const install = scene === 'doHotUpdate' ? 'downloadAndInstall' : 'downloadAndInstallRollback';
  return mapNativeHotInstallResult(await UpdateBridge[install](normalized), context);
}

async function run(installation: Installation): Promise<HotInstallResult> {
  const { info, moduleKey } = installation;
  if (!info) return refused(SDK_UPDATE_ERR_INVALID_PARAM, getUpdateI18nString('paramHotUpdateInvalid'));
  if (!UpdateBridge.isSupported())
    return refused(SDK_UPDATE_ERR_GENERIC, getUpdateI18nString('hotUpdateBridgeUnavailable'));
  if (info.resourceUrl && !isSafeAddress(info.resourceUrl)) {
    logError('[更新] 热更包地址不安全', { version: info.version });
    return refused(SDK_UPDATE_ERR_GENERIC, getUpdateI18nString('hotUpdateFailed'));
  }
  try {
    const result = await (isIOS ? installScriptsOnIos(info, moduleKey) : installByHost(installation));
    await noteOutcome(result, installation);
    return result;
  } catch (error) {
    logError('[更新] 热更执行异常', error);
    return refused(SDK_UPDATE_ERR_GENERIC, reasonOf(error) ?? getUpdateI18nString('hotUpdateExecuteFailed'));
  }
}

/** Installs newer scripts, which run after the next start. */
export const doHotUpdate = (
  info: HotUpdateInfo,
  moduleKey: string,
  { curHotVersion }: { curHotVersion?: Version } = {},
): Promise<HotInstallResult> => run({ scene: 'doHotUpdate', info, moduleKey, curHotVersion });

/** Installs scripts that are older than the present ones, or the same again. */
export const doHotRollbackRepointInstall = (
  info: HotUpdateInfo,
  moduleKey: string,
  curHotVersion?: Version,
): Promise<HotInstallResult> => run({ scene: 'doHotRollbackRepointInstall', info, moduleKey, curHotVersion });
