/*
 * Runs the merchant functions on small records and compares short texts instead of whole groups.
 * The first half covers carts and settlements, where told writes each group as its key and the ids
 * of its lines; the second half covers the kind of goods an order holds, its merchants and its
 * cancellation. Ids are mixed as numbers and texts on purpose in many cases, since both must lead
 * to the same result.
 */
import { describe, expect, test } from 'vitest';
import type { CartLine } from '../cartRecords';
import { alignShopProductInfos, normalizeMerchantGroups } from './cartGroups';
import { type Composed, getOrderComposition } from './composition';
import type { MerchantOrder, SettleLine, SettleVO } from './merchantRecords';
import {
  extractChildOrderIds,
  flattenOrderMerchantSkuRows,
  getOrderListMerchantHeader,
  getOrderListMerchants,
  getRelatedCancelOrders,
  hasRelatedCancelHint,
  normalizeOrderMerchantGroups,
} from './orderGroups';
import { cartHasPopProducts, withPopCartConditions } from './sellers';
import { normalizeSettleMerchantGroups } from './settleGroups';

/**
 * The extra fields land in the product, not on the line, so a skuType or shopId given here is the
 * product's own.
 */
const line = (id: string, more: object = {}): CartLine & SettleLine => ({
  productType: 1,
  product: { id, skuId: id, num: 1, ...more },
});
const idsOf = (lines: ReadonlyArray<{ product?: { id?: string; skuId?: string } | null }>) =>
  lines.map(({ product }) => product?.id ?? product?.skuId).join();
/**
 * A group without lines leaves a blank after its key, as in 'pop:5 '.
 */
const told = (groups: ReadonlyArray<{ key: string; productInfos: readonly SettleLine[] }>) =>
  groups.map(({ key, productInfos }) => `${key} ${idsOf(productInfos)}`);

test('a cart with merchants asks once for the goods by merchant', () => {
  const request = { cartConditions: ['a'] };
  // Without merchants the very same request comes back, not a copy.
  expect(withPopCartConditions(request, false)).toBe(request);
  const asked = withPopCartConditions(request, true);
  // Asking a second time adds no second 'resultShop'.
  expect([asked, withPopCartConditions(asked, true)]).toEqual(Array(2).fill({ cartConditions: ['a', 'resultShop'] }));
  const lines = [line('1', { skuType: 1 })];
  // An empty list of shops is no sign of a merchant, while one line with skuType 1 is.
  expect([{}, { shopProductInfos: [] }, { productInfos: lines }].map((cart) => cartHasPopProducts(cart, []))).toEqual([
    false,
    false,
    true,
  ]);
});

describe('the cart by merchant', () => {
  test("a merchant's lines follow the cart, what the cart lacks comes last", () => {
    const shops = [{ productInfos: [line('9'), line('2'), line('8'), line('1')] }];
    const [shop] = alignShopProductInfos(shops, [line('1', { num: 3 }), line('2')]) ?? [];
    expect([idsOf(shop?.productInfos ?? []), shop?.productInfos[0]?.product?.num]).toEqual(['1,2,9,8', 3]);
  });

  const lines = [line('1'), line('2', { skuType: 1, shopId: 7 }), line('3')];
  // In turn: lines that a shop holds are taken out of the store's own; a shop without an id is
  // keyed by its place, and no empty group of own goods is made; ready groups are read under other
  // field names; and plain lines are grouped by their seller.
  test.each([
    [{ productInfos: lines, shopProductInfos: [{ shopId: 7, productInfos: [line('2')] }] }, ['self 1,3', 'pop:7 2']],
    [{ productInfos: [line('2')], shopProductInfos: [{ productInfos: [line('2')] }] }, ['pop:0 2']],
    [{ merchantGroups: [{ products: lines }, { popFlag: 1, vendorId: 5 }] }, ['self:0 1,2,3', 'pop:5 ']],
    [{ productInfos: lines }, ['self:self 1,3', 'pop:7 2']],
    [null, []],
  ])('%j', (cart, expected) => expect(told(normalizeMerchantGroups(cart))).toEqual(expected));
});

