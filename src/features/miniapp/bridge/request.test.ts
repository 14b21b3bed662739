/*
 * Runs request against a local gateway with the web host's modules in place of the native ones.
 * Each test calls start first, which builds a signed-in application and fills the mini-app Global,
 * and then sends what call describes. The cases cover signing, what is kept from pages and logs,
 * uploads, defaults kept by mini-app, and the wait during a verification. Global and logged are
 * shared by the tests, so they are restored or emptied around them.
 */
import { NativeModules } from 'react-native';
import { afterAll, beforeEach, expect, it, vi } from 'vitest';
import { uploadAddress } from '#/../gateway/core/files';
import { functions } from '#/../gateway/core/functions';
import { freshApp } from '#/../tests/freshApp';
import { connect, serveGateway, signIn } from '#/../tests/localGateway';
import KivMiniAppUtil from '#/../web/host/modules/KivMiniAppUtil';
import { KivMaNativeApi } from '#/host/KivMaNativeApi';
import { Global as App } from '#/shell/Global';
import { Global } from '../sdk/Global';
import { hostConfig } from '../sdk/hostConfig';
import type { H5Request } from './h5Request';
import { filesOf } from './pageFiles';
import { request } from './request';

serveGateway();

/**
 * A shallow copy is enough, since start replaces fields of Global and doesn't change what they
 * hold. The keys are deleted before the copy is put back, because assigning alone would leave
 * those that start has added.
 */
const before = { ...Global };
afterAll(() => {
  for (const name of Object.keys(Global)) delete Global[name as keyof typeof Global];
  Object.assign(Global, before);
});

const logged: unknown[] = [];

/**
 * Faults are merged over the default parameters of the gateway, so { fail: '605:local.echo' }
 * makes that function answer with code 605. The second argument plays the verification screen and
 * by default passes at once.
 */
function start(faults: object = {}, verifyRiskRequest = async () => ({ code: 0, data: 'new-risk-token' })) {
  freshApp();
  connect();
  signIn();
  App.deviceId = 'device-1';
  const getTarnDefaultParams = async () => ({ ...(await KivMiniAppUtil.getTarnDefaultParams()), ...faults });
  const saveLog = (line: string) => logged.push(line);
  NativeModules.KivMiniAppUtil = { ...KivMiniAppUtil, getTarnDefaultParams, saveLog };
  const config = hostConfig();
  Object.assign(Global, config, { ilkoConfig: { ...config.ilkoConfig, verifyRiskRequest } });
}

const json = { 'Content-Type': 'application/json' };
const form = { 'Content-Type': 'application/x-www-form-urlencoded' };
const body = JSON.stringify({ name: '空调 & 冰箱' });

/**
 * The three arguments reach different depths: more replaces whole fields of the request, params
 * and config are merged into theirs. Headers given in config replace the form header entirely, so
 * the JSON cases carry no trace of it.
 */
const call = (more: object = {}, params: object = {}, config: object = {}): H5Request => ({
  httpMethod: 'post',
  miniAppUid: 'app-1',
  httpParams: {
    url: '/gateway/',
    params: { functionId: 'local.echo', body, ...params },
    config: { isTarn: true, headers: form, ...config },
  },
  ...more,
});

beforeEach(() => {
  logged.length = 0;
  for (const channel of ['log', 'warn', 'error'] as const) vi.spyOn(console, channel).mockReturnValue();
});

it.each([
  ['a form', call()],
  ['JSON', call({}, {}, { headers: json })],
  [
    'a form of a named character set',
    call({}, {}, { headers: { 'content-type': `${form['Content-Type']};charset=UTF-8` } }),
  ],
  ['JSON of a named character set', call({}, {}, { headers: { 'Content-Type': 'application/json; charset=utf-8' } })],
  ['a query', call({ httpMethod: 'GET' })],
  ['the gateway without its address', call({ httpParams: { ...call().httpParams, url: '' } })],
  [
    'a text of parameters',
    call({ httpParams: { ...call().httpParams, params: `functionId=local.echo&body=${encodeURIComponent(body)}` } }),
  ],
])('signs %s so that the gateway takes it', async (_, asked) => {
  // The echoed name holds "&" and Chinese characters, so a body that was encoded wrongly or signed
  // in another form than it was sent would not come back equal.
  start();
  const { success } = await request(asked);
  expect(success).toMatchObject({ status: 200, data: { success: true, data: { name: '空调 & 冰箱' } } });
});

it('leaves the login out of answers and logs', async () => {
  start();
  // The answer sets a login cookie and fails with 500, so the error path is searched for secrets
  // as well as the success path.
  functions['test.cookies'] = () => new Response('{}', { status: 500, headers: { 'set-cookie': 'wskey=fresh' } });
  const answers = [await request(call()), await request(call({}, { functionId: 'test.cookies' }))];
  expect(answers[1]?.error).toMatchObject({ status: 500, config: { headers: form } });
  const seen = JSON.stringify([answers, logged]);
  for (const secret of [App.token, App.vexaLoginInfo.a2, 'wskey']) expect(seen).not.toContain(secret);
});

// Another host, a host that merely begins like the local one, an address without a scheme, and a
// path that climbs out of the gateway.
it.each([
  'https://elsewhere.example/',
  'http://localhost.elsewhere.example/gateway/',
  '//elsewhere.example/gateway/',
  '/../host/session',
])('sends nothing signed to %s', async (url) => {
  start();
  const open = vi.spyOn(XMLHttpRequest.prototype, 'open');
  const { error } = await request(call({ httpParams: { ...call().httpParams, url } }));
  expect(error).toMatchObject({ message: '签名请求只能发往网关' });
  // The log is sent meanwhile.
  expect(open.mock.calls.map(([, address]) => address)).not.toContain(url);
});

