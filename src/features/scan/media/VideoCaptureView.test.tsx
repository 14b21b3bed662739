import { act, fireEvent, render, screen } from '@testing-library/react';
import { beforeEach, expect, it, onTestFinished, test, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { press } from '#/../tests/press';
import { KivMaNativeApi } from '#/host/KivMaNativeApi';
import type { CaptureResult, VideoCaptureProps } from './contract';
import VideoCaptureView from './VideoCaptureView';

const SHOT = '/selvo/cache/shot.jpg';
const shot = { code: 0, data: { uri: SHOT, width: 300, height: 400 } };
const camera = {
  getDevices: async () => [{ id: 'back', position: 'back', hasTorch: false, maxZoom: 1 }],
  openView: () => ({ update() {}, close() {} }),
  takePhoto: vi.fn(),
  takeSnapshot: vi.fn(),
  startRecording: vi.fn(),
  stopRecording: vi.fn(),
  releasePictures: vi.fn(),
};
const addWatermarkToImage = vi.fn();

/**
 * The host functions read this when they are called, so a test can still change it before its
 * visit.
 */
let isPermitted: boolean;
let open: readonly string[];
let results: CaptureResult[];

async function visit(props: VideoCaptureProps) {
  const view = render(<VideoCaptureView {...props} onResult={(result) => results.push(result)} />);
  // An empty act lets promises that are already under way settle, with their state changes, before
  // the test goes on.
  await act(async () => {});
  return view;
}

const shutter = (name: string) => screen.findByRole('button', { name });

beforeEach(async () => {
  isPermitted = true;
  results = [];
  // A reset takes away answers as well as counted calls, so the usual answers have to be set again
  // after it. Plain functions such as getDevices are passed over.
  for (const played of [...Object.values(camera), addWatermarkToImage])
    if (vi.isMockFunction(played)) played.mockReset();
  camera.takePhoto.mockResolvedValue(shot);
  camera.takeSnapshot.mockResolvedValue(shot);
  addWatermarkToImage.mockResolvedValue({ imageStr: btoa('marked') });
  freshApp({
    host: {
      KivCameraModule: camera,
      KivMaNativeUtil: { addWatermarkToImage },
      KivNativeImageUtil: { imageSize: async () => ({ code: 1 }) },
      KivNativeUtil: {
        requestPermission: async () => ({ code: isPermitted ? 0 : 1 }),
        checkPermission: async () => isPermitted,
      },
    },
  });
  open = playRouter('Page', 'VideoCapture');
  // The shot needs a real file behind its path, because its content is read for the watermark.
  await KivMaNativeApi.base64ToFile(btoa('picture'), SHOT);
});

test('a photo gets its watermark and goes to the opener once, however often the buttons are pressed', async () => {
  const { unmount } = await visit({ mode: 'photo', enableWatermark: true, water: 'Shop\nLin' });
  const button = await shutter('拍照');
  await press(button);
  // A second click on the same element, which must not take another snapshot.
  fireEvent.click(button);
  await press('使用');
  await vi.waitFor(() => expect(open).toEqual(['Page']));
  // Leaving after the result is out must not add a cancellation to the list.
  unmount();

  expect(camera.takeSnapshot).toHaveBeenCalledTimes(1);
  expect(addWatermarkToImage.mock.calls).toEqual([
    [expect.objectContaining({ image: btoa('picture'), waters: ['Shop', 'Lin'], color: '#ffffff' })],
  ]);
  // The size is that of the marked file: "marked" has 6 bytes, "picture" would have 7. Width and
  // height are those of the shot.
  expect(results).toEqual([
    { code: 0, data: { mode: 'photo', image_path: expect.any(String), size: 6, width: 300, height: 400 } },
  ]);
  const { data } = results[0] as { data: { image_path: string } };
  expect((await KivMaNativeApi.fileToBase64(data.image_path)).data).toBe(btoa('marked'));
  expect(camera.releasePictures).toHaveBeenCalledWith([SHOT]);
});

test('a snapshot that fails is followed by a full photo, and a camera without either ends the visit', async () => {
  // Snapshots fail for the whole test, so both tries go on to takePhoto: the first gets a picture,
  // the second a code that is not 0.
  camera.takeSnapshot.mockRejectedValue(new Error('busy'));
  await visit({ mode: 'photo' });
  await press(await shutter('拍照'));
  await press('重拍');
  expect(camera.takePhoto).toHaveBeenCalledTimes(1);
  camera.takePhoto.mockResolvedValue({ code: 1 });
  await press(await shutter('拍照'));
  expect(results).toEqual([{ code: -3, message: '拍照失败，请重试' }]);
  expect(open).toEqual(['Page']);
});

it.each([
  ['the storage is full', -3, '拍照失败，请重试'],
  ['the watermark fails', -4, '水印添加失败，请重试'],
])('says so when %s', async (fault, code, message) => {
  // Spied on only after the setup has stored its picture. Without an answer of its own the spy
  // calls the real function, which the watermark case relies on.
  const write = vi.spyOn(KivMaNativeApi, 'base64ToFile');
  onTestFinished(() => write.mockRestore());
  // The expected code picks what breaks: the watermark for -4, otherwise the writing of the file.
  if (code === -4) addWatermarkToImage.mockRejectedValue(new Error(fault));
  else write.mockResolvedValue({ code: 1, message: fault });
  await visit({ mode: 'photo', enableWatermark: true, water: 'Shop' });
  await press(await shutter('拍照'));
  await press('使用');
  await vi.waitFor(() => expect(results).toEqual([{ code, message }]));
});

test('who leaves while the photo is being prepared has cancelled, whatever becomes of the photo', async () => {
  // Holds the watermark back until the test calls this; the empty function only stands here until
  // the promise is made.
  let finish = (_: object) => {};
  addWatermarkToImage.mockReturnValue(
    new Promise((resolve) => {
      finish = resolve;
    }),
  );
  const { unmount } = await visit({ mode: 'photo', enableWatermark: true, water: 'Shop' });
  await press(await shutter('拍照'));
  await press('使用');
  // Waiting for this text makes sure that the preparation has begun before the screen goes away.
  await screen.findByText('处理中…');
  unmount();
  // The watermark arrives after the cancellation and must not bring a second result.
  await act(async () => finish({ imageStr: btoa('marked') }));
  expect(results).toEqual([{ code: -1 }]);
  // Unmounting by itself does not touch the played router, so the route is still there.
  expect(open).toEqual(['Page', 'VideoCapture']);
});

test('a refused camera is told to whoever asked for it', async () => {
  isPermitted = false;
  await visit({ mode: 'photo' });
  await screen.findByText('前往设置');
  // Closing after a refusal reports -2 with its reason, not the -1 of somebody who just leaves.
  await press(await shutter('关闭'));
  expect(results).toEqual([{ code: -2, message: '请在系统设置中允许使用相机' }]);
});

/** Records until it is stopped. */
function playRecorder() {
  // As with a real recorder, the promise of startRecording stays open until the recording ends:
  // stopRecording resolves it with the path of the film.
  let end = (_: object) => {};
  camera.startRecording.mockImplementation(
    () =>
      new Promise((resolve) => {
        end = resolve;
      }),
  );
  const finish = async () => end({ code: 0, data: { path: '/selvo/cache/film.mp4' } });
  camera.stopRecording.mockImplementation(finish);
  return finish;
}

test('a recording stops at its limit, also when the first try to stop it fails', async () => {
  playRecorder();
  // Only the first call fails; the next one falls back to the recorder's own answer and ends the
  // film.
  camera.stopRecording.mockRejectedValueOnce(new Error('busy'));
  // No mode is given, and the result below says "video". Nobody presses stop: the limit of 1 has
  // to do it.
  await visit({ maxDuration: 1 });
  await press(await shutter('开始录制'));
  await press('使用');
  expect(camera.stopRecording).toHaveBeenCalledTimes(2);
  expect(results).toEqual([{ code: 0, data: { mode: 'video', video_path: '/selvo/cache/film.mp4' } }]);
  // The film now belongs to the opener, so releasing it here would take it away again.
  expect(camera.releasePictures).not.toHaveBeenCalled();
});

test('who leaves while it records stops the camera, and the film goes too', async () => {
  playRecorder();
  const { unmount } = await visit({ mode: 'video' });
  await press(await shutter('开始录制'));
  unmount();
  // The path is known only once the recording has stopped, which is after the screen has gone, so
  // the release has to be waited for.
  await vi.waitFor(() => expect(camera.releasePictures).toHaveBeenCalledWith(['/selvo/cache/film.mp4']));
  expect(results).toEqual([{ code: -1 }]);
});
