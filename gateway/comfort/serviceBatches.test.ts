/*
 * Tests quick sales through the gateway functions, from a customer's batch to its orders or
 * contract. The helpers call the functions as a member of staff and unwrap the data; the tests
 * then follow services, quotations, approvals, addresses and prices from one step to the next.
 * Steps build on each other within a test, since the batch keeps what was added, ticked and
 * settled before.
 */
import { beforeEach, expect, it } from 'vitest';
import type { FoundProduct } from '#/features/cart/quick/quickCartService';
import type { Settlement } from '#/features/checkout/settlementRecords';
import type { ContractDetail } from '#/features/comfort/contracts/contractRecords';
import type { BatchDetail, CustomerBatch, SubmitOutcome } from '#/features/comfort/quick/serviceBatchRecords';
import type { ServiceOrderCheck } from '#/features/comfort/quick/serviceProductService';
import { quotationStateEnum as STATE } from '#/features/order/rules/quotationStates';
import { flowId } from '../approvals/data/approvalRecords';
import { cartOf } from '../cart/data/carts';
import { purseOf } from '../checkout/data/settlePurse';
import { notesOf } from '../checkout/orderOfCheckout';
import { cents } from '../core/amounts';
import { functions } from '../core/functions';
import { openStore } from '../core/store';
import type { Answer } from '../core/types';
import { addressesOf } from '../customer/data/customerAddresses';
import { allQuotations, quotationByCode } from '../order/data/orderQuotations';
import { orderById } from '../order/data/orders';
import { goodsBySku } from '../product/data/goods';
import { servicesOf } from '../product/data/goodsServices';
import { confirmContract, contractByCode } from './data/contracts';

// Opens the store before each test, because the tests submit, cancel and delete the batches they
// find.
beforeEach(() => openStore());

/**
 * Calls a function by its full name, as lin_xia unless another pin is given. A name that isn't
 * registered gives undefined, so reading data from it fails the test.
 */
async function askFor<T = unknown>(functionId: string, params: object, pin = 'lin_xia') {
  const call = { functionId, pin, tenant: 'F0', language: 'zh_CN' };
  return (await functions[functionId]?.(params, call)) as { success?: boolean; message?: string; data: T };
}
const ask = <T = unknown>(name: string, params: object = {}, pin?: string) => askFor<T>(`app.sch.${name}`, params, pin);

const inService = async (pin?: string) => (await ask<CustomerBatch[]>('stagingBatch.query', {}, pin)).data;
const batchOf = async (customerPin: string) =>
  (await ask<{ batchCode: string; newFlag: boolean }>('stagingBatch.add', { customerPin })).data;
const detailOf = async (batchCode: string) => (await ask<BatchDetail>('stagingBatch.detail', { batchCode })).data;

it('settles the ticked services once, and no others', async () => {
  const { batchCode, newFlag } = await batchOf('su_wan');
  // Two units of each service, so the expected sum shows that quantities count.
  const serviceProductItemDTOList = ['QS1102', 'QS1105', 'QS1002'].map((productCode) => ({ productCode, quantity: 2 }));
  await ask('serviceProduct.add', { batchCode, serviceProductItemDTOList });
  // Flips the tick, which takes QS1105 out of the settlement but not out of the batch.
  await ask('serviceProduct.update', { batchCode, productCode: 'QS1105', updateSceneEnum: 'invert' });
  const check = async () => (await ask<ServiceOrderCheck>('serviceProduct.query', { batchCode })).data;
  // Read once and sent with all three submissions, the way a page would that hasn't been
  // refreshed.
  const shown = await check();
  const submit = () =>
    ask('serviceProduct.submit', { batchCode, serviceProductItemDTOList: shown.serviceProductItemDTOList });
  // No address is known yet, neither in the batch nor in the quick cart, so this submission must
  // fail and leave the services ticked.
  const answers = [await submit()];
  const addressId = addressesOf('su_wan')[0]?.addressId;
  await ask('stagingBatch.update', { batchCode, sceneType: 'address', addressId });
  // The first of these settles the services. The second finds nothing ticked any more and is
  // refused before the lists are compared.
  answers.push(await submit(), await submit());
  expect(newFlag).toBe(true);
  // Two of QS1102 and two of QS1002 come to 2 × 3029 = 6058; the unticked QS1105 adds nothing.
  expect(shown).toMatchObject({ totalPrice: 2 * (2880 + 149), addressId: '' });
  // Answers that succeed carry data but no success field, so only an explicit false counts as a
  // refusal.
  expect(answers.map(({ success, message }) => (success === false ? message : 'done'))).toEqual([
    '请先选择收货地址',
    'done',
    '服务商品已提交，请刷新',
  ]);
  // Services settled without goods form an entry with an empty product list, and QS1105 isn't in
  // it.
  expect((await detailOf(batchCode)).provisionalOrderResDTOList).toMatchObject([
    { provisionalCartProductDTOList: [], serviceProductInfos: [{ productCode: 'QS1102' }, { productCode: 'QS1002' }] },
  ]);
});

