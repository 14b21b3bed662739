/*
 * Fills its place with a spinner, the camera's view or a line of text. The view's ref and its
 * change events lead to the recorder, which films through this view. The text tells a missing
 * permission from a device that has no camera module.
 */
import { StyleSheet, Text, View } from 'react-native';
import { makeStyles } from '#/components/styles';
import { KivCameraRecorder } from '#/host/KivCameraRecorder';
import { t } from '#/i18n/i18n';
import { VexaLoadingView } from '#/kit/VexaLoadingView';
import type { LiveSimulationFlow } from './useLiveSimulationFlow';

interface Props extends Pick<LiveSimulationFlow, 'cameraView' | 'recorder'> {
  isChecking: boolean;
  hasMediaPermission: boolean;
  /** Another one makes the camera's view anew. */
  mountKey: number;
}

/** The camera's picture, or why there is none. */
export function CameraArea({ cameraView, recorder, isChecking, hasMediaPermission, mountKey }: Props) {
  const s = useStyles();
  // This comes first, so that the tip about the permission isn't shown before the check has an
  // answer.
  if (isChecking) return <VexaLoadingView size="large" color="white" style={StyleSheet.absoluteFill} />;
  if (hasMediaPermission && recorder.isModuleAvailable) {
    return (
      <KivCameraRecorder
        key={mountKey}
        ref={cameraView}
        style={StyleSheet.absoluteFill}
        onChange={recorder.handleCameraChange}
      />
    );
  }
  return (
    <View style={s.empty}>
      <Text style={s.fontWhite16}>{recorder.isModuleAvailable ? t('grantCameraMicTip') : t('androidOnlyTip')}</Text>
    </View>
  );
}

const useStyles = makeStyles(() => ({
  empty: { position: 'absolute', top: '30%', left: 24, right: 24, alignItems: 'center' },
}));
