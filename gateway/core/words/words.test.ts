/*
 * Checks wording from the inside out: first the translators on plain strings, then gateway
 * functions called for a tenant and a language, so that what gets compared is the text a reader
 * would see. The later tests go through `ask`, whose defaults are zh_HK at T4. The store is opened
 * again before each test, but within one test later calls read what earlier ones saved, so their
 * order matters.
 */
import { beforeEach, expect, it, test } from 'vitest';
import { allGoods } from '../../product/data/goods';
import { kinds } from '../../product/data/goodsKinds';
import { functions } from '../functions';
import { openStore } from '../store';
import type { Answer } from '../types';
import { inEnglish } from './english';
import { hongKong } from './hongKong';
import { isCalled } from './isCalled';

beforeEach(() => openStore());

/** Asks as someone who works in Hong Kong, or for another tenant. */
async function ask<T>(functionId: string, params: object, language = 'zh_HK', tenant = 'T4') {
  const answer = await functions[functionId]?.(params, { functionId, pin: 'he_jianing', tenant, language });
  return answer as Answer & { data: T };
}

// The first name has undefined for its English because inEnglish is called here without its second
// argument; further down, names of goods are translated with true.
test.each([
  ['沁岚云汐 410 升十字门冰箱 自动制冰 月岩白', '沁嵐雲汐 410 公升十字門雪櫃 自動製冰 月岩白', undefined],
  ['库存不足，最多可买 2 件', '存貨不足，最多可買 2 件', 'Only 2 in stock'],
  ['满3000元减200元', '滿3000元減200元', 'Spend 3000, get 200 off'],
  ['空调以旧换新', '冷氣機以舊換新', 'Trade-in: Air conditioners'],
  ['延保一年、延保三年', '延長保養一年、延長保養三年', 'Warranty +1 year, Warranty +3 years'],
])('says "%s" in Hong Kong and in English', (text, chinese, english) => {
  expect([hongKong(text), inEnglish(text)]).toEqual([chinese, english]);
  // A second pass must change nothing: 410 升 has become 410 公升, and the 升 in it may not grow into
  // 公公升.
  expect(hongKong(chinese)).toBe(chinese);
});

test.each([
  ['zh_CN', '没有找到该订单'],
  ['zh_HK', '沒有找到該訂單'],
  ['en_US', 'No such order'],
])('refuses in the language of the call: %s', async (language, message) => {
  const query = { orderId: 'x', queryScene: 1 };
  // At T4 a text without English goes into Hong Kong wording whatever the language. This message
  // has English, so for zh_CN it stays in simplified characters there too.
  for (const tenant of ['T3', 'T4'])
    expect(await ask('app.ordering.order.queryOrderDetail', query, language, tenant)).toMatchObject({ message });
});

it('has an English name of its own for each of the goods', () => {
  const names = allGoods().map(({ name }) => inEnglish(name, true) ?? name);
  // A name without English falls back to its Chinese and is caught by the first half of the
  // pattern; the second half catches a missing part that was pasted into a sentence as
  // "undefined".
  expect(names.filter((name) => /[\u4e00-\u9fff]|undefined/.test(name))).toEqual([]);
  expect(new Set(names).size).toBe(names.length);
  expect(inEnglish('屿白映雪 30 平方米空气净化器 宠物家庭 云母白', true)).toBe(
    'Yubai Yingxue air purifier, 30 m², for pets, mica white',
  );
});

test.each(['冰箱', '雪櫃', '410 升', 'Fridge', 'moonstone', 'fridge, 410 L'])('finds goods by "%s"', (piece) => {
  expect(isCalled('沁岚云汐 410 升十字门冰箱 自动制冰 月岩白', piece)).toBe(true);
  // The kettle shares 云汐 and 升 with the fridge, so matching loose fragments instead of the whole
  // piece would fail here.
  expect(isCalled('木澄云汐 1.5 升电水壶 双层防烫 米白', piece)).toBe(false);
});

interface Attributes {
  attrResult: { salePropList: { salePropValues: string[] }[]; skuMap: Record<string, string> };
}

it('leads from an English colour and size to the sku', async () => {
  for (const { id, name } of kinds) {
    const skuId = allGoods().find(({ kindId }) => kindId === id)?.skuId;
    const { data } = await ask<Attributes>('app.production.product.queryBySkuId', { skuId }, 'en_US');
    const { salePropList, skuMap } = data.attrResult;
    const [colors = [], sizes = []] = salePropList.map(({ salePropValues }) => salePropValues);
    // Joined by a comma without a space, as the keys of skuMap are. Keys and choices are
    // translated separately, part by part, and a page finds the sku only if both come out in the
    // same words.
    const pairs = colors.flatMap((color) => sizes.map((size) => `${color},${size}`));
    // This holds one way only: each key has to be a pair on offer, while a pair may have no sku.
    // If either list were missing there would be no pairs, and only an empty skuMap would pass.
    expect(pairs, name).toEqual(expect.arrayContaining(Object.keys(skuMap)));
    expect(pairs.join()).not.toMatch(/[\u4e00-\u9fff]/);
  }
});

interface Found {
  list: { skuId: string; skuName: string }[];
}

