/*
 * Shows the order's number and its sums for the payment pages. The amounts in payInfo are counted
 * in fen and turned into yuan as they are drawn, so callers pass payInfo on unconverted: 1250 fen
 * stand for 12.50 yuan.
 */
import { Text, View } from 'react-native';
import { makeStyles } from '#/components/styles';
import { Price } from '#/components/text/Price';
import { t } from '#/i18n/i18n';
import { moneyText } from '#/i18n/moneyText';
import { convertFenToYuan } from '#/shell/utils/amounts';
import type { PayPageInfo } from '../payRecords';

interface Props {
  payInfo: PayPageInfo;
  /** Of the amounts; the tenant's, unless a bank takes only its own. */
  sign?: string;
}

/** What is to be paid, large. */
export function PayAmount({ payInfo, sign }: Props) {
  const s = useStyles();
  return <Price size={28} amount={convertFenToYuan(payInfo.payAmount)} sign={sign} style={s.amount} />;
}

/**
 * Without a number the label still stands, since React draws nothing for undefined.
 */
export function OrderNumber({ orderNo }: { orderNo?: string }) {
  const s = useStyles();
  return (
    <Text style={s.fontSubtitle14}>
      {t('orderNumberColon')}
      {orderNo}
    </Text>
  );
}

/** Who pays how much of it. */
export function PayShares({ payInfo, sign }: Props) {
  const s = useStyles();
  const shares = [
    { label: t('customerPaid'), amount: payInfo.actualPayment },
    { label: t('thirdPartyPaymentDiscount'), amount: payInfo.activityDiscountAmount },
  ];
  // The label is the key, so the two must differ. The first share gets no line above it, and an
  // amount that comes out as empty text is shown as two dashes.
  return shares.map(({ label, amount }, index) => (
    <View key={label} style={[s.share, index > 0 && s.borderTopLine]}>
      <Text style={s.fontSubtitle14}>{label}</Text>
      <Text style={s.fontTitle16}>{moneyText(convertFenToYuan(amount), sign) || '--'}</Text>
    </View>
  ));
}

const useStyles = makeStyles((c) => ({
  amount: { color: c.actionText },
  share: { minHeight: 48, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
}));
