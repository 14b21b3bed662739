/*
 * Runs the delivery pages against a fake backend and checks what staff see, which calls go out and
 * whether the page closes. Each test starts from a fresh app and a table of good answers, then
 * replaces single entries to play a refusal, a lost answer or a colleague's change. The table is
 * read at the time of each call, so an entry can also change halfway through a test. Closing is
 * seen through a spy on Actions.pop, and messages are collected in a list.
 */
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { type App, freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { pause, press } from '#/../tests/press';
import { KivToast } from '#/components/dialog/KivToast';
import type { CustomerAddress } from '#/features/customer/address/addressRecords';
import type { AddressFormProps } from '#/features/customer/address/form/useAddressForm';
import { interruptSale } from '#/features/session/waitingSales';
import { Actions } from '#/shell/Actions';
import { wait } from '#/shell/clock';
import { Global } from '#/shell/Global';
import { SaleOfPage } from '#/shell/SaleOfPage';
import type { MasterOrderDetail } from '../orderRecords';
import OrderDistribute from './courier/OrderDistribute';
import OrderDistributeDetailView from './courier/OrderDistributeDetailView';
import OrderEditShippingInfoView from './edit/OrderEditShippingInfoView';
import OrderPrototypeDistribute from './sample/OrderPrototypeDistribute';
import OrderDeliveryAndInstallDetailsView from './track/OrderDeliveryAndInstallDetailsView';

/**
 * Keys into the answers table as well as filters for calls, so a test can replace an answer and
 * count its requests by the same name.
 */
const DETAIL = 'app.ordering.order.queryOrderDetail';
const EDIT = 'app.ordering.order.submitEditInfo';
const ADDRESSES = 'app.cart.address.queryAddress';
const SAMPLE_DAYS = 'app.ordering.prototype.getDistribution';
const SAMPLE = 'app.ordering.prototype.createDistribution';
const CAPABILITY = 'app.ordering.delivery.queryCapability';
const COURIER = 'app.ordering.delivery.submit';
const INFO = 'app.ordering.delivery.getInfo';
const CANCEL = 'app.ordering.delivery.cancel';
const TRACK = 'app.ordering.order.getTrackInfo';

/**
 * Shared by the order and both addresses, so that only the street tells them apart on the screen.
 */
const region = {
  provinceId: 1,
  provinceName: '浙江省',
  cityId: 2,
  cityName: '杭州市',
  countyId: 3,
  countyName: '上城区',
};
/**
 * Its street is that of address a1, which is why the tests look for 延安路 1 号 wherever the order's
 * own address should appear.
 */
const order = {
  orderId: '7',
  pin: 'c',
  orderState: 33,
  shopId: 1,
  ...region,
  address: '延安路 1 号',
  customerOrderSubs: [],
};
/**
 * The first is the default address. The second has another street and an encrypted number; both
 * share name and mobile, so a test that matches by phone has to change one of them.
 */
const addresses = [
  {
    ...region,
    addressId: 'a1',
    townId: 0,
    townName: '',
    addressDetail: '延安路 1 号',
    name: '苏晚',
    mobile: '1',
    addressDefault: true,
  },
  {
    ...region,
    addressId: 'a2',
    townId: 0,
    townName: '',
    addressDetail: '文二路 2 号',
    name: '苏晚',
    mobile: '1',
    encMobile: 'sealed',
  },
];
/**
 * A definite no with a message, in contrast to the answer below that leaves the outcome open.
 */
const failed = { success: false, message: '网络异常' };
/** It doesn't say whether the work is done. */
const lost = { success: null };
/**
 * The same slot serves the sample days and the order calendar; the courier's slot, 10:00-12:00,
 * differs, so its text can't be mistaken for theirs.
 */
const timeList = [{ timeRange: '08:00-12:00' }];

let app: App;
let answers: Record<string, object>;
let toasts: string[];
let pop: ReturnType<typeof vi.spyOn>;

beforeEach(() => {
  // Rebuilt before each test, because the tests overwrite entries of it.
  answers = {
    [DETAIL]: { data: order },
    [EDIT]: { data: true },
    [ADDRESSES]: { data: { addressList: addresses } },
    [SAMPLE_DAYS]: {
      data: { supportShip: true, reservedCalendarList: [{ dateStr: '2099-03-04', week: 3, timeList }] },
    },
    'app.ordering.order.getEditInfo': { data: { supportCalendar: true } },
    'app.ordering.order.getCalendar': {
      data: { smallPromiseTimeInfo: { calendarList: [{ dateStr: '2099-03-04', week: 3, timeList }] } },
    },
    [CAPABILITY]: {
      data: {
        pickUpSliceTimes: [{ date: '2099-03-04', timeList: [{ startTime: '10:00', endTime: '12:00' }] }],
        deliveryProductInfoList: [{ code: 'std', name: '标准速递', deliveryPromiseTime: '2099-03-05 12:00:00' }],
      },
    },
  };
  // The proxy claims to know each function and looks its answer up only when the function runs.
  // Passing the values directly would fix them here, and later changes to the table would go
  // unseen.
  app = freshApp({ answers: new Proxy({}, { get: (_, id: string) => () => answers[id], has: () => true }) });
  Global.identityInfo.currTenant = 'F0';
  toasts = [];
  // Replaces the real toast, so the messages can be compared as a list, including their number and
  // order.
  vi.spyOn(KivToast, 'showString').mockImplementation((text) => void toasts.push(text));
  playRouter('OrderList', 'MasterOrderDetail');
  pop = vi.spyOn(Actions, 'pop');
});

/**
 * Filters the log anew each time, so it can be polled inside waitFor.
 */
const calls = (functionId: string) => app.calls.filter((call) => call.functionId === functionId);
/**
 * The fixture holds only the fields that these pages need, hence the cast through unknown.
 */
const masterOrderDetail = order as unknown as MasterOrderDetail;

test('a day is moved once, and the order shows it', async () => {
  render(<OrderEditShippingInfoView orderId="7" pin="c" fromPage="masterOrderDetail" />);
  await screen.findByText('3月4日(周三) 08:00-12:00');
  const confirm = screen.getByText('确认修改');
  // Nothing is awaited between this click and the press that follows, so the second one arrives
  // before the first has finished. One edit, one pop and one toast show that it had no effect of
  // its own.
  fireEvent.click(confirm);
  await press(confirm);
  await vi.waitFor(() => expect(calls(DETAIL)).toHaveLength(3));
  expect([calls(EDIT).length, pop.mock.calls.length, toasts]).toEqual([1, 1, ['提交成功']]);
});

// The second case has other goods, of businessType 2, already on the wanted 2099-03-04. A
// comparison that looked at those instead of the entry with businessType 1 would miss the
// colleague's change.
test.each([
  ['a day', []],
  ['a day, beside other goods that had the wanted one all along,', ['2099-03-04']],
])('%s that a colleague has changed meanwhile is shown before it is changed again', async (_, others) => {
  const otherGoods = others.map((shipmentDate) => ({ businessType: 2, shipmentDate, shipmentTime: '08:00-12:00' }));
  answers[DETAIL] = { data: { ...order, premiseInfos: otherGoods } };
  render(<OrderEditShippingInfoView orderId="7" pin="c" />);
  await screen.findByText('3月4日(周三) 08:00-12:00');
  // Set only after the page has loaded, so the page still holds the old state when the change is
  // confirmed.
  const premiseInfos = [{ businessType: 1, shipmentDate: '2099-03-06', shipmentTime: '12:00-18:00' }, ...otherGoods];
  answers[DETAIL] = { data: { ...order, premiseInfos } };
  await press('确认修改');
  await screen.findByText('3月6日(周五) 12:00-18:00');
  // No edit may have gone out: staff first see 3月6日, the colleague's day, and have to confirm
  // again.
  expect([calls(EDIT).length, toasts]).toEqual([0, ['配送时间已由他人修改，请核对后再提交']]);
});

test("staff's own change, whose answer got lost, is no colleague's", async () => {
  render(<OrderEditShippingInfoView orderId="7" pin="c" />);
  await screen.findByText('3月4日(周三) 08:00-12:00');
  answers[EDIT] = {
    // A getter, so the order stops loading only once the edit's answer is read. The loads before
    // the edit still work, while the one that should tell whether it went through brings nothing.
    get success() {
      answers[DETAIL] = lost;
      return null;
    },
  };
  await press('确认修改');
  await vi.waitFor(() => expect(calls(DETAIL)).toHaveLength(4));
  const premiseInfos = [{ businessType: 1, shipmentDate: '2099-03-04', shipmentTime: '08:00-12:00' }];
  // From here on the order shows the very day and slot that staff had submitted, as if the first
  // edit had worked all along.
  answers[DETAIL] = { data: { ...order, premiseInfos } };
  // Drops the messages of the first attempt, so that the final comparison covers the second alone.
  toasts.length = 0;
  await act(() => wait(2000));
  await press('确认修改');
  // Still one edit in total: the second press finds the wanted day in place and ends as a success
  // instead of sending it again or blaming a colleague.
  await vi.waitFor(() => expect([calls(EDIT).length, pop.mock.calls.length, toasts]).toEqual([1, 1, ['提交成功']]));
});

// Plays both kinds of bad answer for each of the two questions. An open outcome must offer a
// reload, and only a definite no may say that changes aren't supported.
test.each(['getEditInfo', 'getCalendar'])('without an answer of %s nobody says that it is impossible', async (name) => {
  const id = `app.ordering.order.${name}`;
  // Kept so that the reload can get the good answer back.
  const answer = answers[id] as object;
  answers[id] = lost;
  render(<OrderEditShippingInfoView orderId="7" pin="c" />);
  await screen.findByText('重新加载');
  answers[id] = answer;
  await press('重新加载');
  await screen.findByText('3月4日(周三) 08:00-12:00');
  // Takes the first page away, so its texts can't satisfy the search on the second.
  cleanup();
  answers[id] = failed;
  render(<OrderEditShippingInfoView orderId="7" pin="c" />);
  await screen.findByText('不支持修改');
});

test("a refused change stays, an order that can't be loaded shows nobody's address", async () => {
  answers[EDIT] = failed;
  const page = render(<OrderEditShippingInfoView orderId="7" pin="c" />);
  await screen.findByText('3月4日(周三) 08:00-12:00');
  await press('确认修改');
  await vi.waitFor(() => expect(toasts).toEqual(['网络异常']));
  expect(pop).not.toHaveBeenCalled();
  page.unmount();
  // The second half opens order 8 after order 7 has been shown, and checks that the first order's
  // street doesn't stay behind when the load fails.
  answers[DETAIL] = failed;
  render(<OrderEditShippingInfoView orderId="8" />);
  await screen.findByText('重新加载');
  expect(screen.queryByText('延安路 1 号')).toBeNull();
});

test('the days of one address are never those of another', async () => {
  render(<OrderPrototypeDistribute masterOrderDetail={masterOrderDetail} />);
  await screen.findByText('3月4日 08:00-12:00');
  // The days of the first address are already on the screen; the query for the next address is the
  // one that fails.
  answers[SAMPLE_DAYS] = failed;
  const push = vi.spyOn(Actions, 'push');
  await press(screen.getByText(/延安路 1 号/));
  const opened = push.mock.calls[0]?.[0].props as { changeCallBack?: (address: object) => void } | undefined;
  // Plays the address page by calling the callback it was opened with, which hands over the second
  // address.
  await act(async () => opened?.changeCallBack?.(addresses[1] as object));
  await screen.findByText('加载失败，点击重试');
  await press('申请配送');
  // The day shown earlier must not go out with the new address, so pressing the button sends
  // nothing.
  expect(calls(SAMPLE)).toHaveLength(0);
});

// The cases go from the strongest hint to none: the order's own place, then a receiver phone that
// matches an address, then the customer's default. A receiver phone that matches nobody leaves the
// prompt, although the book does have a default address.
test.each<[string, object, RegExp]>([
  ['the place that it names', {}, /延安路 1 号/],
  ['its own receiver', { address: undefined, receiverPhone: '2' }, /文二路 2 号/],
  ["its customer's default address", { address: undefined, customerPhoneEncrypt: 'x' }, /延安路 1 号/],
  ['nobody, where the account is that of strangers', { address: undefined, receiverPhone: '3' }, /请选择收货地址/],
])('an order goes to %s', async (_, more, shown) => {
  // Gives the second address a mobile of its own, since the fixtures share theirs and the phone 2
  // could not pick between them.
  const addressList = [addresses[0], { ...addresses[1], mobile: '2' }];
  answers[ADDRESSES] = { data: { addressList } };
  render(<OrderDistribute orderDetail={{ ...masterOrderDetail, ...more }} />);
  await vi.waitFor(() => expect(calls(ADDRESSES)).toHaveLength(1));
  await screen.findByText(shown);
});

// Only a book known to be empty, with permission to add, leads straight to the form for a new
// address. Without permission, or when the book failed to load, the list opens. The last column is
// the address expected on the second visit, where there is one.
test.each<[string, object, string, object | undefined]>([
  [
    'staff may add one',
    { data: { addressList: [], addAddressPermission: true } },
    'AddCustomerAddress',
    { addressId: 'a1' },
  ],
  ['staff may add none', { data: { addressList: [], addAddressPermission: false } }, 'AddressList', undefined],
  ['there may be others', failed, 'AddressList', undefined],
])('the first address: %s', async (_, book, page, editAddress) => {
  answers[ADDRESSES] = book;
  render(<OrderDistribute orderDetail={masterOrderDetail} />);
  await vi.waitFor(() => expect(calls(ADDRESSES)).toHaveLength(1));
  // Lets the answer settle first, as the page to open depends on it.
  await pause();
  // Returns without opening anything, so the card stays on the screen for the second press.
  const push = vi.spyOn(Actions, 'push').mockReturnValue();
  await press(screen.getByText('请选择收货地址'));
  const [{ routeName, props }] = push.mock.lastCall as unknown as [{ routeName: string; props: AddressFormProps }];
  expect([routeName, props.editAddress]).toEqual([page, undefined]);
  if (!editAddress) return;
  // Whoever has made a mistake goes on from what is there.
  await act(async () => props.changeCallBack?.(addresses[0] as CustomerAddress, true));
  // As long as the timeOut of 500 that the receiver card sets for its presses, so the next press
  // comes after it.
  await act(() => wait(500));
  await press(screen.getByText(/延安路 1 号/));
  // The same page opens again, now with the address just added, so it is edited and not entered a
  // second time.
  expect(push.mock.lastCall).toMatchObject([{ routeName: page, props: { editAddress } }]);
});

test.each([
  [
    'a sample',
    SAMPLE,
    <OrderPrototypeDistribute key="s" masterOrderDetail={masterOrderDetail} />,
    '3月4日 08:00-12:00',
  ],
  ['a courier', COURIER, <OrderDistribute key="c" orderDetail={masterOrderDetail} />, '3月4日 10:00-12:00'],
])('%s that was arranged though the answer got lost is not asked for again', async (_, functionId, page, time) => {
  answers[functionId] = failed;
  // The submission is refused, yet the loaded order has a delivery. That must close the page like
  // a success, and only once.
  answers[DETAIL] = { data: { ...order, prototypeDistributeInfo: { deliveryDate: '2099-03-04' } } };
  render(page);
  await screen.findByText(/延安路 1 号/);
  await screen.findByText(time);
  // The courier page uses the same words for its title and its button; the button comes last.
  await press(screen.getAllByText('申请配送').at(-1) as HTMLElement);
  await vi.waitFor(() => expect(pop).toHaveBeenCalledTimes(1));
});

test("a courier's page shows its own order only, also when that can't be loaded", async () => {
  // Puts a stranger's delivery into the store before the page opens, which would show if the page
  // read it from there.
  app.dispatch({ type: 'OrderManage/setDeliveryInfo', deliveryInfo: { receiverAddress: '别人的地址' } });
  answers[INFO] = failed;
  render(<OrderDistributeDetailView orderDetail={masterOrderDetail} />);
  await screen.findByText('重新加载');
  expect(screen.queryByText('别人的地址')).toBeNull();
  answers[INFO] = { data: { receiverAddress: '延安路 1 号' } };
  await press('重新加载');
  await screen.findByText('延安路 1 号');
  // The answer has no cancelBtnShowFlag, so no button to cancel may appear.
  expect(screen.queryByText('取消配送')).toBeNull();
});

test("a courier's page keeps its own order while a page above shows another one", async () => {
  answers[INFO] = { data: { receiverAddress: '延安路 1 号' } };
  render(<OrderDistributeDetailView orderDetail={masterOrderDetail} />);
  await screen.findByText('延安路 1 号');
  answers[INFO] = { data: { receiverAddress: '别人的地址' } };
  // Asks for order 8 through the same action that the page uses, which stands in for another page
  // doing so on top of it.
  await act(async () => app.dispatch({ type: 'OrderManage/getDeliveryInfo', payload: { orderNum: '8' } }));
  expect(screen.queryByText('别人的地址')).toBeNull();
});

test("an order's receiver comes though a notice interrupts, and goes without the address of the sale above", async () => {
  let come = () => {};
  // Holds the address book back until come is called, so that the notice and the change of address
  // fall between question and answer. The executor runs at once, so come is already the real one
  // when the page renders.
  answers[ADDRESSES] = new Promise((done) => {
    come = () => done({ data: { addressList: addresses } });
  });
  const page = render(
    <SaleOfPage>
      <OrderDistribute orderDetail={masterOrderDetail} />
    </SaleOfPage>,
  );
  await vi.waitFor(() => expect(calls(ADDRESSES)).toHaveLength(1));
  act(() => interruptSale());
  const address = addresses[1] as CustomerAddress;
  app.dispatch({ type: 'address/setUseAddress', address });
  await act(async () => come());
  // The order's own place has to win over the address that was set in the store meanwhile.
  await screen.findByText(/延安路 1 号/);
  page.unmount();
  // Closing the page must leave the store's address as the sale above had set it.
  expect(app.getState().address.useAddress).toEqual(address);
});

// The cancellation is refused in both cases, and only the order loaded afterwards tells them
// apart: without a delivery the page closes and refreshes once, with one it does neither.
test.each([
  ['gone all the same closes its page, and the order loads again', null, 1],
  ['still on its way stays', { deliveryDate: '2099-03-04' }, 0],
])('a courier who was not cancelled and is %s', async (_, prototypeDistributeInfo, times) => {
  answers[INFO] = { data: { receiverAddress: '延安路 1 号', cancelBtnShowFlag: true } };
  answers[CANCEL] = failed;
  answers[DETAIL] = { data: { ...order, prototypeDistributeInfo } };
  const refresh = vi.fn();
  render(<OrderDistributeDetailView orderDetail={masterOrderDetail} refreshCallBack={refresh} />);
  await press('取消配送');
  await press('确认');
  await vi.waitFor(() => expect(calls(DETAIL)).toHaveLength(1));
  // Gives a late close time to happen; otherwise the case that expects zero would pass before
  // anything could go wrong.
  await pause();
  await vi.waitFor(() => expect([pop.mock.calls.length, refresh.mock.calls.length]).toEqual([times, times]));
});

// A carrier name, or an installation record with an empty list, is enough for a tab, even though
// the tab then has no data to show. An empty distribution result alone gives no tab, only the
// general text.
test.each([
  ['only a carrier', { distributionResDTO: { carrierName: '速递' } }, ['配送信息'], '暂无数据'],
  ['an empty installation', { installationResDTO: { installInfoDTO: [] } }, ['安装信息'], '暂无数据'],
  ['nothing', { distributionResDTO: { distributionResult: [] } }, [], '暂无配送安装信息'],
  [
    'both',
    { distributionResDTO: { carrierName: 'x' }, installationResDTO: { installNumber: '9' } },
    ['配送信息', '安装信息'],
    '暂无数据',
  ],
])('tracking with %s', async (_, data, tabs, text) => {
  answers[TRACK] = { data };
  render(<OrderDeliveryAndInstallDetailsView item={{ orderId: '7', userPin: 'c' }} />);
  await screen.findByText(text);
  expect(screen.queryAllByRole('tab').map((tab) => tab.textContent)).toEqual(tabs);
  // The customer's pin has to go along with the order id.
  expect(calls(TRACK)[0]?.params).toMatchObject({ userPin: 'c', orderId: '7' });
});

test('tracking that arrives after its page has closed never shows as that of the next order', async () => {
  answers[TRACK] = { data: { distributionResDTO: { carrierName: '速递' } } };
  // Unmounted right after the first render, so the answer for order 7 arrives when its page is
  // gone.
  render(<OrderDeliveryAndInstallDetailsView item={{ orderId: '7' }} />).unmount();
  await vi.waitFor(() => expect(calls(TRACK)).toHaveLength(1));
  await pause();
  answers[TRACK] = failed;
  render(<OrderDeliveryAndInstallDetailsView item={{ orderId: '8' }} />);
  // Checked without waiting, before the answer for order 8 is in, because that is when leftovers
  // of order 7 would show.
  expect(screen.queryByText('速递')).toBeNull();
  await screen.findByText('网络异常');
});
