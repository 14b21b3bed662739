/*
 * Draws one row of the cashier's goods orders: a card with the summary, a state label and, where
 * canPay allows it, a payment button. It keeps no state and hands the order back through onOpen
 * and onPay, so the list decides what follows. Being memoised, it skips a render of its parent
 * while its three props keep their identity, which is why callers should pass steady functions.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { KivButton } from '#/components/button/KivButton';
import { ListCard } from '#/components/list/ListCard';
import { makeStyles } from '#/components/styles';
import { OrderState, OrderSummary } from '#/features/order/list/MasterOrderCard';
import type { MasterOrderRow } from '#/features/order/orderRecords';
import { canPay } from '#/features/order/rules/masterOffers';
import { t } from '#/i18n/i18n';
import { orderStatusLook } from './cashierOrders';

interface Props {
  order: MasterOrderRow;
  onOpen: (order: MasterOrderRow) => void;
  onPay: (order: MasterOrderRow) => void;
}

/** An order as the cashier sees it: what it costs, and whether it is paid. */
export const CashierOrderCard = memo(function CashierOrderCard({ order, onOpen, onPay }: Props) {
  const s = useStyles();
  // Undefined for a state that is neither waiting for money, being cancelled, cancelled nor paid;
  // the summary then gets no state label.
  const look = orderStatusLook(order.orderState);
  return (
    <ListCard
      onOpen={() => onOpen(order)}
      foot={
        canPay(order) && (
          <View style={s.foot}>
            <KivButton
              title={t('goToPayment')}
              hitSlop={7}
              contentContainerStyle={s.pay}
              textStyle={s.fontRed14}
              onPress={() => onPay(order)}
            />
          </View>
        )
      }
    >
      <OrderSummary order={order} state={look && <OrderState icon={look.icon} text={t(look.text)} />} />
    </ListCard>
  );
});

const useStyles = makeStyles((c) => ({
  foot: { alignItems: 'flex-end', marginTop: 12, paddingHorizontal: 12 },
  pay: { minWidth: 90, height: 30, paddingHorizontal: 12, borderWidth: 1, borderColor: c.actionText, borderRadius: 4 },
}));
