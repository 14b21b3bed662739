import { masterOrderStateEnum as STATE } from '#/features/order/enums';
import type { PayOrderType } from '#/features/pay/payRecords';
import { DEPOSIT, depositByNumber, depositStateOf, payDeposit } from '../../deposit/data/deposits';
import { PRESTORE, payPrestore, prestoreByNumber, prestoreStateOf, sumOf } from '../../deposit/data/prestores';
import type { Order } from '../../order/data/orderRecords';
import { fen, orderById, payLimitOf, payOrder, sumsOf } from '../../order/data/orders';

/** Something that a customer pays for, as every cashier sees it. Sums are in fen. */
export interface Payable {
  id: string;
  orderType: PayOrderType;
  tenant: string;
  userPin: string;
  /** One of `masterOrderStateEnum`. */
  state: number;
  orderAmount: number;
  payAmount: number;
  /** Taken off when a third party takes the money. */
  thirdPayDiscount: number;
  limit?: Order['limit'];
  /** Why third parties can't take the money yet. */
  obstacle?: string;
  /** Says why it can't be paid, or nothing when it now is. Third parties take their offer off what they charge. */
  pay: (payWay?: number, hasOffer?: boolean) => string | undefined;
}

function order(number: unknown): Payable | undefined {
  const found = orderById(number);
  if (!found) return undefined;
  const { id, tenant, userPin, state, limit } = found;
  const pay: Payable['pay'] = (payWay, hasOffer) => payOrder(id, payWay, hasOffer);
  return { id, orderType: 'XSDD', tenant, userPin, state, limit, obstacle: payLimitOf(found), ...sumsOf(found), pay };
}

interface PaidAhead {
  id: string;
  orderType: 'RCDJ' | 'YCDJ';
  tenant: string;
  userPin: string;
  /** In yuan. */
  amount: number;
  isUnpaid: boolean;
  isCancelled: boolean;
  pay: Payable['pay'];
}

/** Money that is paid ahead: nothing is taken off it, and nothing holds it back. */
function paidAhead({ amount, isUnpaid, isCancelled, ...rest }: PaidAhead): Payable {
  const payAmount = fen(amount);
  const paidState = isCancelled ? STATE.CANCELLED : STATE.COMPLETED;
  const state = isUnpaid ? STATE.PENDING_PAYMENT : paidState;
  return { ...rest, state, orderAmount: payAmount, payAmount, thirdPayDiscount: 0 };
}

function dailyDeposit(number: unknown): Payable | undefined {
  const deposit = depositByNumber(number);
  if (!deposit) return undefined;
  const { depositNum: id, tenant, customerPin: userPin, amount } = deposit;
  const state = depositStateOf(deposit);
  return paidAhead({
    id,
    orderType: 'RCDJ',
    tenant,
    userPin,
    amount,
    isUnpaid: state === DEPOSIT.unpaid,
    isCancelled: state === DEPOSIT.cancelled,
    pay: (payWay) => payDeposit(deposit, payWay),
  });
}

function prestore(number: unknown): Payable | undefined {
  const found = prestoreByNumber(number);
  if (!found) return undefined;
  const { depositNum: id, tenant, customerPin: userPin } = found;
  const state = prestoreStateOf(found);
  return paidAhead({
    id,
    orderType: 'YCDJ',
    tenant,
    userPin,
    amount: sumOf(found),
    isUnpaid: state === PRESTORE.unpaid,
    isCancelled: state === PRESTORE.cancelled,
    pay: (payWay) => payPrestore(found, payWay),
  });
}

/** Each kind has numbers of its own. */
const books: ReadonlyArray<(number: unknown) => Payable | undefined> = [order, dailyDeposit, prestore];

export function payableById(number: unknown): Payable | undefined {
  for (const find of books) {
    const found = find(number);
    if (found) return found;
  }
  return undefined;
}
