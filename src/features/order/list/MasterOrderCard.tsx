/*
 * Draws one master order as a card in a list: number and state, the first of its goods, the buyer,
 * the sum and the buttons it offers. MasterOrderCard works out offers, state and hint from the
 * rule functions, and hands the state as a node to OrderSummary, which can therefore stand
 * elsewhere with another state. Presses go back to the list together with the order. The smaller
 * parts below only draw what they are given, apart from Merchants, which looks up its names
 * itself.
 */
import Hourglass from 'lucide-react-native/icons/hourglass';
import Store from 'lucide-react-native/icons/store';
import { memo, type ReactNode } from 'react';
import { Text, View } from 'react-native';
import { GoodsPicture } from '#/components/images/GoodsPicture';
import { Picture } from '#/components/images/Picture';
import { CardHead, ListCard, RowButtons } from '#/components/list/ListCard';
import { makeStyles, useColors } from '#/components/styles';
import { Price } from '#/components/text/Price';
import { getOrderListMerchants } from '#/features/cart/merchant/orderGroups';
import { type MessageKey, t } from '#/i18n/i18n';
import { isTovrinAppPopSalesEnabled } from '#/i18n/tenant';
import { maskedPhone } from '#/shell/utils';
import { numberFixTwo } from '#/shell/utils/amounts';
import type { MasterOrderRow } from '../orderRecords';
import {
  isPrePickToPayOrder,
  isServiceOrder,
  type MasterOffer,
  masterOffers,
  masterOfferTexts,
} from '../rules/masterOffers';
import { masterStateLook, type StateLook } from '../rules/orderStates';
import { numberOf } from './masterOperations';
import { stateIcons } from './stateIcons';

interface Props {
  order: MasterOrderRow;
  /**
   * This flag, isPosDevice and pin are not read by the card; they travel on to masterOffers as one
   * object.
   */
  isStoreOrder: boolean;
  isPosDevice: boolean;
  /** The signed-in user's. */
  pin?: string;
  /**
   * Both callbacks get the order as an argument, so a list can pass the same functions to every
   * card. memo compares props by identity, and a new function per render would draw every card
   * again.
   */
  onOpen: (order: MasterOrderRow) => void;
  onOffer: (offer: MasterOffer, order: MasterOrderRow) => void;
}

/**
 * The first match wins: a sample that is also on clearance reads as a sample. Only the first line
 * of the order is asked whether it is a prototype.
 */
function masterTypeText(order: MasterOrderRow): MessageKey | undefined {
  if (order.orderProtoType === 1) return 'sample';
  if (order.customerOrderSubs?.[0]?.projectMachine === 1) return 'prototypeProduct';
  return order.clearOrderFlag ? 'clearanceGoods' : undefined;
}

/** Services bring the whole address. */
function pictureOfOrder(order: MasterOrderRow): string | undefined {
  const imgUrl = order.customerOrderSubs?.[0]?.imgUrl;
  // Checked before the prefix is added, as a prefix alone would look like an address.
  if (!imgUrl) return undefined;
  if (isServiceOrder(order)) return imgUrl;
  // A prefix 'p/' and 'a.png' give 'p/a.png'. Without a prefix there is no usable address, so
  // imgUrl is not returned alone.
  return order.imagePrefix && order.imagePrefix + imgUrl;
}

/** A master order among others. */
export const MasterOrderCard = memo(function MasterOrderCard({ order, onOpen, onOffer, ...place }: Props) {
  const s = useStyles();
  // isRow stands after the spread, so nothing in place can override it.
  const offers = masterOffers(order, { ...place, isRow: true });
  const look = masterStateLook(order.orderState);
  // Service orders show the text that came with them, others the translated text of their state. A
  // state without a look leaves the text undefined.
  const state = isServiceOrder(order) ? order.orderStateStr : look && t(look.text);
  // False for other kinds of order and undefined without a limit, and in both cases no tip is
  // drawn.
  const reason = isPrePickToPayOrder(order) && order.thirdPartyPayLimit?.unPayableReason;
  // The foot holds the buttons and, below them, the reason why payment is held back; each can
  // appear without the other.
  return (
    <ListCard
      onOpen={() => onOpen(order)}
      foot={
        <>
          {offers.length > 0 && (
            <View style={s.buttons}>
              <RowButtons
                offers={offers}
                texts={masterOfferTexts}
                main="pay"
                onPress={(offer) => onOffer(offer, order)}
              />
            </View>
          )}
          {reason && <Tip text={reason} />}
        </>
      }
    >
      <OrderSummary order={order} state={<OrderState icon={look?.icon} text={state} />} />
    </ListCard>
  );
});

