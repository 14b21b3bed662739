/*
 * Plays the sale of one piece through the rendered settlement and delivery pages, and checks the
 * requests that go out, the toasts, the store and the stack of routes. `open` prepares a fresh
 * app, tenant, sale and route stack before it renders the settlement; `openDelivery` goes on from
 * there to the delivery page. The gateway is a table of answers by function id. Where order or
 * timing matters, the answers are shifted from a list or held in a promise that the test settles
 * itself. The list of toasts is shared by the tests and emptied after each one.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { NativeModules } from 'react-native';
import { afterEach, beforeAll, beforeEach, expect, it, test, vi } from 'vitest';
import { type Fresh, freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { pause, press } from '#/../tests/press';
import { KivToast } from '#/components/dialog/KivToast';
import type { CustomerAddress } from '#/features/customer/address/addressRecords';
import type { CommonState } from '#/features/session/commonState';
import { interruptSale } from '#/features/session/waitingSales';
import { Actions } from '#/shell/Actions';
import { EventEmitter, eventNameList } from '#/shell/EventEmitter';
import { AccountTypeEnum } from '#/shell/enums';
import { Global } from '#/shell/Global';
import { backToWork } from '#/shell/openHome';
import { SaleOfPage } from '#/shell/SaleOfPage';
import { allDone } from '../model/operate';
import DistributionView from './DistributionView';
import OrderSettlementView from './OrderSettlementView';
import { PrototypeOrderInvoiceFloorByTenant } from './PrototypeOrderInvoiceFloorByTenant';
import type { PieceTrade } from './pieceRecords';
import { markedDelivery } from './requests';

// Code that loads when it is first used may take its time on a busy machine.
beforeAll(() =>
  Promise.all([
    import('./orderSettlementEffects'),
    import('../model/distributionEffects'),
    import('../model/fillInEffects'),
  ]),
);

/** Lets everything happen that has begun. */
async function settled(): Promise<void> {
  // One round isn't enough, since work that ends in it may begin more: an order's answer leads to
  // the question for its code, and that to another page. Waiting inside `act` lets React apply the
  // updates before the next round looks.
  for (let step = 0; step < 3; step++) {
    await pause();
    await act(allDone);
  }
}

const toasts: string[] = [];
// Has to be set up for each test anew, because `restoreAllMocks` takes the spy away after each.
beforeEach(() => {
  vi.spyOn(KivToast, 'showString').mockImplementation((text) => void toasts.push(text));
});
afterEach(() => {
  // Empties the list in place. The mock pushes into this same array, so the toasts of one test
  // would otherwise turn up in the exact comparisons of the next.
  toasts.length = 0;
  vi.restoreAllMocks();
});

const SETTLE = 'app.cart.protTypeC.getProtTypeTradeInfo';
const CREATE = 'app.cart.protTypeC.createProvisOrder';
const CODE = 'app.qrcode.getWxMiniprogramQRCode';
const ADDRESSES = 'app.cart.address.queryAddress';
const RECEIPT = 'app.sales.receipt.update';

/**
 * Its sku 11 and code SA1 come back as `mainSku` in `trade`, so the piece that is opened and the
 * one that is settled agree.
 */
const piece = { skuId: '11', sampleCode: 'SA1', prototypeType: 2, itemType: 1, vendorCode: 'V1', vendorName: '木澄' };
/**
 * Addresses made here share one region, so they differ by id and detail unless `more`, which is
 * spread last, says otherwise. The four region ids give the `locationId` 1-2-3-4 that the
 * settlement is asked with.
 */
const addressAt = (addressId: string, more?: Partial<CustomerAddress>): CustomerAddress => ({
  addressId,
  provinceId: 1,
  provinceName: '浙江省',
  cityId: 2,
  cityName: '杭州市',
  countyId: 3,
  countyName: '滨江区',
  townId: 4,
  townName: '江畔街道',
  addressDetail: `晴川里 ${addressId} 幢`,
  name: '安娜',
  mobile: '138****0000',
  ...more,
});
/**
 * It takes both flags to be the usual address: with `addressDefault` true but `effectiveFlag`
 * false, the page asks staff to choose one.
 */
const usual = addressAt('7', { addressDefault: true, effectiveFlag: true });
/**
 * Its `addFreight` of 20 is expected again in the order, there as `shipmentFreight`.
 */
const day = { pieceType: 1, calendarType: 0, shipmentDate: '2026-03-07', shipmentWeek: '6', addFreight: 20 };
/**
 * Both ways of shipment are on offer and 1 is selected, so a press on 到店自提 is a real change and
 * sends `settleShipmentType` 0.
 */
const skuOf = (id: string, promiseType: number) => ({
  id,
  itemNum: id,
  type: 0,
  name: `商品${id}`,
  num: 1,
  promiseType,
  shipmentType: [0, 1],
  selectedShipmentType: 1,
});
/**
 * Piece 11 is among the large goods and has a calendar; its gift 12 is among the small ones and
 * has none. The calendar offers 7 and 8 March with the 7th settled, so tests that choose the 8th
 * can tell the new day from the old.
 */
