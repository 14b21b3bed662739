/*
 * Shows the live camera with its button until a capture exists, then the preview of that capture
 * in its place. The state of the visit and its handlers come from useCapture; the component
 * derives flags from them and passes them on to the parts. The watermark lines and the close
 * button lie outside that switch, so both phases share them. Before the shot the lines are worked
 * out anew on each render, afterwards they are the ones kept with the shot.
 */
import { useEffect, useReducer } from 'react';
import { StatusBar, Text, View } from 'react-native';
import { px2dp } from '#/components/styles';
import { KivNativeUtil } from '#/host/KivNativeUtil';
import { PermissionEnum, requestPermission } from '#/host/permission';
import { t } from '#/i18n/i18n';
import { useSelect } from '#/shell/store';
import { PhotoCamera } from '../capture/PhotoCamera';
import { formatElapsed, MEDIA_CAPTURE_MODE, type VideoCaptureProps } from './contract';
import { PreviewPlayer } from './PreviewPlayer';
import { CaptureTopBar, CaptureWatermarkOverlay, Pill, RecordButton } from './parts';
import { useCaptureStyles } from './styles';
import { useCapture } from './useCapture';
import { resolveWatermarkLines } from './watermarkLines';

/** Takes one photo or records one video, and gives it to the opener once the user has seen it. */
export default function VideoCaptureView(props: VideoCaptureProps) {
  const s = useCaptureStyles();
  const bottomBarHeight = useSelect((state) => state.commonModelStyles.bottomBarHeight);
  const isPhoto = props.mode === MEDIA_CAPTURE_MODE.PHOTO;
  const visit = useCapture(props);
  const { camera, capture, isProcessing, recorder } = visit;
  const { isPermitted, isRefused } = camera;
  const hasCamera = Boolean(isPermitted && camera.device);
  // Only null counts as having no device. While the device is undefined and nothing was refused,
  // this and `hasCamera` are both false: the bottom bar is drawn, but its button is disabled.
  const isWithout = isRefused || camera.device === null;
  // Stops with the capture, because `shotLines` then hold a fixed time and there is nothing left
  // to redraw.
  const isClockShown = props.showWatermarkOnPreview && props.showWatermarkTime && !capture;
  useRedrawing(Boolean(isClockShown));

  // Waits for the camera permission, so that the two requests don't compete, and never asks for
  // the microphone in photo mode.
  useEffect(() => {
    // A refusal leaves the video silent.
    if (!isPhoto && isPermitted) void requestPermission(PermissionEnum.RECORD_AUDIO);
  }, [isPhoto, isPermitted]);

  const label = t(isPhoto ? 'takePhoto' : recorder.isRecording ? 'stopRecording' : 'startRecording');
  // Chosen by the same conditions as `label`; change both together, or the button will do
  // something other than it says.
  const press = isPhoto ? visit.takePhoto : recorder.isRecording ? recorder.stopRecording : recorder.startRecording;
  return (
    <View style={s.screen}>
      <StatusBar barStyle="light-content" backgroundColor="transparent" translucent />
      {capture ? (
        <PreviewPlayer
          mode={visit.mode}
          path={capture.path}
          processing={isProcessing}
          onRetake={visit.retake}
          onUse={() => void visit.use()}
        />
      ) : (
        <>
          <PhotoCamera
            camera={camera}
            texts={isPhoto ? undefined : { missing: 'noBackCameraFound', refused: 'cameraRefused' }}
          >
            <View style={s.choices}>
              {isRefused && <Pill text={t('goToSettings')} onPress={() => void KivNativeUtil.openAppSetting()} />}
              {isPhoto && (
                <Pill text={t('album')} disabled={isProcessing} onPress={() => void visit.chooseFromAlbum()} />
              )}
            </View>
          </PhotoCamera>
          {!isWithout && (
            <View pointerEvents="box-none" style={[s.bottomBar, { paddingBottom: bottomBarHeight + px2dp(24) }]}>
              {!isPhoto && <Text style={s.timer}>{formatElapsed(recorder.elapsed)}</Text>}
              <RecordButton
                label={label}
                isRecording={recorder.isRecording}
                disabled={!hasCamera || isProcessing}
                onPress={() => void press()}
              />
              <Text aria-hidden style={s.tip}>
                {label}
              </Text>
            </View>
          )}
        </>
      )}
      <CaptureWatermarkOverlay
        visible={props.showWatermarkOnPreview && (hasCamera || Boolean(capture))}
        lines={capture ? visit.shotLines : resolveWatermarkLines(props)}
      />
      <CaptureTopBar onClose={visit.close} />
    </View>
  );
}

/** The time on show follows the clock. */
function useRedrawing(isWanted: boolean): void {
  // The count itself is never read. Changing it renders the component again, and that render calls
  // resolveWatermarkLines with the current time.
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  useEffect(() => {
    if (!isWanted) return;
    // React keeps `redraw` the same between renders, so the effect needs only `isWanted` to depend
    // on. A tick each second lets a new minute appear about a second late at most.
    const timer = setInterval(redraw, 1000);
    return () => clearInterval(timer);
  }, [isWanted]);
}
