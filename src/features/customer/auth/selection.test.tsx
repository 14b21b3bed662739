/*
 * Plays through the ways in which a customer comes to be served: chosen from the list, proven by a
 * code on the phone, newly registered, or replaced by the store's account for walk-in customers.
 * Each test starts a fresh app, with canned answers by function id where it needs them, and then
 * dispatches effects or renders a page. Some hold an answer back or open a page midway, because
 * the result depends on what happens during a request. The last cases check how the tenant shapes
 * the request for a code.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { type App, freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { pause, press } from '#/../tests/press';
import { KivToast } from '#/components/dialog/KivToast';
import { Actions, type Router, setActions } from '#/shell/Actions';
import { wait } from '#/shell/clock';
import { EventEmitter, eventNameList } from '#/shell/EventEmitter';
import { Global } from '#/shell/Global';
import { handleQrCodeBusinessType, handleQrCodeType, handleSampleQrCodeType } from './codeTypes';
import type { CustomerPage, CustomerSearch } from './customerRecords';
import { handOver } from './handOver';
import CustomerList from './list/CustomerListView';
import CustomerRegister from './register/CustomerRegisterPage';

const LIST = 'app.authorize.getEffectiveCustomerList';
const STATUS = 'app.authorize.customer.checkStatus';
const APPLY = 'app.mobile.applyCaptcha';
const VERIFY = 'app.mobile.verifyCaptcha';

/**
 * `content` is JSON in a string; its shop id turns up as `shopId: 1001` in the list request
 * compared further down.
 */
const scene = { businessTypeCode: '1', authorizedScene: 4, content: '{"shopId":1001}' };
const phone = { areaCode: '0852', mobile: '61230101' };

/** A navigator without screens. */
function openStack(...open: string[]): readonly string[] {
  // Has just these two methods, so a test that needs another router call has to add it.
  // `deleteRoutes` splices the array in place, which lets a test compare the returned `open` at
  // the end without asking again.
  setActions({
    getCurrentRoutes: () => open.map((routeName) => ({ routeName, params: {} })),
    deleteRoutes: (start, count) => void open.splice(start, count),
  } as Partial<Router> as Router);
  return open;
}

/**
 * The nickname equals the pin, so a test can press a customer by pin. The page count is 2 whatever
 * the pins.
 */
const customersOf = (...pins: string[]): Partial<CustomerPage> => ({
  content: pins.map((customerPin) => ({ customerPin, customerNickNameShow: customerPin })),
  totalPages: 2,
});