it.each([
  ['goods', 'wen_jing', 'unrequired'],
  ['goods and services', 'jian_ning', 'submit'],
])('a batch of %s becomes orders or a contract, once', async (_, customerPin, sceneType) => {
  const { batchCode, newFlag } = await batchOf(customerPin);
  // Read before submitting, to show that the detail announces the same scene the submission then
  // leads to.
  const { submitType } = await detailOf(batchCode);
  const submit = async () => (await ask<SubmitOutcome>('stagingBatch.submit', { batchCode })).data;
  const outcome = await submit();
  expect([newFlag, submitType, outcome.sceneType]).toEqual([false, sceneType, sceneType]);
  // The second submission gets the outcome kept with the batch instead of making orders or a
  // contract again.
  expect(await submit()).toEqual(outcome);
  const [order] = (outcome.externalCodes ?? []).map(orderById);
  // Goods alone lead to order ids in externalCodes; with services there is a contract code
  // instead.
  const made = sceneType === 'submit' ? contractByCode(outcome.contractCode) : order;
  expect(made).toMatchObject({ userPin: customerPin, shopId: 1001 });
  // A submitted batch stays in the list of the staff member, with its new status.
  expect((await inService()).find((one) => one.batchCode === batchCode)?.status).toBe(3);
  // Once submitted, the batch no longer holds the customer, so adding them again begins a new one.
  expect((await batchOf(customerPin)).newFlag).toBe(true);
});

/**
 * Finds the customer's first quotation from a quick sale, or an empty string if there is none.
 */
const quotationOf = (customerPin: string) =>
  allQuotations().find(({ userPin, settleType }) => userPin === customerPin && settleType === 13)?.code ?? '';
/**
 * Returns a function that takes a quotation's code, just like cancel, so the table below can hold
 * either. Opinion 0 approves and 1 refuses.
 */
const decide = (opinion: number) => (document: string) =>
  askFor('app.workFlow.flowPassOrReject', { instanceId: flowId({ shopId: 1001, document }), opinion }, 'zhou_yuan');
/**
 * The parameter is called orderId, but the tests pass the code of a quotation.
 */
const cancel = (orderId: string) => askFor('app.ordering.provisOrder.cancel', { orderId });

it.each([
  ['approved', decide(0), undefined, STATE.SUBMITTED],
  ['refused', decide(1), '合同已取消', STATE.SUBMISSION_FAILED],
  ['cancelled', cancel, '合同已取消', STATE.CANCELLED],
])('customers agree to no price before it is approved: one that is %s', async (_, settle, refusal, state) => {
  const customerPin = 'ye_zhiqiu';
  const { batchCode } = await batchOf(customerPin);
  // Serves both calls: settling compares product and quantity with what is ticked, so the same
  // list must be sent again. The service is also what makes the batch need a contract; without one
  // the scene would be unrequired.
  const services = { batchCode, serviceProductItemDTOList: [{ productCode: 'QS1001', quantity: 1 }] };
  await ask('serviceProduct.add', services);
  await ask('serviceProduct.submit', services);
  const { sceneType, contractCode } = (await ask<SubmitOutcome>('stagingBatch.submit', { batchCode })).data;
  const confirm = () => confirmContract(contractCode, customerPin);
  // With a quotation still in approval the scene is save: the contract exists already, but the
  // customer can't confirm it.
  expect([sceneType, confirm()]).toEqual(['save', '合同价格尚未获批，暂不能确认']);
  const code = quotationOf(customerPin);
  await settle(code);
  // confirm() runs before the state is read, so for the approved quotation this is the state after
  // the customer has agreed.
  expect([confirm(), quotationByCode(code)?.state]).toEqual([refusal, state]);
});

