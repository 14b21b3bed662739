/*
 * Opens screens on the demo company's answers and checks that odd forms of those answers do no
 * harm. Each row of screens loads its props, then show renders the screen three times, with the
 * answers passed through another Change each time: first with texts taken out, then as they are,
 * then with numbers as texts and holes in lists. The second run gives the texts that the third
 * must reach. show and settled share the counters given and underWay, by which settled knows when
 * a page has come to rest.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, cleanup, render } from '@testing-library/react';
import type { ComponentType } from 'react';
import { NativeModules } from 'react-native';
import { beforeEach, expect, test, vi } from 'vitest';
import { functions } from '#/../gateway/functions/index';
import { openStore } from '#/../gateway/store';
import { freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { isConvertible } from '#/features/deposit/delivery/orders/depositOffers';
import type { SaleCheck } from '#/features/deposit/delivery/orders/records';
import type { MasterOrderPage, QuotationPage } from '#/features/order/model/orderService';
import type { MasterOrderDetail } from '#/features/order/records';
import type { CommonState } from '#/features/session/common/commonModel';
import { Global } from '#/shell/Global';
import { isRecord } from '#/shell/utils/records';
import { laterFeatures } from './laterFeatures';

const customer = 'cen_yang';
const sale = {
  userInfo: { pin: 'lin_xia', shopId: 1001 },
  shopInfo: { id: 1001 },
  ...{ businessType: 'normal', currentCpin: customer, customerInfo: { pin: customer } },
} as Partial<CommonState>;

type Change = (value: unknown, key: string) => unknown;
const asItIs: Change = (value) => value;

/** What all fields of an answer become. */
function changed(value: unknown, change: Change, key = ''): unknown {
  // Items are changed before their list, so what change adds to the list, such as the nulls of
  // strange, isn't changed in turn. Items carry the key of their list: a text in a list called
  // tags is judged as tags.
  if (Array.isArray(value))
    return change(
      value.map((item) => changed(item, change, key)),
      key,
    );
  if (!isRecord(value)) return change(value, key);
  return Object.fromEntries(Object.entries(value).map(([name, field]) => [name, changed(field, change, name)]));
}

/** Asks the demo company. */
async function ask<T = unknown>(functionId: string, params: object): Promise<{ data: T }> {
  const call = { functionId, pin: 'lin_xia', tenant: 'F0', language: 'zh_CN' };
  // The round trip through JSON gives the caller plain data of its own, without undefined fields,
  // as if it had come over a network. An id that functions lacks gives an empty record, thus no
  // data.
  return JSON.parse(JSON.stringify((await functions[functionId]?.(params, call)) ?? {}));
}

const page = { pageNum: 1, pageSize: 60, queryScene: 1, superOrderTypeScene: 1, orderStateList: [], shopId: 1001 };
/**
 * Details are asked one at a time, in the order of the list, until isIt gives something truthy, so
 * isIt may return a length or an address as well as a boolean. Fields in more replace those of
 * page, for instance superOrderTypeScene 2 in place of 1. Without a match it throws, so the row
 * fails before a screen is drawn.
 */
async function orderWith(isIt: (order: MasterOrderDetail) => unknown, more: object = {}): Promise<MasterOrderDetail> {
  const { data } = await ask<MasterOrderPage>('app.ordering.order.queryOrderForPage', { ...page, ...more });
  for (const { orderId } of data.orderList ?? []) {
    const query = { orderId, queryScene: 1, queryServiceProductsRelation: 1, distributeInstallQueryFlag: true };
    const detail = await ask<MasterOrderDetail>('app.ordering.order.queryOrderDetail', query);
    if (isIt(detail.data)) return detail.data;
  }
  throw new Error('no such order');
}
const detailOf = ({ orderId, pin }: MasterOrderDetail) => ({ masterOrderId: orderId, userPin: pin, queryScene: 1 });
/**
 * An empty list leaves provisionalOrderId undefined.
 */
async function quotation(superOrderTypeScene = 1) {
  const query = { shopId: 1001, orderState: [1], superOrderTypeScene, pageDTO: { pageNum: 1, pageSize: 9 } };
  const { data } = await ask<QuotationPage>('app.ordering.provisOrder.queryForPage', query);
  return { provisionalOrderId: data.provisionalOrderList?.[0]?.orderCode };
}
/**
 * The order found by isConvertible only gives the id. The screen is opened with the first child
 * order of the sale check, or with an empty record when there is none.
 */
