/*
 * Sends requests whose values a page could have altered straight to the gateway's functions and
 * checks which are taken and which refused. Small builders fill in a request from the demo data
 * and leave open the value that a case varies; one table pairs them with the expected verdict.
 * Nothing passes through `createGateway`, so signatures and logins play no part in a refusal.
 */
import { beforeEach, expect, it } from 'vitest';
import { allContracts, standingOf } from '../comfort/data/contracts';
import { allBatches } from '../comfort/data/serviceBatches';
import { allOrders } from '../order/data/orders';
import { allGoods } from '../product/data/goods';
import { functions } from './functions';
import { openStore } from './store';

beforeEach(() => openStore());

const [goods] = allGoods();
const line = { outSkuId: goods?.skuId, skuName: 'washer', transferType: 2, qtyAvailable: 5000 };
/**
 * The line claims 5000 pieces in `qtyAvailable`, so 4999 stays below the claim; the table still
 * expects a refusal, so the claim must not decide.
 */
const move = (applyQty: unknown, whid = 1001) => ({ whid, stkMoveDetailInsDtsDTOList: [{ ...line, applyQty }] });
const deposit = (totalAmount: string) => ({ customerPin: 'su_wan', totalAmount, productList: [{ skuCode: '1' }] });
const services = (...quantities: unknown[]) => {
  const contract = allContracts().find((one) => one.userPin === 'su_wan' && standingOf(one).services.length > 1);
  const [service] = contract ? standingOf(contract).services : [];
  return {
    externalOrderCode: contract?.code,
    customerPin: 'su_wan',
    invoice: {},
    skuList: quantities.map((skuQuantity) => ({ skuCode: service?.skuId, skuQuantity })),
  };
};
const quickService = (quantity: number) => {
  const batchCode = allBatches().find(({ shopId }) => shopId === 1001)?.code;
  return { batchCode, serviceProductItemDTOList: [{ productCode: 'QS1001', quantity }] };
};
const unpaidElsewhere = () => {
  const order = allOrders().find(({ state, shopId }) => state === 1 && shopId === 1002);
  // An undefined id could be refused too, and the case would then pass without testing the store.
  if (!order) throw new Error('no unpaid order');
  return { orderId: order.id, userPin: order.userPin };
};

// Requests are functions so that they are built after `beforeEach` has opened the store, not while
// the table is read.
it.each<[string, string, () => object, boolean]>([
  ['a transfer of one piece', 'stkMove.saveStkMoveItems', () => move(1), true],
  ['more than there is', 'stkMove.saveStkMoveItems', () => move(4999), false],
  ['a part of a piece', 'stkMove.saveStkMoveItems', () => move(0.3), false],
  ["another store's goods", 'stkMove.saveStkMoveItems', () => move(1, 1002), false],
  ['a deposit', 'dailyDeposite.saveDeposit', () => deposit('19.9'), true],
  ['endless money', 'dailyDeposite.saveDeposit', () => deposit('Infinity'), false],
  ['a tenth of a cent', 'dailyDeposite.saveDeposit', () => deposit('0.001'), false],
  ['a service', 'xhOrder.save', () => services(1), true],
  ['a service less than none', 'xhOrder.save', () => services(-1), false],
  ['a service twice', 'xhOrder.save', () => services(1, 1), false],
  ['a service in a quick sale', 'sch.serviceProduct.add', () => quickService(2), true],
  ['half a service in a quick sale', 'sch.serviceProduct.add', () => quickService(0.5), false],
  ["another store's order", 'ordering.order.cancelOrder', unpaidElsewhere, false],
])('decides by itself about %s', async (_, name, request, isTaken) => {
  const call = { functionId: '', pin: 'lin_xia', tenant: 'F0', language: 'zh_CN' };
  const answer = await functions[`app.${name}`]?.(request(), call);
  // Only an explicit `success: false` is a refusal, since handlers may leave the field out. A
  // misspelt function name gives undefined, on which this line throws instead of passing as
  // refused.
  expect((answer as { success?: boolean }).success !== false, JSON.stringify(answer)).toBe(isTaken);
});
