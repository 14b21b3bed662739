/*
 * Runs carts through `SortCartInfos` in a fresh app and reads the result from the store. Small
 * builders make the lines, and `shown` writes them as short text, so that order, marks and reasons
 * can be compared in one string. The cases cover the order of lines, the ids for deletion and the
 * grouping by merchant.
 */
import { expect, test } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { Global } from '#/shell/Global';
import type { CartInfo, CartLine, CartProduct } from '../cartRecords';

/**
 * `id` and `skuId` are the same, so a number in an expected text stands for both.
 */
const item = (id: string, more: object = {}): CartProduct => ({ id, skuId: id, num: 1, ...more });
const product = (id: string): CartLine => ({ productType: 1, product: item(id) });
const suit = (id: string, ...skuIds: string[]): CartLine => ({
  productType: 2,
  suit: { id, suitId: id, num: 1, productSets: skuIds.map((skuId) => item(skuId)) },
});
const group = (...productInfoVOList: CartLine[]): CartLine => ({
  productType: 3,
  manSuit: { promotionId: 'man', productInfoVOList },
});

/** The lines as they show: sold-out goods as "-1", what can't be had as "(1: reason)". */
function shown(line: CartLine): string {
  // A set carries marks on itself and on its goods: `-s[1,-2]` is a sold-out set in which only 2
  // is sold out.
  const { suit, vsSuit, manSuit } = line;
  const marked = (text: string, { isUnusable, isUnavailable, reasonName }: Partial<CartProduct>) =>
    `${isUnusable ? '-' : ''}${isUnavailable ? `(${text}: ${reasonName})` : text}`;
  // The lines inside a promotion are written by the same function, joined by commas.
  if (manSuit) return `man[${manSuit.productInfoVOList?.map(shown)}]`;
  const set = suit ?? vsSuit;
  return marked(
    set ? `${set.id}[${set.productSets?.map((one) => marked(one.skuId, one))}]` : `${line.product?.id}`,
    line,
  );
}

async function sorted(cart: Partial<CartInfo>, tenant = '') {
  const { dispatch, getState } = freshApp();
  // Set after the app is made and before sorting, which decides by tenant whether there are
  // merchants' groups.
  Global.identityInfo.currTenant = tenant;
  await dispatch({ type: 'ProductCart/SortCartInfos', cartInfos: cart });
  return getState().ProductCart;
}

/**
 * Type 0 is the one that counts as sold out. Numbers are let in to check that 1 matches the sku
 * '1'.
 */
const soldOut = (...skuIds: Array<string | number>) => ({
  unusableProducts: skuIds.map((skuId) => ({ skuId: skuId as string, type: 0 })),
});

// In the row about the region, 4 keeps its place because its entry has no reason, and 5 follows as
// sold out. Then come 1 and the set, which takes over the reason of its member 3. Goods that are
// both sold out and not to be had count as sold out.
test.each<[string, Partial<CartInfo>, string]>([
  ['goods on sale', { productInfos: [product('1'), suit('s', '2')] }, '1 s[2]'],
  ['sold-out goods', { productInfos: [product('1'), product('2')], ...soldOut(1) }, '2 -1'],
  [
    'a gift and a service that are gone',
    {
      productInfos: [product('1'), product('2')],
      unusableProducts: [
        { skuId: '1', type: 3 },
        { skuId: '1', type: 5 },
      ],
    },
    '1 2',
  ],
  ['a set with sold-out goods', { productInfos: [suit('s', '1', '2'), product('3')], ...soldOut('2') }, '3 -s[1,-2]'],
  ['a promotion', { productInfos: [group(product('1'), product('2')), product('3')], ...soldOut('1') }, 'man[2] 3 -1'],
  [
    'a promotion that is sold out',
    { productInfos: [group(product('1')), product('3')], ...soldOut('1') },
    'man[] 3 -1',
  ],
  [
    'goods that the region has not',
    {
      productInfos: [product('1'), suit('s', '2', '3'), product('4'), product('5')],
      unavailableProducts: [{ skuId: '1', reasonName: '无货' }, { skuId: '3', reasonName: '停售' }, { skuId: '4' }],
      ...soldOut('5'),
    },
    '4 -5 (1: 无货) (s[2,(3: 停售)]: 停售)',
  ],
  [
    'goods that are both',
    { productInfos: [product('1')], unavailableProducts: [{ skuId: '1', reasonName: '无货' }], ...soldOut('1') },
    '-1',
  ],
])('the cart shows %s', async (_, cart, expected) => {
  // Sorting has to mark copies: the stored cart must still equal what came in, without marks or
  // moved lines.
  const before = structuredClone(cart);
  const { unusableSortProductList, cartInfos } = await sorted(cart);
  expect(unusableSortProductList.map(shown).join(' ')).toBe(expected);
  expect(cartInfos).toEqual(before);
});

// 1 and `s` are found inside the promotion, and 3 stays deletable although it is sold out; 4 is
// left out.
test('lines are deleted by the ids of products and sets, unless they can not be had', async () => {
  const { allProductIdList, allSuitIdList } = await sorted({
    productInfos: [
      group(product('1'), suit('s', '2')),
      product('3'),
      product('4'),
      { productType: 4, vsSuit: suit('v').suit },
    ],
    unavailableProducts: [{ skuId: '4', reasonName: '无货' }],
    ...soldOut('3'),
  });
  expect([allProductIdList, allSuitIdList]).toEqual([
    ['1', '3'],
    ['s', 'v'],
  ]);
});

test("sold-out goods of a merchant's promotion stay with the merchant", async () => {
  // The same promotion stands in the cart and in the merchant's list. Sorting makes 1 a line of
  // its own, which must still land under shop 7.
  const promotion = group(product('1'), product('2'));
  const cart = {
    productInfos: [product('3'), promotion],
    shopProductInfos: [{ shopId: '7', shopName: '木澄', productInfos: [promotion] }],
    ...soldOut('1'),
  };
  const groupsOf = async (tenant: string) =>
    (await sorted(cart, tenant)).merchantProductGroups.map(
      ({ key, productInfos }) => `${key} ${productInfos.map(shown)}`,
    );
  // The runs follow one another, as both set the tenant on the one `Global`. The second tenant
  // gets no groups.
  expect([await groupsOf('T3'), await groupsOf('F0')]).toEqual([['self 3', 'pop:7 man[2],-1'], []]);
});
