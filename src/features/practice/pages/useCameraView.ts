import { useEffect, useState } from 'react';
import { AppState } from 'react-native';
import { checkPermission } from '#/host/permission';
import { isIOS } from '#/shell/platform';
import type { Recorder } from '../camera/recorderRecords';

/** Whether camera and microphone are granted. iPhones let them be taken away while the application runs. */
async function isGranted(): Promise<boolean> {
  const granted = await Promise.all([checkPermission('CAMERA'), checkPermission('RECORD_AUDIO')]);
  return granted.every(Boolean);
}

interface CameraView {
  /** The view is made anew whenever this changes. */
  cameraMountKey: number;
  /** Whether the camera is ready; one that isn't is made anew and waited for. */
  ensureCameraReadyForRecord: (recorder: Recorder) => Promise<boolean>;
}

/**
 * Keeps the camera's picture usable, and asks on the way back to the application whether it still may show. There is no
 * `onPermission` before the system's own questions are answered: each that closes brings the application back, too.
 */
export function useCameraView(onPermission?: (isGranted: boolean) => void): CameraView {
  const [cameraMountKey, setMountKey] = useState(0);
  useEffect(() => {
    if (!isIOS || !onPermission) return;
    let isHeard = true;
    const listener = AppState.addEventListener('change', (state) => {
      if (state !== 'active') return;
      isGranted().then(
        (granted) => isHeard && onPermission(granted),
        // Then it stays as it was.
        () => {},
      );
    });
    return () => {
      isHeard = false;
      listener.remove();
    };
  }, [onPermission]);
  return {
    cameraMountKey,
    async ensureCameraReadyForRecord(recorder) {
      if (recorder.isCameraReadySync()) return true;
      recorder.markCameraNotReady();
      setMountKey((key) => key + 1);
      return recorder.waitForCameraReady();
    },
  };
}