it('a deleted quotation takes its services along, and leaves the address open', async () => {
  const { batchCode } = await batchOf('jian_ning');
  const code = quotationOf('jian_ning');
  await cancel(code);
  await askFor('app.ordering.provisOrder.delete', { orderId: code });
  // papersOf drops an entry whose quotation is gone, with the services in it. With no services
  // left, no contract is required.
  expect(await detailOf(batchCode)).toMatchObject({ submitType: 'unrequired', provisionalOrderResDTOList: [] });
  // The customer's second address passes because the batch has no entries left that would tie it
  // to the first.
  expect(await ask('stagingBatch.check', { batchCode, ...addressesOf('jian_ning')[1] })).toEqual({ data: true });
});

it('a deleted quick sale leaves no quotation open', async () => {
  const { batchCode } = await batchOf('jian_ning');
  const code = quotationOf('jian_ning');
  await ask('stagingBatch.del', { batchCode });
  // The quotation outlives the batch and can still be found, but as cancelled.
  expect(quotationByCode(code)?.state).toBe(STATE.CANCELLED);
});

it('leaves customers of other stores and of colleagues alone', async () => {
  const [first] = await inService();
  // Without this check the loop below could pass for the wrong reason: an undefined batch code is
  // refused, too.
  expect(first).toBeDefined();
  expect(await inService('gu_wei')).toEqual([]);
  // A refusal may come from withBatch, for another store, or from the deletion itself, which
  // compares the staff member.
  for (const pin of ['gu_wei', 'zhou_yuan'])
    expect(await ask('stagingBatch.del', { batchCode: first?.batchCode }, pin)).toMatchObject({ success: false });
});

