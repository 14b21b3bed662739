import { expect, it, test, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import type { VideoCaptureProps } from '#/features/scan/media/contract';
import { Actions } from '#/shell/Actions';
import { Global } from '#/shell/Global';
import { compressImage, openMediaCapture, openVideoCapture, uploadBase64ToOssWithPutPreUrl } from './mediaHandlers';

function opened(open: typeof openMediaCapture, params: unknown) {
  freshApp();
  const push = vi.spyOn(Actions, 'push').mockReturnValue();
  const answer = vi.fn();
  open(params, 'id', answer);
  const props = push.mock.calls[0]?.[0].props as VideoCaptureProps | undefined;
  push.mockRestore();
  return { props, answer };
}

it.each([
  [
    { mode: 'photo', maxDuration: '30' },
    { mode: 'photo', maxDuration: 30, limitDuration: true, saveToAlbum: false },
  ],
  [
    { mode: 'PHOTO', maxDuration: 'abc', limitDuration: null },
    { mode: 'video', maxDuration: 60, limitDuration: true },
  ],
  [
    { maxDuration: -5, limitDuration: false, saveToAlbum: 1 },
    { maxDuration: 60, limitDuration: false, saveToAlbum: true },
  ],
  [undefined, { mode: 'video', maxDuration: 60 }],
])('a page that sends %j opens the camera with %j', (params, props) =>
  expect(opened(openMediaCapture, params).props).toMatchObject(props),
);

test('a page gets one answer for each capture', () => {
  const { props, answer } = opened(openVideoCapture, { mode: 'photo' });
  expect(props?.mode).toBe('video');
  props?.onResult?.({ code: -1 });
  props?.onResult?.({ code: 0 });
  expect(answer.mock.calls).toEqual([['id', { code: -1 }]]);
});

test('on a terminal no camera opens', () => {
  freshApp();
  Global.isPosDevice = true;
  const push = vi.spyOn(Actions, 'push').mockReturnValue();
  const answer = vi.fn();
  openMediaCapture({}, 'id', answer);
  expect(push).not.toHaveBeenCalled();
  expect(answer.mock.calls).toEqual([['id', { code: -5, message: expect.stringContaining('不支持拍摄') }]]);
  push.mockRestore();
});

it.each([
  ['application/json', '5Lit', '中'],
  ['image/png', '5Lit', '5Lit'],
])('data of type %s is put where the address leads', async (contentType, base64Data, body) => {
  const sent = vi.fn();
  const send = vi.spyOn(XMLHttpRequest.prototype, 'send').mockImplementation(function (this: XMLHttpRequest, data) {
    sent(data);
    this.dispatchEvent(new ProgressEvent('error'));
  });
  const answer = vi.fn();
  uploadBase64ToOssWithPutPreUrl(
    { presignedUrl: 'https://files.example/a?sign=1', base64Data, contentType },
    'id',
    answer,
  );
  await vi.waitFor(() => expect(answer).toHaveBeenCalledTimes(1));
  expect(sent.mock.calls).toEqual([[body]]);
  send.mockRestore();
});

test('what breaks off answers too', async () => {
  freshApp({ host: { KivNativeImageUtil: undefined } });
  const answer = vi.fn();
  compressImage({ uri: 'a' }, 'id', answer);
  uploadBase64ToOssWithPutPreUrl({ presignedUrl: 'https://files.example', base64Data: 'YQ==' }, 'id', answer);
  await vi.waitFor(() => expect(answer).toHaveBeenCalledTimes(2));
  for (const [, result] of answer.mock.calls) expect(result.code).toBe(-1);
});
