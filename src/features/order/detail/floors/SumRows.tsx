/*
 * Lists the sums of an order in a fixed sequence: goods, freight, then the deductions with a minus
 * sign. Goods and freight appear whenever they are known, even at zero, while a deduction appears
 * only above zero. The store's own discount comes from a separate component that is given the same
 * styles, so its row lines up with the others.
 */
import { Text, View } from 'react-native';
import { makeStyles } from '#/components/styles';
import { type MessageKey, t } from '#/i18n/i18n';
import { moneyText } from '#/i18n/moneyText';
import { getCurrencyKey } from '#/i18n/tenant';
import type { Amount } from '#/shell/utils/amounts';
import type { OrderSums } from '../../orderRecords';
import type { DiscountedOrder, DiscountedOrderType } from './exclusiveDiscount';
import { OrderDetailExclusiveDiscountByTenant } from './OrderDetailExclusiveDiscountByTenant';

/** An order that was a deposit for goods that are delivered later. */
const FROM_DEPOSIT = 4;

/** What it is called that was paid ahead. */
export const depositKey = (orderType?: number): MessageKey =>
  orderType === FROM_DEPOSIT ? 'deliveryDepositDes' : getCurrencyKey('dailyDepositDes');

interface Props {
  /**
   * Two different order types meet here: the number inside the order chooses the label of the
   * deposit, and the separate prop chooses the field that the store discount is read from.
   */
  order: OrderSums & DiscountedOrder & { orderType?: number };
  orderType?: DiscountedOrderType;
}

/** What the goods cost, and all that is taken off until the sum that the customer pays. */
export function SumRows({ order, orderType }: Props) {
  const s = useSumStyles();
  // The sign goes before the formatted money, so 12.5 with '-' reads as a minus, then the currency
  // and the amount.
  const row = (label: MessageKey, amount: Amount, sign = '') => (
    <View style={s.sumRow}>
      <Text style={s.sumLabel}>{t(label)}</Text>
      <Text style={s.sumFigure}>{sign + moneyText(amount)}</Text>
    </View>
  );
  // Number() also takes amounts sent as text. '0.00' gives 0 and undefined gives NaN; neither is
  // above zero, so the row is left out.
  const off = (label: MessageKey, amount?: Amount) => (Number(amount) > 0 ? row(label, amount, '-') : null);
  return (
    <>
      {order.totalPrice != null && row('goodsAmount', order.totalPrice)}
      {order.totalFreight != null && row('freight', order.totalFreight)}
      {off('promotionAmount', order.totalPromotionPrice)}
      {off('coupon', order.totalOrderCoupon)}
      <OrderDetailExclusiveDiscountByTenant orderDetail={order} orderType={orderType} styles={s} />
      {off(depositKey(order.orderType), order.totalDailyDepositPrice)}
    </>
  );
}

/**
 * The three names are those that the discount row expects in its styles prop, so they must be
 * renamed together.
 */
export const useSumStyles = makeStyles((c) => ({
  sumRow: { minHeight: 32, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  sumLabel: { fontSize: 14, lineHeight: 20, color: c.text2 },
  sumFigure: { fontSize: 16, lineHeight: 24, fontWeight: '600', fontVariant: ['tabular-nums'], color: c.text },
}));
