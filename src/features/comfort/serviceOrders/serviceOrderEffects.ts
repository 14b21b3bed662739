import { Actions } from '#/shell/Actions';
import type { Effects } from '#/shell/store';
import type { Amount } from '#/shell/utils/amounts';
import { ServiceGoodsOrderStatusEnum, servicePayWayEnum } from '../enums';
import { askPayState, isPayable, sayNotPayable } from './payState';

interface ToPay {
  params: { orderNum: string };
  /** How the order has been paid so far. */
  paymentList?: ReadonlyArray<{ payWay?: string | null }> | null;
  serviceGoodsAmount?: Amount;
  /** Shows a transfer under way in place of beginning one. */
  isBankTransferView?: boolean;
  /** The order's customer, whoever is served: the cashier's code names them. */
  customerPin?: string;
}

/** Opens the page that can still take the money for an order of services. */
export async function toServiceGoodsOrderPay(order: ToPay, { isStillOnTop }: Effects): Promise<null | undefined> {
  const { params, paymentList, serviceGoodsAmount, isBankTransferView, customerPin } = order;
  const { orderNum } = params;
  const state = await askPayState(orderNum);
  if (!state) return null;
  if (!isStillOnTop()) return undefined;
  const payCode = servicePayWayEnum.BankTransferPay;
  const isProcessing = state.payStatus === ServiceGoodsOrderStatusEnum.PROCESSING;
  if (isProcessing && (state.bankAccount || paymentList?.some(({ payWay }) => payWay === payCode)))
    Actions.push({
      routeName: 'BankTransferPay',
      props: { orderNum, payCode, isBankTransferView, serviceGoodsAmount },
    });
  else if (isPayable(state))
    Actions.push({ routeName: 'ServiceGoodsPay', props: { orderNum, serviceGoodsAmount, customerPin } });
  else sayNotPayable(state);
  return undefined;
}
