import dayjs from 'dayjs';
import { masterOrderStateEnum as STATE } from '#/features/order/enums';
import { quotationStateEnum as QUOTATION } from '#/features/order/rules/quotationStates';
import { addQuotation, allDepositQuotations, quotationByCode, submitQuotation } from '../../order/data/orderQuotations';
import type { Order, Quotation } from '../../order/data/orderRecords';
import { allDepositOrders, isCancelled, orderById } from '../../order/data/orders';

/**
 * From approval to sale: a quotation (settlement 1) waits for the approver, then for the customer's yes; submitted, it
 * is an order with a deposit to pay; paid, that is complete; converted, it is a normal sale (settlement 2). Quotations
 * and orders stand in the common book, so that payment, cancellation and approval find them like any others.
 */
export type NewSale = Omit<Quotation, 'code' | 'state' | 'createTime'>;

/** What a checkout of deposits makes: it waits for the approver. Only the sale that comes of it takes goods. */
export const fileDeposit = (sale: NewSale): Quotation =>
  addQuotation({ ...sale, approval: 'deposit', held: sale.held && { ...sale.held, goods: [] } });

const failed: readonly number[] = [QUOTATION.CANCELLED, QUOTATION.SUBMISSION_FAILED, QUOTATION.CONVERSION_FAILED];

/** Nothing came of a sale that was refused, or whose order was cancelled: the deposit counts for the next one. */
function hasFailed({ state, orderId }: Quotation): boolean {
  const order = orderById(orderId);
  return failed.includes(state) || (order !== undefined && isCancelled(order));
}

/** The sale that a deposit becomes, or has become. */
export const saleOf = ({ id }: Order): Quotation | undefined =>
  allDepositQuotations().find((sale) => sale.depositId === id && !hasFailed(sale));

const isConvertible = (order: Order) => order.state === STATE.COMPLETED && !saleOf(order);

/** A deposit order is made together with others: those among them that can become a sale now. */
export const convertibleWith = (orderId: unknown): readonly Order[] =>
  allDepositOrders().filter((order) => order.rootId === orderById(orderId)?.rootId && isConvertible(order));

const trial = 'ZX';
/** The code under which a deposit order is settled again, as a sale. */
export const trialCodeOf = ({ id }: Order): string => `${trial}${id}`;

/** The deposit order that is being settled as a sale; nothing once it has become one. */
export function depositByTrialCode(code: unknown): Order | undefined {
  const order = String(code).startsWith(trial) ? orderById(String(code).slice(trial.length)) : undefined;
  return order && isConvertible(order) ? order : undefined;
}

/** Makes the sale (settlement 2), at once unless it has an `approval`. What was paid counts; `toPay` is what is left. */
export function convertDeposit(deposit: Order, sale: NewSale): Quotation {
  const quotation = addQuotation({ ...sale, depositId: deposit.id });
  if (!quotation.approval) submitQuotation(quotation.code);
  return quotationByCode(quotation.code) ?? quotation;
}

/** Stores have so many days. */
const TERM = 30;

/** Deposits that a store should have made sales of by now. It takes no others before. */
export const overdueDeposits = (shopId: unknown): readonly Order[] =>
  allDepositOrders().filter(
    (order) =>
      String(order.shopId) === String(shopId) && isConvertible(order) && dayjs().diff(order.payTime, 'day') > TERM,
  );
