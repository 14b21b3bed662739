/*
 * Shows the live camera, or a text on black when it can't be used. Permission and device come from
 * the reading object that the parent also uses to pause and resume, so this component holds no
 * state of its own. Native events are unwrapped here and handed on as plain values.
 */
import { type StyleProp, StyleSheet, Text, type TextStyle, View } from 'react-native';
import { makeStyles } from '#/components/styles';
import type { CameraViewProps, CodeReport } from '#/host/KivCamera';
import { KivCameraView } from '#/host/KivCameraView';
import { t } from '#/i18n/i18n';
import { KivLog } from '#/shell/log';
import { screenV2Error } from '#/shell/tracks/staff';
import type { Reading } from './useReading';

interface Props extends Pick<CameraViewProps, 'codeTypes' | 'zoom' | 'focus'> {
  reading: Reading;
  isTorchOn: boolean;
  onReport: (report: CodeReport) => void;
  onRotation?: (rotation: number) => void;
  /** A device that refuses its torch would fail as long as it is asked for it. */
  onTorchOff: () => void;
  /** Of the text in place of the picture. */
  textStyle?: StyleProp<TextStyle>;
}

/** The camera's picture, or why there is none. */
export function CameraArea({ reading, isTorchOn, onReport, onRotation, onTorchOff, textStyle, ...view }: Props) {
  const s = useStyles();
  const { isPermitted, device, checkAgain } = reading.camera;
  // Null means no camera was found, while undefined is not yet an answer: it passes this test and
  // leaves the area black until a device turns up. Without permission the device doesn't matter,
  // and the text is about the permission.
  if (!isPermitted || device === null) {
    return (
      <View style={s.area}>
        <Text style={[s.fontWhite20, s.textCenter, textStyle]}>
          {t(isPermitted ? 'noBackCameraFound' : 'cameraAuthorizationError')}
        </Text>
      </View>
    );
  }
  return (
    <View style={s.area}>
      {device && (
        <KivCameraView
          style={StyleSheet.absoluteFill}
          {...view}
          deviceId={device.id}
          isActive={reading.isReading}
          torch={isTorchOn ? 'on' : 'off'}
          onCodes={({ nativeEvent }) => onReport(nativeEvent)}
          onRotation={({ nativeEvent }) => onRotation?.(nativeEvent.rotation)}
          onFailure={({ nativeEvent: { message } }) => {
            // The raw message goes to the log and the tracking. Then the torch is switched off
            // before checkAgain, so that the camera isn't asked for the torch again when it comes
            // back.
            KivLog.e('相机运行发生错误', message);
            screenV2Error({ msg: t('cameraError'), errorMsg: message });
            onTorchOff();
            checkAgain();
          }}
        />
      )}
    </View>
  );
}

const useStyles = makeStyles(() => ({
  area: { ...StyleSheet.absoluteFill, padding: 24, justifyContent: 'center', backgroundColor: '#000000' },
}));
