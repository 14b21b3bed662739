/*
 * Dispatches the actions of productList and scanProductList and checks the store, the requests and
 * the toasts that follow. One fake answers searches and another the conditions; the app gets
 * wrappers around both, so a test can swap them between two calls. Where the order of answers
 * matters, held keeps them back until the test gives them. Each test starts with a new app and the
 * default answers.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { type App, freshApp } from '#/../tests/freshApp';
import { KivToast } from '#/components/dialog/KivToast';
import { NOT_ASKED } from './productListModel';
import type { SearchRequest } from './searchRecords';

const SEARCH = 'app.production.product.searchForPage';
const CONDITIONS = 'app.production.product.searchConditions';

let app: App;
/** What the gateway finds; a test puts its own in place. */
let answer: (request: SearchRequest) => object | Promise<object>;
let conditions: (request: SearchRequest) => object | Promise<object>;
let toasts: string[];

/**
 * The number says how many pages the search has in all, not how many products: found(2, 'a', 'b')
 * is one page of two.
 */
const found = (pages: number, ...skuIds: string[]) => ({
  data: { pages, addrPrefix: 'https://img/', list: skuIds.map((skuId) => ({ skuId })) },
});
const failure = { success: false, code: '500', message: '系统维护中' };

/** Answers that the test gives when it likes, by search word. */
function held() {
  // There is one place for each word, so a second request for the same word would push out the
  // first, which then stays unanswered. Overlapping searches need words of their own.
  const waiting: Record<string, (body: object) => void> = {};
  return {
    answer: ({ skuSearchParam = '' }: SearchRequest) =>
      new Promise<object>((resolve) => {
        waiting[skuSearchParam] = resolve;
      }),
    // Does nothing for a word that hasn't been asked for yet, so a test awaits asked first.
    give: (word: string, body: object) => waiting[word]?.(body),
    asked: (word: string) => vi.waitFor(() => expect(waiting[word]).toBeDefined()),
  };
}

beforeEach(() => {
  answer = () => found(1);
  conditions = () => ({ data: { brandList: [] } });
  app = freshApp({
    answers: { [SEARCH]: (request) => answer(request), [CONDITIONS]: (request) => conditions(request) },
  });
  toasts = [];
  vi.spyOn(KivToast, 'showString').mockImplementation((text) => void toasts.push(text));
});

const state = () => app.getState().productList;
/**
 * A piece with a code of its own shows as that code, others as their sku, so that samples of one
 * sku can be told apart.
 */
const shown = () => state().productListInfo.map(({ sampleCode, skuId }) => sampleCode ?? skuId);
const calls = (id: string) => app.calls.filter(({ functionId }) => functionId === id).map(({ params }) => params);
/**
 * Counts as a new search unless the caller sets refreshFlag to false, which adds a further page to
 * the list.
 */
const search = (searchRequest: SearchRequest, more: { refreshFlag?: boolean; sift?: boolean; tab?: number } = {}) =>
  app.dispatch({ type: 'productList/getProductList', searchRequest, refreshFlag: true, ...more });

test('asks for the store and its region, shows the page, and loads what it can be narrowed by', async () => {
  app.dispatch({ type: 'Common/setUserInfo', userInfo: { shopId: 7 } });
  // The region goes out under other names, such as storeAddressCountry as countyId. The shop's id
  // alone decides whether it is sent, so a town of '0' goes along too.
  const region = { storeAddressProvince: '15', storeAddressCity: '1213', storeAddressCountry: '3411' };
  const shopInfo = { ...app.getState().Common.shopInfo, id: 7, ...region, storeAddressStreet: '0' };
  app.dispatch({ type: 'Common/updateState', payload: { shopInfo, salesScene: 'opportunitySales' } });
  answer = () => found(1, 'a', 'b');
  expect(await search({ pageNum: 1, skuSearchParam: 'tv' })).toEqual([{ skuId: 'a' }, { skuId: 'b' }]);
  const request = {
    pageNum: 1,
    skuSearchParam: 'tv',
    shopId: 7,
    provinceId: '15',
    cityId: '1213',
    countyId: '3411',
    townId: '0',
    qlsp: 1,
  };
  // The conditions may still be under way when the search itself has ended, so they are waited for
  // before the calls are counted.
  await vi.waitFor(() => expect(state().filtrateInfo).toEqual({ brandList: [] }));
  expect(calls(SEARCH)).toEqual([request]);
  expect(calls(CONDITIONS)).toEqual([request]);
  expect(state()).toMatchObject({
    searchRequest: request,
    loadingState: 0,
    totalPage: 1,
    addrPrefix: 'https://img/',
    failed: false,
  });
});

