import { getMiniAppConfig, getTarnAppid, LOGIN_TYPE, pVer, sourceDefault, version } from '#/shell/config';
import { Global } from '#/shell/Global';
import { getStore } from '#/shell/store';

/** What pages of mini-apps learn of user and application, whichever host shows them. Hosts add fields of their own. */
export function getSharedBaseInfo() {
  const { userInfo } = getStore().getState().Common;
  const { userId, gendar, icon, ...extra } = userInfo as Record<string, unknown>;
  return {
    clientVersion: { version: `v${version}` },
    extra: { pVer, source: sourceDefault, appId: getTarnAppid(), loginType: LOGIN_TYPE },
    token: Global.token,
    userInfo: {
      ...userInfo,
      id: userId,
      account: Global.vexaLoginInfo.userAccount,
      sex: gendar,
      avatar: icon,
      extra,
    },
    tenantId: Global.identityInfo.currTenant,
    clientInfo: { uid: getMiniAppConfig().clientUuid, name: 'selvo', version: `v${version}` },
  };
}
