/*
 * Puts a button in the bar and a bubble of explanation below it. The bubble is placed absolutely,
 * so it takes no room in the bar, and it lets touches through to what lies under it.
 */
import { Text, View } from 'react-native';
import { BarButton } from '#/components/page/NavigationBar';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';

/** Stands in the bar of the scan page, for goods that may have no number. */
export function SkipScan({ onPress }: { onPress: () => void }) {
  const s = useStyles();
  return (
    <View>
      <BarButton label={t('skipScan')} color="#FFFFFF" onPress={onPress} />
      <View pointerEvents="none" style={s.bubble}>
        <View style={s.point} />
        <Text style={s.words}>{t('skipScanDescription')}</Text>
      </View>
    </View>
  );
}

/**
 * point has no size of its own: three borders, two of them transparent, leave a triangle 12 wide
 * and 6 high, and top -6 sets it on the upper edge of the bubble.
 */
const useStyles = makeStyles(() => ({
  bubble: {
    position: 'absolute',
    top: 46,
    right: 8,
    width: 104,
    padding: 8,
    borderRadius: 4,
    backgroundColor: 'rgba(0,0,0,0.7)',
  },
  point: {
    position: 'absolute',
    top: -6,
    right: 24,
    borderLeftWidth: 6,
    borderRightWidth: 6,
    borderBottomWidth: 6,
    borderLeftColor: 'transparent',
    borderRightColor: 'transparent',
    borderBottomColor: 'rgba(0,0,0,0.7)',
  },
  words: { fontSize: 12, lineHeight: 18, color: '#FFFFFF', textAlign: 'center' },
}));
