import { beforeEach, expect, it } from 'vitest';
import type { PickupCode } from '#/features/order/rapid/rapidRecords';
import type { PrintReceiptInfo } from '#/features/order/shared/orderRecords';
import type { PickupAnswer, PickupItem } from '#/features/order/shipment/shipmentRecords';
import { functions } from '../core/functions';
import { openStore } from '../core/store';
import type { Order } from './data/orderRecords';
import { allOrders, orderById } from './data/orders';

beforeEach(() => openStore());

async function ask<T>(functionId: string, params: object): Promise<T> {
  const call = { functionId, pin: 'lin_xia', tenant: 'F0', language: 'zh_CN' };
  const answer = await functions[functionId]?.(params, call);
  return (answer as { data: T }).data;
}
const find = (orderIdOrGoodsCode: string) =>
  ask<PickupAnswer>('app.verify.getByOrderIdOrGoodCode', { orderIdOrGoodsCode });

const codeFor = ({ templetType, skuId }: PickupItem) =>
  templetType === 0 ? { skuId } : { [templetType === 1 ? 'protoNo' : 'serNo']: `N${skuId}` };

it.each([
  ['a courier', 1, 7, 9],
  ['the customer', 3, 33, 34],
])('hands an instant delivery to %s by any of its %i codes', async (_, count, before, after) => {
  const order = allOrders().find(
    ({ channelNo, state, lines }) => channelNo && state === before && lines.length === count,
  ) as Order;
  const bags = await ask<PickupCode[]>('app.ordering.order.getOrderExtraInfo', { orderId: order.id });
  expect(bags).toHaveLength(count);
  const receipt = await ask<PrintReceiptInfo>('app.receipt.receiptInfo', { orderId: order.id });
  for (const code of [receipt.goodsCode, ...bags.flatMap(({ goodsCode, orderId }) => [goodsCode, orderId])])
    expect((await find(code ?? '')).orderStocks).toMatchObject([{ orderId: order.id }]);
  const { goodsCode: ladingCode, orderStocks } = await find(bags.at(-1)?.goodsCode ?? '');
  for (const item of orderStocks?.[0]?.orderSubStocks ?? []) {
    const shipItemDtos = [{ skuId: item.skuId, ...codeFor(item) }];
    expect(await ask('app.verify.checkOutForCode', { ladingCode, doCode: item.orderId, shipItemDtos })).toBe(true);
  }
  expect(orderById(order.id)?.state).toBe(after);
  expect((await find(order.id)).isAllTake).toBe(true);
});
