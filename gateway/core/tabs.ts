import { type Cookies, readCookies, signedIn } from './access';
import { TAB_HEADER } from './signature';

/** The page that asks, one of perhaps several that the browser shows, each with a login of its own. */
export interface Tab {
  id: string;
  cookies: Cookies;
}

export function tabOf(request: Request): Tab {
  const id = request.headers.get(TAB_HEADER) ?? '';
  return { id: /^\w+$/.test(id) ? id : '', cookies: readCookies(request.headers.get('cookie')) };
}

/** Empty after signing out. */
export interface HostLogin {
  pin?: string;
  a2?: string;
}

/** The logins outlast the browser; only the host's own services get them, no script. */
const COOKIE = 'hostLogin';
const YEAR = 365 * 24 * 60 * 60;
/** A cookie holds 4 kB. */
const TABS = 12;

type Kept = [id: string, pin: string, a2: string];

const allKept = ({ cookies }: Tab): Kept[] =>
  (cookies[COOKIE] ?? '')
    .split(',')
    .filter(Boolean)
    .map((entry) => entry.split(' '))
    .map(([id = '', pin = '', a2 = '']) => [id, pin, a2]);

/** The login of a tab. A new one begins with what was done last in any other. */
export function keptLogin(tab: Tab): { login?: HostLogin; isOwn: boolean } {
  const all = allKept(tab);
  const own = all.find(([id]) => id === tab.id);
  const [, pin, a2] = own ?? all.at(-1) ?? [];
  return { login: pin && a2 ? { pin, a2 } : undefined, isOwn: Boolean(own) };
}

/** Whether somebody is signed in on the browser, in whichever tab. */
export const hasLogin = (tab: Tab): boolean => allKept(tab).some(([, pin, wskey]) => signedIn({ pin, wskey }));

/** The cookie that keeps a tab's login beside those of the others. */
export function keepLogin(tab: Tab, { pin = '', a2 = '' }: HostLogin): string {
  const others = allKept(tab).filter(([id]) => id !== tab.id);
  const all: Kept[] = [...others, [tab.id, pin, a2] satisfies Kept].slice(-TABS);
  const isNeeded = all.some(([, , ticket]) => ticket);
  const value = isNeeded ? encodeURIComponent(all.map((entry) => entry.join(' ')).join(',')) : '';
  return `${COOKIE}=${value}; Path=/host; HttpOnly; SameSite=Strict; Max-Age=${isNeeded ? YEAR : 0}`;
}
