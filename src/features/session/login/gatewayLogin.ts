import { KivDialog } from '#/components/dialog/KivDialog';
import { KivLoading } from '#/components/dialog/KivLoading';
import { isLoginExpiredShown, unlockLoginExpiredLock } from '#/components/dialog/loginExpiredDialog';
import { whyFailed } from '#/components/dialog/sayFailure';
import { KivNetInfo } from '#/host/KivNetInfo';
import { KivRiskHandle } from '#/host/KivRiskHandle';
import { KivVexaLogin, type LoginRecord } from '#/host/KivVexaLogin';
import { KivVexaSdkManager } from '#/host/KivVexaSdkManager';
import { setFromResponse } from '#/host/network';
import { Privacy } from '#/host/Privacy';
import { t } from '#/i18n/i18n';
import { hasNoAnswer, isLoginOver, type ServiceResult } from '#/net/result';
import { Actions } from '#/shell/Actions';
import { ClientTypeEnum } from '#/shell/clientType';
import { getHost } from '#/shell/config';
import { LoginStatusEnum } from '#/shell/enums';
import { defaultIdentityInfo, Global, type IdentityInfo } from '#/shell/Global';
import { AppLog } from '#/shell/log';
import { recall } from '#/shell/storage';
import { dispatch, type Effects } from '#/shell/store';
import { parseRecord } from '#/shell/utils';
import type { Tenant } from '../identity/identityModel';
import { checkLoginStatus, type GatewayLogin, getLoginInfo } from '../sessionService';
import { giveUp, loginAttempts, openLogin, tryHost } from './hostWork';
import { resCodeEnum } from './loginTypes';
import { noteSignedIn } from './signedIn';
import { showSigningIn } from './signingIn';
import { returnStartingNotice } from './startingNotice';

const NO_ACCESS = '2010072';

interface HostLogin {
  loginInfo: LoginRecord;
  /** The login was restored at the start, without the user. */
  autoLogin?: boolean;
}

/** Ends a login that can't go on, and says why on the login page. */
async function refuseLogin(message: string | undefined): Promise<void> {
  await dispatch({ type: 'login/logout', keepAccount: true });
  tellRefusal(message);
}

function tellRefusal(message: string | undefined): void {
  KivDialog.show({
    titleText: t('loginTip'),
    contentText: message || t('loginFailTip'),
    confirmText: t('konwnDes'),
    onlyConfirm: true,
    showCloseIcon: true,
    onConfirm: KivDialog.hide,
    onClose: KivDialog.hide,
  });
}

/**
 * A call of the sign-in failed. When it was refused, the login ends; when nobody answered, it waits for the user to
 * try again, so that a short break of the network doesn't cost the login. Whoever is at work may leave it at that, and
 * stays signed in when only the next organization refuses.
 */
export function failLogin(result: ServiceResult, again: () => void, isAtWork = false): void {
  KivLoading.hide();
  if (isLoginOver(result) && isLoginExpiredShown()) return;
  if (!hasNoAnswer(result)) {
    if (isAtWork && !isLoginOver(result)) tellRefusal(result.resCodeToMessage);
    else void refuseLogin(result.resCodeToMessage);
    return;
  }
  KivDialog.show({
    titleText: t('loginTip'),
    contentText: whyFailed(result, 'requestError'),
    confirmText: t('retry'),
    onConfirm() {
      KivDialog.hide();
      again();
    },
    onClose() {
      KivDialog.hide();
      if (!isAtWork) void dispatch({ type: 'login/logout' });
    },
  });
}

/** Whether the sign-in still goes on: whoever signs out meanwhile, or signs in as someone else, ends it. */
export const isCurrent = (loginInfo: LoginRecord): boolean => Global.vexaLoginInfo === loginInfo;

/** Tells the host's services who is there. */
async function announceLogin(loginInfo: LoginRecord, { put }: Effects): Promise<void> {
  Privacy.setAcceptPrivacy(true);
  Global.isAgreePrivacy = true;
  await tryHost('updateUnionFingerprintId', KivVexaLogin.updateUnionFingerprintId);
  void KivRiskHandle.onLoginSuccess();
  Global.vexaLoginInfo = loginInfo;
  void noteSignedIn(loginInfo.pin);
  void returnStartingNotice(loginInfo.pin);
  put({ type: 'CpsAuthorize/resetState' });
  void KivVexaSdkManager.updateUserId(loginInfo.pin ?? '');
  void put({ type: 'appUpgrade/initUpgrade' });
  await put({ type: 'loading/getDeviceID' });
  void put({ type: 'login/recordNetInfo', listenFlag: true });
}

function askToContinue(login: HostLogin): void {
  KivLoading.hide();
  KivDialog.show({
    titleText: t('loginTip'),
    contentText: t('yourAccIsLogOnAnoDeviceDes'),
    confirmText: t('continueLogin'),
    onConfirm() {
      KivDialog.hide();
      AppLog.i('多设备登录', '继续登录');
      void dispatch({ type: 'login/loginWithPin', payload: login });
    },
    onClose() {
      KivDialog.hide();
      AppLog.i('多设备登录', '取消继续登录,回退到登录界面');
      void dispatch({ type: 'login/logout' });
    },
  });
}

