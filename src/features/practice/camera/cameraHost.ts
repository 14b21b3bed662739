/*
 * Turns a page's requests into steps of the recorder and answers each with a result and a reason.
 * attach asks for permission, shows the camera and waits until it is ready; recording and
 * listening are refused until that is done. The turn counter ties each opening to the camera it
 * was begun for, so that a detach in between outdates it. The session object is shared with the
 * caller, who reads the key from it for events.
 */
import { t } from '#/i18n/i18n';
import { type AiSimulationAnswer, type CameraHost, failResult, okResult, type PageParams } from '../bridge/aiPages';
import { textOf } from '../talk/values';
import { requestMediaPermissionFlow } from './mediaPermission';
import type { Recorder } from './recorderRecords';

/** In ms. */
const VIDEO_WAIT = 12_000;

interface HostTools {
  recorder: Recorder;
  /** Puts the page over the camera's picture, or takes the camera away. */
  show: (overlay: { active: boolean; keepBottomInset: boolean }) => void;
  /** Under which session the page hears what happens. */
  session: { key: string };
  bottomBarHeight: () => number;
}

/** What a page can have the camera behind it do. */
export function cameraHost({ recorder, show, session, bottomBarHeight }: HostTools): CameraHost {
  let isOpen = false;
  /** Who asks again meanwhile gets the same camera. */
  let opening: Promise<AiSimulationAnswer> | undefined;
  /** Counts cameras: permission and picture may come after the page has changed its mind. */
  let turn = 0;

  // The new turn outdates an opening still under way, and dropping its promise keeps a later
  // attach from joining it.
  function close(): void {
    turn += 1;
    isOpen = false;
    opening = undefined;
    recorder.markCameraNotReady();
    show({ active: false, keepBottomInset: false });
  }

  async function open(keepBottomInset: boolean): Promise<AiSimulationAnswer> {
    // Noted before the first wait and compared after each one. If attach began in turn 3 and a
    // detach made it 4, this opening must neither show a camera nor mark it as open.
    const own = turn;
    const fail = (reason: string, message?: string) => {
      // An outdated opening closes nothing, as the camera there now may belong to a newer one.
      if (own === turn) close();
      return failResult(reason, { message });
    };
    if (!recorder.isModuleAvailable) return fail('camera_unavailable');
    const isGranted = await requestMediaPermissionFlow();
    if (own !== turn) return fail('camera_detached');
    if (!isGranted) return fail('permission_denied', t('grantCameraMicTip'));
    // Must come before the wait: the recorder's view is only put up by this, and without it no
    // camera could get ready.
    show({ active: true, keepBottomInset });
    const isReady = await recorder.waitForCameraReady();
    if (own !== turn) return fail('camera_detached');
    if (!isReady) return fail('camera_not_ready', t('cameraInitializingTip'));
    isOpen = true;
    return okResult('camera_attached', { bottomBarHeight: bottomBarHeight() });
  }

  /** For whatever needs the camera. A page may name its session with each call. */
  const attached =
    (work: (sessionKey: string) => Promise<AiSimulationAnswer>) =>
    async (params: PageParams): Promise<AiSimulationAnswer> => {
      // A call without a key stays in the session named last. The key changes even if the call is
      // then refused, so the refusal carries it.
      session.key = textOf(params.sessionKey) || session.key;
      return isOpen ? work(session.key) : failResult('camera_not_attached', { sessionKey: session.key });
    };
  const hearing = (name: string, work: () => Promise<boolean>) =>
    attached(async (sessionKey) =>
      (await work()) ? okResult(`asr_${name}`, { sessionKey }) : failResult(`asr_${name}_failed`, { sessionKey }),
    );

  return {
    async attach(params) {
      const sessionKey = textOf(params.sessionKey);
      // Unlike the other calls, attach also takes over an empty key, which ends the session before
      // it.
      session.key = sessionKey;
      // It was taken away meanwhile.
      if (isOpen && !recorder.isCameraReady) close();
      opening ??= open(params.keepBottomInset === true);
      // The opening may be shared, so the key of this very call is laid over its answer.
      return { ...(await opening), sessionKey };
    },
    async detach() {
      // Both are stopped before close, since close takes the view away through which the stop
      // command reaches the camera.
      await Promise.all([recorder.stopAsr(), recorder.stopRecordFlow()]);
      close();
      return okResult('camera_detached', { sessionKey: session.key });
    },
    startRecord: attached(async (sessionKey) =>
      (await recorder.startRecordFlow({ sessionKey }))
        ? okResult('record_started', { sessionKey })
        : failResult('record_start_failed', { sessionKey, message: recorder.statusText }),
    ),
    stopRecord: attached(async (sessionKey) => {
      if (!(await recorder.stopRecordFlow()))
        return failResult('record_stop_failed', { sessionKey, message: t('stopRecordFailedRetryTip') });
      // A successful stop doesn't prove that there is a video. After a camera error the recording
      // is already ending, stopRecordFlow answers true at once, and the path may still arrive
      // during this wait.
      const localVideoPath = await recorder.waitForVideoPath(VIDEO_WAIT);
      if (!localVideoPath) return failResult('video_path_empty', { sessionKey, message: t('videoPathEmptyTip') });
      return okResult('record_stopped', { sessionKey, localVideoPath, videoDurationSec: recorder.durationSec });
    }),
    startAsr: hearing('started', recorder.startAsr),
    stopAsr: hearing('stopped', recorder.stopAsr),
    pauseAsr: hearing('paused', recorder.pauseAsr),
    resumeAsr: hearing('resumed', recorder.resumeAsr),
  };
}
