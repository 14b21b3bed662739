/*
 * Exercises the login services through a complete gateway, from request to response. The helper
 * `ask` plays the browser: it keeps the cookie of the latest answer that sets one and sends it
 * with the next request, so the calls within a test build on each other. A new gateway and an
 * empty cookie precede each test. The cases cover passwords, SMS codes, separate logins per tab
 * and requests from other sites.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { signedIn } from '../core/access';
import { createGateway, type Gateway } from '../core/gateway';
import { staff } from './data/staff';

const [member] = staff;
if (!member) throw new Error('The demo data has no staff.');
const { account, password, phone, pin } = member;

let gateway: Gateway;
/** What the browser keeps. */
let cookie: string;

beforeEach(() => {
  gateway = createGateway();
  cookie = '';
});

async function ask(service: string, params: object = {}, tab = '') {
  const body = JSON.stringify(params);
  const response = await gateway(
    new Request(`http://x/host/${service}`, { method: 'POST', body, headers: { cookie, 'x-host-tab': tab } }),
  );
  const set = response.headers.get('set-cookie');
  // An answer without this header leaves the kept cookie alone, so after a refused password it's
  // still empty.
  if (set) {
    expect(set).toContain('HttpOnly');
    // A browser sends back just the name and value, so the attributes after the first semicolon
    // are dropped.
    cookie = set.split(';')[0] ?? '';
  }
  return response.json();
}

it('keeps a login until it is ended, and lets its ticket end too', async () => {
  expect(await ask('passwordLogin', { username: account, password: 'x' })).toEqual({
    code: -1003,
    data: { replyCode: '0x6' },
  });
  expect(cookie).toBe('');
  const { data } = await ask('passwordLogin', { username: account, password });
  expect(signedIn({ pin, wskey: data.a2 })).toBe(pin);
  expect(await ask('keptLogin')).toEqual({ code: 0, data });
  // Copied before logging out, because the answer to `exitLogin` replaces the cookie. The copy
  // shows that an old cookie no longer helps once its ticket has ended.
  const copied = cookie;
  await ask('exitLogin');
  expect(signedIn({ pin, wskey: data.a2 })).toBeUndefined();
  // The loop assigns the shared variable itself, so `ask` sends in turn no cookie, the old one and
  // one with a meaningless value.
  for (cookie of ['', copied, 'hostLogin=x']) expect(await ask('keptLogin')).toEqual({ code: 0, data: {} });
});

it('signs in with the code of an SMS, once and while it is fresh', async () => {
  // Faking `Date` alone leaves real timers running, so the awaited gateway calls can still finish.
  vi.useFakeTimers({ toFake: ['Date'] });
  const number = { phone, countryCode: '86' };
  const login = (code: string) => ask('codeLogin', { ...number, code });
  expect(await ask('messageCode', { phone: '12', countryCode: '86' })).toMatchObject({ data: { replyCode: '0x1c' } });

  const first = await ask('messageCode', number);
  // The faked clock hasn't moved, so no time has passed of the 60 seconds between two codes.
  expect(await ask('messageCode', number)).toMatchObject({ code: -1070, data: { replyCode: '0x1f' } });
  // Six minutes exceed both the five that a code lasts and the wait before the next, so the old
  // code is stale and a new one can be sent.
  vi.setSystemTime(Date.now() + 6 * 60 * 1000);
  expect(await login(first.message)).toEqual({ code: -1090, data: { replyCode: '0x1e' } });

  const second = await ask('messageCode', number);
  // A wrong code doesn't use up the right one, which works on the next line and is deleted by that
  // success.
  expect(await login('')).toEqual({ code: -1090, data: { replyCode: '0x19' } });
  expect(await login(second.message)).toMatchObject({ code: 0, data: { pin } });
  expect(await login(second.message)).toEqual({ code: -1090, data: { replyCode: '0x19' } });
});

it('keeps a login for each tab; a new one begins with the last of them', async () => {
  const [first, second] = staff.map(({ account }) => account);
  const pinOf = async (tab: string) => (await ask('keptLogin', {}, tab)).data.pin;
  await ask('authorize', { account: first }, 'a');
  await ask('authorize', { account: second }, 'b');
  expect([await pinOf('a'), await pinOf('b'), await pinOf('c')]).toEqual([pin, staff[1]?.pin, staff[1]?.pin]);
  await ask('exitLogin', {}, 'b');
  // Tab c took over the ticket of b, so ending it signs out both. Tab a holds its own ticket and
  // stays signed in. Spreading `Array(3)` gives three undefined values.
  expect([await pinOf('a'), await pinOf('b'), await pinOf('c'), await pinOf('d')]).toEqual([pin, ...Array(3)]);
});

// In the last row `host` differs from `origin`, as it can behind a proxy, and `sec-fetch-site:
// same-origin` is expected to settle it.
it.each([
  [{ origin: 'http://other.example', host: 'localhost:8080' }, 403],
  [{ 'sec-fetch-site': 'cross-site' }, 403],
  [{ origin: 'http://localhost:8080', host: 'localhost:8080' }, 200],
  [{ origin: 'https://shop.example', host: '10.0.0.1', 'sec-fetch-site': 'same-origin' }, 200],
])('signs nobody in for another site: %j', async (headers, status) => {
  const body = JSON.stringify({ account });
  const response = await gateway(new Request('http://x/host/authorize', { method: 'POST', body, headers }));
  expect([response.status, response.headers.has('set-cookie')]).toEqual([status, status === 200]);
});
