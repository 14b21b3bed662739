/*
 * Runs the checkout functions through the gateway's function table, each test against a newly
 * opened store. getOrderCheck answers with a settlement, and its settleId is what submitOrder
 * needs afterwards. With settleType 1 a cart becomes a quotation for a deposit; with settleType 2
 * a deposit order, named by its trial code, becomes a sale. To get from one to the other, the
 * quotation has to be approved, submitted as an order and paid, in that order.
 */
import dayjs from 'dayjs';
import { beforeEach, expect, it } from 'vitest';
import type { CreatedOrder, OrderRequest, Settlement } from '#/features/checkout/settlementRecords';
import { masterOrderStateEnum } from '#/features/order/enums';
import { giftKeyOf } from '../cart/cartInfo';
import { cartOf, changeCart } from '../cart/data/carts';
import { hindranceOf } from '../cart/data/cartsGoods';
import type { KeptLine } from '../cart/data/keptCart';
import { functions } from '../core/functions';
import { openStore } from '../core/store';
import type { Answer } from '../core/types';
import { addressesOf } from '../customer/data/customerAddresses';
import { orders } from '../order/data/orderBook';
import { allDepositQuotations, quotationByCode, settleApproval, submitQuotation } from '../order/data/orderQuotations';
import { allDepositOrders, orderById, payOrder } from '../order/data/orders';
import { allGoods } from '../product/data/goods';
import { placeOf, takenFrom } from '../product/data/goodsInStore';
import { saleOf, trialCodeOf } from './data/deliveryDeposits';

beforeEach(() => void openStore());

const call = { functionId: '', pin: 'lin_xia', tenant: 'F0', language: 'zh_CN' };
/**
 * Params are spread after shopId, so a test can name another store. An operation that isn't in the
 * table gives undefined, and the test then breaks where it reads the answer.
 */
const ask = async (operation: string, params: object) =>
  (await functions[`app.cart.settle.${operation}`]?.({ shopId: 1001, ...params }, call)) as Answer;
const order = (request: Partial<OrderRequest>) => ask('submitOrder', { remarks: '', invoiceDTO: {}, ...request });

const owner = { userPin: 'lu_chen', cartType: 1 };

it('files a deposit once, which waits for its approval, and offers nothing that sales of today have', async () => {
  const [addressVO] = addressesOf(owner.userPin);
  const place = placeOf({ shopId: 1001, cityId: addressVO?.cityId });
  // The goods are searched for rather than named: the first that nothing hinders at the customer's
  // own address and that no merchant sells. The place must therefore be known before the search.
  const { skuId = '' } = allGoods().find((goods) => !hindranceOf(goods, place) && !goods.isOfMerchant) ?? {};
  changeCart(owner, 1001, ({ lines }) => {
    lines.push({ id: 'L1', itemType: 1, skuId, num: 1, isTicked: true, services: [] });
  });
  const request = { userPin: owner.userPin, settleType: 1 };
  const settlement = (await ask('getOrderCheck', { ...request, addressVO })).data as Settlement;
  expect(settlement).toMatchObject({
    cartVO: { unusableProducts: [] },
    skuInfoMap: { [skuId]: { skuId } },
    availableCouponVOs: [],
    thirdPayInfoVo: null,
    tradeInInfoVo: null,
    taoGouDiscountVo: null,
    variousMatesDiscountVo: null,
    recycleSpecificationVo: null,
  });
  // The count is taken before the first submission, so that two submissions with one settleId can
  // be shown to add one quotation, not two.
  const before = allDepositQuotations().length;
  const { settleId } = settlement;
  const first = await order({ ...request, settleId });
  expect(first.data).toMatchObject({ orderState: 0 });
  expect(await order({ ...request, settleId })).toEqual(first);
  expect(allDepositQuotations()).toHaveLength(before + 1);
  // Submitting empties the cart, yet takes nothing from the stock, since a deposit doesn't move
  // goods.
  expect(cartOf(owner)?.lines).toEqual([]);
  expect(allGoods().filter((goods) => takenFrom(goods))).toEqual([]);
});

