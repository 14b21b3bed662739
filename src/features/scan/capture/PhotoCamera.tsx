/*
 * Fills its parent with the live picture of the camera it is given, or with a centred message and
 * the caller's children when access is refused or the device is null. A device that is undefined
 * leaves the area black. A failure of the running camera is logged and goes back to the owner of
 * the camera through checkAgain.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { makeStyles } from '#/components/styles';
import { KivCameraView } from '#/host/KivCameraView';
import { type MessageKey, t } from '#/i18n/i18n';
import { KivLog } from '#/shell/log';
import type { BackCamera } from '../useBackCamera';

interface Props {
  camera: BackCamera;
  /** Why there is no picture. */
  texts?: { missing: MessageKey; refused: MessageKey };
  /** What can be done without a camera. */
  children?: ReactNode;
}

const withAlbum = { missing: 'cameraMissingUseAlbum', refused: 'cameraRefusedUseAlbum' } as const;

/** What the camera sees, or why it sees nothing. */
export function PhotoCamera({ camera, texts = withAlbum, children }: Props) {
  const s = useStyles();
  const { isRefused, device, checkAgain } = camera;
  // The test is for null alone: undefined goes on to the black area without a message. A refusal
  // decides the text even when the device is null too.
  if (isRefused || device === null) {
    return (
      <View style={s.area}>
        <Text style={[s.fontWhite16, s.textCenter]}>{t(isRefused ? texts.refused : texts.missing)}</Text>
        {children}
      </View>
    );
  }
  return (
    <View style={s.area}>
      {device && (
        <KivCameraView
          style={StyleSheet.absoluteFill}
          deviceId={device.id}
          isActive
          torch="off"
          codeTypes={[]}
          onCodes={() => {}}
          onFailure={({ nativeEvent: { message } }) => {
            KivLog.e('相机运行发生错误', message);
            checkAgain();
          }}
        />
      )}
    </View>
  );
}

const useStyles = makeStyles(() => ({
  area: { ...StyleSheet.absoluteFill, padding: 32, justifyContent: 'center', backgroundColor: '#000000' },
}));
