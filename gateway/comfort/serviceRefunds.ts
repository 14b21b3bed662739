/*
 * Answers the calls around refunds of services: reasons, application, list, detail, bank branches,
 * work status and a preview of who must agree. An application or a retry is translated here into
 * the stored form and handed to the data module, which decides and returns a refusal text or
 * nothing. Rows and details are built from the refund together with its order, which supplies the
 * product, the tenant and the shop. The detail also carries the process id by which the approval
 * is decided elsewhere.
 */
import type { BankBranch, RefundRow } from '#/features/comfort/contracts/contractRecords';
import type {
  ApprovalNode,
  BranchSearch,
  RefundApplication,
  RefundPreview,
  RefundRetry,
} from '#/features/comfort/contracts/contractService';
import { REFUND_STATUS_ENUM as REFUND } from '#/features/comfort/enums';
import type { ServiceRefundDetail } from '#/features/comfort/refunds/serviceRefundRecords';
import { masterOrderStateEnum as STATE } from '#/features/order/enums';
import { stepNames } from '../approvals/approval';
import { flowId, flowOf, isAsked } from '../approvals/data/approvalRecords';
import { refused } from '../cart/cartAdd';
import { pageFrom1 } from '../core/pageFrom';
import type { Answer, Call, GatewayFunctions } from '../core/types';
import { isCalled } from '../core/words/isCalled';
import type { Order } from '../order/data/orderRecords';
import { PICTURES } from '../product/data/goods';
import { banks, branchesOf } from '../results/data/banks';
import { staff } from '../session/data/staff';
import { refundById, refundsOfContract, serviceOrderById } from './data/serviceOrders';
import { isFailedRefund, REFUND_FLOW } from './data/serviceRefundForms';
import type { ServiceRefund } from './data/serviceRefundRecords';
import { askForRefund, retryCodeOf, retryRefund } from './data/serviceRefunds';
import { done } from './serviceOrders';

const stateNames: Readonly<Record<number, string>> = {
  [REFUND.PENDING_REFUND]: '待退款',
  [REFUND.REFUND_FAILED]: '退款失败',
  [REFUND.REFUND_SUCCESS]: '已退款',
  [REFUND.ABNORMAL_REFUND_IN_PROGRESS]: '异常退款中',
  [REFUND.REFUND_IN_PROGRESS]: '退款中',
  [REFUND.ABNORMAL_REFUND_SUCCESS]: '异常退款成功',
  [REFUND.PENDING_REVIEW]: '审批中',
  [REFUND.REVERSE_ORDER_FAILED]: '退单失败',
};

/**
 * Stored reasons use these words; an application in another language is matched back to them.
 */
const reasons = ['顾客改变主意', '重复下单', '上门时间不合适', '房屋条件不满足施工要求', '其他原因'];

function shown(refund: ServiceRefund): RefundRow {
  const { id, orderId, uuid, num, amount, state } = refund;
  // The line is found by its own uuid. If the order or the line is missing, the refund is still
  // shown, without product, name and picture.
  const { skuId, name, picture } = serviceOrderById(orderId)?.lines.find((line) => line.uuid === uuid) ?? {};
  return {
    id,
    refundServiceId: id,
    refundStatus: state,
    refundName: stateNames[state],
    refundSkuNum: num,
    refundAmount: amount.toFixed(2),
    skuId,
    skuName: name,
    imgUrl: picture && PICTURES + picture,
  };
}

function detailOf(refund: ServiceRefund, shopId: number): ServiceRefundDetail {
  // The account's fields are spread into the detail beside the others. A retry code is given for a
  // failed refund only, and the process id is made from the shop and the refund's id, so it needs
  // no lookup.
  const { id, orderId, payWay, reason, createTime, account } = refund;
  return {
    ...shown(refund),
    orderId,
    refundReason: reason,
    refundPayType: payWay,
    createTime,
    ...account,
    retryTradeCode: isFailedRefund(refund) ? retryCodeOf(refund) : undefined,
    processInfos: [{ processId: flowId({ shopId, document: id }) }],
  };
}

