import { KivLoading } from '#/components/dialog/KivLoading';
import { toast } from '#/components/dialog/KivToast';
import { sayFailure, whyFailed } from '#/components/dialog/sayFailure';
import { KivVexaLogin, type LoginParams, type LoginResult } from '#/host/KivVexaLogin';
import { type MessageKey, t } from '#/i18n/i18n';
import { handleCatchError } from '#/net/errors';
import { Actions } from '#/shell/Actions';
import { wait } from '#/shell/clock';
import { AppLog } from '#/shell/log';
import { dispatch, type Effects } from '#/shell/store';
import { loginAttempts } from './hostWork';
import { loginClickTrack } from './loginTracks';
import { LOGIN_TYPE_ENUM, type LoginType } from './loginTypes';

const TAG = 'Vexa登录';
const GUARD_TIME = 15000;
/** The verification is there, or not needed: time for the user to pass it, and for the login itself. */
const VERIFICATION_TIME = 120_000;
/** The application's own address scheme, by which the shopping app returns here. */
const URL_SCHEME = 'kivselvo';
/** The code was sent, and the number still has to register. */
const NOT_REGISTERED = -1087;
/** Has to be verified on a page of the maker's. */
const RISKY_ACCOUNT = -1005;

/**
 * Asks the host for something that may show its verification first. When no answer comes in time, the screen is given
 * back; a late answer still counts.
 */
async function withGuard<T>(
  ask: () => Promise<T>,
  timeoutText: string,
  onTimeout?: () => void,
): Promise<T | undefined> {
  KivLoading.show({ preventPress: true });
  const giveBack = () => {
    AppLog.w(TAG, timeoutText);
    void KivVexaLogin.freeVerify();
    toast(t('loginTimeoutDes'));
    KivLoading.hide();
    onTimeout?.();
  };
  let guard = setTimeout(giveBack, GUARD_TIME);
  let isOver = false;
  KivVexaLogin.onReceiveVerifyMessage(() => {
    clearTimeout(guard);
    if (!isOver) guard = setTimeout(giveBack, VERIFICATION_TIME);
  });
  const answer = await answerOf(ask);
  isOver = true;
  clearTimeout(guard);
  return answer;
}

/** A host that fails is as good as one that refuses. */
async function answerOf<T>(ask: () => Promise<T>): Promise<T | undefined> {
  try {
    return await ask();
  } catch (error) {
    handleCatchError(TAG, error);
    return undefined;
  }
}

function openRiskPage(url: string): void {
  const riskCallBack = ({ code, data, resCodeToMessage }: LoginResult) => {
    if (code === 0) void dispatch({ type: 'login/handleLoginVexaSuccess', payload: { loginInfo: data ?? {} } });
    else sayFailure({ resCodeToMessage }, 'riskControlFailed');
  };
  Actions.push({ routeName: 'LoginRisk', props: { url, riskCallBack } });
}

const codeFaults: Partial<Record<string, MessageKey>> = {
  '0x19': 'verificationCodeErrorDes',
  '0x1d': 'verificationCodeExpiredDes',
  '0x1e': 'verificationCodeExpiredDes',
};

function refusalText(answer: Partial<LoginResult>): string {
  const { code, data } = answer;
  if (code === -1405) return t('cancelAuthorizationLogin');
  const codeFault = code === -1090 && codeFaults[data?.replyCode ?? ''];
  if (codeFault) return t(codeFault);
  return whyFailed(answer, code === RISKY_ACCOUNT ? 'yourAccountHasRisksDes' : 'loginFailTip');
}

interface PasswordLogin {
  loginType?: LoginType;
  username: string;
  password: string;
}

interface CodeRequest {
  phone: string;
  /** Calling code of the country. */
  phoneCode: string;
  /** The request is over, or has taken too long. */
  callback?: () => void;
}

interface CodeLogin {
  loginType?: LoginType;
  phone: string;
  messageCode: string;
  phoneCode?: string;
}

