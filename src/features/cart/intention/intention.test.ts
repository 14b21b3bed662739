/*
 * Checks the pure functions on groups first, then the loading of the goods through a fresh store.
 * The groups built from the sample list are shared by several tests, which works because each
 * change returns new groups and leaves the old ones alone. The totals are taken from the first
 * group, the one of all goods.
 */
import { expect, it } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import type { ProductItem } from '#/features/product/search/searchRecords';
import { groupOfAll } from '#/features/session/sale';
import { buildGroups, calculateTotal, withAllChecked, withCheckChanged, withNum, without } from './intentionLines';

/**
 * One price is a text and one a number, and the last product is not for sale, so its 999 must stay
 * out of the totals.
 */
const products: ProductItem[] = [
  { skuId: 'A', skuName: '水壶', salePrice: '0.1', marketable: true },
  { skuId: 'B', skuName: '电饭煲', salePrice: 0.2, marketable: true },
  { skuId: 'C', skuName: '冰箱', salePrice: 999, marketable: false },
];
/**
 * The last code has no product, and lines without a quantity count as one piece.
 */
const list = {
  全部: [{ sku: 'A', num: 3 }, { sku: 'B' }, { sku: 'C' }, { sku: 'gone' }],
  厨房: [{ sku: 'A', num: 3 }],
};
const groups = buildGroups(list, products);
const totalOf = (all = groups) => calculateTotal(all[0]?.lines ?? []);

it('counts what is for sale, to the cent, and only in the group of all goods', () => {
  expect(totalOf()).toEqual({
    totalNum: 6,
    checkedNum: 0,
    checkedTotalPrice: 0,
    validTotalNum: 2,
    validTotalPrice: 0.5,
    allCheckStatus: 'no',
  });
  // The 4 pieces are three of A and one of B; what is not for sale stays unchecked.
  expect(totalOf(withAllChecked(groups))).toMatchObject({
    checkedNum: 4,
    checkedTotalPrice: 0.5,
    allCheckStatus: 'yes',
  });
  expect(withAllChecked(withAllChecked(groups))).toEqual(groups);
  // What is left is not for sale or has no product, so there is nothing to choose.
  expect(totalOf(without(groups, ['A', 'B'])).allCheckStatus).toBe('notOptional');
  expect(buildGroups(list, [])).toEqual([]);
});

it('reads numbers that arrive as texts, codes that arrive as numbers, and groups without goods', () => {
  const sent = JSON.parse('{"全部":[{"sku":100,"num":"2"},{"sku":"B","num":null}],"厨房":null}');
  const found = buildGroups(sent, [...products, { skuId: '100', salePrice: '5', marketable: true }]);
  expect(found.map(({ lines }) => lines.length)).toEqual([2, 0]);
  // The text "2" gives two pieces and null gives one, 3 in all; the price is 2 × 5 + 0.2 = 10.2.
  expect(totalOf(found)).toMatchObject({ totalNum: 3, validTotalNum: 2, validTotalPrice: 10.2 });
  expect(totalOf(without(found, JSON.parse('[100]'))).totalNum).toBe(1);
});

it('changes a product in each group that has it', () => {
  const changed = withNum(withCheckChanged(groups, 'A'), 'A', 5);
  expect(changed.map(({ lines }) => [lines[0]?.num, lines[0]?.isChecked])).toEqual([
    [5, true],
    [5, true],
  ]);
  expect(without(changed, ['A']).map(({ lines }) => lines.length)).toEqual([3, 0]);
});

// The line starts with 3 pieces, so a 3 in the table means that the input was refused.
it.each([
  ['', 1],
  [undefined, 1],
  ['12', 12],
  ['05', 3],
  ['1.5', 3],
  ['-2', 3],
])('takes the quantity %j for %i', (typed, num) => {
  expect(withNum(groups, 'A', typed)[0]?.lines[0]?.num).toBe(num);
});

it.each([
  [{ 全部: [] }, 'All', '全部'],
  [{ All: [] }, '全部', 'All'],
  [{ 厨房: [] }, '全部', '全部'],
])('finds the group of all goods, whatever language the list was made in', (all, here, name) => {
  expect(groupOfAll(all, here)).toBe(name);
});

// An old search leaves its goods in the store first, which shows that loading the list replaces
// them, and that a failed answer clears them too.
it('holds the goods of the list alone, and nothing when they could not be had', async () => {
  let answer: object = { data: { list: [{ skuId: 'old' }], pages: 1 } };
  const app = freshApp({ answers: { 'app.production.product.searchForPage': () => answer } });
  const shown = () => app.getState().productList.productListInfo.map(({ skuId }) => skuId);
  const load = () =>
    app.dispatch({ type: 'Common/getIntentionsList', payload: { intentionsListInfo: list, all: 'All' } });
  await app.dispatch({ type: 'productList/getProductList', searchRequest: {}, sift: false });
  answer = { data: { list: [{ skuId: 'A' }], pages: 1 } };
  await load();
  expect(shown()).toEqual(['A']);
  expect(app.calls.at(-1)?.params).toMatchObject({ skuIds: ['A', 'B', 'C', 'gone'] });
  answer = { success: false };
  await load();
  expect(shown()).toEqual([]);
});
