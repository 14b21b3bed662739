/*
 * Checks the camera host against a recorder whose methods answer at once, with the app's native
 * permission call replaced as well. Each test builds its own host through camera, calls it as a
 * page would, and looks at the answers and at what show was told. The cases cover a plain
 * recording, a camera that comes too late, repeated requests and a refused permission.
 */
import { expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { KivDialog } from '#/components/dialog/KivDialog';
import { cameraHost } from './cameraHost';
import type { Recorder } from './recorderRecords';

/** A page's camera, whose recorder answers as told. */
function camera(given: Partial<Recorder> = {}, isGranted = true) {
  // Code 0 grants the permission, 1 refuses it.
  const permission = async () => ({ code: isGranted ? 0 : 1 });
  freshApp({ host: { KivNativeUtil: { requestPermission: permission } } });
  const recorder = {
    isModuleAvailable: true,
    isCameraReady: true,
    durationSec: 12,
    markCameraNotReady() {},
    waitForCameraReady: async () => true,
    startRecordFlow: vi.fn(async () => true),
    stopRecordFlow: async () => true,
    waitForVideoPath: async () => '/selvo/camera_record/2026-12-24/S1.mp4',
    startAsr: async () => true,
    stopAsr: async () => true,
    ...given,
  } as Recorder;
  const show = vi.fn();
  const host = cameraHost({ recorder, show, session: { key: '' }, bottomBarHeight: () => 20 });
  return { recorder, show, host };
}

it('films and hears for the page that has taken the camera', async () => {
  const { recorder, show, host } = camera();
  expect(await host.startRecord({})).toMatchObject({ success: false, reason: 'camera_not_attached' });
  // The spaces around the key are dropped, and the later calls, which name no session, go on under
  // S1.
  expect(await host.attach({ sessionKey: ' S1 ' })).toMatchObject({ success: true, sessionKey: 'S1' });
  expect(show).toHaveBeenLastCalledWith({ active: true, keepBottomInset: false });
  expect(await host.startRecord({})).toMatchObject({ reason: 'record_started' });
  expect(recorder.startRecordFlow).toHaveBeenCalledWith({ sessionKey: 'S1' });
  const localVideoPath = '/selvo/camera_record/2026-12-24/S1.mp4';
  expect(await host.stopRecord({})).toMatchObject({ success: true, localVideoPath, videoDurationSec: 12 });
  await host.detach({});
  expect(show).toHaveBeenLastCalledWith({ active: false, keepBottomInset: false });
});

it('takes the camera away again when it never gets ready, or the page has changed its mind', async () => {
  const slow = camera({ waitForCameraReady: async () => false });
  expect(await slow.host.attach({})).toMatchObject({ success: false, reason: 'camera_not_ready' });
  expect(slow.show.mock.lastCall).toEqual([{ active: false, keepBottomInset: false }]);

  const left = camera();
  // Not awaited on purpose: detach has to come while the camera is still being opened, so that
  // attach finds its turn outdated and answers camera_detached.
  const attached = left.host.attach({});
  await left.host.detach({});
  expect([await attached, left.show.mock.lastCall]).toMatchObject([{ reason: 'camera_detached' }, [{ active: false }]]);
});

it('opens one camera for who asks twice, and another one after it was taken away', async () => {
  const { host, show, recorder } = camera();
  // Both calls wait for the same opening, yet each answer carries the key of its own call. The
  // third call comes when the camera is open and gets that same answer again.
  const answers = await Promise.all([host.attach({}), host.attach({ sessionKey: 'S2' })]);
  answers.push(await host.attach({ sessionKey: 'S3' }));
  expect(answers.map(({ reason, sessionKey }) => [reason, sessionKey])).toEqual([
    ['camera_attached', ''],
    ['camera_attached', 'S2'],
    ['camera_attached', 'S3'],
  ]);
  expect(show).toHaveBeenCalledOnce();
  // The host still counts its camera as open while the recorder says it isn't ready. The next
  // attach therefore closes first and opens anew, which gives the calls true, false, true.
  Object.assign(recorder, { isCameraReady: false });
  await host.attach({});
  expect(show.mock.calls.map(([{ active }]) => active)).toEqual([true, false, true]);
});

it('shows no camera to whom it is refused', async () => {
  const { host, show } = camera({}, false);
  // The dialog that follows the refusal is cancelled at once, as nobody is there to press a
  // button.
  vi.spyOn(KivDialog, 'showCommon').mockImplementationOnce(({ onCancel }) => onCancel?.());
  expect(await host.attach({})).toMatchObject({ success: false, reason: 'permission_denied' });
  expect(show).not.toHaveBeenCalledWith(expect.objectContaining({ active: true }));
});