it('makes a sale of a deposit order, once, and counts what was paid', async () => {
  // Only a completed deposit order with an address and without a sale will do: the settlement is
  // expected to bring back that address, and a deposit that has its sale can't be converted again.
  const deposit = allDepositOrders().find(
    (one) => one.shopId === 1001 && one.address && one.state === masterOrderStateEnum.COMPLETED && !saleOf(one),
  );
  if (!deposit) throw new Error('no deposit');
  const day = dayjs().add(6, 'day').format('YYYY-MM-DD');
  const remark = '电梯小，需走楼梯';
  // A part came from money that the store had already.
  orders.keep({ ...deposit, day, remark, toPay: deposit.toPay - 100, off: { deposit: 100 } });
  const request = { userPin: deposit.userPin, settleType: 2, trialOrderCode: trialCodeOf(deposit) };
  const settlement = (await ask('getOrderCheck', request)).data as Settlement;
  // The record now holds 100 less in toPay and 100 in off.deposit, and both parts must count. A
  // deposit of 1000 is kept as 900 plus 100, and the check still has to report 1000 as paid.
  expect(settlement).toMatchObject({
    addressVO: { addressId: deposit.address?.addressId },
    deliveryDepositTotalPayPrice: deposit.toPay,
    totalPayPrice: deposit.toPay,
    selectedSettleCalendarVOs: [{ shipmentDate: day }],
  });
  const { orderCode, orderState } = (await order({ ...request, settleId: settlement.settleId })).data as CreatedOrder;
  expect(orderState).toBe(4);
  const total = Number(settlement.totalPayPrice);
  // The deposit covers the sale up to its total, and neither figure goes below zero. A total of
  // 1200 against 1000 paid would leave 200 to pay; here both are equal, so toPay is 0 and the
  // deposit covers everything.
  expect(quotationByCode(orderCode)).toMatchObject({
    depositId: deposit.id,
    remark,
    toPay: Math.max(0, total - deposit.toPay),
    off: { deposit: Math.min(total, deposit.toPay) },
  });
  // The request that worked before the sale must fail after it, because a deposit is converted
  // once.
  expect(await ask('getOrderCheck', request)).toMatchObject({ success: false });
});

const warranty = { id: 'S1', skuId: '300021900' };

// Each row holds a title, the cart lines and the goods expected in the sale, in their order.
it.each<[string, Partial<KeptLine>[], string[]]>([
  ['a phone with its gifts', [{ skuId: '100200888' }], ['100200888', '410008881', '410008880', '400000001']],
  ['a set', [{ skuId: '100201135', itemType: 4 }], ['100200112', '100200000']],
  ['goods outside of promotions', [{ skuId: '100200219', promotionId: '-300' }], ['100200219']],
  [
    'two of a kind, one of them with a warranty',
    [{ skuId: '100200219', services: [warranty] }, { skuId: '100200219' }],
    ['100200219', '100200219', '300021900'],
  ],
])('sells %s for what was paid ahead', async (_, lines, skuIds) => {
  changeCart(owner, 1001, (cart) => {
    // Ids follow the position, L1 and then L2, and the row is spread last so that it can replace a
    // default such as itemType. The gift key below relies on the first line being L1.
    cart.lines = lines.map((line, at) => {
      return { id: `L${at + 1}`, itemType: 1, skuId: '', num: 1, isTicked: true, services: [], ...line };
    });
    // The chosen gift is set for each row, but only the phone's row expects 400000001 in its sale.
    cart.gifts = { [giftKeyOf('6201', 'L1')]: ['400000001'] };
  });
  const [addressVO] = addressesOf(owner.userPin);
  const request = { userPin: owner.userPin, settleType: 1, addressVO };
  const { settleId, totalPayPrice } = (await ask('getOrderCheck', request)).data as Settlement;
  const { orderCode } = (await order({ ...request, settleId })).data as CreatedOrder;
  // The deposit order is looked up through the quotation's orderId, so approval and submission
  // come before the lookup, and payment after it.
  settleApproval(orderCode, true);
  submitQuotation(orderCode);
  const deposit = orderById(quotationByCode(orderCode)?.orderId);
  if (!deposit) throw new Error('no deposit');
  payOrder(deposit.id);

  const conversion = { userPin: owner.userPin, settleType: 2, trialOrderCode: trialCodeOf(deposit) };
  const settlement = (await ask('getOrderCheck', conversion)).data as Settlement;
  expect(settlement).toMatchObject({ totalPayPrice, deliveryDepositTotalPayPrice: totalPayPrice });
  const sale = (await order({ ...conversion, settleId: settlement.settleId })).data as CreatedOrder;
  // The comparison is strict about order and repeats: two lines of the same goods stay two lines,
  // and the warranty follows them.
  expect(quotationByCode(sale.orderCode)?.lines.map(({ skuId }) => skuId)).toEqual(skuIds);
});
