/*
 * Tests the checkout popups through OrderCheckoutModals, the way the page mounts them, along with
 * the coupon sums and the shared popup height. Most tests go through `open`, which renders the
 * modals hidden, shows the given slots and adds the overlay host. The popups change no records
 * themselves, so the tests judge them by the calls they make and the text they show.
 */
import { fireEvent, render, renderHook, screen } from '@testing-library/react';
import { BackHandler, StyleSheet } from 'react-native';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { type App, freshApp } from '#/../tests/freshApp';
import { press } from '#/../tests/press';
import { sizeWindow } from '#/../tests/windowSize';
import { pressBack } from '#/../web/backKey';
import { OverlayHost } from '#/kit/Portal';
import { Global } from '#/shell/Global';
import { SwipeBackContext, type SwipeHandler } from '#/shell/useSwipeBack';
import type { Coupon } from '../../benefitRecords';
import { OrderCheckoutModals } from '../OrderCheckoutModals';
import { usePopupStyles } from '../styleSheet';
import { sumChosen } from './couponSums';

let app: App;
// One test below switches the tenant, so it is set back before each.
beforeEach(() => {
  app = freshApp();
  Global.identityInfo.currTenant = 'F0';
});

// 500 of 800 is 0.625 of the window's height.
it('tall popups take the same share of a tablet as of a phone', () => {
  sizeWindow({ width: 1024, height: 800 });
  const { result } = renderHook(usePopupStyles);
  expect(StyleSheet.flatten(result.current.actions).height).toBe(500);
});

/**
 * The styles are left out because `open` takes them from the store.
 */
type Slots = Omit<Parameters<typeof OrderCheckoutModals>[0], 'commonModelStyles'>;

/** Brings popups up as the checkout does: hidden at first. */
function open(slots: Slots) {
  // The first render has no slots, so the popups go from hidden to shown as they do on the page.
  // The returned function can swap the slots later.
  const { commonModelStyles } = app.getState();
  const { rerender } = render(<OrderCheckoutModals commonModelStyles={commonModelStyles} />);
  const show = (next: Slots) => rerender(<OrderCheckoutModals commonModelStyles={commonModelStyles} {...next} />);
  show(slots);
  render(<OverlayHost />);
  return show;
}
/**
 * A function rather than a value, so that each use finds the boxes now on the screen.
 */
const boxes = () => screen.getAllByRole('checkbox');
const press1 = (at: number) => press(boxes()[at] as HTMLElement);

describe('popups', () => {
  it('closes with the back key, without saving, and keeps the page below', () => {
    // This listener stands for the page. It would take the back press by returning true, but React
    // Native asks the latest listener first, and the popup's comes later.
    const leave = vi.fn(() => true);
    const page = BackHandler.addEventListener('hardwareBackPress', leave);
    const [onHide, onSubmit] = [vi.fn(), vi.fn()];
    open({ couponModal: { visible: true, onHide, onSubmit } });
    pressBack();
    // Removed before the checks, so that a failing one can't leave the listener behind for other
    // tests.
    page.remove();
    expect([onHide.mock.calls.length, onSubmit.mock.calls.length, leave.mock.calls.length]).toEqual([1, 0, 0]);
  });

  it('closes with a swipe from the edge, too, and stays where nothing may be left', () => {
    // Stands in for the real registration and keeps each handler, so that the test can swipe by
    // calling them.
    const handlers: SwipeHandler[] = [];
    const register = (handler: SwipeHandler) => {
      handlers.push(handler);
      return () => {};
    };
    const onHide = vi.fn();
    const slots = { tradeInModal: { visible: true, onHide }, noGoodsAllModal: { visible: true } };
    // Both renders share this tree, so the rerender updates the mounted modals instead of building
    // new ones.
    const modals = (shown: Slots) => (
      <SwipeBackContext value={register}>
        <OrderCheckoutModals commonModelStyles={app.getState().commonModelStyles} {...shown} />
      </SwipeBackContext>
    );
    render(modals({})).rerender(modals(slots));
    // `filter` calls each handler once and keeps those that took the swipe. Both popups take it,
    // though only the trade-in one has an `onHide` to call. The other just stops the swipe from
    // leaving the page.
    expect(handlers.filter((swipe) => swipe())).toHaveLength(2);
    expect(onHide).toHaveBeenCalledOnce();
  });

  it('saves once when confirm is pressed twice', async () => {
    const onSubmit = vi.fn();
    // Nothing here reacts to the submit, so `visible` stays true and the second press has to be
    // dropped by the popups' own code.
    open({ tradeInModal: { visible: true, onSubmit } });
    await press('确认');
    await press('确认');
    expect(onSubmit).toHaveBeenCalledTimes(1);
  });

  it('puts the later popup over the earlier one', () => {
    // The slots are given in the opposite order to the titles expected, which shows that the order
    // of the keys doesn't decide the stacking.
    open({ thirdPayModal: { visible: true }, couponModal: { visible: true } });
    // `hidden` also finds headings that are kept from assistive technology, as a covered popup's
    // may be.
    const titles = screen.getAllByRole('heading', { hidden: true }).map(({ textContent }) => textContent);
    expect(titles).toEqual(['优惠券', '三方支付']);
  });
});

