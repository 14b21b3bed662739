/*
 * Tests the page of a single piece from the order button to the page that opens next, and the bar
 * on its own. open() builds a fresh app with canned answers, puts the sale into the store, renders
 * the page above a home screen and returns helpers to press, to leave and to look up requests. The
 * played router records the routes, and a spy collects the toasts, so a test can compare where the
 * sale ended with what staff were told. The last table renders PieceBar without the page.
 */
import { createNavigationContainerRef, NavigationContainer, type ParamListBase } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, test, vi } from 'vitest';
import { type Fresh, freshApp } from '#/../tests/freshApp';
import { letSell } from '#/../tests/letSell';
import { playRouter } from '#/../tests/playedRouter';
import { pause, press } from '#/../tests/press';
import { KivDialog } from '#/components/dialog/KivDialog';
import { KivToast } from '#/components/dialog/KivToast';
import type { CommonState } from '#/features/session/commonState';
import { AccountTypeEnum } from '#/shell/enums';
import type { ProductDetail } from '../detail/productRecords';
import { PieceBar } from './PieceBar';
import PrototypeProductDetailView from './PrototypeProductDetailView';

const DETAIL = 'app.production.product.queryBySkuId';
const BIND = 'app.maxel.bindSample';
const ADDRESSES = 'app.cart.address.queryAddress';

/**
 * The spy and the tests share this one array, so it is emptied in place after each test rather
 * than replaced.
 */
const toasts: string[] = [];
beforeEach(() => {
  vi.spyOn(KivToast, 'showString').mockImplementation((text) => void toasts.push(text));
});
afterEach(() => {
  toasts.length = 0;
  vi.restoreAllMocks();
});

const Stack = createNativeStackNavigator();
/**
 * A piece that can be sold: marketable, with a way of delivery and no cause against it. The cases
 * below spread it and change just what they are about.
 */
const detail = {
  skuId: '1',
  skuName: 'goods',
  marketable: true,
  sampleCode: 'P1',
  inventoryType: 2,
  availableDeliveryTypes: [1],
  priceResult: { skuPrice: 600 },
};

/**
 * Resolves when the order button is on screen, which means that the detail has been loaded. Both
 * answers and sale are spread last, so a case overrides the defaults, and an overridden userInfo
 * replaces the whole object.
 */
