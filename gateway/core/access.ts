import { postOf } from '../session/data/staff';
import { isSignedBy, isTicket } from './keys';
import { COOKIE_HEADER, signedText } from './signature';
import { stored } from './store';
import type { Answer } from './types';

const APP_IDS = ['selvo', 'selvoTest'];
/** Clocks of devices differ; a call from another day is no call of now. */
const DAY = 24 * 60 * 60 * 1000;

export type Cookies = Record<string, string | undefined>;

/** What the page sends as its own, else the browser's. */
export const callCookies = (request: Request): Cookies =>
  readCookies(request.headers.get(COOKIE_HEADER) ?? request.headers.get('cookie'));

export function readCookies(header: string | null): Cookies {
  const pairs = (header ?? '').split(/; */).filter(Boolean);
  return Object.fromEntries(pairs.map((pair) => [pair.split('=')[0], decode(pair.replace(/^[^=]*=/, ''))]));
}

/** All servers of a machine share a browser's cookies: some come from others, who may write them differently. */
function decode(value: string): string {
  try {
    return decodeURIComponent(value);
  } catch {
    return value;
  }
}

/** Login tickets of those who have signed out. */
const endedLogins = stored<string[]>('endedLogins', () => []);

export const endLogin = (wskey: string): void => endedLogins.change((tickets) => void tickets.push(wskey));

/** The pin whose login ticket came with the call. */
export function signedIn({ pin = '', wskey = '' }: Cookies): string | undefined {
  return isTicket('wskey', pin, wskey) && !endedLogins.value.includes(wskey) ? pin : undefined;
}

/** By login token, the company that a call has named last: whoever works for several does so for one at a time. */
const lastCompanies = new Map<string, string>();
export const companyOf = (token: string): string | undefined => lastCompanies.get(token);

/** Why a call is refused, or nothing. An open function needs a signature only. */
export function checkCall(form: Record<string, string>, cookies: Cookies, open = false): Answer | undefined {
  const { appid = '', t, hostSession = '', sign = '', scval } = form;
  const wrong = (message: string) => ({ success: false, code: '403', echo: true, message });
  if (!APP_IDS.includes(appid)) return wrong('Unknown appid');
  if (!(Math.abs(Date.now() - Number(t)) < DAY)) return wrong('Wrong time');
  if (!isSignedBy(hostSession, signedText(form), sign)) return wrong('Wrong signature');
  if (open) return undefined;

  const { token = '' } = cookies;
  const pin = signedIn(cookies);
  if (!pin || !isTicket('token', pin, token)) return { success: false, code: '401', message: '登录已过期' };
  if (scval && !postOf(pin, scval)) return { success: false, resCode: 'RA0306', message: '当前租户已失效，请重新登录' };
  if (scval) lastCompanies.set(token, scval);
  return undefined;
}
