import { KivLoading } from '#/components/dialog/KivLoading';
import { TopView } from '#/components/page/TopView';
import { KivNativeUtil } from '#/host/KivNativeUtil';
import { KivVexaLogin } from '#/host/KivVexaLogin';
import { KivVexaSdkManager } from '#/host/KivVexaSdkManager';
import { clearCookies } from '#/host/network';
import { handleCatchError } from '#/net/errors';
import { Actions } from '#/shell/Actions';
import { wait, within } from '#/shell/clock';
import { defaultIdentityInfo, Global } from '#/shell/Global';
import { recall, remember } from '#/shell/storage';
import type { Effects } from '#/shell/store';
import { trackAppState } from '../start/appState';
import { tryHost } from './hostWork';
import { noteSignedIn, whoIsSignedIn } from './signedIn';
import { showSigningOut } from './signingIn';

const LAST_LOGIN = 'newLastLoginTime';
/** How long signing out waits for the gateway, which may be out of reach. */
const PATIENCE = 3000;

/** Whether the host has let go of the login. */
async function leaveHostLogin(): Promise<boolean> {
  try {
    const { code } = await within(PATIENCE, KivVexaLogin.exitVexaLogin());
    void KivVexaLogin.freeVerify();
    return code === 0;
  } catch (error) {
    handleCatchError('login的logout方法', error);
    return false;
  }
}

interface Leaving {
  /** The account stands in the login page again. */
  keepAccount?: boolean;
  /** What has opened the application is of whoever signs in next. */
  keepLaunch?: boolean;
}

/** Empties what the models keep of the account. */
function clearModels(pin: string, { keepAccount, keepLaunch }: Leaving, { put, select }: Effects): void {
  const { userAccount } = select((s) => s.login.loginInfo);
  const { cacheLaunchData } = select((s) => s.nativeModel);
  void put({ type: 'Common/clearCommonData' });
  put({ type: 'nativeModel/resetState' });
  if (keepLaunch) put({ type: 'nativeModel/updateState', payload: { cacheLaunchData } });
  put({ type: 'NewHome/resetState' });
  put({ type: 'PageAssistant/resetState' });
  put({
    type: 'PersonalCenter/updateState',
    payload: { showCleanCacheDialog: false, showNoNotificationPermissionDialog: false },
  });
  put({ type: 'ThemeChange/setThemeImageInfo', themeImageInfo: {} });
  void put({ type: 'MirekMiniApp/forgetStaff', pin });
  put({ type: 'CpsAuthorize/resetState' });
  put({ type: 'AISimulationSession/clearScenarioDetail' });
  put({ type: 'AISimulationAssess/resetExam' });
  put({ type: 'IdentityConfirm/setIdentityList', identityList: [] });
  put({ type: 'IdentityConfirm/setCurrIdentityInfo', currIdentityInfo: {} });
  put({ type: 'IdentityConfirm/setTenantList', tenantList: [] });
  put({ type: 'PowerInfo/clearUsualPower' });
  put({ type: 'PowerInfo/setPowerInfoList', payload: { powerInfoList: [] } });
  put({ type: 'PowerInfo/getAllModuleApps', payload: {} });
  put({
    type: 'login/updateState',
    payload: { loginInfo: keepAccount ? { userAccount } : {}, qrCode: '', qrCodeKey: '', promoterCheckContext: null },
  });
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

/** Whose login ends, before anything of them has loaded, too: the host's login tells, or what was noted of it. */
const findWhoLeaves = async ({ select }: Effects): Promise<string> =>
  Global.vexaLoginInfo.pin || select((s) => s.login.loginInfo.pin) || (await whoIsSignedIn()) || '';

async function leave(what: Leaving, tools: Effects): Promise<void> {
  // A link that is tapped from now on only waits.
  tools.put({ type: 'nativeModel/updateState', payload: { launchStep: 'start' } });
  const pin = await findWhoLeaves(tools);
  const lastLogin = await recall(LAST_LOGIN);
  // A login that the host still holds must not come back at the next start, which may be soon: it counts as too old.
  await remember(LAST_LOGIN, '0');
  // The gateway still has to know who is leaving.
  await Promise.race([tools.put({ type: 'messageCenter/messageLogout', payload: { pin } }), wait(PATIENCE)]);
  const isReleased = await leaveHostLogin();
  clearModels(pin, what, tools);
  // The event still tells who leaves.
  trackAppState('Background', '应用处于后台');
  clearGlobal();
  void KivVexaSdkManager.updateUserId('');
  void KivNativeUtil.clearWebViewCache();
  void remember('identityInfo', '{}');
  void noteSignedIn();
  // The tabs of a browser share this note.
  if (isReleased && lastLogin) await remember(LAST_LOGIN, lastLogin);
  await tryHost('clearCookies', clearCookies);
  await tryHost('miniApp', () => tools.put({ type: 'miniApp/forgetStaff' }));
  if (what.keepLaunch) return;
  // What was tapped meanwhile is for who has left.
  tools.put({ type: 'nativeModel/resetCacheLaunchData' });
  tools.put({ type: 'messageCenter/updateState', payload: { cachePushMessageArgs: null } });
  void KivNativeUtil.clearNotificationData();
}

let leaving: Promise<void> | undefined;

export const logoutEffects = {
  /**
   * Ends the session and leaves nothing of it on the device. Whoever asks again meanwhile waits for the same end, and
   * the login page opens only then: nothing of it may reach the next person's login.
   */
  async logout(what: Leaving, tools: Effects): Promise<void> {
    showSigningOut();
    const isFirst = !leaving;
    leaving ??= leave(what, tools);
    try {
      await leaving;
    } finally {
      leaving = undefined;
      // Whatever floats belongs to who has left, and to their customers.
      TopView.clear();
      KivLoading.hide();
      if (isFirst) Actions.resetTo({ routeName: 'Login' });
    }
  },
};
