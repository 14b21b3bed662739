import { KivMiniAppConsole } from '#/features/miniapp/sdk/console';
import {
  CUR_ROLLBACK_ID_STORAGE_KEY,
  HOT_UPDATE_RESOURCE_STATUS_ROLLBACK,
  SDK_UPDATE_ERR_GENERIC,
  SDK_UPDATE_SUCCESS_CODE,
} from './constants';
import { setHotSilentInstallAwaitingRestart } from './flowFlags';
import { doHotRollbackRepointInstall, doHotUpdate } from './hotInstall';
import { clearReportedHotVersion, compareHotVersions } from './hotVersions';
import { keptText } from './keptText';
import { UpdateBridge } from './UpdateBridge';
import type { HotInstallResult, HotUpdateInfo, UpdateResult } from './updateRecords';
import { getUpdateI18nString } from './updateTexts';

type Offer = HotUpdateInfo | null | undefined;
type Version = string | null | undefined;

const { log, error: logError } = KivMiniAppConsole;

/** Whether an offer takes a version back. */
export const isHotRollbackUpdateInfo = (info: Offer): boolean =>
  Number(info?.resourceStatus) === HOT_UPDATE_RESOURCE_STATUS_ROLLBACK;

const isBuiltinRollback = (info: Offer): boolean => isHotRollbackUpdateInfo(info) && info?.rollbackTarget === 'builtin';

/** Whether an offer names all that it takes to follow it. */
export const isActionableHotUpdateInfo = (info: Offer): boolean =>
  isBuiltinRollback(info) || Boolean(info?.version && info.resourceUrl);

/** The last rollback that was carried out. The service doesn't send it again. */
const rollbackId = keptText(CUR_ROLLBACK_ID_STORAGE_KEY);

export async function getCurRollbackId(): Promise<number | null> {
  const id = Number(await rollbackId.read());
  return id > 0 ? id : null;
}

export async function setCurRollbackId(id: number | string): Promise<void> {
  if (Number(id) > 0) await rollbackId.write(String(Number(id)));
}

export const clearCurRollbackId = (): Promise<void> => rollbackId.write('');

export async function persistRollbackIdAfterInstallSuccess(info: Offer): Promise<void> {
  if (isHotRollbackUpdateInfo(info) && info?.rollbackId) await setCurRollbackId(info.rollbackId);
}

/** Whether the scripts of the installation run already, so that there is nothing to take back. */
async function isBuiltinRollbackAlreadySafe(current: Version, info: Offer, moduleKey?: string) {
  if (!isBuiltinRollback(info) || !info?.version || compareHotVersions(current, info.version) >= 0) return false;
  return (await UpdateBridge.hasLocalHotUpdate(moduleKey)) === false;
}

/** Notes a rollback as carried out that asks for what is the case. */
export async function silentAckBuiltinRollbackIfNeeded(current: Version, info: Offer, moduleKey?: string) {
  if (!(await isBuiltinRollbackAlreadySafe(current, info, moduleKey))) return false;
  await persistRollbackIdAfterInstallSuccess(info);
  log('builtin 回滚静默确认', { current, version: info?.version, rollbackId: info?.rollbackId });
  return true;
}

/** Drops all scripts but those of the installation. */
async function executeBuiltinRollback(moduleKey?: string): Promise<UpdateResult> {
  const failed = (message: string): UpdateResult => ({ success: false, code: SDK_UPDATE_ERR_GENERIC, message });
  try {
    const { code, message } = await UpdateBridge.clearLocalHotUpdate(moduleKey);
    if (code !== 1) return failed(message || getUpdateI18nString('hotUpdateFailed'));
    await clearReportedHotVersion();
    return {
      success: true,
      code: SDK_UPDATE_SUCCESS_CODE,
      message: message || getUpdateI18nString('hotUpdateCompleted'),
    };
  } catch (error) {
    logError('builtin 回滚异常', error);
    return failed((error as Error)?.message || getUpdateI18nString('hotUpdateExecuteFailed'));
  }
}

function install(info: HotUpdateInfo, moduleKey: string, current: Version): Promise<HotInstallResult> {
  if (isBuiltinRollback(info)) return executeBuiltinRollback(moduleKey);
  const { version, rollbackTarget } = info;
  if (!isHotRollbackUpdateInfo(info) || rollbackTarget !== 'hot')
    return doHotUpdate(info, moduleKey, { curHotVersion: current });
  const isAhead = typeof current === 'string' && Boolean(version) && compareHotVersions(current, version) < 0;
  log(isAhead ? '热更回滚：首次承压，走正向安装' : '热更回滚：B 上重装', { current, version });
  return isAhead
    ? doHotUpdate(info, moduleKey, { curHotVersion: current })
    : doHotRollbackRepointInstall(info, moduleKey, current);
}

/** Takes the scripts back to where an offer says. */
export async function doRollback(info: HotUpdateInfo, moduleKey: string, current?: Version): Promise<HotInstallResult> {
  const result = await install(info, moduleKey, current);
  // What the host still downloads may be the very scripts that are withdrawn: the service has to ask again.
  if (!result.success || result.alreadyInQueue) return result;
  // What was withdrawn goes on running until the next start.
  if (isBuiltinRollback(info)) setHotSilentInstallAwaitingRestart(info.version, true);
  await persistRollbackIdAfterInstallSuccess(info);
  if (isHotRollbackUpdateInfo(info)) {
    const { rollbackTarget, version } = info;
    log('回滚安装成功', { rollbackTarget, rollbackId: info.rollbackId, version });
  }
  return result;
}

type Sample = Pick<HotUpdateInfo, 'rollbackId' | 'updateType'>;

const sample = ({ rollbackId = 1, updateType = 0 }: Sample) => ({
  type: 'resource',
  resourceStatus: HOT_UPDATE_RESOURCE_STATUS_ROLLBACK,
  rollbackId,
  updateType,
});

/** Offers to try with. */
export const buildHotRollbackMock = ({
  version,
  resourceUrl,
  updatePrompt,
  ...given
}: Sample & Pick<HotUpdateInfo, 'version' | 'resourceUrl' | 'updatePrompt'>): HotUpdateInfo => ({
  ...sample(given),
  rollbackTarget: 'hot',
  version,
  resourceUrl,
  ...(updatePrompt && { updatePrompt }),
});

export const buildBuiltinRollbackMock = (given: Sample = {}): HotUpdateInfo => ({
  ...sample(given),
  rollbackTarget: 'builtin',
});