const trade: PieceTrade = {
  superCartVo: {
    totalPrice: 2444,
    productNum: 1,
    productInfos: [
      {
        product: {
          mainSku: { id: '11', name: '投影仪', promotionPrice: 2444, prototypeCode: 'SA1', num: 1, qjglxsp: '1' },
          giftInfoList: { gifts: [{ id: '12', name: '幕布', num: 1 }] },
        },
      },
    ],
  },
  largeAppliancesVo: {
    superSkuVos: [skuOf('11', 1)],
    largeAppliancesCalendarVOList: [
      {
        calendarType: 0,
        laCalendarDetailVO: {
          reservedCalendarList: ['2026-03-07', '2026-03-08'].map((dateStr) => ({ dateStr, week: '6' })),
        },
      },
    ],
  },
  smallMediumVo: { superSkuVos: [skuOf('12', 0)] },
  shipmentVos: [{ shipmentType: 1 }],
  selectedSettleCalendarVos: [day],
};
/**
 * Throws instead of answering `success: false`. A refusal says that nothing was ordered, while a
 * lost answer leaves it open whether the order was made, and the pages treat the two differently.
 */
const lost = () => {
  throw new Error('no connection');
};
const noSignature = { hmacSha256: () => Promise.reject(new Error('no signature')) };

/**
 * Each field may be left out: `open()` alone gives a customer with the usual address on tenant F0
 * whose settlement has arrived.
 */
interface Opened {
  /**
   * Spread over the defaults by function id, so a test names just the answers it changes.
   */
  answers?: Fresh['answers'];
  /**
   * Merged one level deep: a `userInfo` given here replaces the default one as a whole, so `pin`
   * and `shopId` have to be repeated in it.
   */
  sale?: Partial<CommonState>;
  tenant?: string;
  /** Null: no answer comes to the question for them. */
  addresses?: readonly CustomerAddress[] | null;
  /** The settlement isn't there yet. */
  isLate?: boolean;
}

/**
 * The order of steps counts: tenant, sale and routes must be in place before the page is rendered,
 * because rendering it is what asks for the settlement.
 */
async function open({ answers, sale, tenant = 'F0', addresses = [usual], isLate }: Opened = {}) {
  const app = freshApp({
    answers: {
      [ADDRESSES]: addresses ? { data: { addressList: addresses, addAddressPermission: true } } : lost,
      [SETTLE]: { data: trade },
      [CREATE]: { data: { orderCode: 'O1' } },
      [CODE]: { data: { base64Image: 'x' } },
      'app.sales.receipt.query': { data: { code: 'R1' } },
      [RECEIPT]: { data: true },
      ...answers,
    },
  });
  // Written at each opening, the default included, so that no tenant is carried over from an
  // earlier one.
  Global.identityInfo = { ...Global.identityInfo, currTenant: tenant };
  const payload = {
    userInfo: { pin: 'guide', shopId: 5, userName: '林夏' },
    businessType: 'prototype',
    currentCpin: 'anna',
    ...sale,
  } as Partial<CommonState>;
  app.dispatch({ type: 'Common/updateState', payload });
  // The last route is the top one. When the settlement closes, `prototypeProductDetail` is what
  // comes to light.
  const routes = playRouter('home', 'prototypeProductDetail', 'OrderSettlement');
  const page = render(
    <SaleOfPage>
      <OrderSettlementView yjProductDTO={piece} />
    </SaleOfPage>,
  );
  // A test that holds the first answer back goes on at once and can act while the question is
  // still open.
  if (!isLate) await settled();
  // Looks through the calls afresh each time and gives their parameters in the order they were
  // made, so the length of the result counts the requests. Part of a function id is enough to
  // match.
  const asked = (id: string) => app.calls.filter((call) => call.functionId.includes(id)).map(({ params }) => params);
  const submit = async () => {
    await press('提交订单');
    await settled();
  };
  return { ...app, ...page, routes, asked, submit };
}

