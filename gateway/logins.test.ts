/*
 * Tests the host's login services through the whole gateway, with ask playing a browser that keeps
 * one cookie between calls. Each test starts with a new gateway and no cookie. Codes that were
 * sent live in a map of the logins module, which a new gateway doesn't empty.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { signedIn } from './access';
import { staff } from './data/staff';
import { createGateway, type Gateway } from './gateway';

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

async function ask(service: string, params: object = {}) {
  const body = JSON.stringify(params);
  const response = await gateway(
    new Request(`http://x/host/${service}`, { method: 'POST', body, headers: { cookie } }),
  );
  const set = response.headers.get('set-cookie');
  if (set) {
    expect(set).toContain('HttpOnly');
    // Keeps the name and value only; Path, Max-Age and the rest are not sent back by a browser.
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
  // Taken before the logout, to show that the old cookie is worthless once its ticket has ended.
  const copied = cookie;
  await ask('exitLogin');
  expect(signedIn({ pin, wskey: data.a2 })).toBeUndefined();
  // The loop assigns the outer cookie, so each ask sends the next one: none, the ended login, and
  // one without a ticket.
  for (cookie of ['', copied, 'hostLogin=x']) expect(await ask('keptLogin')).toEqual({ code: 0, data: {} });
});

it('signs in with the code of an SMS, once and while it is fresh', async () => {
  // Only Date is faked; real timers go on, so awaited answers still arrive.
  vi.useFakeTimers({ toFake: ['Date'] });
  const number = { phone, countryCode: '86' };
  const login = (code: string) => ask('codeLogin', { ...number, code });
  expect(await ask('messageCode', { phone: '12', countryCode: '86' })).toMatchObject({ data: { replyCode: '0x1c' } });

  const first = await ask('messageCode', number);
  expect(await ask('messageCode', number)).toMatchObject({ code: -1070, data: { replyCode: '0x1f' } });
  // Six minutes are past both the code's life of five and the wait of 60 seconds, so a second code
  // can be asked for below.
  vi.setSystemTime(Date.now() + 6 * 60 * 1000);
  expect(await login(first.message)).toEqual({ code: -1090, data: { replyCode: '0x1e' } });

  const second = await ask('messageCode', number);
  expect(await login('')).toEqual({ code: -1090, data: { replyCode: '0x19' } });
  expect(await login(second.message)).toMatchObject({ code: 0, data: { pin } });
  expect(await login(second.message)).toEqual({ code: -1090, data: { replyCode: '0x19' } });
});
