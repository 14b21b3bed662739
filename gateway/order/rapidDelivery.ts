/*
 * Serves the store's instant-delivery orders in the channel's own shape: a paged list, a single
 * order, its bag codes and the claim by a member of staff. Orders are read from the shared order
 * data, pass isHere, which ties them to the caller's tenant and shop, and are then reshaped by
 * channelOrder. Claiming is the one step here that writes, by storing a copy of the order with the
 * caller's pin. Status words, merchant names and pick-by times are derived on each call and not
 * stored.
 */
import dayjs from 'dayjs';
import { masterOrderStateEnum as STATE } from '#/features/order/enums';
import { ClaimFlagEnum } from '#/features/order/rapid/rapidEnums';
import type { ChannelOrder, InnerOrder, Merchant } from '#/features/order/rapid/rapidRecords';
import type { ChannelPage, ChannelQuery, PickupCodeQuery } from '#/features/order/rapid/rapidService';
import { refused } from '../cart/cartAdd';
import { pageFrom1 } from '../core/pageFrom';
import { seal } from '../core/sealed';
import type { Answer, Call, GatewayFunctions } from '../core/types';
import { customerOf, maskedPhone } from '../customer/data/customers';
import { PICTURES } from '../product/data/goods';
import { storeById } from '../session/data/company';
import { staffByPin } from '../session/data/staff';
import { workplaceOf } from '../session/data/workplaces';
import { orders, TIME } from './data/orderBook';
import { type Order, SHIPPED } from './data/orderRecords';
import { allOrders, orderById } from './data/orders';
import { fullAddressOf } from './orderDetail';
import { bagsOf, pickupCodeOf } from './shipmentRows';

/** States of the store's own orders in the words of the channel. */
const statuses: Readonly<Record<number, number>> = {
  [STATE.PENDING_SHIPMENT]: 25,
  [STATE.PENDING_PICKUP]: 25,
  [SHIPPED]: 30,
  [STATE.PENDING_RECEIPT]: 30,
  [STATE.COMPLETED]: 40,
  [STATE.SELF_PICKED]: 50,
  [STATE.CANCELLED]: 90,
  [STATE.CANCELLING]: -1,
};

/** The store sells under two names. */
function merchantsOf(shopId: number | undefined): Merchant[] {
  const name = storeById(shopId ?? 0)?.name;
  // A store without a name has no merchants, so merchantOf gives undefined for its orders and
  // callers have to allow for that.
  if (!name) return [];
  // The id is the shop number with a digit appended: shop 1001 gives 10011 and 10012.
  return [
    { channelMerchantId: `${shopId}1`, channelMerchantName: name },
    { channelMerchantId: `${shopId}2`, channelMerchantName: `${name}（24 小时）` },
  ];
}
/**
 * Parity of the order id picks the name, so an order keeps its merchant from call to call: id 1004
 * takes the first, 1005 the second. An id that isn't a number gives undefined.
 */
const merchantOf = ({ id, shopId }: Order) => merchantsOf(shopId)[Number(id) % 2];

/**
 * An empty staffPin counts as unclaimed. claimOrder and the claimFlag in channelOrder both rely on
 * this test, so the flag shown and the claim accepted stay in step.
 */
export const isClaimable = ({ staffPin, state }: Order) =>
  !staffPin && (state === STATE.PENDING_SHIPMENT || state === STATE.PENDING_PICKUP);

/**
 * Taken once when the module loads, so an order's pick-by time stays put between calls instead of
 * moving along with the clock.
 */
const began = Date.now();
/** Minutes since the start by which orders are to be picked: one in a hurry, one late, two with time. */
const PICK_BY = [12, 95, -3, 40];

function channelOrder(order: Order): ChannelOrder {
  const { id, userPin, address, lines, state, channelNo = '', createTime, toPay, invoice = {} } = order;
  // With an unknown customer both stay empty, and the phone is then not sealed.
  const { name = '', phone = '' } = customerOf(userPin) ?? {};
  // The remainder chooses the entry: id 1006 % 4 is 2, so the order was due 3 minutes before the
  // start; id 1005 gets 95 minutes. The fallback covers ids that aren't numbers.
  const pickBy = dayjs(began).add(PICK_BY[Number(id) % PICK_BY.length] ?? 0, 'minute');
  // One bag means the order isn't split. Further bags become child orders, without the first,
  // whose id is the order's own: three lines of order 1006 give the children 10061 and 10062.
  const bags = bagsOf(order);
  // Delivery type and expected end appear only with an address, since spreading undefined adds no
  // fields. For id 1007 the type is immediate, orderNum is 07 + 1 = 8, and the end lies 45 minutes
  // after the pick-by time.
  return {
    channelOrderId: channelNo,
    innerOrderId: id,
    noSplitFlag: bags.length < 2,
    customName: name,
    customerName: name,
    customerPhone: maskedPhone(phone),
    customerPhomeEncry: phone ? seal('contact', phone) : '',
    customerAddress: fullAddressOf(address),
    orderStatus: statuses[state],
    nationalSubsidyFlag: Number(id) % 3 === 0,
    channelMerchantName: merchantOf(order)?.channelMerchantName,
    recommendDeliveryTime: pickBy.format(TIME),
    orderNum: Number(id.slice(-2)) + 1,
    ...(address && {
      deliveryType: Number(id) % 2 ? 'rapidDeliveryImmediate' : 'rapidDeliveryScheduled',
      expectDeliveryEndTime: pickBy.add(45, 'minute').format('MM-DD HH:mm'),
    }),
    skuItem: lines.map((line) => ({
      channelSkuId: `9${line.skuId}`,
      shopSkuId: line.skuId,
      skuImageUrl: line.picture && PICTURES + line.picture,
      skuName: line.name,
      skuSpec: line.name.split(' ').at(-1),
      price: line.price,
      num: line.num,
    })),
    totalItemCount: lines.reduce((sum, { num }) => sum + num, 0),
    invoiceInfo: { invoiceType: 0, invoiceTitle: invoice.invoicePersonalName },
    orderCreateTime: createTime,
    actualPayAmount: toPay,
    childOrderInfo: bags.slice(1).map(({ orderId }) => ({ orderId })),
    claimFlag: isClaimable(order) ? ClaimFlagEnum.CAN_CLAIM : ClaimFlagEnum.CLAIMED,
    pickupCodeFlag: true,
  };
}

