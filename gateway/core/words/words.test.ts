import { beforeEach, expect, it, test } from 'vitest';
import { functions } from '../functions';
import { openStore } from '../store';
import type { Answer } from '../types';
import { inEnglish } from './english';
import { hongKong } from './hongKong';

beforeEach(() => openStore());

/** Asks as someone who works in Hong Kong, or for another tenant. */
async function ask<T>(functionId: string, params: object, language = 'zh_HK', tenant = 'T4') {
  const answer = await functions[functionId]?.(params, { functionId, pin: 'he_jianing', tenant, language });
  return answer as Answer & { data: T };
}

test.each([
  ['沁岚云汐 410 升十字门冰箱 自动制冰 月岩白', '沁嵐雲汐 410 公升十字門雪櫃 自動製冰 月岩白', undefined],
  ['库存不足，最多可买 2 件', '存貨不足，最多可買 2 件', 'Only 2 in stock'],
  ['满3000元减200元', '滿3000元減200元', 'Spend 3000, get 200 off'],
  ['空调以旧换新', '冷氣機以舊換新', 'Trade-in: Air conditioners'],
  ['延保一年、延保三年', '延長保養一年、延長保養三年', 'Warranty +1 year, Warranty +3 years'],
])('says "%s" in Hong Kong and in English', (text, chinese, english) => {
  expect([hongKong(text), inEnglish(text)]).toEqual([chinese, english]);
  expect(hongKong(chinese)).toBe(chinese);
});

test.each([
  ['zh_CN', '没有找到该订单'],
  ['zh_HK', '沒有找到該訂單'],
  ['en_US', 'No such order'],
])('refuses in the language of the call: %s', async (language, message) => {
  const query = { orderId: 'x', queryScene: 1 };
  for (const tenant of ['T3', 'T4'])
    expect(await ask('app.ordering.order.queryOrderDetail', query, language, tenant)).toMatchObject({ message });
});

interface Found {
  list: { skuId: string; skuName: string }[];
}

it('names goods as the company does, and finds them by either name', async () => {
  const search = async (skuSearchParam: string, tenant?: string) =>
    (await ask<Found>('app.production.product.searchForPage', { shopId: 1401, skuSearchParam }, 'en_US', tenant)).data
      .list;
  const [first] = await search('雪櫃');
  expect(first?.skuName).toContain('雪櫃');
  expect((await search('沁岚冰箱'))[0]?.skuName).toContain('雪櫃');
  expect((await search('洗衣機', 'T3'))[0]?.skuName).toContain('洗衣机');
  expect(await search(first?.skuName ?? '')).toContainEqual(first);
});

it('asks for Hong Kong dollars in Hong Kong, and leaves alone what people have written', async () => {
  const address = {
    pin: 'ho_ka_yan',
    name: '陈晓',
    mobile: '61230101',
    countyId: 810103,
    addressDetail: '弥敦道 1 号',
  };
  expect((await ask('app.cart.address.insertAddress', address)).data).toMatchObject([
    { name: '陈晓', addressDetail: '弥敦道 1 号', countyName: '油尖旺區' },
  ]);
  const { dataList } = await ask('app.message.list', { firstLevelCode: '02', page: 0, size: 20 }, 'en_US');
  const titles = (dataList as { title: string }[]).map(({ title }) => title);
  expect(titles).toContainEqual(expect.stringMatching(/^New order, HK\$[\d.]+ to pay$/));
});
