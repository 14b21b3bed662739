/*
 * Checks how a raw quotation becomes what approvers see: the order, the goods of its coupon offer,
 * goods with gifts, and the shares shown as percentages. It also covers how an approval's keys are
 * read and which promotion type is picked. Most cases turn on ids that come as text or number, and
 * on lists that are null or unreadable.
 */
import { expect, test, vi } from 'vitest';
import { KivToast } from '#/components/dialog/KivToast';
import type { QuotationDetail } from '#/features/order/quotationRecords';
import { goodsWithGifts, quotedGoods, quotedOrder } from './quotedOrder';
import { categoryShare, discountShare } from './shares';
import { keysOf } from './useExamined';
import { promotionTypeOf } from './useQuotedApproval';

/**
 * Item type 0 marks goods and 2 a gift; an entry of type 3 is a bundle with children.
 */
const goods = (skuId: string | number, itemType = 0) => ({ skuId, itemType });
const quotation = {
  orderCode: 'BJ1',
  realPrice: 90,
  provisionalOrderPromotionInfoDTOList: [{ promotionType: 1 }, { promotionType: 4 }, { promotionType: 1 }],
  provisionalOrderRecouponActivityDTOList: [
    { couponType: 1, activityName: 'a', supportSkuSet: '[{"skuId":"9"}]' },
    { couponType: 2, activityName: 'b' },
    { couponType: 1, activityName: 'c', discountPrice: 5, supportSkuSet: '[{"skuId":"3"},{"skuId":1},null]' },
  ],
  provisionalCartProductDTOList: [
    { provisionalOrderSkuDTOList: [goods('1'), goods('3', 2)] },
    {
      itemType: 3,
      provisionalOrderSkuDTOList: [goods('2')],
      childProvisionalCartProductList: [{ provisionalOrderSkuDTOList: [goods(3), goods('4', 2)] }],
    },
    { provisionalOrderSkuDTOList: [goods('1')] },
    { itemType: 3, provisionalOrderSkuDTOList: null },
  ],
} as unknown as QuotationDetail;

// Offer "c" is the last with couponType 1 and lists 3, 1 and null. The gift "3" is passed over for
// the goods 3 inside the bundle, "1" is found in two entries, and null matches nothing.
test('approvers see the goods that the last coupon offer counts for, in its order', () => {
  expect(quotedOrder(quotation)).toMatchObject({ promotionNum: 2, activityName: 'c', discountPriceNum: 2 });
  expect(quotedGoods(quotation).map(({ skuId }) => skuId)).toEqual([3, '1', '1']);
  // Too long for a number.
  const long = '12345678901234567';
  // Unquoted in the JSON, the id would be rounded by JSON.parse, being above 2 to the power of 53,
  // and would no longer match its line.
  const ofLong = { couponType: 1, supportSkuSet: `[{"skuId":${long}}]` };
  const entries = [{ provisionalOrderSkuDTOList: [goods(long)] }];
  const found = { provisionalOrderRecouponActivityDTOList: [ofLong], provisionalCartProductDTOList: entries };
  expect(quotedGoods(found as unknown as QuotationDetail)).toEqual([goods(long)]);
  const say = vi.spyOn(KivToast, 'showString').mockReturnValue();
  // Null counts as an empty list, "x" fails to parse, and "{}" parses but is no list.
  for (const supportSkuSet of [null, 'x', '{}']) {
    const offers = [{ couponType: 1, supportSkuSet }];
    expect(quotedGoods({ ...quotation, provisionalOrderRecouponActivityDTOList: offers })).toEqual([]);
  }
  expect(quotedGoods({ ...quotation, provisionalOrderRecouponActivityDTOList: null })).toEqual([]);
  // Only "x" gives a message; the other cases stay quiet.
  expect(say.mock.calls.map(([text]) => text)).toEqual([expect.stringContaining('JSON')]);
});

// The bundle's child gets a row of its own after the bundle, and the entry whose lines are null
// gets none.
test('a deposit shows all goods with their gifts', () => {
  const shown = goodsWithGifts(quotation).map(({ skuId, gifts }) => [skuId, gifts?.map((gift) => gift.skuId)]);
  expect(shown).toEqual([
    ['1', ['3']],
    ['2', []],
    [3, ['4']],
    ['1', []],
  ]);
});

// In the first case 50 is divided by 100 times 2, which is a quarter. A price of zero or none at
// all gives no finite share and shows as "0".
test.each([
  [{ originalPrice: 100, num: 2, promotionPrice: 50 }, '25.00%'],
  [{ originalPrice: 0, num: 1, promotionPrice: 5 }, '0'],
  [{ originalPrice: '3', num: 1, promotionPrice: '1' }, '33.33%'],
  [{ num: 1, promotionPrice: 0 }, '0'],
])('%j is a discount of %s', (line, share) => expect(discountShare(line)).toBe(share));

// Plain multiplication would make 0.57 into 56.99999999999999.
test.each([
  [0.25, '25%'],
  [0.57, '57%'],
  [0, '0'],
  [undefined, '0'],
])('%s of the price is %s', (proportion, share) => expect(categoryShare(proportion)).toBe(share));

// Where several wanted types are listed, the last one listed is expected. A space before the type,
// or a number in place of text, finds nothing.
test.each([
  ['2,1', ['1', '2'], '1'],
  ['1,2', ['1', '2'], '2'],
  ['1,2', ['1'], '1'],
  ['3, 1', ['1'], ''],
  [1, ['1'], ''],
])('of the promotions %j, %j count: %j', (types, wanted, found) => expect(promotionTypeOf(types, wanted)).toBe(found));

// The number stands unquoted in dataMap and has too many digits for an exact JavaScript number.
test('the number of a quotation keeps its digits, however an approval names it', () => {
  const dataMap = '{"tmpOrderCode": 2026120000000101234, "promotionType": "1,2"}';
  expect(keysOf({ dataMap })).toEqual({ tmpOrderCode: '2026120000000101234', promotionType: '1,2' });
  expect(keysOf({ dataMap: null })).toEqual({});
});
