/*
 * Shows the sum to be paid in large type, with the order number and two optional amounts below it.
 * Amounts come in fen and are converted to yuan only for display. The parts differ in how they
 * treat a lack of data: the sum's place is kept, while the other lines disappear.
 */
import { Text, View } from 'react-native';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { moneyText } from '#/i18n/moneyText';
import { getCurrencySymbolByTenant } from '#/i18n/tenant';
import { convertFenToYuan } from '#/shell/utils/amounts';
import type { PayInfo } from './maskProps';

/** What the customer pays with the code that is scanned. */
export function PayBlock({ payAmount, orderNo, actualPayment, activityDiscountAmount }: PayInfo) {
  const s = useStyles();
  // Each label is also the key of its line, so the two must differ. A line is drawn only for an
  // amount that is neither missing nor 0: with actualPayment 500 and no discount, only the first
  // one shows.
  const details = [
    { label: t('customerPaid'), amount: actualPayment },
    { label: t('thirdPartyPaymentDiscount'), amount: activityDiscountAmount },
  ];
  // The sum shows "--" when the conversion gives back nothing, so the currency sign never stands
  // alone.
  return (
    <View style={s.block}>
      <View style={s.amount}>
        <Text style={s.sign}>{getCurrencySymbolByTenant()}</Text>
        <Text style={s.sum}>{convertFenToYuan(payAmount) || '--'}</Text>
      </View>
      {orderNo ? <Text style={s.order}>{t('orderNumberColon') + orderNo}</Text> : null}
      {details.map(({ label, amount }) =>
        amount ? (
          <Text key={label} style={s.detail}>
            {label} {moneyText(convertFenToYuan(amount))}
          </Text>
        ) : null,
      )}
    </View>
  );
}

const white = '#FFFFFF';
const useStyles = makeStyles(() => ({
  block: { paddingVertical: 16, alignItems: 'center' },
  amount: { flexDirection: 'row', alignItems: 'baseline' },
  sign: { fontSize: 24, fontWeight: 'bold', color: white },
  sum: { fontSize: 48, fontWeight: 'bold', color: white },
  order: { marginTop: 8, fontSize: 14, textAlign: 'center', color: white, opacity: 0.7 },
  detail: { marginTop: 6, fontSize: 13, textAlign: 'center', color: white, opacity: 0.85 },
}));
