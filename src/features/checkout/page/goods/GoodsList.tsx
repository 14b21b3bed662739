/*
 * Lays out the settled lines, with a divider between them. contentOf chooses for each line between
 * a service, a single product, a promotion group and a set. A promotion group holds lines of its
 * own and renders GoodsList again, marking them with isOfGroup, while a set draws its products
 * directly and marks them with isOfSet. GoodsRow uses these marks to leave out what does not apply
 * to such goods.
 */
import { Fragment, type ReactNode } from 'react';
import { Text, View } from 'react-native';
import { makeStyles } from '#/components/styles';
import { type AttachedGoods, type CartManSuit, type CartSuit, productTypes } from '#/features/cart/cartRecords';
import { RedTag } from '#/features/cart/page/RedTag';
import { t } from '#/i18n/i18n';
import { withCurrency } from '#/i18n/moneyText';
import { GroupGifts } from '../SubRows';
import { GoodsRow } from './GoodsRow';
import { ServiceRow } from './ServiceRow';
import type { GoodsLine } from './settledGoods';

interface Props {
  lines?: readonly GoodsLine[] | null;
  /** They count together for a promotion. */
  isOfGroup?: boolean;
}

/** The goods that are settled. They are only shown: the cart is the place to change them. */
export function GoodsList({ lines, isOfGroup }: Props) {
  const s = useStyles();
  // A null or missing list draws nothing.
  return lines?.map((line, place) => {
    // Worked out before the divider, so that a line with nothing to show does not leave a divider
    // behind.
    const content = contentOf(line, isOfGroup);
    return (
      // biome-ignore lint/suspicious/noArrayIndexKey: lines have no key of their own, and never change places
      <Fragment key={place}>
        {place > 0 && content && <View style={s.divider} />}
        {content}
      </Fragment>
    );
  });
}

/**
 * A service is tested first, so a line that has one is drawn as a service whatever its
 * productType. A line whose type and record do not match, such as a product line without a
 * product, draws nothing.
 */
function contentOf(
  { service, productType, product, suit, manSuit, vsSuit }: GoodsLine,
  isOfGroup?: boolean,
): ReactNode {
  if (service) return <ServiceRow service={service} />;
  if (productType === productTypes.product) return product && <GoodsRow product={product} isOfGroup={isOfGroup} />;
  if (productType === productTypes.manSuit) return manSuit && <PromotionGroup group={manSuit} />;
  // Both kinds of set are drawn alike, so a small table picks the record that belongs to the type.
  // A type outside the table finds no set and ends in null.
  const set = { [productTypes.suit]: suit, [productTypes.virtualSuit]: vsSuit }[productType ?? 0];
  return set ? <GoodsSet set={set} /> : null;
}

interface Group extends CartManSuit {
  /** Gifts that always come with it. */
  mustGiftList?: readonly AttachedGoods[] | null;
}

/** Goods that count together for a promotion, and its gifts. */
function PromotionGroup({ group }: { group: Group }) {
  return (
    <View>
      <GoodsList lines={group.productInfoVOList} isOfGroup />
      <GroupGifts gifts={group.manGifts} />
      <GroupGifts gifts={group.mustGiftList} />
    </View>
  );
}

/** Goods with one price for all. */
function GoodsSet({ set }: { set: CartSuit }) {
  const s = useStyles();
  const products = set.productSets ?? [];
  // The pieces in one set, not multiplied by the number of sets: counts of 2, none and 1 give 3,
  // and the foot shows that 3 beside set.num. Number() is needed because a count held as text
  // would be joined to the sum instead of added.
  const pieces = products.reduce((sum, { num }) => sum + Number(num ?? 0), 0);
  // The price belongs to the set as a whole. When withCurrency gives no text for it, two dashes
  // take its place.
  return (
    <View>
      <View style={s.head}>
        <RedTag text={t('set')} />
        <Text numberOfLines={1} style={[s.fontTitle16, s.fontMedium, s.flex1]}>
          {set.name}
        </Text>
      </View>
      {products.map((product) => (
        <GoodsRow key={product.id ?? product.skuId} product={product} isOfSet />
      ))}
      <View style={s.foot}>
        {Boolean(set.num) && <Text style={s.fontSubtitle14}>{pieces + t('piecesSetsX') + set.num + t('setDes')}</Text>}
        <Text style={s.fontRed14}>
          {t('setPriceDes')}
          <Text style={s.fontBold}>{withCurrency(set.landedprice) || '--'}</Text>
        </Text>
      </View>
    </View>
  );
}

/**
 * The divider starts where the texts of GoodsRow start: 12 of padding, 72 for the picture frame
 * and 12 of gap make 96. A change to those sizes has to be made here too.
 */
const useStyles = makeStyles((c) => ({
  divider: { height: 1, marginLeft: 96, backgroundColor: c.line },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 12, paddingTop: 12 },
  foot: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'flex-end',
    columnGap: 12,
    paddingHorizontal: 12,
    paddingBottom: 12,
  },
}));
