import { act, render, renderHook, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { press } from '#/../tests/press';
import { OverlayHost } from '#/kit/Portal';
import { oneAtATime } from '#/shell/useAlone';
import type { CheckoutScreen } from '../../shared/page/useCheckoutScreen';
import { useThirdPay } from './useThirdPay';

const ordinary = { invoiceType: 0, invoiceTitle: 0 };

const page = {
  alone: oneAtATime(),
  request: () => ({ settleType: 0, userPin: 'anna' }),
  settleType: 0,
} as unknown as CheckoutScreen;

it('learns once what an activity demands that the order had before this page', async () => {
  const activity = { activityCode: 'A', selected: true, ladderList: [{ id: 1, selected: true }] };
  const settlement = { settleId: 'S1', thirdPayDiscount: 60, thirdPayInfoVo: { availableActivityVoList: [activity] } };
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
  const choose = vi.fn();
  renderHook(() => useThirdPay(page, { choices: {}, choose } as never, page.request, vi.fn()));
  await act(async () => dispatch({ type: 'orderCheck/getOrderCheck', params: page.request() }));
  // The new settlement can't be had: the page knows all the same.
  await vi.waitFor(() => expect(choose).toHaveBeenCalledExactlyOnceWith({ thirdPayConfigs: config }));
  expect(getState().orderCheck.remarks).toBe('分期');
  const submitted = calls.filter(({ functionId }) => functionId === 'app.cart.settle.tppAct.submit');
  expect(submitted.map(({ params }) => params)).toMatchObject([
    { activityList: [{ activityCode: 'A', ladderList: [{ id: 1 }] }] },
  ]);
  // Nobody has said yet that the customer is an adult.
  expect(submitted[0]?.params).not.toHaveProperty('skipVertification');
});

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
  render(<OverlayHost />);
  const hide = vi.fn();
  const { result } = renderHook(() => useThirdPay(page, { choices: {}, choose: vi.fn() } as never, page.request, hide));
  const thirdPayInfoVo = { availableMainActivityVoList: [{ mainActivityCode: 'M' }] };
  dispatch({ type: 'orderCheck/setThirdPayInfoVo', thirdPayInfoVo });
  await result.current.onSureThirdPayNew();
  await vi.waitFor(() => expect(getState().orderCheck.invoiceInfo).toMatchObject(invoice));
  expect(hide).toHaveBeenCalledOnce();
  const question = '所选支付优惠只能开增值税专用发票，请顾客先开通资质，或更换支付优惠';
  if (isRefused) {
    await screen.findByText(question);
    await press('确定');
  }
  expect(screen.queryByText(question)).toBeNull();
});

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
  await Promise.all([onSelectThirdPayNew({ mainActivityList: [] }), onSureThirdPayNew()]);
  expect(calls.find(({ functionId }) => functionId === 'app.cart.settle.tppAct.submit')?.params).toMatchObject({
    activityList: [{ mainActivityCode: 'M', groupActivityCode: 'G', activityCode: 'A', ladderList: [{ id: '1' }] }],
  });
  expect(hide).toHaveBeenCalledOnce();
});
