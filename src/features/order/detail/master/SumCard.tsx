/*
 * Shows the rows that make up the price and, under a dividing line, the total from realPayFee. The
 * figure is the same in every state; only its label changes with orderState.
 */
import { Text, View } from 'react-native';
import { makeStyles } from '#/components/styles';
import { Price } from '#/components/text/Price';
import { type MessageKey, t } from '#/i18n/i18n';
import { numberFixTwo } from '#/shell/utils/amounts';
import { masterOrderStateEnum, unpayCompletedStates } from '../../enums';
import type { MasterOrderDetail } from '../../orderRecords';
import { SumRows } from '../floors/SumRows';
import { Card } from './parts';

/**
 * Pending payment is tested first, so it gives 'amountToPay' whether or not unpayCompletedStates
 * lists it too. The other states in that list give 'cartTotal', and all that remain give
 * 'customerPaid'.
 */
function sumText({ orderState }: MasterOrderDetail): MessageKey {
  if (orderState === masterOrderStateEnum.PENDING_PAYMENT) return 'amountToPay';
  return unpayCompletedStates.includes(orderState) ? 'cartTotal' : 'customerPaid';
}

/** From the price of the goods to what the customer pays. */
export function SumCard({ order }: { order: MasterOrderDetail }) {
  const s = useStyles();
  return (
    <Card>
      <SumRows order={order} />
      <View style={s.total}>
        <Text style={[s.fontTitle16, s.fontMedium]}>{t(sumText(order))}</Text>
        <Price amount={numberFixTwo(order.realPayFee)} />
      </View>
    </Card>
  );
}

const useStyles = makeStyles((c) => ({
  total: {
    minHeight: 32,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    marginTop: 8,
    paddingTop: 8,
    borderTopWidth: 1,
    borderTopColor: c.line,
  },
}));
