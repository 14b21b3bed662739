/*
 * Lists the orders that a warranty can be bound to, binds and unbinds warranties, and tells which
 * orders belong together. Both searches shape their rows first and leave the paging to answerWith.
 * Binding runs from warrantyIn, which finds the order in the caller's tenant, through
 * coveredGoods, which turns each requested item into a record, to bindWarranty. relationsOf reads
 * the links back: a warranty carries its goods in covers, while the warranties of goods are found
 * by going through all orders.
 */
import dayjs from 'dayjs';
import { unpayCompletedStates } from '#/features/order/enums';
import type { MasterOrderQuery } from '#/features/order/model/orderService';
import type { MasterOrderDetail, RelatedOrderInfo } from '#/features/order/orderRecords';
import type {
  BindRequest,
  BoundSku,
  MainOrder,
  MainOrderPage,
  UnbindRequest,
} from '#/features/order/warranty/binding/bindingRecords';
import { refused } from '../cart/cartAdd';
import { pageFrom1 } from '../core/pageFrom';
import type { Answer, Call, GatewayFunctions } from '../core/types';
import { isCalled } from '../core/words/isCalled';
import { customers } from '../customer/data/customers';
import { TIME } from './data/orderBook';
import type { CoveredGoods, Order } from './data/orderRecords';
import { allOrders, orderById } from './data/orders';
import { bindWarranty, otherOrdersOf, unbindWarranty } from './data/warranties';
import { masterRow } from './orderRows';

/**
 * A missing, zero or unreadable page number becomes 1, and such a page size becomes 10. totalItem
 * counts the matches before paging: 23 matches with a pageSize of 10 answer totalItem 23 on page 3
 * too.
 */
function answerWith(found: readonly MainOrder[], query: { pageNum?: unknown; pageSize?: unknown }): Answer {
  const pageNum = Math.max(1, Number(query.pageNum) || 1);
  const pageSize = Number(query.pageSize) || 10;
  const { content: orderList } = pageFrom1(found, pageNum, pageSize);
  return { data: { orderList, totalItem: found.length, pageNum, pageSize } satisfies MainOrderPage };
}

/** What a customer has bought in the stores of a tenant, without services. */
export function ordersOfCustomer(query: MasterOrderQuery & { customerPin: string }, { tenant }: Call): Answer {
  // An empty orderStateList lets every state through. A keyword of blanks only is trimmed to
  // nothing, which every id includes, so it doesn't narrow the search either.
  const { customerPin, orderStateList = [], searchKeyWord } = query;
  const word = searchKeyWord?.trim() ?? '';
  // Orders without a kind pass, as do samples and clearance goods; any other kind, such as a
  // warranty, is left out. States are turned into numbers because the request may hold them as
  // text: '4' has to match 4.
  const found = allOrders().filter(
    ({ userPin, kind, state, id, lines, ...order }) =>
      order.tenant === tenant &&
      userPin === customerPin &&
      (!kind || kind === 'sample' || kind === 'clearance') &&
      (!orderStateList.length || orderStateList.map(Number).includes(state)) &&
      (id.includes(word) || lines.some(({ name }) => isCalled(name, word))),
  );
  // One order can mix goods with other lines, so the order row stays and its sub-rows are narrowed
  // to those whose skuUuid is the uuid of a goods line. Other fields of the row remain as
  // masterRow made them.
  const goodsOnly = (order: Order): MainOrder => {
    const row = masterRow(order);
    const ids = order.lines.filter(({ kind }) => kind === 'goods').map(({ uuid }) => uuid);
    return {
      ...row,
      orderPayTime: order.payTime,
      bizCode: 'B1',
      customerOrderSubs: row.customerOrderSubs?.filter(({ skuUuid }) => ids.includes(skuUuid ?? '')) as
        | MainOrder['customerOrderSubs']
        | undefined,
    };
  };
  return answerWith(found.map(goodsOnly), query);
}

interface PhoneQuery {
  areaCode?: string;
  mobile?: string;
  pageNum?: number;
  pageSize?: number;
}

/**
 * Area codes are compared as numbers, so '86', '+86' and '0086' are the same, and a missing one
 * counts as 86. The phone number itself must match exactly. totalAmount is derived from the unit
 * price: 2 pieces at 1500 give 3000.
 */
function searchOtherChannel({ areaCode = '86', mobile, ...page }: PhoneQuery): Answer {
  const customer = customers.find((one) => one.phone === mobile && Number(one.areaCode) === Number(areaCode));
  const found = otherOrdersOf(customer).map(({ number, skuId, name, picture, price, num, payTime }) => ({
    dispatcherOrderSN: number,
    payTime,
    skuCode: skuId,
    skuName: name,
    imgUrl: picture,
    quantity: num,
    totalAmount: price * num,
  }));
  return answerWith(found, page);
}

const OTHER_CHANNEL = 1;

