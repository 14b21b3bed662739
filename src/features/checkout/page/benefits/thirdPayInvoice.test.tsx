/*
 * Checks what a payment offer or a trade-in subsidy does to the invoice and the remark of a
 * checkout, and what is sent for it. Every test builds its own app with answers keyed by function
 * id and mounts `useThirdPay` or `useBenefits` as a hook. Offers get into the `orderCheck` state
 * by dispatch or with a settlement, and all tests but the first then call a confirm handler.
 * Results are read from the state, from the recorded `calls` or from the dialog. Answers given as
 * functions can differ from call to call, which lets a test stage a failure or a series of
 * settlements.
 */
import { act, render, renderHook, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { press } from '#/../tests/press';
import { OverlayHost } from '#/kit/Portal';
import { oneAtATime } from '#/shell/useAlone';
import type { CheckoutScreen } from '../useCheckoutScreen';
import { useChoices } from '../useChoices';
import { useBenefits } from './useBenefits';
import { useThirdPay } from './useThirdPay';

/**
 * Shared by the two cases that end with the same invoice: the refused one and the one that allows
 * `1`.
 */
const ordinary = { invoiceType: 0, invoiceTitle: 0 };

/**
 * `alone` is created once for all the tests, so whatever it keeps carries over from one to the
 * next; a test should let its actions finish.
 */
const page = {
  alone: oneAtATime(),
  request: () => ({ settleType: 0, userPin: 'anna' }),
  settleType: 0,
} as unknown as CheckoutScreen;

// The settlement arrives with an activity already chosen, but says nothing of what it demands. The
// hook has to submit that choice again by itself to find out, and to do so once.
it('learns once what an activity demands that the order had before this page', async () => {
  const activity = { activityCode: 'A', selected: true, ladderList: [{ id: 1, selected: true }] };
  const settlement = { settleId: 'S1', thirdPayDiscount: 60, thirdPayInfoVo: { availableActivityVoList: [activity] } };
  // Turns true with the submission, so the settlement can be had before it and fails after it.
  let isDown = false;
  const config = { items: [{ itemCode: 'invoiceRemark', itemValue: '分期' }] };
  const { dispatch, calls, getState } = freshApp({
    answers: {
      'app.cart.settle.tppAct.submit': () => {
        isDown = true;
        return { data: { thirdPayDiscount: 60, placeOrderConfigs: [config] } };
      },
      'app.cart.settle.getOrderCheck': () => (isDown ? { success: false, message: '繁忙' } : { data: settlement }),
      'app.cart.address.queryAddress': { data: {} },
    },
  });
  dispatch({ type: 'Common/updateState', payload: { currentCpin: 'anna', customerInfo: { pin: 'anna' } } });
  // Spies on `choose` and still passes each call to the real one, so the choice reaches the state
  // of `useChoices`. The implementation is set at each render, to go with the current function.
  const choose = vi.fn();
  renderHook(() => {
    const chosen = useChoices();
    choose.mockImplementation(chosen.choose);
    return useThirdPay(page, { ...chosen, choose }, page.request, vi.fn());
  });
  // Brings in the first settlement. Everything after it must come from the mounted hook, as no
  // handler is called here.
  await act(async () => dispatch({ type: 'orderCheck/getOrderCheck', params: page.request() }));
  // The new settlement can't be had: the page knows all the same.
  await vi.waitFor(() => expect(choose).toHaveBeenCalledExactlyOnceWith({ thirdPayConfigs: config }));
  // The item `invoiceRemark` of what was learnt becomes the remark of the order, although the new
  // settlement has failed.
  await vi.waitFor(() => expect(getState().orderCheck.remarks).toBe('分期'));
  const submitted = calls.filter(({ functionId }) => functionId === 'app.cart.settle.tppAct.submit');
  // Arrays given to `toMatchObject` must agree in length too, so this also proves that there was a
  // single submission.
  expect(submitted.map(({ params }) => params)).toMatchObject([
    { activityList: [{ activityCode: 'A', ladderList: [{ id: 1 }] }] },
  ]);
  // Nobody has said yet that the customer is an adult.
  expect(submitted[0]?.params).not.toHaveProperty('skipVertification');
});

// The columns are the codes allowed, the answer on the qualification, the invoice expected and
// whether staff are told. `3` stands for special invoices: without a qualification it is refused,
// with one the invoice turns to type 1. With `3,2` and no qualification the second code is still
// open, so the invoice gets title 1 and no dialog comes up.
it.each([
  ['3', null, ordinary, true],
  ['3', { taxNo: '9133' }, { invoiceType: 1, invoiceTitle: null }, false],
  ['3,2', null, { invoiceType: 0, invoiceTitle: 1 }, false],
  ['1', null, ordinary, false],
])('an activity that allows the invoices %s to a customer with the qualification %j', async (...given) => {
  const [itemValue, company, invoice, isRefused] = given;
  const settlement = { settleId: 'S1', thirdPayDiscount: 60, totalPayPrice: 100 };
  const { dispatch, getState } = freshApp({
    answers: {
      'app.cart.settle.tppAct.submit': {
        data: { thirdPayDiscount: 60, placeOrderConfigs: [{ items: [{ itemCode: 'invoiceType', itemValue }] }] },
      },
      'app.cart.settle.getOrderCheck': { data: settlement },
      'app.cart.settle.queryDeliveryInfo': { data: {} },
      'app.invoice.getQualification': { data: company },
    },
  });
  dispatch({ type: 'Common/updateState', payload: { currentCpin: 'anna', customerInfo: { pin: 'anna' } } });
  // The hook renders no elements of its own, so the dialog can only appear in this host.
  render(<OverlayHost />);
  const hide = vi.fn();
  const { result } = renderHook(() => useThirdPay(page, { choices: {}, choose: vi.fn() } as never, page.request, hide));
  const thirdPayInfoVo = { availableMainActivityVoList: [{ mainActivityCode: 'M' }] };
  dispatch({ type: 'orderCheck/setThirdPayInfoVo', thirdPayInfoVo });
  await result.current.onSureThirdPayNew();
  await vi.waitFor(() => expect(getState().orderCheck.invoiceInfo).toMatchObject(invoice));
  // The popup closes in the refused case as well; the dialog comes up apart from it.
  expect(hide).toHaveBeenCalledOnce();
  const question = '所选支付优惠只能开增值税专用发票，请顾客先开通资质，或更换支付优惠';
  if (isRefused) {
    await screen.findByText(question);
    await press('确定');
  }
  // Holds for both outcomes: the dialog has gone after the press, or it never came up.
  expect(screen.queryByText(question)).toBeNull();
});

// Each case starts from an invoice with title 1. Where `2` is allowed, the invoice stays as it is,
// with its company name and mail address. Where only `1` is allowed, the title falls to 0,
// although the same company name is there.
it.each([
  ['2', '云桥', { invoiceTitle: 1, invoiceCompanyName: '云桥', taxEmail: 'a@b.cn' }],
  ['1', '云桥', { invoiceTitle: 0 }],
  ['1,2', '', { invoiceTitle: 0 }],
])('with an activity that allows the invoices %s, one to the company "%s" is %j', async (...given) => {
  const [itemValue, invoiceCompanyName, expected] = given;
  const { dispatch, getState } = freshApp({
    answers: {
      'app.cart.settle.tppAct.submit': {
        data: { thirdPayDiscount: 60, placeOrderConfigs: [{ items: [{ itemCode: 'invoiceType', itemValue }] }] },
      },
      'app.cart.settle.getOrderCheck': { data: { settleId: 'S1', thirdPayDiscount: 60 } },
      'app.cart.settle.queryDeliveryInfo': { data: {} },
    },
  });
  const invoiceInfo = { invoiceTitle: 1, invoiceCompanyName, invoiceTaxpayerCode: '9133', taxEmail: 'a@b.cn' };
  const { result } = renderHook(() =>
    useThirdPay(page, { choices: {}, choose: vi.fn() } as never, page.request, vi.fn()),
  );
  // Taken from the first render and called after later changes to the state, so both have to read
  // the state when they run and not when they were made.
  const { onSureThirdPay, onSureThirdPayNew } = result.current;
  // Fills both lists, so that each of the two handlers finds an offer of its own kind.
  const offers = {
    availableActivityVoList: [{ activityCode: 'A' }],
    availableMainActivityVoList: [{ mainActivityCode: 'M' }],
  };
  for (const confirm of [onSureThirdPay, onSureThirdPayNew]) {
    // Set anew in each round, because the confirmation before may have changed the invoice.
    dispatch({ type: 'orderCheck/updateInvoiceInfo', invoiceInfo });
    dispatch({ type: 'orderCheck/setThirdPayInfoVo', thirdPayInfoVo: offers });
    await act(async () => confirm());
    expect(getState().orderCheck.invoiceInfo).toMatchObject(expected);
  }
});

// A trade-in leaves an invoice of type 0 to a company alone, but one of type 1 doesn't survive it
// and ends as type 0.
it.each([
  [{ invoiceType: 0, invoiceTitle: 1, invoiceCompanyName: '云桥', invoiceTaxpayerCode: '9133' }, '云桥'],
  [{ invoiceType: 1, invoiceTitle: null, addedTaxContacts: '林夏' }, ''],
])('with a trade-in subsidy the invoice %j is one to "%s"', async (invoiceInfo, invoiceCompanyName) => {
  const { dispatch, getState } = freshApp({
    answers: {
      'app.cart.settle.submitTradeIn': {},
      'app.cart.settle.getOrderCheck': { data: { settleId: 'S1', totalTradeInAmount: 300 } },
    },
  });
  const { result } = renderHook(() => useBenefits(page, useChoices()));
  dispatch({ type: 'orderCheck/updateInvoiceInfo', invoiceInfo });
  // Activity and ladder are both marked as selected: `chosenTradeIns` leaves out a product without
  // a selected activity, and with nothing picked the invoice would not be reset.
  const tradeInActivityVoList = [{ activityCode: 'A', selected: true, ladderList: [{ id: 1, selected: true }] }];
  const tradeInInfoVo = { tradeInActivitySkuVoList: [{ skuUuid: 'u', tradeInActivityVoList }] };
  dispatch({ type: 'orderCheck/setTradeInInfoVo', tradeInInfoVo: tradeInInfoVo as never });
  await act(async () => result.current.onSureTradeIn());
  expect(getState().orderCheck.invoiceInfo).toMatchObject({ invoiceType: 0, invoiceCompanyName });
});

// The offer demands a remark with the placeholder `{UPC}`, filled in from `skuInfoMap` for the
// products in the offer's `skuList`: 11 and 12 give `690,691`. It has to follow the goods at each
// new settlement, and to make way for the earlier remark when the discount has gone.
it("takes back its own remark alone, and names the order's goods", async () => {
  const items = [{ itemCode: 'invoiceRemark', itemValue: '{UPC}' }];
  // Used up from the front, one for each submission: the first brings the demand for a remark, the
  // second brings no demand.
  const answers = [{ thirdPayDiscount: 60, placeOrderConfigs: [{ items }] }, { thirdPayDiscount: 0 }];
  const skuInfoMap = { 11: { upcCode: '690' }, 12: { upcCode: '691' } };
  const settlementOf = (...skuIds: string[]) => ({
    settleId: 'S1',
    thirdPayDiscount: skuIds.length,
    thirdPayInfoVo: { skuList: skuIds.map((skuId) => ({ skuId })) },
    skuInfoMap,
  });
  // One for each step below, in order: confirm, renew, renew, confirm. The discount equals the
  // number of products, so it runs 2, 1, 0, 0, and the third settlement is the one that ends the
  // offer. A further request for a settlement would shift the whole series.
  const settlements = [settlementOf('11', '12'), settlementOf('11'), settlementOf(), settlementOf()];
  const { dispatch, getState } = freshApp({
    answers: {
      'app.cart.settle.tppAct.submit': () => ({ data: answers.shift() }),
      'app.cart.settle.getOrderCheck': () => ({ data: settlements.shift() }),
    },
  });
  const { result } = renderHook(() => useThirdPay(page, useChoices(), page.request, vi.fn()));
  const remarks = () => getState().orderCheck.remarks;
  const confirm = async () => {
    dispatch({
      type: 'orderCheck/setThirdPayInfoVo',
      thirdPayInfoVo: { availableActivityVoList: [{ activityCode: 'A' }] },
    });
    await act(async () => result.current.onSureThirdPay());
  };
  const renew = () => act(async () => dispatch({ type: 'orderCheck/refreshOrderCheck', params: page.request() }));
  dispatch({ type: 'orderCheck/setRemarks', remarks: '放门口' });
  await confirm();
  expect(remarks()).toBe('690,691');
  await renew();
  expect(remarks()).toBe('690');
  await renew();
  expect(remarks()).toBe('放门口');
  // Written after the offer's remark has gone. The second confirmation must neither replace it nor
  // bring back the one from before.
  dispatch({ type: 'orderCheck/setRemarks', remarks: '三楼，没有电梯' });
  await confirm();
  expect(remarks()).toBe('三楼，没有电梯');
});

// The state starts with the ladder not selected and the check answers with it selected. The
// submission can therefore contain the ladder only if the confirmation has waited for the check
// and then read the state again.
it('a confirmation that comes while the last choice is checked saves what the check has granted', async () => {
  const offered = (selected: boolean) => {
    const activityVoList = [{ activityCode: 'A', ladderList: [{ id: 1, selected }] }];
    return {
      availableMainActivityVoList: [
        { mainActivityCode: 'M', groupActivityVoList: [{ groupActivityCode: 'G', activityVoList }] },
      ],
    };
  };
  const { dispatch, calls } = freshApp({
    answers: {
      'app.cart.settle.tppAct.check': { data: offered(true) },
      'app.cart.settle.tppAct.submit': { data: { thirdPayDiscount: 0 } },
      'app.cart.settle.getOrderCheck': { data: { settleId: 'S1' } },
    },
  });
  dispatch({ type: 'Common/updateState', payload: { currentCpin: 'anna', customerInfo: { pin: 'anna' } } });
  dispatch({ type: 'orderCheck/setThirdPayInfoVo', thirdPayInfoVo: offered(false) });
  const hide = vi.fn();
  const { result } = renderHook(() => useThirdPay(page, { choices: {}, choose: vi.fn() } as never, page.request, hide));
  const { onSelectThirdPayNew, onSureThirdPayNew } = result.current;
  // Both start in the same turn, the choice first, so the check is still under way when the
  // confirmation comes.
  await Promise.all([onSelectThirdPayNew({ mainActivityList: [] }), onSureThirdPayNew()]);
  // The ladder's id goes out as the string `1`, though the offer has the number 1.
  expect(calls.find(({ functionId }) => functionId === 'app.cart.settle.tppAct.submit')?.params).toMatchObject({
    activityList: [{ mainActivityCode: 'M', groupActivityCode: 'G', activityCode: 'A', ladderList: [{ id: '1' }] }],
  });
  // Two actions, but one closing: the choice by itself leaves the popup open.
  expect(hide).toHaveBeenCalledOnce();
});