describe('the list of customers who have agreed', () => {
  let open: readonly string[];
  beforeEach(() => {
    open = openStack('ProductList', 'CustomerAuth', 'CustomerList');
  });

  it('hands over one customer, whoever is tapped while they are looked up, and takes the code page away', async () => {
    // Does nothing until the status is asked for; then it becomes the resolver of that request,
    // and the test decides when the lookup ends.
    let answer = (_: object) => {};
    const app = freshApp({
      answers: {
        [LIST]: { data: customersOf('su_wan', 'lu_chen') },
        [STATUS]: () =>
          new Promise((done) => {
            answer = done;
          }),
      },
    });
    const callback = vi.fn();
    render(<CustomerList scene={scene} callback={callback} />);
    await press('su_wan');
    // Comes while the lookup of the first customer is still open, and must neither replace nor
    // repeat the hand-over.
    await press('lu_chen');
    answer({ data: { status: true } });
    await vi.waitFor(() => expect(callback.mock.calls).toEqual([['su_wan']]));
    expect(app.getState().Common.currentCpin).toBe('su_wan');
    // The code page is taken out from beneath the list. The list itself stays, since the callback
    // here is a bare mock that closes nothing.
    expect(open).toEqual(['ProductList', 'CustomerList']);
  });

  it('leaves a customer alone who agreed by the code while another was looked up', async () => {
    let answer = (_: object) => {};
    const app = freshApp({
      answers: {
        [LIST]: { data: customersOf('su_wan') },
        [STATUS]: () =>
          new Promise((done) => {
            answer = done;
          }),
        'app.authorize.getBindResultByQrCodeUuid': {
          data: [{ qrCodeUuid: 'code', successFlag: true, customerPin: 'ye_zhiqiu' }],
        },
      },
    });
    const callback = vi.fn();
    render(<CustomerList scene={scene} callback={callback} />);
    // The code page does the same before it asks for a code, so that a result for it is accepted.
    await app.dispatch({ type: 'CustomerAuth/canGetAuthResult' });
    await press('su_wan');
    // The code is answered first and makes ye_zhiqiu the current customer. The lookup of su_wan,
    // answered after that, then has to end without a callback.
    await app.dispatch({ type: 'CustomerAuth/getAuthResult', qrCodeUuid: 'code' });
    answer({ data: { status: true } });
    await pause();
    expect([app.getState().Common.currentCpin, callback.mock.calls]).toEqual(['ye_zhiqiu', []]);
  });

  it('asks for what is chosen and typed, and says what is missing', async () => {
    const app = freshApp({ answers: { [LIST]: { data: { content: [], totalPages: 0 } } } });
    // Keeps the parameters of the list requests alone, in the order in which they were sent.
    const asked = () => app.calls.filter(({ functionId }) => functionId === LIST).map(({ params }) => params);
    render(<CustomerList scene={{ ...scene, authorizedScene: 5 }} />);
    await screen.findByText('暂无已授权顾客');
    await press('日常订金顾客');
    await screen.findByText('暂无日常订金顾客');
    // A second press on the chosen filter takes it off again, hence the scenes '', 1, '' below.
    await press('日常订金顾客');
    await screen.findByText('暂无已授权顾客');
    const box = screen.getByRole('searchbox');
    fireEvent.change(box, { target: { value: '101' } });
    await pause();
    // Typing 101 sends nothing by itself: there are still the three requests for the first view,
    // the filter and its removal. Emptying the box then sends the fourth.
    await vi.waitFor(() => expect(asked().map(({ queryScene }) => queryScene)).toEqual(['', 1, '']));
    fireEvent.change(box, { target: { value: '' } });
    await pause();
    expect(asked()).toHaveLength(4);
    // Filters that aren't set travel as empty strings and aren't left out.
    expect(asked()[0]).toEqual({
      queryScene: '',
      customerPhoneLastThree: '',
      customerPhone: '',
      interfaceVersion: 1,
      page: 0,
      size: 10,
      shopId: 1001,
    });
  });

  it('grows page by page, with each customer once', async () => {
    // Both pages contain b, which has to appear once in the grown list. Pages count from 0, so
    // after the second one the store holds page 1.
    const pages = [customersOf('a', 'b'), customersOf('b', 'c')];
    const app = freshApp({ answers: { [LIST]: ({ page }: CustomerSearch) => ({ data: pages[page] }) } });
    // One page is awaited before the next is asked for, because the second is added to what the
    // first has left in the store.
    for (const page of pages.keys()) {
      const searchParams = { interfaceVersion: 1, page, size: 2 };
      await app.dispatch({ type: 'CustomerAuth/getBundleCustomerList', searchParams });
    }
    const { bundleCustomers, ...list } = app.getState().CustomerAuth;
    expect(bundleCustomers.map(({ customerPin }) => customerPin)).toEqual(['a', 'b', 'c']);
    expect(list).toMatchObject({ loadingState: 0, totalPages: 2, searchParams: { page: 1 } });
  });
});

it('leaves the next customer nothing of the one before', async () => {
  openStack('ProductList', 'CustomerAuth');
  const app = freshApp({ answers: { 'app.store.getDetail': { data: { id: 1001, publicPin: 'walkin_1' } } } });
  app.dispatch({ type: 'Common/updateState', payload: { userInfo: { shopId: 1001 } } });
  // The previous customer leaves a pin, a record and a cart count of 3. After the switch, the
  // store's own account is current and the count is back at 0.
  app.dispatch({ type: 'Common/setCurrentCpin', currentCpin: 'su_wan' });
  app.dispatch({ type: 'Common/setCustomerInfo', customerInfo: { pin: 'su_wan', mobile: '139****0101' } });
  app.dispatch({ type: 'ProductCart/setQueryNum', queryCartNum: 3, cartId: 'cart' });
  // A second press, while the store is still being asked for its account, chooses nobody once more.
  const presses = [1, 2].map(() => app.dispatch({ type: 'CustomerAuth/selectCommonPin' }));
  expect(await Promise.all(presses)).toEqual([true, false]);
  const { Common, ProductCart } = app.getState();
  expect(Common).toMatchObject({ currentCpin: 'walkin_1', isPublicPin: true, customerInfo: {} });
  expect(ProductCart.queryCartNum).toBe(0);
});

