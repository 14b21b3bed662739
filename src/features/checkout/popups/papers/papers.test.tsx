/*
 * Checks the checkout popups for remarks, order codes, missing goods, agreements and rebates by
 * what a user sees and presses. `show` draws a modal hidden, opens it and adds the overlay host;
 * the order code popup is drawn directly. Results are read from mocks, which change no props, so a
 * popup can be pressed again after it has reported. Tests that depend on time use a faked clock.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import type { ComponentType } from 'react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { type App, freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { press } from '#/../tests/press';
import { pressBack } from '#/../web/backKey';
import type { ScanRequest } from '#/features/scan/scanPage';
import { OverlayHost } from '#/kit/Portal';
import { Global } from '#/shell/Global';
import { setStore } from '#/shell/store';
import type { RebateActivity } from '../../benefitRecords';
import { AgreementModal } from './AgreementModal';
import { NoGoodsAllModal, NoGoodsModal } from './NoGoodsModal';
import { RebateModal, type RebateModalProps } from './RebateModal';
import { RemarksModal } from './RemarksModal';
import { firstTab } from './rebate/rebates';
import { OrderExternalOrderCodePopup } from './remarks/OrderExternalOrderCodePopup';

let app: App;
beforeEach(() => {
  app = freshApp();
});
// Some tests fake the clock. Left in place, it would hold up the waiting in the tests after them.
afterEach(() => void vi.useRealTimers());

function show<P extends { visible?: boolean }>(Modal: ComponentType<P>, props: P) {
  // Hidden first, so that the modal sees `visible` change, as it does in use.
  const { rerender } = render(<Modal {...props} visible={false} />);
  const update = (more: Partial<P>) => rerender(<Modal {...props} visible {...more} />);
  update({});
  render(<OverlayHost />);
  return update;
}

const field = () => screen.getByRole<HTMLInputElement>('textbox');
/**
 * Gives back what the field holds after the change, which is the old text where the new one was
 * refused.
 */
const type = (value: string) => {
  fireEvent.change(field(), { target: { value } });
  return field().value;
};

it('a remark keeps to its rules and its length, but can always be shortened', async () => {
  const onSubmit = vi.fn();
  const onHide = vi.fn();
  // The remark comes in with an emoji and longer than 4, so it already breaks both rules.
  show(RemarksModal, { remarks: '联系\u{1F600}顾客', max: 4, onSubmit, onHide });
  // Each of the first three texts is shorter than the one before and is taken, emoji included.
  // Adding "a" makes the text longer while the emoji is still there, so it is refused with a
  // message.
  expect(type('系\u{1F600}顾客')).toBe('系\u{1F600}顾客');
  expect(type('系\u{1F600}')).toBe('系\u{1F600}');
  expect(type('\u{1F600}')).toBe('\u{1F600}');
  expect(type('\u{1F600}a')).toBe('\u{1F600}');
  expect(screen.getByRole('alert').textContent).toBe('不支持表情和特殊字符，请修改');
  expect([type(''), type('1234'), type('12345')]).toEqual(['', '1234', '1234']);
  expect(screen.getByText('/ 4', { exact: false }).textContent).toBe('4 / 4');
  await press('确认');
  expect([onSubmit.mock.calls, onHide.mock.calls.length]).toEqual([[['1234']], 1]);
});

it.each([
  ['你好', '1234你好'],
  ['你好吗', '1234'],
])('a remark of up to 6 characters waits for the end of a word before it refuses it: %s', (word, expected) => {
  show(RemarksModal, { remarks: '1234', max: 6, onSubmit: vi.fn(), onHide: vi.fn() });
  // The first two values are longer than 6, but belong to a word still being composed, so the
  // field has to show them unchanged.
  for (const value of ["1234ni'h", "1234ni'hao", `1234${word}`]) {
    fireEvent.input(field(), { target: { value }, isComposing: true });
    expect(field().value).toBe(value);
  }
  // The rules apply now: "1234你好" has 6 characters and stays, "1234你好吗" has 7 and falls back to
  // "1234", the text before the word began.
  fireEvent.compositionEnd(field());
  expect(field().value).toBe(expected);
});