/**
 * Accepts undefined so that lookups can be passed straight in, and narrows the type for the code
 * behind it. Orders without a channelNo are turned away even in the right shop.
 */
const isHere = (order: Order | undefined, call: Call): order is Order =>
  order?.channelNo !== undefined &&
  order.tenant === call.tenant &&
  order.shopId === workplaceOf(call.pin, call.tenant).shopId;

/**
 * Shared by orders that don't exist and those of another shop, so the answer doesn't tell the two
 * apart.
 */
const isUnknown = refused('没有找到该订单');

function listOrders({ page, size, orderStatus, channelMerchantId, orderNo }: ChannelQuery, call: Call): Answer {
  const wanted = orderStatus?.map(Number);
  // A filter left out lets everything pass. Status 25 finds orders pending shipment as well as
  // pickup, because statuses maps both to it; a state without an entry counts as 0. Part of either
  // number is enough for orderNo.
  const found = allOrders().filter(
    (order) =>
      isHere(order, call) &&
      (!wanted?.length || wanted.includes(statuses[order.state] ?? 0)) &&
      (!channelMerchantId || merchantOf(order)?.channelMerchantId === String(channelMerchantId)) &&
      (!orderNo || [order.id, order.channelNo].some((number) => number?.includes(orderNo))),
  );
  const { content, totalPages } = pageFrom1(found, page, size);
  return { data: { content: content.map(channelOrder), totalPages } satisfies ChannelPage };
}

/** What the store's own order says beside the rest when it came through the channel. */
export function innerOrder(order: Order): Partial<InnerOrder> {
  const { channelNo, lines, staffPin, state, remark } = order;
  // Ordinary orders add no fields, so the result can be merged into any order.
  if (!channelNo) return {};
  return {
    externalOrderId: channelNo,
    orderLabel: '速送',
    totalItemCount: lines.reduce((sum, { num }) => sum + num, 0),
    orderCancelTime: state === STATE.CANCELLED ? order.payTime : null,
    remarks: remark,
    goodsCode: pickupCodeOf(order),
    shopPin: staffPin || null,
    invoiceTitle: 0,
  };
}

/** The sale counts for whoever comes first; whoever has it already is told so once more. */
export function claimOrder(order: Order, call: Call): Answer {
  if (!isHere(order, call)) return isUnknown;
  const { staffPin } = order;
  // Has to come before the next two checks, which would refuse the holder's own repeated claim.
  // Nothing is written again.
  if (staffPin && staffPin === call.pin) return { data: true };
  if (staffPin) return refused(`该订单已由${staffByPin(staffPin)?.name ?? '同事'}认领`);
  if (!isClaimable(order)) return refused('该订单已不能认领');
  // Nothing is awaited between the checks and this write, so no other claim can slip in between.
  // The caller has to pass a freshly read order, as the whole record is replaced.
  orders.keep({ ...order, staffPin: call.pin ?? '' });
  return { data: true };
}

/** Orders that customers place with the store through the instant-delivery channel. */
export const rapidDeliveryFunctions: GatewayFunctions = {
  'app.ordering.takeOut.getStaffMerchants': (_, call) => ({
    data: merchantsOf(workplaceOf(call.pin, call.tenant).shopId),
  }),
  'app.ordering.takeOut.queryOrderForPage': listOrders,
  'app.ordering.takeOut.queryOrderDetail'({ channelOrderId }: { channelOrderId: string }, call) {
    // Looks up by the channel's number, whereas getOrderExtraInfo below takes the store's own
    // order id.
    const order = allOrders().find(({ channelNo }) => channelNo === String(channelOrderId));
    return isHere(order, call) ? { data: channelOrder(order) } : isUnknown;
  },
  'app.ordering.order.getOrderExtraInfo'({ orderId }: PickupCodeQuery, call) {
    const order = orderById(orderId);
    return isHere(order, call) ? { data: bagsOf(order) } : isUnknown;
  },
};