it.each(['CommonH5', 'CommonMiniApp', 'DepositDepositList'])(
  'hands %s a customer, and the sale keeps its own',
  async (container) => {
    openStack(container, 'CustomerAuth');
    const app = freshApp();
    const sale = { currentCpin: 'su_wan', isPublicPin: false, publicPin: 'walkin_1' };
    app.dispatch({ type: 'Common/updateState', payload: sale });
    // Both effects answer true, so their caller goes on as usual, yet none of the three fields of
    // the sale may change.
    expect(await app.dispatch({ type: 'CustomerAuth/selectCommonPin' })).toBe(true);
    expect(await app.dispatch({ type: 'CustomerAuth/setPinAndFetchUserInfo', num: 3, pin: 'lu_chen' })).toBe(true);
    expect(app.getState().Common).toMatchObject(sale);
  },
);

it('serves whoever is chosen from the list after a failure, when the code page has gone', async () => {
  // The same container as in a case above, but without the code page in the stack. Here the
  // customer does become the current one.
  openStack('CommonMiniApp', 'SmartComfortHome', 'CustomerList');
  const app = freshApp();
  await handOver('lu_chen');
  expect(app.getState().Common.currentCpin).toBe('lu_chen');
});

it('sells to nobody where the store has no account for walk-in customers', async () => {
  const app = freshApp();
  // No account is set up for this store, so the choice answers false and the current customer
  // stays null.
  expect(await app.dispatch({ type: 'CustomerAuth/selectCommonPin' })).toBe(false);
  expect(app.getState().Common).toMatchObject({ currentCpin: null, isPublicPin: false });
});

it.each([
  [{ data: true }, 'SUCCESS', []],
  [{ success: false, resCode: 'X20602' }, 'NO_ACCOUNT', []],
  [{ success: false, resCode: 'X1', message: '稍后再试' }, 'FAIL', ['稍后再试']],
  [undefined, 'FAIL', ['请求出错，请稍后重试']],
])('a code for a phone that is answered by %j: %s', async (answer, expected, reasons) => {
  const said = vi.spyOn(KivToast, 'showString').mockReturnValue();
  // The cases spy on the same method, so what was said in the one before is dropped first.
  said.mockClear();
  // Used where the table has undefined as its answer. The rejection has to come out as FAIL with a
  // general message, not as an error thrown at the caller.
  const lost = () => Promise.reject(new Error('no connection')) as object;
  const app = freshApp({ answers: { [APPLY]: answer ?? lost } });
  expect(await app.dispatch({ type: 'CustomerAuth/sendPhoneCaptcha', payload: { sceneType: 1, ...phone } })).toBe(
    expected,
  );
  // A phone without an account is reported by the result alone and says nothing; the other
  // failures each say one thing.
  expect(said.mock.calls.map(([text]) => text)).toEqual(reasons);
});

it.each([
  ['the customer', { data: 'ho_ka_yan' }, '', 'ho_ka_yan'],
  ['nobody', { data: '' }, '', null],
  ["a customer who isn't the contract's", { data: 'ho_ka_yan' }, 'su_wan', null],
])('a code that proves %s', async (_, answer, contractPin, expected) => {
  openStack('ProductList', 'CustomerAuth');
  const app = freshApp({ answers: { [VERIFY]: answer } });
  // Ties the sale to the customer of a contract. In the third case, ho_ka_yan is proven by the
  // code but isn't su_wan, so the effect answers null and nobody is served.
  if (contractPin) {
    app.dispatch({ type: 'Common/setSalesScene', salesScene: 'contractSales' });
    app.dispatch({ type: 'Common/setSmartContractInfo', smartContractInfo: { customerInfo: { pin: contractPin } } });
  }
  const payload = { sceneType: 1, ...phone, captcha: '123456' } as const;
  expect(await app.dispatch({ type: 'CustomerAuth/verifyPhoneCaptchaAndAuth', payload })).toBe(expected);
  expect(app.getState().Common.currentCpin).toBe(expected);
});

