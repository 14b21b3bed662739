/*
 * Builds the delivery deposits that are on the books when the demo begins, as one map of orders by
 * id and one of quotations by code. Every shop goes through the same table of stages, and each row
 * gets a generated sale whose goods can be delivered, if one is found. That becomes a quotation at
 * the lower price, then its deposit orders if it was submitted, then the sale made of them.
 * Numbers come from the shop and the row's position, so the records can refer to each other
 * without a lookup.
 */
import { orderTypeEnum } from '#/features/cart/settle/orderTypes';
import { masterOrderStateEnum as STATE } from '#/features/order/enums';
import { quotationStateEnum as QUOTATION } from '#/features/order/rules/quotationStates';
import { OPEN_FOR as DAY, openMinutesAgo } from '../../core/demoStart';
import { type Order, type Quotation, type Sale, SHIPPED, type SoldLine } from '../../order/data/orderRecords';
import { saleFor } from '../../order/data/ordersBegun';
import { type Shop, shops } from '../../order/data/ordersBegunPlans';
import { goodsBySku } from '../../product/data/goods';
import { obstacleOf, placeOf } from '../../product/data/goodsInStore';

const TIME = 'YYYY-MM-DD HH:mm:ss';

/**
 * One row of the table, told by how far it got: without `order` it ends as a quotation, and `sale`
 * is looked at only when there is an `order`.
 */
interface Begun {
  /** So many minutes of open stores ago. */
  ago: number;
  quotation: number;
  /** State of the deposit order that came of it. */
  order?: number;
  /** State of the sale that it was to become. */
  sale?: number;
  hasGift?: boolean;
  /** Its goods are two orders, which become sales one by one. */
  isSplit?: boolean;
  /** Only in the store that has forgotten it. */
  isForgotten?: boolean;
}

const { SUBMITTED } = QUOTATION;

/** Each store's, the newest first: all states, and some that have become sales. */
const deposits: readonly Begun[] = [
  { ago: 6, quotation: QUOTATION.IN_APPROVAL },
  { ago: 31, quotation: QUOTATION.TO_SUBMIT },
  { ago: 55, quotation: QUOTATION.IN_APPROVAL, hasGift: true },
  { ago: 90, quotation: SUBMITTED, order: STATE.PENDING_PAYMENT },
  { ago: 130, quotation: QUOTATION.SUBMISSION_FAILED },
  { ago: 170, quotation: QUOTATION.TO_SUBMIT, hasGift: true },
  { ago: 200, quotation: SUBMITTED, order: STATE.PENDING_PAYMENT, hasGift: true },
  { ago: 260, quotation: SUBMITTED, order: STATE.COMPLETED },
  { ago: 400, quotation: SUBMITTED, order: STATE.COMPLETED, isSplit: true },
  { ago: DAY, quotation: SUBMITTED, order: STATE.CANCELLING },
  { ago: 2 * DAY, quotation: SUBMITTED, order: STATE.COMPLETED, sale: QUOTATION.CONVERTING },
  { ago: 3 * DAY, quotation: SUBMITTED, order: STATE.COMPLETED, sale: QUOTATION.CONVERSION_FAILED },
  { ago: 4 * DAY, quotation: SUBMITTED, order: STATE.CANCELLED },
  { ago: 5 * DAY, quotation: SUBMITTED, order: STATE.PENDING_SHIPMENT },
  { ago: 6 * DAY, quotation: SUBMITTED, order: SHIPPED },
  { ago: 7 * DAY, quotation: SUBMITTED, order: STATE.PENDING_RECEIPT },
  { ago: 8 * DAY, quotation: SUBMITTED, order: STATE.PENDING_PICKUP },
  { ago: 9 * DAY, quotation: SUBMITTED, order: STATE.SELF_PICKED },
  { ago: 12 * DAY, quotation: SUBMITTED, order: STATE.COMPLETED, hasGift: true },
  ...[16, 19, 23, 26].map((days) => ({ ago: days * DAY, quotation: SUBMITTED, order: STATE.COMPLETED })),
  { ago: 38 * DAY, quotation: SUBMITTED, order: STATE.COMPLETED, isForgotten: true },
  { ago: 45 * DAY, quotation: SUBMITTED, order: STATE.COMPLETED, sale: SUBMITTED, hasGift: true },
  { ago: 60 * DAY, quotation: SUBMITTED, order: STATE.COMPLETED, sale: SUBMITTED },
];

const FORGETFUL_STORE = 1002;
/** Nobody leaves money for a kettle. */
const LEAST = 1200;
/** The sale has the invoice. */
const NONE = { invoiceType: -1 };
/** What goods cost less when they are paid for ahead. */
const ahead = (line: SoldLine): SoldLine => ({ ...line, price: Math.round(line.price * 0.95) });
const sumOf = (lines: readonly SoldLine[]) => lines.reduce((sum, { price, num }) => sum + price * num, 0);

/** Its customer has an address, and the goods are sold there. */
function canBeBrought({ address, shopId, lines }: Sale): boolean {
  if (!address) return false;
  const place = placeOf({ shopId, cityId: address.cityId });
  // Lines whose SKU isn't found are left out and don't count as an obstacle. `every` also accepts
  // an empty list, so a sale without lines passes here and is dropped in `begunDeliveryDeposits`.
  return lines.flatMap(({ skuId }) => goodsBySku(skuId) ?? []).every((goods) => !obstacleOf(goods, place));
}

