/*
 * Drives the login effects through a freshly built app whose host module is a set of fakes, with
 * fake timers and a list of the toasts shown. A login counts as accepted once the gateway is asked
 * LOGIN_CHECK; that question stays unanswered, so the steps behind it don't run. The cases rest on
 * two things the effects share: the guard that gives the screen back after a set time, and the
 * count of login attempts that makes an older answer worthless. Time moves when a test advances it
 * or while vi.waitFor polls, so limits can be checked to the millisecond.
 */
import { DeviceEventEmitter } from 'react-native';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { KivLoading } from '#/components/dialog/KivLoading';
import { KivToast } from '#/components/dialog/KivToast';
import type { LoginResult } from '#/host/KivVexaLogin';
import { t } from '#/i18n/i18n';
import { Global } from '#/shell/Global';
import { LOGIN_TYPE_ENUM, type LoginType } from './loginTypes';

/**
 * The spy pushes to whatever array this variable holds at that moment, so a test may assign a new
 * one halfway to forget earlier toasts.
 */
let toasts: string[];

/** What the gateway is asked first after a login of the host. Here it keeps everybody waiting. */
const LOGIN_CHECK = 'app.account.checkLoginStatus';

/**
 * The given host functions are spread after freeVerify and may replace it. That default has to be
 * there because the guard calls it on a timeout and the password login calls it after its answer.
 */
function start(host: Record<string, unknown>) {
  const open = playRouter('Login', 'VexaMallScanCodeLogin');
  const app = freshApp({
    host: { KivVexaLoginModule: { freeVerify: async () => {}, ...host } },
    answers: { [LOGIN_CHECK]: () => new Promise(() => {}) },
  });
  // Reads the recorded calls anew at each use, which is what lets vi.waitFor poll it.
  const isSignedIn = () => app.calls.some(({ functionId }) => functionId === LOGIN_CHECK);
  return { ...app, open, isSignedIn };
}

beforeEach(() => {
  toasts = [];
  vi.spyOn(KivToast, 'showString').mockImplementation((text) => void toasts.push(text));
  vi.useFakeTimers();
});

// The order of the checks shows in these rows. Code -1005 comes without a url, so no risk page
// opens and a text is shown instead. For -1090 a known replyCode beats the host's own message:
// with 0x19 the text 验证失败 is not shown, without a replyCode it is. An empty result has no code,
// which differs from 0, and ends in the general failure text.
it.each<[Partial<LoginResult>, string]>([
  [{ code: -1005, data: {} }, t('yourAccountHasRisksDes')],
  [{ code: -1005, data: {}, resCodeToMessage: '有风险' }, '有风险'],
  [{ code: -1090, data: { replyCode: '0x19' }, resCodeToMessage: '验证失败' }, t('verificationCodeErrorDes')],
  [{ code: -1090, data: { replyCode: '0x1d' } }, t('verificationCodeExpiredDes')],
  [{ code: -1090, data: { replyCode: '0x1e' } }, t('verificationCodeExpiredDes')],
  [{ code: -1090, resCodeToMessage: '验证失败' }, '验证失败'],
  [{ code: -1405 }, t('cancelAuthorizationLogin')],
  [{ code: -1003, resCodeToMessage: '账号或密码不正确' }, '账号或密码不正确'],
  [{}, t('loginFailTip')],
])('says why the host refuses %o', async (result, text) => {
  const { dispatch, isSignedIn } = start({});
  // Starts at the handler of the result, so neither the guard nor the count of attempts plays a
  // part here.
  await dispatch({ type: 'login/handleVexaLoginResult', payload: { loginType: LOGIN_TYPE_ENUM().password, result } });
  expect(toasts).toEqual([text]);
  expect(isSignedIn()).toBe(false);
});

it('gives the screen back when the host is silent, and still takes a late answer', async () => {
  let answer: (result: object) => void = () => {};
  // A promise runs its executor at once, so answer is the real resolver as soon as the host has
  // been asked.
  const vexaLogin = () => new Promise((resolve) => (answer = resolve));
  const { dispatch, isSignedIn } = start({ vexaLogin, updateUnionFingerprintId: async () => {} });
  // Not awaited: the effect can't end before the host answers, and that happens further down.
  void dispatch({ type: 'login/login', payload: { username: 'guide', password: 'x' } });
  // One millisecond short of the guard's 15000: the cover still stands and nothing has been said.
  // The next millisecond fires it.
  await vi.advanceTimersByTimeAsync(14_999);
  expect([KivLoading.isLoading(), toasts]).toEqual([true, []]);
  await vi.advanceTimersByTimeAsync(1);
  expect([KivLoading.isLoading(), toasts]).toEqual([false, [t('loginTimeoutDes')]]);
  // The guard gives back the screen but doesn't drop the question. No other attempt has begun
  // since, so the result is still handled.
  answer({ code: 0, data: { pin: 'lin_xia', a2: 'ticket' } });
  await vi.waitFor(() => expect(isSignedIn()).toBe(true));
});

