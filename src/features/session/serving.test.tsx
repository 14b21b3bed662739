/*
 * Checks that data of one customer does not reach the next, whichever way a sale begins or ends.
 * `serve` fills the store with recognisable leftovers, a way from the table `begin` or `end` then
 * runs, and `known` and `emptied` read back the state and the cart deletions sent to the gateway.
 * The tests after the two tables cover sales that are interrupted, pages that lie below another
 * sale, and who may go without a name. A fresh application is built before each test, so no state
 * is carried over.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { render, renderHook } from '@testing-library/react';
import { beforeEach, describe, expect, it, test, vi } from 'vitest';
import { type App, freshApp } from '#/../tests/freshApp';
import { letSell } from '#/../tests/letSell';
import { playRouter } from '#/../tests/playedRouter';
import { press } from '#/../tests/press';
import type { CartOwner } from '#/features/cart/cartRecords';
import { serveCustomerOfMessage } from '#/features/cart/page/customerOfMessage';
import { useParkedCarts } from '#/features/cart/parkedPage/useParkedCarts';
import * as afterOrder from '#/features/checkout/page/afterOrder';
import { handOver } from '#/features/customer/auth/handOver';
import CustomerAuthView from '#/features/customer/auth/screen/CustomerAuthView';
import type { CustomerAuthRequest } from '#/features/customer/openCustomerAuth';
import { orderAtOnce } from '#/features/miniapp/container/orderAtOnce';
import { authorizeCustomer, onSubHangingOrder } from '#/features/product/list/cart/customerSale';
import VerifyCouponView from '#/features/verification/coupons/VerifyCouponView';
import { Actions } from '#/shell/Actions';
import { EventEmitter, eventNameList } from '#/shell/EventEmitter';
import { Global } from '#/shell/Global';
import { SaleOfPage } from '#/shell/SaleOfPage';
import { forgetCustomer, serveCustomer } from './customer';
import type { RegionalAddress } from './sessionRecords';
import { useOwnCustomer } from './useOwnCustomer';
import { interruptSale } from './waitingSales';

const Stack = createNativeStackNavigator();
/**
 * The province is the region expected once a customer's own address is gone; `serve` sets another
 * one, so a missing reset shows.
 */
const shop = { id: 1, publicPin: 'walkin', storeAddressProvinceName: '门店' };
const goods = { id: 'of before', productInfos: [] };
const address = { addressId: 'a', addressDetail: '别人家' } as never;
const search = { content: [{ customerPin: 'next' }], totalPages: 1 };

let app: App;
beforeEach(() => {
  // The answers depend on who is asked about: the cart id carries the pin, and 'next' has 2 goods
  // where others have 0. A count or id that belongs to the wrong customer is therefore visible in
  // `known`.
  app = freshApp({
    answers: {
      'app.userInfo.getBasicInfoByPinWithMask': ({ pin }: { pin: string }) => ({ data: { pin, userLevel: 90 } }),
      'app.cart.getQueryCartNum': ({ userPin }: CartOwner) => ({
        data: { quantity: userPin === 'next' ? 2 : 0, cartId: `of ${userPin}` },
      }),
      'app.cart.deleteCart': { data: {} },
      'app.cart.getAddCartItem': { data: {} },
      'app.cart.addCartIntent': {},
      'app.store.getDetail': { data: shop },
      'app.mobile.verifyCaptcha': { data: 'next' },
      'app.qrcode.scan': { data: { pin: 'next' } },
      'app.authorize.getEffectiveCustomerList': { data: search },
      'app.authorize.customer.checkStatus': { data: { status: true } },
      'app.authorize.getBindResultByQrCodeUuid': {
        data: [{ qrCodeUuid: 'code', successFlag: true, customerPin: 'next' }],
      },
    },
  });
  playRouter('HomeView', 'ProductList', 'CustomerAuth');
  // The pin 'walkin' stands for a customer without a name, here and in the shop's own record.
  app.dispatch({
    type: 'Common/updateState',
    payload: { shopInfo: shop, shopInfoLoadFinish: true, publicPin: 'walkin' },
  });
  app.dispatch({ type: 'Common/setUserInfo', userInfo: { pin: 'guide', shopId: 1 } });
  app.dispatch({ type: 'Common/setBusinessType', businessType: 'normal' });
  letSell();
});

