/*
 * Tests the lists of single pieces and of goods for companies against a fake server. Each test
 * sets answer, the function that replies to a search, and may swap it midway; asked() then shows
 * which searches went out. open() puts the kind of sale into the store, renders the given list as
 * the sole screen and lets the first effects run.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react';
import type { ComponentType } from 'react';
import { beforeEach, expect, it, test, vi } from 'vitest';
import { type App, freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { press } from '#/../tests/press';
import { Global } from '#/shell/Global';
import PublicProductListView from '../publicSales/PublicProductListView';
import type { ProductItem, SearchRequest } from '../search/searchRecords';
import PrototypeProductListView from './PrototypeProductListView';

const SEARCH = 'app.production.product.searchForPage';
const CONDITIONS = 'app.production.product.searchConditions';

const Stack = createNativeStackNavigator();

let app: App;
/**
 * Looked up anew at each request, through the wrapper in beforeEach, so assigning it changes the
 * answers of an app that already runs.
 */
let answer: (request: SearchRequest) => object | Promise<object>;
let routes: readonly string[];

const item = (skuId: string, more?: Partial<ProductItem>): ProductItem => ({
  skuId,
  skuName: `goods ${skuId}`,
  skuPrice: 900,
  marketable: true,
  ...more,
});
/**
 * The shape of a successful search: the number of pages, and the products of this one.
 */
const found = (pages: number, ...list: ProductItem[]) => ({ data: { pages, list } });
const asked = (id = SEARCH) =>
  app.calls.filter(({ functionId }) => functionId === id).map(({ params }) => params as SearchRequest);

// The default answer has two pages with one product. The search word is set before any list is
// rendered, so the first request already carries it.
beforeEach(() => {
  answer = () => found(2, item('1'));
  app = freshApp({
    answers: {
      [SEARCH]: (request: SearchRequest) => answer(request),
      [CONDITIONS]: { data: { brandList: ['A', 'B'].map((name) => ({ brandId: `${name}1`, brandName: name })) } },
    },
  });
  routes = playRouter('home', 'ProductListSearch', 'list');
  app.dispatch({ type: 'searchHistory/setSearchValue', searchValue: '冰箱' });
});

/**
 * The kind of sale goes first because the list of pieces reads it only at mount. The empty act at
 * the end lets pending effects and promises settle.
 */
async function open(businessType: string, List: ComponentType) {
  app.dispatch({ type: 'Common/setBusinessType', businessType });
  render(
    <NavigationContainer>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="list" component={List} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await act(async () => {});
}

// The same piece has skuPrice 900 and realPrice 600: a sample is shown at the first, clearance
// goods at the second.
it.each([
  ['prototype', { sourceType: 3, clearSkuFlag: false }, '¥900.00'],
  ['clearance', { sourceType: null, clearSkuFlag: true }, '¥600.00'],
])('in a sale of type "%s", lists each piece by its own code, at its own price', async (type, request, price) => {
  const pieces = ['A', 'B'].map((sampleCode) => item('1', { sampleCode, realPrice: 600, inventoryType: 1 }));
  // Three entries come back, with the codes A, B and A. Two rows are expected, so pieces with one
  // skuId stay apart by code, while a repeated code is dropped.
  answer = () => found(1, ...pieces, pieces[0] as ProductItem);
  await open(type, PrototypeProductListView);
  await vi.waitFor(() => expect(screen.getAllByText('goods 1')).toHaveLength(2));
  expect(asked()).toEqual([expect.objectContaining({ ...request, skuSearchParam: '冰箱', pageNum: 1 })]);
  expect(asked(CONDITIONS)).toEqual([]);
  expect(document.body.textContent).toContain(price);
  await press(screen.getAllByText('goods 1')[1] as HTMLElement);
  expect(routes.at(-1)).toBe('prototypeProductDetail');
});

// Resetting the list leaves it without products and without an answer, and the message has to go:
// an empty list alone does not prove that nothing was found.
test('only an answer says that there are no goods', async () => {
  answer = () => found(1);
  await open('clearance', PrototypeProductListView);
  await screen.findByText('没有找到商品，请换个词搜索');
  act(() => app.dispatch({ type: 'productList/setProductListInit' }));
  expect(screen.queryByText('没有找到商品，请换个词搜索')).toBeNull();
});

test('after a scan, the search box shows its code, and "reload" asks for it again', async () => {
  await open('clearance', PrototypeProductListView);
  await screen.findByText('goods 1');
  answer = () => ({ success: false });
  const searchRequest = { pageNum: 1, sourceType: null, clearSkuFlag: true, skuSearchParam: '690' };
  // Searches for a code past the page's own hook, so the page learns of it just from the request
  // in the store. That request fails, which brings up the reload button.
  await act(() => app.dispatch({ type: 'productList/getProductList', searchRequest, refreshFlag: true }));
  screen.getByText('690');
  answer = () => found(1, item('7'));
  await press('重新加载');
  await screen.findByText('goods 7');
  // The reload repeats 690 instead of the word 冰箱, because onRefresh takes over the newest request
  // from the store first.
  expect(asked().at(-1)).toMatchObject({ skuSearchParam: '690', clearSkuFlag: true });
});

test('companies see all of their goods or only the engineering machines, and the newest choice counts', async () => {
  let late = (_: object) => {};
  // Only the search for engineering machines, businessType 2, is held back; the others are
  // answered at once.
  answer = ({ businessType }) =>
    businessType === 2
      ? new Promise<object>((done) => {
          late = done;
        })
      : found(1, item('1', { qljqsp: '1' as never, promLabelVo: { pfName: ['满减'] } }));
  await open('publicSales', PublicProductListView);
  await screen.findByText('满减');
  // One is the mark on the choice bar, the other the tag on the row, which the item gets for its
  // qljqsp of '1'.
  expect(screen.getAllByText('工程机')).toHaveLength(2);
  fireEvent.click(screen.getByText('仅看'));
  await vi.waitFor(() => expect(asked()).toHaveLength(2));
  expect(screen.queryByText('goods 1')).toBeNull();
  await act(() => new Promise((done) => setTimeout(done, 600)));
  fireEvent.click(screen.getByText('取消'));
  await screen.findByText('goods 1');
  // The held answer arrives after a newer search has filled the list, and must not replace its
  // rows.
  await act(async () => late(found(1, item('2'))));
  expect(screen.queryByText('goods 2')).toBeNull();
  // Switching the choice on and off gives three searches: all, machines only, all again.
  expect(asked().map(({ sourceType, businessType }) => [sourceType, businessType])).toEqual([
    [7, 1],
    [7, 2],
    [7, 1],
  ]);
});

test('the filter names brands, in Hong Kong too, and keeps to the engineering machines', async () => {
  Global.identityInfo = { ...Global.identityInfo, currTenant: 'T4' };
  await open('publicSales', PublicProductListView);
  await screen.findByText('goods 1');
  fireEvent.click(screen.getByText('仅看'));
  await vi.waitFor(() => expect(asked()).toHaveLength(2));
  fireEvent.click(screen.getByText('筛选'));
  fireEvent.click(await screen.findByText('品牌'));
  fireEvent.click(await screen.findByText('A'));
  fireEvent.click(await screen.findByText('B'));
  await press(screen.getByText('确定'));
  // The chosen brands travel by name, joined with '|=|', and not by the ids that the conditions
  // gave. businessType is still 2, so the filter did not undo the earlier choice.
  expect(asked().at(-1)).toMatchObject({ sourceType: 7, businessType: 2, brandName: 'A|=|B' });
  expect(asked().at(-1)).not.toHaveProperty('brandIds');
});