/** The goods that a request names, if the customer has bought them. */
function coveredGoods({ userPin }: Order, sku: BoundSku): CoveredGoods | undefined {
  // Undefined means that the item can't be covered, and the caller counts on that. Goods of
  // another channel are found by order number and must also have the requested SKU, compared as
  // text. Otherwise the order must belong to the customer who owns the warranty, and the uuid
  // picks the line in it.
  const { mainSkuOrderNo: orderNo = '', mainSkuCode = '', mainSkuUuid: uuid } = sku;
  const boundAt = dayjs().format(TIME);
  if (Number(sku.mainSkuOrderType) === OTHER_CHANNEL) {
    const bought = customers.flatMap(otherOrdersOf).find(({ number }) => number === orderNo);
    if (!bought || bought.skuId !== String(mainSkuCode)) return undefined;
    const { skuId, name, num, picture } = bought;
    return { orderNo, skuId, name, num, picture, boundAt, isOfOtherChannel: true };
  }
  const main = orderById(orderNo);
  const line = main?.userPin === userPin ? main.lines.find((one) => one.uuid === uuid) : undefined;
  return line && { orderNo, uuid, skuId: line.skuId, name: line.name, num: line.num, picture: line.picture, boundAt };
}

/** Warranties that were sold with an order or bound to it later. They protect nothing until they are paid for. */
const warrantiesOf = ({ id }: Order): RelatedOrderInfo[] =>
  allOrders().flatMap(({ protects, covers, state, lines: [line], ...warranty }) => {
    // A warranty is linked in one of two ways: protects names the order it was sold with, or an
    // entry in covers names an order it was bound to. The entry is kept, because its boundAt
    // becomes bindTime; without one, the warranty's createTime is used.
    const covered = covers?.find(({ orderNo }) => orderNo === id);
    if (unpayCompletedStates.includes(state) || (protects?.orderId !== id && !covered)) return [];
    return {
      relatedType: 0,
      relatedOrderCode: warranty.id,
      relatedSkuId: line?.skuId,
      relatedSkuName: line?.name,
      relatedSkuNum: line?.num,
      relatedSkuImgUrl: line?.picture,
      extInfo: { type: 0, bindTime: covered?.boundAt ?? warranty.createTime },
    };
  });

/**
 * The channel decides both the key that holds the order number and the type in extInfo:
 * outOrderCode with 1 for another channel, relatedOrderCode with 0 otherwise. extInfo is JSON text
 * here, but an object in warrantiesOf.
 */
const goodsOf = ({ covers = [] }: Order): RelatedOrderInfo[] =>
  covers.map(({ orderNo, skuId, name, num, picture, boundAt, isOfOtherChannel }) => ({
    relatedType: 1,
    [isOfOtherChannel ? 'outOrderCode' : 'relatedOrderCode']: orderNo,
    relatedSkuId: skuId,
    relatedSkuName: name,
    relatedSkuNum: num,
    relatedSkuImgUrl: picture,
    extInfo: JSON.stringify({ type: isOfOtherChannel ? 1 : 0, bindTime: boundAt }),
  }));

/** What belongs to an order: the goods that a warranty covers, or the warranties of goods. */
export const relationsOf = (order: Order): MasterOrderDetail['orderRelatedInfo'] =>
  order.kind === 'warranty'
    ? { ewDdgFlag: !order.protects, relatedList: goodsOf(order) }
    : { relatedList: warrantiesOf(order) };

/**
 * An order of another tenant counts as not found, so the caller gets the same refusal as for an
 * unknown number.
 */
function warrantyIn(docId: unknown, { tenant }: Call): Order | undefined {
  const order = orderById(docId);
  return order?.tenant === tenant ? order : undefined;
}

/** Warranties and the goods that they cover. */
export const warrantyFunctions: GatewayFunctions = {
  'app.ordering.order.queryStarOrderForPage': searchOtherChannel,
  'app.ordering.ew.createBind'({ docId, mainSku = [] }: BindRequest, call) {
    const warranty = warrantyIn(docId, call);
    if (!warranty) return refused('没有找到该延保');
    // Items that aren't found drop out, so a shorter list shows that something is missing. The
    // request is then refused as a whole: with 2 of 3 found, bindWarranty isn't called and nothing
    // is bound.
    const goods = mainSku.flatMap((sku) => coveredGoods(warranty, sku) ?? []);
    const refusal = goods.length < mainSku.length ? '没有找到该商品的订单' : bindWarranty(warranty, goods);
    return refusal ? refused(refusal) : { data: true };
  },
  'app.ordering.ew.unbind'({ docId }: UnbindRequest, call) {
    const warranty = warrantyIn(docId, call);
    const refusal = warranty ? unbindWarranty(warranty) : '没有找到该延保';
    return refusal ? refused(refusal) : { data: true };
  },
};