async function deposit() {
  const { orderId } = await orderWith(isConvertible, { superOrderTypeScene: 2 });
  const { data } = await ask<SaleCheck>('app.order.provisional.checkSaleStatus', { orderId });
  return { ...data.childOrderList?.[0] };
}
async function product() {
  const { data } = await ask<{ list: { skuId: string }[] }>('app.production.product.searchForPage', { shopId: 1001 });
  return { skuId: data.list[0]?.skuId };
}
async function oldProduct() {
  const query = { page: 0, size: 9, orderStatusList: [30], receiverMobile: '' };
  const { data } = await ask<{ content: { orderNo: string }[] }>('app.tradeIn.order.page', query);
  return { orderNo: data.content[1]?.orderNo };
}
async function prepayment() {
  const code = 'YCF0101';
  const { data: activityDetails } = await ask('app.prestore.activity.detail', { code });
  return { activityDetails, selectLevelItemIndex: 0, code, customerPin: customer };
}
/** The friend with the most sales of a year. */
const friend = (isCps: boolean) => async () => {
  // The same days bound the query and go into the props, so the screen opens on the period that
  // its row was found in. The texts startDateTxt and endDateTxt are written by hand and have to
  // follow these days.
  const days = { startDate: '2025-03-03', endDate: '2026-03-02' };
  const functionId = isCps ? 'app.qlf.cps.qySalesPage' : 'app.qlf.queryQySalesPage';
  const { data } = await ask<{ content: object[] }>(functionId, days);
  return { isCps, qyInfo: { ...data.content[0], ...days, startDateTxt: '3月3日', endDateTxt: '3月2日' } };
};
const contractCode = 'HT10010098';
const withoutProps = async () => ({});

/** A screen, what it is opened with, and the tab on show in the list of orders. */
type Opened = [routeName: string, props?: () => Promise<object>, orderTye?: number];

/**
 * Props are loaders and not values, so nothing is asked while this table is built but only once
 * the test runs, with its clock set. A screen may stand here twice, as OrderList does for tabs 1
 * and 2. A row needs a screen that asks for at least one answer, or settled never ends.
 */
