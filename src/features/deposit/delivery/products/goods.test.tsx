/*
 * Plays the deposit sale's product pages against a fresh app with canned gateway answers. Each
 * test sets up state through the store or the customer session, works the page as a user would,
 * and then looks at the recorded calls, the store, the storage or the opened routes. `app` and
 * `open` are shared by the tests and replaced before each of them. Requests and storage finish
 * later than the press that causes them, so those checks wait.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react';
import type { ReactNode } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';
import { type App, freshApp } from '#/../tests/freshApp';
import { letSell } from '#/../tests/letSell';
import { playRouter } from '#/../tests/playedRouter';
import { press } from '#/../tests/press';
import type { ProductDetail } from '#/features/product/detail/productRecords';
import ProductsDiscountView from '#/features/product/ProductsDiscountView';
import { SaleKindProvider } from '#/features/product/saleKind';
import { serveCustomer } from '#/features/session/customer';
import { OverlayHost } from '#/kit/Portal';
import { StorageUtil } from '#/shell/storage';
import { deliveryGoods } from '../inDeliverySale';
import ProductListSearchView from './ProductListSearchView';
import ProductListView from './ProductListView';

const SEARCH = 'app.production.product.searchForPage';
const ADD = 'app.cart.getAddCartItem';
const row = { skuName: '冰箱', skuPrice: 3999 };
let app: App;
let open: readonly string[];

// The fresh app has to be there before a page renders, as `asked` and the tests read whatever
// `app` holds at that moment. One product and one brand are enough for the list and its filter.
beforeEach(() => {
  app = freshApp({
    answers: {
      [SEARCH]: { data: { pages: 1, list: [{ ...row, skuId: '1', marketable: true }] } },
      'app.production.product.searchConditions': { data: { brandList: [{ brandId: '1', brandName: '沁岚' }] } },
    },
  });
  // The returned list starts with this route and gains the routes that are opened later, so a test
  // can compare the whole path.
  open = playRouter('DeliveryProductListSearch');
});
/**
 * Gives the parameters of the calls to one function, in the order they were made, so index 0 is
 * the first request.
 */
const asked = (functionId: string) =>
  app.calls.filter((call) => call.functionId === functionId).map(({ params }) => params);

/**
 * The pages are shown inside a real navigator, with the provider for the kind of sale within the
 * screen.
 */
const Stack = createNativeStackNavigator();

/** A page of this kind of sale, below whatever floats. */
const show = (page: ReactNode) =>
  act(async () => {
    // The overlay host is a sibling of the navigator, so what floats is part of the rendered
    // document and can be found by the queries.
    render(
      <>
        <NavigationContainer>
          <Stack.Navigator>
            <Stack.Screen name="page">
              {() => <SaleKindProvider kind={deliveryGoods}>{page}</SaleKindProvider>}
            </Stack.Screen>
          </Stack.Navigator>
        </NavigationContainer>
        <OverlayHost />
      </>,
    );
  });

test('the list and its filter have a search of their own', async () => {
  app.dispatch({ type: 'searchHistory/setSearchValue', searchValue: ' 冰箱' });
  // Kept as a reference: the `toBe` at the end fails even if the main list's state is merely
  // replaced by an equal copy.
  const main = app.getState().productList;
  await show(<ProductListView />);
  await press('筛选');
  await press(await screen.findByRole('button', { name: /^品牌/ }));
  await press('沁岚');
  // The prices are entered the wrong way round on purpose. 500 as the lowest and 100 as the
  // highest must reach the gateway as `minPrice` 100 and `maxPrice` 500.
  fireEvent.change(screen.getByLabelText('最低价'), { target: { value: '500' } });
  fireEvent.change(screen.getByLabelText('最高价'), { target: { value: '100' } });
  await press('确定');
  // One search from opening the list and one from confirming the filter; choosing a brand or
  // typing a price must not add a third.
  await vi.waitFor(() => expect(asked(SEARCH)).toHaveLength(2));
  // The space before the word has to survive on its way from the store to the request.
  expect(asked(SEARCH)[0]).toMatchObject({ sourceType: 6, skuSearchParam: ' 冰箱', pageNum: 1, sortType: 1 });
  expect(asked(SEARCH)[0]).not.toHaveProperty('businessType');
  expect(asked(SEARCH)[1]).toMatchObject({ sourceType: 6, brandName: '沁岚', minPrice: '100', maxPrice: '500' });
  expect(app.getState().productList).toBe(main);
});

test('each customer has words of their own, and the search ends with them', async () => {
  serveCustomer({ pin: 'su_wan' });
  const { unmount } = render(<ProductListSearchView />);
  const box = screen.getByRole('searchbox');
  // The blank word comes first and must leave no trace: the storage holds one word and the list is
  // opened once. The space after the second word is stored as typed.
  for (const word of ['  ', '洗衣机 ']) {
    fireEvent.change(box, { target: { value: word } });
    fireEvent.keyDown(box, { key: 'Enter' });
  }
  await vi.waitFor(async () => expect(await StorageUtil.get('Delivery_su_wan')).toBe('["洗衣机 "]'));
  expect(open).toEqual(['DeliveryProductListSearch', 'DeliveryProductList']);
  expect(screen.getByRole('button', { name: '洗衣机' })).toBeTruthy();
  // A change of customer while the page is open has to take the former customer's words off it.
  act(() => serveCustomer({ pin: 'lu_chen' }));
  await vi.waitFor(() => expect(screen.queryByRole('button', { name: '洗衣机' })).toBeNull());
  // Leaving the page clears both the customer and the search word in the store.
  unmount();
  expect(app.getState().Common.currentCpin).toBeNull();
  expect(app.getState().searchHistory.searchValue).toBe('');
});

test('a pack goes into the deposit cart', async () => {
  letSell();
  serveCustomer({ pin: 'su_wan' });
  const packs = [{ packId: 5, packPromotionPrice: 100, suitDiscount: 1, poolList: [] }];
  // The product and its packs are put into the store directly, since the view is rendered without
  // the detail page that would come before it.
  app.dispatch({ type: 'DeliveryProductDetail/setProductDetail', productDetail: { skuId: '9' } as ProductDetail });
  app.dispatch({ type: 'DeliveryProductDetail/setProductSuits', productSuits: { addrPrefix: '', packList: packs } });
  await show(<ProductsDiscountView authorizedScene={9} />);
  await press('加入购物车');
  // Matching against an array of one also proves that a single press sends a single request. The
  // pack's id 5 has to arrive as `suitPromoId`.
  await vi.waitFor(() => expect(asked(ADD)).toMatchObject([{ cartType: 1, skuItem: { suitPromoId: 5 } }]));
});
