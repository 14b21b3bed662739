/*
 * Checks the floors by the text they render, mostly as tables of tenants and orders. A test sets
 * the tenant on the shared Global before it renders, because the components look it up while
 * rendering. The native bar code call is replaced by mocks, so a test controls when a picture
 * arrives.
 */
import { act, render, screen } from '@testing-library/react';
import dayjs from 'dayjs';
import type { ReactElement } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { KivNativeUtil } from '#/host/KivNativeUtil';
import { Global } from '#/shell/Global';
import type { MasterOrderDetail } from '../../orderRecords';
import { OrderInfoCard } from '../master/OrderInfoCard';
import { AlreadySoldNotPickedInfoByTenant } from './AlreadySoldNotPickedInfo';
import { DeliveryAndInstallContent } from './DeliveryAndInstallContent';
import { filterShopExclusiveActInfoList, shouldShowShopExclusiveFloor } from './exclusiveDiscount';
import { OrderDetailExclusiveDiscountByTenant } from './OrderDetailExclusiveDiscountByTenant';
import { OrderNoBarcodeFloor, OrderNoBarcodeFloorByTenant } from './OrderNoBarcodeFloor';
import { RecycleServiceRow } from './RecycleServiceRow';
import { TrackButtonByTenant } from './TrackButton';

// The tests below write tenant and device into the shared Global, so the set-up runs again ahead
// of each of them.
beforeEach(() => {
  freshApp();
});

/**
 * Text content is joined without separators, so expected strings run labels and values together,
 * and '' stands for a component that shows no text.
 */
const wordsOf = (element: ReactElement) => render(element).container.textContent;

test.each([
  ['F0', true, false],
  ['T1', false, false],
  ['T3', true, false],
  ['T4', false, true],
])('tenant %s: contact %s, bar code %s', async (tenant, hasContact, hasBarcode) => {
  Global.identityInfo.currTenant = tenant;
  // The number is printed only together with a picture, so the mock has to deliver one for the bar
  // code to be found.
  vi.spyOn(KivNativeUtil, 'createBarCodeImage').mockResolvedValue('AAAA');
  render(
    <>
      <TrackButtonByTenant onPress={() => {}} />
      <OrderNoBarcodeFloorByTenant orderNo="31" />
    </>,
  );
  // Lets the resolved promise reach the state; without it the queries would run before the bar
  // code is rendered.
  await act(async () => {});
  expect([screen.queryByText('联系顾客') !== null, screen.queryByText('31') !== null]).toEqual([
    hasContact,
    hasBarcode,
  ]);
});

test('a bar code is that of the order on show, however late another one arrives', async () => {
  // Keeps the resolver of each request under its number, so the test can answer them in any order.
  const waiting: Record<string, (image: string) => void> = {};
  vi.spyOn(KivNativeUtil, 'createBarCodeImage').mockImplementation(
    ({ content }) =>
      new Promise((done) => {
        waiting[content] = done;
      }),
  );
  const { rerender, container } = render(<OrderNoBarcodeFloor orderNo="31" />);
  // The spaces are trimmed before the request, which is why its resolver is found under '32'.
  rerender(<OrderNoBarcodeFloor orderNo=" 32 " />);
  // The picture for 31 arrives after the switch to 32 and must not appear under the new number.
  await act(async () => waiting['31']?.('old'));
  expect(container.textContent).toBe('');
  await act(async () => waiting['32']?.('new'));
  expect(container.innerHTML).toContain('data:image/jpeg;base64,new');
  // A blank number has to hide the picture of 32 that is still held in state.
  rerender(<OrderNoBarcodeFloor orderNo="  " />);
  expect(container.textContent).toBe('');
});

/**
 * Close to midnight on purpose: a payment at 23:59 today must count as 0 days although that time
 * may still lie ahead. A value of -1 gives tomorrow.
 */
const daysAgo = (days: number) => dayjs().subtract(days, 'day').format('YYYY-MM-DD 23:59:00');

