/*
 * Finds, shows, edits and cancels master orders. Handlers that name one order get it through
 * `orderIn`, which treats an order of another tenant, customer or store like one that does not
 * exist. Refusals are returned as answers, not thrown.
 */
import { editTypeEnum, OrderDetailQuerySceneEnum } from '#/features/order/enums';
import type { ShippingEdit } from '#/features/order/model/orderDeliveryService';
import type { MasterDetailQuery, OrderCancellation } from '#/features/order/model/orderService';
import type { ChildOrder, OrderTag } from '#/features/order/records';
import { orders } from '../data/orderBook';
import type { Order } from '../data/orderRecords';
import { cancelOrder, orderById, relatedTo } from '../data/orders';
import type { Answer, Call, GatewayFunctions } from '../types';
import { refused } from './cartAdd';
import { masterDetail } from './orderDetail';
import { orderTags, searchOrders } from './orderSearch';

const isUnknown = refused('没有找到该订单');

/** The order that a request names: the customer and the store have to be the right ones where they are given. */
export function orderIn(
  { orderId, pin, shopId }: Pick<MasterDetailQuery, 'orderId' | 'pin' | 'shopId'>,
  call: Call,
): Order | undefined {
  const order = orderById(orderId);
  // The tenant has to match every time; an empty pin or a shop id of 0 counts as not given. Shop
  // ids are compared as text, so 12 matches '12'.
  const isMeant =
    order?.tenant === call.tenant &&
    (!pin || pin === order.userPin) &&
    (!shopId || String(shopId) === String(order.shopId));
  return isMeant ? order : undefined;
}

/** A line that the request leaves out keeps its numbers. */
function enterNumbers({ orderId, pin, editType, skuItems = [] }: ShippingEdit, call: Call): Answer {
  // No shop is passed, so the order's store is not checked here.
  const order = orderIn({ orderId, pin }, call);
  if (!order) return isUnknown;
  if (editType !== editTypeEnum.SHANTOU_SUBSIDY_SN && editType !== editTypeEnum.BEIJING_SUBSIDY_SN)
    return refused('暂不支持修改配送信息');
  // Lines are matched by uuid, and items with an unknown uuid change nothing. Only null or
  // undefined keeps the old numbers: a request with just `sns` leaves `externalSns` alone, while
  // an empty value that is sent replaces what was there.
  const lines = order.lines.map((line) => {
    const { sns, externalSns } = skuItems.find(({ skuUuid }) => skuUuid === line.uuid) ?? {};
    return { ...line, sns: sns ?? line.sns, externalSns: externalSns ?? line.externalSns };
  });
  orders.keep({ ...order, lines });
  return { data: true };
}

/** Master orders: found, shown, cancelled. */
export const orderFunctions: GatewayFunctions = {
  'app.ordering.order.queryOrderForPage': searchOrders,
  'app.ordering.order.queryOrderDetail'(query: MasterDetailQuery, call) {
    // The shop id counts only in the shop scene; in others an order of a different store of the
    // tenant opens too. Number() lets the scene arrive as text.
    const isOfShop = Number(query.queryScene) === OrderDetailQuerySceneEnum.SHOP;
    const order = orderIn({ ...query, shopId: isOfShop ? query.shopId : undefined }, call);
    return order ? { data: masterDetail(order) } : isUnknown;
  },
  'app.ordering.order.queryChildOrderInfo'({ orderId }: { orderId: string }, call) {
    const order = orderIn({ orderId }, call);
    // An unknown order gives an empty list here, not a refusal.
    const children = order ? relatedTo(order) : [];
    return { data: children.map(({ id }) => ({ orderId: id, orderIdStr: id })) satisfies ChildOrder[] };
  },
  'app.ordering.order.cancelOrder'({ userPin, orderId, shopId }: OrderCancellation, call) {
    const order = orderIn({ orderId, pin: userPin, shopId }, call);
    // `cancelOrder` hands back the text of a refusal, so an empty result means that it went
    // through.
    const refusal = order ? cancelOrder(order.id) : '没有找到该订单';
    return refusal ? refused(refusal) : { data: true };
  },
  'app.ordering.order.submitEditInfo': enterNumbers,
  'app.ordering.order.getOrderTagList': () => ({
    data: { orderTagList: orderTags.map(({ tagCode, tagName }): OrderTag => ({ tagCode, tagName })) },
  }),
  'app.ordering.order.checkDegradation': () => ({ data: { checkDegradation: false } }),
};
