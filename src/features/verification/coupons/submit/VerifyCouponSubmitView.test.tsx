/*
 * Plays the submit page against a faked server and checks what it sends and where it leads. `open`
 * sets up a fresh application, puts customer and platform into the store, renders the page and
 * hands back the routes and the recorded requests. The tests cover the platform where one coupon
 * is chosen, the one where all go together, and a request that fails without an answer.
 */
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { expect, it } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { pause, press } from '#/../tests/press';
import { OverlayHost } from '#/kit/Portal';
import type { CouponItem } from '../couponRecords';
import { platformInfo } from '../platforms';
import VerifyCouponSubmitView from './VerifyCouponSubmitView';

const VERIFY = 'app.groupon.verifyCoupon';

const coupon = (couponId: string): CouponItem => ({
  couponId,
  couponName: `券 ${couponId}`,
  effectiveEndTime: '2026.12.31',
  encryptedCode: `code-${couponId}`,
  activityKey: 'a',
  channelSkuId: 's',
  channelSkuName: 'n',
});
/**
 * The part of a coupon that belongs in the request; id, name and validity stay behind.
 */
const sent = (couponId: string) => ({
  encryptedCode: `code-${couponId}`,
  activityKey: 'a',
  channelSkuId: 's',
  channelSkuName: 'n',
});

/** A code of a platform with three coupons; the record on hand may be that of another customer. */
async function open(channelId: string, answer: object | (() => never), pin = 'su_wan') {
  const app = freshApp({ answers: { [VERIFY]: answer, 'app.invoice.getEmailList': { data: [] } } });
  const routes = playRouter('VerifyCoupon', 'VerifyCouponSubmit');
  app.dispatch({ type: 'Common/setCurrentCpin', currentCpin: 'su_wan' });
  // With a `pin` other than the current one, the store holds another customer's record, whose
  // phone number mustn't be used.
  app.dispatch({ type: 'Common/setCustomerInfo', customerInfo: { pin, mobile: '139****0101' } });
  const currentPlatformInfo = platformInfo()[channelId] ?? {};
  app.dispatch({ type: 'VerifyCoupon/setCurrentPlatformInfo', currentPlatformInfo });
  const enableCouponList = ['1', '2', '3'].map(coupon);
  render(<VerifyCouponSubmitView verifyCouponInfo={{ verifyToken: 't', enableCouponList }} />);
  render(<OverlayHost />);
  await pause();
  // Filters at each call, so requests made after `open` are included and the one for the email
  // list is left out.
  const requests = () => app.calls.filter(({ functionId }) => functionId === VERIFY).map(({ params }) => params);
  return { routes, requests };
}

it('verifies the chosen coupon with an invoice, or all of them without one', async () => {
  const first = await open('20', { data: {} });
  // The first coupon is chosen from the start, so only picking another proves that the choice
  // reaches the request.
  fireEvent.click(screen.getByRole('radio', { name: /券 3/ }));
  await pause();
  await press('确认核销');
  expect(first.requests()).toEqual([
    {
      channelId: '20',
      customerPin: 'su_wan',
      customerPhone: '139****0101',
      verifyToken: 't',
      coupons: [sent('3')],
      invoiceInfoDTO: { invoiceType: '23', invoiceTitle: '个人' },
    },
  ]);
  expect(first.routes.at(-1)).toBe('VerifyCouponSubmitResult');
  // Without this the radios of the first page would still be on the screen, and the check below
  // that there are none would fail.
  cleanup();

  const second = await open('30', { data: {} });
  expect(screen.queryByRole('radio')).toBeNull();
  await press('确认核销');
  expect(second.requests()).toMatchObject([{ coupons: ['1', '2', '3'].map(sent), invoiceInfoDTO: null }]);
});

it("never sends another customer's phone number, and says when no answer came", async () => {
  const { requests, routes } = await open(
    '30',
    () => {
      throw new Error('The connection is gone');
    },
    'lu_chen',
  );
  await press('确认核销');
  expect(requests()[0]).not.toHaveProperty('customerPhone');
  // Lets pending updates finish, so that the message is rendered before it is looked for.
  await act(async () => {});
  expect(screen.getByRole('alert').textContent).toBe('未收到结果，请到记录中核对');
  expect(routes.at(-1)).toBe('VerifyCouponSubmit');
});