/**
 * Both kinds make hasSingles true, one by its source and the other by its flag, so eachOnce goes
 * by the sampleCode where there is one.
 */
const sample = { sourceType: 3 } as const;
const clearance = { sourceType: null, clearSkuFlag: true } as const;
const list = (...items: object[]) => ({ data: { pages: 1, list: items } });

// The first number is the loading state: 0 if the page asked for equals the number of pages, else
// -1. No products with 0 pages thus end on -1, as 0 isn't 1. The second number is how often the
// conditions were asked for, which samples and clearance goods don't do.
test.each<[string, SearchRequest, object, string[], number, number]>([
  ['nothing', { pageNum: 1 }, found(0), [], -1, 1],
  ['no data', { pageNum: 1 }, {}, [], -1, 1],
  ['a page without a list', { pageNum: 1 }, { data: { pages: 3 } }, [], -1, 1],
  ['a product twice', { pageNum: 1 }, found(2, 'a', 'b', 'a'), ['a', 'b'], -1, 1],
  [
    'samples of one sku',
    { pageNum: 1, ...sample },
    list({ skuId: 'a', sampleCode: 'S1' }, { skuId: 'a', sampleCode: 'S2' }, { skuId: 'b', sampleCode: 'S1' }),
    ['S1', 'S2'],
    0,
    0,
  ],
  [
    'clearance goods without a code of their own',
    { pageNum: 1, ...clearance },
    list({ skuId: 'a' }, { skuId: 'b' }, { skuId: 'a' }),
    ['a', 'b'],
    0,
    0,
  ],
])('%s', async (_, request, body, products, loadingState, conditionsAsked) => {
  answer = () => body;
  await search(request);
  // Pieces a/S1, a/S2 and b/S1 leave S1 and S2: the code decides even across skus, and the first
  // piece stays. Clearance goods without a code are compared by sku.
  expect(shown()).toEqual(products);
  expect(state().loadingState).toBe(loadingState);
  await vi.waitFor(() => expect(calls(CONDITIONS)).toHaveLength(conditionsAsked));
});

test('pages follow each other; one that fails takes nothing away and can be had again', async () => {
  answer = ({ pageNum }) => (pageNum === 1 ? found(2, 'a', 'b') : failure);
  await search({ pageNum: 1 });
  const next = () => search({ pageNum: 2 }, { refreshFlag: false, sift: false });
  expect(await next()).toBeUndefined();
  expect(toasts).toEqual(['系统维护中']);
  expect(shown()).toEqual(['a', 'b']);
  // The request stays at page 1 and the total at 2, so that page 2 can be asked for again.
  expect(state()).toMatchObject({ failed: true, loadingState: -1, totalPage: 2, searchRequest: { pageNum: 1 } });

  answer = () => found(2, 'b', 'c');
  await next();
  // Page 2 brings b again, which keeps its place from page 1: a, b and then b, c give a, b, c.
  expect(shown()).toEqual(['a', 'b', 'c']);
  expect(state()).toMatchObject({ failed: false, loadingState: 0, searchRequest: { pageNum: 2 } });
  await vi.waitFor(() => expect(calls(CONDITIONS)).toHaveLength(1));
});

