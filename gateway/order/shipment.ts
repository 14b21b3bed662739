/*
 * Hands goods over the counter: a scanned code leads to its orders, one line at a time is checked
 * out, and what has left can be listed. The lookup and the checkout judge orders by the same rules
 * for obstacles and line states, so what is shown as waiting is what may leave. The lookup's
 * goodsCode has to come back as ladingCode. Only the checkout writes, replacing the stored order
 * with a changed copy.
 */
import dayjs from 'dayjs';
import type { PickupCode } from '#/features/order/rapid/rapidRecords';
import {
  orderSkuTypeEnum as ITEM,
  type PickupAnswer,
  type RecordPage,
  type RecordSearch,
  type ShipmentRequest,
  type ShippedItem,
} from '#/features/order/shipment/shipmentRecords';
import { refused } from '../cart/cartAdd';
import { pageFrom1 } from '../core/pageFrom';
import type { Answer, Call, GatewayFunctions } from '../core/types';
import { barCodeOf, goodsBySku, PICTURES } from '../product/data/goods';
import { workplaceOf } from '../session/data/workplaces';
import { orders, TIME } from './data/orderBook';
import type { Order, SoldLine } from './data/orderRecords';
import { allOrders, isCancelled, orderById } from './data/orders';
import {
  bagsOf,
  checkedAs,
  isOut,
  obstacleTo,
  pickedUp,
  pickupCodeOf,
  recordOf,
  stateOf,
  stateWhenOut,
  stockOf,
} from './shipmentRows';

const shopOf = ({ pin, tenant }: Call) => workplaceOf(pin, tenant).shopId;

function find({ orderIdOrGoodsCode: code }: { orderIdOrGoodsCode: string }, call: Call): Answer {
  const order = orderById(code);
  const isNamed = ({ goodsCode, orderId }: PickupCode) => goodsCode === code || orderId === code;
  // An order id wins; bag codes are searched only without one. Orders made together share a
  // rootId, so one code can name several: rootId 500 without a pickupCode gives 8500, and a second
  // bag 85001.
  const named = order ? [order] : allOrders().filter((one) => bagsOf(one).some(isNamed));
  const found = named.filter(({ tenant }) => tenant === call.tenant);
  const [first] = found;
  if (!first) return { data: {} satisfies PickupAnswer };
  const shopId = shopOf(call);
  const here = found.filter((one) => !obstacleTo(one, shopId));
  const types = here.flatMap((one) => pickedUp(one).map((line) => stateOf(one, line)));
  // isAllTake needs the length check because every() is true for an empty list. The first order
  // found supplies the message when none can be handed out here.
  const data: PickupAnswer = {
    goodsCode: pickupCodeOf(first),
    imagePrefix: PICTURES,
    orderStocks: here.map(stockOf),
    orderSkuTypeList: [...new Set(types)],
    isAllTake: types.length > 0 && types.every((type) => type === ITEM.verified),
    addressMsg: here.length ? '' : obstacleTo(first, shopId),
  };
  return { data };
}

/**
 * Cancelled orders are passed over, which frees the code of a returned piece for another sale.
 */
const isUsed = (code: string): boolean =>
  orders.all().some((order) => !isCancelled(order) && order.lines.some(({ handedOut }) => handedOut?.code === code));

/** Why a code doesn't belong to goods, or nothing. */
function faultOf(line: SoldLine, item: ShippedItem): string | undefined {
  const { upcCode, protoNo, serNo, clearanceCode } = item;
  const type = checkedAs(line);
  const goods = goodsBySku(line.skuId);
  // The barcode is optional for these goods; only one that differs is a fault.
  if (type === 0) return upcCode && goods && barCodeOf(goods) !== upcCode ? '条码与订单商品不符' : undefined;
  if (type === 6 && !serNo) return undefined;
  // The same precedence as in checkOut, so the code checked is the code recorded.
  const code = protoNo ?? clearanceCode ?? serNo;
  if (!code) return '请扫描商品条码';
  if (line.pieceCode && line.pieceCode !== code) return '编码与订单商品不符';
  if (line.sns?.length && !line.sns.includes(code)) return '序列号与订单登记的不一致';
  return isUsed(code) ? '此编码的商品已出库' : undefined;
}

/** Lets one line of an order leave the store. */
function checkOut({ doCode, ladingCode, shipItemDtos: [item] }: ShipmentRequest, call: Call): Answer {
  const order = orderById(doCode);
  // An unknown order, another tenant's and a wrong pickup code get the same answer. A bag's own
  // code with its extra digit doesn't pass.
  if (order?.tenant !== call.tenant || pickupCodeOf(order) !== ladingCode) return refused('没有找到该订单');
  const obstacle = obstacleTo(order, shopOf(call));
  if (obstacle) return refused(obstacle);
  const lines = pickedUp(order).filter(({ skuId }) => skuId === String(item.skuId));
  if (!lines.length) return refused('订单中没有该商品');
  const waiting = lines.filter((line) => stateOf(order, line) === ITEM.notVerified);
  if (!waiting.length)
    return refused(lines.some((line) => isOut(order, line)) ? '该商品已由同事出库' : '该商品暂不能出库');
  // Several lines can hold the same goods. With pieces A1 and A2 waiting, scanning A2 passes over
  // the first line and takes the second.
  const line = waiting.find((one) => !faultOf(one, item));
  if (!line) return refused((waiting[0] && faultOf(waiting[0], item)) ?? '编码与订单商品不符');
  const code = item.protoNo ?? item.clearanceCode ?? item.serNo;
  const handedOut = { at: dayjs().format(TIME), by: call.pin ?? '', ...(code && { code }) };
  // A serial number is noted only where the line had none; registered ones stay as they are.
  const out = { ...line, handedOut, ...(item.serNo && !line.sns?.length && { sns: [item.serNo] }) };
  // Comparing by identity works because pickedUp filters the order's lines without copying them.
  // Copies there would leave this order unchanged.
  const next: Order = { ...order, lines: order.lines.map((one) => (one === line ? out : one)) };
  // Services never cross the counter and don't hold the order back. Any other line without
  // handedOut does, so the state changes with the last piece.
  const isDone = next.lines.every((one) => one.kind === 'service' || one.handedOut);
  orders.keep(isDone ? { ...next, state: stateWhenOut(next) } : next);
  return { data: true };
}

function listRecords({ pageNo, pageSize, doNo = '' }: RecordSearch, call: Call): Answer {
  const shopId = shopOf(call);
  // A caller without a shop sees the whole tenant, and an empty doNo matches every id. Orders from
  // which nothing has left drop out in flatMap. Partly handed-out orders have an empty date, and
  // the '9' put in its place sorts them ahead of dates that start with a lower digit; the rest
  // follow newest first.
  const all = allOrders()
    .filter((order) => order.tenant === call.tenant && (!shopId || order.shopId === shopId) && order.id.includes(doNo))
    .flatMap((order) => recordOf(order) ?? [])
    .toSorted((a, b) => ((a.outDate || '9') < (b.outDate || '9') ? 1 : -1));
  const { content: records, totalPages: pages } = pageFrom1(all, pageNo, pageSize);
  return { data: { records, pages } satisfies RecordPage };
}

/** Orders are handed out at the counter, piece by piece. */
export const shipmentFunctions: GatewayFunctions = {
  'app.verify.getByOrderIdOrGoodCode': find,
  'app.verify.checkOutForCode': checkOut,
  'app.verify.getFrontCheckOutRecord': listRecords,
};
