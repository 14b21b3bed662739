import { KivVexaLogin } from '#/host/KivVexaLogin';
import { clearCookies, initENV } from '#/host/network';
import { i18n } from '#/i18n/i18n';
import { currentTimestamp } from '#/shell/clock';
import { env, loginAppId } from '#/shell/config';
import { AppLog } from '#/shell/log';
import { recall } from '#/shell/storage';
import type { Effects } from '#/shell/store';
import { afterDrawing } from '#/shell/whenIdle';
import { giveUp, openLogin, tryHost } from './hostWork';

const SESSION_TIME = 7 * 24 * 60 * 60 * 1000;

async function restoreLogin({ put }: Effects): Promise<void> {
  AppLog.i('initApp', `当前语言：${i18n.language}`);
  initENV(env);
  await tryHost('clearCookies', clearCookies);
  await KivVexaLogin.initSDK(loginAppId, i18n.language);
  const held = await KivVexaLogin.getVexaLoginInfo();
  const loginInfo = (held.code === 0 && held.data) || {};
  put({ type: 'login/updateState', payload: { loginInfo } });

  const lastLogin = await recall('newLastLoginTime');
  const isTooOld = Boolean(lastLogin) && currentTimestamp() - Number(lastLogin) > SESSION_TIME;
  if (isTooOld) AppLog.i('退出登录', '超过七天退出登录');
  else if (loginInfo.a2) {
    void put({ type: 'login/handleLoginVexaSuccess', payload: { loginInfo, autoLogin: true } });
    return;
  }
  await openLogin(Boolean(loginInfo.a2));
  // These load what lies behind the login: its drawing comes first.
  afterDrawing(() => {
    void put({ type: 'appUpgrade/checkUpgrade' });
    void put({ type: 'PersonalCenter/unbindWhoLeft' });
  });
}

/** Restores the login that the host still holds, or asks for one. */
export async function initApp(_: object, tools: Effects): Promise<void> {
  try {
    await restoreLogin(tools);
  } catch (error) {
    giveUp('login的initApp方法', error);
  }
}