describe('a settlement by merchant', () => {
  // Builds what a store delivers. The codes may be numbers, while the lines of the cart have
  // texts.
  const ships = (...skuIds: Array<string | number>) => ({
    largeAppliancesVO: { largeAppliancesSkuVOList: skuIds.map((skuId) => ({ skuId })) },
  });
  // Each case gives its name, the settlement and the expected groups. A line reaches a merchant
  // through the store's deliveries, its shop id or its mark, skuType 1; with a mark but no stores
  // it goes to 'pop:fallback'. Store 8 gets no group when nothing falls to it, but takes the
  // marked line that no other store claims. Lines of one sku with different skuUuid stay two
  // lines.
  test.each<[string, SettleVO, string[]]>([
    [
      'without stores',
      { cartVO: { productInfos: [line('1'), line('2', { skuType: 1 })] } },
      ['self 1', 'pop:fallback 2'],
    ],
    [
      'by what a store delivers',
      { cartVO: { productInfos: [line('1'), line('2')] }, popAppliancesMap: { 7: ships(2) } },
      ['self 1', 'pop:7 2'],
    ],
    [
      'by the shop of a line',
      { cartVO: { productInfos: [line('1'), line('2', { shopId: 7 })] }, popAppliancesMap: { a: { shopId: 7 } } },
      ['self 1', 'pop:7 2'],
    ],
    [
      'of goods that no line has',
      { cartVO: { productInfos: [line('1')] }, popAppliancesMap: { 7: ships(2), 8: {} } },
      ['self 1', 'pop:7 2'],
    ],
    [
      'of goods that no store claims',
      {
        cartVO: { productInfos: [line('1', { skuType: 1 }), line('2')] },
        popAppliancesMap: { 7: ships(2), 8: { shopName: '木澄' } },
      },
      ['pop:7 2', 'pop:8 1'],
    ],
    [
      'with one sku twice, once with a service',
      {
        cartVO: {
          productInfos: ['a', 'b'].map((skuUuid) => line('1', { skuUuid })),
          shopProductInfos: [
            { shopId: 7, productInfos: ['c', 'd'].map((skuUuid) => line('2', { skuUuid, shopId: 7 })) },
          ],
        },
        popAppliancesMap: { 7: {} },
      },
      ['self 1,1', 'pop:7 2,2'],
    ],
    [
      'with a sku twice that only its mark gives to a merchant',
      {
        cartVO: { productInfos: ['a', 'b'].map((skuUuid) => line('2', { skuUuid, skuType: 1 })) },
        popAppliancesMap: { 7: {} },
      },
      ['pop:7 2,2'],
    ],
  ])('%s', (_, settle, expected) => {
    expect(told(normalizeSettleMerchantGroups(settle))).toEqual(expected);
    // The same settlement wrapped in settleVO must give the same groups.
    expect(told(normalizeSettleMerchantGroups({ settleVO: settle }))).toEqual(expected);
  });

  test('a chosen day shows where it holds', () => {
    const shipmentDate = '2026-01-02';
    // The four days belong to store 7, to store 8, to no store, and to no store without a date.
    const days = [{ shipmentDate, storeId: 7 }, { shipmentDate, storeId: 8 }, { shipmentDate }, {}];
    const groups = normalizeSettleMerchantGroups({
      cartVO: { productInfos: [line('1'), line('2')] },
      popAppliancesMap: { 7: { ...ships(2), selectedSettleCalendarVOs: days } },
      selectedSettleCalendarVOs: days,
    });
    // The store's own goods get the days without a store. Merchant 7 gets its own day and the
    // dated one without a store; the day of store 8 shows nowhere, and days held by both lists
    // appear once.
    expect(groups.map(({ selectedSettleCalendarVOs }) => selectedSettleCalendarVOs)).toEqual([
      [days[2], days[3]],
      [days[0], days[2]],
    ]);
  });
});

// Several rows hold two signs or none, to fix which one wins: popOrderType before orderType,
// orderType 0 before a named composition, and an empty list as UNKNOWN.
test.each<[Composed, string]>([
  [{ popOrderType: '3', orderType: 1 }, 'MIXED'],
  [{ popOrderType: 2 }, 'POP'],
  [{ orderType: 0, orderComposition: 'POP' }, 'SELF'],
  [{ orderComposition: 'vexa_pop' }, 'MIXED'],
  [{ settleVO: { orderComposition: '2' } as SettleVO }, 'POP'],
  [{ popFlag: '1' }, 'POP'],
  [{ skuInfoMap: { 1: { skuType: 1 }, 2: {} } }, 'MIXED'],
  [{ skuList: [{ skuType: '1' }, {}] }, 'MIXED'],
  [{ orderSkuList: [{ skuType: 1 }] }, 'POP'],
  [{ provisionalOrderSkuDTOList: [{}] }, 'SELF'],
  [{ skuList: [] }, 'UNKNOWN'],
])('%j holds goods of kind %s', (order, expected) => expect(getOrderComposition(order)).toBe(expected));