// The third column belongs to the settlement request, the fourth to the order. A sample is settled
// with `addressId` null although the usual address is known, clearance goods with 7; both are
// ordered for address 7.
it.each<[string, Partial<CommonState>, object, object]>([
  [
    'a sample',
    { businessType: 'prototype' },
    { prototype: 1, businessType: null, addressId: null },
    { prototype: 1, orderType: 2, droneRegulationFlag: true },
  ],
  [
    'clearance goods',
    { businessType: 'clearance' },
    { prototype: 0, businessType: 4, addressId: '7' },
    { prototype: 0, orderType: 10, userPinType: 0 },
  ],
])('sells %s', async (_, sale, settled, ordered) => {
  const { asked, submit, routes } = await open({ sale });
  const common = { pin: 'anna', shopId: 5, sourceId: 2, skuId: '11', num: 1, prototypeCode: 'SA1', prototypeNum: 2 };
  expect(asked(SETTLE)).toEqual([expect.objectContaining({ ...common, ...settled, locationId: '1-2-3-4' })]);
  await submit();
  // Further fields may be present at the top level, but `defectiveCalendarReq` is compared as a
  // whole. The small goods come before the large ones there, and their date is null because
  // `trade` has settled a day for `pieceType` 1 alone.
  expect(asked(CREATE)).toEqual([
    expect.objectContaining({
      ...common,
      ...ordered,
      addressId: '7',
      paymentPath: 2,
      shopGuideName: '林夏',
      invoicePersonalName: '个人',
      taxPhone: '',
      defectiveCalendarReq: {
        settleSkuVos: [
          { itemNum: '12', settleShipmentType: 1, pieceType: 0 },
          { itemNum: '11', settleShipmentType: 1, pieceType: 1 },
        ],
        smallMediumShipmentDate: null,
        largeAppliancesShipmentDate: { ...day, shipmentFreight: 20 },
        wxlargeAppliancesShipmentDate: null,
      },
    }),
  ]);
  // The content travels as a JSON string and is compared completely, so an additional field would
  // fail here. Its `tempBillCode` is the `orderCode` from the answer to the order, and the shop id
  // 5 has become text.
  expect(JSON.parse(String(asked(CODE)[0]?.content))).toEqual({
    ssChannel: 1,
    ssType: (ordered as { orderType: number }).orderType,
    customerPin: 'anna',
    shopId: '5',
    tempBillCode: 'O1',
    corvaneStoreId: '',
    sampleCode: 'SA1',
  });
  expect(routes.at(-1)).toBe('CustomersFilInOrders');
});

// The wording depends on what is known. An empty list means there is no address; a list that was
// lost doesn't, so the page asks to choose one. A passer-by counts as having none, even though the
// answer contains the usual address.
it.each<[string, CustomerAddress[] | null, boolean, string]>([
  ['has none', [], false, '顾客暂无收货地址'],
  ['has no usual one', [addressAt('8', { addressDefault: true, effectiveFlag: false })], false, '选择顾客收货地址'],
  ['is a passer-by', [usual], true, '顾客暂无收货地址'],
  ['may have some that did not come', null, false, '选择顾客收货地址'],
])('asks for an address when the customer %s', async (_, addresses, isPublicPin, text) => {
  const { asked, submit } = await open({ addresses, sale: { isPublicPin } });
  screen.getByRole('button', { name: new RegExp(text) });
  expect(asked(SETTLE)).toEqual([expect.objectContaining({ locationId: '', addressVO: {}, addressId: null })]);
  await submit();
  expect([toasts, asked(CREATE)]).toEqual([['请先选择收货地址'], []]);
});

// `answer` reads `isDown` at each request, so the same table fails at first and works later.
it('makes one order, however often it is asked to, and asks only for the code again when that has failed', async () => {
  let isDown = true;
  const answer = () => (isDown ? { success: false, message: '二维码生成失败' } : { data: { base64Image: 'x' } });
  const { asked, submit, routes } = await open({ answers: { [CODE]: answer } });
  // Not awaited, so the press inside `submit` follows while the first one is still being worked
  // on. Both together may make one order.
  fireEvent.click(screen.getByText('提交订单'));
  await submit();
  expect([routes.at(-1), toasts]).toEqual(['OrderSettlement', ['二维码生成失败']]);
  // What is ordered can't be changed any more.
  expect(screen.queryByRole('button', { name: /^备注/ })).toBeNull();
  isDown = false;
  await submit();
  await submit();
  // One order for four presses. The code was asked for twice, once in vain and once with success;
  // the last press asks for neither.
  expect([routes.at(-1), asked(CREATE).length, asked(CODE).length]).toEqual(['CustomersFilInOrders', 1, 2]);
});

it('shows no code above a page that a notice has opened, and the same order afterwards', async () => {
  // Pushing from within the answer puts the other page on top at the very moment the order comes
  // back, before its code is asked for.
  const answer = () => {
    Actions.push({ routeName: 'MessageCenter' });
    return { data: { orderCode: 'O1' } };
  };
  const { asked, submit, routes } = await open({ answers: { [CREATE]: answer } });
  await submit();
  expect([routes.at(-1), asked(CODE)]).toEqual(['MessageCenter', []]);
  Actions.pop();
  await submit();
  // The second press finds the order that exists already, so the count stays at 1 and just the
  // code is fetched.
  expect([routes.at(-1), asked(CREATE).length]).toEqual(['CustomersFilInOrders', 1]);
});

