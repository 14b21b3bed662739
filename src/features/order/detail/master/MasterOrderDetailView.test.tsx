/*
 * Runs the order page inside a real navigation stack against a pretended server, and checks
 * loading, contacting, cancelling, paying, photos, serial numbers and held goods. The answers read
 * the variables orders and payment at the moment of the call, so a test changes the server's side
 * by assigning to them while the page is open. Expectations look at the screen, the recorded
 * calls, the toasts and the props that reach the list. beforeEach builds the app, the orders and
 * the toasts anew, but listProps and payment keep their values from test to test.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { type App, freshApp } from '#/../tests/freshApp';
import { press } from '#/../tests/press';
import { navigation, router } from '#/app/router';
import { KivToast } from '#/components/dialog/KivToast';
import { Actions, setActions } from '#/shell/Actions';
import { localStorageEnum } from '#/shell/enums';
import { Global } from '#/shell/Global';
import { StorageUtil } from '#/shell/storage';
import { REORDER_GUIDE_STORAGE_KEY } from '../../guides/guideKeys';
import type { MasterOrderDetail } from '../../orderRecords';
import MasterOrderDetailView from './MasterOrderDetailView';
import type { MasterOrderDetailProps } from './masterOrderProps';

const DETAIL = 'app.ordering.order.queryOrderDetail';
const CANCEL = 'app.ordering.order.cancelOrder';
const PAY = 'app.order.pay.detail';
const EDIT = 'app.ordering.order.submitEditInfo';

let app: App;
/**
 * What the server knows, by order id. An id that is not in here answers as an order that doesn't
 * exist.
 */
let orders: Record<string, Partial<MasterOrderDetail>>;
let toasts: string[];
let payment: object;

beforeEach(async () => {
  orders = {
    '11': { userName: '温静', orderState: 1, orderCancelFlag: true, payable: true },
    '12': { userName: '苏晚', orderState: 18 },
  };
  app = freshApp({
    answers: {
      // The order's own fields are spread last, so a test can replace the default pin 'c'.
      [DETAIL]: ({ orderId }: { orderId: string }) =>
        orders[orderId]
          ? { data: { orderId, pin: 'c', ...orders[orderId] } }
          : { success: false, message: '订单不存在' },
      [CANCEL]: () => {
        // The order changes on the server too, so loading it after the cancellation gives the
        // cancelled state.
        orders['11'] = { ...orders['11'], orderState: -100, orderCancelFlag: false };
        return { data: true };
      },
      [EDIT]: {},
      // A function, so that the payment set in the middle of a test is the one answered.
      [PAY]: () => ({ data: payment }),
    },
  });
  Global.identityInfo.currTenant = 'F0';
  toasts = [];
  // Collects the texts instead of showing them, in the order in which they come.
  vi.spyOn(KivToast, 'showString').mockImplementation((text) => void toasts.push(text));
  setActions(router);
  // The view hands this same key to its ReorderGuide; the value is stored before a page renders.
  await StorageUtil.save(REORDER_GUIDE_STORAGE_KEY.MASTER_ORDER, localStorageEnum.true);
});

const Stack = createNativeStackNavigator();
/**
 * The page takes its input as props, so the route's params are spread into them.
 */
const Detail = ({ route }: { route: { params?: object } }) => (
  <MasterOrderDetailView {...(route.params as MasterOrderDetailProps)} />
);
/**
 * The params that the list was last rendered with. This is how a test sees whether the page has
 * told the list to reload.
 */
let listProps: object | undefined;
const List = ({ route }: { route: { params?: object } }) => {
  listProps = route.params;
  return null;
};

/**
 * Puts the given orders on top of the list, the last one in front. The list lies below them from
 * the start, so going back has somewhere to lead.
 */
