import { KivRiskHandle } from '#/host/KivRiskHandle';
import { getDataByLanguage, i18n } from '#/i18n/i18n';
import { handleOstraSuccessResponse } from '#/net/answer';
import {
  getHost,
  getMiniAppConfig,
  getTarnAppid,
  getTarnSecretKey,
  isPrdEnv,
  LOGIN_TYPE,
  tencentLbsKey,
  version,
  weChatSdkConfig,
  wxWorkSdkConfig,
} from '#/shell/config';
import { DEFAULT_INTERNATIONAL_CONTEXT, Global } from '#/shell/Global';
import type { InternationalData, SdkConfig } from './Global';
import { handleCookie, handleTarnRequestParams, reqVexaLoginJumpToken } from './hostHooks';
import { ostraShowKivDialog, ostraShowKivToast } from './updateDialogs';

/** The texts in use, once more by themselves those that the update engine looks for. */
function languageData(): InternationalData['langData'] {
  const translation = getDataByLanguage(i18n.language);
  const forUpdates = Object.entries(translation).filter(([key]) => key.startsWith('ostra-'));
  return { translation, ostraKivMiniAppUpdate: Object.fromEntries(forUpdates) };
}

/** What this application gives its mini-apps. */
export const hostConfig = (): SdkConfig => ({
  clientUid: getMiniAppConfig().clientUuid,
  host: getHost(),
  tarnAppId: getTarnAppid(),
  tarnSecret: getTarnSecretKey(),
  version,
  isDebug: !isPrdEnv,
  getPin: () => Global.vexaLoginInfo.pin,
  getUuid: () => Global.deviceId,
  ilkoConfig: {
    commonParams: { d_model: Global.deviceInfo?.d_model, screen: Global.deviceInfo?.screen, loginType: LOGIN_TYPE },
    handleCookie,
    verifyRiskRequest: KivRiskHandle.verifyRiskRequest,
    getVexaRiskHandleToken: KivRiskHandle.getVexaRiskHandleToken,
    getUnionFingerprint: KivRiskHandle.getUnionFingerprint,
  },
  tencentLBSParams: { key: tencentLbsKey },
  weChatSdkParams: weChatSdkConfig,
  wxWorkSdkParams: wxWorkSdkConfig,
  reqVexaLoginJumpToken,
  handleTarnRequestParams,
  defaultInternationalData: DEFAULT_INTERNATIONAL_CONTEXT,
  getInternationalData: () => ({
    langCode: i18n.language,
    langData: languageData(),
    internationalContext: Global.internationalContext,
  }),
  handleSuccessResponse: handleOstraSuccessResponse,
  showKivToast: ostraShowKivToast,
  showKivDialog: ostraShowKivDialog,
});