/** What the customer's phone proves, by the way in which staff ask for it. */
const proofs: Record<string, (app: App) => Promise<unknown>> = {
  'who agrees': (app) => {
    const payload = { sceneType: 1, ...phone, captcha: '123456' } as const;
    return app.dispatch({ type: 'CustomerAuth/verifyPhoneCaptchaAndAuth', payload });
  },
  // Goes through the rendered form, because the page and not the effect waits for staff to return.
  // It resolves after the press, not after the registration, so the test has to wait for the
  // customer itself.
  async 'who is new'() {
    render(<CustomerRegister initMobile={phone.mobile} />);
    fireEvent.change(screen.getByRole('textbox', { name: '请输入短信验证码' }), { target: { value: '123456' } });
    await press(screen.getByRole('checkbox'));
    await press('注册');
  },
};
it.each(Object.keys(proofs))('serves a customer %s once staff are back from a notice', async (way) => {
  const open = playRouter('ProductList', 'CustomerAuth');
  // Opens the notice while the code is being verified, so it is already on top when the pin
  // arrives.
  const verify = () => {
    Actions.push({ routeName: 'MessageCenter' });
    return { data: 'ho_ka_yan' };
  };
  const app = freshApp({ answers: { [VERIFY]: verify } });
  const served = () => app.getState().Common.currentCpin;
  const proof = proofs[way]?.(app);
  await vi.waitFor(() => expect(open.at(-1)).toBe('MessageCenter'));
  // A registration shows its success for 1500 milliseconds before it returns the pin, and 1600
  // outlasts that. With a shorter wait, the check below would pass even if the notice were
  // ignored.
  await wait(way === 'who is new' ? 1600 : 50);
  expect(served()).toBeNull();
  Actions.pop();
  // Announces the change of page by hand after the pop, so that whoever waits for the page to be
  // on top looks again.
  EventEmitter.emit(eventNameList.moved, undefined);
  await vi.waitFor(() => expect(served()).toBe('ho_ka_yan'));
  await proof;
});

it.each([
  [{ data: 'new_0001' }, 'new_0001'],
  [{ data: '' }, null],
  [{ success: false, message: '验证码不正确' }, null],
])('a registration that is answered by %j', async (answer, expected) => {
  // The model loads its effects on demand, and the fake clock doesn't drive an import. Loading
  // them first keeps the times below exact.
  await import('./register/customerRegisterEffects');
  vi.useFakeTimers();
  const app = freshApp({ answers: { [VERIFY]: answer } });
  const submit = app.dispatch({ type: 'CustomerRegister/submitRegister', payload: { ...phone, captcha: '123456' } });
  await vi.advanceTimersByTimeAsync(1400);
  // At 1400, a success is still within its 1500 and the flag is set, while a refusal doesn't wait
  // and has already cleared it. Another 200 leads past the end in every case.
  expect(app.getState().CustomerRegister.registering).toBe(expected !== null);
  await vi.advanceTimersByTimeAsync(200);
  expect([await submit, app.getState().CustomerRegister.registering]).toEqual([expected, false]);
});

it.each([
  ['F0', { businessTypeCode: '1' }, undefined],
  ['T1', { businessTypeCode: '6' }, undefined],
  ['T3', { businessTypeCode: '4', qrcodeType: 2 }, 2],
  ['T4', { businessTypeCode: '1' }, 1],
])('the code of tenant %s is asked for with %j, that of a sample with the type %s', (tenant, expected, ofSample) => {
  freshApp();
  // The handlers take no tenant as a parameter, so it is set on the shared `Global` before they
  // are called.
  Global.identityInfo.currTenant = tenant;
  // The business type comes first, as the second handler works on its result. Starting from '1',
  // T1 gives '6', T3 gives '4' with type 2, and F0 and T4 leave the request as it was.
  expect(handleQrCodeType(handleQrCodeBusinessType({ businessTypeCode: '1' }, 'customerAuth'))).toEqual(expected);
  // A sample has its own rule: T4 adds no type to the request above, yet gives a sample the type
  // 1.
  expect(handleSampleQrCodeType({}).qrcodeType).toBe(ofSample);
});
