/*
 * Tries the gateway from request to answer: the checks on a call, data kept over a restart, the
 * bridge from Node's requests, sealed values and private photos. Signed calls go through `call`,
 * which reaches a handler that the test itself puts into the shared `functions` under
 * "test.private". Store and keys are shared by the whole module, so a gateway has to be created
 * before anything is signed for it; as an argument of `call`, `createGateway()` runs first.
 */
import { mkdirSync, mkdtempSync, readdirSync, readFileSync, rmSync, statSync, writeFileSync } from 'node:fs';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { Readable } from 'node:stream';
import { afterEach, expect, it, vi } from 'vitest';
import { uploadAddress, viewAddress } from './files';
import { functions } from './functions';
import { createGateway, type Gateway } from './gateway';
import { issueTicket, signFor } from './keys';
import { answerNode } from './node';
import { seal, unseal } from './sealed';
import { signedText } from './signature';
import { openStore, stored } from './store';
import { keepLogin } from './tabs';

const folder = mkdtempSync(join(tmpdir(), 'selvo-'));
// The folder is made once but removed after each test, so a test that writes into it directly has
// to make it again. Opening the store without a folder puts it back in memory for the next test.
afterEach(() => {
  rmSync(folder, { recursive: true, force: true });
  openStore();
});

const pin = 'lin_xia';

function call(gateway: Gateway, fields: Record<string, string> = {}, cookies: Record<string, string> = {}) {
  const form: Record<string, string> = {
    appid: 'selvo',
    functionId: 'test.private',
    t: String(Date.now()),
    hostSession: 'page',
    scval: 'F0',
    ...fields,
  };
  // Signed last, over the fields as the case has changed them. A call with `t: '1'` thus carries a
  // right signature and is refused for its time alone; only a given `sign` stays as it is.
  form.sign ??= signFor('page', signedText(form));
  // The tickets are issued to `pin` whatever the case says, so `{ pin: 'other' }` sends one
  // person's name with another's tickets.
  const all = { pin, wskey: issueTicket('wskey', pin), token: issueTicket('token', pin), ...cookies };
  const cookie = Object.entries(all)
    .map((pair) => pair.join('='))
    .join('; ');
  const body = new URLSearchParams(form).toString();
  const request = new Request('http://localhost/gateway/', { method: 'POST', body, headers: { cookie } });
  return gateway(request).then((response) => response.json());
}

// "100%" is no valid percent-encoding, and `decodeURIComponent` throws on it; a cookie that isn't
// the gateway's must not break the call.
it.each([
  ['a good call', {}, {}, { success: true, code: '200', data: pin }],
  ['a forged signature', { sign: '00' }, {}, { success: false, code: '403', message: 'Wrong signature' }],
  ['another application', { appid: 'other' }, {}, { success: false, code: '403', message: 'Unknown appid' }],
  ['an old call', { t: '1' }, {}, { success: false, code: '403', message: 'Wrong time' }],
  ['the ticket of someone else', {}, { pin: 'other' }, { success: false, code: '401' }],
  ['no token', {}, { token: '' }, { success: false, code: '401' }],
  ["another server's cookie", {}, { other: '100%' }, { success: true, data: pin }],
  ['a tenant that is not theirs', { scval: 'T9' }, {}, { success: false, resCode: 'RA0306' }],
])('checks each call: %s', async (_, fields, cookies, answer) => {
  // Without `open` on the handler, `checkCall` is given nothing that would let a call in without a
  // login.
  functions['test.private'] = (_params, { pin }) => ({ data: pin });
  expect(await call(createGateway(), fields, cookies)).toMatchObject(answer);
});

it.each([
  ['en_US', 'No such contract'],
  ['zh_CN', '合同不存在'],
])("tells what the customer's phone shows in the language of the page: %s", async (language, refusal) => {
  const body = JSON.stringify({ contractCode: '0', language });
  const answer = await createGateway()(new Request('http://localhost/host/confirmContract', { method: 'POST', body }));
  expect(await answer.json()).toEqual({ refusal });
});

it('keeps what was changed, readable by its owner only, until it begins again', async () => {
  const visits = stored('visits', () => ({ count: 0 }));
  // `++value.count` returns the new count: the first gateway makes it 1, the second goes on from
  // the kept data to 2, and `fresh` starts over, so 1 again.
  functions['test.private'] = () => ({ data: visits.change((value) => ++value.count) });
  await call(createGateway({ folder }));
  expect(await call(createGateway({ folder }))).toMatchObject({ data: 2 });
  expect(readdirSync(folder).sort()).toEqual(['gateway.json', 'key']);
  // The mask cuts off the bits for the kind of file and leaves the permissions.
  for (const file of ['gateway.json', 'key']) expect(statSync(join(folder, file)).mode & 0o777).toBe(0o600);
  expect(await call(createGateway({ folder, fresh: true }))).toMatchObject({ data: 1 });
});

