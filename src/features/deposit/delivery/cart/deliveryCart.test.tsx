/*
 * Plays the deposit cart through its pages, with prepared service answers, and checks the requests
 * sent, the toasts and the route on top. open shows the cart page for a guide who serves a known
 * customer; the last test shows the sheet's component instead. Texts are matched in Chinese, as
 * the user reads them.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import type { ReactNode } from 'react';
import { afterEach, expect, it, test, vi } from 'vitest';
import { type Fresh, freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { press } from '#/../tests/press';
import { KivToast } from '#/components/dialog/KivToast';
import { SaleKindProvider } from '#/features/product/saleKind';
import { Actions, getCurrentRouteName } from '#/shell/Actions';
import { Global } from '#/shell/Global';
import { deliveryGoods } from '../inDeliverySale';
import { DeliveryCartSheet } from './DeliveryCartSheet';
import DeliveryProductCartView from './DeliveryProductCartView';
import { refusalOf } from './DepositPriceDialog';

// The spies sit on shared objects, KivToast and Actions. Left in place, they would reach into the
// next test.
afterEach(() => void vi.restoreAllMocks());

const Stack = createNativeStackNavigator();
/**
 * One bound is text and the other a number, so both kinds pass through the price check.
 */
const bounds = { depositLowPrice: '80.5', depositHighPrice: 100 };
/**
 * The line id and the skuId differ on purpose: line "1" has the skuId "11", so a request that
 * mixed them up would fail the check on skuPrimaryId.
 */
const lineOf = (id: string) => ({
  productType: 1,
  product: { id, skuId: `1${id}`, name: `goods ${id}`, num: 1, checkType: 1, showPrice: 100, ...bounds },
});

type OnAddress = (address: object, isReturning: boolean) => Promise<void>;

/**
 * The cart's hooks depend on the sale kind and on navigation, so a page is wrapped in both.
 */
const show = (page: ReactNode) =>
  render(
    <SaleKindProvider kind={deliveryGoods}>
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen name="page">{() => page}</Stack.Screen>
        </Stack.Navigator>
      </NavigationContainer>
    </SaleKindProvider>,
  );

/**
 * selectedCount is set apart from the lines: with 2 the cart still lists one product, as the way
 * on goes by the count alone.
 */
function open(answers: Fresh['answers'] = {}, selectedCount = 1) {
  const data = { id: 'cart', selectedCount, productInfos: [lineOf('1')] };
  // The given answers are spread last, so a test can replace the usual cart answer too.
  const app = freshApp({ answers: { 'app.cart.getCartInfo': { data }, ...answers } });
  const customerInfo = { pin: 'anna', mobile: '139****0001', nickname: 'Anna' };
  // currentCpin is what the cart sends as userPin, hence the "anna" in the requests checked below.
  const payload = { userInfo: { pin: 'guide' }, currentCpin: 'anna', customerInfo };
  app.dispatch({ type: 'Common/updateState', payload });
  playRouter('Home', 'DeliveryProductCart');
  show(<DeliveryProductCartView />);
  // Filters the recorded calls anew each time, so that waitFor sees requests that arrive later.
  const asked = (name: string) =>
    app.calls.filter((call) => call.functionId === `app.cart.${name}`).map(({ params }) => params);
  return { ...app, asked, said: vi.spyOn(KivToast, 'showString') };
}

// The first four rows stand on the bounds and one cent beyond them. The next four fail on their
// form, and the last one lacks a lower bound.
test.each([
  ['80.5', bounds, undefined],
  ['100', bounds, undefined],
  ['80.49', bounds, '价格不能低于80.5'],
  ['100.01', bounds, '价格不能高于100'],
  ['', bounds, '请输入正确的议价金额'],
  ['90.5.3', bounds, '请输入正确的议价金额'],
  ['90.5x', bounds, '请输入正确的议价金额'],
  ['90.505', bounds, '请输入正确的议价金额'],
  ['90', { depositLowPrice: null, depositHighPrice: 100 }, '价格异常，请下拉刷新'],
])('a deposit price of "%s" within %j: %s', (typed, line, refusal) => {
  freshApp({});
  expect(refusalOf(typed, line)).toBe(refusal);
});

// The first load is the opening of the cart. A refusal with a code adds a second one to fetch the
// new bounds; a success closes the dialog without another.
test.each([
  ['9007', 2],
  [undefined, 1],
])('a price that the service answers with the code %s: the cart loads %i times', async (code, loads) => {
  const { asked, said } = open({ 'app.cart.changeCartPrice': { success: !code, code, message: 'x', data: {} } });
  await press('议价');
  fireEvent.change(await screen.findByPlaceholderText('议价区间80.5-100'), { target: { value: '90.5' } });
  await press('确定');
  // Out of range by now: the dialog stays, with the new bounds.
  await waitFor(() => expect(Boolean(screen.queryByPlaceholderText('议价区间80.5-100'))).toBe(Boolean(code)));
  await waitFor(() => expect(asked('getCartInfo')).toHaveLength(loads));
  expect(said.mock.calls.map(([text]) => text)).toEqual(code ? ['议价区间已变化，请刷新后重试'] : []);
  // The price is expected as the typed text "90.5", not as a number.
  expect(asked('changeCartPrice')).toMatchObject([{ cartType: 1, userPin: 'anna', skuPrimaryId: '1', price: '90.5' }]);
});

