/*
 * Shows the pay button at the foot of the page if the rules in masterOffers offer payment for the
 * order. It decides only on visibility and wording; the payment itself is up to the caller's
 * onPay.
 */
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { PageFoot } from '#/components/page/PageFoot';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { useSelect } from '#/shell/store';
import { masterOrderStateEnum } from '../enums';
import type { MasterOrderDetail } from '../orderRecords';
import { masterOffers } from '../rules/masterOffers';

interface Props {
  order: MasterOrderDetail;
  onPay: () => void;
}

/** The way to the payment, while there is something to pay. */
export function PayBar({ order, onPay }: Props) {
  const s = useStyles();
  const bottomBarHeight = useSelect((state) => state.commonModelStyles.bottomBarHeight);
  // Without a button, an empty view as high as the bottom bar still keeps the content clear of it.
  if (!masterOffers(order).includes('pay')) return <View style={{ height: bottomBarHeight }} />;
  // Only the words differ: PENDING_PAYMENT reads payNow, any other payable state goToPay, and both
  // call the same onPay.
  const text = order.orderState === masterOrderStateEnum.PENDING_PAYMENT ? 'payNow' : 'goToPay';
  return (
    <PageFoot style={s.bar}>
      <KivTouchableOpacity timeOut={500} hitSlop={4} style={s.button} onPress={onPay}>
        <Text style={[s.fontWhite16, s.fontMedium]}>{t(text)}</Text>
      </KivTouchableOpacity>
    </PageFoot>
  );
}

const useStyles = makeStyles((c) => ({
  bar: { justifyContent: 'flex-end' },
  button: {
    width: 108,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 4,
    backgroundColor: c.action,
  },
}));
