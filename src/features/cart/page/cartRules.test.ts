/*
 * Checks the rules of the cart page: prices that are asked for, numbers of pieces, ticks, rows,
 * promotions, sums and swaps. Small builders make cart lines with few fields, and the results are
 * compared with literals. Only the test of changeSkuNum starts a fresh app, since it looks at the
 * requests that are sent.
 */
import { expect, it, test, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { normalKind } from '#/features/product/saleKind';
import { oneAtATime } from '#/shell/useAlone';
import type { CartLine, CartManSuit, CartProduct } from '../cartRecords';
import { judgePrice } from './bargain';
import { cartOperations } from './cartOperations';
import { cartRows } from './cartRows';
import { NONE, promotionChoice } from './promotions';
import {
  changeSelection,
  collectMerchantGroupCheckIds,
  isMerchantGroupChecked,
  nothing,
  stillThere,
  sumOfTicked,
} from './selection';
import { boughtServices, mainSkuPriceOf, swapOf } from './sheets/swapRequest';

/**
 * The skuId is the id with a 1 before it, so line('2') has the id 2 and the skuId 12. Lines are
 * ticked unless told otherwise.
 */
const line = (id: string, checkType = 1, more: Partial<CartLine> = {}): CartLine => ({
  productType: 1,
  product: { id, skuId: `1${id}`, num: 1, checkType },
  ...more,
});
const set = (id: string, checkType = 1): CartLine => ({ productType: 2, suit: { id, suitId: 'S', num: 1, checkType } });
const promotion = (manSuit: CartManSuit): CartLine => ({ productType: 3, manSuit: { promotionId: 'P', ...manSuit } });

// The bounds of a case go over a range from 900 to 1000 with a price of 1000. The depth is the
// discount on that price: 876.5 is 123.5 below 1000, hence 12.35%. Both ends of the range are
// allowed.
test.each<[string | null, object, object]>([
  ['900', {}, { depth: '10%' }],
  ['1000', {}, { depth: '0%' }],
  ['876.5', { lowPrice: 800 }, { depth: '12.35%' }],
  ['430', { lowPrice: 0 }, { depth: '57%' }],
  ['899.99', {}, { refusal: 'negotiationAmountMin', limit: 900 }],
  ['1000.01', {}, { refusal: 'negotiationAmountMax', limit: 1000 }],
  ['9.', { lowPrice: null }, { refusal: 'priceRangeAbnormalRefreshCart', keepsPrice: true }],
  ['.', {}, { refusal: 'inputCorrectNegotiationAmount' }],
  ['950', { price: 0 }, { refusal: 'abnormalVexaPrice', keepsPrice: true }],
])('a wish of %s for a line with %j gives %j', (typed, bounds, expected) => {
  expect(judgePrice(typed, { lowPrice: 900, highPrice: '1000', price: 1000, ...bounds })).toMatchObject(expected);
});

it('says nothing of a price that was not typed', () => {
  expect(judgePrice('', { lowPrice: 1, highPrice: 2, price: 2 })).toEqual({});
});

// The limit counts only in the scene contractSales, as text or as a number: 5 is cut to 3. A limit
// of null leaves 5, while an empty extInfo gives 0. The typed '007' ends as 1, not as 7 or 3.
test.each([
  ['contractSales', '{"contractMaxNum":3}', 5, 3],
  ['contractSales', '{"contractMaxNum":"3"}', 5, 3],
  ['contractSales', '{"contractMaxNum":null}', 5, 5],
  ['contractSales', '', 5, 0],
  ['contractSales', '{"contractMaxNum":3}', '007', 1],
  ['', '{"contractMaxNum":3}', 5, 5],
] as const)(
  'in the scene "%s" a line with "%s" that is set to %s gets %s pieces',
  async (salesScene, extInfo, typed, num) => {
    vi.useFakeTimers();
    const { dispatch, calls } = freshApp();
    dispatch({ type: 'Common/updateState', payload: { salesScene } });
    const owner = () => ({ cartType: 0, userPin: 'anna' });
    const page = { owner, alone: oneAtATime(), load: async () => {}, select: () => {}, openSheet: () => {} };
    cartOperations({ kind: normalKind, ...page }).changeSkuNum(typed, 1, '1', extInfo);
    const sent = [{ functionId: 'app.cart.changeSkuNum', params: { skuId: '1', num } }];
    // waitFor moves the fake clock on between its tries, so a delayed request goes out without
    // real waiting.
    await vi.waitFor(() => expect(calls).toMatchObject(sent));
  },
);

const group = [line('1'), promotion({ productInfoVOList: [line('2'), set('3')] }), line('4', 0, { isUnusable: true })];

it('ticks a group by everything in it that can be sold', () => {
  expect(collectMerchantGroupCheckIds(group)).toEqual({ checkProductIdList: ['1', '2'], checkSuitIdList: ['3'] });
  expect(isMerchantGroupChecked(group)).toBe(true);
  expect(isMerchantGroupChecked([...group, line('5', 0)])).toBe(false);
  // With nothing for sale the answer is false, though the line itself is ticked.
  expect(isMerchantGroupChecked([line('4', 1, { isUnavailable: true })])).toBe(false);
});

it('keeps the lines to delete, each once, as long as they are in the cart', () => {
  const one = changeSelection(nothing, { checkProductIdList: ['1'] }, true);
  const all = changeSelection(one, collectMerchantGroupCheckIds(group), true);
  expect(all).toEqual({ productIdList: ['1', '2'], suitIdList: ['3'] });
  expect(isMerchantGroupChecked(group, all)).toBe(true);
  expect(changeSelection(all, { checkSuitIdList: ['3'] }, false)).toEqual({
    productIdList: ['1', '2'],
    suitIdList: [],
  });
  expect(stillThere(all, [line('2')])).toEqual({ productIdList: ['2'], suitIdList: [] });
});

it('draws cards of rows: one for each line, or for each merchant', () => {
  const gift = { skuId: 'g', num: 1, giftSelectState: 2 };
  // The second gift isn't chosen and gets no row. The promotion 'empty' gives none in spite of its
  // message, and 'nameless' has no message, so product 4 opens its card itself.
  const lines = [
    promotion({
      kivPromotionMessage: 'gifts',
      manGifts: [gift, { ...gift, giftSelectState: 1 }],
      productInfoVOList: [line('1'), line('2')],
    }),
    promotion({ promotionId: 'empty', kivPromotionMessage: 'gifts', productInfoVOList: [] }),
    promotion({ promotionId: 'nameless', productInfoVOList: [line('4')] }),
    line('3'),
  ];
  const gaps = [{ skuId: 'g', type: 3 }];
  const shapeOf = (rows: ReturnType<typeof cartRows>) =>
    rows.map(({ key, isFirst, isLast }) => `${isFirst ? '[' : ''}${key}${isLast ? ']' : ''}`);
  const rows = cartRows({ lines, groups: [], gaps });
  expect(shapeOf(rows)).toEqual(['[manSuit P', 'product 1', 'product 2', 'gift P g]', '[product 4]', '[product 3]']);
  expect(rows[3]).toMatchObject({ isUnusable: true });

  const merchant = { isPop: true, shopId: 5, shopName: 'shop', shopLogo: '' };
  const groups = [
    { ...merchant, key: 'a', productInfos: lines },
    { ...merchant, key: 'b', productInfos: [] },
  ];
  // Merchant b has no goods and so no card. Within a, the edges of the single lines disappear:
  // only the first and the last row of the whole card are marked.
  expect(shapeOf(cartRows({ lines, groups, gaps }))).toEqual([
    ...['[merchant a', 'manSuit P', 'product 1', 'product 2', 'gift P g', 'product 4', 'product 3]'],
  ]);
});

it('puts goods of a category under its name, its services into the next card, and leaves alone what has none', () => {
  const of = (categoryName: string, isServiceProduct = false) => ({
    categoryName,
    attrCategory: categoryName,
    isServiceProduct,
  });
  const lines = [
    ...[set('9'), line('8', 1, { categoryName: '', attrCategory: '' })],
    ...[line('1', 1, of('a')), line('2', 1, of('a')), line('3', 1, of('a', true)), line('4', 1, of('b', true))],
  ];
  const rows = cartRows({ lines, groups: [], gaps: [], isByCategory: true });
  expect(rows.map(({ key, isFirst }) => (isFirst ? `[${key}` : key))).toEqual([
    ...['[suit 9', '[product 8', '[category a', 'product 1', 'product 2', '[product 3', '[category b', 'product 4'],
  ]);
});

// The tag 1040 moves the id to the other field. NONE is sent as -300 from normal modules only;
// elsewhere both fields are null.
test.each([
  [{ promotionId: 7 }, true, { promotionId: 7, newManUnitPromotion: null }],
  [{ promotionId: 7, tags: [1040] }, true, { promotionId: null, newManUnitPromotion: 7 }],
  [{ promotionId: NONE }, true, { promotionId: -300, newManUnitPromotion: null }],
  [{ promotionId: NONE }, false, { promotionId: null, newManUnitPromotion: null }],
])('the choice of %j, from the normal modules: %s', (chosen, isNormal, expected) => {
  expect(promotionChoice(chosen, isNormal)).toEqual(expected);
});

it('adds up what is ticked where the cart names no sum', () => {
  const services = [{ id: 's', skuId: '8', num: 1, price: 0.2 }];
  const product = { id: '1', skuId: '11', num: 3, checkType: 1, showPrice: '0.1', serviceSkuList: services };
  const suit = { id: '2', suitId: 'S', num: 2, checkType: 1, landedprice: 5, productSets: [product] };
  const goods = line('1', 1, { product });
  const lines = [promotion({ productInfoVOList: [goods] }), line('3', 0), { productType: 2, suit }];
  // The product comes to 3 × 0.1 + 0.2 = 0.5, the set to 2 × (5 + 0.2) = 10.4: in a set the
  // members add their services but not their own prices. The line without a tick and the unusable
  // copy add nothing.
  expect(sumOfTicked([...lines, { ...goods, isUnusable: true }])).toBe(10.9);
});

const service = { skuId: '9', name: 'care', price: 5, c: 'YB' };

it('changes the services of one product in a set, and keeps those of the others', () => {
  const held = { id: 's', skuId: '8', num: 1, serviceCategoryCode: 'AZ' };
  const [product, other] = [
    { id: '1', skuId: '11', num: 2, serviceSkuList: [held] },
    { id: '2', skuId: '12', num: 1, serviceSkuList: [held] },
  ];
  const suit = { id: '0', suitId: 'S', num: 3, productSets: [product, other] };
  // The new service takes the number 2 of its product, not the 3 of the set; the other member
  // keeps service 8.
  expect(swapOf({ product, suit }, {}, [service])).toMatchObject({
    suitPromoId: 'S',
    baseSkuItem: { skuId: 'S', itemType: 2, num: 3 },
    relationSkus: [
      { skuId: '11', relationSkus: [{ skuId: '9', itemType: 5, num: 2, serviceCategoryCode: 'YB' }] },
      { skuId: '12', relationSkus: [{ skuId: '8', itemType: 5, num: 1, serviceCategoryCode: 'AZ' }] },
    ],
  });
});

it('knows delivery and installation among the services of a line, which have no category', () => {
  const serviceSkuList = ['YB', '', null].map((code) => ({ id: 's', skuId: '8', num: 1, serviceCategoryCode: code }));
  const line = { id: '1', skuId: '11', num: 1, serviceSkuList } as CartProduct;
  expect(boughtServices(line).map(({ type }) => type)).toEqual([undefined, 'landingMatch', 'landingMatch']);
});

it('puts another sku in the place of a line, as many as before', () => {
  const product = { id: '1', skuId: '11', num: 2 };
  const detail = { skuId: '13', skuName: 'blue', salePrice: 8, virtualSuit: true };
  // toEqual passes over undefined fields, so imgUrl may be missing altogether. The 2 pieces come
  // from the old line, name and price from the detail.
  expect(swapOf({ product }, detail, [])).toEqual({
    vskuId: '13',
    baseSkuItem: { skuId: '13', itemType: 4, num: 2, name: 'blue', attribute: '', imgUrl: undefined, price: 8 },
  });
});

it('reckons services on the price without the cash gifts that are taken', () => {
  const gift = { promotionId: 1, promotionType: 22, cashGiftDiscount: 0.1 };
  const selectPromotionList = [{ ...gift, promotionSelectState: true }, gift];
  // Only the gift with promotionSelectState is taken off: 0.3 − 0.1. Plain floating point gives
  // 0.19999999999999998, which toBe would refuse.
  expect(mainSkuPriceOf({ id: '1', skuId: '1', num: 1, showPrice: 0.3, selectPromotionList })).toBe(0.2);
});
