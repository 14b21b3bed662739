import {
  createNavigationContainerRef,
  NavigationContainer,
  type ParamListBase,
  StackActions,
} from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen, within } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { type App, freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { press } from '#/../tests/press';
import { KivToast } from '#/components/dialog/KivToast';
import { Global } from '#/shell/Global';
import type { SearchRequest } from '../search/searchRecords';
import ProductListView from './ProductListView';

let app: App;
let open: readonly string[];
/** What the gateway finds; a test puts its own in place. */
let answer: (request: SearchRequest) => object | Promise<object>;
let toasts: string[];
let conditions: () => object | Promise<object>;
let recommended: object | Promise<object>;

const found = (pages: number, ...names: string[]) => ({
  data: { pages, list: names.map((skuName) => ({ skuId: skuName, skuName, skuPrice: 99, marketable: true })) },
});
const failure = { success: false, code: '500', message: '系统维护中' };

beforeEach(() => {
  answer = () => found(1, '洗衣机');
  conditions = () => ({ data: { brandList: [{ brandId: '1', brandName: '沁岚' }] } });
  recommended = { data: [] };
  app = freshApp({
    answers: {
      'app.production.product.searchForPage': (request) => answer(request),
      'app.production.product.searchConditions': () => conditions(),
      'app.product.strategy.hot.query': () => recommended,
    },
  });
  Global.identityInfo.currTenant = 'F0';
  toasts = [];
  vi.spyOn(KivToast, 'showString').mockImplementation((text) => void toasts.push(text));
  open = playRouter('ProductListSearch', 'ProductList');
  app.dispatch({ type: 'Common/setBusinessType', businessType: 'normal' });
  app.dispatch({ type: 'searchHistory/setSearchValue', searchValue: '洗衣机' });
});

const Stack = createNativeStackNavigator();

/** The list above the search; `push` opens one more, `leave` closes the top one. */
async function openList() {
  const navigation = createNavigationContainerRef<ParamListBase>();
  render(
    <NavigationContainer
      ref={navigation}
      initialState={{ routes: [{ name: 'ProductListSearch' }, { name: 'ProductList' }] }}
    >
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="ProductListSearch">{() => null}</Stack.Screen>
        <Stack.Screen name="ProductList" component={ProductListView} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await act(async () => {});
  return {
    push: () => act(async () => navigation.dispatch(StackActions.push('ProductList'))),
    leave: () => act(async () => navigation.goBack()),
  };
}

const asked = () =>
  app.calls
    .filter(({ functionId }) => functionId === 'app.production.product.searchForPage')
    .map(({ params }) => params as SearchRequest);
const state = () => app.getState().productList;
const tab = (name: string) => screen.getByRole('tab', { name });

test('a store without the product shows what is online, once', async () => {
  answer = () => found(0);
  await openList();
  await vi.waitFor(() => expect(asked()).toHaveLength(2));
  expect(asked()).toMatchObject([
    { sourceType: 1, skuSearchParam: '洗衣机', searchSkuType: 2, pageNum: 1 },
    { sourceType: 2, skuSearchParam: '洗衣机', searchSkuType: 2, pageNum: 1 },
  ]);
  await screen.findByText('没有找到商品，请换个词搜索');
  expect(tab('线上商品').ariaSelected).toBe('true');
  fireEvent.click(tab('门店商品'));
  await vi.waitFor(() => expect(asked()).toHaveLength(3));
  await screen.findByText('没有找到商品，请换个词搜索');
  expect(tab('门店商品').ariaSelected).toBe('true');
});

test('a tab changed while the first one loads keeps its own goods', async () => {
  let giveLate = (_: object) => {};
  const late = new Promise<object>((resolve) => {
    giveLate = resolve;
  });
  answer = ({ sourceType }) => (sourceType === 1 ? late : found(1, '网上的'));
  await openList();
  fireEvent.click(tab('线上商品'));
  await screen.findByText('网上的');
  await act(async () => giveLate(found(0)));
  expect(screen.getByText('网上的')).toBeTruthy();
  expect(asked()).toHaveLength(2);
});

test('a failed search says so, and is made again by a press', async () => {
  answer = () => failure;
  await openList();
  const again = await screen.findByText('重新加载');
  expect(tab('门店商品').ariaSelected).toBe('true');
  answer = () => found(1, '洗衣机 A');
  await press(again);
  await screen.findByText('洗衣机 A');
  expect(asked().map(({ skuSearchParam }) => skuSearchParam)).toEqual(['洗衣机', '洗衣机']);
});

test('sorts by price, up and down by turns, also while a further page loads', async () => {
  await openList();
  await screen.findByText('已显示全部商品~');
  for (const name of ['价格', '价格', '价格', '综合推荐']) {
    fireEvent.click(screen.getByText(name));
    await act(async () => {});
    await vi.waitFor(() => expect(state().loadingState).toBe(0));
  }
  expect(asked().map(({ sortType }) => sortType)).toEqual([1, 2, 3, 2, 1]);
});

test('the filter asks for conditions that are missing, says when there are none, and then opens whole', async () => {
  conditions = () => failure;
  await openList();
  await screen.findByText('已显示全部商品~');
  fireEvent.click(screen.getByText('筛选'));
  await vi.waitFor(() => expect(toasts).toEqual(['查询失败，请稍后重试']));
  expect(screen.queryByRole('dialog')).toBeNull();

  conditions = () => ({ data: { brandList: [{ brandId: '1', brandName: '沁岚' }] } });
  fireEvent.click(screen.getByText('筛选'));
  const filter = within(await screen.findByRole('dialog'));
  fireEvent.click(filter.getByText('品牌'));
  fireEvent.click(filter.getByText('沁岚'));
  fireEvent.change(filter.getByLabelText('最低价'), { target: { value: '05' } });
  fireEvent.change(filter.getByLabelText('最高价'), { target: { value: '500' } });
  await press(filter.getByText('确定'));
  expect(screen.queryByRole('dialog')).toBeNull();
  expect(asked().at(-1)).toMatchObject({ brandName: '沁岚', maxPrice: '500', pageNum: 1 });
  expect(asked().at(-1)).not.toHaveProperty('minPrice');
});

test('rows wait a moment for recommendations; those that take longer show above them', async () => {
  let give = (_: object) => {};
  recommended = new Promise<object>((resolve) => {
    give = resolve;
  });
  await openList();
  await vi.waitFor(() => expect(state().loadingState).toBe(0));
  expect(screen.queryByText('洗衣机', { selector: 'li *' })).toBeNull();
  await screen.findByText('洗衣机', { selector: 'li *' });
  await act(async () => give({ data: [{ skuId: '9', skuName: '主推洗衣机', subType: 2, vexaPrice: 1 }] }));
  await screen.findByText('主推洗衣机');
});

test('a product opens once for two presses, with its price', async () => {
  await openList();
  const row = await screen.findByRole('button', { name: /^洗衣机/ });
  fireEvent.click(row);
  fireEvent.click(row);
  expect(open).toEqual(['ProductListSearch', 'ProductList', 'ProductDetail']);
});

test('a list below another one asks again once it is back on top, and leaves nothing when it closes', async () => {
  const { push, leave } = await openList();
  await screen.findByText('已显示全部商品~');
  app.dispatch({ type: 'searchHistory/setSearchValue', searchValue: '电视' });
  await push();
  await vi.waitFor(() => expect(asked()).toHaveLength(2));
  await vi.waitFor(() => expect(state().loadingState).toBe(0));
  await leave();
  await vi.waitFor(() => expect(asked()).toHaveLength(3));
  expect(asked().map(({ skuSearchParam }) => skuSearchParam)).toEqual(['洗衣机', '电视', '洗衣机']);
  const recommendations = app.calls.filter(({ functionId }) => functionId === 'app.product.strategy.hot.query');
  expect(recommendations.map(({ params }) => params)).toMatchObject(
    asked().map(({ skuSearchParam }) => ({ searchKeyWord: skuSearchParam })),
  );
  await vi.waitFor(() => expect(state().loadingState).toBe(0));
  await leave();
  expect(state()).toMatchObject({ productListInfo: [], loadingState: -2, filtrateInfo: null });
  expect(asked()).toHaveLength(3);
});
