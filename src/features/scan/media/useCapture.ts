/*
 * Leads one visit to the camera from the shot, the recording or the album to a single result for
 * `onResult`. `capture` tells the stage: the back camera is asked for while it is unset, and once
 * set there is something to review, which `retake` drops and `use` gives back. Taking, choosing
 * and using share one lock; the recorder keeps its own guards. The ways out meet in `answer`,
 * where the first result wins.
 */
import { useRef, useState } from 'react';
import { toast } from '#/components/dialog/KivToast';
import { checkAndRequestPermission } from '#/components/dialog/permissionDialog';
import { KivCamera } from '#/host/KivCamera';
import { PermissionEnum } from '#/host/permission';
import { t } from '#/i18n/i18n';
import { useClosePage } from '#/shell/closePage';
import { KivLog } from '#/shell/log';
import { isANDROID } from '#/shell/platform';
import { useAlone } from '#/shell/useAlone';
import { useRouteClosed } from '#/shell/useRouteClosed';
import { choosePhoto } from '../capture/choosePhoto';
import { dataOf } from '../capture/pictureResult';
import { useMadePictures } from '../capture/useMadePictures';
import { useBackCamera } from '../useBackCamera';
import {
  type CaptureResult,
  DEFAULT_MAX_DURATION,
  MEDIA_CAPTURE_MODE,
  VIDEO_CAPTURE_CODE,
  type VideoCaptureProps,
} from './contract';
import { PhotoProcessError } from './photoFiles';
import { processPhoto, type TakenPhoto } from './processPhoto';
import { useVideoRecorder } from './useVideoRecorder';
import { resolveWatermarkLines } from './watermarkLines';

const SNAPSHOT_QUALITY = 95;

/**
 * Here the path is a must. The size may be missing, as it is for photos of the album and for
 * videos.
 */
type Capture = TakenPhoto & { path: string };

/** On Android what the view shows is there at once; where it can't be had, a full photo is taken. */
async function takeShot(): Promise<Capture> {
  // `catch` stands after `then`, so an error thrown by `dataOf` is logged and leads to `takePhoto`
  // just as a failed call does.
  const snapshot = isANDROID
    ? await KivCamera.takeSnapshot(SNAPSHOT_QUALITY)
        .then((answer) => answer && dataOf(answer))
        .catch((error) =>
          KivLog.e('VideoCapture', `takeSnapshot 失败，回退 takePhoto: ${KivLog.formatErrorMessage(error)}`),
        )
    : undefined;
  // Errors of `takePhoto` aren't caught here; they go to the caller, which ends the visit as
  // failed.
  const { uri: path, width, height } = snapshot ?? dataOf(await KivCamera.takePhoto());
  return { path, width, height };
}

