/*
 * Finds the orders of a store that fit a query and returns one page of them as rows. searchOrders
 * settles whose orders may be seen, picks deposit orders or all others as its source, and passes
 * each through isSoldBy and fits. The conditions in fits must all hold, and a filter that isn't
 * set lets everything through. Rows are made after the page is cut, so masterRow runs for the
 * orders shown and not for all that were found.
 */
import {
  OrderListSuperOrderTypeSceneEnum as ABOUT,
  masterOrderStateEnum as STATE,
  AlreadySoldNotPickedTaskEnum as VISIT,
} from '#/features/order/enums';
import type { MasterOrderPage, MasterOrderQuery } from '#/features/order/model/orderService';
import type { OrderTag } from '#/features/order/orderRecords';
import { refused } from '../cart/cartAdd';
import { pageFrom1 } from '../core/pageFrom';
import type { Answer, Call } from '../core/types';
import { isCalled } from '../core/words/isCalled';
import { customerOf } from '../customer/data/customers';
import { saleOf } from '../deposit/data/deliveryDeposits';
import { visitResultOf } from '../followUp/data/followUps';
import { postOf } from '../session/data/staff';
import { workplaceOf } from '../session/data/workplaces';
import { storeOf } from '../session/storeOf';
import { isOfCompany, type Order, PAY_LIMIT, type Sale } from './data/orderRecords';
import { allDepositOrders, allOrders } from './data/orders';
import { masterRow } from './orderRows';

/** All orders of a store, those too that customers placed by themselves. */
const WHOLE_STORE = 8;

/**
 * A tag carries its own test, so a new one needs an entry here and no change in fits.
 */
export const orderTags: ReadonlyArray<OrderTag & { fits: (order: Order) => boolean }> = [
  { tagCode: 'JG', tagName: '局部改造', fits: ({ lines }) => lines.some(({ isRebuilt }) => isRebuilt) },
  { tagCode: 'HX', tagName: '旧机回收', fits: ({ takesOldGoods }) => Boolean(takesOldGoods) },
  { tagCode: 'BT', tagName: '国家补贴', fits: ({ limit }) => limit === PAY_LIMIT.subsidy },
  { tagCode: 'YB', tagName: '含服务', fits: ({ lines }) => lines.some(({ kind }) => kind === 'service') },
];

/** A limit that isn't set leaves everything in. */
export const isWithin = (time: string | undefined, from?: string | null, to?: string | null) =>
  (!from || (time !== undefined && time.slice(0, 10) >= from)) &&
  (!to || (time !== undefined && time.slice(0, 10) <= to));

/**
 * Part of a number is enough: '0101' finds 13900000101. A customer without a phone fails as soon
 * as digits are asked for.
 */
const fitsPhone = (asked: string | undefined, phone = '') => !asked || phone.includes(asked.trim());

/** Its number is a word, too. */
export function fitsWord(sale: Sale, number: string, word: string, merchant = ''): boolean {
  // One match anywhere is enough, and a customer who isn't found simply adds no name or phone. The
  // merchant's name is one more place to look; it is skipped when empty because every text
  // includes an empty string.
  const { name = '', phone = '' } = customerOf(sale.userPin) ?? {};
  const { address, lines, externalCode } = sale;
  const texts = [number, externalCode, name, phone, address?.name, address?.mobile, ...lines.map(({ skuId }) => skuId)];
  return (
    texts.some((text) => text?.includes(word)) ||
    lines.some((line) => isCalled(line.name, word)) ||
    (merchant !== '' && lines.some((line) => line.merchant?.shopName.includes(merchant)))
  );
}

/** What was picked up is completed, too. */
const isIn = ({ state }: Order, states: readonly number[]) =>
  states.includes(state) || (state === STATE.SELF_PICKED && states.includes(STATE.COMPLETED));

/** Goods that are paid for and still in the store, by whether their customer was asked about it. */
const waits = (order: Order, visited: string = VISIT.ALL) =>
  order.state === STATE.PENDING_SHIPMENT &&
  (visited === VISIT.ALL || (visitResultOf(order) !== undefined) === (visited === VISIT.VISITED));

