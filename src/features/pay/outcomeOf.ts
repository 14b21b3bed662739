import { payStatuEnum, payTypeEnum } from './enums';
import { type AmountsAsked, getOrderToPay, isUnpaid, queryPayAmount } from './payService';

/** How a payment has ended, as the gateway knows it; nothing while it is open, or as long as nobody can tell. */
export async function outcomeOf({ orderNo, orderType, userOrderPin }: AmountsAsked) {
  if (orderType !== payTypeEnum.XSDD) {
    const { data } = await queryPayAmount({ orderNo, orderType, userOrderPin });
    return data?.payAmount === 0 ? 'paid' : undefined;
  }
  const { data } = await getOrderToPay({ orderNum: orderNo, pin: userOrderPin });
  if (data?.payStatus === payStatuEnum.finishPay) return 'paid';
  return data?.orderState !== undefined && !isUnpaid(data.orderState) ? 'over' : undefined;
}