it('takes no late answer to a login once another one was asked for', async () => {
  const answers: Array<(result: object) => void> = [];
  const vexaLogin = () => new Promise((resolve) => answers.push(resolve));
  const { dispatch, isSignedIn } = start({ vexaLogin, updateUnionFingerprintId: async () => {} });
  void dispatch({ type: 'login/login', payload: { username: 'guide', password: 'x' } });
  await vi.advanceTimersByTimeAsync(15_000);
  void dispatch({ type: 'login/login', payload: { username: 'manager', password: 'x' } });
  // Drops the timeout toast of the first login, so that the check below sees just what its late
  // answer causes.
  toasts = [];
  answers[0]?.({ code: 0, data: { pin: 'lin_xia', a2: 'ticket' } });
  await vi.advanceTimersByTimeAsync(100);
  // The outdated answer must not hide the cover either, since that now belongs to the second
  // login. askLogin therefore returns before its call to hide.
  expect([KivLoading.isLoading(), Global.vexaLoginInfo, toasts]).toEqual([true, {}, []]);
  answers[1]?.({ code: 0, data: { pin: 'zhou_yuan', a2: 'ticket' } });
  await vi.waitFor(() => expect(isSignedIn()).toBe(true));
});

it('leaves whoever has signed in with the shopping app since alone when a password is accepted late', async () => {
  let accept: (result: object) => void = () => {};
  const { dispatch, isSignedIn } = start({
    vexaLogin: () => new Promise((resolve) => (accept = resolve)),
    checkVexaAppInstalled: async () => ({ isVexaAppInstalled: true, isVexaAppSupportAPI: true }),
    loginWithVexaApp: async () => ({ code: 0, data: { pin: 'zhou_yuan', a2: 'ticket' } }),
    updateUnionFingerprintId: async () => {},
  });
  void dispatch({ type: 'login/login', payload: { username: 'guide', password: 'x' } });
  await vi.advanceTimersByTimeAsync(15_000);
  // Both ways to sign in take their number from the same loginAttempts, so this one makes the
  // waiting password login outdated although it is of another kind.
  void dispatch({ type: 'login/vexaMallAppAuthLogin' });
  await vi.waitFor(() => expect(isSignedIn()).toBe(true));
  accept({ code: 0, data: { pin: 'lin_xia', a2: 'late' } });
  await vi.advanceTimersByTimeAsync(100);
  expect(Global.vexaLoginInfo.pin).toBe('zhou_yuan');
});

it('leaves whoever has signed in since alone when the shopping app authorizes late', async () => {
  let authorize: (result: object) => void = () => {};
  const { dispatch, isSignedIn } = start({
    checkVexaAppInstalled: async () => ({ isVexaAppInstalled: true, isVexaAppSupportAPI: true }),
    loginWithVexaApp: () => new Promise((resolve) => (authorize = resolve)),
    vexaLogin: async () => ({ code: 0, data: { pin: 'zhou_yuan', a2: 'ticket' } }),
    updateUnionFingerprintId: async () => {},
  });
  void dispatch({ type: 'login/vexaMallAppAuthLogin' });
  // Lets the check for the installed app answer first, so that the authorization is really pending
  // when the password login begins.
  await vi.advanceTimersByTimeAsync(0);
  void dispatch({ type: 'login/login', payload: { username: 'manager', password: 'x' } });
  await vi.waitFor(() => expect(isSignedIn()).toBe(true));
  authorize({ code: 0, data: { pin: 'lin_xia', a2: 'late' } });
  await vi.advanceTimersByTimeAsync(100);
  expect(Global.vexaLoginInfo.pin).toBe('zhou_yuan');
});

it.each([
  ['at once', false, 15_000],
  ['after its verification', true, 120_000],
])('gives the screen back when the login with a code gets no answer %s', async (_, isVerified, time) => {
  const vexaLogin = () => {
    // The guard subscribes before it asks the host, so the event sent from inside the call is
    // heard. It swaps the 15-second timer for one of 120 seconds. Both start at the same fake
    // moment, so the limit is 120000 and not the sum of the two.
    if (isVerified) DeviceEventEmitter.emit('onVerifyEvent', {});
    return new Promise(() => {});
  };
  const { dispatch } = start({ vexaLogin, addListener() {}, removeListeners() {} });
  void dispatch({ type: 'login/messageCodeLogin', payload: { phone: '13800000001', messageCode: '123456' } });
  await vi.advanceTimersByTimeAsync(time - 1);
  expect(KivLoading.isLoading()).toBe(true);
  await vi.advanceTimersByTimeAsync(1);
  expect([KivLoading.isLoading(), toasts]).toEqual([false, [t('loginTimeoutDes')]]);
});

