/*
 * Runs the product area's model and effects in a fresh app whose gateway answers come from
 * variables that a test can replace. `load`, `more`, `choose` and `chooseCategory` dispatch the
 * effects, `shown` reads back the ids under the active tab, and `app.calls` tells which requests
 * went out. Tests about late answers hold one back with `held()`, change tab, category or store
 * meanwhile, then release it and wait for the overtaken load to end. The table of star cases calls
 * the parser directly.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { type App, freshApp } from '#/../tests/freshApp';
import { KivToast } from '#/components/dialog/KivToast';
import { productAreaOf, type TabType } from './productAreaModel';
import { parseHomepageTopicStarList } from './starList';

interface Query {
  type: number;
  tagType?: number;
  page: number;
  thirdCategoryId: string;
}
type Answer = object | Promise<object>;

let app: App;
/** What the strategy answers; a test puts its own in place. */
let answer: (query: Query) => Answer;
/** The record of the store, which may come late. */
let store: Answer;
let toasts: string[];

const goods = (...ids: string[]) => ids.map((skuId) => ({ skuId }));
const page = (ids: string[], last = true, more: object = {}) => ({
  data: { pageData: { content: goods(...ids), last }, ...more },
});
const failure = { success: false, code: '500' };
/** An answer that the test gives when it likes. */
function held() {
  // The promise runs its executor at once, so by the time `held` returns this empty function has
  // given way to the real `resolve`.
  let give = (_: object) => {};
  const promise = new Promise<object>((resolve) => {
    give = resolve;
  });
  return { promise, give };
}

beforeEach(() => {
  // The handlers below read `answer` and `store` only when a request arrives, so a test can change
  // them after the app is made, even between two pages.
  answer = () => page([]);
  store = { data: { id: 1 } };
  app = freshApp({
    answers: {
      'app.product.strategy.hot.query': (query: Query) => answer(query),
      'app.vShelf.homepage.topic': { data: {} },
      'app.store.getDetail': () => store,
    },
  });
  toasts = [];
  vi.spyOn(KivToast, 'show').mockImplementation((text) => void toasts.push(text));
  app.dispatch({ type: 'Common/setUserInfo', userInfo: { pin: 'p', shopId: 1 } });
});

const area = () => productAreaOf(app.getState());
/**
 * Undefined as long as the active tab has no record, which is not the same as the empty list of a
 * tab whose load brought nothing.
 */
const shown = () => area().resultsMap[area().activeTab]?.list.map(({ skuId }) => skuId);
const load = () => app.dispatch({ type: 'NewHomeProductArea/initData' });
const more = () => app.dispatch({ type: 'NewHomeProductArea/loadMore' });
const choose = (tabType: TabType) => app.dispatch({ type: 'NewHomeProductArea/chooseTab', tabType });
const chooseCategory = (categoryId: string) => app.dispatch({ type: 'NewHomeProductArea/chooseCategory', categoryId });

test('begins with the first tab that has products; the later ones load when pressed', async () => {
  const washers = { categoryId: 'w', categoryName: '洗衣机' };
  answer = ({ type }) => (type === 2 ? page(['a'], true, { categoryList: [washers] }) : page([]));
  await load();
  expect(area().activeTab).toBe(2);
  expect(Object.keys(area().resultsMap).sort()).toEqual(['1', '2', 'T1']);
  expect(area().categoryList).toEqual([washers]);
  // T1 and tab 1 both ask for type 1 and differ only in `tagType`. Both come back empty, so tab 2
  // is asked third, and its product ends the search before the stars.
  expect(app.calls.map(({ params }) => params)).toEqual([
    { type: 1, tagType: 1, page: 1, size: 10, queryScene: 1, thirdCategoryId: '' },
    { type: 1, page: 1, size: 10, queryScene: 1, thirdCategoryId: '' },
    { type: 2, page: 1, size: 10, queryScene: 1, thirdCategoryId: '' },
  ]);
});

test('pages join, each product once; a failed one is asked for again', async () => {
  answer = () => page(['a', 'b'], false);
  await load();
  answer = () => failure;
  await more();
  expect(shown()).toEqual(['a', 'b']);
  // Page 2 brings b and c2, page 3 brings b and c3, and the repeated b is dropped. Page 3 is also
  // the last, so the third `more` below sends nothing and the pages asked for are 1, 2, 2, 3.
  answer = ({ page: number }) => page([`b`, `c${number}`], number === 3);
  await more();
  await more();
  await more();
  expect(shown()).toEqual(['a', 'b', 'c2', 'c3']);
  expect(app.calls.map(({ params }) => params.page)).toEqual([1, 2, 2, 3]);
});

test('a tab chosen during the first load stays', async () => {
  const first = held();
  answer = ({ tagType }) => (tagType ? first.promise : page(['chosen']));
  const loading = load();
  // The first request has to be out before the tab is chosen, or the choice would not fall into
  // the running load.
  await vi.waitFor(() => expect(app.calls.length).toBe(1));
  await choose(2);
  first.give(page(['late']));
  await loading;
  expect(area().activeTab).toBe(2);
  expect(shown()).toEqual(['chosen']);
});

