/*
 * Notes a bank transfer through writeOnce, which is handed the write itself, a query of the
 * order's payment state and the test that reads the answer.
 */
import { writeOnce } from '#/net/writeOnce';
import { ServiceGoodsOrderStatusEnum } from '../../enums';
import { queryServiceGoodsOrderStatus, submitServiceGoodsTypeByBankPay } from '../serviceGoodsService';

/** Notes that the customer transfers the money for an order. */
export const confirmTransfer = (params: { orderNum: string; tradeNum?: string }) =>
  writeOnce({
    place: `transfer for ${params.orderNum}`,
    content: params,
    write: () => submitServiceGoodsTypeByBankPay(params),
    look: () => queryServiceGoodsOrderStatus({ orderNum: params.orderNum }),
    // A transfer that is merely under way counts as noted; an answer without a payStatus does not.
    isDone: ({ data }) =>
      data?.payStatus === ServiceGoodsOrderStatusEnum.PROCESSING ||
      data?.payStatus === ServiceGoodsOrderStatusEnum.SUCCESSFUL,
  });
