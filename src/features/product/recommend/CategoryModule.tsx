/*
 * Draws one card of recommended products: a title picture and a "more" button in the head, and
 * below them a `ProductCard` for each item. It keeps no state and loads nothing. Presses go back
 * to the parent through two callbacks, one with the item and one with the sub-type of the card.
 */
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { StyleSheet, Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { Picture, type PictureSource } from '#/components/images/Picture';
import { makeStyles, px2dp, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { ProductCard } from './ProductCard';
import type { RecommendItem } from './strategyProducts';

interface Props {
  titleImage: PictureSource;
  /**
   * In design pixels; the component converts it with `px2dp`, so pass it unconverted.
   */
  titleImageSize: { width: number; height: number };
  /** Fills the card. */
  bgImage?: PictureSource;
  products: readonly RecommendItem[];
  subType: number;
  /**
   * Used as it is, so the caller converts it beforehand, unlike `titleImageSize`. Without it the
   * card takes its width from the layout and gets the `mr12` style instead.
   */
  moduleWidth?: number;
  onProductPress: (item: RecommendItem) => void;
  /**
   * Receives the `subType` given above, so one handler can serve several cards.
   */
  onMorePress: (subType: number) => void;
}

/** Products that are pushed for one reason, with a way to more of them. */
export function CategoryModule(props: Props) {
  const { titleImage, titleImageSize, bgImage, products, subType, moduleWidth, onProductPress, onMorePress } = props;
  const s = useStyles();
  const colors = useColors();
  // Stands after the hooks, because React needs the same hooks in each render, even when the list
  // changes between empty and filled.
  if (products.length === 0) return null;
  const titleSize = { width: px2dp(titleImageSize.width), height: px2dp(titleImageSize.height) };
  return (
    <View style={[s.card, moduleWidth === undefined ? s.mr12 : { width: moduleWidth }]}>
      {bgImage && (
        <View style={StyleSheet.absoluteFill}>
          <Picture source={bgImage} style={s.ground} />
        </View>
      )}
      <View style={s.head}>
        <Picture source={titleImage} style={titleSize} />
        <KivTouchableOpacity timeOut={500} style={s.more} onPress={() => onMorePress(subType)}>
          <Text style={s.moreWord}>{t('viewMoreForHotProduct')}</Text>
          <Picture source={ChevronRight} size={14} color={colors.text3} />
        </KivTouchableOpacity>
      </View>
      <View style={s.products}>
        {products.map((item, i) => (
          <ProductCard key={item.skuId || i} item={item} onPress={onProductPress} />
        ))}
      </View>
    </View>
  );
}

/**
 * `overflow: 'hidden'` on the card cuts the background picture to the rounded corners. The head
 * and the button share the height of 44, so the whole height of the head can be pressed at its
 * right end.
 */
const useStyles = makeStyles((c) => ({
  card: { borderRadius: 8, overflow: 'hidden', backgroundColor: c.card },
  ground: { width: '100%', height: '100%' },
  head: { height: 44, paddingLeft: 12, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  more: { height: 44, paddingLeft: 12, paddingRight: 8, flexDirection: 'row', alignItems: 'center', gap: 2 },
  moreWord: { fontSize: 12, lineHeight: 18, color: c.text2 },
  products: { paddingTop: 8, paddingHorizontal: 12, paddingBottom: 16, gap: 16 },
}));
