import { KivNativeUtil } from '#/host/KivNativeUtil';
import { KivVexaLogin } from '#/host/KivVexaLogin';
import { KivVexaSdkManager } from '#/host/KivVexaSdkManager';
import { clearCookies } from '#/host/network';
import { handleCatchError } from '#/net/errors';
import { Actions } from '#/shell/Actions';
import { defaultIdentityInfo, Global } from '#/shell/Global';
import { StorageUtil } from '#/shell/storage';
import type { Effects } from '#/shell/store';
import { wait } from '#/shell/time';
import { trackAppState } from '../start/appState';

/** How long signing out waits for the gateway, which may be out of reach. */
const PATIENCE = 3000;

/** Whether the host has let go of the login. */
async function leaveHostLogin(): Promise<boolean> {
  try {
    const { code } = await KivVexaLogin.exitVexaLogin();
    await KivVexaLogin.freeVerify();
    return code === 0;
  } catch (error) {
    handleCatchError('login的logout方法', error);
    return false;
  }
}

/** Empties what the models keep of the account. */
function clearModels({ put }: Effects): void {
  void put({ type: 'Common/clearCommonData' });
  put({ type: 'nativeModel/resetState' });
  put({ type: 'NewHome/resetState' });
  put({ type: 'CpsAuthorize/resetState' });
  put({ type: 'IdentityConfirm/setIdentityList', identityList: [] });
  put({ type: 'IdentityConfirm/setCurrIdentityInfo', currIdentityInfo: {} });
  put({ type: 'IdentityConfirm/setTenantList', tenantList: [] });
  put({ type: 'PowerInfo/clearUsualPower' });
  put({ type: 'PowerInfo/setPowerInfoList', payload: { powerInfoList: [] } });
  put({ type: 'PowerInfo/getAllModuleApps', payload: {} });
  put({ type: 'login/updateState', payload: { loginInfo: {}, qrCode: '', qrCodeKey: '', promoterCheckContext: null } });
}

function clearGlobal(): void {
  Object.assign(Global, {
    identityInfo: { ...defaultIdentityInfo },
    newHomeGrayFlag: false,
    homeTemplateType: '',
    designerFlag: false,
    isCposOnlyUser: false,
    pin: '',
    token: '',
    vexaLoginInfo: {},
    userInfo: {},
  });
}

export const logoutEffects = {
  /** Ends the session and leaves nothing of it on the device. */
  async logout(_: object, tools: Effects): Promise<void> {
    const { put } = tools;
    // The gateway still has to know who is leaving.
    await Promise.race([put({ type: 'messageCenter/messageLogout' }), wait(PATIENCE)]);
    const isReleased = await leaveHostLogin();
    clearModels(tools);
    clearGlobal();
    void KivVexaSdkManager.updateUserId('');
    void KivNativeUtil.clearWebViewCache();
    Actions.resetTo({ routeName: 'Login' });
    trackAppState('Background', '应用处于后台');
    await StorageUtil.save('identityInfo', '{}');
    // A login that the host still holds must not come back at the next start: it counts as too old.
    if (!isReleased) await StorageUtil.save('newLastLoginTime', '0');
    await clearCookies();
  },
};
