import { StyleSheet, Text, View } from 'react-native';
import { makeStyles } from '#/components/common/styles';
import { KivCameraView } from '#/host/KivCameraView';
import { t } from '#/i18n/i18n';
import { KivLog } from '#/shell/log';
import type { BackCamera } from '../useBackCamera';

/** What the camera sees, or why it sees nothing. */
export function PhotoCamera({ camera }: { camera: BackCamera }) {
  const s = useStyles();
  const { isPermitted, device, checkAgain } = camera;
  if (!isPermitted || device === null) {
    return (
      <View style={s.area}>
        <Text style={[s.fontWhite16, s.textCenter]}>
          {t(isPermitted ? 'cameraMissingUseAlbum' : 'cameraRefusedUseAlbum')}
        </Text>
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