it('says why an order is refused, and keeps what was entered', async () => {
  const { dispatch, submit, routes, asked } = await open({
    answers: { [CREATE]: { success: false, message: '这件商品已售出' } },
  });
  act(() => void dispatch({ type: 'OrderSettlement/setRemarks', remarks: '请先来电' }));
  await submit();
  expect([toasts, routes.at(-1), asked(CODE)]).toEqual([['这件商品已售出'], 'OrderSettlement', []]);
  // `getByText` throws when nothing matches, so this line is a check in itself: the remark is
  // still on the page.
  screen.getByText('请先来电');
});

it('shows the quotations when a piece is gone that may have been ordered here', async () => {
  // The lost answer may have made an order, and then the piece may be sold because of it. So the
  // refusal that follows leads to the quotations, whereas the same refusal of a first attempt
  // stays on the page.
  const replies = [lost, () => ({ success: false, message: '这件商品已售出' })];
  const { submit, routes } = await open({ answers: { [CREATE]: () => replies.shift()?.() ?? {} } });
  await submit();
  expect(routes.at(-1)).toBe('OrderSettlement');
  await submit();
  expect(routes.slice(-2)).toEqual(['OrderSettlement', 'OrderList']);
});

// In the first case the order O1 surely exists and just its code is missing; in the second nobody
// knows. Both put the quotations in place of the settlement.
it.each([
  ['its code fails', { [CODE]: { success: false, message: '二维码生成失败' } }, false],
  ['its answer is lost', { [CREATE]: lost }, true],
])('whoever leaves an order of which %s sees the quotations', async (_, answers, isPieceNext) => {
  const { submit, routes } = await open({ answers });
  await submit();
  await press(screen.getByLabelText('返回'));
  expect(routes.slice(-2)).toEqual(['prototypeProductDetail', 'OrderList']);
  // There may be no order.
  EventEmitter.emit(eventNameList.moved, undefined);
  backToWork();
  // With an order that exists, the way back to work skips the piece. With a lost answer it leads
  // to the piece again, since it may still be there to sell.
  expect(routes.at(-1) === 'prototypeProductDetail').toBe(isPieceNext);
});

// In both cases the request fails before it reaches the gateway, so no order can have come of it.
// The later refusal is then an ordinary one, without quotations.
it.each([
  ['without a network', { KivNetInfoModule: { getNetInfo: async () => ({ type: 'none', isConnected: false }) } }],
  ['that the host does not sign', { KivNetworkModule: noSignature, KivMiniAppUtil: noSignature }],
])('shows no quotations for a piece whose only order was one %s', async (_, host) => {
  let isDown = true;
  const answer = () => (isDown ? lost() : { success: false, message: '这件商品已售出' });
  const { submit, routes, asked } = await open({ answers: { [CREATE]: answer } });
  const working = { ...NativeModules };
  Object.assign(NativeModules, host);
  await submit();
  expect([toasts.length, asked(CREATE)]).toEqual([1, []]);
  // Assigning the copy back wouldn't remove a module that wasn't there before, so
  // `KivNetInfoModule` is cleared first; `working` comes last and restores it if there was one.
  Object.assign(NativeModules, { KivNetInfoModule: undefined }, working);
  isDown = false;
  await submit();
  expect([toasts.at(-1), routes.at(-1)]).toEqual(['这件商品已售出', 'OrderSettlement']);
});

it('shows them, too, when such a piece can be settled no more', async () => {
  // The first reply opens the page and the second refuses the settlement for the new address. By
  // then an order whose answer was lost may exist, so the page gives way to the quotations and not
  // simply to the piece.
  const replies = [{ data: trade }, { success: false, message: '这件商品已售出' }];
  const { submit, routes, dispatch } = await open({
    answers: { [CREATE]: lost, [SETTLE]: () => replies.shift() ?? {} },
  });
  await submit();
  await act(async () =>
    dispatch({ type: 'OrderSettlement/changeAddress', address: addressAt('9'), params: {} as never }),
  );
  expect(routes.slice(-2)).toEqual(['prototypeProductDetail', 'OrderList']);
});

/**
 * Same id and region as the usual address, with another detail. The second case below adds another
 * city and so leaves the region.
 */
