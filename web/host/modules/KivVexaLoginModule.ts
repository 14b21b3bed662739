/*
 * Answers the application's login calls through the login service, while the `login` launch option
 * chooses which obstacle is played on the way. Password logins, code logins and requests for a
 * message code first pass verify; the logins then pass meet, which can answer that the account is
 * locked or hand the login to the risk flow. The option is read once, when the module loads, so it
 * holds until the page is loaded again.
 */
import type { JumpTokenResult, KivVexaLoginModule, LoginResult, MessageCodeResult } from '#/host/KivVexaLogin';
import { takeGiven } from '../../givenOnce';
import { emit } from '../events';
import { forgetJournal } from '../journal';
import { launchOptions } from '../launchOptions';
import { checkLoginCode, makeLoginCode } from '../loginQrCode';
import { askKeptLogin, askLogin, authorizeInShoppingApp } from '../loginService';
import { showMessageCode } from '../messageCode';
import { showSheet } from '../sheet';
import { hostText } from '../texts';

const { login: played } = launchOptions;

const accountLocked = { code: -1004, data: {} };
const accountUnknown = -1403;
const codeExpired = { code: -1090, data: { replyCode: '0x1e' } };

const verificationCanceled = { code: -1009 };

/** The verification before a login, which is mostly not needed. Either way the application hears of it. */
async function verify(): Promise<boolean> {
  emit('onVerifyEvent', {});
  if (played !== 'captcha') return true;
  return showSheet(hostText('riskCheck'), hostText('loginCheckHint'), [
    { text: hostText('riskPass'), value: true },
    { text: hostText('cancel'), value: false },
  ]);
}

/** Signs in, unless the address asks for something to come in between. */
async function meet(login: () => Promise<LoginResult>): Promise<LoginResult> {
  // The login comes as a function, so a locked account is answered without the login service being
  // asked, and the risk flow receives a login that hasn't started yet.
  if (played === 'locked') return accountLocked;
  return played === 'risk' ? (await import('../riskyLogin')).holdRiskyLogin(login) : login();
}

export default {
  initSDK: async () => ({ code: 0 }),
  async getVexaLoginInfo() {
    // `?as=manager`
    const account = takeGiven('as');
    // Without a given account nothing is asked here. An unknown one is only logged, and the kept
    // login is the answer in either case.
    const answer = account && (await askLogin('authorize', { account }));
    if (answer && answer.code === accountUnknown) console.error(`No demo account is named "${account}".`);
    return askKeptLogin();
  },
  async vexaLogin(params) {
    if (!(await verify())) return verificationCanceled;
    // Only a message code can expire: under `expired` a PASSWORD login still goes on to meet.
    if (played === 'expired' && params.type === 'MESSAGE_CODE') return codeExpired;
    return meet(() => askLogin(params.type === 'PASSWORD' ? 'passwordLogin' : 'codeLogin', params));
  },
  async getVexaMsgCode(params) {
    if (!(await verify())) return verificationCanceled;
    // The message is split off and shown by the host, so the application receives only the rest of
    // the answer.
    const { message, ...answer } = await askLogin<MessageCodeResult>('messageCode', params);
    if (answer.code === 0 && message) showMessageCode(message);
    return answer;
  },
  checkVexaAppInstalled: async () => ({
    isVexaAppInstalled: played !== 'noApp',
    isVexaAppSupportAPI: played !== 'oldApp',
  }),
  // When the shopping app gives no result, the null or undefined becomes code -1405, so callers
  // get a code either way.
  loginWithVexaApp: () => meet(async () => (await authorizeInShoppingApp()) ?? { code: -1405 }),
  getLoginStateByRisk: async (token) => (await import('../riskyLogin')).finishRiskyLogin(token),
  reqQrCodePicture: makeLoginCode,
  verifyQrCode: async (key) => checkLoginCode(key),
  setVexaPasswordWithParams: async () => ({ code: -1094 }),
  async freeVerify() {},
  async updateUnionFingerprintId() {},
  exitVexaLogin() {
    forgetJournal();
    return askLogin('exitLogin');
  },
  requestJumpToken: () => askLogin<JumpTokenResult>('jumpToken'),
  getCountryCodeList: async () => ({ code: 0, data: { common: [{ countryCode: '86' }, { countryCode: '852' }] } }),
  async updateCountryType() {},
} satisfies KivVexaLoginModule;
