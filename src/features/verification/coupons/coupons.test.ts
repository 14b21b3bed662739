/*
 * Tests the coupon flow from the scanner to the closing of the submit page, and the conversion
 * between an invoice and its form. The app runs against played answers and a played router, so the
 * tests compare requests, routes and toasts. The scanner tests hold each lookup back until told,
 * which lets them act while a request is still under way.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { emit } from '#/../web/host/events';
import { KivToast } from '#/components/dialog/KivToast';
import type { ScanResult } from '#/features/scan/scanPage';
import { VexaNativeToast } from '#/kit/VexaNativeToast';
import { Actions } from '#/shell/Actions';
import { Global } from '#/shell/Global';
import { faultOf, formOf, invoiceOf } from './invoice/invoiceForm';
import { platformInfo } from './platforms';

const restartScan = vi.fn();
const LOOKUP = 'app.groupon.getVerifyCouponInfo';

/**
 * Collects the toasts of one test. The array is replaced before each, so texts don't leak from one
 * test into the next.
 */
let said: string[];
beforeEach(() => {
  said = [];
  vi.spyOn(KivToast, 'showString').mockImplementation((text) => void said.push(text));
});

describe('the scanner', () => {
  /** What the customer holds out is read by `scan`; the platform answers when told. */
  async function open(success = true) {
    // Each lookup queues a function that answers it, so a test can scan again, leave or reopen
    // before the platform replies.
    const answers: Array<() => void> = [];
    const app = freshApp({
      answers: { [LOOKUP]: () => new Promise((resolve) => answers.push(() => resolve({ success, data: {} }))) },
    });
    const routes = playRouter('HomeView', 'VerifyCoupon', 'CustomerAuth');
    const replace = vi.spyOn(Actions, 'replace');
    app.dispatch({ type: 'Common/setCurrentCpin', currentCpin: 'su_wan' });
    const currentPlatformInfo = Object.values(platformInfo())[0];
    if (!currentPlatformInfo) throw new Error('There is no platform');
    // The scanner's callback is fished out of the latest route replacement, so a test calls it
    // just as the scan page would.
    const openScanner = async () => {
      await app.dispatch({ type: 'VerifyCoupon/toScan', currentPlatformInfo });
      const target = replace.mock.lastCall?.[0].props as { scanCallback: (result: ScanResult) => void };
      return target.scanCallback;
    };
    // Waits until a lookup is pending, answers the oldest one, then leaves 20 ms for the code
    // behind it to move on.
    const answer = async () => {
      await vi.waitFor(() => expect(answers.length).toBeGreaterThan(0));
      answers.shift()?.();
      await new Promise((resolve) => setTimeout(resolve, 20));
    };
    return { ...app, routes, openScanner, answer, asked: () => app.calls.map(({ params }) => params) };
  }
  const customer = { channelId: '20', customerPin: 'su_wan' };

  // The same characters are judged by their origin: a scanned 12a4 is sent as qrCode, a typed 1234
  // as originalCode, while a typed 12a4 is stopped with a toast and sends nothing.
  it.each<[ScanResult, object | undefined]>([
    [{ data: '12a4' }, { ...customer, qrCode: '12a4' }],
    [
      { data: '1234', isManualInput: true },
      { ...customer, originalCode: '1234' },
    ],
    [{ data: '12a4', isManualInput: true }, undefined],
  ])('asks for %j', async (result, params) => {
    const { openScanner, asked } = await open();
    (await openScanner())(result);
    if (params) await vi.waitFor(() => expect(asked()).toEqual([params]));
    else expect([asked(), said]).toEqual([[], ['券码只能是数字，请重新输入']]);
  });

  it('reads one code at a time, and the next after a failure', async () => {
    // The lookup is set to fail, so the scanner stays. The second reading of a comes before the
    // answer and is dropped, which leaves one request; b comes after it and makes the second.
    const { openScanner, answer, asked, routes } = await open(false);
    const scan = await openScanner();
    scan({ data: 'a' });
    scan({ data: 'a' });
    await answer();
    expect([asked().length, routes.at(-1)]).toEqual([1, 'ScanPage']);
    scan({ data: 'b' });
    await vi.waitFor(() => expect(asked().length).toBe(2));
  });

  it('goes on reading on a terminal after a code that was refused, also the same one', async () => {
    const { dispatch, calls } = freshApp({
      host: { KivNativeUtil: { openScanPage: async () => {}, restartScan } },
      answers: { [LOOKUP]: { success: false, message: '券码无效' } },
    });
    vi.spyOn(VexaNativeToast, 'show').mockReturnValue();
    Global.isPosDevice = true;
    playRouter('HomeView', 'VerifyCoupon');
    const [currentPlatformInfo] = Object.values(platformInfo());
    if (currentPlatformInfo) await dispatch({ type: 'VerifyCoupon/toScan', currentPlatformInfo });
    // Three readings restart the scan three times but make two requests: the repeated code is
    // looked up again, the blank one is not.
    for (const [nth, data] of ['a', 'a', ' '].entries()) {
      emit('onReceiveScanMessage', { type: 'scanData', result: { data } });
      await vi.waitFor(() => expect(restartScan).toHaveBeenCalledTimes(nth + 1));
    }
    expect(calls).toHaveLength(2);
  });

  // First the scanner is left before its answer, and the routes must stay as they are. Then a
  // second scanner opens while the first still waits: the first answer must not move the page, and
  // the one to the second scanner leads to the submit page.
  it('gives way to the coupons it has found, unless it was left', async () => {
    const { openScanner, answer, routes } = await open();
    (await openScanner())({ data: 'a' });
    Actions.pop();
    await answer();
    expect(routes).toEqual(['HomeView', 'VerifyCoupon']);
    Actions.push({ routeName: 'VerifyCouponList' });
    const scan = await openScanner();
    scan({ data: 'a' });
    // The answer belongs to the scanner before.
    const next = await openScanner();
    await answer();
    expect(routes.at(-1)).toBe('ScanPage');
    next({ data: 'b' });
    await answer();
    expect(routes.at(-1)).toBe('VerifyCouponSubmit');
  });
});