/** Serves somebody until everything about them is known: where they live, what they have chosen. */
async function serve(pin: string): Promise<void> {
  serveCustomer({ pin, isPublicPin: pin === 'walkin' });
  // Both answers must be in before the leftovers are set below, or a late one would overwrite
  // them.
  await vi.waitFor(() => expect(app.getState().Common.customerInfo.pin).toBe(pin));
  await vi.waitFor(() => expect(app.getState().ProductCart.queryCartId).toBe(`of ${pin}`));
  // Forgets the calls made so far, so that `emptied` reports just the deletions caused by what the
  // test does next.
  app.calls.length = 0;
  const region = { provinceName: '别处' } as Partial<RegionalAddress>;
  app.dispatch({ type: 'Common/setRegionalAddress', address: region });
  app.dispatch({ type: 'address/setQuestion', question: { pin, status: 'loaded' } });
  app.dispatch({ type: 'address/setAddress', address: [address] });
  app.dispatch({ type: 'address/setUseAddress', address });
  // Neither 3 nor 'of before' is ever an answer of the gateway, so finding them later means that
  // they were left behind.
  app.dispatch({ type: 'ProductCart/setQueryNum', queryCartNum: 3, cartId: 'of before' });
  await app.dispatch({ type: 'ProductCart/SortCartInfos', cartInfos: goods });
}

function known() {
  const { Common, ProductCart, address: book } = app.getState();
  return {
    customer: [Common.currentCpin, Common.isPublicPin, Common.customerInfo.pin, Common.customerInfo.userLevel],
    region: Common.regionalAddress.provinceName,
    address: [book.address.length, book.useAddress],
    count: [ProductCart.queryCartNum, ProductCart.queryCartId],
  };
}
/**
 * Relies on `serve` having cleared the calls; the parameters tell whose cart was deleted and of
 * which kind of sale.
 */
const emptied = () =>
  app.calls.filter(({ functionId }) => functionId === 'app.cart.deleteCart').map(({ params }) => params);

/** Gives what the page on which customers agree was opened with. */
function watchAuthorization(): () => CustomerAuthRequest {
  // The page does not really open, since the push is replaced. The props are looked up when the
  // returned function is called, so call it after the push in question; a later push hides an
  // earlier one.
  const push = vi.spyOn(Actions, 'push').mockReturnValue();
  return () => push.mock.lastCall?.[0]?.props as CustomerAuthRequest;
}

/**
 * Each way has to end with 'next' being served, except 'no name', which ends with 'walkin'.
 */
const begin: Record<string, () => unknown> = {
  'the code on the screen': async () => {
    await app.dispatch({ type: 'CustomerAuth/canGetAuthResult' });
    await app.dispatch({ type: 'CustomerAuth/getAuthResult', qrCodeUuid: 'code' });
  },
  'the number of their phone': () =>
    app.dispatch({
      type: 'CustomerAuth/verifyPhoneCaptchaAndAuth',
      payload: { sceneType: 1, areaCode: '0852', mobile: '61230101', captcha: '123456' },
    }),
  'the code on their own phone': () =>
    app.dispatch({ type: 'CustomerAuth/resolveCustomerCode', params: { scanType: '2', content: '{}' } }),
  'the list of those who have agreed': () => handOver('next'),
  'a page that names them': () =>
    app.dispatch({ type: 'CustomerAuth/checkAndSelectCustomerAuth', shopId: 1, customerPin: 'next' }),
  "a message's cart": () => {
    // The sale in progress is set aside first. That is why a walk-in cart is not expected to be
    // deleted on this way.
    interruptSale();
    serveCustomerOfMessage('next');
  },
  'a parked cart': () => renderHook(() => useParkedCarts()).result.current.toShoppingCart('next'),
  "a mini-app's order": async () => {
    // Has to be in place before the order is made, because the callback is taken from the pushed
    // page. Calling it with a pin plays the customer's consent.
    const request = watchAuthorization();
    await orderAtOnce([{ baseSkuItem: { skuId: '1' } }], () => {});
    await request().callback?.('next');
  },
  'no name': () => app.dispatch({ type: 'CustomerAuth/selectCommonPin' }),
};

// A named customer and a walk-in are both tried, because their carts are treated differently on
// leaving.
describe.each(['before', 'walkin'])('after the customer "%s"', (before) => {
  it.each(Object.keys(begin))('the next one begins anew, by %s', async (way) => {
    await serve(before);
    await begin[way]?.();
    const isPublicPin = way === 'no name';
    const pin = isPublicPin ? 'walkin' : 'next';
    // Polls, as level and cart count arrive after the customer has changed. From 'walkin' to
    // 'next' the customer becomes ['next', false, 'next', 90] and the count [2, 'of next'].
    await vi.waitFor(() =>
      expect(known()).toEqual({
        customer: [pin, isPublicPin, pin, 90],
        region: '门店',
        address: [0, {}],
        count: [isPublicPin ? 0 : 2, `of ${pin}`],
      }),
    );
    expect(app.getState().ProductCart.cartInfos).toEqual({});
    // An interrupted sale goes on afterwards.
    const isOver = before === 'walkin' && !["a message's cart", "a mini-app's order"].includes(way);
    // The cart without a name is shared by successive walk-ins, so it is deleted when such a sale
    // is over and also before a new one. From 'walkin' to 'no name' both reasons hold, yet one
    // deletion is expected. From 'before' to 'next' there is none: a named customer keeps their
    // cart. Cart type 0 follows from the normal sale set in `beforeEach`.
    expect(emptied()).toEqual(isOver || isPublicPin ? [{ cartType: 0, userPin: 'walkin' }] : []);
  });
});

