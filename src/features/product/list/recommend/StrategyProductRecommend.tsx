/*
 * Shows the recommended products above a list as a strip of cards. The groups of the record are
 * merged into one ordered list, and its length alone decides the layout, the height and whether
 * the row scrolls. A press on a card opens the product's page, while touches on a scrolling row
 * are reported to the parent.
 */
import { ScrollView, Text, useWindowDimensions, View } from 'react-native';
import { px2dp } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { AppLog } from '#/shell/log';
import { emptyRecommend, type RecommendItem, type RecommendRecord } from '../../recommend/strategyProducts';
import { LayoutType, ProductCard } from './ProductCard';
import { useStrategyRecommendStyles } from './strategyRecommendStyles';

const isTodayMainPush = ({ tagTypes }: RecommendItem): boolean => Boolean(tagTypes?.includes(1));

/** The products of the strip, each once, with those that are pushed today before all others. */
export function getAllProducts(record: RecommendRecord): RecommendItem[] {
  // The order of these lists decides which copy of a repeated product stays and where it stands.
  // The record's todayMainPush isn't read here.
  const { bigProduct, sLevel, trending, newProduct, mainPush } = record;
  const lists = [bigProduct, sLevel, trending, newProduct, mainPush].flat();
  // Keeps an item only at the first index that has its skuId, so items that lack one count as the
  // same product.
  const all = lists.filter(({ skuId }, i) => lists.findIndex((other) => other.skuId === skuId) === i);
  // Both filters keep the order within their half: big, today, main becomes today, big, main.
  return [...all.filter(isTodayMainPush), ...all.filter((item) => !isTodayMainPush(item))];
}

function handleProductPress({ skuId, vexaPrice }: RecommendItem): void {
  AppLog.i('StrategyProductRecommend', `点击商品: ${skuId}`);
  Actions.push({ routeName: 'ProductDetail', props: { skuId, skuPrice: vexaPrice } });
}

interface Props {
  recommendData?: RecommendRecord;
  /** The row of cards is being dragged: nothing around it may move. */
  onScrollStart: () => void;
  onScrollEnd: () => void;
  disabled?: boolean;
}

/**
 * Any other count finds nothing here and falls back to the scrolling layout; zero has already
 * returned by then.
 */
const layouts: Partial<Record<number, LayoutType>> = {
  1: LayoutType.SINGLE,
  2: LayoutType.DOUBLE,
  3: LayoutType.TRIPLE,
};

/** What the sales strategy pushes for the current search. */
export function StrategyProductRecommend({
  recommendData = emptyRecommend,
  onScrollStart,
  onScrollEnd,
  disabled = false,
}: Props) {
  const s = useStrategyRecommendStyles();
  const isWide = useWindowDimensions().width > px2dp(390);
  const products = getAllProducts(recommendData);
  const { length } = products;
  // All hooks run above this return, so their order holds when products come or go.
  if (length === 0) return null;

  const layoutType = layouts[length] ?? LayoutType.SCROLL;
  const cards = products.map((item, index) => (
    <ProductCard
      key={item.skuId || index}
      item={item}
      layoutType={layoutType}
      isLast={layoutType === LayoutType.SCROLL && index === length - 1}
      onPress={handleProductPress}
    />
  ));
  // Wraps a callback so that it does nothing while disabled. The start callback also runs on each
  // touch move, so it must bear being called many times during one drag.
  const unless = (act: () => void) => () => {
    if (!disabled) act();
  };
  // One or two cards take the low panel: 12 padding, 24 for the title with its margin and a 64
  // card make 100 of its 116. From four on the right padding goes, so that cards scroll up to the
  // edge, and the last card's own margin leaves the gap there.
  return (
    <View style={[s.panel, length > 2 ? s.high : s.low, length > 3 && s.toTheEdge]}>
      <Text role="heading" style={s.title}>
        {t('recommendedForSearch')}
      </Text>
      {layoutType === LayoutType.SCROLL ? (
        <ScrollView
          horizontal
          showsHorizontalScrollIndicator={false}
          scrollEnabled={!disabled}
          onTouchStart={unless(onScrollStart)}
          onTouchMove={unless(onScrollStart)}
          onTouchEnd={unless(onScrollEnd)}
          onTouchCancel={unless(onScrollEnd)}
        >
          {cards}
        </ScrollView>
      ) : (
        <View style={[s.cards, isWide && s.cardsWide]}>{cards}</View>
      )}
    </View>
  );
}
