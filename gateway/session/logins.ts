import { randomInt } from 'node:crypto';
import { endLogin, signedIn } from '../core/access';
import { issueTicket } from '../core/keys';
import { type HostLogin, keepLogin, keptLogin, type Tab } from '../core/tabs';
import { type Staff, staff } from './data/staff';

/** How long an SMS code can be used, and how soon another can be asked for. */
const CODE_LIFE = 5 * 60 * 1000;
const RESEND_AFTER = 60;

const sentCodes = new Map<string, { code: string; time: number }>();

const phones: Record<string, RegExp> = { 86: /^1\d{10}$/, 852: /^\d{8}$/ };

const refuse = (code: number, replyCode?: string) => ({ code, data: { replyCode } });

function signIn(tab: Tab, member: Staff | undefined, refusal: object): object {
  if (!member) return refusal;
  const { pin } = member;
  const a2 = issueTicket('wskey', pin);
  return answerKeeping(tab, { pin, a2 });
}

const answerKeeping = (tab: Tab, login: HostLogin) =>
  Response.json({ code: 0, data: login }, { headers: { 'set-cookie': keepLogin(tab, login) } });

interface Phone {
  phone: string;
  countryCode: string;
}

/** The maker's accounts, as the host's login SDK reaches them. Codes are those of the SDK. */
export const loginServices = {
  passwordLogin: ({ username, password }: { username: string; password: string }, tab: Tab) =>
    signIn(
      tab,
      staff.find((one) => [one.account, one.phone].includes(username) && one.password === password),
      refuse(-1003, '0x6'),
    ),

  /** Sends an SMS code. The browser's host plays the phone too, so it gets the code with the answer. */
  messageCode({ phone, countryCode }: Phone) {
    if (!phones[countryCode]?.test(phone)) return refuse(-1070, '0x1c');
    const last = sentCodes.get(phone);
    if (last && Date.now() - last.time < RESEND_AFTER * 1000) return refuse(-1070, '0x1f');
    const code = String(randomInt(1_000_000)).padStart(6, '0');
    sentCodes.set(phone, { code, time: Date.now() });
    return { code: 0, data: { expireTime: RESEND_AFTER }, message: code };
  },

  codeLogin({ phone, code }: Phone & { code: string }, tab: Tab) {
    const sent = sentCodes.get(phone);
    if (!sent || sent.code !== code) return refuse(-1090, '0x19');
    if (Date.now() - sent.time > CODE_LIFE) return refuse(-1090, '0x1e');
    sentCodes.delete(phone);
    return signIn(
      tab,
      staff.find((one) => one.phone === phone),
      refuse(-1087),
    );
  },

  /** The accounts that the maker's shopping app on the played phone knows. */
  accounts: () => staff.map(({ account, name }) => ({ account, name })),

  /** The shopping app has authorized the login. */
  authorize: ({ account }: { account: string }, tab: Tab) =>
    signIn(
      tab,
      staff.find((one) => one.account === account),
      refuse(-1403),
    ),

  keptLogin(_params: object, tab: Tab) {
    const { login, isOwn } = keptLogin(tab);
    if (!login || !signedIn({ pin: login.pin, wskey: login.a2 })) return { code: 0, data: {} };
    return isOwn ? { code: 0, data: login } : answerKeeping(tab, login);
  },

  exitLogin(_params: object, tab: Tab) {
    const { login } = keptLogin(tab);
    if (login?.a2 && signedIn({ pin: login.pin, wskey: login.a2 })) endLogin(login.a2);
    return answerKeeping(tab, {});
  },
};