/** Somebody is served on a page, or above it, which then closes. */
const onPage = (open: () => { unmount: () => void }) => async (pin: string) => {
  // The page must open without a customer, so that the one served afterwards is its own. A page
  // opened during a sale leaves that sale alone when it closes, as a test below shows.
  forgetCustomer();
  const { unmount } = open();
  await serve(pin);
  unmount();
};

/**
 * Each way receives the pin of the customer who leaves; several have no use for it.
 */
const end: Record<string, (pin: string) => unknown> = {
  'a press': () => forgetCustomer(),
  'their cart parked': () => onSubHangingOrder('ProductListView'),
  'the search left, or the home reached': () => app.dispatch({ type: 'ProductCart/endSale' }),
  'an order paid for': afterOrder.payBackMasterList,
  'an order that waits': afterOrder.showQuotations,
  'an order submitted': afterOrder.endSale,
  'an order paid by transfer': () => afterOrder.showTransfer({ mainOrderId: 'M1' }),
  'a page that served them': onPage(() => renderHook(() => useOwnCustomer())),
  'the coupons left': onPage(() => render(<VerifyCouponView />)),
  'the parked carts left': onPage(() => renderHook(() => useParkedCarts())),
};

describe.each(['before', 'walkin'])('the customer "%s"', (pin) => {
  it.each(Object.keys(end))('leaves nothing behind after %s', async (way) => {
    await serve(pin);
    await end[way]?.(pin);
    // Compared without polling: the state has to be empty as soon as the way has finished, not
    // after some later answer.
    expect(known()).toEqual({
      customer: [null, false, undefined, undefined],
      region: '门店',
      address: [0, {}],
      count: [0, null],
    });
    // The deletion may be sent a little later than the state is cleared, hence the polling. For a
    // named customer no deletion is expected.
    await vi.waitFor(() =>
      expect(emptied().at(-1)).toEqual(pin === 'walkin' ? { cartType: 0, userPin: 'walkin' } : undefined),
    );
  });
});

test('a sale goes on when a page above it closes, and after a message', async () => {
  await serve('walkin');
  const before = app.getState().Common;
  renderHook(() => useOwnCustomer()).unmount();
  // Compares identity, not content: closing the page must not even have replaced the state.
  expect(app.getState().Common).toBe(before);
  // Setting aside, opening a page and announcing the move come before the second customer. The way
  // back mirrors this: the message's sale ends, then the page closes and the move is announced.
  interruptSale();
  Actions.push({ routeName: 'ProductCart' });
  EventEmitter.emit(eventNameList.moved, undefined);
  const endMessage = serveCustomerOfMessage('next');
  expect(app.getState().Common.currentCpin).toBe('next');
  endMessage();
  Actions.pop();
  EventEmitter.emit(eventNameList.moved, undefined);
  expect(app.getState().Common).toEqual(before);
  // `serve` had left 'of before' here, so 'of walkin' proves that the count was asked for again
  // when the sale resumed.
  await vi.waitFor(() => expect(app.getState().ProductCart.queryCartId).toBe('of walkin'));
  expect(emptied()).toEqual([]);
});

test('a page that closes below a notice ends its own sale, not the one above', async () => {
  const { unmount } = renderHook(() => useOwnCustomer(), { wrapper: SaleOfPage });
  await serve('before');
  // Taken before the interruption, while this is still the current sale. Afterwards `app.getState`
  // reads the newer one, so the two can be compared.
  const sale = app.getSale();
  interruptSale();
  await serve('next');
  unmount();
  expect([sale.getState().Common.currentCpin, app.getState().Common.currentCpin]).toEqual([null, 'next']);
});

test("a coupon is one person's own: only a sale can do without a name", async () => {
  Global.isPosDevice = true;
  const request = watchAuthorization();
  playRouter('VerifyCoupon');
  const { unmount } = render(<VerifyCouponView />);
  await press('立即使用');
  unmount();
  const ways = (props: CustomerAuthRequest) => {
    const page = render(
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen name="CustomerAuth">{() => <CustomerAuthView {...props} />}</Stack.Screen>
        </Stack.Navigator>
      </NavigationContainer>,
    );
    const isOffered = page.queryByText('公共顾客') !== null;
    page.unmount();
    return isOffered;
  };
  // Must be evaluated before `authorizeCustomer` pushes its own request, as `request` gives the
  // latest. The coupon's request must not offer the public customer, while that of a sale must.
  const forCoupon = ways(request());
  authorizeCustomer();
  expect([forCoupon, ways(request())]).toEqual([false, true]);
});
