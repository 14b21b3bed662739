/*
 * Checks the product functions of the gateway through the same table of functions that serves
 * requests, together with the generated goods beneath them. Most tests search first and then
 * compare the rows with a rule, with a second search or with the detail of the same product. The
 * last one changes a member's collection step by step, so its calls have to run in order.
 */
import { expect, it } from 'vitest';
import { type ProductItem, type SearchRequest, SORT_TYPE, SOURCE_TYPE } from '#/features/product/search/searchRecords';
import { functions } from '../core/functions';
import { allGoods, barCodeOf, goodsByBarCode, goodsByPriceTag, goodsBySku, priceTagOf, variantsOf } from './data/goods';

/**
 * The same member makes every call, so what one call changes in the collection is there for the
 * next.
 */
const call = { functionId: '', pin: 'lin_xia', tenant: 'F0', language: 'zh_CN' };

async function ask<T>(functionId: string, params: object): Promise<T> {
  // An unknown function id gives undefined here, and reading data from it then throws, so a
  // misspelt id fails the test. A refusal without data comes back as undefined instead.
  const answer = await functions[functionId]?.(params, call);
  return (answer as { data: T }).data;
}

/**
 * The large page brings a whole result in one answer, so that tests can count and compare rows.
 * What a test passes is spread last and wins, even a sourceType of null.
 */
const search = (more: SearchRequest) =>
  ask<{ list: ProductItem[]; pages: number }>('app.production.product.searchForPage', {
    shopId: 1001,
    pageSize: 5000,
    sourceType: SOURCE_TYPE.online,
    ...more,
  });

it('has 20,000 goods that each code leads back to', () => {
  const goods = allGoods();
  expect(goods).toHaveLength(20_000);
  expect(new Set(goods.map(({ name }) => name)).size).toBe(20_000);
  for (const one of goods) {
    const code = barCodeOf(one);
    // Digits at even places weigh 1 and those at odd places 3, and with the check digit the sum
    // must be a multiple of 10. The wrong code 6901200000110 below comes to 42, so its last digit
    // doesn't fit.
    const sum = [...code].reduce((total, digit, at) => total + Number(digit) * (at % 2 ? 3 : 1), 0);
    const found = [goodsBySku(one.skuId), goodsByPriceTag(priceTagOf(one)), ...goodsByBarCode(code)];
    // A bar code may lead to several goods, so the match is looked for from place 2 on; without
    // that offset the sku's own hit at place 0 would count as one.
    if (code.length !== 13 || sum % 10 || found[0] !== one || found[1] !== one || !found.includes(one, 2))
      expect.fail(`${one.name}: ${code}`);
  }
  for (const wrong of ['', '0', '100199999', '6901200000110', 'x']) {
    // Exactly two entries are expected, so the bar code must add nothing at all, not even an
    // undefined.
    expect([goodsBySku(wrong), goodsByPriceTag(wrong), ...goodsByBarCode(wrong)]).toEqual([undefined, undefined]);
  }
});

// Each row holds the words for the title, the search, and a test that every product found must
// pass.
it.each<[string, SearchRequest, (item: ProductItem) => boolean]>([
  [
    'a brand and a kind written as one word',
    { skuSearchParam: '沁岚洗衣机' },
    (one) => /沁岚.*洗衣机/.test(`${one.skuName}`),
  ],
  [
    'prices',
    { minPrice: '500', maxPrice: '900' },
    ({ skuPrice }) => Number(skuPrice) >= 500 && Number(skuPrice) <= 900,
  ],
  ['brands', { brandName: '木澄|=|屿白' }, ({ skuName }) => /^(木澄|屿白)/.test(`${skuName}`)],
  ['brand numbers', { brandIds: '3003,3002' }, ({ skuName }) => /^(木澄|屿白)/.test(`${skuName}`)],
  ['a category', { thirdCategoryId: '1103' }, ({ skuName }) => /电视/.test(`${skuName}`)],
  ['own products', { qlsp: 1 }, ({ itemType }) => itemType === 1],
  ['machines for companies', { sourceType: 7, businessType: 2 }, ({ qljqsp }) => qljqsp === 1],
])('narrows a search by %s', async (_, request, fits) => {
  const { list } = await search(request);
  // An empty result would pass the next check without proving anything, so a fair number of rows
  // is asked for first.
  expect(list.length).toBeGreaterThan(20);
  // Comparing the misfits with an empty list makes a failure show the products themselves.
  expect(list.filter((one) => !fits(one))).toEqual([]);
});

