/*
 * Draws one service on offer as a row that can be pressed: name, discount and description on the
 * left, the lowest price and an arrow on the right. It keeps no state; what a press does is up to
 * the caller.
 */
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { Picture } from '#/components/images/Picture';
import { more_black } from '#/components/images/productDetail';
import { makeStyles, useColors } from '#/components/styles';
import { Price } from '#/components/text/Price';
import { t } from '#/i18n/i18n';
import type { ServiceProduct } from '../../orderRecords';

/**
 * A missing price is passed on as undefined, but a price of 0 is a price and becomes '0'. The
 * discount is tested for content, so an empty one draws no coloured label.
 */
export function ServiceProductRow({ service, onPress }: { service: ServiceProduct; onPress: () => void }) {
  const s = useStyles();
  const colors = useColors();
  const { displayName, minPrice, categoryDesc, discountDesc } = service;
  return (
    <KivTouchableOpacity timeOut={500} style={s.row} onPress={onPress}>
      <View style={s.words}>
        <View style={s.name}>
          <Text numberOfLines={1} style={[s.fontTitle16, s.fontMedium, s.shrink]}>
            {displayName}
          </Text>
          {discountDesc ? <Text style={s.discount}>{discountDesc}</Text> : null}
        </View>
        <Text numberOfLines={2} style={s.fontSubtitle14}>
          {categoryDesc}
        </Text>
      </View>
      <View style={s.price}>
        <Price size={16} amount={minPrice == null ? undefined : String(minPrice)} />
        <Text style={s.fontSubtitle12}>{t('from')}</Text>
      </View>
      <Picture source={more_black} size={16} color={colors.text3} />
    </KivTouchableOpacity>
  );
}

/**
 * The words take the width that price and arrow leave. Within them only the name may shrink, so a
 * long name is cut off before it can push the discount out of the row. Price and 'from' differ in
 * size and therefore share a baseline.
 */
const useStyles = makeStyles((c) => ({
  row: {
    minHeight: 72,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 12,
    borderRadius: 8,
    backgroundColor: c.card,
  },
  words: { flex: 1, gap: 4 },
  name: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  shrink: { flexShrink: 1 },
  discount: {
    paddingHorizontal: 4,
    borderRadius: 2,
    fontSize: 12,
    lineHeight: 18,
    fontWeight: '500',
    color: c.deep,
    backgroundColor: c.tint,
  },
  price: { flexDirection: 'row', alignItems: 'baseline', gap: 4 },
}));