/** What is brought later: of customers who couldn't get it, the next takes their place. */
function saleOf(shop: Shop, at: number, { ago, hasGift, isSplit }: Begun): Sale {
  const plan = { hasGift, count: isSplit ? 2 : 1, dearerThan: LEAST };
  const created = openMinutesAgo(ago);
  // Each row has seven numbers of its own to try, 7000 to 7006 for the first and 7007 to 7013 for
  // the second, so no two rows of a shop try the same one.
  const first = at * 7;
  for (let nth = first; nth < first + 7; nth++) {
    const sale = saleFor(shop, 7000 + nth, plan, created);
    if (canBeBrought(sale)) return sale;
  }
  // None of the seven fits: the first is taken all the same, so a row can still hold goods that
  // can't be brought.
  return saleFor(shop, 7000 + first, plan, created);
}

/** The money, and what it is to become. */
function depositFor(shop: Shop, begun: Begun, at: number): { quotations: Quotation[]; orders: Order[] } {
  const { ago, quotation: state, order: orderState, sale: saleState, isSplit } = begun;
  const created = openMinutesAgo(ago);
  const whole = saleOf(shop, at, begun);
  // Sales associates ask, others decide.
  const staffPin = shop.staff[0] ?? '';
  // Common to the quotation and its orders. It still has the full prices in `lines`, which both
  // replace with the reduced ones.
  const deposit = {
    ...whole,
    staffPin,
    settleType: orderTypeEnum.deliveryDeposit,
    off: {},
    held: undefined,
    invoice: NONE,
  };
  const lines = whole.lines.map(ahead);
  // Counts down by five from 999, so older rows have lower numbers, and the gap leaves room for
  // the second order of a split. In shop 1001 the split row, `at` 8, has 1001959: its orders are
  // 281001959 and 281001960, and the row before it has 281001964.
  const number = `${shop.shopId}${String(999 - at * 5).padStart(3, '0')}`;
  const rootId = `28${number}`;
  const toPay = sumOf(lines);
  const quotation: Quotation = {
    ...deposit,
    lines,
    total: toPay,
    toPay,
    code: `BJ2${number}`,
    state,
    approval: 'deposit',
    ...(orderState && { orderId: rootId }),
  };
  if (!orderState) return { quotations: [quotation], orders: [] };
  // An order that is still being cancelled counts as paid; one that is already cancelled doesn't.
  const isPaid = orderState !== STATE.PENDING_PAYMENT && orderState !== STATE.CANCELLED;
  const payTime = created.add(8, 'minute').format(TIME);
  const parts = isSplit ? lines.map((line) => [line]) : [lines];
  // Each part has its own sum but the common `rootId`, by which `convertibleWith` finds them
  // together. The first part's id is the `rootId` itself.
  const orders = parts.map((own, nth): Order => {
    const sum = sumOf(own);
    const id = nth ? String(Number(rootId) + nth) : rootId;
    const paid = isPaid && { payTime, payWay: 1 + (at % 3) };
    return { ...deposit, lines: own, total: sum, toPay: sum, id, rootId, state: orderState, ...paid };
  });
  if (saleState === undefined) return { quotations: [quotation], orders };
  const soldAt = created.add(1, 'day').format(TIME);
  const saleId = `29${number}`;
  // The deposit covers the whole reduced total, so nothing is left to pay. `depositId` is what
  // marks the deposit as sold: a sale that is still converting keeps it from being settled again,
  // one whose conversion failed doesn't. Only a submitted sale names an order.
  const sale: Quotation = {
    ...quotation,
    settleType: orderTypeEnum.deliveryDepositTransfer,
    approval: undefined,
    createTime: soldAt,
    off: { deposit: toPay },
    toPay: 0,
    code: `BJ3${number}`,
    state: saleState,
    depositId: rootId,
    orderId: saleState === SUBMITTED ? saleId : undefined,
  };
  // Takes off what only a quotation has; the rest becomes the finished order, which is added only
  // if the sale was submitted.
  const { code: _, state: __, orderId, depositId, ...sold } = sale;
  const delivered = { ...sold, id: saleId, rootId: saleId, state: STATE.COMPLETED, payTime: soldAt, payWay: 0 };
  return { quotations: [quotation, sale], orders: orderId ? [...orders, delivered] : orders };
}

/** Deposits that stores took for goods before the demo began. */
export function begunDeliveryDeposits() {
  // The filter comes before the numbering, so in the other stores the rows after the forgotten one
  // move up: the one of 45 days has `at` 24 in store 1002 and 23 elsewhere. Rows whose sale has no
  // lines are dropped last, which leaves a gap in the numbers.
  const all = shops.flatMap((shop) =>
    deposits
      .filter(({ isForgotten }) => !isForgotten || shop.shopId === FORGETFUL_STORE)
      .map((begun, at) => depositFor(shop, begun, at))
      .filter(({ quotations: [quotation] }) => quotation?.lines.length),
  );
  return {
    orders: new Map(all.flatMap(({ orders }) => orders.map((order) => [order.id, order] as const))),
    quotations: new Map(all.flatMap(({ quotations }) => quotations.map((one) => [one.code, one] as const))),
  };
}
