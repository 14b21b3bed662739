import dayjs from 'dayjs';
import { REFUND_STATUS_ENUM as REFUND, servicePayWayEnum } from '#/features/comfort/enums';
import { fileApplication } from '../../approvals/data/approvals';
import { TIME } from '../../order/data/orderBook';
import type { Order } from '../../order/data/orderRecords';
import { isCancelled, refundOrder } from '../../order/data/orders';
import {
  keepRefund,
  newRefundId,
  refundById,
  refundsOfOrder,
  serviceOrderById,
  servicePayWay,
  unitsLeft,
} from './serviceOrders';
import { applicationForServiceRefund, isFailedRefund, isRefunded } from './serviceRefundForms';
import type { RefundAccount, ServiceRefund } from './serviceRefundRecords';

interface Wanted extends Pick<ServiceRefund, 'uuid' | 'num' | 'reason' | 'staffPin' | 'formId'> {
  account?: RefundAccount;
}

function refusalOf(order: Order, { uuid, num, reason, account }: Wanted): string | undefined {
  if (!order.payTime || isCancelled(order)) return '订单当前状态不能退款';
  const left = unitsLeft(order, uuid);
  if (left < 1) return '该服务已全部申请退款';
  if (!Number.isInteger(num) || num < 1 || num > left) return `最多可退 ${left} 件`;
  if (!reason) return '请选择退款原因';
  const isComplete = account && Object.values(account).every(Boolean);
  return servicePayWay(order) === servicePayWayEnum.BankTransferPay && !isComplete ? '请填写完整的收款账户' : undefined;
}

/** Asks for the money of some units of a line. Says why it can't be given back, or nothing once leaders are asked. */
export function askForRefund(order: Order, wanted: Wanted): string | undefined {
  const { formId, uuid, num, account } = wanted;
  if (formId && refundsOfOrder(order.id).some((refund) => refund.formId === formId)) return undefined;
  const refusal = refusalOf(order, wanted);
  if (refusal) return refusal;
  const payWay = servicePayWay(order) ?? '';
  const price = order.lines.find((line) => line.uuid === uuid)?.price ?? 0;
  const refund = keepRefund({
    ...wanted,
    id: newRefundId(),
    orderId: order.id,
    amount: price * num,
    payWay,
    state: REFUND.PENDING_REVIEW,
    account: payWay === servicePayWayEnum.BankTransferPay ? account : undefined,
    createTime: dayjs().format(TIME),
  });
  fileApplication(applicationForServiceRefund(refund, order));
  return undefined;
}

/** Tells each attempt to pay a refund from the one before. */
export const retryCodeOf = ({ id, retries = 0 }: ServiceRefund): string => `${id}-${retries + 1}`;

/** Asks once more for a refund that has failed. Says why not, or nothing: also when that attempt is under way already. */
export function retryRefund(retryCode: string): string | undefined {
  const [id, attempt] = retryCode.split('-');
  const refund = refundById(id);
  const order = refund && serviceOrderById(refund.orderId);
  if (!order) return '没有找到该退款';
  const retries = refund.retries ?? 0;
  if (Number(attempt) <= retries) return undefined;
  if (!isFailedRefund(refund)) return '该退款无需重新发起';
  const next = keepRefund({ ...refund, state: REFUND.PENDING_REVIEW, retries: retries + 1 });
  fileApplication(applicationForServiceRefund(next, order));
  return undefined;
}

/** The leaders have decided. An order whose money has all gone back is over. */
export function settleServiceRefund(id: string, isAgreed: boolean): void {
  const refund = refundById(id);
  const order = refund && serviceOrderById(refund.orderId);
  if (!order) return;
  keepRefund({ ...refund, state: isAgreed ? REFUND.REFUND_SUCCESS : REFUND.REFUND_FAILED });
  const isOver =
    order.lines.every(({ uuid }) => unitsLeft(order, uuid) < 1) && refundsOfOrder(order.id).every(isRefunded);
  if (isOver) refundOrder(order.id);
}
