/*
 * Checks how the code for an order is fetched, drawn and stored, when the caller's button is
 * freed, and which drone and coupon rules a tenant gets. The gateway's answers come from a table,
 * and fakes stand in for the router and the host's drawing. Pushing onto `pages` while an answer
 * or a picture is pending plays a change of page.
 */
import { beforeEach, expect, it, test, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { KivToast } from '#/components/dialog/KivToast';
import { KivNativeUtil } from '#/host/KivNativeUtil';
import { type Router, setActions } from '#/shell/Actions';
import { Global } from '#/shell/Global';
import { getCouponTextConfigByTenant, isDroneRegulationEnabledByTenant } from './droneRegulation';

const CODE = 'app.qrcode.getWxMiniprogramQRCode';
const payload = { businessTypeCode: '2', content: JSON.stringify({ ssType: 5 }) };
let pages = ['OrderCheckout'];
/**
 * Reads `pages` at each call, so a page pushed halfway through a test is seen at once.
 */
const router = { getCurrentRoutes: () => pages.map((routeName) => ({ routeName, params: {} })), push: vi.fn() };
const draw = vi.fn<typeof KivNativeUtil.createQRCodeImage>();
beforeEach(() => {
  pages = ['OrderCheckout'];
  setActions(router as Partial<Router> as Router);
  vi.spyOn(KivNativeUtil, 'createQRCodeImage').mockImplementation(draw);
  // The picture repeats its content, which proves what was handed to the host. Set anew for each
  // test, since some cases replace it.
  draw.mockImplementation(async ({ content }) => `drawn ${content}`);
});

// Each row ends with the picture and the parameters expected. F0 answers with both fields and the
// content wins, so the host draws; an image alone becomes a data address. The payload's business
// type 2 stays for F0, but turns into 7 for T1 and 5 for T3.
test.each([
  ['F0', { qrCodeContent: 'x', base64Image: 'y' }, 'drawn x', { businessTypeCode: '2' }],
  ['T1', { base64Image: 'y' }, 'data:image/png;base64,y', { businessTypeCode: '7' }],
  ['T3', { base64Image: 'y' }, 'data:image/png;base64,y', { businessTypeCode: '5', qrcodeType: 2 }],
])("the customer's code: tenant %s, %j", async (tenant, data, picture, asked) => {
  const { dispatch, calls, getState } = freshApp({ answers: { [CODE]: { data } } });
  Global.identityInfo.currTenant = tenant;
  const finishCallback = vi.fn();
  await dispatch({ type: 'CustomersFilInOrders/createProvisionalMiniQrcode', payload, finishCallback });
  expect(getState().CustomersFilInOrders.miniQrcode).toBe(picture);
  expect(calls[0]?.params).toEqual({ content: payload.content, ...asked });
  // The order exists: another press would create a second one.
  expect(finishCallback).not.toHaveBeenCalled();
});

// The last value tells whether a toast is due: a failure is said, but a code that comes after the
// page has changed is dropped in silence.
it.each<[string, object, () => void, boolean]>([
  ['is refused', { success: false, message: '繁忙' }, () => {}, true],
  ['comes too late', { data: { base64Image: 'y' } }, () => void pages.push('OrderList'), false],
  [
    'is drawn too late',
    { data: { qrCodeContent: 'x' } },
    () =>
      draw.mockImplementation(async () => {
        // Here the gateway has already answered, so this case needs the page to be checked after
        // the drawing.
        pages.push('OrderList');
        return 'drawn';
      }),
    false,
  ],
  ['can not be drawn', { data: { qrCodeContent: 'x' } }, () => draw.mockRejectedValue(1), true],
])('frees the page when the code %s', async (_, answer, meanwhile, isSaid) => {
  const toasts = vi.spyOn(KivToast, 'showString').mockReturnValue();
  const { dispatch, getState } = freshApp({
    answers: {
      // A function, so that the page can change while the request is under way.
      [CODE]: () => {
        meanwhile();
        return answer;
      },
    },
  });
  const finishCallback = vi.fn();
  await dispatch({ type: 'CustomersFilInOrders/createProvisionalMiniQrcode', payload, finishCallback });
  // No picture is stored, and the button is freed exactly once.
  expect([getState().CustomersFilInOrders.miniQrcode, finishCallback.mock.calls.length]).toEqual(['', 1]);
  expect(toasts).toHaveBeenCalledTimes(isSaid ? 1 : 0);
});

// T4 stands in neither table and gets both defaults; T1 is regulated, yet has the default coupon
// text.
test.each([
  ['F0', true, 'starCoupon'],
  ['T1', true, 'starCoupon'],
  ['T3', true, 'tovrinCoupon'],
  ['T4', false, 'starCoupon'],
])('rules of tenant %s', (tenant, isRegulated, coupon) => {
  freshApp();
  Global.identityInfo.currTenant = tenant;
  expect([isDroneRegulationEnabledByTenant(), getCouponTextConfigByTenant()]).toEqual([isRegulated, coupon]);
});