const corrected = { ...usual, addressDetail: '晴川里 8 幢' };
// The region decides, as the settlement is asked for by region. If the answer is lost, the
// settlement at hand still fits an address corrected within the region, but not one outside it.
// The last two columns are the address that remains and the number of orders made by the press
// during the wait.
it.each<[string, CustomerAddress, CustomerAddress, number]>([
  [
    'has the earlier address back, and orders nothing, when the answer for another one is lost',
    addressAt('9'),
    usual,
    0,
  ],
  ['has it back, too, when it was corrected to another region', { ...corrected, cityId: 9 }, usual, 0],
  ['keeps what is only corrected within its region, and orders for that', corrected, corrected, 1],
])('%s', async (_, address, settleAddress, orders) => {
  let lose = () => {};
  // The executor runs at once, so `lose` already rejects this promise when the test gets to call
  // it.
  const answer = new Promise<object>((_, fail) => {
    lose = () => fail(new Error('no connection'));
  });
  const replies = [{ data: trade }, answer];
  const { routes, dispatch, asked, getState, submit } = await open({
    answers: { [SETTLE]: () => replies.shift() ?? {} },
  });
  const invoiceInfo = {
    ...getState().OrderSettlement.invoiceInfo,
    invoicePersonalName: '林夏',
    taxPhone: '13900001111',
  };
  // Entered before the address changes, to show whether the invoice returns along with the earlier
  // address or begins anew.
  act(() => dispatch({ type: 'OrderSettlement/setInvoiceInfo', invoiceInfo }));
  // Not awaited, because its answer is held back until `lose()`. The press on the next line
  // therefore falls into the wait, and the order must not go out before the address is decided.
  void dispatch({ type: 'OrderSettlement/changeAddress', address, params: {} as never });
  await press('提交订单');
  lose();
  await settled();
  const page = orders ? 'CustomersFilInOrders' : 'OrderSettlement';
  expect([routes.at(-1), toasts.length, asked(CREATE).length]).toEqual([page, 1, orders]);
  // A person's invoice begins anew with a corrected address, as it does with an answer.
  const invoice = orders ? { invoicePersonalName: '', taxPhone: corrected.mobile } : invoiceInfo;
  expect(getState().OrderSettlement).toMatchObject({ settleAddress, invoiceInfo: invoice });
  expect(getState().address.useAddress).toEqual(settleAddress);
  // Where the press ordered nothing, a second one shows that the restored address can be ordered
  // for. Each case thus ends with one order for address 7.
  if (!orders) await submit();
  // An empty invoice name goes out as 个人; a restored one goes out as it was entered.
  expect(asked(CREATE)).toMatchObject([{ addressId: '7', invoicePersonalName: orders ? '个人' : '林夏' }]);
});

// Unlike a lost answer, a refusal doesn't bring the earlier address back: the page closes, and the
// press made during the wait comes to nothing.
it('orders nothing for an address that is refused meanwhile', async () => {
  let refuse = () => {};
  const refused = new Promise<object>((done) => {
    refuse = () => done({ success: false, message: '该地区暂不配送' });
  });
  const replies = [{ data: trade }, refused];
  const { routes, dispatch, asked } = await open({ answers: { [SETTLE]: () => replies.shift() ?? {} } });
  void dispatch({ type: 'OrderSettlement/changeAddress', address: addressAt('9'), params: {} as never });
  await press('提交订单');
  refuse();
  await settled();
  expect([routes.at(-1), toasts, asked(CREATE)]).toEqual(['prototypeProductDetail', ['该地区暂不配送'], []]);
});

it.each([
  ['F0', true],
  ['T4', false],
])('explains the rules for drones on tenant %s: %s', async (tenant, isExplained) => {
  // The same refusal is told in two ways: F0 opens an explanation with its own button and shows no
  // toast, T4 shows just the toast. F0 is also the one whose order carries the flag.
  const answers = { [CREATE]: { success: false, resCode: 'RA0610', message: '无人机' } };
  const { submit, asked } = await open({ tenant, answers });
  await submit();
  expect(screen.queryByText('我知道了') !== null).toBe(isExplained);
  expect('droneRegulationFlag' in (asked(CREATE)[0] ?? {})).toBe(isExplained);
  expect(toasts).toHaveLength(isExplained ? 0 : 1);
});

it('needs the right to submit at headquarters', async () => {
  const userInfo = { pin: 'guide', shopId: 5, accountType: AccountTypeEnum.headquarters };
  const { submit, asked } = await open({ sale: { userInfo } as Partial<CommonState> });
  await submit();
  expect([toasts, asked(CREATE)]).toEqual([['暂无提交权限，请联系店长'], []]);
});

it('closes when the piece can be settled no more, and leaves nothing to the next customer', async () => {
  const { routes, getState, unmount } = await open({
    answers: { [SETTLE]: { success: false, message: '这件商品已售出' } },
  });
  expect([routes.at(-1), toasts]).toEqual(['prototypeProductDetail', ['这件商品已售出']]);
  unmount();
  // Read after the unmount, because it is leaving the page that clears the customer and both
  // places where the address is kept.
  const { Common, OrderSettlement, address } = getState();
  expect([Common.currentCpin, OrderSettlement.settleAddress, address.useAddress]).toEqual([null, null, {}]);
});

it('an answer for the customer before changes nothing', async () => {
  let answer = () => {};
  const late = new Promise<object>((done) => {
    answer = () => done({ data: trade });
  });
  const { getState, unmount, routes } = await open({ isLate: true, answers: { [SETTLE]: () => late } });
  // Gives the question time to go out before the page is gone, so that its answer really comes too
  // late.
  await pause();
  unmount();
  answer();
  await pause();
  expect([getState().OrderSettlement.settlementObj, getState().Distribution.orderCheck]).toEqual([null, null]);
  // The test unmounts the page without popping its route, so the stack is unchanged unless the
  // late answer closes something.
  expect(routes.at(-1)).toBe('OrderSettlement');
});

