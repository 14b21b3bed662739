/*
 * Shows the photo or video that was just taken above two buttons, one to take it again and one to
 * use it. It keeps no state of its own: the owner gives the path, does the work behind both
 * buttons and says through "processing" when that is under way.
 */
import { Image, View } from 'react-native';
import { px2dp } from '#/components/styles';
import { fileUri } from '#/components/video/fileUri';
import { KivVideo } from '#/components/video/KivVideo';
import { t } from '#/i18n/i18n';
import { useSelect } from '#/shell/store';
import { MEDIA_CAPTURE_MODE, type MediaCaptureMode } from './contract';
import { Pill } from './parts';
import { useCaptureStyles } from './styles';

interface Props {
  /**
   * Whatever is not PHOTO goes to the video player.
   */
  mode: MediaCaptureMode;
  path: string;
  /**
   * Disables both buttons, so the picture can be neither replaced nor used a second time while it
   * is being prepared.
   */
  processing: boolean;
  onRetake: () => void;
  onUse: () => void;
}

/** Shows what was taken, to use it or to take it again. */
export function PreviewPlayer({ mode, path, processing, onRetake, onUse }: Props) {
  const s = useCaptureStyles();
  // Added to the padding of the button bar, which keeps the buttons clear of the bar at the foot
  // of the screen.
  const bottomBarHeight = useSelect((state) => state.commonModelStyles.bottomBarHeight);
  const source = { uri: fileUri(path) };
  return (
    <View style={s.review}>
      <View style={s.stage}>
        {mode === MEDIA_CAPTURE_MODE.PHOTO ? (
          <Image source={source} resizeMode="cover" style={s.fill} />
        ) : (
          <KivVideo source={source} style={s.fill} />
        )}
      </View>
      <View style={[s.reviewBar, { paddingBottom: bottomBarHeight + px2dp(20) }]}>
        <Pill text={t('videoCaptureRetake')} disabled={processing} onPress={onRetake} />
        <Pill
          isMain
          text={t(processing ? 'videoCaptureProcessing' : 'videoCaptureUse')}
          disabled={processing}
          onPress={onUse}
        />
      </View>
    </View>
  );
}
