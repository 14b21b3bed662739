/*
 * Answers the application's questions about paying an order: what is due, which ways are open, and
 * how far a payment is. Each function finds the payable by its number and answers only within the
 * caller's tenant. `confirm` merely begins a payment in the shared payment records; the order
 * stays unpaid until the customer's answer is recorded elsewhere, and `app.order.state` reads the
 * outcome from the same records.
 */
import { masterOrderStateEnum as STATE } from '#/features/order/enums';
import { payStatuEnum, type TppPayWay, tppPayWayEnum } from '#/features/pay/enums';
import type { OrderPayState, OrderToPay, PayAmounts, PrePayOrder } from '#/features/pay/payRecords';
import type { AmountsAsked, PayWay } from '#/features/pay/payService';
import { qrPicture } from '../core/qrPicture';
import type { Answer, Call, GatewayFunctions } from '../core/types';
import { PAY_LIMIT } from '../order/data/orderRecords';
import { type Payable, payableById } from './data/payables';
import { beginBankPayment, beginUnionPayment, paymentOf, unionPaymentOf } from './data/payments';

/**
 * One answer for a number that doesn't exist and for an order of another tenant or customer, so
 * that callers can't tell these apart.
 */
const unknown: Answer = { success: false, code: '404', message: '订单不存在' };

/** Answers for an order of the tenant. */
const forOrder =
  <P extends object>(answer: (order: Payable, params: P) => Answer) =>
  (params: P & { orderId?: string; orderNum?: string }, { tenant }: Call): Answer => {
    // `orderId` wins where both are given.
    const order = payableById(params.orderId ?? params.orderNum);
    return order?.tenant === tenant ? answer(order, params) : unknown;
  };

/**
 * Cancelled orders count as unpaid too, so the detail doesn't report them as finished.
 */
const isUnpaid = ({ state }: Payable) =>
  state === STATE.PENDING_PAYMENT || state === STATE.CANCELLING || state === STATE.CANCELLED;

/** From here on, in fen, offers of third parties go through the bank. */
const LARGE = 500_000;

function toPay(order: Payable): OrderToPay {
  const { orderAmount, payAmount, thirdPayDiscount } = order;
  // Measured before the offer is taken off: 500,000 with an offer of 1,000 leaves 499,000 to pay
  // and still goes through the bank. With an offer exactly one of the two flags below is true,
  // without one neither is.
  const isLarge = payAmount >= LARGE;
  return {
    orderState: order.state,
    payStatus: isUnpaid(order) ? 0 : payStatuEnum.finishPay,
    orderAmount,
    payAmount,
    discountAmount: 0,
    actualPayment: payAmount - thirdPayDiscount,
    activityDiscountAmount: thirdPayDiscount,
    vexaPayLimitQualification: order.limit === PAY_LIMIT.subsidy,
    confirmedPayWay: paymentOf(order.id).bankWay ?? null,
    supportBankPay: thirdPayDiscount > 0 && isLarge,
    supportUnionPay: thirdPayDiscount > 0 && !isLarge,
  };
}

/** The codes that the payment apps of customers show. */
const isPayCode = (code: unknown) => /^62\d{17}$/.test(String(code));

function confirm({ id }: Payable, way: PayWay): Answer {
  // `in` rather than a test for truth, because a `payType` of 0 is valid.
  const isBankWay = 'payType' in way && Object.values<number>(tppPayWayEnum).includes(way.payType);
  if (!isBankWay && !('authCode' in way && isPayCode(way.authCode)))
    return { success: false, message: '付款码无效，请重新扫描' };
  const refusal =
    'payType' in way ? beginBankPayment(id, way.payType as TppPayWay) : beginUnionPayment(id, way.authCode);
  // Beginning the same payment again also succeeds, so the application can repeat a request whose
  // answer was lost.
  return refusal ? { success: false, message: refusal } : {};
}

/** How orders are paid by other ways than a terminal's own cashier. */
export const payFunctions: GatewayFunctions = {
  'app.order.pay.detail': forOrder<{ pin: string }>((order, { pin }) =>
    order.userPin === pin ? { data: toPay(order) } : unknown,
  ),
  /** What is still open: 0 once nothing is. */
  'app.pay.queryPayAmount'({ orderNo, orderType, userOrderPin }: AmountsAsked, { tenant }) {
    const order = payableById(orderNo);
    if (order?.tenant !== tenant || order.orderType !== orderType || order.userPin !== userOrderPin) return unknown;
    const { orderAmount, payAmount, state } = order;
    // An order being cancelled has nothing open either, although `isUnpaid` counts it as unpaid.
    const isOpen = state === STATE.PENDING_PAYMENT;
    return { data: (isOpen ? { orderAmount, payAmount } : { orderAmount: 0, payAmount: 0 }) satisfies PayAmounts };
  },
  'app.prePayOrder.detail': forOrder((order) => {
    const paymentQrCode = qrPicture(`https://pay.selvo.example/?order=${order.id}`);
    return { data: { orderNum: order.id, paymentQrCode } satisfies PrePayOrder };
  }),
  'app.tpp.pay.confirm': forOrder<PayWay>(confirm),
  'app.order.state': forOrder<{ sceneType?: number }>((order, { sceneType }) => {
    // Spreading `false` adds nothing, so `payStatus` is present only for scene type 1.
    const data: OrderPayState = { orderState: order.state, ...(sceneType === 1 && unionPaymentOf(order.id)) };
    return { data };
  }),
};