test.each<[string, object, PieceTrade | null, string[]]>([
  ['shows', { data: trade }, trade, ['home', 'prototypeProductDetail', '1st', 'MessageCenter', '2nd']],
  [
    'closes',
    { success: false, message: '这件商品已售出' },
    null,
    ['home', 'prototypeProductDetail', 'MessageCenter', '2nd'],
  ],
])('a piece whose answer comes after that of another one above it %s by itself', async (_, answer, shown, pages) => {
  let arrive = () => {};
  const late = new Promise<object>((done) => {
    arrive = () => done(answer);
  });
  // Replies are handed out in the order of the questions: the first page gets the one held back,
  // the second its settlement at once.
  const replies = [late, { data: trade }];
  const { routes, dispatch, getSale, getState, asked } = await open({
    isLate: true,
    answers: { [SETTLE]: () => replies.shift() ?? {} },
  });
  // Both settlements have the same route name, so keys tell them apart. The last two wait for the
  // pages that are pushed further down.
  const keys = ['home', 'prototypeProductDetail', '1st', 'MessageCenter', '2nd'];
  const router = Actions.action;
  vi.spyOn(Actions, 'getCurrentRoutes').mockImplementation(() =>
    routes.map((routeName, at) => ({ key: keys[at], routeName, params: {} })),
  );
  // Cuts keys and routes at the same place. If one of them were left out, the keys would slide
  // onto the wrong pages.
  vi.spyOn(Actions, 'deleteRoutes').mockImplementation((start, count) => {
    keys.splice(start, count);
    router?.deleteRoutes(start, count);
  });
  // The first question must have taken its reply before the second is asked, or the two would be
  // swapped.
  await vi.waitFor(() => expect(asked(SETTLE)).toHaveLength(1));
  // Kept before the interruption, since `getState` reads the sale in front afterwards.
  const first = getSale();
  interruptSale();
  Actions.push({ routeName: 'MessageCenter' });
  Actions.push({ routeName: 'OrderSettlement', props: { yjProductDTO: piece } });
  // The second page is on the stack but isn't rendered, so its settlement is asked for by hand.
  await act(async () => dispatch({ type: 'OrderSettlement/getOrdersettlement', params: {} as never }));
  arrive();
  await settled();
  expect(first.getState().OrderSettlement.settlementObj).toEqual(shown);
  expect(getState().OrderSettlement.settlementObj).toEqual(trade);
  expect(keys).toEqual(pages);
});

it('settles for another address, whose receipt goes there in Hong Kong', async () => {
  const { dispatch, asked, getState } = await open({ tenant: 'T4' });
  expect(asked(RECEIPT)).toEqual([]);
  const other = addressAt('9', { mobile: '139****1111' });
  // Starts from the parameters of the first settlement request, as they were sent.
  const params = { ...asked(SETTLE)[0] } as never;
  await act(async () => {
    await dispatch({ type: 'OrderSettlement/changeAddress', address: other, params });
    await dispatch({ type: 'OrderSettlement/saveReceiptByAddress', addressId: '9', pin: 'anna' });
  });
  screen.getByText('晴川里 9 幢');
  expect(getState().OrderSettlement.invoiceInfo.taxPhone).toBe('139****1111');
  // The code R1 comes from the answer to the receipt query, the address id from the action.
  expect(asked(RECEIPT)).toEqual([{ addressId: '9', saveSceneType: 1, pin: 'anna', code: 'R1' }]);
});

it('asks for an address before the delivery of clearance goods', async () => {
  const noGoods = { ...trade, largeAppliancesVo: null, smallMediumVo: null };
  await open({ sale: { businessType: 'clearance' }, addresses: [], answers: { [SETTLE]: { data: noGoods } } });
  await press(screen.getByRole('button', { name: '配送 快递配送' }));
  expect(toasts).toEqual(['请先选择收货地址']);
});

test('goods whose day is not chosen yet are sent without one', async () => {
  const { dispatch } = freshApp();
  const [calendar] = trade.largeAppliancesVo?.largeAppliancesCalendarVOList ?? [];
  // This `open` hides the helper of that name within the test. Its calendar can be chosen from but
  // has no settled day, and the date must then stay null and not fall to the first day on offer.
  const open = { ...trade.largeAppliancesVo, largeAppliancesCalendarVOList: [{ ...calendar, selectStatus: true }] };
  const data = { ...trade, largeAppliancesVo: open, selectedSettleCalendarVos: null } as PieceTrade;
  await dispatch({ type: 'Distribution/initData', data });
  expect(markedDelivery().largeAppliancesShipmentDate).toBeNull();
});