test('numbers may come as texts, and a further page may come empty', async () => {
  answer = () => ({ data: { pages: '2', addrPrefix: null, list: [{ skuId: 'a' }] } });
  await search({ pageNum: 1 });
  // The text '2' is compared as a number: it isn't 1, so more may follow, but it equals the page
  // in the next step, where the state turns to 0. A prefix of null is kept as an empty text.
  expect(state()).toMatchObject({ loadingState: -1, totalPage: 2, addrPrefix: '' });
  await search({ pageNum: 2 }, { refreshFlag: false });
  expect(state()).toMatchObject({ loadingState: 0, totalPage: 2 });
  answer = () => ({ data: null });
  await search({ pageNum: 3 }, { refreshFlag: false });
  // Page 2 brought the same product again and page 3 came without data. Neither adds or removes a
  // row.
  expect(shown()).toEqual(['a']);
});

test('a new search that fails shows nothing of the one before, and keeps what can be asked again', async () => {
  answer = () => found(1, 'a');
  await search({ pageNum: 1, skuSearchParam: 'tv' });
  answer = () => failure;
  await search({ pageNum: 1, skuSearchParam: 'fan' });
  expect(shown()).toEqual([]);
  // Unlike a further page that fails, a failed first page leaves its own request in the state, so
  // a retry looks for "fan" and not for "tv".
  expect(state()).toMatchObject({ failed: true, loadingState: 0, searchRequest: { skuSearchParam: 'fan' } });
});

test.each([
  ['finds other goods', found(3, 'old')],
  ['fails', failure],
])('an answer that comes after a newer search changes nothing: %s', async (_, late) => {
  const gateway = held();
  answer = gateway.answer;
  const first = search({ pageNum: 1, skuSearchParam: 'tv' });
  // The first search has to reach the gateway before the second starts, or there would be no old
  // answer to come late.
  await gateway.asked('tv');
  const second = search({ pageNum: 1, skuSearchParam: 'fan' });
  await gateway.asked('fan');
  gateway.give('fan', found(1, 'new'));
  await second;
  // "fan" is already shown when "tv" is answered. The late answer is dropped as a whole: its
  // search ends with undefined, and neither its three pages nor its error message gets through.
  gateway.give('tv', late);
  expect(await first).toBeUndefined();
  expect(shown()).toEqual(['new']);
  expect(state()).toMatchObject({ totalPage: 1, loadingState: 0, searchRequest: { skuSearchParam: 'fan' } });
  expect(toasts).toEqual([]);
});

test('the newest conditions win, and old ones stay when new ones fail', async () => {
  const gateway = held();
  conditions = gateway.answer;
  const ask = (skuSearchParam: string) =>
    app.dispatch({ type: 'productList/getFiltrateInfo', params: { skuSearchParam } });
  const brandsOf = (name: string) => ({ data: { brandList: [{ brandId: name, brandName: name }] } });
  // Both are under way together. "fan" was asked for last, so its brands have to stay even though
  // the answer for "tv" arrives after them.
  const [old, recent] = [ask('tv'), ask('fan')];
  await gateway.asked('fan');
  gateway.give('fan', brandsOf('fan'));
  await recent;
  gateway.give('tv', brandsOf('tv'));
  await old;
  expect(state().filtrateInfo).toEqual(brandsOf('fan').data);
  conditions = () => failure;
  await ask('lamp');
  expect(state().filtrateInfo).toEqual(brandsOf('fan').data);
});