test.each<[string, Partial<MasterOrderDetail>, string]>([
  ['paid today', { orderPayTime: daysAgo(0) }, '履约跟踪已等待0 天回访未回访'],
  ['paid the day after', { orderPayTime: daysAgo(-1) }, ''],
  ['asked, with an unknown payment', { followUpResult: 7 }, '履约跟踪回访已回访-延后送货'],
  ['asked, with an unknown answer', { orderPayTime: daysAgo(3), followUpResult: 0 }, '履约跟踪已等待3 天回访已回访'],
  ['on its way', { orderPayTime: daysAgo(3), orderState: 9 }, ''],
])('goods that wait in the store: %s', (_, order, words) => {
  Global.identityInfo.currTenant = 'F0';
  // The case is spread last, so its orderState of 9 replaces the waiting state 7 that the other
  // cases keep.
  expect(wordsOf(<AlreadySoldNotPickedInfoByTenant orderDetail={{ orderState: 7, ...order }} />)).toBe(words);
});

// The T3 cases skip a zero in the first field, as a number and as '0.00', and take the next
// amount. The F0 cases show that the order type selects the field and that the store-exclusive
// total is ignored.
test.each([
  ['T3', 'master', { totalStoreExclusiveDiscount: 0, variousMatesDiscount: 12.5 }, '门店特惠-¥12.50'],
  ['T3', 'provisional', { totalStoreExclusiveDiscount: '0.00', totalVariousMatesDiscount: '8' }, '门店特惠-¥8.00'],
  ['F0', 'provisional', { variousMatesDiscount: 3, totalVariousMatesDiscount: 8 }, '门店专享优惠-¥8.00'],
  ['F0', 'master', { totalStoreExclusiveDiscount: 9 }, ''],
] as const)("tenant %s shows a %s order's own discount", (tenant, orderType, orderDetail, words) => {
  Global.identityInfo.currTenant = tenant;
  const styles = { sumRow: {}, sumLabel: {}, sumFigure: {} };
  const row = <OrderDetailExclusiveDiscountByTenant {...{ orderDetail, orderType, styles }} />;
  expect(wordsOf(row)).toBe(words);
});

test.each([
  ['T3', false, 0],
  ['F0', true, 1],
])('tenant %s and discounts of partners alone', (tenant, isShown, count) => {
  Global.identityInfo.currTenant = tenant;
  // Code '0' isn't the store's own discount: T3 hides the floor and filters the entry out, while
  // F0 keeps both.
  const actInfoList = [{ discountTypeCode: '0' }];
  expect(shouldShowShopExclusiveFloor({ actInfoList, unavailableReason: '' })).toBe(isShown);
  // The reason alone shows the floor, for both tenants and with an empty list.
  expect(shouldShowShopExclusiveFloor({ actInfoList: [], unavailableReason: '不可用' })).toBe(true);
  expect(filterShopExclusiveActInfoList(actInfoList)).toHaveLength(count);
});

test('an order with nothing but installations shows the last of them', () => {
  // Neither entry has an installCodeName, so the expected title is the general text for a
  // dispatched work order, followed by the content of the second entry.
  const installInfoDTO = [{ installContent: '已派单' }, { installContent: '安装完成' }];
  const order = { installationShowFlag: true, installationResDTO: { installInfoDTO } };
  expect(wordsOf(<DeliveryAndInstallContent itemDetail={order} />)).toBe('安装派单安装完成');
});

// The second case differs from the first in the device alone: on a terminal the row is hidden even
// though the order has the flag.
test.each([
  ['1', false, true],
  ['1', true, false],
  ['0', false, false],
])('old goods (%s) on a terminal (%s) in Hong Kong', (recycleFlag, isPosDevice, isShown) => {
  Object.assign(Global, { isPosDevice });
  Global.identityInfo.currTenant = 'T4';
  expect(wordsOf(<RecycleServiceRow recycleFlag={recycleFlag} />) !== '').toBe(isShown);
});

test.each([
  ['F0', '发票普通发票'],
  ['T4', '收据姓名何嘉欣收据电话61****01'],
])('what tenant %s hands out with an order: %s', (tenant, words) => {
  Global.identityInfo.currTenant = tenant;
  const orderInvoice = { electronTitleName: '何嘉欣', electronPhone: '61****01' };
  // One order carries both an invoice type and receipt details, so the tenant alone decides which
  // of them is shown. It has no email, and the expected receipt text has no email line.
  const order = { orderId: '31', orderState: 18, pin: 'c', invoiceType: 0, orderInvoice };
  expect(wordsOf(<OrderInfoCard order={order} onInvoice={() => {}} />)).toBe(`订单编号31复制${words}`);
});