it('what the customer of a quick sale has agreed to pay is what the contract and its order come to', async () => {
  const userPin = 'su_wan';
  const { batchCode } = await batchOf(userPin);
  const [addressVO] = addressesOf(userPin);
  const askCart = async (name: string, params: object) => {
    const call = { functionId: '', pin: 'lin_xia', tenant: 'F0', language: 'zh_CN' };
    return (await functions[`app.cart.${name}`]?.({ userPin, shopId: 1001, ...params }, call)) as Answer;
  };
  const callCart = async <T = unknown>(name: string, params: object) => (await askCart(name, params)).data as T;
  const found = await callCart<{ content: FoundProduct[] }>('quick.getProductSelectList', { size: 300 });
  // Takes single products above 2000 that can be sold; suits are left out. The first will be
  // bargained down, the second keeps its price and gets a warranty.
  const dear = found.content.filter(
    ({ marketable, price, virtualSuit }) => marketable && !virtualSuit && Number(price) > 2000,
  );
  const second = goodsBySku(String(dear[1]?.skuId));
  const warranty = second && servicesOf(second)[0]?.fds?.[0];
  const relationSkus = [{ skuId: warranty?.bs, itemType: 5, num: 1 }];
  // For the first product at is 0, so nothing is spread into it; only the second one carries
  // relationSkus.
  const skuItems = dear
    .slice(0, 2)
    .map(({ skuId }, at) => ({ baseSkuItem: { skuId, itemType: 1, num: 1, ...(at && { relationSkus }) } }));
  const { id } = await callCart<{ id: string }>('quick.getAddCartItem', { cartType: 13, skuItems });
  // Rounded up, so the price never falls below 95 percent: 2999 gives 2849.05 and becomes 2850.
  const bargained = Math.ceil(Number(dear[0]?.price) * 0.95);
  await callCart('quick.changeCartPrice', { cartType: 13, skuPrimaryId: id, price: bargained });
  await ask('serviceProduct.add', { batchCode, serviceProductItemDTOList: [{ productCode: 'QS1001', quantity: 1 }] });
  const settle = (settleType: number) => callCart<Settlement>('settle.getOrderCheck', { settleType, addressVO });
  await settle(13);
  await callCart('settle.submitVariousMatesDiscount', {
    settleType: 13,
    selectedActInfoList: [{ activityId: '71001' }],
  });
  const discountInfoList = [{ discountId: '910000103' }];
  await callCart('settle.getChangeCoupon', { settleType: 13, discountType: 1, discountInfoList });
  // Settles again after the activity and the coupon were chosen, because the total to compare and
  // the settleId to submit must include both.
  const { settleId, totalPayPrice } = await settle(13);
  const agreed = Number(totalPayPrice);
  expect(agreed).toBe(bargained + Number(dear[1]?.price) + Number(warranty?.p) + 129 - 30 - 100);
  const remarks = '电梯小，需走楼梯';
  const order = { settleType: 13, settleId, addressId: addressVO?.addressId, invoiceDTO: {}, remarks };
  await callCart('settle.submitOrder', order);
  // The address of the submitted quotation stays with the quick cart, where destinationOf looks
  // while the batch has none of its own.
  expect(await callCart('quick.getCartInfo', { cartType: 13 })).toMatchObject({ addressId: addressVO?.addressId });
  const { contractCode } = (await ask<SubmitOutcome>('stagingBatch.submit', { batchCode })).data;
  const contract = (await ask<ContractDetail>('contract.detail', { contractCode })).data;
  // Loads the contract's goods into the cart of type 12, which the next lines read and settle.
  await callCart('getCartInfo', { cartType: 12, externalOrderCode: contractCode });
  const oldSkuId = cartOf({ userPin, cartType: 12 })?.lines[1]?.id;
  // skuItems[1] is the product that already has its warranty in the contract, so swapping it in is
  // refused.
  expect(await askCart('changeCartSku', { cartType: 12, oldSkuId, skuItem: skuItems[1] })).toMatchObject({
    message: '合同已包含该服务，无需重复添加',
  });
  const ordered = await settle(12);
  const services = Number(contract.pendingOrderServiceSkuPrice);
  // The contract's quote, and its goods and services added up, must both equal what the customer
  // agreed to in the quick sale.
  expect([contract.quotePrice, cents(Number(ordered.totalPayPrice) + services)]).toEqual([agreed, agreed]);
  expect(notesOf({ externalOrderCode: contract.code }, []).remark).toBe(remarks);

  // Looks into the purse at each call, since the coupon is expected to leave and come back.
  const hasCoupon = () => purseOf(userPin).some(({ id }) => id === '910000103');
  // The agreed price holds it.
  expect(hasCoupon()).toBe(false);
  const { pendingOrderSkuList, pendingOrderServiceSkuList } = contract;
  // The goods are list 0 and get type 1, the services are list 1 and get type 2. Products and
  // quantities stay as they were.
  const contractProductChangeList = [pendingOrderSkuList, pendingOrderServiceSkuList].flatMap((lines = [], at) =>
    lines.map(({ skuCode: productCode, quantity }) => ({ productCode, productTypeCode: at + 1, quantity })),
  );
  await ask('contract.update.submit', { code: contractCode, operationType: 6, contractProductChangeList });
  // Changing the contract gives up the agreed price, and the coupon returns to the purse.
  expect(hasCoupon()).toBe(true);
  // Uses the settleId from before the change, which must no longer be accepted.
  const late = { settleType: 12, settleId: ordered.settleId, externalOrderCode: contractCode };
  expect((await askCart('settle.submitOrder', late)).message).toMatch(/^购物车已变化/);
});