async function open(...details: MasterOrderDetailProps[]) {
  render(
    <NavigationContainer
      ref={navigation}
      initialState={{
        routes: [{ name: 'OrderList' }, ...details.map((params) => ({ name: 'MasterOrderDetail', params }))],
      }}
    >
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="OrderList" component={List} />
        <Stack.Screen name="MasterOrderDetail" component={Detail} />
        <Stack.Screen name="OCRCamera" component={List} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  // Lets effects and promises that are already settled finish before the test goes on.
  await act(async () => {});
}
const calls = (functionId: string) => app.calls.filter((call) => call.functionId === functionId);

test("an order that can't be loaded never shows as that of the customer before", async () => {
  // Leaves another customer's order in the store, as if it had been open before.
  app.dispatch({ type: 'OrderManage/setMasterOrderDetail', masterOrderDetail: { orderId: '12', userName: '苏晚' } });
  await open({ masterOrderId: '404' });
  await screen.findByText('重新加载');
  expect([screen.queryByText('苏晚'), toasts]).toEqual([null, ['订单不存在']]);
  // Now the server knows the order, so the same page can load it on the second try.
  orders['404'] = { userName: '白榆', orderState: 7 };
  await press('重新加载');
  await screen.findByText('白榆');
});

test('an order is there again when the one above it closes', async () => {
  await open({ masterOrderId: '11' });
  await screen.findByText('温静');
  act(() => Actions.push({ routeName: 'MasterOrderDetail', props: { masterOrderId: '12' } }));
  await screen.findByText('苏晚');
  // The store holds one order for the whole app: that of the page in front.
  expect(app.getState().OrderManage.masterOrderDetail.orderId).toBe('12');
  await act(async () => Actions.pop());
  await vi.waitFor(() => expect(app.getState().OrderManage.masterOrderDetail.orderId).toBe('11'));
  // One request for each order. Going back to 11 brings it into the store again without a third.
  expect(calls(DETAIL)).toHaveLength(2);
});

test('an order opens in the moment in which another one closes', async () => {
  await open({ masterOrderId: '11' });
  await screen.findByText('温静');
  // Both steps share one act, so the old page leaves and the new one arrives without a pause
  // between them.
  act(() => {
    Actions.resetTo({ routeName: 'OrderList' });
    Actions.push({ routeName: 'MasterOrderDetail', props: { masterOrderId: '12' } });
  });
  await screen.findByText('苏晚');
});

test('an order shows its new photo, though another order was open above the camera', async () => {
  // Replaces the photos that the server has for order 11; called without arguments it leaves the
  // upload button and no photo.
  const withPhotos = (...imageList: object[]) => {
    const imageUploadInfos = [{ type: 1, imageUploadBtnShowFlag: true, imageList }];
    orders['11'] = { ...orders['11'], imageUploadInfos } as Partial<MasterOrderDetail>;
  };
  withPhotos();
  await open({ masterOrderId: '11' });
  await press('去拍照');
  // The page handed its refresh to the camera as a param. The test keeps it and calls it later, as
  // the camera would after an upload.
  const camera = Actions.getCurrentRoutes().at(-1)?.params as { refresh: () => void };
  act(() => Actions.push({ routeName: 'MasterOrderDetail', props: { masterOrderId: '12' } }));
  await screen.findByText('苏晚');
  await act(async () => Actions.pop());
  // The photo reaches the server while the camera is in front, before the order's page is told to
  // load again.
  withPhotos({ imageUrl: 'photo.jpg' });
  await act(async () => {
    Actions.pop();
    camera.refresh();
  });
  await screen.findByText('已上传');
});

// The walk-in account is 'walkin'. The first row keeps the default pin 'c' and has a number, so
// its button shows. The second fails on the pin, the third on the empty number.
test.each([
  ['a known customer', { customerPhoneEncrypt: 'sealed' }, 1],
  ['a walk-in customer of this till', { customerPhoneEncrypt: 'sealed', pin: 'walkin' }, 0],
  ['a walk-in customer of another till', { customerPhoneEncrypt: '', pin: 'other' }, 0],
])('%s can be contacted: %o', async (_, customer, buttons) => {
  app.dispatch({ type: 'Common/updateState', payload: { publicPin: 'walkin' } });
  orders['12'] = { ...orders['12'], ...customer };
  await open({ masterOrderId: '12' });
  await screen.findByText('苏晚');
  expect(screen.queryAllByText('联系顾客')).toHaveLength(buttons);
});

test('cancelling asks once, shows what became of the order, and tells the list', async () => {
  await open({ masterOrderId: '11', masterOrderInfo: { orderState: 1 } });
  await press('取消订单');
  const confirm = await screen.findByText('确认');
  // The same button is pressed twice in a row; the single CANCEL call expected below shows that
  // the second press sends nothing.
  fireEvent.click(confirm);
  await press(confirm);
  await screen.findByText('已取消');
  expect([calls(CANCEL).map(({ params }) => params), toasts]).toEqual([
    [{ orderId: '11', userPin: 'c' }],
    ['订单已取消'],
  ]);
  await press(screen.getByLabelText('返回'));
  await vi.waitFor(() => expect(listProps).toHaveProperty('needReloadId'));
});

test('an order that a colleague has cancelled loads again, one that is paid leads back to the list', async () => {
  // Clears what an earlier test left, since the test later expects that the list was told nothing.
  listProps = undefined;
  await open({ masterOrderId: '11' });
  await screen.findByText('去支付');
  // The colleague's cancellation shows both in the order and in the answer about its payment.
  orders['11'] = { userName: '温静', orderState: -100 };
  payment = { orderState: -100 };
  await press('去支付');
  await screen.findByText('已取消');
  expect([screen.queryByText('去支付'), listProps]).toEqual([null, undefined]);
  orders['11'] = { orderState: 1, payable: true };
  // Closes the page and opens it afresh, so that it loads the order that can be paid again.
  await act(async () => Actions.pop());
  act(() => Actions.push({ routeName: 'MasterOrderDetail', props: { masterOrderId: '11' } }));
  payment = { payStatus: 2 };
  await press('去支付');
  await vi.waitFor(() => expect(listProps).toHaveProperty('needReloadId'));
});

test('a serial number joins what colleagues have entered since', async () => {
  // Two lines of the same product, told apart by skuUuid alone.
  const line = { skuId: 's', serialNumberInput: true };
  orders['12'] = {
    orderState: 7,
    customerOrderSubs: [
      { ...line, skuUuid: 'a' },
      { ...line, skuUuid: 'b' },
    ],
  };
  await open({ masterOrderId: '12' });
  await press((await screen.findAllByText('序列号'))[0] as HTMLElement);
  // The spaces around the number must not reach the server; SN1 is expected without them.
  fireEvent.change(screen.getByPlaceholderText('请输入序列号'), { target: { value: ' SN1 ' } });
  // Changes the server after the page has loaded, so what the page holds is out of date when the
  // number is confirmed.
  orders['12'] = {
    orderState: 7,
    customerOrderSubs: [
      { ...line, skuUuid: 'a', sns: ['SN0'] },
      { ...line, skuUuid: 'b', sns: ['SN2'] },
    ],
  };
  await press('确认');
  await vi.waitFor(() => expect(calls(EDIT)).toHaveLength(1));
  // Line a keeps SN0 and gets SN1 behind it. Line b goes along with its SN2, though nothing was
  // entered there.
  expect(calls(EDIT)[0]?.params).toEqual({
    orderId: '12',
    editType: 2,
    skuItems: [
      { skuId: 's', skuUuid: 'a', sns: ['SN0', 'SN1'], externalSns: [] },
      { skuId: 's', skuUuid: 'b', sns: ['SN2'], externalSns: [] },
    ],
  });
});

test('what is held for the customer says so, and what that means', async () => {
  // The tag is there with the value null and still counts. The second line has none, and
  // findByText would fail if the words stood at both.
  orders['11'] = { ...orders['11'], customerOrderSubs: [{ skuId: '1', tagMap: { preOccupy: null } }, { skuId: '2' }] };
  await open({ masterOrderId: '11' });
  await press(await screen.findByText('预占'));
  expect(screen.getByText('什么是预占商品？')).toBeTruthy();
  await press(screen.getByLabelText('关闭'));
  expect(screen.queryByText('什么是预占商品？')).toBeNull();
});