test('a late page does not join the products of another category', async () => {
  answer = () => page(['a'], false);
  await load();
  const late = held();
  answer = ({ page: number }) => (number === 2 ? late.promise : page(['washer']));
  const loading = more();
  await vi.waitFor(() => expect(app.calls.length).toBe(2));
  await chooseCategory('w');
  late.give(page(['late']));
  await loading;
  expect(shown()).toEqual(['washer']);
  expect(app.calls.at(-1)?.params.thirdCategoryId).toBe('w');
});

test('a tab with products is shown again at once, but not one that a category has narrowed', async () => {
  answer = ({ type, thirdCategoryId }) => page([`${type}${thirdCategoryId}`]);
  await load();
  await choose(2);
  await choose('T1');
  expect(app.calls.length).toBe(2);
  await chooseCategory('w');
  await choose(2);
  await choose('T1');
  expect(shown()).toEqual(['1']);
  // Call 3 narrowed T1 to category w. Tab 2 then came from its kept record, and going back to T1
  // was call 4, because its list held only products of w.
  expect(app.calls.length).toBe(4);
});

test('presses while the shown tab loads do nothing; a failed one says so and loads again', async () => {
  answer = () => page(['a']);
  await load();
  const slow = held();
  answer = () => slow.promise;
  const loading = choose(1);
  // Ignored, because the record of tab 1 is still marked as loading.
  await choose(2);
  expect(area().activeTab).toBe(1);
  slow.give(failure);
  await loading;
  expect(toasts).toEqual(['加载失败，请重试']);
  expect(area().resultsMap[1]).toMatchObject({ list: [], failed: true, loading: false });
  answer = () => page(['b']);
  // Tab 1 was chosen by hand, so although it is empty this load asks for it alone and does not
  // begin again with T1.
  await load();
  expect(area().activeTab).toBe(1);
  expect(shown()).toEqual(['b']);
});

test('another store shows nothing of the one before, even when its own answer fails', async () => {
  answer = () => page(['old'], true, { defaultShopName: '滨江路店' });
  await load();
  expect(area().defaultShopName).toBe('滨江路店');
  const late = held();
  answer = () => late.promise;
  const renewing = load();
  await vi.waitFor(() => expect(app.calls.length).toBe(2));
  app.dispatch({ type: 'Common/setUserInfo', userInfo: { pin: 'p', shopId: 2 } });
  // The old list is still in the state, but its owner no longer matches, so the area already reads
  // as the initial one before the next load.
  expect(shown()).toBeUndefined();
  answer = () => failure;
  await load();
  late.give(page(['late'], true, { defaultShopName: '滨江路店' }));
  await renewing;
  expect(shown()).toEqual([]);
  expect(area().defaultShopName).toBe('');
});

test('a home opened again keeps its first page while that is renewed', async () => {
  const ids = Array.from({ length: 10 }, (_, id) => `${id}`);
  answer = ({ page: number }) => (number === 1 ? page(ids, false) : page(['x']));
  await load();
  await more();
  // The renewal cuts the eleven products to the first ten and sets the page back to 1. As it
  // fails, those ten stay, and the next `more` asks for page 2.
  answer = () => failure;
  await load();
  expect(shown()).toEqual(ids);
  answer = () => page(['x']);
  await more();
  expect(shown()).toEqual([...ids, 'x']);
});

const star = (dataConfig: unknown, type: string | number = '4000') =>
  parseHomepageTopicStarList({
    componentList: [{ type: '1' }, { type, dataConfig }],
    productList: [{ code: 'a', masterImageUrl: 'a.png' }, { code: '7' }, { code: 'b' }],
  }).map(({ skuCode }) => skuCode);
/**
 * `JSON.stringify` leaves out an undefined `skuId`, so such an entry becomes an empty object.
 */
const config = (...skuIds: unknown[]) =>
  JSON.stringify({ productManager: { productList: skuIds.map((skuId) => ({ skuId })) } });

// An undefined type falls back to `star`'s default '4000'. In the digits case the configured 7 is
// a number while the product's code is the text '7', so they don't match.
test.each<[string, unknown, string | number | undefined, string[]]>([
  ['in the configured order, without unknown ones', config('b', 'x', 'a', undefined), undefined, ['b', 'a']],
  ['a number is not the same digits as text', config(7), undefined, []],
  ['the component may be numbered', config('a'), 4000, ['a']],
  ['no component', config('a'), '5', []],
  ['not a text', { productManager: {} }, undefined, []],
  ['broken', '{', undefined, []],
  ['empty', 'null', undefined, []],
])('stars: %s', (_, dataConfig, type, expected) => expect(star(dataConfig, type)).toEqual(expected));

test('asks for star products only once it is known where the store is', async () => {
  const late = held();
  // The default answer has no products, so the search goes on to the stars, whose request takes
  // its province from this record.
  store = late.promise;
  const loading = load();
  const asked = () => app.calls.filter(({ functionId }) => functionId === 'app.vShelf.homepage.topic');
  await vi.waitFor(() => expect(app.calls.at(-1)?.functionId).toBe('app.store.getDetail'));
  expect(asked()).toEqual([]);
  late.give({ data: { id: 1, storeAddressProvince: '15' } });
  await loading;
  expect(asked()).toMatchObject([{ params: { provinceCode: '15' } }]);
});
