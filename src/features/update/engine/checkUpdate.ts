import { KivMiniAppConsole } from '#/features/miniapp/sdk/console';
import { Global } from '#/features/miniapp/sdk/Global';
import { checkSdkUpdate } from '#/features/miniapp/sdk/services';
import { isIOS } from '#/shell/platform';
import {
  SDK_UPDATE_CHECK_PLATFORM_ANDROID,
  SDK_UPDATE_CHECK_PLATFORM_IOS,
  SDK_UPDATE_ERR_GENERIC,
  SDK_UPDATE_ERR_INVALID_PARAM,
  SDK_UPDATE_SUCCESS_CODE,
} from './constants';
import { getCurRollbackId, silentAckBuiltinRollbackIfNeeded } from './rollback';
import { reconcilePendingUpdateInstallStats, reportUpdateDispatchEventsIfNeeded } from './statistics';
import { UpdateBridge } from './UpdateBridge';
import type { UpdateCheckData, UpdateCheckParams, UpdateCheckResult } from './updateRecords';
import { getUpdateI18nString } from './updateTexts';

const platform = isIOS ? SDK_UPDATE_CHECK_PLATFORM_IOS : SDK_UPDATE_CHECK_PLATFORM_ANDROID;

/** Nothing was asked, so that other ways to update may be tried. */
const grayUpdateSkippedResult = (): UpdateCheckResult => ({
  success: true,
  code: SDK_UPDATE_SUCCESS_CODE,
  message: getUpdateI18nString('grayUpdateNotIntegrated'),
  grayUpdateSkipped: true,
});

interface CheckAnswer {
  success?: boolean;
  code?: unknown;
  message?: string;
  data?: UpdateCheckData | null;
}

function normalizeCheckUpdateResult(answer?: CheckAnswer | null): UpdateCheckResult {
  const { success, code, message, data } = answer ?? {};
  if (success === true && code === SDK_UPDATE_SUCCESS_CODE) {
    // A service without news may answer no record at all.
    return { success, code, message: message ?? '', data: data ?? {} };
  }
  return {
    success: false,
    code: typeof code === 'number' ? code : SDK_UPDATE_ERR_GENERIC,
    message: message || getUpdateI18nString('checkUpdateFailed'),
  };
}

async function buildVersionOf({ curNativeBuildVersion = 0 }: UpdateCheckParams): Promise<number> {
  if (curNativeBuildVersion > 0) return curNativeBuildVersion;
  try {
    return await UpdateBridge.getNativeBuildVersion();
  } catch (error) {
    KivMiniAppConsole.warn('getNativeBuildVersion 异常', error);
    return 0;
  }
}

/** A rollback to scripts that run already is noted, and offered to nobody. */
async function withoutDoneRollback(
  result: UpdateCheckResult,
  curHotVersion: string,
  bundleModuleName = '',
): Promise<UpdateCheckResult> {
  const { data } = result;
  if (!(await silentAckBuiltinRollbackIfNeeded(curHotVersion, data?.hotUpdateInfo, bundleModuleName))) return result;
  return { ...result, builtinRollbackSilentlyAcked: true, data: { ...data, hotUpdateInfo: null } };
}

async function performSdkUpdateCheck({
  bundleModuleName,
  ...params
}: UpdateCheckParams & { bundleModuleName?: string }): Promise<UpdateCheckResult> {
  const curNativeBuildVersion = await buildVersionOf(params);
  if (!curNativeBuildVersion) {
    KivMiniAppConsole.warn('curNativeBuildVersion 无效，跳过灰度更新检查');
    return grayUpdateSkippedResult();
  }
  const { curHotVersion, clientType, vexaPin, vexaErp, kivPin } = params;
  const answer = await checkSdkUpdate({
    curNativeBuildVersion,
    curHotVersion,
    clientType,
    platform,
    vexaPin: vexaPin || Global.getPin?.() || undefined,
    vexaErp: vexaErp || undefined,
    kivPin: kivPin || undefined,
    curRollbackId: (await getCurRollbackId()) ?? undefined,
  });
  const result = await withoutDoneRollback(
    normalizeCheckUpdateResult(answer as CheckAnswer),
    curHotVersion,
    bundleModuleName,
  );
  reportUpdateDispatchEventsIfNeeded(result, params, platform);
  void reconcilePendingUpdateInstallStats({ curHotVersion, curNativeBuildVersion });
  return result;
}

/** Asks the update service what this application should take now. Shows nothing, and never rejects. */
export async function checkUpdate(
  params: UpdateCheckParams,
  { bundleModuleName }: { bundleModuleName?: string } = {},
): Promise<UpdateCheckResult> {
  if (!params.curHotVersion || !params.clientType) {
    const message = getUpdateI18nString('paramCheckUpdateInvalid');
    return { success: false, code: SDK_UPDATE_ERR_INVALID_PARAM, message };
  }
  if (!UpdateBridge.isSupported()) {
    KivMiniAppConsole.debug('灰度更新能力未接入，跳过检查');
    return grayUpdateSkippedResult();
  }
  try {
    return await performSdkUpdateCheck({ ...params, bundleModuleName });
  } catch (error) {
    KivMiniAppConsole.warn('checkUpdate 异常，不阻断主流程', error);
    return grayUpdateSkippedResult();
  }
}
