/*
 * Draws the recorded video between a head with its length and a row of buttons. It keeps no state
 * of its own: path, length and the busy flag come from the page that shows it, and a press goes
 * back there through the callbacks.
 */
import { Text, View } from 'react-native';
import { makeStyles, px2dp } from '#/components/styles';
import { fileUri } from '#/components/video/fileUri';
import { KivVideo } from '#/components/video/KivVideo';
import { formatElapsed } from '#/features/scan/media/contract';
import { t } from '#/i18n/i18n';
import { useSelect } from '#/shell/store';
import { GradientButton } from '../../pages/panels/GradientButton';
import { WhiteButton } from '../../pages/panels/WhiteButton';

interface Props {
  videoPath: string;
  durationSec: number;
  isSubmitting: boolean;
  onSubmit: () => void;
  /** Without it the video can only be submitted. */
  onAgain?: () => void;
}

/** Shows what was recorded, before it is handed in. */
export function RecordedScreen({ videoPath, durationSec, isSubmitting, onSubmit, onAgain }: Props) {
  const s = useStyles();
  // ScreenRecording makes the status bar translucent and hides the navigation bar, so the head and
  // the buttons have to keep clear of the system bars themselves.
  const { statusBarHeight, bottomBarHeight } = useSelect((state) => state.commonModelStyles);
  // The heights of the bars are known only at run time, so this cannot stand in the style sheet. A
  // status bar of 24 gives a top padding of 24 + px2dp(8).
  const room = { paddingTop: statusBarHeight + px2dp(8), paddingBottom: px2dp(12) + bottomBarHeight };
  return (
    <View style={[s.page, room]}>
      <View style={s.head}>
        <Text style={s.fontWhite16}>{t('screenRecordReview')}</Text>
        <Text style={s.length}>{formatElapsed(durationSec)}</Text>
      </View>
      <KivVideo source={{ uri: fileUri(videoPath) }} prepareFirstFrame style={s.video} />
      <View style={s.actions}>
        {onAgain && <WhiteButton title={t('screenRecordAgain')} onPress={onAgain} />}
        <GradientButton title={t('screenRecordSubmit')} isBusy={isSubmitting} style={s.flex1} onPress={onSubmit} />
      </View>
    </View>
  );
}

/**
 * The video takes the height that the head and the buttons leave, and a wide screen shows a
 * centred column of at most 560. Digits of equal width keep the length steady.
 */
const useStyles = makeStyles(() => ({
  page: { flex: 1, width: '100%', maxWidth: 560, alignSelf: 'center', gap: 12 },
  /** Beside the button that closes the page. */
  head: {
    height: 28,
    paddingHorizontal: 48,
    flexDirection: 'row',
    justifyContent: 'center',
    alignItems: 'center',
    gap: 8,
  },
  length: { fontSize: 14, lineHeight: 20, fontVariant: ['tabular-nums'], color: 'rgba(255, 255, 255, 0.7)' },
  video: { flex: 1, backgroundColor: 'black' },
  actions: { flexDirection: 'row', gap: 12, paddingHorizontal: 12 },
}));
