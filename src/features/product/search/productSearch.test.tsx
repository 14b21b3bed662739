/*
 * Drives the search history and the page of scanned products through a fresh app in each test, by
 * dispatching named actions and then reading state, storage or the rendered page. The page test
 * takes its products from a canned answer and checks which requests were sent.
 */
import { act, render, screen } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { StorageUtil } from '#/shell/storage';
import QrCodeProductListPage from './QrCodeProductListPage';

const key = 'normal_0_p';
beforeEach(() => void playRouter('HomeView'));

test('the history holds the last ten words, each once, the newest first', async () => {
  const app = freshApp();
  const words = () => app.getState().searchHistory.historyList;
  const search = (searchValue: string) => app.dispatch({ type: 'searchHistory/putStorage', searchValue, key });
  for (const word of ['phone', 'tv']) await search(word);
  await search('tv');
  expect(words()).toEqual(['tv', 'phone']);
  await search('phone');
  // The trailing space makes this a different word, so "tv" stays in the list beside it.
  await search('tv ');
  expect(words()).toEqual(['tv ', 'phone', 'tv']);
  // Eight more words on top of three make eleven, so the oldest, "tv", falls off the end.
  for (let i = 1; i <= 8; i += 1) await search(`${i}`);
  expect(words()).toEqual(['8', '7', '6', '5', '4', '3', '2', '1', 'tv ', 'phone']);

  // Empties the state alone, so the ten words that come back must have been read from storage.
  app.dispatch({ type: 'searchHistory/setHistoryList', historyList: [] });
  await app.dispatch({ type: 'searchHistory/getHistoryList', key });
  expect(words().length).toBe(10);
  await app.dispatch({ type: 'searchHistory/deleteHistory', key });
  expect([words(), await StorageUtil.get(key)]).toEqual([[], null]);
  expect(app.getState().searchHistory.searchValue).toBe('');
});

test('a damaged history counts as none', async () => {
  const app = freshApp();
  // Cut-off JSON under the key: the next word has to start a new list instead of failing on the
  // old one.
  await StorageUtil.save(key, '{"tv":');
  await app.dispatch({ type: 'searchHistory/putStorage', searchValue: 'tv', key });
  expect(await StorageUtil.get(key)).toBe('["tv"]');
});

test.each([
  ['publicSales', '满减工程机'],
  ['normal', '满减'],
])('the products of a code, in a sale of type "%s", carry the labels %s', async (businessType, labels) => {
  const product = { skuId: '7', skuName: '冰箱', skuPrice: '', qljqsp: 1, promLabelVo: { pfName: ['满减'] } };
  const app = freshApp({
    answers: { 'app.production.product.searchForPage': { data: { list: [product, { skuId: '8' }], pages: 1 } } },
  });
  app.dispatch({ type: 'Common/setBusinessType', businessType });
  // The page takes its code from this request, so it must be in the state before rendering.
  app.dispatch({ type: 'scanProductList/setSearchRequest', searchRequest: { scanParam: '69', pageNum: 1 } });
  await act(async () => void render(<QrCodeProductListPage sourceType={businessType} />));
  const row = await screen.findByRole('button', { name: /^冰箱/ });
  expect(row.textContent).toBe(`冰箱商品编码：7暂无报价${labels}`);
  // A single entry also proves that rendering sent just one request.
  expect(app.calls.map(({ params }) => params.scanParam)).toEqual(['69']);
  expect(screen.getByText('已显示全部商品')).toBeTruthy();
});