it.each([
  ['a phone', false, ['OrderCheckout']],
  ['a terminal, whose own scan page closes by itself', true, ['OrderCheckout', 'ScanPageV2']],
])('a remark in Hong Kong can be scanned on %s', async (_, isPosDevice, pages) => {
  Global.identityInfo.currTenant = 'T4';
  Global.isPosDevice = isPosDevice;
  const asked: ScanRequest[] = [];
  // Notes the request instead of sending it, so that the test can play the scanner itself.
  setStore({ ...app, dispatch: ((request: ScanRequest) => void asked.push(request)) as never });
  const open = playRouter('OrderCheckout', 'ScanPageV2');
  show(RemarksModal, { remarks: 'AB', max: 6 });
  await press('扫码');
  // "AB" and the scanned "12345" make 7 characters, and the scan is cut to fit: "AB1234". Typed
  // text that is too long is refused as a whole instead. On a phone the scan page is closed as
  // well; on a terminal it is left in the list.
  act(() => asked[0]?.scanCallback?.({ data: '12345' }));
  expect([field().value, open]).toEqual(['AB1234', pages]);
});

it('an external order code follows the same rules, and keeps to what was typed', async () => {
  const calls = { onSubmit: vi.fn(), onHide: vi.fn() };
  const { rerender } = render(<OrderExternalOrderCodePopup outValue="SO-1" max={0} {...calls} />);
  // A `max` of 0 doesn't block the field: 100 characters are taken. 101 are refused, so the text
  // still begins with "9".
  expect([type('9'.repeat(100)).length, type('8'.repeat(101))[0], type('')]).toEqual([100, '9', '']);
  // The new `outValue` comes after the field was emptied by hand, and the empty text is what gets
  // submitted.
  rerender(<OrderExternalOrderCodePopup outValue="SO-2" {...calls} />);
  await press('确认');
  expect([calls.onSubmit.mock.calls, calls.onHide.mock.calls.length]).toEqual([[['']], 1]);
});

it('a text that nobody takes stays open', async () => {
  // There is no `onSubmit` here, so confirming must not close the popup and lose the text.
  const onHide = vi.fn();
  render(<OrderExternalOrderCodePopup onHide={onHide} />);
  await press('确认');
  expect(onHide).not.toHaveBeenCalled();
});

it('goods that are out of stock leave two ways, and the back key is none', async () => {
  const calls = { onRemoveProducts: vi.fn(), onBackShoppingCart: vi.fn() };
  show(NoGoodsModal, { ...calls, items: [{ skuId: '1', type: 0, name: '冰箱', imgUrl: 'a.png' }], imgPrefix: '/i/' });
  // The goods are still listed afterwards: one of the two buttons has to be chosen.
  act(pressBack);
  expect(screen.getByText('冰箱')).toBeTruthy();
  await press('移除并继续结算');
  await press('返回购物车');
  expect(Object.values(calls).map(({ mock }) => mock.calls.length)).toEqual([1, 1]);
});

// The last column counts the tip strips. A `title` replaces the explanation and takes the strip
// away, so there it is 0.
it.each([
  [{}, '商品均已缺货，请返回购物车重新选择', '返回购物车', 1],
  [{ clickName: '返回' }, '商品均已缺货，请返回重新选择', '返回', 1],
  [{ title: '教育优惠商品已售完' }, '教育优惠商品已售完', '返回购物车', 0],
])('says that nothing is in stock: %j', async (props, explanation, button, strips) => {
  const onBackShoppingCart = vi.fn();
  show(NoGoodsAllModal, { ...props, onBackShoppingCart });
  expect(screen.getByText(explanation)).toBeTruthy();
  expect(screen.queryAllByText('商品均已缺货')).toHaveLength(strips);
  await press(button);
  expect(onBackShoppingCart).toHaveBeenCalledOnce();
});

it('an agreement can be accepted after five seconds', async () => {
  vi.useFakeTimers();
  const onSubmit = vi.fn();
  show(AgreementModal, { agreement: { version: '3', agreementBody: '上门安装' }, onSubmit });
  const step = (ms: number) => act(() => vi.advanceTimersByTime(ms));
  // The button is pressed at every second of the countdown, and none of these presses may submit
  // or be remembered for later.
  for (const left of [5, 4, 3, 2, 1]) {
    fireEvent.click(screen.getByText(`确认并提交订单（${left} 秒）`));
    step(1000);
  }
  expect(onSubmit).not.toHaveBeenCalled();
  fireEvent.click(screen.getByText('顾客已同意，提交订单'));
  // The faked clock has to move on a little after the press before the version is handed over.
  step(120);
  expect(onSubmit).toHaveBeenCalledWith('3');
});

