/*
 * Runs the detail page in a real navigation stack against canned answers and checks when it asks
 * for its product again and what it leaves in the store. Most tests open the page through `open`,
 * change the customer, the region or the stack, and then look at the list of detail queries made
 * so far. Answers that must come late are promises which the test settles itself. Buttons are
 * found by their Chinese labels, so a changed translation breaks these tests too.
 */
import {
  CommonActions,
  createNavigationContainerRef,
  NavigationContainer,
  type ParamListBase,
} from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { type Fresh, freshApp } from '#/../tests/freshApp';
import { letSell } from '#/../tests/letSell';
import { press } from '#/../tests/press';
import { Actions } from '#/shell/Actions';
import { PageSale } from '#/shell/store';
import ProductDetailView from './ProductDetailView';
import type { DetailRequest } from './productDetailService';
import type { ProductDetailProps } from './useProduct';

const DETAIL = 'app.production.product.queryBySkuId';
const ADD = 'app.cart.getAddCartItem';
const Stack = createNativeStackNavigator();

/**
 * Echoes the sku and the delivery of the request, so a test can tell from the name, such as `goods
 * 2`, which query was answered. Delivery 0 stands in when none was asked for.
 */
const detailOf = ({ skuId, selectedDeliveryType = 0 }: DetailRequest) => ({
  data: {
    skuId,
    skuName: `goods ${skuId}`,
    marketable: true,
    inventory: 1,
    collectStatus: 0,
    availableDeliveryTypes: [0, 1],
    selectedDeliveryType,
    priceResult: { skuPrice: 100 },
  },
});

/**
 * Puts `Detail` on top of `Home` from the start, so going back has a page to land on. The given
 * answers are spread last and may replace the one for the detail query. The app is made before the
 * render because `PageSale` takes its sale from it.
 */
function open(props: ProductDetailProps, answers: Fresh['answers'] = {}) {
  const app = freshApp({ answers: { [DETAIL]: detailOf, ...answers } });
  letSell();
  const navigation = createNavigationContainerRef<ParamListBase>();
  const routes = [{ name: 'Home' }, { name: 'Detail', params: props }];
  render(
    <PageSale value={app.getSale()}>
      <NavigationContainer ref={navigation} initialState={{ routes }}>
        <Stack.Navigator>
          <Stack.Screen name="Home">{() => null}</Stack.Screen>
          <Stack.Screen name="Detail">
            {({ route }) => <ProductDetailView {...(route.params as ProductDetailProps)} />}
          </Stack.Screen>
        </Stack.Navigator>
      </NavigationContainer>
    </PageSale>,
  );
  // Filters the calls anew each time, in the order they were made, so its length counts the loads
  // and its last entry is the newest.
  const asked = () => app.calls.filter(({ functionId }) => functionId === DETAIL).map(({ params }) => params);
  // Within `act`, the effects of a page coming or going have run before the next line of the test.
  const go = (action: Parameters<typeof navigation.dispatch>[0]) => act(() => navigation.dispatch(action));
  return { ...app, asked, go };
}

/**
 * Stacks a second `Detail` over the first, which stays mounted below.
 */
const push = (params: ProductDetailProps) => ({ type: 'PUSH', payload: { name: 'Detail', params } });
const shown = (skuId: string) => screen.findAllByText(`goods ${skuId}`);

// Both pages write to the same `productDetail`, so the lower one must put its own product back
// when it is on top again. The customer set while the page with `source: 'order'` was up is gone
// after it closes.
it('shows its own product again once a detail above it has closed, and leaves nothing behind', async () => {
  const { getState, dispatch, go } = open({ skuId: '1' });
  await shown('1');
  go(push({ skuId: '2', source: 'order' }));
  await shown('2');
  dispatch({ type: 'Common/setCurrentCpin', currentCpin: 'customer' });
  go(CommonActions.goBack());
  await vi.waitFor(() => expect(getState().productDetail.productDetail.skuId).toBe('1'));
  expect(getState().Common.currentCpin).toBeNull();

  // The second half closes the last detail page: its product is cleared from the store, but here
  // the customer stays.
  dispatch({ type: 'Common/setCurrentCpin', currentCpin: 'customer' });
  go(CommonActions.goBack());
  expect(getState().productDetail.productDetail).toEqual({});
  expect(getState().Common.currentCpin).toBe('customer');
});

