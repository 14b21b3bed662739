import { masterOrderStateEnum as STATE } from '#/features/order/enums';
import { payTypeEnum } from '#/features/pay/enums';
import type { SwipeCard } from '#/features/pay/records';
import { tenants } from './data/company';
import type { Order } from './data/orderRecords';
import { allOrders, orderById, payOrder, refundOrder, sumsOf } from './data/orders';
import { endPayment, PAY_WAY } from './data/payments';
import { shorten } from './data/shortTexts';
import { keptLogin, type Tab } from './tabs';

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

/** What the customer pays, in fen. Third parties take their offer off for those who pay through them. */
function dueOf(order: Order, isByPhone: boolean): number {
  const { payAmount, thirdPayDiscount } = sumsOf(order);
  return isByPhone ? payAmount - thirdPayDiscount : payAmount;
}

const phoneWays: readonly unknown[] = [PAY_WAY.aggregate, PAY_WAY.thirdParty];

const isPaid = ({ payTime }: Order) => payTime !== undefined;

/** Where money changes hands: the cashier of a terminal and the phones of customers, which the browser's host plays. */
export const payDeskServices = {
  /** In fen. An order that can't be paid is nothing to the cashier. */
  amountToPay({ orderNo, isByPhone = false }: OrderNumber & { isByPhone?: boolean }) {
    const order = orderById(orderNo);
    return { payAmount: order?.state === STATE.PENDING_PAYMENT ? dueOf(order, isByPhone) : undefined };
  },

  takeMoney: ({ orderNo, way }: OrderNumber & { way: 'cash' | 'card' }) => ({
    refusal: payOrder(orderNo, PAY_WAY[way]),
  }),

  /** In fen. */
  amountPaid({ orderNo }: OrderNumber) {
    const order = orderById(orderNo);
    const canReturn = order && isPaid(order) && order.state !== STATE.CANCELLED;
    return { payAmount: canReturn ? dueOf(order, phoneWays.includes(order.payWay)) : undefined };
  },

  returnMoney: ({ orderNo }: OrderNumber) => ({ refusal: refundOrder(orderNo) }),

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
};