function apply(asked: (RefundApplication & { formId?: string }) | RefundRetry, { pin = '', tenant }: Call): Answer {
  // The presence of the key decides, not its value: an application must not carry retryTradeCode
  // at all, even undefined, or it is taken for a retry.
  if ('retryTradeCode' in asked) return done(retryRefund(asked.retryTradeCode));
  const order = serviceOrderById(asked.orderId);
  // Both the tenant and the customer must fit the order, and a missing order gets the same
  // refusal.
  if (order?.tenant !== tenant || order.userPin !== asked.customerPin) return refused('没有找到该订单');
  // Missing account fields become empty text, because a refund to a code needs no account. Whether
  // they are required is decided by askForRefund, which refuses an incomplete account for a
  // transfer.
  const { bankProvince = '', bankCity = '', branchName = '', bankAccountName = '', bankName = '' } = asked;
  const { bankCardNumber: bankCardNo = '', bankCode: bankBranchCode = '', refundReason } = asked;
  // A reason that matches one of the list is stored in the list's words: 'Ordered twice' becomes
  // '重复下单'. Any other text is kept as written.
  return done(
    askForRefund(order, {
      uuid: asked.skuUuid,
      num: Number(asked.refundSkuCount),
      // Chosen in the language of whoever asks.
      reason: refundReason && (reasons.find((one) => isCalled(one, refundReason)) ?? refundReason),
      staffPin: pin,
      formId: asked.formId,
      account: { bankProvince, bankCity, branchName, bankAccountName, bankName, bankCardNo, bankBranchCode },
    }),
  );
}

/** Who would have to agree, if somebody asked for a refund. */
function approversFor({ tenant, shopId }: Order, { pin = '' }: Call): ApprovalNode[] {
  // The steps are worked out for the order's shop and the caller as the one who asks, as no refund
  // exists yet to take them from.
  const flow = flowOf({ flowKey: REFUND_FLOW, document: '', tenant, shopId, by: pin, fields: [] }, '');
  // One node for each step, in the order of the flow. Staff are tested one by one, so a step for
  // which nobody is asked has an empty list.
  return flow.steps.map(({ approver }) => ({
    nodeId: approver,
    nodeName: stepNames[approver],
    approverList: staff
      .filter((one) => isAsked(one.pin, flow, approver))
      .map((one) => ({ userId: one.pin, userName: one.name, approveUserCode: one.pin })),
  }));
}

/**
 * Any other state is shown as work in progress, cancelled orders included.
 */
const workStates: Readonly<Record<number, string>> = {
  [STATE.PENDING_SHIPMENT]: '待施工',
  [STATE.COMPLETED]: '已完工',
};

/** Money for services that goes back to customers. */
export const serviceRefundFunctions: GatewayFunctions = {
  'app.xhOrder.refund.reason': () => ({ data: reasons.map((name) => ({ name })) }),
  'app.xhOrder.refund.apply': apply,
  'app.xhOrder.refund.page'({ contractId, page, size }: { contractId: string; page: number; size: number }) {
    // Tells whether this is the last page, where the search for branches gives the number of
    // pages.
    const { content, last } = pageFrom1(refundsOfContract(contractId), page, size);
    return { data: { content: content.map(shown), last } };
  },
  'app.xhOrder.refund.detail'({ refundServiceId }: { refundServiceId: string }, { tenant }) {
    const refund = refundById(refundServiceId);
    // The tenant is read from the order of the refund, so a refund whose order cannot be found is
    // refused like an unknown one.
    const order = serviceOrderById(refund?.orderId);
    return refund && order?.tenant === tenant ? { data: detailOf(refund, order.shopId) } : refused('没有找到该退款');
  },
  'app.xhOrder.refund.bankInfos'({ branchNameKey, province, city, page, size }: BranchSearch) {
    // Collects the branches of all banks in the city first and filters by name after, so a page
    // can mix banks. Spaces around the search text are ignored, and a blank text matches each
    // branch that has a name.
    const found = banks
      .flatMap(({ bankName }) =>
        branchesOf(bankName, province, city).map(
          ({ opBankName, unionNo }): BankBranch => ({ cnapsNo: unionNo, bankName, opBankName }),
        ),
      )
      .filter(({ opBankName }) => opBankName?.includes(branchNameKey.trim()));
    const { content, totalPages } = pageFrom1(found, page, size);
    return { data: { content, number: Number(page), totalPages } };
  },
  'app.projectTask.queryTaskStatusNew': ({ saleOrderNos }: { saleOrderNos: readonly string[] }) => ({
    data: saleOrderNos.flatMap((id) => {
      // Unknown order numbers are left out, so the answer can be shorter than the request: three
      // numbers with one unknown give two names.
      const order = serviceOrderById(id);
      return order ? [{ displayStatusName: workStates[order.state] ?? '施工中' }] : [];
    }),
  }),
  'app.approval.approvalPreviewNew'({ orderId }: RefundPreview, call) {
    const order = serviceOrderById(orderId);
    return order?.tenant === call.tenant ? { data: approversFor(order, call) } : refused('没有找到该订单');
  },
};
