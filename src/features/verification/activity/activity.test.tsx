/*
 * Checks three things: which scanned contents count as an activity coupon, what the scanner does
 * with a result, and that a benefit can't be chosen again while its list is out of date. The last
 * two run against a fresh app with played answers, so requests can be counted and compared.
 */
import { act, renderHook, waitFor } from '@testing-library/react';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { KivDialog } from '#/components/dialog/KivDialog';
import { KivToast } from '#/components/dialog/KivToast';
import type { ScanResult } from '#/features/scan/scanPage';
import { Actions } from '#/shell/Actions';
import type { Equity } from '../coupons/couponRecords';
import { parseActivityCouponScanData } from './activityCouponCode';
import { useBenefits } from './useBenefits';

const K1 = { couponKey: 'K1' };
/**
 * The type can be set to show that it is compared strictly: the number 5 is refused where '5' is
 * taken. An undefined content is dropped by `JSON.stringify`.
 */
const code = (content: unknown, scanType: unknown = '5') => JSON.stringify({ scanType, content });

// `void` matters: Vitest would call a function returned from `beforeEach` as a cleanup, and a spy
// is a function.
beforeEach(() => void vi.spyOn(KivToast, 'showString').mockReturnValue(undefined));

// Both the code and its content may be an object or the JSON text of one. Whatever yields no key
// as a non-empty string gives null instead of throwing.
it.each<[unknown, string | null]>([
  [code(JSON.stringify(K1)), 'K1'],
  [code(K1), 'K1'],
  [{ scanType: '5', content: K1 }, 'K1'],
  [code(K1, 5), null],
  [code(undefined), null],
  [code({ couponKey: '' }), null],
  [code({ couponKey: 1 }), null],
  [code('K1'), null],
  ['K1', null],
  ['null', null],
  [null, null],
])('reads %j as the activity coupon %j', (scanned, couponKey) => {
  expect(parseActivityCouponScanData(scanned)).toBe(couponKey);
});

describe('the scanner of activity coupons', () => {
  const ISSUE = 'app.activityCoupon.issue';
  const typed = (data: string): ScanResult => ({ data, isManualInput: true });

  it.each<[string, ScanResult, string | undefined, boolean]>([
    ['issues a scanned one', { data: code(K1) }, 'K1', true],
    ['issues a typed one as it was typed', typed(code(K1)), code(K1), true],
    ['refuses another code', { data: 'K1' }, undefined, true],
    ['goes on after a blank', typed(' '), undefined, false],
  ])('%s', async (_, result, couponKey, isOver) => {
    const app = freshApp({ answers: { [ISSUE]: { success: true } } });
    const routes = playRouter('HomeView', 'VerifyCoupon', 'CustomerAuth');
    const replace = vi.spyOn(Actions, 'replace');
    const show = vi.spyOn(KivDialog, 'show').mockReset();
    app.dispatch({ type: 'Common/setCurrentCpin', currentCpin: 'su_wan' });
    await app.dispatch({ type: 'VerifyCoupon/toScanActivityCoupon' });
    // The scan page was opened by a replace, so its callback is found in the props of that route.
    const target = replace.mock.lastCall?.[0] as { props: { scanCallback: (result: ScanResult) => void } };
    // The same result arrives twice, yet just one dialog and at most one request may follow.
    target.props.scanCallback(result);
    target.props.scanCallback(result);
    if (isOver) await vi.waitFor(() => expect(show).toHaveBeenCalledTimes(1));
    // A refused code ends the scan with a dialog as well, but sends nothing.
    expect(app.calls.map(({ params }) => params)).toEqual(couponKey ? [{ couponKey, customerPin: 'su_wan' }] : []);
    show.mock.lastCall?.[0].onClose?.();
    // After a blank the scan page must still be open for another try.
    expect(routes.at(-1)).toBe(isOver ? 'VerifyCoupon' : 'ScanPage');
  });
});

it('uses no second unit of a benefit before it is known what became of the first', async () => {
  const equity: Equity = {
    equityKey: 'Q1',
    thirdPartyCouponName: '体验课',
    sendActivityCode: 'H1',
    status: 0,
    availableCount: 2,
    sendCount: 2,
  };
  // While this is set the list can't be loaded. The failed use sets it, so the reload that follows
  // fails too and leaves the list in error.
  let isDown = false;
  const app = freshApp({
    answers: {
      'app.equity.getEquityList': () =>
        isDown ? { success: false } : { success: true, data: { content: [equity, { ...equity }], totalPages: 1 } },
      'app.equity.useEquity': () => {
        isDown = true;
        return { success: false };
      },
    },
  });
  const { result } = renderHook(useBenefits);
  // Two grants may be alike.
  await waitFor(() => expect(result.current.list.records).toHaveLength(2));
  act(() => result.current.toUse(equity));
  await act(() => result.current.use());
  isDown = false;
  // With the list in error, this asks for it again and chooses nothing.
  await act(async () => result.current.toUse(equity));
  expect(result.current.equityItem).toBeUndefined();
  // First load, use, failed reload, and the load that the second choice set off.
  await waitFor(() => expect(app.calls).toHaveLength(4));
  // Tried until the choice is taken, which it isn't as long as the list is in error.
  await waitFor(() => {
    act(() => result.current.toUse(equity));
    expect(result.current.equityItem).toBe(equity);
  });
});
