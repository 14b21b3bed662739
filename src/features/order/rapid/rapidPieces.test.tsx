/*
 * Renders the order detail and its smaller parts and checks the text they show, with the two order
 * requests answered from variables. `order` is read anew at every query, so a test can change it
 * between two loads, and `claim` runs when the edit is submitted. Toasts are collected in `toasts`
 * instead of being shown. The tests of the countdown and of the throttle switch to fake timers
 * themselves, and the hook after each test brings the real ones back.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { type App, freshApp } from '#/../tests/freshApp';
import { press } from '#/../tests/press';
import { KivToast } from '#/components/dialog/KivToast';
import { Global } from '#/shell/Global';
import { MasterOrderInvoiceFloorByTenant } from '../detail/floors/MasterOrderInvoiceFloor';
import { ThrottleTouchableOpacity } from '../detail/floors/ThrottleTouchableOpacity';
import { CountdownTimer, NationalSubsidyTag } from './components';
import { inGroups } from './components/PickupCodeModal';
import RapidDeliveryOrderDetail from './RapidDeliveryOrderDetail';

// `useShownOrder` loads only while its page is focused, and no navigator is rendered here to give
// it focus. The rest of the module stays real.
vi.mock('@react-navigation/native', async (load) => ({ ...(await load<object>()), useIsFocused: () => true }));

let app: App;
let order: object;
let claim: () => object;
let toasts: string[];

beforeEach(() => {
  toasts = [];
  app = freshApp({
    answers: {
      'app.ordering.order.queryOrderDetail': () => ({ data: order }),
      'app.ordering.order.submitEditInfo': () => claim(),
    },
  });
  // The invoice cases below change the tenant on this shared object, so it is set again before
  // each test.
  Global.identityInfo.currTenant = 'F0';
  vi.spyOn(KivToast, 'showString').mockImplementation((text) => void toasts.push(text));
});
afterEach(() => void vi.useRealTimers());

test.each([
  ['a colleague was faster', () => ({ success: false, message: '该订单已由周远认领' }), '该订单已由周远认领'],
  [
    'the answer gets lost',
    () => {
      throw new Error();
    },
    expect.any(String),
  ],
])('an order shows how it stands after a claim: %s', async (_, answer, said) => {
  order = { orderId: '7', orderState: 7, userName: '温静' };
  claim = () => {
    // The order is taken before the answer is given, so a refusal and a thrown error both leave it
    // claimed by the colleague.
    order = { ...order, shopPin: 'zhou_yuan' };
    return answer();
  };
  render(<RapidDeliveryOrderDetail orderId="7" />);
  await press('认领业绩');
  // Both answers fail, so the button can go only because the order was loaded again.
  await vi.waitFor(() => expect(screen.queryByText('认领业绩')).toBeNull());
  expect([toasts, screen.queryAllByText(/温静/).length]).toEqual([[said], 1]);
});

test('the order of another customer never shows', async () => {
  // The model holds order 6 beforehand and the query answers with it too, so neither source may
  // put it on the page of order 7.
  app.dispatch({
    type: 'RapidDeliveryOrder/setOrderDetail',
    payload: { orderId: '6', orderState: 7, userName: '苏晚' },
  });
  order = { orderId: '6', orderState: 7, userName: '苏晚' };
  render(<RapidDeliveryOrderDetail orderId="7" />);
  await screen.findByText('重新加载');
  expect(screen.queryByText(/苏晚/)).toBeNull();
});

test('a code that cannot be drawn opens nothing and says so', async () => {
  order = { orderId: '7', orderState: 33, goodsCode: '门店' };
  render(<RapidDeliveryOrderDetail orderId="7" />);
  await press('查看提货码');
  // Waiting for the toast first makes sure the failure has been dealt with before the dialog is
  // looked for.
  await vi.waitFor(() => expect(toasts).toEqual(['条形码生成失败，请重试']));
  expect(screen.queryByRole('dialog')).toBeNull();
});

test('a buyer without a name has just a number', async () => {
  order = { orderId: '7', orderState: 8, userName: null, userPhone: '13812345678' };
  render(<RapidDeliveryOrderDetail orderId="7" />);
  // The two leading spaces stay although the name before them is null. The middle four digits are
  // masked.
  expect((await screen.findByText(/138\*{4}5678/)).textContent).toBe('  138****5678');
});

test('the last quarter of an hour is counted down to the end', () => {
  // The target is 901 seconds away, one more than the quarter of an hour, so nothing shows yet. A
  // second later 900 are left, which reads 15:00.
  vi.useFakeTimers({ now: new Date('2026-03-01T10:00:00') });
  const { container, rerender } = render(<CountdownTimer targetTime="2026-03-01 10:15:01" prefix="还剩" />);
  const pass = (ms: number) => act(() => vi.advanceTimersByTime(ms));
  expect(container.textContent).toBe('');
  pass(1000);
  expect(container.textContent).toBe('还剩 15:00');
  pass(899_000);
  expect(container.textContent).toBe('还剩 00:01');
  pass(1000);
  // No timer may go on running once the time is up.
  expect([container.textContent, vi.getTimerCount()]).toEqual(['拣货已超时', 0]);
  // The clock now stands at 10:15:01, so the new target is 120 seconds away: a countdown that has
  // ended starts again with a new target.
  rerender(<CountdownTimer targetTime="2026-03-01 10:17:01" />);
  expect(container.textContent).toBe('02:00');
  // A time that can't be parsed counts as run out.
  rerender(<CountdownTimer targetTime="bald" />);
  expect(container.textContent).toBe('拣货已超时');
});

// The numbers are the calls counted after the second and after the third press, which come at 500
// and 1200 ms. At once, the first press counts and the second is swallowed; otherwise nothing has
// been called by 500 ms.
test.each([
  [true, 1, 2],
  [false, 0, 1],
])('a throttled press, at once: %s', (immediately, before, after) => {
  vi.useFakeTimers();
  const onPress = vi.fn();
  render(
    <ThrottleTouchableOpacity onPress={onPress} immediately={immediately}>
      <Text>发票</Text>
    </ThrottleTouchableOpacity>,
  );
  const pressAt = (wait: number) => {
    act(() => vi.advanceTimersByTime(wait));
    fireEvent.click(screen.getByText('发票'));
  };
  pressAt(0);
  pressAt(500);
  expect(onPress).toHaveBeenCalledTimes(before);
  pressAt(700);
  expect(onPress).toHaveBeenCalledTimes(after);
});

test('the subsidy shows where it is paid', () => {
  const { container, rerender } = render(<NationalSubsidyTag flag />);
  expect(container.textContent).toContain('国家补贴');
  // Setting a field of `Global` renders nothing by itself, so the tag is rendered again with
  // changed props.
  Global.isPosDevice = true;
  rerender(<NationalSubsidyTag flag style={{}} />);
  expect(container.textContent).toBe('');
});

test.each([
  ['', ''],
  ['12345678', '1234 5678'],
  ['123456789', '1234 5678 9'],
])('code %s in groups', (code, groups) => expect(inGroups(code)).toBe(groups));

// The number 0 and the string '0' are different invoice types here. Tenant T4 shows its receipt
// only with an email address.
test.each([
  ['F0', { invoiceType: -1 }, ''],
  ['F0', { invoiceType: 0, invoiceTitle: 0, electronContent: 2 }, '发票类型普通发票发票抬头个人'],
  ['F0', { invoiceType: '0', invoiceTitle: '1', electronContent: 1 }, '发票类型不开发票发票抬头公司发票内容商品类别'],
  ['T4', { invoiceType: 0, orderInvoice: { electronEmail: 'a@b.hk' } }, '收据邮箱a@b.hk'],
  ['T4', { invoiceType: 0 }, ''],
])('invoice for tenant %s: %o', (tenant, masterOrderDetail, text) => {
  Global.identityInfo.currTenant = tenant;
  const { container } = render(<MasterOrderInvoiceFloorByTenant masterOrderDetail={masterOrderDetail} />);
  expect(container.textContent).toBe(text);
});