it('sends a call of any other server as the page describes it', async () => {
  start();
  const opened = vi.spyOn(XMLHttpRequest.prototype, 'open');
  // The stub fails at once, so nothing leaves the machine. The outcome of the call doesn't matter
  // here, only what was opened and sent.
  const sent = vi.spyOn(XMLHttpRequest.prototype, 'send').mockImplementation(function (this: XMLHttpRequest) {
    this.onerror?.(new ProgressEvent('error'));
  });
  const config = { headers: json, params: { page: 2 } };
  // The address already has a query, so page=2 is joined with "&". The params become the JSON
  // body, to which the device's uuid is added.
  await request({ httpMethod: 'POST', httpParams: { url: 'https://else.example/?a=1', params: { b: 3 }, config } });
  expect(opened.mock.calls).toContainEqual(['POST', 'https://else.example/?a=1&page=2']);
  expect(sent.mock.calls).toContainEqual([JSON.stringify({ b: 3, uuid: 'device-1' })]);
});

it('lets no page ask the host for a key', async () => {
  start();
  const httpParams = { url: '/host/session', params: {}, config: { headers: json } };
  expect(await request({ httpMethod: 'post', httpParams })).toMatchObject({ error: { message: '请求地址不可用' } });
});

it.each(['/selvo/cache/a.jpg', 'Library/Caches/a.jpg'])(
  'uploads the file %s for the mini-app that got it from the host, and no other',
  async (filePath) => {
    start();
    // Both files exist, so a refusal below can't be explained by a missing file.
    for (const path of [filePath, '/selvo/cache/data/ma_data.db']) await KivMaNativeApi.base64ToFile('YWJj', path);
    // Only this path is handed over, and only to app-1.
    filesOf('app-1').take([{ imagePath: filePath }]);
    const { uploadUrl, url } = uploadAddress();
    const put = (path?: string, miniAppUid = 'app-1') =>
      request({
        httpMethod: 'put',
        miniAppUid,
        httpParams: { url: uploadUrl, type: 'uploadToVexaOss', params: { filePath: path }, config: { headers: {} } },
      });
    expect(await put(filePath)).toMatchObject({ success: { status: 200 } });
    expect(await (await fetch(new URL(url, location.href))).text()).toBe('abc');
    expect(await put()).toMatchObject({ error: { errorMsg: '需要传入文件路径' } });
    // A file that exists but was never handed over, a path that leads to it through the one that
    // was, and the right path asked for by another mini-app.
    const refused = [
      put('/selvo/cache/data/ma_data.db'),
      put(`${filePath}/../data/ma_data.db`),
      put(filePath, 'app-2'),
    ];
    for (const answer of refused) expect(await answer).toMatchObject({ error: { errorMsg: '获取文件失败' } });
  },
);

// The second call of app-1 brings no defaults and is still refused, so the baseURL of the first
// one was kept. The call of app-2 gets as far as the gateway, so it was not kept for everyone.
it('keeps what an app sets for its calls from the other apps', async () => {
  start();
  const url = (miniAppUid: string, httpDefaults?: object) =>
    request(call({ miniAppUid, httpDefaults, httpParams: { ...call().httpParams, url: 'x' } }));
  const wrong = { error: { message: '签名请求只能发往网关' } };
  expect(await url('app-1', { baseURL: 'https://elsewhere.example' })).toMatchObject(wrong);
  expect(await url('app-1')).toMatchObject(wrong);
  // The gateway itself says that it has no such address.
  expect(await url('app-2')).toMatchObject({ error: { status: 404 } });
});

const interrupted = { error: { data: { success: false, message: '处置失败,中断请求' } } };
const refused = { error: { data: { code: '605' } } };
const passed = { success: { data: { success: true } } };

// The last two columns are the results of the risky call and of the one that waited. When the
// verification fails, the first gets the gateway's own 605 and the second is broken off without
// being sent.
it.each([
  ['passed', async () => ({ code: 0, data: 'new-risk-token' }), passed, passed],
  ['closed', async () => ({ code: -3001, data: '' }), refused, interrupted],
  ['broken', async () => Promise.reject(new Error('no screen')), refused, interrupted],
])('lets all pages wait for a verification, which is then %s', async (_, verify, first, second) => {
  let end = () => {};
  const shown = new Promise<void>((opened) => {
    start({ fail: '605:local.echo' }, async () => {
      // Resolving shown here is early enough: end is set in the same run, before the test goes on
      // after its await.
      opened();
      await new Promise<void>((closed) => {
        end = closed;
      });
      return verify();
    });
  });
  const risky = request(call());
  await shown;
  const quiet = vi.fn(() => ({ success: true }));
  functions['test.quiet'] = quiet;
  const waiting = request(call({ miniAppUid: 'app-2' }, { functionId: 'test.quiet' }));
  // Gives the waiting call time to reach the gateway if nothing held it back; without the pause
  // the next check would pass for any code.
  await new Promise((done) => setTimeout(done, 50));
  expect(quiet).not.toHaveBeenCalled();
  end();
  expect(await risky).toMatchObject(first);
  expect(await waiting).toMatchObject(second);
  // It holds nothing back from then on.
  expect(await request(call({}, { functionId: 'test.quiet' }))).toMatchObject(passed);
});
