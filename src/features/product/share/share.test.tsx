/*
 * Exercises `useShareLayer`, `useSharePoster` and `ShareLayerByTenant` against a mocked host and
 * mocked answers, with fake timers. The mocks pass strings along that can be traced: an answer
 * names a code, drawing puts "data:" before it, and capturing puts "picture of " before that. An
 * assertion on what was sent thus shows which code the picture bore. Time has to be moved by
 * `pass` or `shared` before results can be read.
 */
import { act, fireEvent, render, renderHook, screen } from '@testing-library/react';
import { AppState } from 'react-native';
import { beforeEach, expect, test, vi } from 'vitest';
import { type App, freshApp } from '#/../tests/freshApp';
import { KivLoading } from '#/components/dialog/KivLoading';
import { Global } from '#/shell/Global';
import type { ShareRequest } from '../detail/productDetailService';
import { ShareLayerByTenant } from './ShareLayerByTenant';
import type { ShareLayerProps } from './shareRecords';
import { useShareLayer } from './useShareLayer';
import { useSharePoster } from './useSharePoster';

const SHARE = 'app.production.product.getSkuShareInfo';
const CODE = 'app.qrcode.getWxMiniprogramQRCode';
const host = {
  draw: vi.fn(),
  save: vi.fn(),
  copy: vi.fn(),
  wechat: vi.fn(),
  work: vi.fn(),
  isInstalled: vi.fn(),
};
const share = vi.fn();
let app: App;

// Resetting drops the calls and the behaviour of the test before, so the defaults are set again
// here: all applications installed, all actions successful.
beforeEach(() => {
  vi.useFakeTimers();
  for (const method of Object.values(host)) method.mockReset();
  host.draw.mockImplementation(async (content: string) => `data:${content}`);
  host.save.mockResolvedValue({ code: 0 });
  host.wechat.mockResolvedValue({ errorCode: 0 });
  host.work.mockResolvedValue({ errorCode: 0 });
  host.isInstalled.mockResolvedValue(true);
  // Echoes the way of sharing: a request with `shareWay` 1 yields "code-1", which is drawn as
  // "data:code-1".
  share.mockReset().mockImplementation(({ shareWay }: ShareRequest) => ({ data: { qrCodeUrl: `code-${shareWay}` } }));
  // One mock answers for both applications, so a single false makes WeChat and WeCom missing at
  // once.
  const { draw: createQRCodeImage, save: savePictureWithBase64String, isInstalled } = host;
  app = freshApp({
    host: {
      KivNativeUtil: { createQRCodeImage, savePictureWithBase64String },
      Clipboard: { setString: host.copy },
      KivWechatShare: { initWXSDK: vi.fn(), checkWxInstalled: isInstalled, doWxShare: host.wechat },
      KivWxWork: { initSDK: vi.fn(), checkWxWorkInstalled: isInstalled, doWXWorkShare: host.work },
    },
    answers: { [SHARE]: share, [CODE]: { data: { qrCodeContent: 'content', base64Image: 'solar' } } },
  });
});

const pass = (time: number) => act(() => vi.advanceTimersByTimeAsync(time));
/** React draws what has changed when the time is over: the new code, then the picture of it. */
async function shared(): Promise<void> {
  await pass(500);
  await pass(2500);
}
/**
 * 0 asks for WeChat's code, 1 for WeCom's.
 */
const request = (shareWay: 0 | 1) => ({ skuId: '1', showAppletCode: true, shareWay });
const shareInfo = { skuId: '1', qrCodeUrl: 'first' };

async function openLayer(props: ShareLayerProps = {}) {
  const onHide = vi.fn();
  const product = { type: 'product', shareType: 'product', productShareInfo: shareInfo } as const;
  const ways = { wxParams: request(0), qyWxParams: request(1) };
  const { result, unmount } = renderHook(() => useShareLayer({ ...product, ...ways, onHide, ...props }));
  // Stands in for the view that `renderHook` does not draw. It reads the code when it is called,
  // not when the layer opens, so a capture made too early would show the old code.
  result.current.shot.current = { capture: async () => `picture of ${result.current.base64Image}` };
  // Lets the first code be drawn, which is asynchronous even with a mock.
  await pass(100);
  return { layer: () => result.current, unmount, onHide };
}

async function openPoster(more = {}) {
  const onShowAlert = vi.fn();
  // The counterpart of the layer's props: the same product and requests, so both hooks start from
  // the code "first".
  const props = { shareInfo, shareExt: { wxParams: request(0), qyWxParams: request(1) }, userInfo: { shopId: 7 } };
  const { result, unmount } = renderHook(() => useSharePoster({ ...props, onShowAlert, ...more }));
  result.current.shot.current = { capture: async () => `picture of ${result.current.qrCodeBase64}` };
  await pass(100);
  return { poster: () => result.current, unmount, onShowAlert };
}

