/*
 * Shows the camera on a black layer and links it to the page in both directions. The host made by
 * cameraHost is handed out through onReady and turns the page's requests into calls on the
 * recorder. What the recorder reports goes back through tell, under the session that the host last
 * noted. The camera view exists only while isActive is set, which the host switches through show.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { AiCameraHostProps } from '#/features/miniapp/container/aiSimulation';
import type { CameraRecorderHandle } from '#/host/cameraRecorder';
import { KivCameraRecorder } from '#/host/KivCameraRecorder';
import { isIOS } from '#/shell/platform';
import { useSteady } from '#/shell/useSteady';
import type { CameraHost } from '../bridge/aiPages';
import { cameraHost } from './cameraHost';
import { useRecorderAsr } from './useRecorderAsr';

interface Props extends Omit<AiCameraHostProps, 'runInPage'> {
  /** Gets what the page can have it do. */
  onReady: (host: CameraHost) => void;
}

/** The camera behind a mini-app's page, which films and hears the staff member for it. */
export function AiSimulationCameraHost({ tellPage, onOverlayChange, bottomBarHeight, onReady }: Props) {
  const view = useRef<CameraRecorderHandle>(null);
  const [isActive, setIsActive] = useState(false);
  // One object for the component's whole life, changed in place: cameraHost writes the key and
  // tell reads it at the moment of each event, without a new render.
  const [session] = useState({ key: '' });
  const tell = useSteady((event: string, payload: object) => tellPage({ event, sessionKey: session.key, payload }));
  const recorder = useRecorderAsr(view, {
    onEndpointResult: (text, times) => tell('asr.endpoint', { text, ...times }),
    onCameraError: ({ code = 'UNKNOWN', message = '' }) => tell('camera.error', { code, message }),
  });
  const show = useSteady((overlay: { active: boolean; keepBottomInset: boolean }) => {
    setIsActive(overlay.active);
    onOverlayChange(overlay);
  });
  // A missing or negative height counts as 0.
  const roomBelow = useSteady(() => Math.max(0, bottomBarHeight || 0));

  const bind = useSteady(onReady);
  useEffect(
    () => bind(cameraHost({ recorder, show, session, bottomBarHeight: roomBelow })),
    [recorder, show, session, roomBelow, bind],
  );

  const { isCameraReady, partialText } = recorder;
  // Needs both: a recorder that reports ready while the layer is hidden is not announced to the
  // page.
  useEffect(() => {
    if (isActive && isCameraReady)
      tell('camera.ready', { platform: isIOS ? 'ios' : 'android', mode: 'webview_overlay' });
  }, [isActive, isCameraReady, tell]);
  // A cleared text is not told, so the page hears nothing here when a sentence ends or is dropped.
  useEffect(() => {
    if (isActive && partialText) tell('asr.partial', { text: partialText });
  }, [isActive, partialText, tell]);

  // Taking the view away also empties the ref, after which commands to the camera reach nothing.
  // Recordings must be stopped before.
  if (!isActive) return null;
  return (
    <View style={[StyleSheet.absoluteFill, { backgroundColor: '#000000' }]}>
      <KivCameraRecorder ref={view} style={StyleSheet.absoluteFill} onChange={recorder.handleCameraChange} />
    </View>
  );
}