describe('an SMS code', () => {
  const request = { phone: '13800000001', phoneCode: '86' };

  // Both codes mean that the message went out; -1087 adds that the number still has to register.
  // The countdown must run for either.
  it.each([0, -1087])('can be asked for again after its time (%s)', async (code) => {
    const { dispatch, getState } = start({ getVexaMsgCode: async () => ({ code, data: { expireTime: 60 } }) });
    const left = () => getState().login.messageLoginCountDown;
    const callback = vi.fn();
    void dispatch({ type: 'login/getMessageCode', payload: { ...request, callback } });
    await vi.advanceTimersByTimeAsync(0);
    // With an expireTime of 60 the effect shows 60 and then 59 before its first wait, so 59 is
    // what is left at time zero.
    expect([callback.mock.calls.length, left()]).toEqual([1, 59]);
    await vi.advanceTimersByTimeAsync(30_000);
    // A second one, as after a refused first: the two must not count together.
    void dispatch({ type: 'login/getMessageCode', payload: request });
    // The first countdown stands at 29 when the second request sets 59. On its next wake it finds
    // a number that isn't its own and stops. The second shows 59 less the seconds passed: 1 from
    // 58000 on, and 0 at 59000.
    await vi.advanceTimersByTimeAsync(58_999);
    expect(left()).toBe(1);
    await vi.advanceTimersByTimeAsync(1);
    expect(left()).toBe(0);
  });

  it('that was not sent leaves the button free', async () => {
    const { dispatch, getState } = start({ getVexaMsgCode: async () => ({ code: -1070 }) });
    // Can be awaited, because a refusal sets the count to 0 and returns without entering the
    // countdown.
    await dispatch({ type: 'login/getMessageCode', payload: request });
    expect(getState().login.messageLoginCountDown).toBe(0);
    expect(toasts).toHaveLength(1);
  });
});

describe('a login code of a terminal', () => {
  const reply = (replyCode: string) => ({ code: -2, data: { replyCode } });

  /** Shows a code whose state the host answers in turn. */
  async function show(...states: object[]) {
    // Once the given states are used up, the host keeps answering 0x38, so the polling goes on
    // instead of failing for want of an answer.
    const verifyQrCode = vi.fn(async () => states.shift() ?? reply('0x38'));
    const reqQrCodePicture = async () => ({ code: 0, data: { qrCodeKey: 'key', qrCodeBase64: 'AAAA' } });
    const app = start({ verifyQrCode, reqQrCodePicture, updateUnionFingerprintId: async () => {} });
    const reports: unknown[] = [];
    const callback = (report: { type: string; data?: { replyCode: string } }) =>
      reports.push(report.data?.replyCode ?? report.type);
    await app.dispatch({ type: 'login/getMallQrCode', payload: { qrCodeSize: 238, qrType: 6, callback } });
    await vi.advanceTimersByTimeAsync(3000);
    return { ...app, verifyQrCode, reports };
  }

  it('signs in once it is scanned and confirmed', async () => {
    const { reports, open, isSignedIn } = await show(reply('0x38'), reply('0x39'), { code: 0, data: { a2: 'ticket' } });
    expect(reports).toEqual(['getQrCodeFinish', '0x39', '0']);
    // Both Login and the page with the code were open at the start; success takes the latter away.
    expect(open).toEqual(['Login']);
    await vi.waitFor(() => expect(isSignedIn()).toBe(true));
  });

  it('is asked about again when the host leaves a question unanswered', async () => {
    // Never settles, so the second state is reached only if the polling gives up waiting for this
    // answer and asks anew.
    const silence = new Promise(() => {});
    const { isSignedIn } = await show(silence, { code: 0, data: { a2: 'ticket' } });
    await vi.advanceTimersByTimeAsync(9000);
    await vi.waitFor(() => expect(isSignedIn()).toBe(true));
  });

  it.each(['0x37', '0x6b'])('is no longer asked about after %s', async (end) => {
    const { reports, verifyQrCode } = await show(reply(end));
    expect(reports).toEqual(['getQrCodeFinish', end]);
    expect(verifyQrCode).toHaveBeenCalledTimes(1);
  });

  it('does nothing any more when its page is left', async () => {
    const { dispatch, verifyQrCode, open, isSignedIn } = await show();
    await dispatch({ type: 'login/exitQrCodeAuthPoll' });
    // From now on the host would report success. A poll that was still running would sign in and
    // close the page, and the check below would see both.
    verifyQrCode.mockResolvedValue({ code: 0, data: {} });
    await vi.advanceTimersByTimeAsync(3000);
    expect([open.length, isSignedIn()]).toEqual([2, false]);
  });
});

it.each<[LoginType['key'], boolean, LoginType['key'][]]>([
  ['password', false, ['message', 'authorize']],
  ['password', true, ['message', 'qrcode']],
  ['message', false, ['password', 'authorize']],
  ['qrcode', true, ['password', 'message']],
])('beside %s (terminal: %s) offers %j', async (key, isPosDevice, others) => {
  const { dispatch, getState } = start({});
  // Set before the dispatch, because the ways offered depend on it: a terminal gets qrcode where
  // other devices get authorize.
  Global.isPosDevice = isPosDevice;
  await dispatch({ type: 'login/changeLoginType', payload: { loginType: LOGIN_TYPE_ENUM()[key] } });
  const { currentLoginType, otherLoginTypes } = getState().login;
  expect([currentLoginType.key, otherLoginTypes.map((type) => type.key)]).toEqual([key, others]);
});