it('tries a failed load again at a press', async () => {
  // The answer looks at this flag at each request, so turning it off makes the next try succeed in
  // the same app.
  let isDown = true;
  open({ skuId: '1' }, { [DETAIL]: (request: DetailRequest) => (isDown ? { success: false } : detailOf(request)) });
  await screen.findByText('重新加载');
  isDown = false;
  await press('重新加载');
  await shown('1');
});

it('reloads what is on show after a change of the favourites', async () => {
  const { asked } = open({ skuId: '1' }, { 'app.collect.product.collect': {} });
  await press('送货上门');
  await press('收藏');
  // Three loads: the opening, the change of delivery, and the one after the favourites. The last
  // still asks for delivery 1, so it follows what is on show and not what the page was opened
  // with.
  await vi.waitFor(() => expect(asked().length).toBe(3));
  expect(asked().at(-1)).toMatchObject({ skuId: '1', selectedDeliveryType: 1 });
  await screen.findByText('已加入收藏');
});

it('waits with the sale for the delivery that was asked for', async () => {
  // Does nothing until the held query starts and puts its own release here.
  let deliver = () => {};
  const { dispatch, calls } = open(
    { skuId: '1' },
    {
      [ADD]: { data: {} },
      // Only the query for delivery 1 is held; the opening with delivery 0 is answered at once, so
      // the page can be used.
      [DETAIL]: (request: DetailRequest) =>
        request.selectedDeliveryType === 1
          ? new Promise((done) => {
              deliver = () => done(detailOf(request));
            })
          : detailOf(request),
    },
  );
  await shown('1');
  act(() => void dispatch({ type: 'Common/setCurrentCpin', currentCpin: 'customer' }));
  await press('加入购物车');
  await press('送货上门');
  await press('确定');
  const added = () => calls.filter(({ functionId }) => functionId === ADD).map(({ params }) => params);
  // The sale was confirmed while the query was still open, so nothing may be in the cart yet. Once
  // it is answered, exactly one item is added, with delivery type 1.
  expect(added()).toEqual([]);
  await act(async () => deliver());
  await vi.waitFor(() => expect(added().length).toBe(1));
  expect(added()[0]).toMatchObject({
    userPin: 'customer',
    skuItem: { baseSkuItem: { skuId: '1', num: 1, deliveryType: 1 } },
  });
});

it('loads for another customer once, when it shows again', async () => {
  const { asked, dispatch, go } = open({ skuId: '1' });
  const serve = (currentCpin: string) => act(() => void dispatch({ type: 'Common/setCurrentCpin', currentCpin }));
  await shown('1');
  serve('first');
  // The opening and the first customer make two loads.
  await vi.waitFor(() => expect(asked().length).toBe(2));
  // With `Home` on top the page is hidden. Two further customers add no load while it is, and
  // coming back adds one for both, which makes three.
  go({ type: 'PUSH', payload: { name: 'Home' } });
  for (const customer of ['second', 'third']) serve(customer);
  expect(asked().length).toBe(2);
  go(CommonActions.goBack());
  await vi.waitFor(() => expect(asked().length).toBe(3));
});

it('loads again for its own customer when it is back below the product of another sale', async () => {
  const { asked, dispatch, go, leaveSale } = open({ skuId: '1' });
  const serve = (currentCpin: string) => act(() => void dispatch({ type: 'Common/setCurrentCpin', currentCpin }));
  serve('first');
  await shown('1');
  // The first sale is put aside here, and the second customer and product belong to the one after
  // it.
  const sale = leaveSale();
  serve('second');
  go(push({ skuId: '2' }));
  await shown('2');
  // It is on top before its sale goes on.
  go(CommonActions.goBack());
  // The load has to name the customer of the page's own sale, not the one served last.
  await vi.waitFor(() => expect(asked().at(-1)).toMatchObject({ skuId: '1', pin: 'first' }));
  expect(sale.getState().Common.currentCpin).toBe('first');
});

