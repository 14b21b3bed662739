/*
 * Drives the path from loading a code to serving the customer against a faked gateway, host and
 * clock. A test opens a visit, changes the answer that the gateway gives, lets seconds pass and
 * looks at the store, the callback or the route stack. The loop asks as soon as the code is shown
 * and again after each pause of a second, so the seconds that pass decide which answers it gets to
 * see.
 */
import { renderHook } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { KivToast } from '#/components/dialog/KivToast';
import { type Router, setActions } from '#/shell/Actions';
import type { Consent } from './customerRecords';
import { useCustomerAuth } from './screen/useCustomerAuth';

const CODE = 'app.qrcode.getWxMiniprogramQRCode';
const ANSWER = 'app.authorize.getBindResultByQrCodeUuid';

/**
 * A consent that succeeds unless a test overrides it; the code must match the one shown, or the
 * loop passes it over.
 */
const ofCode = (qrCodeUuid: string, customerPin = 'su_wan'): Consent => ({
  qrCodeUuid,
  successFlag: true,
  customerPin,
});
/**
 * The picture repeats its content in words, so the state tells what was drawn.
 */
const drawn = { KivNativeUtil: { createQRCodeImage: async (content: string) => `drawn ${content}` } };

/**
 * Read anew for each question: assigning it changes the next answer, and a promise put here keeps
 * a question open.
 */
let consents: object;
/**
 * Numbers the codes within one test: the first visit gets code1, the second code2.
 */
let codes: number;
let app: ReturnType<typeof freshApp>;

/**
 * The last name is the page on top. Both route functions work on the array that is returned, so a
 * test sees deleted pages vanish from it and can close a page itself with pop.
 */
function openStack(...names: string[]): readonly string[] {
  const getCurrentRoutes = () => names.map((routeName) => ({ routeName, params: {} }));
  const deleteRoutes = (start: number, count: number) => void names.splice(start, count);
  setActions({ getCurrentRoutes, deleteRoutes } as Partial<Router> as Router);
  return names;
}

beforeEach(() => {
  vi.useFakeTimers();
  consents = { data: [] };
  codes = 0;
  app = freshApp({
    host: drawn,
    answers: {
      [CODE]: () => ({ data: { qrCodeUuid: `code${++codes}`, qrCodeContent: 'scan me' } }),
      [ANSWER]: () => consents,
    },
  });
  openStack('ProductList', 'CustomerAuth');
});
// The run of the loop is kept in a module and outlives the app of a single test. Without this, a
// loop that found nobody could go on asking during the next test.
afterEach(() => app.dispatch({ type: 'CustomerAuth/breakGetAuthResult' }));

/**
 * The async variant lets promises settle between timers, which the loop needs to get from an
 * answer to its next pause.
 */
const pass = (seconds: number) => vi.advanceTimersByTimeAsync(seconds * 1000);
const questions = () => app.calls.filter(({ functionId }) => functionId === ANSWER).length;
const served = () => app.getState().Common.currentCpin;

/**
 * The visit has to begin first, because getQRCode notes the current visit at its start and drops
 * its code if that has changed. Loading a code doesn't wait for the loop, so this returns while
 * the questions go on.
 */
async function visit() {
  const found = vi.fn();
  await app.dispatch({ type: 'CustomerAuth/canGetAuthResult' });
  await app.dispatch({ type: 'CustomerAuth/getQRCode', scene: { qrCodeType: 1 }, callback: found });
  return found;
}

it('serves the customer who agrees, once, however often they do', async () => {
  const found = await visit();
  expect(app.getState().CustomerAuth).toMatchObject({
    qrcode: 'drawn scan me',
    qrCodeUUid: 'code1',
    needReload: false,
  });
  // Neither entry may count: one agrees by another code, the other has the right code but no
  // success.
  consents = { data: [ofCode('another', 'ye_zhiqiu'), { ...ofCode('code1'), successFlag: false }] };
  await pass(3);
  expect(served()).toBeNull();
  consents = { data: [ofCode('another', 'ye_zhiqiu'), ofCode('code1')] };
  await pass(5);
  expect(served()).toBe('su_wan');
  expect(found.mock.calls).toEqual([['su_wan']]);
  // The visit ended with the consent, so five more seconds must bring no further question.
  const asked = questions();
  await pass(5);
  expect(questions()).toBe(asked);
});

it('takes nobody who agrees after the page has closed', async () => {
  let agree = (_: object) => {};
  const found = await visit();
  await pass(1);
  // The question at the second second stays open while the page closes and opens again.
  consents = new Promise<object>((done) => {
    agree = done;
  });
  await pass(1);
  await app.dispatch({ type: 'CustomerAuth/breakGetAuthResult' });
  const next = await visit();
  consents = { data: [] };
  // Two runs hang on this one promise. The old one finds its visit over, the new one looks for
  // code2 and passes over the consent for code1.
  agree({ data: [ofCode('code1')] });
  await pass(3);
  expect(served()).toBeNull();
  consents = { data: [ofCode('code2', 'lu_chen')] };
  await pass(2);
  expect([found.mock.calls, next.mock.calls]).toEqual([[], [['lu_chen']]]);
});

