import { beforeEach, expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { connect, serveGateway, signIn } from '#/../tests/localGateway';
import { KivMiniAppConsole } from './console';
import { signHMAC256 } from './crypto';
import { Global } from './Global';
import { hostConfig } from './hostConfig';
import { request, type SdkRequest } from './request';

const before = { ...Global };
const saveLog = vi.fn();
beforeEach(() => {
  vi.spyOn(console, 'warn').mockReturnValue();
  saveLog.mockClear();
  for (const name of Object.keys(Global)) delete Global[name as keyof typeof Global];
  Object.assign(Global, before);
});

interface Sent {
  method: string;
  url: string;
  headers: Record<string, string>;
  body?: string;
}

/** Lets one call out and shows how it went. */
async function sent(args: SdkRequest, status = 200): Promise<{ call: Sent; result: object }> {
  const calls: Sent[] = [];
  freshApp({ host: { KivMiniAppUtil: { saveLog, getTarnDefaultParams: async () => ({ clientVersionBuild: '77' }) } } });
  class Xhr {
    status = status;
    response = '{"success":true,"code":"200"}';
    call: Sent = { method: '', url: '', headers: {} };
    onload?: () => void;
    open = (method: string, url: string) => Object.assign(this.call, { method, url });
    setRequestHeader(name: string, value: string) {
      this.call.headers[name] = value;
    }
    getAllResponseHeaders = () => '';
    send(body?: string) {
      calls.push({ ...this.call, body });
      this.onload?.();
    }
  }
  vi.stubGlobal('XMLHttpRequest', Xhr);
  Object.assign(Global, { host: 'https://tarn', tarnAppId: 'app', tarnSecret: 'secret', getUuid: () => 'device' });
  const result = await request({ needLog: false, ...args });
  return { call: calls[0] as Sent, result };
}

it.each([
  ['post', {}, 'POST', 'body'],
  ['GET', {}, 'GET', 'query'],
  ['delete', {}, 'DELETE', 'body'],
  ['get', { 'Content-Type': 'application/json' }, 'POST', 'query'],
])('sends a signed call (%s %o)', async (method, headers, sentBy, place) => {
  const params = { count: 2, name: '门 店' };
  const { call, result } = await sent({ functionId: 'a.b', method, headers, params, extraParams: { number: 5 } });
  expect(result).toEqual({ success: true, code: '200' });
  expect(call.method).toBe(sentBy);
  const form = Object.fromEntries(new URLSearchParams(place === 'body' ? call.body : call.url.split('?')[1]));
  const { sign, number, ...signed } = form;
  expect(number).toBe('5');
  expect(sign).toBe(signHMAC256(signed, 'secret'));
  expect(form).toMatchObject({ appid: 'app', functionId: 'a.b', uuid: 'device', openudid: 'device', build: '77' });
  expect(JSON.parse(form.body ?? call.body ?? '')).toEqual(params);
  expect('body' in form).toBe(call.headers['Content-Type'] !== 'application/json');
});

it('answers every failure alike, and logs it only where it may', async () => {
  const failed = { success: false, message: '请求出错' };
  expect((await sent({ functionId: 'a.b' }, 500)).result).toEqual(failed);
  expect(saveLog).not.toHaveBeenCalled();
  expect((await sent({ functionId: 'a.b', needLog: true }, 500)).result).toEqual(failed);
  expect(saveLog.mock.calls.join()).toContain('请求出错: "Error: http 500"');
});

it('is let in by the gateway, signed with the key of the page, and leaves no login in the log', async () => {
  freshApp();
  connect();
  signIn();
  Object.assign(Global, hostConfig());
  const log = vi.spyOn(KivMiniAppConsole, 'log');
  expect(
    await request({ functionId: 'app.cart.area.getChildAreaList', method: 'GET', params: { body: { areaId: 0 } } }),
  ).toMatchObject({
    success: true,
  });
  expect(JSON.stringify(log.mock.calls)).not.toMatch(/wskey|token=/);
  Global.ilkoConfig = undefined;
  expect(await request({ functionId: 'app.cart.area.getChildAreaList' })).toMatchObject({
    success: false,
    code: '401',
  });
});

serveGateway();