test('what is under way when a list closes, or for a tab that no longer shows, is dropped', async () => {
  const gateway = held();
  answer = gateway.answer;
  const closed = search({ skuSearchParam: 'tv' });
  await gateway.asked('tv');
  // Closing resets the state while "tv" is still unanswered. The answer must not fill the closed
  // list again, so the loading state stays at NOT_ASKED.
  app.dispatch({ type: 'productList/setProductListInit' });
  gateway.give('tv', found(1, 'a'));
  await closed;
  expect(state()).toMatchObject({ productListInfo: [], loadingState: NOT_ASKED, filtrateInfo: null });

  // This search belongs to tab 0. The tab turns to 1 before the answer comes, so its product stays
  // out of the list.
  const other = search({ skuSearchParam: 'fan' }, { tab: 0 });
  await gateway.asked('fan');
  app.dispatch({ type: 'productList/setTabType', tabType: 1 });
  gateway.give('fan', found(1, 'a'));
  await other;
  expect(state()).toMatchObject({ productListInfo: [], loadingState: -1 });
});

test('an empty list of skus asks for nothing, and an answer that makes no sense ends the loading too', async () => {
  answer = () => found(1, 'a');
  await search({ pageNum: 1 });
  // An empty skuIds differs from none at all: there is nothing to look for, so the list is emptied
  // and counts as complete without a call. The one call counted below is the search before.
  await search({ skuIds: [] });
  expect(calls(SEARCH)).toHaveLength(1);
  expect(state()).toMatchObject({ productListInfo: [], loadingState: 0 });

  // A list that isn't an array can't be worked through. The error is recorded once, and the state
  // still leaves loading, marked as failed.
  answer = () => ({ data: { pages: 1, list: {} } });
  await search({ pageNum: 1 });
  expect(app.errors).toHaveLength(1);
  expect(state()).toMatchObject({ failed: true, loadingState: -1 });
});

test('a look-up of a scanned code answers exactly once, and its pages follow each other', async () => {
  // Both callbacks write here, so a look-up that answered twice or not at all would change the
  // length. The three look-ups give a list, undefined and the gateway's message.
  const answered: unknown[] = [];
  const lookUp = () =>
    app.dispatch({
      type: 'scanProductList/queryProduct',
      searchRequest: { pageNum: 1, scanParam: '690' },
      resolve: ({ list }) => answered.push(list),
      reject: ({ resCodeToMessage }) => answered.push(resCodeToMessage),
    });
  answer = () => found(2, 'a');
  await lookUp();
  answer = () => ({});
  await lookUp();
  answer = () => failure;
  await lookUp();
  expect(answered).toEqual([[{ skuId: 'a' }], undefined, '系统维护中']);

  const page = (pageNum: number) =>
    app.dispatch({ type: 'scanProductList/getProductList', searchRequest: { pageNum }, refreshFlag: pageNum === 1 });
  // Each page brings its own number and "a". Page 1 gives 1, a and page 2 gives 2, a; the second
  // "a" is dropped, which leaves 1, a, 2.
  answer = ({ pageNum }) => found(2, `${pageNum}`, 'a');
  await page(1);
  await page(2);
  expect(app.getState().scanProductList).toMatchObject({
    productListInfo: [{ skuId: '1' }, { skuId: 'a' }, { skuId: '2' }],
    loadingState: 0,
    searchRequest: { pageNum: 2 },
  });
});

test('the page of a code reloads what was looked up last, and a senseless answer ends its loading', async () => {
  const gateway = held();
  answer = gateway.answer;
  const lookUp = (skuSearchParam: string) =>
    app.dispatch({ type: 'scanProductList/queryProduct', searchRequest: { skuSearchParam } });
  const old = lookUp('1');
  await gateway.asked('1');
  const recent = lookUp('2');
  await gateway.asked('2');
  gateway.give('2', found(1, 'b'));
  await recent;
  gateway.give('1', found(1, 'a'));
  await old;
  // The answer for "1" came last, but the request that is kept belongs to the newest look-up.
  expect(app.getState().scanProductList.searchRequest.skuSearchParam).toBe('2');

  answer = () => ({ data: { pages: 1, list: {} } });
  await app.dispatch({ type: 'scanProductList/getProductList', searchRequest: { pageNum: 1 }, refreshFlag: true });
  expect(app.getState().scanProductList).toMatchObject({ loadingState: -1, failed: true });
});
