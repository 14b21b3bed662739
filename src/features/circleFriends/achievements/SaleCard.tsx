/*
 * Draws the cards for two kinds of sale on one shared frame. BroughtOrderCard and LinkOrderCard
 * each map the fields of their order to the frame's number, product, amount and count, then add a
 * corner mark and a last line of their own. Amounts are turned into text before they reach the
 * frame. A missing payment date, or a commission that formats to nothing, shows as "--".
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { makeStyles } from '#/components/styles';
import { Price } from '#/components/text/Price';
import { t } from '#/i18n/i18n';
import { getCurrencyKey } from '#/i18n/tenant';
import { numberFixTwo, times } from '#/shell/utils/amounts';
import type { BroughtOrder, LinkOrder } from './achievementService';

/** How far a sale through a link is: not paid, paid, finished, paid in part. */
const badgeColors: Readonly<Partial<Record<number, string>>> = { 15: '#E1240B', 16: '#0A7A52', 24: '#7A5C00' };
/**
 * Ground of the badge for any code that badgeColors doesn't list.
 */
const GREY = '#666666';

interface Props {
  number: string;
  product?: string;
  /**
   * Already formatted by the caller; the frame hands it to Price as it is.
   */
  amount?: string;
  count?: number;
  /** Hangs in a corner. */
  mark?: ReactNode;
  /**
   * Stands below the dividing line, at the foot of the card.
   */
  children: ReactNode;
}

/**
 * The mark comes first among the card's children. One in the normal flow pushes the text down, as
 * the state badge does; one placed absolutely, as for a first purchase, takes no room.
 */
function SaleCard({ number, product, amount, count, mark, children }: Props) {
  const s = useStyles();
  return (
    <View style={s.card}>
      {mark}
      <Text selectable numberOfLines={1} style={s.fontSubtitle14}>
        {t('salesOrderNumberColon')}
        {number}
      </Text>
      <Text numberOfLines={2} style={s.product}>
        {product}
      </Text>
      <View style={s.sum}>
        <Price amount={amount} style={s.red} />
        <Text style={s.fontSubtitle14}>{times(count)}</Text>
      </View>
      <View style={s.last}>{children}</View>
    </View>
  );
}

/** A sale to a customer whom a friend has sent. */
export function BroughtOrderCard({ order }: { order: BroughtOrder }) {
  const s = useStyles();
  return (
    <SaleCard
      number={order.orderNum}
      product={order.productName}
      amount={numberFixTwo(order.saleAmount)}
      count={order.saleQuantity}
      mark={
        order.orderType === 0 && (
          <View style={[s.mark, s.first]}>
            <Text style={s.firstWord}>{t('firstPurchase')}</Text>
          </View>
        )
      }
    >
      <Text style={s.fontSubtitle14}>
        {t('paymentTimeColon')}
        {order.paymentDate || '--'}
      </Text>
    </SaleCard>
  );
}

/** A sale through a friend's link, with what the friend gets for it. */
export function LinkOrderCard({ order }: { order: LinkOrder }) {
  const s = useStyles();
  // The badge depends on the name alone, the code just picks its colour. Code 16 with a name gives
  // the green one; a name without a code counts as 0, which has no colour of its own, and turns
  // grey.
  const { validCode = 0, validCodeName } = order;
  return (
    <SaleCard
      number={order.orderId}
      product={order.skuName}
      amount={numberFixTwo(order.price)}
      count={order.skuNum}
      mark={
        validCodeName ? (
          <View style={[s.mark, s.state, { backgroundColor: badgeColors[validCode] ?? GREY }]}>
            <Text numberOfLines={1} style={s.stateName}>
              {validCodeName}
            </Text>
          </View>
        ) : null
      }
    >
      <Text style={[s.fontTitle14, s.commission]}>
        {t(getCurrencyKey('actualCommissionAmountColon'))}
        {numberFixTwo(order.commissionAmount) || '--'}
      </Text>
    </SaleCard>
  );
}

/**
 * The state badge's margins of -12 undo the card's padding of 12, so it sits flush in the top left
 * corner. The card's hidden overflow then cuts both marks to its rounded corners; change padding
 * and margins together.
 */
const useStyles = makeStyles((c) => ({
  card: { padding: 12, borderRadius: 8, overflow: 'hidden', backgroundColor: c.card },
  mark: { height: 22, paddingHorizontal: 10, justifyContent: 'center' },
  state: {
    maxWidth: 120,
    marginTop: -12,
    marginLeft: -12,
    marginBottom: 8,
    alignSelf: 'flex-start',
    borderBottomRightRadius: 8,
  },
  stateName: { fontSize: 12, lineHeight: 18, fontWeight: '600', color: '#FFFFFF' },
  first: { position: 'absolute', top: 0, right: 0, borderBottomLeftRadius: 8, backgroundColor: c.tint },
  firstWord: { fontSize: 12, lineHeight: 18, fontWeight: '500', color: c.deep },
  product: { marginTop: 4, fontSize: 16, lineHeight: 22, fontWeight: '600', color: c.text },
  sum: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', marginTop: 8 },
  red: { color: c.actionText },
  last: { marginTop: 12, paddingTop: 12, borderTopWidth: 1, borderTopColor: c.line },
  commission: { textAlign: 'right' },
}));
