/*
 * Shows a short confirmation with a link whose press is left to the parent.
 */
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';

/** Says that the product is a favourite now, and leads to the others. */
export function CollectNotice({ onPress }: { onPress: () => void }) {
  const s = useStyles();
  return (
    <View role="status" style={s.notice}>
      <Text style={[s.fontWhite14, s.flex1]}>{t('collectionSuccess')}</Text>
      <KivTouchableOpacity timeOut={500} hitSlop={12} onPress={onPress}>
        <Text style={[s.fontWhite14, s.fontMedium, s.fontUnderLine]}>{t('viewCollection')}</Text>
      </KivTouchableOpacity>
    </View>
  );
}

/**
 * Placed absolutely, so it lies over the bottom of its parent without moving the content. With
 * both sides at 12 it fills a narrow screen, and `maxWidth` holds it at 480 on a wide one.
 */
const useStyles = makeStyles((c) => ({
  notice: {
    position: 'absolute',
    left: 12,
    right: 12,
    bottom: 12,
    maxWidth: 480,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderRadius: 8,
    backgroundColor: c.ink,
  },
}));