it('keeps what was chosen while a notice puts the sale aside, and nothing of it for the next customer', async () => {
  const { dispatch, leaveSale, resumeSale } = open({ skuId: '1' });
  const serve = (currentCpin: string) => act(() => void dispatch({ type: 'Common/setCurrentCpin', currentCpin }));
  // Waits for the field, so it can be read right after the sale has changed.
  const number = async () => ((await screen.findByRole('textbox', { name: '数量' })) as HTMLInputElement).value;
  await shown('1');
  serve('first');
  await press('加入购物车');
  await press(await screen.findByRole('button', { name: '增加数量' }));
  // The number was raised from 1 to 2 before the sale was put aside. A customer served in between
  // does not touch it, so it is still 2 on return; a new customer within the same sale sets it
  // back to 1.
  const sale = leaveSale();
  serve('second');
  act(() => resumeSale(sale));
  expect(await number()).toBe('2');
  serve('second');
  expect(await number()).toBe('1');
});

it("leaves the next page's product alone when its own favourites answer late", async () => {
  let collect = () => {};
  const { asked, go, getState } = open(
    { skuId: '1' },
    {
      'app.collect.product.collect': () =>
        new Promise((done) => {
          collect = () => done({});
        }),
      // The second product never arrives, so the store stays empty and anything the late answer
      // wrote there would show.
      [DETAIL]: (request: DetailRequest) => (request.skuId === '2' ? new Promise(() => {}) : detailOf(request)),
    },
  );
  await press('收藏');
  go(CommonActions.goBack());
  go(push({ skuId: '2' }));
  await vi.waitFor(() => expect(asked().at(-1)).toMatchObject({ skuId: '2' }));
  // Settles the favourites of the first page after it has closed. Neither its notice nor another
  // load of product 1 may follow.
  await act(async () => collect());
  await vi.waitFor(() => expect(screen.queryByText('已加入收藏')).toBeNull());
  expect(asked().at(-1)).toMatchObject({ skuId: '2' });
  expect(getState().productDetail.productDetail).toEqual({});
});

it('loads again for another region, with the delivery on show', async () => {
  const { asked, dispatch } = open({ skuId: '1' });
  await press('送货上门');
  await vi.waitFor(() => expect(asked().length).toBe(2));
  const address = { provinceId: '9', cityId: '91', pageBack: true };
  act(() => void dispatch({ type: 'Common/setRegionalAddress', address }));
  // The third load, after the opening and the delivery, joins the new region with the delivery
  // already chosen.
  await vi.waitFor(() => expect(asked().length).toBe(3));
  expect(asked().at(-1)).toMatchObject({ skuId: '1', selectedDeliveryType: 1, provinceId: '9', cityId: '91' });
});

it('counts and opens the cart of the education discount, which no parked cart takes in', async () => {
  const { calls, dispatch } = open({ skuId: '1', pageFrom: 'appleEduProductList' });
  await shown('1');
  // Replaces the real push, so the cart page is not opened and only the request for it is checked.
  // It is restored at the end so that later tests are not affected.
  const push = vi.spyOn(Actions, 'push').mockImplementation(() => {});
  act(() => {
    dispatch({
      type: 'Common/updateState',
      payload: { userInfo: { pin: 'guide', shopId: 1 }, businessType: 'normal' },
    });
    void dispatch({ type: 'Common/serveCustomer', pin: 'anna' });
  });
  const counted = () => calls.filter(({ functionId }) => functionId === 'app.cart.getQueryCartNum');
  // The count must name both the new customer and the cart type of this kind of sale.
  await vi.waitFor(() => expect(counted().at(-1)?.params).toEqual({ userPin: 'anna', cartType: 4 }));
  // Waiting for the customer's strip first gives the next check its meaning: without it the label
  // could be absent just because nothing was drawn yet.
  await screen.findByLabelText('结束服务这位顾客？');
  expect(screen.queryByText('挂单')).toBeNull();
  await press('购物车');
  expect(push).toHaveBeenCalledWith({ routeName: 'ProductCart', props: { pageFrom: 'appleEduProductList' } });
  push.mockRestore();
});