const screens: readonly Opened[] = [
  ['ProductCart'],
  ['DeliveryProductCart'],
  ['ProductCartForQuick'],
  ['OrderCheckout', async () => ({ from: 'productCart' })],
  ['DeliveryDedOrderCheckout', async () => ({ from: 'productCart' })],
  ['AddressList'],
  ['OrderList', withoutProps, 1],
  ['OrderList', withoutProps, 2],
  ['MasterOrderDetail', async () => detailOf(await orderWith((one) => one.orderSubExtendedWarrantyDTOList?.length))],
  ['ProvisionalOrderDetail', quotation],
  ['ExtendeWarrantyOrderDetail', async () => detailOf(await orderWith(Boolean, { superOrderTypeScene: 4 }))],
  [
    'OrderDistribute',
    async () => ({ orderDetail: await orderWith((one) => one.distributeInstallBtnShowFlag && one.address) }),
  ],
  ['OrderEditShippingInfoView', () => orderWith((one) => one.modifyDeliveryBtnShowFlag)],
  ['RapidDeliveryOrderList'],
  ['ProductDetail', product],
  ['DeliveryProductList'],
  ['DeliveryProductDetail', product],
  ['ProductCollection'],
  ['OldToNew'],
  ['RenewOrderList'],
  ['RenewOrderDetail', oldProduct],
  ['RenewActivity'],
  ['SaleableList'],
  ['TransferApplication'],
  ['TransferDetail', async () => ({ moveNo: 'DH1001012' })],
  ['InternalDelivery'],
  ['InternalDeliveryDetail', async () => ({ poPlanNo: 'NB1001011' })],
  ['TrackingListView'],
  ['SkuLeadSalesTrafficView'],
  ['TrackingDetailView', async () => ({ trackCode: 'GJ100100038' })],
  ['StaffPerformancePage'],
  ['StaffRankingPage', async () => ({ performanceType: 'gmv', month: '2026-02' })],
  ['StaffSalesOrderList', async () => ({ salesType: 'gmv', salesDate: '2026-03-01' })],
  ['SalesPerformanceView'],
  ['SalesOrderDetailView', async () => ({ businessDate: '2026-03-01', tagPerson: '01' })],
  ['DepositDepositList'],
  ['DepositDepositDetails', async () => ({ depositNum: '510010062' })],
  ['DepositSearchResultView', async () => ({ word: '电视' })],
  ['DepositRefundDepositList'],
  ['DepositRefundDepositDetails', async () => ({ refundNum: '610010060' })],
  ['DepositApprovalDetails', async () => ({ instanceId: '1001-610010060' })],
  ['PrestoreActivityList'],
  ['PrestoreActivityDetails', async () => ({ code: 'YCF0101' })],
  ['PrestoreSubmitOrder', prepayment],
  ['PrestoreOrderList'],
  ['DeliveryDedOrderListView'],
  ['DeliveryDedOrderListView', async () => ({ initialMasterStatus: '18' })],
  [
    'DeliveryDedMasterOrderDetailView',
    async () => detailOf(await orderWith((one) => one.transferStatus === 0, { superOrderTypeScene: 2 })),
  ],
  ['DeliveryDedProvisionalOrderDetailView', () => quotation(2)],
  ['DeliveryDedToSalesOrderCheckout', deposit],
  ['DeliveryApprovalDelivery', async () => ({ instanceId: '1001-BJ21001999' })],
  ['SmartComfortHome'],
  ['SmartComfortHomeContract'],
  ['SmartComfortHomeContractDetail', async () => ({ contractCode })],
  ['QuickServicesOrderCheckout'],
  ['InformationFill'],
  ['SelectOpportunitiesView'],
  ['BilledProduct', async () => ({ externalOrderCode: 'HT10010091' })],
  ['BilledProduct', async () => ({ externalOrderCode: 'HT10010091', refreshOrderTypeFlag: 2 })],
  ['ApplyRefund', async () => ({ refundSkuInfo: { orderIdStr: '261001108', refundPayType: '101', number: 3 } })],
  ['ServiceRefundOrderDetail', async () => ({ refundServiceId: 'TK2610011081' })],
  ['ServiceOrderDetail', async () => ({ orderId: '261001111' })],
  ['ServiceGoodsPay', async () => ({ orderNum: '261001103', serviceGoodsAmount: '1980' })],
  ['BankTransferPay', async () => ({ orderNum: '261001105', payCode: '101', isBankTransferView: true })],
  ['PrestoreOrderDetails', async () => ({ depositNum: '710010049' })],
  ['PrestoreRefundOrderList'],
  ['PrestoreRefundOrderDetails', async () => ({ refundNum: '81001005001' })],
  ['PrestoreApprovalDetails', async () => ({ instanceId: '1001-81001005001' })],
  ['OperatorOrderList'],
  ['OperatorDetails', async () => ({ formNum: '310010031' })],
  ['OperatorApprovalDetails', async () => ({ instanceId: '1001-310010031' })],
  ['AppleEduDiscountsProductList'],
  ['AppleEduDiscountsApplyProductList', async () => ({ customerPin: customer })],
  ['AppleEduDiscountsApplyList'],
  ['AppleEduDiscountsApplyDetails', async () => ({ formNum: '410010030' })],
  ['AppleEduDiscountsApprovalDetails', async () => ({ instanceId: '1001-410010030' })],
  ['CircleFriendManage'],
  [
    'CircleContactDetailView',
    async () => ({ isRec: true, qyInfo: { qyId: '1001000001', startDate: '2026-03-01', endDate: '2026-03-02' } }),
  ],
  ['CircleAchievementDetailView', friend(false)],
  ['CircleAchievementDetailView', friend(true)],
  ['CircleFriendUpDetail', async () => ({ qyId: '1001000000', qyPin: 'qy_1001000000' })],
  ['CircleFriendApprove', async () => ({ instanceId: '1001-91001000003' })],
  ['SelectEnterprise'],
  ['CircleFriendManageInvitedCode'],
  ['ApprovalSellOnCredit', async () => ({ instanceId: '1001-BJ11001972', flowKey: 'CreditSalesOrder' })],
  ['ApprovalCommisRuleDeclare', async () => ({ instanceId: '1001-YJ1001' })],
  ['LiveSimulationPractice', async () => ({ scenarioCode: 'SC1001' })],
];

const Stack = createNativeStackNavigator();

/**
 * The first of laterFeatures that has the route wins. A name that none of them has gives
 * undefined, whatever the cast says, and show then fails at load.
 */
const screenOf = (routeName: string) =>
  laterFeatures.map(({ routes }) => routes?.[routeName as never]).find(Boolean) as unknown as {
    load: () => Promise<{ default: ComponentType }>;
  };

/** Everything that the page says. */
const texts = (): string[] =>
  [...document.querySelectorAll('*')].flatMap((one) => (one.childElementCount ? [] : one.textContent || []));