describe('coupons', () => {
  const coupon = (id: string, more: Partial<Coupon>): Coupon => ({ id, limitStr: `券${id}`, quota: 100, ...more });

  // Plain addition would make 2.01 + 0.01 into 2.0199999999999996. The second case also has a
  // discount given as text. In the third, only the coupon labelled '700-1' counts as prepaid, so 4
  // is summed and the other's 3 is left out.
  it.each([
    ['in decimals', [{ discount: 2.01 }, { discount: 0.01 }], { count: 2, total: 2.02, prepaid: 0 }],
    [
      'with what is prepaid apart',
      [{ discount: 0, depositDiscount: 50, multiLabel: 'A,YUCUN' }, { discount: '20' }],
      { count: 2, total: 20, prepaid: 50 },
    ],
    [
      'without the prepaid part of others',
      [
        { discount: 5, depositDiscount: 3 },
        { discount: 5, depositDiscount: 4, businessLabel: '700-1' },
      ],
      { count: 2, total: 10, prepaid: 4 },
    ],
  ])('sums the chosen ones %s', (_, chosen, sums) => {
    const coupons = chosen.map((one, at) => coupon(String(at), { ...one, selected: true }));
    // The extra coupon of 99 isn't chosen, so it must change neither the count nor the total.
    expect(sumChosen([...coupons, coupon('x', { discount: 99 })])).toEqual(sums);
  });

  it('are chosen unless they are fixed, and show their details one at a time', async () => {
    const onSelect = vi.fn();
    const availableCouponVOs = [
      coupon('1', { discount: 10, depositDiscount: 4, multiLabel: 'YUCUN', selected: true }),
      coupon('2', { businessLabel: '240', discountInfos: [{ discount: 0.57 }], readOnly: true }),
    ];
    // Marked as chosen but unavailable: its 700 must stay out of the summary line, which tells of
    // one coupon and ¥10.
    const unavailableCouponVOs = [coupon('3', { discount: 700, selected: true })];
    open({ couponModal: { visible: true, coupon: { availableCouponVOs, unavailableCouponVOs }, onSelect } });
    expect(screen.getByText(/^已选/).textContent).toBe('已选 1 张，共优惠¥10，¥4由预存抵扣');
    // The rate 0.57 is shown times ten, as Chinese discounts are told: 5.7 means paying 57%.
    expect(screen.getByText('5.7')).toBeTruthy();
    // The second coupon is read-only, so only the press on the first one is reported.
    await press1(1);
    await press1(0);
    expect(onSelect.mock.calls).toEqual([[availableCouponVOs[0]]]);

    const toggles = screen.getAllByText('优惠明细');
    const details = () => screen.queryAllByText(/^券编号/).map(({ textContent }) => textContent);
    // Each step builds on the one before: opening the second closes the first, and pressing the
    // second again closes it too.
    for (const [at, shown] of [
      [0, ['券编号：1']],
      [1, ['券编号：2']],
      [1, []],
    ] as const) {
      fireEvent.click(toggles[at] as HTMLElement);
      expect(details()).toEqual(shown);
    }
  });
});

it('deposits are told in the words of Hong Kong there, and a fixed one stays as it is', async () => {
  Global.identityInfo.currTenant = 'T4';
  const onSelect = vi.fn();
  const availableDailyDepositVos = [
    { depositNum: 'D1', availableAmount: 0, readOnly: true },
    { depositNum: 'D2', availableAmount: 20.5 },
  ];
  open({ dailyDepositModal: { visible: true, dailyDeposit: { availableDailyDepositVos }, onSelect } });
  expect(screen.getByRole('heading').textContent).toBe('订金');
  expect(screen.getByText('订金抵扣：0.00')).toBeTruthy();
  expect(boxes()[0]?.textContent).toContain('HK$0.00');
  // The fixed deposit reports nothing, and two presses in a row on the other make one call.
  await press1(0);
  await press1(1);
  await press1(1);
  expect(onSelect.mock.calls).toEqual([[availableDailyDepositVos[1]]]);
});

describe('the store discount', () => {
  // Each row holds the typed text, what is sent, what is left in the field and the refusal, if one
  // is shown. An empty field is sent as '0'. An amount over the limit is cleared, while a
  // malformed one stays to be corrected.
  it.each([
    ['', ['0'], ''],
    ['0012', ['0012'], '0012'],
    ['2.02', ['2.02'], '2.02'],
    ['2.03', [], '', '立减金额超过订单金额，请重新输入'],
    ...['12.345', '.5', '12.', '-3', '1,5', '1 '].map((text): [string, string[], string, string] => [
      text,
      [],
      text,
      '金额格式不正确，请重新输入',
    ]),
  ])('"%s" is sent as %j', async (typed, sent, left, refusal?: string) => {
    const [onSubmit, onHide] = [vi.fn(), vi.fn()];
    // For '0012' the limit is 12, so that case also shows that an amount equal to the limit passes
    // and that its zeros are kept.
    open({ dropPriceModal: { visible: true, dropPrice: 1, maxPrice: typed === '0012' ? 12 : 2.02, onSubmit, onHide } });
    const field = screen.getByRole<HTMLInputElement>('textbox');
    expect(field.value).toBe('1');
    fireEvent.change(field, { target: { value: typed } });
    await press('确认');
    expect(onSubmit.mock.calls.flat()).toEqual(sent);
    // The popup closes only if something was sent; a refusal keeps it open.
    expect(onHide).toHaveBeenCalledTimes(sent.length);
    expect([field.value, screen.queryByRole('alert')?.textContent]).toEqual([left, refusal]);
  });
});