// The query offers an encrypted e-mail that could be decrypted, yet the update carries an empty
// one.
test("a passer-by's receipt in Hong Kong doesn't go to the e-mail of the one before", async () => {
  const receipt = {
    'app.sales.receipt.query': { data: { emailEncrypt: 'e' } },
    'app.tde.decrypt': { data: { email: 'a@b.hk' } },
  };
  const { dispatch, asked } = await open({ tenant: 'T4', sale: { isPublicPin: true }, answers: receipt });
  await act(() => dispatch({ type: 'OrderSettlement/saveReceiptByAddress', addressId: '9', pin: 'public' }));
  expect(asked(RECEIPT)).toEqual([{ addressId: '9', saveSceneType: 1, pin: 'public', email: '' }]);
});

/** Opens the delivery page over the sale of clearance goods, whose settlements are answered in turn. */
async function openDelivery(...replies: ReadonlyArray<() => object | Promise<object>>) {
  // The first reply serves the opening of the settlement; those passed in answer the changes made
  // on the delivery page, one each.
  const left = [() => ({ data: trade }), ...replies];
  // A spy without an implementation of its own: the push still happens, and its last call tells
  // which props the delivery page was given.
  const push = vi.spyOn(Actions, 'push');
  const app = await open({
    sale: { businessType: 'clearance' },
    answers: { [SETTLE]: () => left.shift()?.() ?? {} },
  });
  await press(screen.getByRole('button', { name: /^配送 快递配送/ }));
  const { props } = Object(push.mock.lastCall?.[0]);
  const page = render(<DistributionView {...props} />);
  // Leaves out the request that opened the settlement, so the list begins with the first change.
  const changes = () =>
    app
      .asked(SETTLE)
      .slice(1)
      .map(({ defectiveCalendarReq }) => defectiveCalendarReq);
  return { ...app, page, changes };
}

test('two changes at once close their own page, and a late refusal none below it', async () => {
  // The timer starts right here, not when the question is asked. It is long enough for the first
  // change to be answered and its page closed before the refusal arrives.
  const refused = new Promise<object>((done) => {
    setTimeout(() => done({ success: false, message: '已约满' }), 1500);
  });
  const { routes, changes } = await openDelivery(
    () => ({ data: trade }),
    () => refused,
  );
  // Both clicks come without a pause, so the second change is made while the first has no answer.
  // Each sends its own item alone.
  for (const way of screen.getAllByText('到店自提')) fireEvent.click(way);
  await settled();
  expect(changes()).toEqual([
    { settleSkuVos: [{ itemNum: '12', settleShipmentType: 0, pieceType: 0 }] },
    { settleSkuVos: [{ itemNum: '11', settleShipmentType: 0, pieceType: 1 }] },
  ]);
  await act(() => refused);
  await settled();
  // The delivery page has gone with the first answer. The refusal still shows its toast but must
  // not take the settlement below with it.
  expect([routes.at(-1), toasts]).toEqual(['OrderSettlement', ['已约满']]);
});

test('a delivery whose answer is lost stays on its page, as it was chosen', async () => {
  const { routes } = await openDelivery(lost);
  await press(screen.getByRole('button', { name: /^配送时间/ }));
  await press(screen.getByText(/^3月8日/));
  // 确认 takes over the day in the picker, and 确定 sends the delivery as a request. The choice is
  // kept when that request is lost, so it can be sent again.
  await press('确认');
  await press('确定');
  await settled();
  expect([routes.at(-1), toasts.length]).toEqual(['CQDistribution', 1]);
  expect(markedDelivery().largeAppliancesShipmentDate).toMatchObject({ shipmentDate: '2026-03-08' });
});

test('a refused delivery closes its page alone, and the days are those of the settlement again', async () => {
  const { routes, changes, page, getState } = await openDelivery(() => ({ success: false, message: '已约满' }));
  // The store spells the key `lACalendarDetailVO`, while the answer in `trade` has
  // `laCalendarDetailVO`. Reading the other spelling here would find no days.
  const chosen = () =>
    getState()
      .Distribution.selectLagVo?.largeAppliancesCalendarVOList?.[0]?.lACalendarDetailVO?.reservedCalendarList?.filter(
        ({ selected }) => selected,
      )
      .map(({ dateStr }) => dateStr);
  await press(screen.getByRole('button', { name: /^配送时间/ }));
  await press(screen.getByText(/^3月8日/));
  await press('确认');
  expect(chosen()).toEqual(['2026-03-08']);
  await press('确定');
  await settled();
  expect(changes()).toEqual([
    expect.objectContaining({
      largeAppliancesShipmentDate: expect.objectContaining({ shipmentDate: '2026-03-08', pieceType: 1 }),
    }),
  ]);
  expect([routes.at(-1), toasts]).toEqual(['OrderSettlement', ['已约满']]);
  page.unmount();
  await pause();
  // Back to 7 March, the day in `selectedSettleCalendarVos`, although the 8th had been confirmed
  // on the page.
  expect(chosen()).toEqual(['2026-03-07']);
});

