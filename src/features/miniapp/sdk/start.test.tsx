import { act, render, screen } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { press } from '#/../tests/press';
import { t } from '#/i18n/i18n';
import { OverlayHost } from '#/kit/Portal';
import { ClientTypeEnum } from '#/shell/clientType';
import { Global as App } from '#/shell/Global';
import { Global } from './Global';
import { hostConfig } from './hostConfig';
import { handleCookie, handleTarnRequestParams, reqVexaLoginJumpToken } from './hostHooks';
import { KivMiniAppApi } from './KivMiniAppApi';
import { ostraShowKivDialog } from './updateDialogs';
import { type OstraDialogOptions, updateEngine } from './updateEngine';

const engine = { initConsumeUpdatePolling: vi.fn(), stopConsumeUpdatePolling: vi.fn() };
const sqlite = {
  openDatabase: async () => ({ code: 0, dbVersion: '2' }),
  tableExists: async () => true,
  executeQuery: async () => ({ code: 0, results: [{ uid: 'a', version: '1.2' }] }),
};
const answers = { 'ostra.consume.recordLogs': {}, 'ostra.consume.checkClientBindAndUpdate': { data: [] } };

beforeEach(() => {
  vi.clearAllMocks();
  vi.spyOn(console, 'log').mockReturnValue();
  vi.spyOn(console, 'error').mockReturnValue();
  Object.assign(updateEngine, engine);
});

it('starts with what the host gives, tells the platform what is installed, and looks for updates when asked to', async () => {
  const app = freshApp({ host: { MASQLiteModule: sqlite }, answers });
  const checkParams = () => ({});
  await KivMiniAppApi.initSdk({ ...hostConfig(), consumeUpdatePolling: { checkParams, intervalMs: 5 } });
  expect(engine.initConsumeUpdatePolling).toHaveBeenCalledExactlyOnceWith(checkParams, {}, { intervalMs: 5 });
  const bound = app.calls.find(({ functionId }) => functionId.endsWith('checkClientBindAndUpdate'));
  expect(bound?.params).toEqual({
    clientUid: hostConfig().clientUid,
    localAppVersions: [{ uid: 'a', version: '1.2', resourceStatus: 1 }],
  });
  expect(await KivMiniAppApi.getAllLocalMiniAppVersion()).toEqual({ a: '1.2' });

  const { ilkoConfig, ...rest } = hostConfig();
  await KivMiniAppApi.initSdk({ ...rest, getBaseInfo: undefined, version: undefined });
  expect(engine.stopConsumeUpdatePolling).toHaveBeenCalledOnce();
  expect([Global.version, Global.ilkoConfig]).toEqual([undefined, expect.objectContaining({ handleCookie })]);
});

it('starts once for sign-in and home, which ask at the same time', async () => {
  const app = freshApp({ host: { MASQLiteModule: sqlite }, answers });
  const start = () => app.dispatch({ type: 'miniApp/initMaApp', payload: { deferConsumePollBoot: true } });
  await Promise.all([start(), start()]);
  expect(app.calls.filter(({ functionId }) => functionId.endsWith('checkClientBindAndUpdate'))).toHaveLength(1);
});

it('stays as it was when it gets no key and the host has none', async () => {
  freshApp({ host: { KivMiniAppUtil: { saveLog: () => {}, getTarnDefaultParams: async () => ({}) } } });
  const before = { ...Global };
  await KivMiniAppApi.initSdk({ ...hostConfig(), host: 'https://other', tarnSecret: '' });
  expect(Global).toEqual(before);
  expect(engine.stopConsumeUpdatePolling).toHaveBeenCalledOnce();
});

it('hands its texts to pages under the name that they know', () => {
  const { langCode, langData } = hostConfig().getInternationalData?.() ?? {};
  expect([langCode, langData?.translation?.confirm]).toEqual(['zh_CN', '确定']);
});

it('gives a page call the login and what every call carries', async () => {
  freshApp();
  Object.assign(App, { vexaLoginInfo: { pin: '林/a', a2: 'ticket' }, clientType: ClientTypeEnum.phone });
  const login = 'pin=%E6%9E%97/a;wskey=ticket;clientType=APP;';
  expect([await handleCookie(''), await handleCookie('unionwsws=1,2;')]).toEqual([login, `${login}unionwsws=1,2;`]);
  App.identityInfo.currTenant = 'F0';
  const form = await handleTarnRequestParams({ functionId: 'a.b', xAPITz: 'UTC', body: '{"id":7,"version":"old"}' });
  expect(form).toMatchObject({ scval: 'F0', functionId: 'a.b', xAPITz: 'UTC', xAPICurrency: 'CNY' });
  expect(JSON.parse(String(form.body))).toMatchObject({ id: 7, version: expect.stringMatching(/^v\d/) });
});

it('says when a page can not open signed in', async () => {
  const requestJumpToken = vi.fn(async () => ({ code: 0, data: { url: 'u', token: 't' } }) as object);
  freshApp({ host: { KivVexaLoginModule: { initSDK: async () => ({ code: 0 }), requestJumpToken } } });
  render(<OverlayHost />);
  const ask = () => reqVexaLoginJumpToken({ action: 'to', to: 'https://selvo.example' });
  expect(await ask()).toEqual({ url: 'u', token: 't' });
  requestJumpToken.mockResolvedValue({ code: -1 });
  await act(async () => expect(await ask()).toBeNull());
  expect(screen.getByText(t('loginStateFailed'))).toBeTruthy();
});

it('offers one work order for the faults that pages meet', async () => {
  const app = freshApp({ host: { MASQLiteModule: sqlite }, answers });
  App.token = 'ticket';
  render(<OverlayHost />);
  await act(() => app.dispatch({ type: 'miniApp/initMaApp' }));
  const tell = (data?: object) => act(async () => KivMiniAppApi.h5RequestListen?.(data && { data }));
  await tell();
  await tell({ resCode: '0' });
  expect(screen.queryByRole('dialog')).toBeNull();
  await tell({ resCode: 'RA9999' });
  await tell({ resCode: 'RA9999' });
  expect(screen.getAllByText(t('goToSubmit'))).toHaveLength(1);
});

it.each([ClientTypeEnum.phone, ClientTypeEnum.pad])(
  'shows how far an update is, and lets it go on behind (%s)',
  async (clientType) => {
    freshApp();
    playRouter('HomeView');
    App.clientType = clientType;
    render(<OverlayHost />);
    let setProgress: (progress: unknown) => void = () => {};
    const options = {
      title: '下载更新',
      confirmText: '后台下载',
      progressMode: true,
      onConfirm: vi.fn(),
      onProgressMount: (set: typeof setProgress) => {
        setProgress = set;
      },
      hide: undefined as (() => void) | undefined,
    };
    await act(async () => ostraShowKivDialog(options));
    expect(options.hide).toBeTypeOf('function');
    const shown = () => screen.getByRole('progressbar').getAttribute('aria-valuenow');
    const values = [42, 150, -3, Number.NaN, '50'].map((value) => {
      act(() => setProgress(value));
      return shown();
    });
    expect(values).toEqual(['42', '100', '0', '0', '0']);
    await press('后台下载');
    expect(options.onConfirm).toHaveBeenCalledOnce();
    expect(screen.queryByRole('dialog')).toBeNull();

    const question: OstraDialogOptions = { title: '更新', message: '有新版本', confirmText: '好', onCancel: () => {} };
    await act(async () => ostraShowKivDialog(question));
    expect(screen.getAllByRole('button').map((button) => button.textContent)).toEqual(['好']);
    act(() => question.hide?.());
  },
);
