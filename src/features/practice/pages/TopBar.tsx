/*
 * Lays a cross and, while the camera films, the running time over the top of the page. Both the
 * time and what a press does come from the caller.
 */
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { closeIcon } from '#/components/images/icons';
import { Picture } from '#/components/images/Picture';
import { makeStyles, px2dp } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { useSelect } from '#/shell/store';

interface Props {
  /** How long the camera has been filming; nothing while it doesn't. */
  time?: string;
  /**
   * The caller may ask a question or ignore the press, so the bar doesn't assume that the page is
   * gone afterwards.
   */
  onClose: () => void;
}

export function TopBar({ time, onClose }: Props) {
  const s = useStyles();
  // The bar is placed absolutely and the page draws beneath a translucent status bar, so only this
  // height keeps the cross clear of it.
  const statusBarHeight = useSelect((state) => state.commonModelStyles.statusBarHeight);
  return (
    <View style={[s.bar, { top: statusBarHeight + px2dp(8) }]}>
      <KivTouchableOpacity aria-label={t('close')} isNeedTimeOut={false} hitSlop={8} style={s.close} onPress={onClose}>
        <Picture source={closeIcon} size={16} color="white" />
      </KivTouchableOpacity>
      {time && (
        <View role="timer" style={s.timer}>
          <View style={s.dot} />
          <Text style={s.time}>{time}</Text>
        </View>
      )}
    </View>
  );
}

/**
 * `space-between` leaves the cross at the left when there is no timer. Tabular figures are all
 * equally wide, so the time doesn't jitter as it counts.
 */
const useStyles = makeStyles((c) => ({
  bar: {
    position: 'absolute',
    left: 12,
    right: 12,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  close: {
    width: 28,
    height: 28,
    borderRadius: 14,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.6)',
  },
  timer: {
    minWidth: 70,
    height: 28,
    paddingHorizontal: 10,
    gap: 6,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 14,
    backgroundColor: 'rgba(0, 0, 0, 0.6)',
  },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: c.mark },
  time: { fontSize: 14, lineHeight: 20, fontWeight: '500', fontVariant: ['tabular-nums'], color: 'white' },
}));