test('another way for one of the goods keeps the day that was just chosen', async () => {
  const { changes } = await openDelivery(() => ({ data: trade }));
  await press(screen.getByRole('button', { name: /^配送时间/ }));
  await press(screen.getByText(/^3月8日/));
  await press('确认');
  // Takes the first of the two, gift 12. Its change must carry along the 8 March chosen for piece
  // 11, which hadn't been sent yet.
  fireEvent.click(screen.getAllByText('到店自提')[0] as HTMLElement);
  await settled();
  expect(changes()).toEqual([
    expect.objectContaining({
      settleSkuVos: [{ itemNum: '12', settleShipmentType: 0, pieceType: 0 }],
      largeAppliancesShipmentDate: expect.objectContaining({ shipmentDate: '2026-03-08', pieceType: 1 }),
    }),
  ]);
});

test('a delivery page that closes below another sale gives that one no days', async () => {
  const app = freshApp();
  await app.dispatch({ type: 'Distribution/initData', data: trade });
  // Both the sale and its state are taken before the other sale comes in front; `app.getState`
  // would show that one later.
  const own = app.getSale();
  const before = own.getState().Distribution;
  const page = render(
    <SaleOfPage>
      <DistributionView />
    </SaleOfPage>,
  );
  // Stands for a choice begun on the page. On closing it must be undone in the page's own sale, so
  // that its state equals `before`, while the sale in front still has no days.
  app.dispatch({ type: 'Distribution/setSelectLag', selectLagVo: {} });
  interruptSale();
  page.unmount();
  await settled();
  expect([own.getState().Distribution, app.getState().Distribution.selectLagVo]).toEqual([before, null]);
});

// T4 offers the sales receipt unless the goods are sold off; the other cases offer the invoice.
test.each([
  ['T4', false, /^销售单据/],
  ['T4', true, /^发票 电子发票（商品类别-公司）/],
  ['F0', false, /^发票 电子发票（商品类别-公司）/],
])('on tenant %s, sold off: %s, staff choose "%s" once there is an address', async (currTenant, isClearance, name) => {
  freshApp();
  Global.identityInfo = { ...Global.identityInfo, currTenant };
  const pressed: string[] = [];
  const props = {
    isClearance,
    remarks: '',
    invoiceInfo: { invoiceContent: 1, invoiceTitle: 1 },
    onPressInvoice: () => void pressed.push('invoice'),
    onPressSalesReceipt: () => void pressed.push('receipt'),
    onPressRemark: () => void pressed.push('remark'),
  };
  const { rerender } = render(<PrototypeOrderInvoiceFloorByTenant {...props} checkAddress={null} />);
  await press(screen.getByRole('button', { name }));
  await press(screen.getByRole('button', { name: '备注 请选择' }));
  // Without an address the invoice or receipt is held back with a toast, while the remark opens
  // all the same.
  expect([pressed, toasts]).toEqual([['remark'], ['请先选择收货地址']]);
  rerender(<PrototypeOrderInvoiceFloorByTenant {...props} checkAddress={usual} />);
  // The row takes presses in quick succession for one.
  for (let step = 0; step < 3; step++) await pause();
  await press(screen.getByRole('button', { name }));
  // The pattern is turned into text to see which of the two buttons this case is about.
  expect(pressed.at(-1)).toBe(String(name).includes('发票') ? 'invoice' : 'receipt');
});

// The new settlement lies above a delivery page and a settlement of the sale that was left. Its
// refusal may remove the top page alone, so those two remain in their order.
test('a refused piece closes its own page, not the delivery of another sale that waits below it', async () => {
  const { routes, dispatch, leaveSale } = await openDelivery(() => ({ success: false, message: '这件商品已售出' }));
  leaveSale();
  Actions.push({ routeName: 'OrderSettlement', props: { yjProductDTO: piece } });
  await act(() => dispatch({ type: 'OrderSettlement/getOrdersettlement', params: { pin: 'ben' } as never }));
  expect(routes.slice(-2)).toEqual(['OrderSettlement', 'CQDistribution']);
});

// Coming back asks for the settlement a second time. A lost answer proves nothing about the piece,
// so the page stays; a refusal closes it. Either way there is one toast.
it.each([
  ['stays as it is when nobody can tell whether the piece can still be had', lost, 'OrderSettlement'],
  ['closes when the piece was sold', () => ({ success: false, message: '这件商品已售出' }), 'prototypeProductDetail'],
])('a settlement that comes back after another sale %s', async (_, answer, page) => {
  const replies = [() => ({ data: trade }), answer];
  const { routes, asked, leaveSale, resumeSale } = await open({
    answers: { [SETTLE]: () => replies.shift()?.() ?? {} },
  });
  // `leaveSale` returns the sale that was put aside, and `resumeSale` needs that same one to bring
  // it back.
  const sale = await act(async () => leaveSale());
  act(() => resumeSale(sale));
  await vi.waitFor(() => expect(asked(SETTLE)).toHaveLength(2));
  await settled();
  expect([routes.at(-1), toasts.length]).toEqual([page, 1]);
});