it('closes the page of coupons that were verified below a notice, and leaves the notice open', async () => {
  const routes = playRouter('HomeView', 'VerifyCoupon', 'VerifyCouponSubmit');
  const { dispatch } = freshApp({
    answers: {
      'app.groupon.verifyCoupon'() {
        // The notice opens while the request is running, so the submit page is no longer on top
        // when the answer arrives and has to be taken out from beneath it.
        Actions.push({ routeName: 'OtherMessageDeyail' });
        return { data: {} };
      },
    },
  });
  await dispatch({ type: 'VerifyCoupon/verifyCoupon', params: { coupons: [] } as never });
  expect([routes, said]).toEqual([['HomeView', 'VerifyCoupon', 'OtherMessageDeyail'], ['核销成功']]);
});

describe('the invoice', () => {
  beforeEach(() => void freshApp());
  const person = { invoiceType: '23', invoiceTitle: '个人' };
  const company = { invoiceType: '23', invoiceTitle: '青禾家居', taxNo: '91330106MA2B1C3D4E' };
  const qualification = { company: '清风装饰', taxNo: '91330109MA2TEST0X1' };
  const contact = { customerPhone: '139****0101', customerEmail: 'su@selvo.example' };

  // Invoice to form and back must lose nothing. For type 24 the title and tax number come from the
  // qualification, not from the invoice, hence the different expectation.
  it.each([
    ['a person', person, person],
    ['a company', company, company],
    [
      'a special one',
      { ...company, invoiceType: '24' },
      { invoiceType: '24', invoiceTitle: qualification.company, taxNo: qualification.taxNo },
    ],
  ])('comes back as it was for %s', (_, invoice, expected) => {
    const form = formOf({ ...invoice, ...contact });
    expect(faultOf(form, contact.customerPhone)).toBeUndefined();
    expect(invoiceOf(form, qualification)).toEqual({ ...expected, ...contact });
  });

  // The first row lacks an email as well, yet the phone that differs from the customer's is the
  // fault reported. A tax number of one space counts as missing, not as a person's invoice.
  it.each([
    [{ ...person, customerPhone: '139****0102' }, 'enterCorrectRecipientInfo'],
    [{ ...person, ...contact, customerEmail: 'su' }, 'correctEmailRequired'],
    [{ ...company, ...contact, taxNo: ' ' }, 'enterCorrectCompanyInformation'],
    [{ invoiceType: '24', customerPhone: contact.customerPhone }, 'enterInvoiceEmail'],
  ])('is refused for %j', (invoice, fault) => {
    expect(faultOf(formOf(invoice), contact.customerPhone)).toBe(fault);
  });
});