const rebate = (activityId: string, more?: Partial<RebateActivity>): RebateActivity => ({ activityId, ...more });

// A package list makes tab 1 the first even when it is empty, as long as no list of single
// products is given. With neither, it is tab 0.
it.each([
  [{}, 0],
  [{ reAvailableCouponActivityVOs: [] }, 1],
  [{ danFanReAvailableCouponActivityVOs: [rebate('1')], reAvailableCouponActivityVOs: [] }, 0],
  [{ reUnavailableCouponActivityVOs: [] }, 1],
  [{ danFanReUnavailableCouponActivityVOs: [rebate('1')], reUnavailableCouponActivityVOs: [] }, 0],
])('rebates of %j begin with tab %i', (lists, tab) => {
  expect(firstTab(lists)).toBe(tab);
});

function openRebates(props: RebateModalProps) {
  const calls = { onSelect: vi.fn(), onSelectDanFan: vi.fn(), checkReCouponActivity: vi.fn(), onHide: vi.fn() };
  // `props` come last, so a test can replace the mocks as well as the empty `onSubmit`.
  show(RebateModal, { ...calls, onSubmit() {}, ...props });
  const tap = (activityId: string) => {
    // The checkbox is not named after its activity, so it is found from the text: two levels up
    // and down again. A change to the nesting of a line breaks this helper.
    const line = screen.getByText(activityId).parentElement?.parentElement?.querySelector('[role=checkbox]');
    fireEvent.click(line as Element);
  };
  // A handler may be called without an activity, which shows up here as `undefined`.
  const taken = (name: keyof typeof calls) => calls[name].mock.calls.map(([activity]) => activity?.activityId);
  return { ...calls, tap, taken };
}

it('lets any single products, but only one package, return coupons', () => {
  const { tap, taken, checkReCouponActivity } = openRebates({
    settleInfo: {
      danFanReAvailableCouponActivityVOs: [
        rebate('1', { selected: true }),
        rebate('2'),
        rebate('3', { readOnly: true }),
      ],
      reAvailableCouponActivityVOs: [rebate('4', { selected: true }), rebate('5')],
    },
  });
  // 1 is given up and 2 is taken, both through the same callback; 3 is read-only and reports
  // nothing.
  for (const id of ['1', '2', '3']) tap(id);
  fireEvent.click(screen.getByRole('tab', { name: '套装返券' }));
  // Tapping 4 reports it, but the props still have it selected. 5 would be a second package, so it
  // goes to `checkReCouponActivity` and not to `onSelect`.
  for (const id of ['4', '5']) tap(id);
  fireEvent.click(screen.getByRole('tab', { name: '单品返券' }));
  expect([taken('onSelectDanFan'), taken('onSelect')]).toEqual([['1', '2'], ['4']]);
  expect(checkReCouponActivity).toHaveBeenCalledOnce();
});

it('tells how the rebates were left', async () => {
  const { onHide } = openRebates({});
  // Found twice because both tabs are drawn at once, each with its own empty list.
  expect(screen.getAllByText('暂无活动')).toHaveLength(2);
  act(pressBack);
  await press('取消');
  await press('确认');
  // The back key and "取消" give 'handleData', while confirming gives an empty string, so the owner
  // can tell them apart.
  expect(onHide.mock.calls).toEqual([['handleData'], ['handleData'], ['']]);
});

it('names a product for three seconds after the last press on its picture', () => {
  vi.useFakeTimers();
  openRebates({
    settleInfo: { danFanReAvailableCouponActivityVOs: [rebate('1', { supportSkuSet: [{ skuId: '7' }] })] },
    largeAppliancesVO: { largeAppliancesSkuVOList: [{ skuId: '7', name: '冰箱' }] },
  });
  const picture = screen.getByRole('button', { name: '冰箱' });
  const isNamed = () => screen.queryByText('商品编码：7') !== null;
  // Looks at 0, 2, 4 and 5 seconds and presses after the first two looks. The first press alone
  // would end at 3 seconds, so a name still there at 4 shows that the second press started the
  // time anew; it ends at 2 + 3 = 5.
  const seen = [0, 2000, 2000, 1000].map((ms, i) => {
    act(() => vi.advanceTimersByTime(ms));
    const before = isNamed();
    if (i < 2) fireEvent.click(picture);
    return before;
  });
  expect(seen).toEqual([false, true, true, false]);
});