/**
 * The list holds at least the order's own day, even an undefined one. That lets orders without a
 * day pass when no delivery dates are asked for, as some would be false for an empty list.
 */
const daysOf = ({ day, days = [] }: Order) => [day, ...days.map(({ shipmentDate }) => shipmentDate)];

function fits(order: Order, query: MasterOrderQuery): boolean {
  const {
    searchKeyWord,
    venderShopName,
    orderStateList = [],
    isCorporateOrder,
    orderTagCodes,
    isFollowVisited,
    transferStatus,
  } = query;
  // Blanks alone become an empty word, which counts as no search.
  const word = searchKeyWord?.trim();
  // A start of payment or delivery dates narrows the search to waiting goods even if nobody asks
  // about visits. The visit filter '0' is a filled string and therefore counts as set.
  const isAboutWaiting = isFollowVisited || query.orderPayTimeStart || query.deliveryDateStart;
  // Dates include both ends: '2025-12-31 23:10:00' is cut to its day and fits an end of
  // 2025-12-31. Several tags widen the search, since one that fits is enough.
  return (
    (!orderStateList.length || isIn(order, orderStateList.map(Number))) &&
    (Number(query.superOrderTypeScene) !== ABOUT.EXTENDWARRANTY || order.kind === 'warranty') &&
    (transferStatus == null || Number(transferStatus) === (saleOf(order) ? 1 : 0)) &&
    (isCorporateOrder == null || Number(isCorporateOrder) === Number(isOfCompany(order))) &&
    isWithin(order.createTime, query.orderCreateTimeStart, query.orderCreateTimeEnd) &&
    isWithin(order.payTime, query.orderPayTimeStart, query.orderPayTimeEnd) &&
    daysOf(order).some((day) => isWithin(day, query.deliveryDateStart, query.deliveryDateEnd)) &&
    fitsPhone(query.customerPhone, customerOf(order.userPin)?.phone) &&
    fitsPhone(query.receipientPhone, order.address?.mobile) &&
    (!orderTagCodes?.length || orderTags.some((tag) => orderTagCodes.includes(tag.tagCode) && tag.fits(order))) &&
    (!isAboutWaiting || waits(order, isFollowVisited)) &&
    (!word || fitsWord(order, order.id, word, venderShopName?.trim() ?? ''))
  );
}

/** A page of the orders that fit. */
export function searchOrders(query: MasterOrderQuery, call: Call): Answer {
  // Guides are turned away before anything is searched. Without this scene, orders with an empty
  // staffPin are left out below.
  const isWhole = Number(query.queryScene) === WHOLE_STORE;
  if (isWhole && postOf(call.pin, call.tenant)?.role === 'guide') return refused('暂无查看门店订单的权限');
  // A search of the whole store ignores the shopId of the query and takes the caller's own store.
  // Other searches fall back to it when they name none.
  const shopId = String((isWhole ? undefined : query.shopId) || storeOf(call)?.id);
  const isAboutDeposits = Number(query.superOrderTypeScene) === ABOUT.DELIVERYDEPOSIT;
  const found = (isAboutDeposits ? allDepositOrders() : allOrders()).filter(
    (order) => isSoldBy(order, shopId, call) && (isWhole || order.staffPin !== '') && fits(order, query),
  );
  const { content, totalPages } = pageFrom1(found, query.pageNum, query.pageSize);
  return {
    data: {
      orderList: content.map(masterRow),
      pageNum: Number(query.pageNum),
      totalPage: totalPages,
    } satisfies MasterOrderPage,
  };
}

/** A franchise store and the store that it belongs to don't see each other's sales. */
export const isSoldBy = (sale: Sale, shopId: unknown, { pin, tenant }: Call): boolean =>
  sale.tenant === tenant &&
  String(sale.shopId) === String(shopId) &&
  (sale.bStoreId ?? '') === (workplaceOf(pin, tenant).bStoreId ?? '');
