import { Text, View } from 'react-native';
import { RowTouchable } from '#/components/button/RowTouchable';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';

/** Covers the row of a product that can't be sold now. It opens as well. */
export function NotForNow({ name, onPress }: { name?: string; onPress: () => void }) {
  const s = useStyles();
  return (
    <RowTouchable aria-label={[name, t('notForSale')].join(' ')} style={s.cover} onPress={onPress}>
      <View style={s.badge}>
        <Text style={s.badgeWord}>{t('notForNow')}</Text>
        <Text style={s.badgeWord}>{t('sales')}</Text>
      </View>
    </RowTouchable>
  );
}

const useStyles = makeStyles((c) => ({
  cover: { position: 'absolute', top: 0, left: 0, right: 0, bottom: 1, backgroundColor: `${c.card}99` },
  // In the middle of the picture.
  badge: {
    position: 'absolute',
    top: 24,
    left: 24,
    width: 48,
    height: 48,
    borderRadius: 24,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0,0,0,0.7)',
  },
  badgeWord: { fontSize: 12, lineHeight: 16, color: 'white' },
}));