it('sets damaged data aside, and makes a new key for one that was cut off', async () => {
  vi.spyOn(console, 'warn').mockReturnValue();
  mkdirSync(folder, { recursive: true });
  // JSON that breaks off in the middle, as after an interrupted write, next to a key file with
  // nothing in it.
  writeFileSync(join(folder, 'gateway.json'), '{"visits":{"cou');
  writeFileSync(join(folder, 'key'), '');
  functions['test.private'] = () => ({ data: 1 });
  expect(await call(createGateway({ folder }))).toMatchObject({ data: 1 });
  // If nothing was set aside, the name is empty and the next line fails on reading the folder
  // itself.
  const [aside = ''] = readdirSync(folder).filter((name) => name.includes('damaged'));
  expect(readFileSync(join(folder, aside), 'utf8')).toBe('{"visits":{"cou');
  expect(readFileSync(join(folder, 'key'), 'utf8')).toHaveLength(64);
});

/**
 * `writeHead` returns the answer, as Node's does, so that `end` can be chained to it.
 */
const answer = { writeHead: vi.fn(() => answer), end: vi.fn() };
const knock = async (gateway: Gateway, request: object, body: string[] = []) => {
  await answerNode(gateway, Object.assign(Readable.from(body), request) as IncomingMessage, answer as never);
  return answer.writeHead.mock.lastCall;
};

// The web's `Request` and `URL` throw on such input: TRACE is forbidden, a GET can't have a body,
// "a b" is no host, and ":x" after the host is no port.
it.each([
  ['TRACE', '/gateway/', 'localhost', []],
  ['GET', '/gateway/', 'localhost', ['a body']],
  ['GET', '/gateway/', 'a b', []],
  ['GET', ':x', 'localhost', []],
])('refuses an odd request: %s %s at "%s" with %j', async (method, url, host, body) => {
  const gateway = vi.fn();
  expect(await knock(gateway, { method, url, headers: { host } }, body)).toEqual([400, {}]);
  expect(gateway).not.toHaveBeenCalled();
});

it('tells a caller nothing of what broke', async () => {
  const log = vi.spyOn(console, 'error').mockReturnValue();
  const request = { method: 'GET', url: '/gateway/pages/a?wjmpkey=secret', headers: { host: 'localhost' } };
  const broken = async () => {
    throw new Error('at /home/selvo');
  };
  expect(await knock(broken, request)).toEqual([500, {}]);
  // The error goes to the log and not to the caller, and the address is logged without its query,
  // where the key stands.
  expect(log.mock.calls).toEqual([['gateway: /gateway/pages/a', new Error('at /home/selvo')]]);
});

it('lets a caller go who leaves in the middle of a call', async () => {
  const gateway = vi.fn();
  const call = Readable.from(
    (async function* () {
      yield Buffer.from('functionId=');
      throw new Error('aborted');
    })(),
  );
  // The response is an empty object, so any attempt to answer the caller who left would throw and
  // fail the test.
  await answerNode(gateway, call as IncomingMessage, {} as ServerResponse);
  expect(gateway).not.toHaveBeenCalled();
});

it('opens what it has sealed for its purpose alone, and for a day', () => {
  // Faked before sealing, so that the clock can be moved past the day later on.
  vi.useFakeTimers();
  const sealed = seal('contact', '138 0000 1234');
  expect(unseal('contact', sealed)).toBe('138 0000 1234');
  // Another purpose, a changed ending and text that was never sealed: each has to give undefined
  // rather than throw.
  const others = [unseal('cashier', sealed), unseal('contact', `${sealed.slice(0, -4)}AAAA`), unseal('contact', 'x')];
  expect(others).toEqual([undefined, undefined, undefined]);
  vi.advanceTimersByTime(25 * 60 * 60 * 1000);
  expect(unseal('contact', sealed)).toBeUndefined();
});

it('shows private photos where somebody is signed in', async () => {
  const gateway = createGateway();
  const { name, uploadUrl } = uploadAddress('jpg', true);
  const at = (address: string, init?: RequestInit) => gateway(new Request(`http://localhost${address}`, init));
  expect((await at(uploadUrl, { method: 'PUT', body: 'photo' })).status).toBe(200);
  // The login travels as a tab's cookie made by `keepLogin`; a case can swap in a `wskey` that was
  // never issued.
  const see = (address: string, wskey = issueTicket('wskey', pin)) =>
    at(address, { headers: { cookie: keepLogin({ id: 'tab', cookies: {} }, { pin, a2: wskey }) } });
  expect(await (await see(viewAddress(name))).text()).toBe('photo');
  // The first has a ticket but no login, the second a ticket with a forged login, the third a
  // login but no ticket. Private photos need both.
  const refused = [at(viewAddress(name)), see(viewAddress(name), 'forged'), see(`/gateway/files/${name}`)];
  expect((await Promise.all(refused)).map(({ status }) => status)).toEqual([403, 403, 403]);
});
