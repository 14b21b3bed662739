/*
 * Tests service batches through the gateway's function table, as a caller would: a batch is opened
 * for a customer, filled, submitted and read back. The helpers wrap the calls that several steps
 * share. The tests check above all that submitting twice doesn't settle anything twice, and that
 * staff of another store can't reach a batch.
 */
import { beforeEach, expect, it } from 'vitest';
import type { BatchDetail, CustomerBatch, SubmitOutcome } from '#/features/comfort/quick/records';
import type { ServiceOrderCheck } from '#/features/comfort/quick/serviceProductService';
import { contractByCode } from './data/contracts';
import { addressesOf } from './data/customerAddresses';
import { orderById } from './data/orders';
import { functions } from './functions';
import { openStore } from './store';

// The tests submit and alter batches, so each one calls openStore first instead of building on
// what the last one left.
beforeEach(() => openStore());

/**
 * An unknown function name gives undefined rather than an error here, so a misspelt one shows up
 * only when the result is read.
 */
async function ask<T = unknown>(name: string, params: object = {}, pin = 'lin_xia') {
  const call = { functionId: `app.sch.${name}`, pin, tenant: 'F0', language: 'zh_CN' };
  return (await functions[call.functionId]?.(params, call)) as { success?: boolean; message?: string; data: T };
}

const inService = async (pin?: string) => (await ask<CustomerBatch[]>('stagingBatch.query', {}, pin)).data;
const batchOf = async (customerPin: string) =>
  (await ask<{ batchCode: string; newFlag: boolean }>('stagingBatch.add', { customerPin })).data;
const detailOf = async (batchCode: string) => (await ask<BatchDetail>('stagingBatch.detail', { batchCode })).data;

it('settles the ticked services once, and no others', async () => {
  const { batchCode, newFlag } = await batchOf('su_wan');
  const serviceProductItemDTOList = ['QS1102', 'QS1105', 'QS1002'].map((productCode) => ({ productCode, quantity: 2 }));
  await ask('serviceProduct.add', { batchCode, serviceProductItemDTOList });
  // Flips the tick of QS1105. The expected total is therefore 2 * (2880 + 149) = 6058, for the
  // other two products alone.
  await ask('serviceProduct.update', { batchCode, productCode: 'QS1105', updateSceneEnum: 'invert' });
  const check = async () => (await ask<ServiceOrderCheck>('serviceProduct.query', { batchCode })).data;
  const shown = await check();
  // A function, because the same list is sent three times: without an address, with one, and once
  // more after it has been settled.
  const submit = () =>
    ask('serviceProduct.submit', { batchCode, serviceProductItemDTOList: shown.serviceProductItemDTOList });
  const answers = [await submit()];
  const addressId = addressesOf('su_wan')[0]?.addressId;
  await ask('stagingBatch.update', { batchCode, sceneType: 'address', addressId });
  // The two submits run one after the other, as the second must meet a batch that is already
  // settled.
  answers.push(await submit(), await submit());
  expect(newFlag).toBe(true);
  expect(shown).toMatchObject({ totalPrice: 2 * (2880 + 149), addressId: '' });
  expect(answers.map(({ success, message }) => (success === false ? message : 'done'))).toEqual([
    '请先选择收货地址',
    'done',
    '服务商品已提交，请刷新',
  ]);
  expect((await detailOf(batchCode)).provisionalOrderResDTOList).toMatchObject([
    { provisionalCartProductDTOList: [], serviceProductInfos: [{ productCode: 'QS1102' }, { productCode: 'QS1002' }] },
  ]);
});

// Each row holds the title, the customer and the expected scene: goods alone end in orders, goods
// with services in a contract.
it.each([
  ['goods', 'wen_jing', 'unrequired'],
  ['goods and services', 'jian_ning', 'submit'],
])('a batch of %s becomes orders or a contract, once', async (_, customerPin, sceneType) => {
  const { batchCode, newFlag } = await batchOf(customerPin);
  const { submitType } = await detailOf(batchCode);
  const submit = async () => (await ask<SubmitOutcome>('stagingBatch.submit', { batchCode })).data;
  const outcome = await submit();
  // newFlag is false because these customers already have an open batch, unlike su_wan above.
  expect([newFlag, submitType, outcome.sceneType]).toEqual([false, sceneType, sceneType]);
  // An equal outcome means the same order or contract codes, so the repeat has made no further
  // documents.
  expect(await submit()).toEqual(outcome);
  const [order] = (outcome.externalCodes ?? []).map(orderById);
  const made = sceneType === 'submit' ? contractByCode(outcome.contractCode) : order;
  expect(made).toMatchObject({ userPin: customerPin, shopId: 1001 });
  expect((await inService()).find((one) => one.batchCode === batchCode)?.status).toBe(3);
  // The submitted batch stays listed with status 3 but is no longer reused: the same customer now
  // gets a new one.
  expect((await batchOf(customerPin)).newFlag).toBe(true);
});

it("leaves other stores' customers alone", async () => {
  const [first] = await inService();
  // Without this check an empty list would leave batchCode undefined, and the refusal below would
  // prove nothing about other stores.
  expect(first).toBeDefined();
  expect(await inService('gu_wei')).toEqual([]);
  // Knowing the code isn't enough: deleting is refused as well, not just hidden from the list.
  expect(await ask('stagingBatch.del', { batchCode: first?.batchCode }, 'gu_wei')).toMatchObject({ success: false });
});
