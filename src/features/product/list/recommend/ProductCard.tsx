import { Text, View } from 'react-native';
import { RowTouchable } from '#/components/button/RowTouchable';
import { Price } from '#/components/text/Price';
import { isChinese, t } from '#/i18n/i18n';
import { VexaImage } from '#/kit/VexaImage';
import { getTagTextKey, type RecommendItem } from '../../recommend/strategyProducts';
import { useStrategyRecommendStyles } from './strategyRecommendStyles';

export const LayoutType = { SINGLE: 'single', DOUBLE: 'double', TRIPLE: 'triple', SCROLL: 'scroll' } as const;
export type LayoutType = (typeof LayoutType)[keyof typeof LayoutType];

interface Props {
  item: RecommendItem;
  onPress: (item: RecommendItem) => void;
  layoutType: LayoutType;
  /** Nothing follows it in a row that scrolls. */
  isLast?: boolean;
}

/** One recommended product: a low card when there are few, a high one when there are many. */
export function ProductCard({ item, onPress, layoutType, isLast = false }: Props) {
  const s = useStrategyRecommendStyles();
  const tag = getTagTextKey(item);
  const isLow = layoutType === LayoutType.SINGLE || layoutType === LayoutType.DOUBLE;
  // What it is stands behind the brand: other languages need more lines to get there.
  const isLong = !isChinese();
  const price = <Price size={16} amount={String(item.vexaPrice ?? '')} style={s.price} />;
  const name = (lines: number, style: object) => (
    <Text numberOfLines={lines} style={[s.name, style]}>
      {item.skuName}
    </Text>
  );
  return (
    <RowTouchable style={[s.card, s[layoutType], isLow && s.across, isLast && s.last]} onPress={() => onPress(item)}>
      {tag !== '' && (
        <View style={s.tag}>
          <Text style={s.tagWord}>{t(tag)}</Text>
        </View>
      )}
      <VexaImage
        source={{ uri: item.mainImage }}
        resizeMode="contain"
        style={isLow ? s.smallPicture : isLong ? s.lowerPicture : s.picture}
      />
      <View style={layoutType === LayoutType.SINGLE ? s.beside : isLow && s.below}>
        {isLow
          ? name(2, layoutType === LayoutType.DOUBLE ? s.nameNarrow : s.nameBeside)
          : name(isLong ? 3 : 1, s.nameBelow)}
        {price}
      </View>
    </RowTouchable>
  );
}

export default ProductCard;
