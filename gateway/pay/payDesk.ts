import { masterOrderStateEnum as STATE } from '#/features/order/enums';
import { payTypeEnum } from '#/features/pay/enums';
import type { SwipeCard } from '#/features/pay/payRecords';
import { answerServiceCode, refundsOfOrder, serviceOrderById } from '../comfort/data/serviceOrders';
import { shorten } from '../core/shortTexts';
import { keptLogin, type Tab } from '../core/tabs';
import { submitQuotation } from '../order/data/orderQuotations';
import type { Order } from '../order/data/orderRecords';
import { allOrders, orderById, refundOrder, sumsOf } from '../order/data/orders';
import { tenants } from '../session/data/company';
import { payableById } from './data/payables';
import { endPayment, PAY_WAY } from './data/payments';

interface OrderNumber {
  orderNo: string;
}

/** What the terminal shows its customer about an order, as a code for the staff member's scanner. */
function cardOf({ id, userPin, staffPin, tenant }: Order, payType?: number): string {
  const card: SwipeCard = {
    shopGuidePin: staffPin,
    tenantId: tenants[tenant]?.techTenantId ?? '',
    payType,
    orderNo: id,
    orderType: payTypeEnum.XSDD,
    userOrderPin: userPin,
  };
  return shorten(JSON.stringify(card));
}

const isPaid = ({ payTime }: Order) => payTime !== undefined;

/** Where money changes hands: the cashier of a terminal and the phones of customers, which the browser's host plays. */
export const payDeskServices = {
  /** In fen. An order that can't be paid is nothing to the cashier. On their phones customers pay less, with the offer of a third party. */
  amountToPay({ orderNo, isByPhone = false }: OrderNumber & { isByPhone?: boolean }) {
    const order = payableById(orderNo);
    if (order?.state !== STATE.PENDING_PAYMENT) return { payAmount: undefined };
    const { payAmount, thirdPayDiscount } = order;
    return { payAmount: isByPhone ? payAmount - thirdPayDiscount : payAmount };
  },

  takeMoney({ orderNo, way }: OrderNumber & { way: 'cash' | 'card' }) {
    const order = payableById(orderNo);
    return { refusal: order ? order.pay(PAY_WAY[way]) : '订单不存在' };
  },

  /** In fen. Where services are refunded one by one, the cashier gives nothing back. */
  amountPaid({ orderNo }: OrderNumber) {
    const order = orderById(orderNo);
    const canReturn = order && isPaid(order) && order.state !== STATE.CANCELLED && !refundsOfOrder(order.id).length;
    return { payAmount: canReturn ? sumsOf(order).payAmount : undefined };
  },

  /** A colleague may have asked for a refund since the sum was shown. */
  returnMoney: ({ orderNo }: OrderNumber) => ({
    refusal: refundsOfOrder(orderNo).length ? '订单当前状态不能退款' : refundOrder(orderNo),
  }),

  /** The codes that the customer's side of the terminal shows: to pay the last order, and to take the last money back. */
  customerScreen(_: object, tab: Tab) {
    const pin = keptLogin(tab).login?.pin;
    const own = allOrders().filter(({ staffPin }) => staffPin === pin);
    const waiting = own.find(({ state }) => state === STATE.PENDING_PAYMENT);
    const [paid] = own
      .filter((order) => isPaid(order) && order.state !== STATE.CANCELLED)
      .sort((one, other) => String(other.payTime).localeCompare(String(one.payTime)));
    return {
      pay: waiting && { orderNo: waiting.id, code: cardOf(waiting, 1) },
      refund: paid && { orderNo: paid.id, code: cardOf(paid) },
    };
  },

  /** The customer confirms on the phone what was begun with its code, or in the bank's app. */
  answerPayment: ({ orderNo, isPaid: answer }: OrderNumber & { isPaid: boolean }) => ({
    refusal: endPayment(String(orderNo), answer),
  }),

  /** The customer has scanned the code of a quotation, which makes the order that they can pay. */
  completeQuotation({ code }: { code: string }) {
    const result = submitQuotation(code);
    if ('refusal' in result) return result;
    const { orderId } = result.quotation;
    const order = orderById(orderId);
    return { orderNo: orderId, refusal: order && isPaid(order) ? '订单已支付' : payableById(orderId)?.obstacle };
  },

  /** The customer has scanned the code of an order of services, and pays or doesn't. */
  answerServiceCode({ orderNo, isPaid: answer }: OrderNumber & { isPaid: boolean }) {
    const order = serviceOrderById(orderNo);
    return { refusal: order ? answerServiceCode(order, answer) : '订单不存在' };
  },
};