/** One visit to the camera, which ends with exactly one result for whoever opened it. */
export function useCapture(props: VideoCaptureProps) {
  const { mode = MEDIA_CAPTURE_MODE.VIDEO, maxDuration = DEFAULT_MAX_DURATION, limitDuration } = props;
  const made = useMadePictures();
  const [capture, setCapture] = useState<Capture>();
  const camera = useBackCamera(!capture);
  const [isProcessing, setProcessing] = useState(false);
  /** Fixed when the photo is taken. */
  const [shotLines, setShotLines] = useState<string[]>([]);
  const lock = useAlone();
  // A ref, because two ways out may come in the same moment, before a new state would be drawn.
  const isOver = useRef(false);

  const closePage = useClosePage();

  // Tells whether this call gave the result. The flag goes up before `onResult` runs, so a
  // callback that itself makes the page close can't bring about a second answer.
  function answer(result: CaptureResult): boolean {
    if (isOver.current) return false;
    isOver.current = true;
    props.onResult?.(result);
    return true;
  }
  // Closes the page only for the result that counted. If the user has already swiped the page away
  // while a photo was processed, the late result is dropped and no further page gets closed.
  const end = (result: CaptureResult) => {
    if (answer(result)) closePage();
  };
  const fail = (message: string) => end({ code: VIDEO_CAPTURE_CODE.RECORD_FAILED, message });

  const { CANCELED, PERMISSION_DENIED } = VIDEO_CAPTURE_CODE;
  // The refusal counts only while there is no capture: who refused the camera, picked a photo of
  // the album and then leaves has CANCELED.
  const left = (): CaptureResult =>
    camera.isRefused && !capture ? { code: PERMISSION_DENIED, message: t('cameraRefused') } : { code: CANCELED };
  // However it is left: by the back key, a swipe, or because the login has run out.
  useRouteClosed(() => void answer(left()));

  /** One thing at a time: further presses do nothing. */
  const alone = (work: () => Promise<void>) =>
    lock(async () => {
      // A press may still come after the result was given, while the page is closing.
      if (isOver.current) return;
      setProcessing(true);
      try {
        await work();
      } finally {
        setProcessing(false);
      }
    });

  const takePhoto = () =>
    alone(async () => {
      // Fixed before the camera is asked, so a time in the lines is that of the press and not of
      // the camera's answer.
      setShotLines(resolveWatermarkLines(props, Date.now()));
      try {
        const photo = await takeShot();
        made.add(photo.path);
        setCapture(photo);
      } catch (error) {
        KivLog.e('VideoCapture', `拍照失败: ${KivLog.formatErrorMessage(error)}`);
        setShotLines([]);
        fail(t('mediaCapturePhotoFailed'));
      }
    });

  const chooseFromAlbum = () =>
    alone(async () => {
      const content = t('openAlbumPermissionPrompt');
      let path: string | undefined;
      try {
        if (await checkAndRequestPermission({ permission: PermissionEnum.ALBUM, content })) path = await choosePhoto();
      } catch (error) {
        KivLog.e('VideoCapture', error);
        toast(t('callFailed'));
      }
      // A refused permission, a choice without a path and a failure all end here, with the screen
      // left as it was.
      if (!path) return;
      // When a photo of the album was taken isn't known, and the present time would be a false proof.
      setShotLines(resolveWatermarkLines({ ...props, showWatermarkTime: false }));
      // Not added to `made`, unlike the files that the camera writes during this visit.
      setCapture({ path });
    });

  // A `limitDuration` that was left out arrives as undefined, which the recorder takes as true.
  const recorder = useVideoRecorder({
    maxDuration,
    limitDuration,
    onFinished({ path }) {
      made.add(path);
      setCapture({ path });
    },
    onError: () => fail(t('mediaRecordFailed')),
  });

  async function giveBack(photo: Capture): Promise<void> {
    try {
      // `shotLines` stands after the spread, so the lines fixed with the capture win over any in
      // `props`.
      const data = await processPhoto(photo, { ...props, watermarkLines: shotLines });
      end({ code: VIDEO_CAPTURE_CODE.SUCCESS, data });
    } catch (error) {
      // Only this error brings a code of its own for the opener; others are logged and become
      // RECORD_FAILED.
      if (error instanceof PhotoProcessError) end({ code: error.code, message: error.message });
      else {
        KivLog.e('VideoCapture', error);
        fail(t('mediaCapturePhotoFailed'));
      }
    }
  }

  return {
    mode,
    camera,
    capture,
    shotLines,
    isProcessing,
    recorder,
    takePhoto,
    chooseFromAlbum,
    close: () => end(left()),
    retake(): void {
      // Does nothing while other work runs, since `giveBack` may still be busy with the capture
      // that would be dropped here.
      if (lock.isLocked()) return;
      setCapture(undefined);
      setShotLines([]);
      recorder.resetTimer();
      made.release();
    },
    use: () =>
      alone(async () => {
        if (!capture) return;
        if (mode === MEDIA_CAPTURE_MODE.PHOTO) {
          await giveBack(capture);
          return;
        }
        // The opener of a video gets this very file, so it is handed over before the page closes.
        // A photo needs no such step: its result names the file that `processPhoto` stored.
        made.handOver(capture.path);
        end({ code: VIDEO_CAPTURE_CODE.SUCCESS, data: { mode, video_path: capture.path } });
      }),
  };
}