it('offers conditions that narrow the search they belong to', async () => {
  const request = { shopId: 1001, sourceType: SOURCE_TYPE.store, skuSearchParam: '冰箱' };
  const { extAttrList } = await ask<{
    extAttrList: Array<{ attrId: string; attrName: string; extAttrList: Array<{ attrId: string }> }>;
  }>('app.production.product.searchConditions', request);
  const group = extAttrList.find(({ attrName }) => attrName === '总容积');
  const [first, second] = group?.extAttrList ?? [];
  // The three searches have no condition, one value, and two values of one group, joined as
  // first||second::group.
  const counts = await Promise.all(
    ['', `${first?.attrId}::${group?.attrId}`, `${first?.attrId}||${second?.attrId}::${group?.attrId}`].map(
      async (expandName) => (await search({ ...request, expandName })).list.length,
    ),
  );
  expect(counts[1]).toBeGreaterThan(0);
  // A second value of the same group must add products. If both had to hold at once, the number
  // could not grow.
  expect(counts[2]).toBeGreaterThan(counts[1] ?? 0);
  // Some products must lie outside both values, or the condition would narrow nothing.
  expect(counts[0]).toBeGreaterThan(counts[2] ?? 0);
});

it('sorts by price, page after page, and shows each product once', async () => {
  const pages = await Promise.all(
    [1, 2, 3].map((pageNum) => search({ skuSearchParam: '空调', pageSize: 200, sortType: SORT_TYPE.priceUp, pageNum })),
  );
  // Promise.all keeps the order of the requests, so the pages are joined as 1, 2, 3 whichever
  // answer comes first.
  const list = pages.flatMap((page) => page.list);
  const prices = list.map(({ skuPrice }) => Number(skuPrice));
  // The copy matters: sort works in place, and sorting prices itself would compare the list with
  // itself.
  expect(prices).toEqual([...prices].sort((a, b) => a - b));
  // Three pages of 200 make 600 only if each is full and no product appears on two of them.
  expect(new Set(list.map(({ skuId }) => skuId)).size).toBe(600);
});

it('tells single pieces apart, and their detail is that of the piece', async () => {
  for (const [request, businessTypes] of [
    [{ sourceType: SOURCE_TYPE.sample }, 3],
    [{ sourceType: null, clearSkuFlag: true }, 6],
  ] as const) {
    const { list } = await search(request);
    expect(new Set(list.map(({ sampleCode }) => sampleCode)).size).toBe(list.length);
    // Some sku must have more than one piece, which is why the detail has to be asked for by
    // sampleCode as well.
    expect(new Set(list.map(({ skuId }) => skuId)).size).toBeLessThan(list.length);
    // An empty list has already failed the check above, so the default only serves the types.
    const [{ skuId, sampleCode, skuPrice, realPrice } = { skuId: '' }] = list;
    const detail = await ask('app.production.product.queryBySkuId', { skuId, sampleCode, businessTypes, shopId: 1001 });
    // Where a row has a realPrice, that is the one to match; skuPrice stands in for it otherwise.
    expect(detail).toMatchObject({ skuId, sampleCode, salePrice: realPrice ?? skuPrice });
  }
});

it('asks the same price in a list and on the page, also of companies', async () => {
  const { list } = await search({ sourceType: SOURCE_TYPE.publicSales, businessType: 1, pageSize: 20 });
  // Companies get no member price, so neither the price nor its label may show in a row.
  expect(list.filter(({ plusPrice, promLabelVo }) => plusPrice || promLabelVo?.plusDiscount)).toEqual([]);
  for (const { skuId, skuPrice } of list) {
    const detail = await ask('app.production.product.queryBySkuId', { skuId, businessTypes: 4, shopId: 1001 });
    expect(detail).toMatchObject({ priceResult: { keplerPrice: skuPrice, plusPrice: null } });
  }
});

it('leads from a variant to the others of its product', async () => {
  const [goods] = allGoods();
  const detail = await ask<{ attrResult: { skuMap: Record<string, string> } }>('app.production.product.queryBySkuId', {
    skuId: goods?.skuId,
    shopId: 1001,
  });
  // Arrays are compared in order, so the map must list the variants as variantsOf does.
  expect(Object.values(detail.attrResult.skuMap)).toEqual(goods && variantsOf(goods).map(({ skuId }) => skuId));
});

it("keeps each member's collection, in groups", async () => {
  const skuIds = ['100200001', '100200002'];
  for (const skuId of skuIds) await ask('app.collect.product.collect', { skuId });
  const groupId = await ask('app.collect.product.group.add', { groupName: '新居' });
  await ask('app.collect.product.moveGroup', { skuIdList: ['100200001'], groupId });
  await ask('app.collect.product.topUp', { skuId: '100200001' });
  const query = async (groupIdList: unknown[]) => {
    const page = await ask<{ content: Array<{ skuId: string }> }>('app.collect.product.query', { groupIdList });
    return page.content.map(({ skuId }) => skuId);
  };
  // The second product was collected last and would lead; topUp has put the first before it. Only
  // two rows are compared, since the collection that the member began with may follow.
  expect((await query([])).slice(0, 2)).toEqual(['100200001', '100200002']);
  expect(await query([groupId])).toEqual(['100200001']);
  expect(await ask('app.production.product.queryBySkuId', { skuId: '100200001' })).toMatchObject({ collectStatus: 1 });
  // This takes the two products out again, but the new group stays.
  await ask('app.collect.product.collect.cancel', { skuIdList: skuIds });
  expect(await query([])).not.toContain('100200001');
});