it('names goods as the company does, and finds them by either name', async () => {
  const search = async (skuSearchParam: string, language?: string, tenant?: string) =>
    (await ask<Found>('app.production.product.searchForPage', { shopId: 1401, skuSearchParam }, language, tenant)).data
      .list;
  const [first] = await search('雪櫃');
  expect(first?.skuName).toContain('雪櫃');
  expect((await search('沁岚冰箱'))[0]?.skuName).toContain('雪櫃');
  // T3 isn't in Hong Kong, so a name for which inEnglish gives nothing comes back as it is kept,
  // in simplified characters, even though the call is in zh_HK and the search in traditional ones.
  expect((await search('洗衣機', 'zh_HK', 'T3'))[0]?.skuName).toContain('洗衣机');
  // A name copied from the screen has to lead back to the same goods, though it isn't the name
  // they are kept under.
  expect(await search(first?.skuName ?? '')).toContainEqual(first);
  expect((await search('洗衣機', 'en_US', 'T3'))[0]?.skuName).toContain('washing machine');
  for (const [word, name] of [
    ['雪櫃', 'fridge'],
    ['Refrigerators', 'fridge'],
    ['10kg washer', 'washing machine, 10 kg'],
    ['kettle 1.5', 'kettle, 1.5 L'],
  ] as const) {
    const found = await search(word, 'en_US');
    // Without this, an empty result would pass the next check, which only looks for names that
    // don't fit.
    expect(found.length).toBeGreaterThan(0);
    expect(found.filter(({ skuName }) => !skuName.includes(name))).toEqual([]);
    expect(await search(found[0]?.skuName ?? '', 'en_US')).toContainEqual(found[0]);
  }
});

it('keeps goods under their own names, whatever language they come back in', async () => {
  const [skuId, skuName] = ['100200003', 'Qinlan Yunxi washing machine'];
  // The form sends back the English name it was shown, next to the sku code.
  const goods = { skuCode: skuId, skuName, skuQuantity: 1 };
  const deposit = {
    customerPin: 'ho_ka_yan',
    customerName: '',
    customerPhone: '',
    totalAmount: 100,
    productList: [goods],
  };
  const { data } = await ask<object>('app.dailyDeposite.saveDeposit', deposit, 'en_US');
  // Read back with the defaults of `ask`, in zh_HK: had the English name been kept, there would be
  // no 洗衣機 in it.
  expect((await ask('app.dailyDeposite.getDepositDetail', data)).data).toMatchObject({
    depositProductList: [{ skuName: expect.stringContaining('洗衣機') }],
  });
  const plan = { storeId: 1401, poPlanItems: [{ id: skuId, skuId, skuName, skuPlanNum: 1 }] };
  await ask('app.internalAllo.applyPoPlan', plan, 'en_US');
  // The page holds a single plan, so the one just applied for has to come first.
  expect(
    (await ask('app.internalAllo.queryPoPlanByPage', { shopId: 1401, pageNum: 1, pageSize: 1 })).data,
  ).toMatchObject({
    list: [{ poPlanItemDtoList: [{ skuName: expect.stringContaining('洗衣機') }] }],
  });
  const old = {
    classificationCode: 'J02',
    classificationName: 'Fridges',
    standardCode: 'J0201',
    standardName: 'One door',
  };
  const visit = { customerPin: 'su_wan', receiverMobile: '13900000101', cityRegionCode: '330100' };
  await ask('app.tradeIn.order.submit', { ...old, ...visit }, 'en_US');
  const lately = { page: 0, size: 1, orderStatusList: [10], receiverMobile: '' };
  // The form sent "Fridges" and "One door" with codes J02 and J0201; what comes back is the
  // company's own wording for them.
  expect((await ask('app.tradeIn.order.page', lately)).data).toMatchObject({
    content: [{ classificationName: '雪櫃', standardName: '單門' }],
  });
});

it('tells a web page, which names no store, what goods cost where its reader works', async () => {
  const search = async (more = {}) =>
    (await ask<object>('app.production.product.searchForPage', { scanParam: '100200003', ...more })).data;
  expect(await search()).toMatchObject({ sign: 'HK$' });
  expect(await search()).toEqual(await search({ shopId: 1401 }));
  // Shows that the store counts at all; if shopId were ignored, the comparison before this one
  // would pass as well.
  expect(await search()).not.toEqual(await search({ shopId: 1001 }));
});

it('asks for Hong Kong dollars in Hong Kong, and leaves alone what people have written', async () => {
  const address = {
    pin: 'ho_ka_yan',
    name: '陈晓',
    mobile: '61230101',
    countyId: 810103,
    addressDetail: '弥敦道 1 号',
  };
  // A name next to a mobile is taken for a person's and left alone, as is the address detail,
  // while the county's name in the same record is turned into traditional characters.
  expect((await ask('app.cart.address.insertAddress', address)).data).toMatchObject([
    { name: '陈晓', addressDetail: '弥敦道 1 号', countyName: '油尖旺區' },
  ]);
  const { dataList } = await ask('app.message.list', { firstLevelCode: '02', page: 0, size: 20 }, 'en_US');
  const titles = (dataList as { title: string }[]).map(({ title }) => title);
  // wordsFor puts HK$ in place of ¥ after translating, so an English sentence gets it too. One
  // such title in the list is enough.
  expect(titles).toContainEqual(expect.stringMatching(/^New order, HK\$[\d.]+ to pay$/));
});
