/*
 * Builds the service orders that already stand when the demo starts, together with their refunds,
 * from the contracts that began before it. For each contract, the plan named by its
 * orderedServices sets state, age and payment; orderOf turns the contract and that plan into at
 * most one order, and refundsOf cuts refunds from the units of its lines. The exported functions
 * each run all() again and pick orders, refunds or pairs from the result. Ids come from a
 * contract's position in begunContracts(), so an order and its refunds match across these calls
 * only while that sequence stays the same.
 */
import dayjs from 'dayjs';
import { orderTypeEnum } from '#/features/cart/settle/orderTypes';
import { REFUND_STATUS_ENUM as REFUND, serviceOrderStatusEnum as STATE } from '#/features/comfort/enums';
import { OPEN_FOR as DAY, openMinutesAgo } from '../../core/demoStart';
import { addressesOf } from '../../customer/data/customerAddresses';
import { customerOf } from '../../customer/data/customers';
import type { Order, SoldLine } from '../../order/data/orderRecords';
import type { Contract } from './contractRecords';
import { begunContracts, soldLines } from './contractsBegun';
import type { ServiceRefund } from './serviceRefundRecords';

const TIME = 'YYYY-MM-DD HH:mm:ss';
const BY_CODE = 1;
const BY_CARD = 3;
const BY_TRANSFER = 8;

/**
 * A plan with refunds needs a payWay: orderOf sets payTime only for a paid order, and refundsOf
 * counts the time of each refund from payTime.
 */
interface Plan {
  state: number;
  /** So many minutes of open stores ago. */
  ago: number;
  /**
   * Left out while nothing is paid; the order then has neither payWay nor payTime, and
   * askForRefund turns it down.
   */
  payWay?: number;
  /** The customer has chosen to transfer the money, which hasn't come. */
  isTransfer?: boolean;
  /** States of what was refunded of it, one unit each. */
  refunds?: readonly number[];
}

/** How the services of a contract that were ordered before the demo began stand. */
const plans = {
  unpaid: { state: STATE.PENDING_PAYMENT, ago: 300 },
  transfer: { state: STATE.PENDING_PAYMENT, ago: 330, isTransfer: true },
  fulfilment: { state: STATE.PENDING_FULFILLMENT, ago: DAY, payWay: BY_CODE },
  completion: {
    state: STATE.PENDING_COMPLETION,
    ago: 6 * DAY,
    payWay: BY_TRANSFER,
    refunds: [REFUND.PENDING_REVIEW, REFUND.REFUND_FAILED, REFUND.REFUND_IN_PROGRESS],
  },
  completed: {
    state: STATE.COMPLETED,
    ago: 20 * DAY,
    payWay: BY_CARD,
    refunds: [
      REFUND.REFUND_SUCCESS,
      REFUND.REVERSE_ORDER_FAILED,
      REFUND.ABNORMAL_REFUND_IN_PROGRESS,
      REFUND.ABNORMAL_REFUND_SUCCESS,
    ],
  },
  cancelled: { state: STATE.CANCELLED, ago: 3 * DAY },
} as const satisfies Record<string, Plan>;

/** The first half of what the contract names. */
const linesOf = ({ code, services }: Contract): SoldLine[] =>
  soldLines(code, services.slice(0, Math.ceil(services.length / 2)), 'service');

/**
 * Gives a list of one order or none, so that all() can flatten the result. A contract gives none
 * when it names no plan or no services.
 */
function orderOf(contract: Contract, at: number): Order[] {
  const { orderedServices, code, tenant, shopId, staffPin, userPin } = contract;
  const plan: Plan | undefined = orderedServices && plans[orderedServices];
  // Half is rounded up: of 3 services the first 2 are ordered, and of 1 service that one.
  const lines = linesOf(contract);
  if (!plan || !lines.length) return [];
  const { state, ago, payWay, isTransfer } = plan;
  // The position is added as minutes, so contracts with the same plan don't share one time of
  // opening minutes: the third one counts 300 + 2 for an unpaid order.
  const created = openMinutesAgo(ago + at);
  // The first contract, in store 1001, gets 261001100. Starting at 100 keeps the last part three
  // digits long for the first 900 contracts.
  const id = `26${shopId}${String(100 + at)}`;
  const total = lines.reduce((sum, { price, num }) => sum + price * num, 0);
  return [
    {
      id,
      rootId: id,
      state,
      tenant,
      shopId,
      staffPin,
      userPin,
      lines,
      kind: 'service',
      externalCode: code,
      settleType: orderTypeEnum.normal,
      total,
      off: {},
      freight: 0,
      toPay: total,
      createTime: created.format(TIME),
      address: addressesOf(userPin)[0],
      invoice: { invoiceType: 0, invoiceTitle: 0, invoiceContent: 0, invoicePersonalName: customerOf(userPin)?.name },
      ...(isTransfer && { isTransfer }),
      ...(payWay && { payWay, payTime: created.add(6, 'minute').format(TIME) }),
    },
  ];
}

/** One unit after the other, as long as there are any. */
function refundsOf(order: Order, states: readonly number[]): ServiceRefund[] {
  // Repeats each line once per unit: 2 of A and 1 of B become A, A, B, so three states refund A
  // twice and B once.
  const units = order.lines.flatMap((line) => new Array<SoldLine>(line.num).fill(line));
  const { id: orderId, staffPin, userPin } = order;
  // States beyond the number of units are dropped, so no more is refunded than was ordered.
  return states.slice(0, units.length).map((state, at) => {
    const { uuid = '', price = 0 } = units[at] ?? {};
    return {
      id: `TK${orderId}${at}`,
      orderId,
      uuid,
      num: 1,
      amount: price,
      state,
      staffPin,
      reason: at % 2 ? '重复下单' : '顾客改变主意',
      payWay: order.payWay === BY_TRANSFER ? '101' : '0',
      createTime: dayjs(order.payTime)
        .add(at + 2, 'hour')
        .format(TIME),
      ...(order.payWay === BY_TRANSFER && {
        account: {
          bankProvince: '浙江省',
          bankCity: '杭州市',
          bankName: '东浙银行',
          branchName: '东浙银行杭州市滨江区支行',
          bankAccountName: customerOf(userPin)?.name ?? '',
          bankCardNo: '6200000000000000417',
          bankBranchCode: '100330108000',
        },
      }),
    };
  });
}

const all = () =>
  begunContracts().flatMap((contract, at) =>
    orderOf(contract, at).map((order) => {
      // Looked up again because the order doesn't carry its plan; a plan without refunds gives an
      // empty list.
      const plan: Plan | undefined = contract.orderedServices && plans[contract.orderedServices];
      return { order, refunds: refundsOf(order, plan?.refunds ?? []) };
    }),
  );

/** Services of contracts that were ordered before the demo began, and what was refunded of them. */
export const begunServiceOrders = (): Order[] => all().map(({ order }) => order);
export const begunRefunds = (): ServiceRefund[] => all().flatMap(({ refunds }) => refunds);
/**
 * Repeats the order for each of its refunds; orders without refunds don't appear.
 */
export const begunRefundsWithOrders = () =>
  all().flatMap(({ order, refunds }) => refunds.map((refund) => ({ order, refund })));