test('each application gets a picture with a code of its own, however often it is pressed', async () => {
  const { layer, onHide } = await openLayer();
  expect(layer().base64Image).toBe('data:first');
  // The opening code comes from the `qrCodeUrl` that was handed in, so no request is needed for
  // it.
  expect(share).not.toHaveBeenCalled();
  // The second press falls into the first one's run and must not send again.
  void layer().saveWX();
  void layer().saveWX();
  await shared();
  expect(host.wechat.mock.calls).toEqual([
    [expect.objectContaining({ scene: 'session', type: 'image', params: { imageData: 'picture of data:code-0' } })],
  ]);
  void layer().saveWorkWX();
  await shared();
  expect(host.work.mock.lastCall?.[0]).toMatchObject({ type: 'image', imageData: 'picture of data:code-1' });
  expect(onHide).toHaveBeenCalledTimes(2);
  // Saving goes back to the code the layer opened with, although WeCom's was drawn last.
  void layer().saveToAlbumn();
  await shared();
  expect(host.save.mock.calls).toEqual([['picture of data:first']]);
  expect(onHide).toHaveBeenCalledTimes(3);
});

test('a layer that is closed while its picture is drawn shares nothing, and leaves no cover behind', async () => {
  const { layer, unmount, onHide } = await openLayer();
  void layer().saveWX();
  // Half a second in, the run is under way and its cover is up, but nothing has been sent yet.
  await pass(500);
  expect(KivLoading.isLoading()).toBe(true);
  unmount();
  expect(KivLoading.isLoading()).toBe(false);
  await shared();
  expect(host.wechat).not.toHaveBeenCalled();
  expect(onHide).not.toHaveBeenCalled();
});

// The check for the application comes before the request for its code, which is why the list of
// calls stays empty. The layer stays open in all three cases.
test('what is missing is named, and nothing is asked for', async () => {
  const { layer, onHide } = await openLayer();
  host.isInstalled.mockResolvedValue(false);
  void layer().saveWX();
  await pass(100);
  expect(layer().obstacle).toBe('installWeChat');
  void layer().saveWorkWX();
  await pass(100);
  expect(layer().obstacle).toBe('installEnterpriseWeChat');
  expect(app.calls).toEqual([]);
  // Any picture can be captured here; it is the host's non-zero code that is reported as the
  // missing album permission.
  host.save.mockResolvedValue({ code: 1 });
  void layer().saveToAlbumn();
  await shared();
  expect(layer().obstacle).toBe('albumPermissionRequired');
  expect(onHide).not.toHaveBeenCalled();
});

test('an application that never answers keeps nobody waiting, nor does a host that never draws', async () => {
  const { layer, onHide } = await openLayer();
  const never = () => new Promise(() => {});
  host.wechat.mockImplementation(never);
  void layer().saveWX();
  // Far longer than the sharing is allowed to wait: the layer has closed without an answer.
  await pass(40_000);
  expect(onHide).toHaveBeenCalledTimes(1);
  host.draw.mockImplementation(never);
  void layer().saveWX();
  // Brackets the limit for drawing: the cover is still up after 7 seconds and gone after 7 + 4 =
  // 11. The counts below stay at 1, so the second attempt neither sent anything nor closed the
  // layer.
  await pass(7000);
  expect(KivLoading.isLoading()).toBe(true);
  await pass(4000);
  expect(KivLoading.isLoading()).toBe(false);
  expect(host.wechat).toHaveBeenCalledTimes(1);
  expect(onHide).toHaveBeenCalledTimes(1);
});

// With an application that never answers, the return to the foreground has to end the waiting.
test('who comes back from an application that tells nothing can go on at once', async () => {
  const listen = vi.spyOn(AppState, 'addEventListener');
  const remove = vi.fn();
  listen.mockReturnValue({ remove });
  const { layer, onHide } = await openLayer();
  host.wechat.mockImplementation(() => new Promise(() => {}));
  void layer().saveWX();
  await shared();
  // Calls the handler that was registered last, as the system would.
  const change = (state: 'background' | 'inactive' | 'active') => listen.mock.lastCall?.[1](state);
  // The system asks whether the other application may open.
  change('inactive');
  change('active');
  await pass(1500);
  expect(onHide).not.toHaveBeenCalled();
  // Only a stay in the background counts as having left. After it the layer closes once, and the
  // listener is removed.
  change('background');
  change('active');
  await pass(1500);
  expect(onHide).toHaveBeenCalledTimes(1);
  expect(remove).toHaveBeenCalledTimes(1);
  listen.mockRestore();
});