/**
 * Only Date is faked, so this timer runs in real time; act lets React finish the updates that come
 * up in those 30 ms.
 */
const pause = () => act(() => new Promise((resolve) => setTimeout(resolve, 30)));

/** Answers that the screen has got, and those that it waits for. */
let [given, underWay] = [0, 0];

/** The same once nothing more comes. */
async function settled(): Promise<string[]> {
  let last = texts();
  // Ten equal looks in a row, 30 ms apart, count as rest, so this takes at least 300 ms. A changed
  // text, a call under way or no answer yet sets the count back: if the page shows A at the start,
  // A at the first look and B at the second, same goes to 1, then to 0, and B becomes the text to
  // match.
  for (let same = 0; same < 10; ) {
    await pause();
    const now = texts();
    same = given && !underWay && now.join() === last.join() ? same + 1 : 0;
    last = now;
  }
  return last;
}

async function show(routeName: string, props: object, orderTye: number, change: Change): Promise<void> {
  cleanup();
  openStore();
  // given starts anew for each page, but underWay doesn't: a call of the page before may still be
  // out and will take its own one off, which would bring a count set to 0 below it.
  given = 0;
  const answer = (functionId: string) => async (params: object) => {
    underWay += 1;
    const body = await ask(functionId, params);
    // The counts move in a later task, after the answer has gone back to its caller, so the screen
    // has had the answer before settled counts it.
    setTimeout(() => {
      underWay -= 1;
      given += 1;
    });
    return { ...body, data: changed(body.data, change) };
  };
  const KivNativeUtil = { ...NativeModules.KivNativeUtil, requestPermission: async () => ({ code: 0 }) };
  // The Proxy has an answer for whatever function is asked for by name, so none has to be listed
  // here; each goes through ask and then change.
  const app = freshApp({
    host: { KivNativeUtil },
    answers: new Proxy({}, { get: (_, functionId) => answer(String(functionId)) }),
  });
  Global.identityInfo.currTenant = 'F0';
  playRouter('home', routeName);
  // The state goes in before render, so the screen finds the shop, the customer and the chosen tab
  // at its first drawing.
  app.dispatch({ type: 'Common/updateState', payload: sale });
  app.dispatch({ type: 'SmartComfortHome/setSmartQuickPayInfo', smartQuickPayInfo: { batchCode: 'FW10010003' } });
  app.dispatch({ type: 'OrderManage/setOrderTye', orderTye });
  const { default: Content } = await screenOf(routeName).load();
  render(
    <NavigationContainer>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name={routeName}>{() => <Content {...props} />}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
}

beforeEach(() => {
  // A fixed clock keeps the texts of the runs alike and close to the days written in screens, such
  // as 2026-03-01. toFake leaves setTimeout alone, on which pause and answer rely.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date('2026-03-02T10:00:00') });
});

/** Numbers as texts, and lists with holes. */
const strange: Change = (value) => {
  // [1, 2] comes here with its items already changed and leaves as [null, '1', '2', null]; an
  // empty list becomes [null, null].
  if (Array.isArray(value)) return [null, ...value, null];
  return typeof value === 'number' ? String(value) : value;
};
/**
 * Texts under names with these endings stay as they are, in upper or lower case: orderId and
 * skuCode keep theirs, while shopName becomes null, and so do the texts in a list called skuIds.
 */
const namesSomething = /(id|code|pin|key|no|state|type|flag|time|date|token|str)$/i;
const withoutTexts: Change = (value, key) => (typeof value === 'string' && !namesSomething.test(key) ? null : value);

test.each<Opened>(screens)(
  '%s takes numbers as texts, lists with holes, and does without texts',
  async (name, load = withoutProps, tab = 0) => {
    // Loaded once and by ask alone, so the three runs get the same props, untouched by change; odd
    // forms reach the screen only through its own calls.
    const props = await load();
    await show(name, props, tab, withoutTexts);
    // Here the page needn't look as usual; it only may not show a missing value as a word.
    expect((await settled()).filter((text) => /null|undefined|NaN/.test(text))).toEqual([]);
    await show(name, props, tab, asItIs);
    const usual = await settled();
    // A page that stayed all but empty would pass the comparison below without proving anything.
    expect(usual.length).toBeGreaterThan(5);
    await show(name, props, tab, strange);
    // The usual texts are known by now, so there is no need to wait for rest: the page has up to
    // 3000 ms to show just these, in the same order.
    await vi.waitFor(async () => {
      await pause();
      expect(texts()).toEqual(usual);
    }, 3000);
  },
);
