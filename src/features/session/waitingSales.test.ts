/*
 * Checks that a sale put aside for another page comes back whole, or ends, as pages open and
 * close. Each test sets up a page stack, changes the sale, calls interruptSale, which moves it to
 * Common.waitingSales, and then changes the pages through move, whose event makes the waiting
 * sales compare their pages with those still open. The app, the parked carts and the promise that
 * holds back cart counts are set anew before each test.
 */
import { beforeEach, expect, it, test, vi } from 'vitest';
import { type App, freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import type { CustomerAddress } from '#/features/customer/address/addressRecords';
import { Actions } from '#/shell/Actions';
import { EventEmitter, eventNameList } from '#/shell/EventEmitter';
import { beginComfortSale } from './comfortSale';
import { serveCustomer } from './customer';
import { interruptSale } from './waitingSales';

let app: App;
let parked: object[];
/**
 * Every answer to a cart count waits for this promise. It is resolved by default; a test that
 * needs a late answer puts in one that it resolves itself.
 */
let counting: Promise<unknown>;

beforeEach(() => {
  parked = [];
  counting = Promise.resolve();
  app = freshApp({
    answers: {
      'app.store.getDetail': { data: { id: 1, storeAddressProvince: 15 } },
      'app.cart.getQueryCartNum': ({ userPin }: { userPin: string }) =>
        counting.then(() => ({ data: { quantity: 2, cartId: `of ${userPin}` } })),
      'app.cart.addCartIntent'(request: object) {
        // Keeps each request to park a cart, so that tests can tell which carts were parked and
        // how often.
        parked.push(request);
        return {};
      },
    },
  });
  // A waiting sale remembers this pin and shopId, and goes on only if both are still the same.
  app.dispatch({ type: 'Common/setUserInfo', userInfo: { pin: 'guide', shopId: 1 } });
});

/**
 * The event has to follow the change of pages, since its listener reads the pages that are open at
 * that moment.
 */
const move = (go: () => void) => {
  go();
  EventEmitter.emit(eventNameList.moved, undefined);
};
const address = { addressId: '7', fullAddress: '西湖区' } as CustomerAddress;

/** Whatever staff can change, in every model that a sale has. */
const changes: Record<string, () => void> = {
  // The keys serve as test titles. Each change is made once on its own in the sale below, and then
  // all of them together in the sale above.
  checkout: () => {
    app.dispatch({ type: 'orderCheck/setDestination', address });
    app.dispatch({ type: 'orderCheck/setRemarks', remarks: '放门口' });
    app.dispatch({
      type: 'orderCheck/updateInvoiceInfo',
      invoiceInfo: { invoiceTitle: 1, invoiceCompanyName: '云桥' },
    });
  },
  'checkout of a deposit': () => app.dispatch({ type: 'DeliveryOrderCheck/setRemarks', remarks: '周末' }),
  piece: () => app.dispatch({ type: 'OrderSettlement/setSettleAddress', address }),
  'delivery of a piece': () => app.dispatch({ type: 'Distribution/setSelectSmall', selectSmallVo: {} }),
  'search for goods': () => app.dispatch({ type: 'searchHistory/setSearchValue', searchValue: '冰箱' }),
  cart: () => app.dispatch({ type: 'ProductCart/setIsEdit', isEdit: true }),
  address: () => app.dispatch({ type: 'address/setUseAddress', address }),
  registration: () => app.dispatch({ type: 'CustomerRegister/updateState', payload: { registering: true } }),
  region: () => app.dispatch({ type: 'Common/setRegionalAddress', address: { provinceName: '浙江' } }),
  'kind of sale': () => app.dispatch({ type: 'Common/setBusinessType', businessType: 'publicSales-sellOnCredit' }),
  'old product': () => app.dispatch({ type: 'oldToNew/setChosenSizeItem', chosenSizeItem: { code: 'L' } }),
  'region of the old product': () =>
    app.dispatch({ type: 'oldToNew/setPickedRegion', pickedRegion: { cityRegionCode: 3301 } as never }),
  'goods to move': () => app.dispatch({ type: 'TransferApplication/setCart', cart: [{ outSkuId: '1' } as never] }),
  lead: () => app.dispatch({ type: 'trackingDetail/setTrackingDetail', trackingDetail: { trackCode: 'T' } }),
  'goods on their way out': () => app.dispatch({ type: 'Shipment/setOrderInfo', orderInfo: { goodsCode: 'T7' } }),
  'way of an order': () =>
    app.dispatch({ type: 'OrderDeliveryAndInstallDetails/setTrackInfoResultDetail', trackInfoResultDetail: {} }),
  'quotation to delete': () =>
    app.dispatch({ type: 'OrderManage/saveDeleteOrderObj', deleteOrderObj: { item: { orderCode: 'Q1' } as never } }),
  'goods that services are chosen for': () => {
    app.dispatch({ type: 'OrderManage/setCheckedTabIndex', checkedTabIndex: 2 });
    app.dispatch({ type: 'OrderManage/setCheckedMainSku', checkedMainSku: '1' });
  },
  'photos of an activation': () =>
    app.dispatch({ type: 'OrderManage/setActivationImagesInfo', activationImagesInfo: [{ imageKey: 'k' }] }),
  'photo in doubt': () => app.dispatch({ type: 'OrderManage/setBindParams', bindParams: { imageKey: 'k' } }),
  'voucher in doubt': () => app.dispatch({ type: 'OCRCamera/setBindParams', bindParams: { imageKey: 'k' } }),
  'seller of a coupon': () =>
    app.dispatch({ type: 'VerifyCoupon/setCurrentPlatformInfo', currentPlatformInfo: { channelId: 'm' } as never }),
  'quick sale': () => beginComfortSale({ salesScene: 'quickSales', customer: { pin: 'su', batchCode: 'FW1' } }),
};

/**
 * Reads the sale under way at the time of the call; taken before any change, it is the picture of
 * an untouched sale.
 */
const nobody = () => app.getSale().getState();

it.each(Object.keys(changes))(
  'a sale is put aside and comes back whole, and the one above knows nothing: %s',
  (name) => {
    playRouter('HomeView', 'OrderCheckout');
    const untouched = nobody();
    changes[name]?.();
    const before = app.getState();
    interruptSale();
    // These two fields are left out of the comparison: the list of waiting sales, for one, has
    // just gained an entry.
    const { waitingSales: _, serving: __, ...common } = app.getState().Common;
    const { waitingSales: ___, serving: ____, ...first } = untouched.Common;
    // The regional address is copied from the actual state, so this comparison says nothing about
    // it.
    expect({ ...app.getState(), Common: common }).toEqual({
      ...untouched,
      Common: { ...first, regionalAddress: common.regionalAddress },
    });
    move(() => Actions.push({ routeName: 'MessageCenter' }));
    // Makes every change in the upper sale, so that whatever leaks into the lower one shows up
    // once the page is popped.
    for (const change of Object.values(changes)) change();
    move(() => Actions.pop());
    // Compares the whole state, so the list of waiting sales has to be empty again, too.
    expect(app.getState()).toEqual(before);
  },
);

test('what was asked for in a sale that is put aside still changes that one, and no other', async () => {
  playRouter('HomeView', 'ProductCart');
  let count = () => {};
  // Holds the cart count back until count is called, which happens only after the sale has been
  // put aside and another page has opened.
  counting = new Promise<void>((done) => {
    count = done;
  });
  serveCustomer({ pin: 'su' });
  interruptSale();
  move(() => Actions.push({ routeName: 'MessageCenter' }));
  count();
  // The answer has to land in the store of the waiting sale, while the sale on top stays at 0.
  await vi.waitFor(() =>
    expect(app.getState().Common.waitingSales[0]?.sale.getState().ProductCart.queryCartNum).toBe(2),
  );
  expect(app.getState().ProductCart.queryCartNum).toBe(0);
  move(() => Actions.pop());
  expect(app.getState().ProductCart.queryCartNum).toBe(2);
});

// Each row changes just one of the two values that identify the staff; either is enough to close
// the sale on return.
test.each<[string, object]>([
  ['colleague', { pin: 'other' }],
  ['store', { shopId: 2 }],
])('another %s goes on with nothing', (_, staff) => {
  playRouter('HomeView', 'ProductCart');
  serveCustomer({ pin: 'su' });
  interruptSale();
  move(() => Actions.push({ routeName: 'MessageCenter' }));
  app.dispatch({ type: 'Common/setUserInfo', userInfo: { pin: 'guide', shopId: 1, ...staff } });
  move(() => Actions.pop());
  expect(app.getState().Common.currentCpin).toBeNull();
});

test('two notices in a row: each way back leads to the sale of the page that it reaches', async () => {
  playRouter('HomeView', 'ProductCart');
  // The customer being served, and how many sales wait below.
  const customers = () => [app.getState().Common.currentCpin, app.getState().Common.waitingSales.length];
  serveCustomer({ pin: 'su' });
  interruptSale();
  move(() => Actions.push({ routeName: 'ProductList' }));
  serveCustomer({ pin: 'pei' });
  interruptSale();
  // Its page asks for nothing else yet.
  interruptSale();
  move(() => Actions.push({ routeName: 'OrderList' }));
  serveCustomer({ pin: 'lu' });
  // Three wait: su's sale, pei's sale and the empty one put aside on the same page.
  expect(customers()).toEqual(['lu', 3]);
  move(() => Actions.pop());
  // Both pei's sale and the empty one include the page now on top. The earlier one in the list
  // goes on, the empty one above it ends, and only su's is left waiting.
  expect(customers()).toEqual(['pei', 1]);
  // The page that su's sale was put aside on has closed by itself meanwhile.
  move(() => Actions.deleteRoutes(1, 1));
  move(() => Actions.pop());
  // HomeView is also among the pages of su's sale, so that sale goes on, and because it arrives at
  // home it ends at once: no customer and nothing waiting.
  await vi.waitFor(() => expect(customers()).toEqual([null, 0]));
});

test('carts are kept as they were: each once, under its own kind of sale, and none that staff have parked', async () => {
  playRouter('HomeView', 'ProductCart');
  // Waits until the cart id has arrived, because the request to park a cart is expected to carry
  // it.
  const counted = (pin: string) => vi.waitFor(() => expect(app.getState().ProductCart.queryCartId).toBe(`of ${pin}`));
  serveCustomer({ pin: 'su' });
  await counted('su');
  // Marks su's cart as one that staff have parked themselves, so the end of the sale must not park
  // it again.
  app.dispatch({ type: 'ProductCart/setManuallyHandingOrder', manuallyHandingOrder: true });
  interruptSale();
  move(() => Actions.push({ routeName: 'ProductList' }));
  serveCustomer({ pin: 'pei' });
  await counted('pei');
  // The kind of the sale that goes on is another one by the time the cart is parked.
  move(() => Actions.pop());
  app.dispatch({ type: 'Common/setBusinessType', businessType: 'publicSales' });
  // The cart type 0 is that of pei's own sale, although su's sale, now on top, has changed its
  // kind in the meantime.
  await vi.waitFor(() => expect(parked).toMatchObject([{ cartId: 'of pei', cartType: 0 }]));
  expect(app.getState().Common.currentCpin).toBe('su');
  move(() => Actions.popTo('HomeView'));
  app.dispatch({ type: 'ProductCart/endSale' });
  await vi.waitFor(() => expect(app.getState().Common.currentCpin).toBeNull());
  // Still only pei's cart: ending su's sale has added no second request.
  expect(parked.length).toBe(1);
});

test('what a stranger has left is taken out of the shared cart once none of the pages is left', async () => {
  playRouter('HomeView', 'ProductCart');
  serveCustomer({ pin: 'public', isPublicPin: true });
  interruptSale();
  move(() => Actions.push({ routeName: 'OrderList' }));
  const emptied = () => app.calls.filter(({ functionId }) => functionId === 'app.cart.deleteCart').length;
  // Waits for the first deletion, so that the second can only come from what follows.
  await vi.waitFor(() => expect(emptied()).toBe(1));
  // Neither HomeView nor ProductCart is open any more, so the waiting sale has no page to return
  // to and ends.
  move(() => Actions.resetTo({ routeName: 'OrderDetail' as never }));
  await vi.waitFor(() => expect(emptied()).toBe(2));
  // A stranger's cart is emptied, not parked for a later visit.
  expect(parked).toEqual([]);
});

test('sales that notices begin while the store is looked up go to the store, too', async () => {
  playRouter('HomeView');
  // Not awaited yet, so both interruptions happen while the request is under way.
  const lookUp = app.dispatch({ type: 'Common/getShopInfo' });
  interruptSale();
  interruptSale();
  await lookUp;
  const { regionalAddress, waitingSales } = app.getState().Common;
  const regions = [regionalAddress, ...waitingSales.map(({ sale }) => sale.getState().Common.regionalAddress)];
  // Three sales, the one on top and the two waiting, all get province 15 from the store's details,
  // although two of them began after the lookup did.
  expect(regions.map(({ provinceId }) => provinceId)).toEqual([15, 15, 15]);
});