// Type 1 draws the code from `qrCodeContent`, which is also the link to copy. Type 2 uses the
// finished picture behind a data prefix; there is no link then, so nothing is copied and the layer
// stays open.
test.each([
  ['a drawn code', 1, 'data:content', 'content'],
  ['a finished code', 2, 'data:image/jpg;base64,solar', undefined],
] as const)('an activity is shared with %s', async (_, qrCodeType, picture, link) => {
  const activity = { type: 'preStore', shareType: undefined, productShareInfo: null } as const;
  const { layer, onHide } = await openLayer({ ...activity, wxQRParams: { qrCodeType } });
  expect(layer().base64Image).toBe(picture);
  await pass(1000);
  act(() => layer().copyShareLink());
  expect(host.copy.mock.lastCall?.[0]).toBe(link);
  expect(onHide).toHaveBeenCalledTimes(link ? 1 : 0);
});

// The names are listed in the order of the buttons, with cancel last. The two rows for T4 differ
// only in the terminal, which takes the copied link away.
test.each([
  ['F0', false, ['微信好友', '企业微信', '保存图片']],
  ['T1', false, ['微信好友', '保存图片']],
  ['T4', false, ['微信好友', '保存图片', '复制链接']],
  ['T4', true, ['微信好友', '保存图片']],
])('in %s (a terminal: %s) there are %j', async (tenant, isPosDevice, names) => {
  // Set before rendering, because the layer reads both values while it renders.
  Object.assign(Global, { isPosDevice });
  Global.identityInfo.currTenant = tenant;
  const onHide = vi.fn();
  render(<ShareLayerByTenant show shareType="product" productShareInfo={shareInfo} onHide={onHide} />);
  await pass(100);
  const buttons = screen.getAllByRole('button').map((button) => button.textContent);
  expect(buttons).toEqual([...names, '取消']);
  fireEvent.click(screen.getByText('取消'));
  await pass(200);
  expect(onHide).toHaveBeenCalled();
});

test('a poster is sent, then saved, with its text to paste beside it', async () => {
  const { poster, onShowAlert } = await openPoster({ getCopywriting: () => '好物推荐' });
  expect(poster()).toMatchObject({ initFinished: true, qrCodeBase64: 'data:first' });
  void poster().onShareToWechat();
  void poster().onShareToWechat();
  await shared();
  expect(host.wechat).toHaveBeenCalledTimes(1);
  // Sending also saves the picture, with the code made for WeChat, and copies the text. The double
  // press counts once.
  expect(host.save.mock.calls).toEqual([['picture of data:code-0']]);
  expect(host.copy.mock.calls).toEqual([['好物推荐']]);
  void poster().onSaveToAlbum();
  await shared();
  expect(host.save.mock.lastCall).toEqual(['picture of data:first']);

  // A refused save comes after the sending and does not undo it: WeCom is still called, and the
  // alert names the album.
  host.save.mockResolvedValue({ code: 1 });
  void poster().onShareToWxWork();
  await shared();
  expect(host.work).toHaveBeenCalledTimes(1);
  // Three shares so far, the double press taken as one, and a copied text for each.
  expect(host.copy).toHaveBeenCalledTimes(3);
  expect(onShowAlert.mock.calls).toEqual([['albumPermission']]);
  host.isInstalled.mockResolvedValue(false);
  void poster().onShareToWxWork();
  await pass(100);
  // The same alert serves for a missing WeCom.
  expect(onShowAlert.mock.lastCall).toEqual(['wechatNotInstalled']);
});

test.each([
  ['fails', () => ({ success: false, message: '商品已下架' })],
  ['has no code', () => ({ data: { qrCodeUrl: '' } })],
])('a poster whose share information %s keeps its code and sends nothing', async (_, answer) => {
  const { poster } = await openPoster();
  // Swapped after opening, which needed no request, so the first code is in place when the bad
  // answer comes.
  share.mockImplementation(answer);
  void poster().onShareToWechat();
  await shared();
  // The old code must neither be replaced nor go out under the wrong way of sharing, and the cover
  // must be gone.
  expect(poster().qrCodeBase64).toBe('data:first');
  expect([host.wechat, host.save].flatMap(({ mock }) => mock.calls)).toEqual([]);
  expect(KivLoading.isLoading()).toBe(false);
});
