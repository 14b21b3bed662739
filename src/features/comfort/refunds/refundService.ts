import { request } from '#/net/request';
import { REFUND_STATUS_ENUM as STATUS } from '../enums';
import type { ServiceRefundDetail } from './records';

export const queryServiceGoodsRefundOrderDetail = (params: { refundServiceId: string }) =>
  request<ServiceRefundDetail>({
    functionId: 'app.xhOrder.refund.detail',
    method: 'GET',
    numKeys: ['refundStatus', 'refundSkuNum'],
    params,
  });

/** It can be asked for once more. */
export const isFailedRefund = ({ refundStatus }: Pick<ServiceRefundDetail, 'refundStatus'>): boolean =>
  refundStatus === STATUS.REFUND_FAILED || refundStatus === STATUS.REVERSE_ORDER_FAILED;