function tellExpired(): void {
  AppLog.i('自动登录', 'data=0，用户token失效');
  KivDialog.showCommonOnlyConfirm({
    content: t('currentLoginStatusInvalidDes'),
    confirm: t('confirm'),
    onConfirm() {
      void openLogin(true);
      KivDialog.hide();
    },
  });
}

/** The choice stands alone: below it would be a splash screen, or the form of a login that is done. */
function openTenantChoice(): void {
  KivLoading.hide();
  Actions.resetTo({ routeName: 'TenantConfirmView' });
}

export function openNoPermission(): void {
  AppLog.i('租户', '当前无租户权限，跳转缺省页');
  KivLoading.hide();
  Actions.push({ routeName: 'NoPermissionView' });
}

function refuseGatewayLogin(result: ServiceResult, login: HostLogin): void {
  const { success, code, resCode } = result;
  AppLog.w('网关登录', JSON.stringify({ code, resCode }));
  if (!success && resCode === resCodeEnum.RA0427) openNoPermission();
  else if (!success && code === NO_ACCESS) void refuseLogin(t('yourAccountNoAccessDes'));
  else failLogin(result, () => dispatch({ type: 'login/loginWithPin', payload: login }));
}

async function keepGatewayLogin(loginInfo: LoginRecord, { token, homeNewVersion }: GatewayLogin): Promise<void> {
  Global.newHomeGrayFlag = homeNewVersion === true;
  Global.vexaLoginInfo = loginInfo;
  Global.token = token;
  const cookies = loginInfo.a2 ? [`pin=${encodeURIComponent(loginInfo.pin ?? '')};`, `wskey=${loginInfo.a2};`] : [];
  if (token) cookies.push(`token=${token};`);
  for (const cookie of cookies) await tryHost('setFromResponse', () => setFromResponse(getHost(), cookie));
}

/** What was chosen last time on this device. */
const storedIdentity = async (): Promise<Partial<IdentityInfo>> => parseRecord(await recall('identityInfo')) ?? {};

function chooseTenant(tenants: readonly Tenant[], login: HostLogin): void {
  const { currTenant, canChoice } = Global.identityInfo;
  const tenant = canChoice ? tenants.find(({ tenantId }) => tenantId === currTenant) : tenants[0];
  if (tenant) void dispatch({ type: 'login/handleTenantChecked', resultData: tenant, ...login, canChoice });
  else if (canChoice) openTenantChoice();
  else openNoPermission();
}

let stopListening: (() => void) | undefined;

/** From the host's login to the gateway's. */
export const gatewayLoginEffects = {
  async handleLoginVexaSuccess({ payload: login }: { payload: HostLogin }, tools: Effects): Promise<void> {
    const { loginInfo, autoLogin } = login;
    loginAttempts.drop();
    try {
      unlockLoginExpiredLock();
      if (!autoLogin) showSigningIn();
      await announceLogin(loginInfo, tools);
      const { clientType, deviceId } = Global;
      const status = await checkLoginStatus({ clientType, deviceId });
      if (!isCurrent(loginInfo)) return;
      const { success, data } = status;
      if (!success) {
        AppLog.w('登录状态', `登录状态查询失败：${status.resCodeToMessage}`);
        failLogin(status, () => dispatch({ type: 'login/handleLoginVexaSuccess', payload: login }));
      } else if (data === LoginStatusEnum.loggedInOtherDevice) askToContinue(login);
      else if (autoLogin && data === LoginStatusEnum.notLoggedIn) tellExpired();
      else void tools.put({ type: 'login/loginWithPin', payload: login });
    } catch (error) {
      giveUp('login的handleLoginVexaSuccess方法', error);
    }
  },

  async loginWithPin({ payload: login }: { payload: HostLogin }, { put }: Effects): Promise<void> {
    const { loginInfo, autoLogin } = login;
    try {
      if (!autoLogin) showSigningIn();
      const answer = await getLoginInfo({ deviceId: Global.deviceId });
      if (!isCurrent(loginInfo)) return;
      if (!answer.success || answer.code !== '200' || !answer.data) return refuseGatewayLogin(answer, login);

      await keepGatewayLogin(loginInfo, answer.data);
      const tenants = answer.data.tenants ?? [];
      if (tenants.length) put({ type: 'IdentityConfirm/setTenantList', tenantList: tenants });
      Global.identityInfo = { ...defaultIdentityInfo, ...(await storedIdentity()), canChoice: tenants.length > 1 };
      chooseTenant(tenants, login);
    } catch (error) {
      giveUp('login的loginWithPin方法', error);
    }
  },

  /** Notes the network of devices that stay in the store. */
  async recordNetInfo({ listenFlag }: { listenFlag?: boolean }): Promise<void> {
    if (Global.clientType === ClientTypeEnum.phone) return;
    const record = (info: object | undefined) => AppLog.i('网络状态', JSON.stringify(info));
    record(await KivNetInfo.getNetInfoOnce());
    if (!listenFlag) return;
    stopListening?.();
    stopListening = KivNetInfo.onNetInfoChange(record);
  },
};
