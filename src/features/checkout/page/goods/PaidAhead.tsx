/*
 * Shows the deposit already paid for a product, for orders of the deliveryDepositTransfer type and
 * no others.
 */
import { Text, View } from 'react-native';
import { useCommonStyles } from '#/components/styles';
import { RedTag } from '#/features/cart/page/RedTag';
import { orderTypeEnum } from '#/features/cart/settle/orderTypes';
import { t } from '#/i18n/i18n';
import { moneyText } from '#/i18n/moneyText';
import { useCheckoutPage } from '../CheckoutContext';
import type { SettledProduct } from './settledGoods';

/** What the customer has paid for goods that are sold only now. */
export function PaidAhead({ product: { depositPrice, changedPrice } }: { product: SettledProduct }) {
  const s = useCommonStyles();
  const { settleType } = useCheckoutPage();
  if (settleType !== orderTypeEnum.deliveryDepositTransfer) return null;
  // A missing deposit is written as 0 and does not remove the row. changedPrice is only tested for
  // being there: it adds the negotiation tag, and its amount is not shown.
  return (
    <View style={s.rowJustifyLeftRightCenter}>
      <Text style={[s.fontSubtitle14, s.flex1]}>{t('paidDepositDes') + moneyText(depositPrice || 0)}</Text>
      {Boolean(changedPrice) && <RedTag text={t('autoNegotiation')} />}
    </View>
  );
}