describe('an order', () => {
  // Shop "0" counts as no shop, so the first line is known by its name alone; 7 and "7" are one
  // shop.
  const subs = [
    { skuId: 1, shopId: '0', shopName: '木澄' },
    { skuId: 2, shopId: 7 },
    { skuId: 3, shopId: '7' },
  ];
  test("names its merchants, each before the first of its goods, and none for the store's own", () => {
    // A star marks a row that shows the merchant's header.
    const rows = (order: MerchantOrder) =>
      flattenOrderMerchantSkuRows(subs, normalizeOrderMerchantGroups(order)).map(
        ({ key, showMerchantHeader }) => `${showMerchantHeader ? '*' : ''}${key}`,
      );
    // A key is made of the group, the sku and the place within the group, so the second line of
    // shop 7 ends in 1 and has no star.
    expect(rows({ popOrderType: 2, customerOrderSubs: subs })).toEqual(['*pop:木澄-1-0', '*pop:7-2-0', 'pop:7-3-1']);
    // Without an order type the shop ids of the lines do not matter, and all goods are the store's
    // own.
    expect(rows({ customerOrderSubs: subs })).toEqual(['*self-1-0', 'self-2-1', 'self-3-2']);
    // The mixed order ends with an entry that has neither shop id nor name.
    const merchants = getOrderListMerchants({ popOrderType: 3, customerOrderSubs: subs });
    expect(merchants.map(({ shopId, shopName }) => shopId || shopName)).toEqual(['木澄', '7', '']);
  });

  // A header needs exactly one seller to name: null stands for no order, for a merchant without a
  // name and for several sellers, while an empty shopName stands for the store's own goods.
  test.each([
    ['no order', null, null],
    ["the store's own", {}, { isPop: false, shopName: '' }],
    ['one merchant', { popOrderType: 2, customerOrderSubs: [subs[0]] }, { isPop: true, shopId: '', shopName: '木澄' }],
    ['one without a name', { popOrderType: 2, customerOrderSubs: [subs[1]] }, null],
    ['several sellers', { popOrderType: 3, customerOrderSubs: subs }, null],
    ['a mixed one without merchants', { popOrderType: 3, customerOrderSubs: [] }, { isPop: false, shopName: '' }],
  ])('has a header that names its seller: %s', (_, order, header) => {
    expect(getOrderListMerchantHeader(order as MerchantOrder | null)).toEqual(header);
  });

  test('is cancelled together with those of the same purchase', () => {
    const order = {
      orderState: '1',
      orderId: 5,
      rootOrderId: '4',
      customerOrderSubs: [{ orderId: 5 }, { orderId: 6 }],
    };
    // The root order comes first, then the others of the purchase; order 5 itself is left out.
    expect(getRelatedCancelOrders(order).map(({ orderId }) => orderId)).toEqual(['4', '6']);
    expect(getRelatedCancelOrders({ rootOrderId: '4' })).toEqual([]);
    // Only the first order has a hint. The others fail because the root is the order itself,
    // although one id is a number and the other a text, because the root is 0, or because the
    // state is 2.
    expect(
      [order, { ...order, rootOrderId: '5' }, { ...order, rootOrderId: 0 }, { ...order, orderState: 2 }].map(
        hasRelatedCancelHint,
      ),
    ).toEqual([true, false, false, false]);
    // The order's own id 5, the repeated 6 and the entry without an id all drop out, leaving one
    // '6'.
    const children = [{ orderId: 5 }, { orderId: '6' }, { orderId: 6 }, {}];
    expect([children, { list: children }, undefined].map((source) => extractChildOrderIds(source, '5'))).toEqual([
      ['6'],
      ['6'],
      [],
    ]);
  });
});