async function open(businessType: string, answers: Fresh['answers'], sale: Partial<CommonState> = {}) {
  const app = freshApp({ answers: { [DETAIL]: { data: detail }, [BIND]: { data: true }, ...answers } });
  const payload = {
    businessType,
    userInfo: { pin: 'guide', shopId: 5, tenantId: 'F0' },
    currentCpin: 'anna',
    regionalAddress: { provinceId: '1' },
    ...sale,
  } as Partial<CommonState>;
  // Must come before render, because the page reads businessType once when it mounts.
  app.dispatch({ type: 'Common/updateState', payload });
  letSell();
  // The route played last has to be 'prototypeProductDetail': sell() in usePieceOrder stops when
  // the current route has another name.
  const routes = playRouter('home', 'prototypeProductDetail');
  const navigation = createNavigationContainerRef<ParamListBase>();
  // The home screen lies below the page so that goBack() has somewhere to go and takes the page
  // down.
  render(
    <NavigationContainer ref={navigation} initialState={{ routes: [{ name: 'home' }, { name: 'detail' }] }}>
      <Stack.Navigator>
        <Stack.Screen name="home">{() => null}</Stack.Screen>
        <Stack.Screen name="detail">
          {() => <PrototypeProductDetailView skuId="1" prototypeItem={{ skuId: '1', sampleCode: 'P1' }} />}
        </Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
  const leave = () => act(async () => navigation.goBack());
  await screen.findByText('立即开单', undefined, { timeout: 5000 });
  // Gives the parameters of the calls to one function in the order in which they were made; an
  // empty array means that it was not called.
  const asked = (id: string) => app.calls.filter((call) => call.functionId === id).map(({ params }) => params);
  const order = () => press('立即开单');
  return { ...app, routes, asked, order, leave };
}

const book = (addressList: object[], addAddressPermission: boolean) => ({
  [ADDRESSES]: { data: { addressList, addAddressPermission } },
});

// Columns: title, kind of sale, answers, changes to the sale, the route at the end, the toasts.
// Clearance goods settle without an address query because regionalAddress has a provinceId; a
// sample needs an entry in the address book unless the customer is a walk-in.
it.each<[string, string, Fresh['answers'], Partial<CommonState>, string, string[]]>([
  ['clearance goods at once', 'clearance', {}, {}, 'OrderSettlement', []],
  ['a sample to an address', 'prototype', book([{ addressId: '1' }], true), {}, 'OrderSettlement', []],
  ['a sample to a walk-in customer', 'prototype', {}, { isPublicPin: true }, 'OrderSettlement', []],
  [
    'no sample without an address',
    'prototype',
    book([], false),
    {},
    'prototypeProductDetail',
    ['请顾客先在 Vexa App 中添加收货地址'],
  ],
  [
    'nothing that a colleague has sold',
    'clearance',
    { [BIND]: { success: false, message: '已售出' } },
    {},
    'prototypeProductDetail',
    ['已售出'],
  ],
  ['to nobody in particular', 'prototype', {}, { currentCpin: null }, 'CustomerAuth', []],
])('sells %s', async (_, businessType, answers, sale, route, told) => {
  const { order, routes, asked } = await open(businessType, answers, sale);
  const isClearance = businessType === 'clearance';
  expect(asked(DETAIL)[0]).toMatchObject({ sampleCode: 'P1', businessTypes: isClearance ? 6 : 3 });
  await order();
  // The sale goes on after the press through several requests, so route and toasts are awaited,
  // and compared together to show both at once if they differ.
  await vi.waitFor(() => expect([routes.at(-1), toasts]).toEqual([route, told]), 5000);
  // whId is the shopId of the user, 5 here. Clearance goods add the inventoryType 2 from the
  // loaded detail. Without a customer nothing is bound, since authorization comes first.
  const binding = { tenantId: 'F0', whId: 5, sampleCode: 'P1', pin: 'anna', doNo: '' };
  expect(asked(BIND)).toEqual(
    sale.currentCpin === null ? [] : [isClearance ? { ...binding, inventoryType: 2 } : binding],
  );
});

// No waiting is needed here: maySubmitPiece refuses within the press itself, before sell() and its
// requests begin.
test('reserves nothing for who may not submit the sale', async () => {
  const userInfo = { pin: 'office', shopId: 5, accountType: AccountTypeEnum.headquarters };
  const { order, routes, asked } = await open('prototype', {}, { userInfo } as Partial<CommonState>);
  await order();
  expect([routes.at(-1), toasts, asked(BIND)]).toEqual(['prototypeProductDetail', ['暂无提交权限，请联系店长'], []]);
});

test('takes down an address where the customer has none and staff may', async () => {
  // The dialog is not drawn; the test reads its options from the last call and confirms by hand.
  const ask = vi.spyOn(KivDialog, 'showCommon').mockReturnValue();
  const { order, routes } = await open('prototype', book([], true));
  await order();
  await vi.waitFor(() => expect(ask.mock.lastCall?.[0].content).toBe('顾客暂无收货地址'), 5000);
  ask.mock.lastCall?.[0].onConfirm?.();
  expect(routes.at(-1)).toBe('AddCustomerAddress');
});

test('an answer that comes after the page was left opens nothing, and the next customer begins anew', async () => {
  // Replaced by the promise's own resolve function below, so the test decides when the binding is
  // answered.
  let bind = (_: object) => {};
  const late = new Promise<object>((done) => {
    bind = done;
  });
  const { order, routes, leave, dispatch, getState, asked } = await open('clearance', { [BIND]: () => late });
  act(() => void dispatch({ type: 'Common/setCurrentCpin', currentCpin: 'ben' }));
  await order();
  // Leaving before the request is out would test nothing, as sell() would then stop at its first
  // check.
  await vi.waitFor(() => expect(asked(BIND)).toHaveLength(1), 5000);
  await leave();
  expect(getState().Common.currentCpin).toBeNull();
  // The answer says success, and the address has a province: had sell() gone on, 'OrderSettlement'
  // would now be the last route. The pause gives such a late push time to show.
  await act(async () => bind({ data: true }));
  await pause();
  expect(routes.at(-1)).toBe('prototypeProductDetail');
});

const cause = (code: string) => ({ unMarketableCause: { code, name: 'why' } });
// Columns: clearance or sample, the piece, the text shown, whether the button can be pressed;
// leaving out the last expects no button. For clearance goods, cause '3' keeps a button, and
// missing delivery types disable it. A sample with the same cause shows its name without a button,
// and missing delivery types do not stop its order.
it.each<[boolean, Partial<ProductDetail>, string, boolean?]>([
  [true, { ...detail, ...cause('27') }, 'why'],
  [true, { ...detail, ...cause('3') }, '暂不可售', true],
  [true, { ...detail, ...cause('3'), availableDeliveryTypes: [] }, '暂不可售', false],
  [true, { ...detail, availableDeliveryTypes: [] }, '立即开单', false],
  [true, { ...detail, ...cause('12'), marketable: false }, '立即开单', false],
  [false, { ...detail, ...cause('3'), marketable: false }, 'why'],
  [false, { ...detail, availableDeliveryTypes: [] }, '立即开单', true],
])('clearance %s, %o: "%s", to press %s', (isClearance, piece, text, canPress) => {
  freshApp();
  render(<PieceBar detail={piece} isClearance={isClearance} onOrder={() => {}} />);
  screen.getByText(text);
  const button = screen.queryByRole('button');
  // Yields undefined without a button, which keeps "no button" apart from "disabled". Either way
  // of marking a button as disabled counts.
  expect(button ? button.ariaDisabled !== 'true' && !button.hasAttribute('disabled') : undefined).toBe(canPress);
});
