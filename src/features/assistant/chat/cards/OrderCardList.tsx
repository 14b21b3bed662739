/*
 * Draws orders as a column of cards that can be pressed, and hands the whole order back to the
 * parent on a press. `Order` lays out the customer, the price and the state, and leaves the middle
 * of the card to `Goods`. `Goods` chooses between a row of thumbnails and one product with its
 * details. Nothing is kept between renders: what is missing from an order is left out or shown as
 * empty.
 */
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { GoodsPicture } from '#/components/images/GoodsPicture';
import { makeStyles } from '#/components/styles';
import { Price } from '#/components/text/Price';
import { t } from '#/i18n/i18n';
import { VexaImage } from '#/kit/VexaImage';
import { times } from '#/shell/utils/amounts';
import type { OrderCard } from './cardRecords';
import { useCardStyles } from './cardStyles';

/** It waits for the customer's money. */
const UNPAID = 1;

interface Props {
  /**
   * Undefined, null and an empty list are alike: no column is drawn.
   */
  orderList?: readonly OrderCard[] | null;
  onOrderPress: (order: OrderCard) => void;
}

/** The orders of an answer. */
export function OrderCardList({ orderList, onOrderPress }: Props) {
  const card = useCardStyles();
  if (!orderList?.length) return null;
  return (
    <View style={card.column}>
      {orderList.map((order) => (
        <KivTouchableOpacity key={order.orderId} style={card.card} onPress={() => onOrderPress(order)}>
          <Order order={order} />
        </KivTouchableOpacity>
      ))}
    </View>
  );
}

function Order({ order }: { order: OrderCard }) {
  const s = useStyles();
  // A price of 0 stays "0", for `??` replaces only null and undefined; those give an empty amount,
  // which the tests see as `--`.
  const { orderPrice, orderStateStr } = order;
  // Decides the colour of the tag alone. Its words come from `orderStateStr`, so an order without
  // that text has no tag, even when unpaid.
  const isUnpaid = order.orderState === UNPAID;
  return (
    <View style={s.order}>
      <View style={s.head}>
        <Text numberOfLines={1} style={[s.fontTitle14, s.flex1]}>
          <Text style={s.fontMedium}>{order.userName}</Text> {order.userPhone}
        </Text>
        <Price size={16} sign="¥" amount={`${orderPrice ?? ''}`} />
      </View>
      <Goods order={order} />
      {orderStateStr && <Text style={[s.tag, isUnpaid && s.unpaid]}>{orderStateStr}</Text>}
    </View>
  );
}

/**
 * The form depends on how many entries the order lists, not on `totalItemCount`: one entry with a
 * total of 3 is drawn in detail with `x3`, two entries with a total of 3 become two thumbnails and
 * the total in words.
 */
function Goods({ order: { imagePrefix, customerOrderSubs, totalItemCount } }: { order: OrderCard }) {
  const s = useStyles();
  // The records may hold null here, though their type names only a missing field.
  const items = customerOrderSubs ?? [];
  // A prefix `p/` and an `imgUrl` of `a.png` give `p/a.png`. Without an `imgUrl` there is no
  // address at all, rather than the bare prefix.
  const pictureOf = ({ imgUrl }: { imgUrl?: string }) => (imgUrl ? `${imagePrefix ?? ''}${imgUrl}` : undefined);
  if (items.length > 1)
    return (
      <View style={s.several}>
        {items.map((item, at) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: an order may hold a product twice
          <VexaImage key={`${at} ${item.skuId}`} source={{ uri: pictureOf(item) }} style={s.thumbnail} />
        ))}
        {totalItemCount !== undefined && <Text style={s.fontSubtitle14}>{t('totalItems', [totalItemCount])}</Text>}
      </View>
    );
  // An order without entries still gets its card: the empty object leaves the code and the name
  // blank instead of failing on `item.skuId`.
  const [item = {}] = items;
  return (
    <View style={s.one}>
      <GoodsPicture uri={pictureOf(item)} />
      <View style={s.facts}>
        <Text style={s.fontSubtitle12}>
          {t('itemCode')}
          {item.skuId}
        </Text>
        <Text numberOfLines={2} style={s.fontTitle16}>
          {item.skuName}
        </Text>
      </View>
      <Text style={s.fontSubtitle14}>{times(totalItemCount)}</Text>
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  order: { padding: 12, gap: 8 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  one: { flexDirection: 'row', gap: 12 },
  facts: { flex: 1, minWidth: 0, gap: 2 },
  several: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  thumbnail: { width: 60, height: 60, borderRadius: 4, backgroundColor: c.field },
  tag: {
    alignSelf: 'flex-start',
    paddingHorizontal: 4,
    borderRadius: 2,
    overflow: 'hidden',
    fontSize: 12,
    lineHeight: 18,
    fontWeight: '500',
    color: c.text2,
    backgroundColor: c.field,
  },
  unpaid: { color: c.onAction, backgroundColor: c.action },
}));