// A deposit order takes exactly one main product: none ticked asks for a choice, two are held back
// by isHeldBack, and one leads to the checkout without a toast.
test.each([
  [0, '请选择商品', 'DeliveryProductCart'],
  [1, undefined, 'DeliveryDedOrderCheckout'],
  [2, '每单仅限一件主商品', 'DeliveryProductCart'],
])('with %i lines ticked the way on says "%s" and leads to %s', async (count, text, page) => {
  const { said } = open({}, count);
  // The button shows the count only when something is ticked.
  await press(count ? `去结算 ${count}` : '去结算');
  // Text and page are compared as a pair, so a toast along with a wrong page fails as well.
  // Without a toast the text is undefined.
  await waitFor(() => expect([said.mock.calls[0]?.[0], getCurrentRouteName().at(-1)]).toEqual([text, page]));
});

test.each([true, false])('the form for a parked cart closes after a success only (%s)', async (success) => {
  const { asked } = open({ 'app.cart.addCartIntent': { success } });
  await press('挂单');
  fireEvent.change(screen.getByLabelText('顾客姓名'), { target: { value: 'Anna' } });
  await press('确定');
  const parked = { cartType: 1, cartId: 'cart', customerPin: 'anna', customerName: 'Anna' };
  await waitFor(() => expect(asked('addCartIntent')).toMatchObject([parked]));
  // After a failure the form stays, so the name needn't be typed again.
  await waitFor(() => expect(Boolean(screen.queryByLabelText('顾客姓名'))).toBe(!success));
  // A success loads the cart a second time, since parking changes it; a failure leaves it at the
  // first load.
  await waitFor(() => expect(asked('getCartInfo')).toHaveLength(success ? 2 : 1));
});

// The answer to an address change may arrive after the guide has opened another page. It must then
// not take that page away.
test.each([
  [false, 'DeliveryProductCart'],
  [true, 'HomeView'],
])('an address leads back to the cart, unless the guide has left meanwhile (%s)', async (hasLeft, top) => {
  // Replaced by the promise's own resolver once the request is made, which lets the test decide
  // when the service answers.
  let answer = (_: object) => {};
  const { dispatch } = open({ 'app.cart.changeAddress': () => new Promise<object>((done) => (answer = done)) });
  await screen.findByText('goods 1');
  const push = vi.spyOn(Actions, 'push');
  await press(screen.getByLabelText(/^配送至/));
  // The callback is taken from the props of the pushed route and called directly, in place of
  // choosing an address on that page.
  const [page] = push.mock.lastCall as unknown as [{ props: { changeCallBack: OnAddress } }];
  const saved = page.props.changeCallBack({ addressId: '5', fullAddress: 'Lake Street 5' }, true);
  await act(() => dispatch({ type: 'DeliveryProductCart/finishChanges' }));
  if (hasLeft) Actions.push({ routeName: 'HomeView' });
  // Answered after the possible push and not before, or the case of a late answer wouldn't arise.
  answer({ data: { productInfos: [lineOf('1')] } });
  await act(() => saved);
  expect(getCurrentRouteName().at(-1)).toBe(top);
});

// Walk-in customers share one public pin, so goods left by one would show up for the next. The
// cart is therefore emptied both when serving starts and when the customer is forgotten.
it('has a cart of its own, whoever sells, that the next walk-in customer finds empty', async () => {
  const { dispatch, calls, getState } = freshApp({
    answers: { 'app.cart.getQueryCartNum': { data: { quantity: 2, cartId: '7' } }, 'app.cart.deleteCart': {} },
  });
  // A shopkeeper and another sales scene are set on purpose: neither may turn the cart type away
  // from 1.
  Global.identityInfo.isShopKeeper = true;
  dispatch({ type: 'Common/updateState', payload: { userInfo: { pin: 'guide' }, salesScene: 'contractSales' } });
  playRouter('Home', 'DeliveryProductList');
  // The sheet stays closed here; the cart count has to load without it.
  show(<DeliveryCartSheet visible={false} onClose={() => {}} />);
  // Counts the requests for cart type 1 alone, so that those for other carts don't disturb the
  // numbers.
  const sent = (operation: string) =>
    calls.filter(({ functionId, params }) => functionId === `app.cart.${operation}` && params.cartType === 1);
  await act(() => dispatch({ type: 'Common/serveCustomer', pin: 'walkin', isPublicPin: true }));
  await waitFor(() => expect(getState().DeliveryProductCart.queryCartNum).toBe(2));
  // This is the emptying at the start of serving; the second one follows after forgetCustomer.
  expect(sent('deleteCart')).toHaveLength(1);
  const counted = { shopGuidePin: 'guide', userPin: 'walkin', cartType: 1 };
  expect(sent('getQueryCartNum').map(({ params }) => params)).toEqual([counted]);
  await act(() => dispatch({ type: 'Common/forgetCustomer' }));
  // The state is checked right away, without waiting for the service to confirm the deletion.
  expect(getState().DeliveryProductCart).toMatchObject({ queryCartNum: 0, queryCartId: null });
  await waitFor(() => expect(sent('deleteCart')).toHaveLength(2));
});