/** Number and state of an order, and below them what was sold to whom. */
export function OrderSummary({ order, state }: { order: MasterOrderRow; state: ReactNode }) {
  const s = useStyles();
  const type = masterTypeText(order);
  // A total on the order wins, even if it is 0. Otherwise the lines are added up, a missing count
  // as 0: 2, none and 1 make 3. Without lines the count stays undefined.
  const count = order.skuTotalCount ?? order.customerOrderSubs?.reduce((sum, { itemCount = 0 }) => sum + itemCount, 0);
  // With a count of 0 or none the text is empty but still rendered, because space-between needs it
  // to hold the price at the right edge.
  return (
    <>
      <CardHead>
        <Text numberOfLines={1} style={s.number}>
          {numberOf(order)}
        </Text>
        {state}
      </CardHead>
      <View style={s.body}>
        <GoodsPicture uri={pictureOfOrder(order)} isService={isServiceOrder(order)} />
        <View style={s.words}>
          <View style={s.title}>
            {type && <GreyTag text={type} />}
            <Text numberOfLines={1} style={s.name}>
              {order.customerOrderSubs?.[0]?.skuName}
            </Text>
          </View>
          <Text numberOfLines={1} style={s.fontSubtitle12}>
            {[order.userName, maskedPhone(order.userPhone)].filter(Boolean).join(' ')}
          </Text>
          <Merchants order={order} />
          <View style={s.sum}>
            <Text style={s.fontSubtitle14}>{count ? t('parkedPieces', [count]) : ''}</Text>
            <Price amount={numberFixTwo(order.realPayFee)} />
          </View>
        </View>
      </View>
    </>
  );
}

export function OrderState({ icon, text }: { icon?: StateLook['icon']; text?: string }) {
  const s = useStyles();
  const colors = useColors();
  // Icon and word share one colour, and only the pending state stands out by it.
  const color = icon === 'pending' ? colors.actionText : colors.text;
  return (
    <View style={s.state}>
      {icon && <Picture source={stateIcons[icon]} size={14} color={color} />}
      <Text style={[s.stateWord, { color }]}>{text}</Text>
    </View>
  );
}

/** Whose goods they are, where others sell beside the store. */
function Merchants({ order }: { order: MasterOrderRow }) {
  const s = useStyles();
  const colors = useColors();
  // The merchants are gathered only if the tenant has these sales switched on; otherwise the list
  // is empty and the row falls away.
  const names = isTovrinAppPopSalesEnabled() ? getOrderListMerchants(order).map(({ shopName }) => shopName) : [];
  // Shops without a name are dropped before joining, so 'A', none and 'B' give 'A · B' with no
  // stray dot.
  const text = names.filter(Boolean).join(' · ');
  // Keeps the shop icon from standing there without words.
  if (!text) return null;
  return (
    <View style={s.merchants}>
      <Picture source={Store} size={14} color={colors.text2} />
      <Text numberOfLines={1} style={[s.fontSubtitle12, s.flex1]}>
        {text}
      </Text>
    </View>
  );
}

/**
 * Takes finished text, as the reason comes with the order, and cuts it after two lines.
 */
function Tip({ text }: { text: string }) {
  const s = useStyles();
  const colors = useColors();
  return (
    <View style={s.tip}>
      <Picture source={Hourglass} size={14} color={colors.attentionText} />
      <Text numberOfLines={2} style={s.tipWord}>
        {text}
      </Text>
    </View>
  );
}

/**
 * Takes a message key and translates it here, unlike Tip.
 */
function GreyTag({ text }: { text: MessageKey }) {
  const s = useStyles();
  return (
    <View style={s.tag}>
      <Text style={s.tagWord}>{t(text)}</Text>
    </View>
  );
}

/**
 * The words are at least 72 high, and sum grows into what the rows above it leave. Its flex-end
 * then puts count and price at the lower edge, with or without a row of merchants.
 */
const useStyles = makeStyles((c) => ({
  number: { flexShrink: 1, fontSize: 14, lineHeight: 20, fontVariant: ['tabular-nums'], color: c.text2 },
  state: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  stateWord: { fontSize: 14, lineHeight: 20, fontWeight: '500' },
  body: { flexDirection: 'row', gap: 12, paddingTop: 12, paddingHorizontal: 12 },
  words: { flex: 1, minHeight: 72 },
  title: { height: 24, flexDirection: 'row', alignItems: 'center', gap: 4 },
  name: { flex: 1, fontSize: 16, lineHeight: 24, color: c.text },
  merchants: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  sum: { flexGrow: 1, flexDirection: 'row', alignItems: 'flex-end', justifyContent: 'space-between' },
  tag: { height: 18, paddingHorizontal: 4, borderRadius: 2, justifyContent: 'center', backgroundColor: c.field },
  tagWord: { fontSize: 12, lineHeight: 16, fontWeight: '500', color: c.text2 },
  buttons: { marginTop: 12, paddingHorizontal: 12 },
  tip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    marginTop: 12,
    marginHorizontal: 12,
    paddingVertical: 8,
    paddingHorizontal: 8,
    borderRadius: 4,
    backgroundColor: c.attentionTint,
  },
  tipWord: { flex: 1, fontSize: 12, lineHeight: 18, color: c.attentionText },
}));
