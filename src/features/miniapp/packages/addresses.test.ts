import { beforeEach, expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { Global } from '../sdk/Global';
import { getLoadWebAppData, getLocalUri, type WebAppAddress } from './addresses';
import { ostraRootPath } from './paths';

const versionInfo = { uid: 'a', version: '1', resourceUrl: '', resourceStatus: 1, applicationType: 1 };
const END = 'ostra=1&ostra_lang=zh_CN';

beforeEach(() => {
  for (const level of ['log', 'warn', 'error'] as const) vi.spyOn(console, level).mockReturnValue();
  freshApp({ answers: { 'ostra.consume.recordLogs': {} } });
  // What another start has left would count as the host's.
  for (const name of Object.keys(Global)) delete Global[name as keyof typeof Global];
  Object.assign(Global, { host: 'https://gateway.example', tarnSecret: 'key', getUuid: () => 'device' });
});

it.each([
  ['detail', { id: 7 }, '#/detail?id=7&'],
  ['/detail', { id: 7 }, '#/detail?id=7&'],
  ['', undefined, '#/?'],
])('opens an installed page at "%s"', (path, params, expected) => {
  const page = `file://${ostraRootPath}/u1/1.2.0/cur/dist/index.html`;
  expect(getLocalUri({ uid: 'u1', version: '1.2.0' }, params, false, path)).toBe(page + expected + END);
});

it('lets no parameter say that the page runs elsewhere', () => {
  expect(getLocalUri({ uid: 'u', version: '1' }, { ostra: 0 })).toMatch(/#\/\?ostra=1&ostra_lang=zh_CN$/);
});

it.each<[WebAppAddress, string]>([
  [{ url: 'https://x/', versionInfo, routerPath: '/list' }, `https://x/list?${END}`],
  [{ url: 'https://x', versionInfo, routerPath: 'list', uriParams: { a: '& ' } }, `https://x/list?a=%26%20&${END}`],
  [{ url: 'https://x?v=1', versionInfo, uriParams: { a: 1 } }, `https://x?v=1&a=1&${END}`],
  [{ url: 'https://x?a=1&b=2', uriParams: { b: 3 } }, `https://x?a=1&b=3&${END}`],
  [{ url: 'https://x/#/p?name=%E6%9E%97&key=YQ==&on' }, `https://x/#/p?name=%E6%9E%97&key=YQ==&on&${END}`],
  [{ url: 'https://x/?a=1#/p', uriParams: { c: 'd' } }, `https://x/?a=1&c=d&${END}#/p`],
  [{ url: '' }, ''],
])('makes the address of %o', async (page, expected) => {
  expect(await getLoadWebAppData(page)).toEqual({ targetUrl: expected });
});

it('leads through the login, whose token is in no log', async () => {
  const saveLog = vi.fn();
  freshApp({ host: { KivMiniAppUtil: { saveLog, getTarnDefaultParams: async () => ({}) } } });
  const page = { url: 'https://x', enableVexaLoginJumpToken: true };
  expect(await getLoadWebAppData(page)).toEqual({});
  Global.reqVexaLoginJumpToken = async () => ({ url: 'https://login', token: 'TOKEN' });
  expect(await getLoadWebAppData(page)).toEqual({
    targetUrl: `https://login?wjmpkey=TOKEN&to=${encodeURIComponent(`https://x?${END}`)}`,
  });
  expect(saveLog.mock.calls.flat().join()).toContain('https://login');
  expect(saveLog.mock.calls.flat().join()).not.toContain('TOKEN');
  Global.reqVexaLoginJumpToken = async () => null;
  expect(await getLoadWebAppData(page)).toEqual({ targetUrl: `https://x?${END}` });
});