/** Asks the host for a login. Undefined as result: it failed. Nothing at all: another was asked for in the meantime. */
async function askLogin(params: LoginParams): Promise<{ result?: LoginResult } | undefined> {
  const isNewest = loginAttempts.begin();
  const result = await withGuard(() => KivVexaLogin.vexaLogin(params), '登录超时，释放验证码资源，隐藏loading');
  if (!isNewest()) return undefined;
  KivLoading.hide();
  return { result };
}

/** The ways to sign in that the login screen offers. */
export const signInEffects = {
  async login({ payload: { username, password } }: { payload: PasswordLogin }, { put }: Effects): Promise<void> {
    AppLog.i(TAG, '开始账密登录');
    const answer = await askLogin({ type: 'PASSWORD', username, password });
    AppLog.i(TAG, '账密登录结束');
    if (!answer) return;
    void KivVexaLogin.freeVerify();
    void put({
      type: 'login/handleVexaLoginResult',
      payload: { loginType: LOGIN_TYPE_ENUM().password, ...answer },
    });
  },

  async getMessageCode({ payload }: { payload: CodeRequest }, { put, select }: Effects): Promise<void> {
    const { phone, phoneCode: countryCode, callback } = payload;
    const result = await withGuard(
      () => KivVexaLogin.getVexaMsgCode({ phone, type: 'MESSAGE_CODE', countryCode }),
      '【获取短信验证码】登录超时，释放验证码资源，隐藏loading',
      callback,
    );
    KivLoading.hide();
    callback?.();
    const show = (messageLoginCountDown: number) =>
      put({ type: 'login/updateState', payload: { messageLoginCountDown } });

    if (result?.code !== 0 && result?.code !== NOT_REGISTERED) {
      show(0);
      AppLog.w(TAG, `获取短信验证码失败：${result?.code} ${result?.resCode}`);
      sayFailure(result, 'failedToVerificationcode', 1500);
      return;
    }
    let left = result.data?.expireTime ?? 0;
    show(left);
    while (left > 0) {
      show(--left);
      await wait(1000);
      // A later request counts from its own time.
      if (select((s) => s.login.messageLoginCountDown) !== left) return;
    }
  },

  async messageCodeLogin({ payload }: { payload: CodeLogin }, { put }: Effects): Promise<void> {
    const { phone, messageCode: code, phoneCode: countryCode = '' } = payload;
    AppLog.i(TAG, '开始短信验证码登录');
    const answer = await askLogin({ type: 'MESSAGE_CODE', phone, code, countryCode });
    if (!answer) return;
    void put({
      type: 'login/handleVexaLoginResult',
      payload: { loginType: LOGIN_TYPE_ENUM().message, ...answer },
    });
  },

  async vexaMallAppAuthLogin(_: object, { put }: Effects): Promise<void> {
    const isNewest = loginAttempts.begin();
    const support = await answerOf(KivVexaLogin.checkVexaAppInstalled);
    if (!support) return toast(t('loginFailTip'));
    if (!support.isVexaAppInstalled) return toast(t('pleaseInstallVexaapp'));
    if (!support.isVexaAppSupportAPI) return toast(t('vexaAppNotsupportauth'));
    const result = await answerOf(() => KivVexaLogin.loginWithVexaApp(URL_SCHEME));
    if (!isNewest()) return;
    void put({
      type: 'login/handleVexaLoginResult',
      payload: { loginType: LOGIN_TYPE_ENUM().authorize, result },
    });
  },

  async handleVexaLoginResult(
    { payload: { loginType, result = {} } }: { payload: { loginType: LoginType; result?: Partial<LoginResult> } },
    { put }: Effects,
  ): Promise<void> {
    const { key, name } = loginType;
    // The record itself holds the login ticket.
    AppLog.i(TAG, JSON.stringify({ key, name, code: result.code, resCode: result.resCode }));
    if (result.code === RISKY_ACCOUNT && result.data?.url) return openRiskPage(result.data.url);
    if (result.code !== 0) return toast(refusalText(result));
    void put({ type: 'login/handleLoginVexaSuccess', payload: { loginInfo: result.data ?? {} } });
    loginClickTrack({ currentLoginType: key });
  },
};
