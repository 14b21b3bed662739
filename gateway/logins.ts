import { randomInt } from 'node:crypto';
import { type Cookies, endLogin, signedIn } from './access';
import { type Staff, staff } from './data/staff';
import { issueTicket } from './keys';

/** How long an SMS code can be used, and how soon another can be asked for. */
const CODE_LIFE = 5 * 60 * 1000;
const RESEND_AFTER = 60;
/** The login outlasts the browser; only the host's own services get it, no script. */
const COOKIE = 'hostLogin';
const YEAR = 365 * 24 * 60 * 60;

const sentCodes = new Map<string, { code: string; time: number }>();

const phones: Record<string, RegExp> = { 86: /^1\d{10}$/, 852: /^\d{8}$/ };

const keep = (login: string, age: number) =>
  `${COOKIE}=${encodeURIComponent(login)}; Path=/host; HttpOnly; SameSite=Strict; Max-Age=${age}`;

const refuse = (code: number, replyCode?: string) => ({ code, data: { replyCode } });

function signIn(member: Staff | undefined, refusal: object): object {
  if (!member) return refusal;
  const { pin } = member;
  const a2 = issueTicket('wskey', pin);
  return Response.json({ code: 0, data: { pin, a2 } }, { headers: { 'set-cookie': keep(`${pin} ${a2}`, YEAR) } });
}

function kept(cookies: Cookies): { pin: string; a2: string } | undefined {
  const [pin = '', wskey = ''] = cookies[COOKIE]?.split(' ') ?? [];
  return signedIn({ pin, wskey }) ? { pin, a2: wskey } : undefined;
}

interface Phone {
  phone: string;
  countryCode: string;
}

/** The maker's accounts, as the host's login SDK reaches them. Codes are those of the SDK. */
export const loginServices = {
  passwordLogin: ({ username, password }: { username: string; password: string }) =>
    signIn(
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

  codeLogin({ phone, code }: Phone & { code: string }) {
    const sent = sentCodes.get(phone);
    if (!sent || sent.code !== code) return refuse(-1090, '0x19');
    if (Date.now() - sent.time > CODE_LIFE) return refuse(-1090, '0x1e');
    sentCodes.delete(phone);
    return signIn(
      staff.find((one) => one.phone === phone),
      refuse(-1087),
    );
  },

  /** The accounts that the maker's shopping app on the played phone knows. */
  accounts: () => staff.map(({ account, name }) => ({ account, name })),

  /** The shopping app has authorized the login. */
  authorize: ({ account }: { account: string }) =>
    signIn(
      staff.find((one) => one.account === account),
      refuse(-1403),
    ),

  keptLogin: (_params: object, cookies: Cookies) => ({ code: 0, data: kept(cookies) ?? {} }),

  exitLogin(_params: object, cookies: Cookies) {
    const login = kept(cookies);
    if (login) endLogin(login.a2);
    return Response.json({ code: 0 }, { headers: { 'set-cookie': keep('', 0) } });
  },
};
