import { KivLoading } from '#/components/dialog/KivLoading';
import type { LoginRecord } from '#/host/KivVexaLogin';
import { Actions } from '#/shell/Actions';
import { currentTimestamp } from '#/shell/clock';
import { isNewHomeEnabled, shouldShowIdentityChoosePage } from '#/shell/edition';
import { homePageEnum } from '#/shell/footerMenu';
import { Global } from '#/shell/Global';
import { AppLog, KivLog } from '#/shell/log';
import { remember } from '#/shell/storage';
import type { Effects } from '#/shell/store';
import { whenIdle } from '#/shell/whenIdle';
import { openPushedMessage } from '../identity/identityModel';
import { trackAppState } from '../start/appState';

/** The new home stands for every edition; what has launched the application goes first. */
async function openNewHome({ put }: Effects): Promise<void> {
  void remember('identityInfo', JSON.stringify(Global.identityInfo));
  if (Global.isCposOnlyUser) {
    AppLog.i('jumpHomeView', '仅有cpos菜单，跳转cpos主页');
    put({ type: 'nativeModel/updateState', payload: { cacheLaunchData: null, launchStep: 'end' } });
    Actions.resetTo({ routeName: homePageEnum.CPOS });
    void put({ type: 'messageCenter/getLocalPushData' });
    // The bar at the foot shows how many are unread.
    void put({ type: 'messageCenter/jumpToHomeHandle' });
    return;
  }
  AppLog.i('jumpHomeView', '新首页，跳过身份选择');
  void put({
    type: 'nativeModel/handleNativeCacheLaunchData',
    payload: { launchStep: 'productAppChooseEnd' },
    noCacheDataCb: openPushedMessage,
  });
}

/** From the finished login to the staff member's home. */
export const handOffEffects = {
  async handleLoginSuccess({ payload }: { payload: { loginInfo: LoginRecord } }, { put }: Effects): Promise<void> {
    AppLog.i('login', '登录成功处置- handleLoginSuccess');
    trackAppState('Active', '应用处于前台');
    put({ type: 'login/updateState', payload });
    void put({ type: 'login/jumpHomeView' });
  },

  async jumpHomeView(_: object, tools: Effects): Promise<void> {
    const { put } = tools;
    AppLog.i('login', '跳转主页-jumpHomeView');
    void put({ type: 'login/runPostLoginUpdateCheck' });
    void remember('newLastLoginTime', JSON.stringify(currentTimestamp()));
    void put({ type: 'PersonalCenter/restorePush' });
    put({ type: 'login/updateState', payload: { promoterCheckContext: null } });
    KivLoading.hide();

    const { identityInfo } = Global;
    if (isNewHomeEnabled()) await openNewHome(tools);
    else if (shouldShowIdentityChoosePage()) {
      Actions.resetTo({ routeName: 'IdentityConfirmView', props: { isHideLeft: true } });
    } else void put({ type: 'IdentityConfirm/toHomePageByIdentity', payload: { identityInfo } });
  },

  /** The home screen comes first. A mini-app that is opened sooner starts them all itself. */
  async runPostLoginUpdateCheck(_: object, { put }: Effects): Promise<void> {
    await new Promise<void>((done) => whenIdle(async () => done()));
    await put({ type: 'miniApp/initMaApp', payload: { deferConsumePollBoot: true } });
    await put({ type: 'appUpgrade/checkUpgrade', payload: { manual: false } });
    void put({ type: 'miniApp/startConsumeUpdatePolling' });
  },

  /** A promoter has proved who they are. */
  async resumeAfterPromoterCheck(_: object, { put, select }: Effects): Promise<void> {
    const choice = select((s) => s.login.promoterCheckContext);
    if (!choice) {
      KivLog.w('厂促校验', '恢复流程时无上下文，回退到登录页');
      void put({ type: 'login/logout' });
      return;
    }
    AppLog.i('厂促校验', '轻应用认证完成，恢复登录流程');
    void put({ type: 'login/handleTenantChecked', ...choice });
  },
};
