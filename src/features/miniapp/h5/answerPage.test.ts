import { expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { Actions } from '#/shell/Actions';
import { Global } from '#/shell/Global';
import type { CommonH5Props } from '../h5Records';
import { answerPage } from './answerPage';

async function ask(functionId: string, params?: object, props: CommonH5Props = {}) {
  const doCallback = vi.fn();
  await answerPage(JSON.stringify({ functionId, params, callbackId: 'cb' }), props, doCallback);
  return doCallback;
}

const extras = { targetUrl: '/gateway/pages/storeGuide' };
const standard = { token: 'T', source: 'Selvo', statusBarHeight: 0 };

it.each<[CommonH5Props, object]>([
  [{ extras }, { ...standard, extras }],
  [{ extras, fromPage: 1 }, standard],
  [
    { extras, businessType: 'service_form_notice' },
    { token: 'T', messageObj: extras },
  ],
  [{ extras, businessType: 'service_form_notice', fromPage: 1 }, { token: 'T' }],
])('tells a page opened with %j who is signed in', async (props, login) => {
  freshApp();
  Global.token = 'T';
  expect(await ask('getLoginInfo', undefined, props)).toHaveBeenCalledWith('cb', login, undefined);
});

it.each([
  ['file:///photos/a.b.png', 'png'],
  ['/photo', '/photo'],
  ['', 'jpg'],
])('gives the chosen picture %j the suffix %s, and reads no other file', async (imagePath, suffix) => {
  const imgPath2Base64 = vi.fn(async () => ({ code: 0, data: 'AAAA' }));
  freshApp({ host: { KivNativeUtil: { imgPath2Base64, chooseSource: async () => [{ imagePath, size: 4 }] } } });
  await ask('openAlbum');
  const read = await ask('imgPath2Base64', { imagePath });
  expect(read).toHaveBeenCalledWith('cb', { code: 0, data: 'AAAA', suffix }, false);
  expect((await ask('imgPath2Base64', { imagePath: '/data/login.db' })).mock.calls[0]?.[1]).toMatchObject({ code: -1 });
  expect(imgPath2Base64).toHaveBeenCalledTimes(1);
});

it.each(['CustomerAuth', 'CustomerList'])(
  'answers once with the customer who agrees on the page %s, which closes',
  async (top) => {
    const app = freshApp();
    app.dispatch({ type: 'Common/updateState', payload: { userInfo: { pin: 'lin_xia', shopId: '8' } } } as never);
    const open = playRouter('Home', 'CommonH5');
    const push = vi.spyOn(Actions, 'push');
    const doCallback = await ask('customerAuth', { extra: { from: 'page' } });
    await ask('customerAuth');
    expect(push).toHaveBeenCalledTimes(1);
    const [page] = push.mock.lastCall ?? [];
    const { callback } = { ...page?.props } as { callback: (pin: string) => void };
    Actions.replace({ routeName: top } as never);
    callback('su_wan');
    callback('su_wan');
    expect(open).toEqual(['Home', 'CommonH5']);
    expect(doCallback).toHaveBeenCalledTimes(1);
    expect(doCallback.mock.calls[0]?.[1]).toMatchObject({ customerPin: 'su_wan', extra: { from: 'page' } });
  },
);

it('has no answer to what it does not know', async () => {
  const warn = vi.spyOn(console, 'warn').mockReturnValue();
  expect(await ask('constructor')).not.toHaveBeenCalled();
  expect(warn).toHaveBeenCalledWith('消息functionId不支持');
});
