import { Text, View } from 'react-native';
import { Price } from '#/components/common/Price';
import { makeStyles } from '#/components/common/styles';
import { type MessageKey, t } from '#/i18n/i18n';
import { getCurrencySymbolByTenant } from '#/i18n/tenant';
import { numberFixTwo } from '#/shell/utils/amounts';
import { unpayCompletedStates } from '../../enums';
import type { Amount, MasterOrderDetail } from '../../records';
import { OrderDetailExclusiveDiscountByTenant } from '../floors/OrderDetailExclusiveDiscountByTenant';
import { Card } from './parts';

/** From the price of the goods to what the customer pays. */
export function SumCard({ order }: { order: MasterOrderDetail }) {
  const s = useStyles();
  const row = (label: MessageKey, amount: Amount | undefined, sign = '') => (
    <View style={s.sumRow}>
      <Text style={s.sumLabel}>{t(label)}</Text>
      <Text style={s.sumFigure}>{`${sign}${getCurrencySymbolByTenant()}${numberFixTwo(amount)}`}</Text>
    </View>
  );
  const off = (label: MessageKey, amount?: Amount) => (Number(amount) > 0 ? row(label, amount, '-') : null);
  return (
    <Card>
      {order.totalPrice != null && row('goodsAmount', order.totalPrice)}
      {order.totalFreight != null && row('freight', order.totalFreight)}
      {off('promotionAmount', order.totalPromotionPrice)}
      {off('coupon', order.totalCouponPrice)}
      <OrderDetailExclusiveDiscountByTenant orderDetail={order} styles={s} />
      <View style={[s.sumRow, s.total]}>
        <Text style={[s.fontTitle16, s.fontMedium]}>
          {t(unpayCompletedStates.includes(order.orderState) ? 'amountToPay' : 'customerPaid')}
        </Text>
        <Price amount={numberFixTwo(order.realPayFee)} />
      </View>
    </Card>
  );
}

const useStyles = makeStyles((c) => ({
  sumRow: { minHeight: 32, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  sumLabel: { fontSize: 14, lineHeight: 20, color: c.text2 },
  sumFigure: { fontSize: 16, lineHeight: 24, fontWeight: '600', fontVariant: ['tabular-nums'], color: c.text },
  total: { marginTop: 8, paddingTop: 8, borderTopWidth: 1, borderTopColor: c.line },
}));
