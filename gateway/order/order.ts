/*
 * Answers the gateway's calls about master orders: searching, showing, editing and cancelling
 * them. Calls that name an order look it up through orderIn, which hides orders of other tenants,
 * and only then go on to the functions that change or show it. Refusals from those functions come
 * back as texts and are wrapped into an answer here.
 */
import dayjs from 'dayjs';
import { editTypeEnum } from '#/features/order/enums';
import type { ShippingEdit } from '#/features/order/model/orderDeliveryService';
import type { MasterDetailQuery, OrderCancellation } from '#/features/order/model/orderService';
import type { ChildOrder, OrderTag } from '#/features/order/orderRecords';
import { OrderDetailQuerySceneEnum } from '#/shell/enums';
import { refused } from '../cart/cartAdd';
import type { Answer, Call, GatewayFunctions } from '../core/types';
import { storeOf } from '../session/storeOf';
import { orders } from './data/orderBook';
import { moveDelivery } from './data/orderDeliveries';
import { lastOpened } from './data/orderPhotos';
import type { Order } from './data/orderRecords';
import { cancelOrder, orderById, relatedTo } from './data/orders';
import { masterDetail } from './orderDetail';
import { orderTags, searchOrders } from './orderSearch';
import { claimOrder, innerOrder } from './rapidDelivery';
import { ordersOfCustomer } from './warranty';

/**
 * The same answer for an order that doesn't exist and for one that belongs to somebody else.
 */
const isUnknown = refused('没有找到该订单');

/** The order that a request names: the customer and the store have to be the right ones where they are given. */
export function orderIn(
  { orderId, pin, shopId }: Pick<MasterDetailQuery, 'orderId' | 'pin' | 'shopId'>,
  call: Call,
): Order | undefined {
  const order = orderById(orderId);
  // The tenant has to match in any case; customer and store count only when the request names
  // them. Shop numbers are compared as text, since a request may send either form.
  const isMeant =
    order?.tenant === call.tenant &&
    (!pin || pin === order.userPin) &&
    (!shopId || String(shopId) === String(order.shopId));
  return isMeant ? order : undefined;
}

/** Another day for the delivery, or for leaving the factory. */
function changeDay(order: Order, { shipDateDomain, calendarDomain }: ShippingEdit): Answer {
  // A shipping date goes before a calendar day. The time range is passed on from the calendar
  // alone.
  const day = shipDateDomain ? dayjs(shipDateDomain.shipDate).format('YYYY-MM-DD') : calendarDomain?.dateStr;
  const refusal = day ? moveDelivery(order, day, calendarDomain?.timeRange) : '请选择配送时间';
  return refusal ? refused(refusal) : { data: true };
}

/** A line that the request leaves out keeps its numbers. */
function editOrder(edit: ShippingEdit, call: Call): Answer {
  const { orderId, pin, editType, skuItems = [] } = edit;
  const order = orderIn({ orderId, pin }, call);
  if (!order) return isUnknown;
  // Only the two subsidy types go on to the numbers below; a claim is handled here and anything
  // else is taken as a change of day.
  if (editType === editTypeEnum.SOP_CLAIM) return claimOrder(order, call);
  if (editType !== editTypeEnum.SHANTOU_SUBSIDY_SN && editType !== editTypeEnum.BEIJING_SUBSIDY_SN)
    return changeDay(order, edit);
  // Lines are matched by uuid, as one SKU can stand on several. Missing numbers leave the old
  // ones, but an empty list replaces them.
  const lines = order.lines.map((line) => {
    const { sns, externalSns } = skuItems.find(({ skuUuid }) => skuUuid === line.uuid) ?? {};
    return { ...line, sns: sns ?? line.sns, externalSns: externalSns ?? line.externalSns };
  });
  orders.keep({ ...order, lines });
  return { data: true };
}

/** Master orders: found, shown, cancelled. */
export const orderFunctions: GatewayFunctions = {
  'app.ordering.order.queryOrderForPage': (query, call) =>
    query.customerPin ? ordersOfCustomer(query, call) : searchOrders(query, call),
  'app.ordering.order.queryOrderDetail'(query: MasterDetailQuery, call) {
    // The store is checked only when the order is opened from the shop; other scenes ignore the
    // shopId that they send.
    const isOfShop = Number(query.queryScene) === OrderDetailQuerySceneEnum.SHOP;
    const order = orderIn({ ...query, shopId: isOfShop ? query.shopId : undefined }, call);
    if (!order) return isUnknown;
    // Noted after the check, so that a refused request doesn't replace the order that this user
    // opened last.
    lastOpened.set(call.pin ?? '', order.id);
    const isOfChannel = Number(query.queryScene) === OrderDetailQuerySceneEnum.SOP;
    // For the channel, the fields of innerOrder come last and win over those of the same name.
    return { data: { ...masterDetail(order), ...(isOfChannel && innerOrder(order)) } };
  },
  'app.ordering.order.queryChildOrderInfo'({ orderId }: { orderId: string }, call) {
    const order = orderIn({ orderId }, call);
    // An unknown order gives an empty list here, not a refusal.
    const children = order ? relatedTo(order) : [];
    return { data: children.map(({ id }) => ({ orderId: id, orderIdStr: id })) satisfies ChildOrder[] };
  },
  'app.ordering.order.cancelOrder'({ userPin, orderId, shopId }: OrderCancellation, call) {
    const order = orderIn({ orderId, pin: userPin, shopId }, call);
    if (!order) return isUnknown;
    // When the call has no store, the order's own is taken and the comparison below holds.
    const { id = order.shopId } = storeOf(call) ?? {};
    const refusal = id === order.shopId ? cancelOrder(order.id) : '只能取消本店的订单';
    return refusal ? refused(refusal) : { data: true };
  },
  'app.ordering.order.submitEditInfo': editOrder,
  'app.ordering.order.getOrderTagList': () => ({
    data: { orderTagList: orderTags.map(({ tagCode, tagName }): OrderTag => ({ tagCode, tagName })) },
  }),
  'app.ordering.order.checkDegradation': () => ({ data: { checkDegradation: false } }),
};