it('lets nobody in while staff work on another page, and finds them afterwards', async () => {
  // The order page on top isn't part of the authorization, so the loop keeps its rhythm but asks
  // nothing until the page is popped.
  const open = openStack('ProductList', 'CustomerAuth', 'MasterOrderDetail') as string[];
  const found = await visit();
  consents = { data: [ofCode('code1')] };
  await pass(3);
  expect([served(), found.mock.calls]).toEqual([null, []]);
  open.pop();
  await pass(1);
  expect(found.mock.calls).toEqual([['su_wan']]);
});

it('shows no code of a visit that is over', async () => {
  await app.dispatch({ type: 'CustomerAuth/canGetAuthResult' });
  const loading = app.dispatch({ type: 'CustomerAuth/getQRCode', scene: { qrCodeType: 1 } });
  await app.dispatch({ type: 'CustomerAuth/breakGetAuthResult' });
  // A second visit is open by the time the code arrives. Checking merely that some visit is open
  // would show the old code here.
  await app.dispatch({ type: 'CustomerAuth/canGetAuthResult' });
  await loading;
  await pass(3);
  expect([app.getState().CustomerAuth.qrcode, questions()]).toEqual(['', 0]);
});

it('offers a new code for one that has run out, and says so once', async () => {
  await visit();
  consents = { success: false, resCode: 'OUT', message: '二维码已过期' };
  const toast = vi.spyOn(KivToast, 'showString');
  // The refusal comes back again and again in this time, but its text equals the last one said, so
  // a single toast appears.
  await pass(10);
  expect(toast.mock.calls.map(([text]) => text)).toEqual(['二维码已过期']);
  toast.mockRestore();
  expect(app.getState().CustomerAuth.needReload).toBe(true);
  // A look at the list of customers leaves the offer.
  app.dispatch({ type: 'CustomerAuth/setCustomerListInit' });
  expect(app.getState().CustomerAuth.needReload).toBe(true);
  consents = { data: [] };
  await visit();
  await pass(2);
  expect(app.getState().CustomerAuth).toMatchObject({ qrCodeUUid: 'code2', needReload: false });
});

it('waits for nobody where the answer holds no code', async () => {
  // With neither picture nor content there is nothing to scan: the code request stays the one
  // call, and the old offer to reload is withdrawn.
  app = freshApp({ answers: { [CODE]: { data: null } } });
  app.dispatch({ type: 'CustomerAuth/updateState', payload: { needReload: true } });
  await visit();
  await pass(2);
  expect([app.getState().CustomerAuth.needReload, app.calls.length]).toEqual([false, 1]);
});

it('leads from whatever lies on the page back to whoever asked', async () => {
  const open = openStack('ProductList', 'CustomerAuth', 'CustomerRegister', 'CommonAgreementPage');
  const asker = vi.fn();
  const page = renderHook(() => useCustomerAuth({ authorizedScene: 4, content: '{}' }, asker));
  consents = { data: [ofCode('code1')] };
  await pass(2);
  // The authorization page and the registration above it are taken out of the stack, while the
  // agreement page stays. Neither page on top kept the loop from asking.
  expect([open, asker.mock.calls]).toEqual([['ProductList', 'CommonAgreementPage'], [['su_wan']]]);
  page.unmount();
  expect(app.getState().CustomerAuth.qrcode).toBe('');
});

it('offers another code where the page stays, and leaves the list above it alone when it goes', async () => {
  const page = renderHook(() => useCustomerAuth({ authorizedScene: 14, content: '{}' }, () => {}));
  consents = { data: [ofCode('code1')] };
  await pass(2);
  expect(app.getState().CustomerAuth.needReload).toBe(true);
  // Unmounting resets the code and the offer but not the customers, which another page may still
  // be showing.
  const bundleCustomers = [{ customerPin: 'lu_chen' }];
  app.dispatch({ type: 'CustomerAuth/updateState', payload: { bundleCustomers } });
  page.unmount();
  expect(app.getState().CustomerAuth).toMatchObject({ qrcode: '', needReload: false, bundleCustomers });
});

// Columns: who asked, the pin of the contract's customer, the stack, and who is served in the end.
// The page right below CustomerAuth decides, so CommonH5 further down does no harm in the second
// row. A contract lets in its own customer alone.
it.each<[string, string, string[], string | null]>([
  ['a page', '', ['ProductDetail', 'CustomerAuth'], 'su_wan'],
  ['a page, with the list on top', '', ['CommonH5', 'ProductDetail', 'CustomerAuth', 'CustomerList'], 'su_wan'],
  ['a mini-app', '', ['ProductDetail', 'CommonMiniApp', 'CustomerAuth'], null],
  ['a web page, with the registration on top', '', ['CommonH5', 'CustomerAuth', 'CustomerRegister'], null],
  ["a contract of the customer's own", 'su_wan', ['ProductDetail', 'CustomerAuth'], 'su_wan'],
  ["somebody else's contract", 'lu_chen', ['ProductDetail', 'CustomerAuth'], null],
])('a consent that was asked for by %s', async (_, contractPin, stack, expected) => {
  openStack(...stack);
  if (contractPin) {
    app.dispatch({ type: 'Common/setSalesScene', salesScene: 'contractSales' });
    app.dispatch({ type: 'Common/setSmartContractInfo', smartContractInfo: { customerInfo: { pin: contractPin } } });
  }
  consents = { data: [ofCode('code1')] };
  await visit();
  await pass(1);
  expect(served()).toBe(expected);
});
