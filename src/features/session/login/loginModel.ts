import type { LoginRecord } from '#/host/KivVexaLogin';
import { Global } from '#/shell/Global';
import { isIOS } from '#/shell/platform';
import { defineModel, type Effects, later, mergeState } from '#/shell/store';
import { LOGIN_TYPE_ENUM, type LoginType } from './loginTypes';
import { initApp } from './restoreLogin';
import type { TenantChoice } from './tenantStep';

interface LoginState {
  /** The login of the host, and what is typed as account on the login screen. */
  loginInfo: LoginRecord & { userAccount?: string };
  /** Data address of the picture that the maker's app scans. */
  qrCode: string;
  qrCodeKey: string;
  otherLoginTypes: readonly LoginType[];
  currentLoginType: LoginType;
  /** Seconds until another SMS code may be asked for. */
  messageLoginCountDown: number;
  /** The choice that waits until a promoter has proved who they are. */
  promoterCheckContext: TenantChoice | null;
}

const state: LoginState = {
  loginInfo: {},
  qrCode: '',
  qrCodeKey: '',
  otherLoginTypes: [],
  currentLoginType: LOGIN_TYPE_ENUM().password,
  messageLoginCountDown: 0,
  promoterCheckContext: null,
};

/** What the login screen offers beside the current way. Terminals have no shopping app, iOS no authorization. */
function othersThan(key: LoginType['key']): LoginType[] {
  const { password, message, authorize, qrcode } = LOGIN_TYPE_ENUM();
  const byApp = isIOS ? [] : [Global.isPosDevice ? qrcode : authorize];
  if (key === 'password') return [message, ...byApp];
  if (key === 'message') return [password, ...byApp];
  return [password, message];
}

/** Takes a staff member from the start to their home, and out again. */
export const login = defineModel({
  namespace: 'login',
  state,
  effects: later(async () => (await import('./loginSteps')).loginSteps, {
    initApp,
    async changeLoginType({ payload }: { payload: { loginType: LoginType } }, { put }: Effects): Promise<void> {
      const { loginType } = payload;
      put({
        type: 'login/updateState',
        payload: { currentLoginType: loginType, otherLoginTypes: othersThan(loginType.key) },
      });
    },
  }),
  reducers: {
    updateState: mergeState<LoginState>,
  },
});

declare module '#/shell/store' {
  interface Models {
    login: typeof login;
  }
}
