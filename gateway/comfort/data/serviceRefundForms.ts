/*
 * Turns a service refund into the application its approvers decide on, and sorts refund states
 * into paid back and failed. The refund supplies id, amount and applicant; its order supplies
 * tenant, store and the name of the service.
 */
import { REFUND_STATUS_ENUM as REFUND } from '#/features/comfort/enums';
import type { Application } from '../../approvals/data/approvalRecords';
import { yuan } from '../../core/amounts';
import type { Order } from '../../order/data/orderRecords';
import type { ServiceRefund } from './serviceRefundRecords';

export const REFUND_FLOW = 'serviceRefundFlow';

/** What approvers read before a customer gets money back for services. */
export function applicationForServiceRefund({ id, uuid, num, amount, reason, staffPin }: ServiceRefund, order: Order) {
  return {
    flowKey: REFUND_FLOW,
    document: id,
    tenant: order.tenant,
    shopId: order.shopId,
    by: staffPin,
    reason,
    fields: [
      ['订单编号', order.id],
      ['服务', order.lines.find((line) => line.uuid === uuid)?.name ?? ''],
      ['数量', String(num)],
      ['退款金额', yuan(amount)],
    ],
  } satisfies Application;
}

/**
 * settleServiceRefund closes an order only when all its refunds are in one of these states.
 */
const refunded: readonly number[] = [REFUND.REFUND_SUCCESS, REFUND.ABNORMAL_REFUND_SUCCESS];
/**
 * retryRefund starts a new attempt only from these states.
 */
const failed: readonly number[] = [REFUND.REFUND_FAILED, REFUND.REVERSE_ORDER_FAILED];

/** The customer has the money. */
export const isRefunded = ({ state }: ServiceRefund): boolean => refunded.includes(state);
export const isFailedRefund = ({ state }: ServiceRefund): boolean => failed.includes(state);
