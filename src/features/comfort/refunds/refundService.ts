import { request } from '#/net/request';
import { REFUND_STATUS_ENUM as STATUS } from '../enums';
import type { ServiceRefundDetail } from './serviceRefundRecords';

export const queryServiceGoodsRefundOrderDetail = (params: { refundServiceId: string }) =>
  request<ServiceRefundDetail>({
    functionId: 'app.xhOrder.refund.detail',
    method: 'GET',
    numKeys: ['refundStatus', 'refundSkuNum'],
    bigNumKeys: ['orderId', 'refundPayType'],
    params,
  });

export const isFailedRefund = ({ refundStatus }: Pick<ServiceRefundDetail, 'refundStatus'>): boolean =>
  refundStatus === STATUS.REFUND_FAILED || refundStatus === STATUS.REVERSE_ORDER_FAILED;

/** Whether it can be asked for once more. Only a refund that has failed has the code for that. */
export const canRetry = (refund: Pick<ServiceRefundDetail, 'refundStatus' | 'retryTradeCode'>): boolean =>
  Boolean(refund.retryTradeCode) && (refund.refundStatus === undefined || isFailedRefund(refund));
