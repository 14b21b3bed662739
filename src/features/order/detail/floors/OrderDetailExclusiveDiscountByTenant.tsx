import { type StyleProp, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import { t } from '#/i18n/i18n';
import { moneyText } from '#/i18n/moneyText';
import {
  type DiscountedOrder,
  type DiscountedOrderType,
  getOrderDetailExclusiveDiscountAmount,
  getOrderDetailExclusiveDiscountLabelKeyByTenant,
} from './exclusiveDiscount';

/** The rows of sums of the screen that the discount stands in. */
interface SumStyles {
  sumRow: StyleProp<ViewStyle>;
  sumLabel: StyleProp<TextStyle>;
  sumFigure: StyleProp<TextStyle>;
}

interface Props {
  orderDetail: DiscountedOrder;
  orderType?: DiscountedOrderType;
  styles: SumStyles;
}

/** What the store has taken off by itself; nothing where it hasn't. */
export function OrderDetailExclusiveDiscountByTenant({ orderDetail, orderType, styles }: Props) {
  const amount = getOrderDetailExclusiveDiscountAmount(orderDetail, orderType);
  if (!(Number(amount) > 0)) return null;
  return (
    <View style={styles.sumRow}>
      <Text style={styles.sumLabel}>{t(getOrderDetailExclusiveDiscountLabelKeyByTenant())}</Text>
      <Text style={styles.sumFigure}>{`-${moneyText(amount)}`}</Text>
    </View>
  );
}
