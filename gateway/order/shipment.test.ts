/*
 * Plays the counter through the same function table that answers the app, then looks at the stored
 * orders to see what changed. The tests pick their orders from the store's data by state, shop and
 * kind of goods, so that data must hold a match for each search. Refunds and courier arrangements
 * are made directly on the order data.
 */
import { beforeEach, expect, it } from 'vitest';
import type { PrintReceiptInfo } from '#/features/order/orderRecords';
import type { PickupCode } from '#/features/order/rapid/rapidRecords';
import type { PickupAnswer, PickupItem } from '#/features/order/shipment/shipmentRecords';
import { functions } from '../core/functions';
import { openStore } from '../core/store';
import { orders } from './data/orderBook';
import { arrangeDelivery, cancelArrangement } from './data/orderDeliveries';
import type { Order } from './data/orderRecords';
import { allOrders, isCancelled, orderById, refundOrder } from './data/orders';
import { checkedAs, pickupCodeOf } from './shipmentRows';

// Tests change orders that later ones expect to find still waiting, so each begins with a newly
// opened store.
beforeEach(() => openStore());

/**
 * Returns only the data of an answer, so a refusal shows up as undefined. An unknown functionId
 * throws here, because there is no answer to read from.
 */
async function ask<T>(functionId: string, params: object): Promise<T> {
  const call = { functionId, pin: 'lin_xia', tenant: 'F0', language: 'zh_CN' };
  const answer = await functions[functionId]?.(params, call);
  return (answer as { data: T }).data;
}
const find = (orderIdOrGoodsCode: string) =>
  ask<PickupAnswer>('app.verify.getByOrderIdOrGoodCode', { orderIdOrGoodsCode });

/**
 * Makes up a code of the kind that faultOf reads: an item 55 of type 2 gets { serNo: 'N55' },
 * while type 0 needs no code.
 */
const codeFor = ({ templetType, skuId }: PickupItem) =>
  templetType === 0 ? { skuId } : { [templetType === 1 ? 'protoNo' : 'serNo']: `N${skuId}` };

// Each row gives the number of lines, the state before and the state expected once everything is
// out.
it.each([
  ['a courier', 1, 7, 9],
  ['the customer', 3, 33, 34],
])('hands an instant delivery to %s by any of its %i codes', async (_, count, before, after) => {
  // The number of lines equals the number of codes here, since bagsOf makes one per line up to
  // three.
  const order = allOrders().find(
    ({ channelNo, state, lines }) => channelNo && state === before && lines.length === count,
  ) as Order;
  const bags = await ask<PickupCode[]>('app.ordering.order.getOrderExtraInfo', { orderId: order.id });
  expect(bags).toHaveLength(count);
  const receipt = await ask<PrintReceiptInfo>('app.receipt.receiptInfo', { orderId: order.id });
  for (const code of [receipt.goodsCode, ...bags.flatMap(({ goodsCode, orderId }) => [goodsCode, orderId])])
    expect((await find(code ?? '')).orderStocks).toMatchObject([{ orderId: order.id }]);
  // The last bag's code only finds the order. What checkOut wants is the goodsCode in the answer,
  // which belongs to the order as a whole.
  const { goodsCode: ladingCode, orderStocks } = await find(bags.at(-1)?.goodsCode ?? '');
  // One call per item, because checkOut reads just the first entry of shipItemDtos.
  for (const item of orderStocks?.[0]?.orderSubStocks ?? []) {
    const shipItemDtos = [{ skuId: item.skuId, ...codeFor(item) }];
    expect(await ask('app.verify.checkOutForCode', { ladingCode, doCode: item.orderId, shipItemDtos })).toBe(true);
  }
  expect(orderById(order.id)?.state).toBe(after);
  expect((await find(order.id)).isAllTake).toBe(true);
});

/** Waits for its customer in the store, and is checked by a code of this type. */
const waitingAs = (type: number) =>
  allOrders().find(
    ({ shopId, state, lines: [line] }) => shopId === 1001 && state === 33 && line && checkedAs(line) === type,
  ) as Order;
const handOut = (order: Order, code: object) => {
  const shipItemDtos = [{ skuId: order.lines[0]?.skuId, ...code }];
  return ask('app.verify.checkOutForCode', { ladingCode: pickupCodeOf(order), doCode: order.id, shipItemDtos });
};

it('knows the serial number that was scanned', async () => {
  const order = waitingAs(2);
  expect(await handOut(order, { serNo: 'SN7' })).toBe(true);
  expect(orderById(order.id)?.lines[0]?.sns).toEqual(['SN7']);
});

it('hands a sample out again once it was brought back', async () => {
  const first = waitingAs(1);
  // The copy shares the piece code and, through pickupCode or rootId, the pickup code; only the id
  // differs.
  const second = orders.keep({ ...first, id: 'second' });
  const code = { protoNo: first.lines[0]?.pieceCode };
  expect(await handOut(first, code)).toBe(true);
  // Refused because isUsed finds the code on the first order, until the refund below cancels that
  // one.
  expect(await handOut(second, code)).toBeUndefined();
  refundOrder(first.id);
  expect(await handOut(second, code)).toBe(true);
});

it('a refunded sample stays cancelled when its courier is called off', () => {
  const { id } = waitingAs(1);
  // Read anew each time, since changes replace the stored order and an earlier reference would
  // show old values.
  const current = () => orderById(id) as Order;
  const to = { name: '何嘉欣', phone: '61230101', address: '弥敦道 1 号' };
  arrangeDelivery(current(), { number: 'SD1', madeAt: '', day: '2999-01-01', time: '10:00-12:00', ...to });
  refundOrder(id);
  expect(cancelArrangement(current())).toBeUndefined();
  expect([isCancelled(current()), current().arrangement]).toEqual([true, undefined]);
});
