/*
 * Plays the checkout that turns the deposit of `anna` into a sale while `ben` is being served.
 * `open` scripts the settlement and the submit request, sets the shared state and renders the
 * view. The tests then check for whom the order is made, where each state leads, which notice the
 * amounts give and what happens when the settlement is refused.
 */
import { render, screen } from '@testing-library/react';
import { expect, it } from 'vitest';
import { type Fresh, freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { pause, press } from '#/../tests/press';
import type { InvoiceInfo } from '#/features/checkout/settlementRecords';
import type { CommonState } from '#/features/session/commonState';
import { getHomeRoute } from '#/shell/edition';
import DedToSalesOrderCheckoutView from './DedToSalesOrderCheckoutView';

const CREATE = 'app.cart.settle.submitOrder';
const ROUTE = 'DeliveryDedToSalesOrderCheckout';
const deposit = { trialOrderCode: 'ZX1', userPin: 'anna' };
const addressVO = {
  addressId: '7',
  provinceId: 1,
  cityId: 2,
  countyId: 3,
  townId: 4,
  name: '安娜',
  mobile: '138****0000',
};
const product = { id: '1', skuId: '11', name: '净化器', num: 1, showPrice: 100 };
const settlement = {
  settleId: 'S1',
  totalPayPrice: 100,
  deliveryDepositTotalPayPrice: 100,
  shipmentTypeSet: [1],
  addressVO,
  cartVO: { productInfos: [{ productType: 1, product }] },
};

/** Beside the open sale of another customer. */
async function open(answers: Fresh['answers'] = {}, common: Partial<CommonState> = {}) {
  const app = freshApp({
    answers: {
      'app.cart.settle.getOrderCheck': { data: settlement },
      'app.cart.settle.clearOrder': { data: true },
      [CREATE]: { data: { orderCode: 'O1', orderState: '4' } },
      ...answers,
    },
  });
  // The customer being served differs from the deposit's `userPin` on purpose: a parameter taken
  // from the wrong one of them shows up as `ben`.
  const payload = {
    userInfo: { pin: 'guide', shopId: 5, userName: '林夏' },
    currentCpin: 'ben',
    publicPin: 'shop',
    customerInfo: { pin: 'ben', mobile: '139****1111', nickname: 'Ben' },
    ...common,
  } as Partial<CommonState>;
  app.dispatch({ type: 'Common/updateState', payload });
  const routes = playRouter(getHomeRoute(), 'DeliveryDedOrderListView', ROUTE);
  const { unmount } = render(<DedToSalesOrderCheckoutView {...deposit} />);
  const submit = async () => {
    await press('提交订单');
    for (let step = 0; step < 4; step++) await pause();
  };
  // Parameters of the latest call, or undefined when there was none, which lets `expect.poll` wait
  // for a call still to come.
  const sent = (functionId: string) => app.calls.filter((call) => call.functionId === functionId).at(-1)?.params;
  return { ...app, routes, submit, sent, unmount };
}

const person = { invoiceType: 0, invoiceTitle: 0, invoiceContent: 0 } as InvoiceInfo;
// The deposit is a passer-by's when its `userPin` equals `publicPin`. `isPublicPin`, which
// describes the customer being served, is set the opposite way in each row to show that it does
// not decide. A masked phone such as 138****0000 is sent as an empty `taxPhone`, a full number as
// it is.
it.each([
  ['a known customer', 'shop', '138****0000', { userPinType: 0, invoiceDTO: { ...person, taxPhone: '' } }],
  ['a known customer with a number', 'shop', '13900000000', { invoiceDTO: { ...person, taxPhone: '13900000000' } }],
  ['a passer-by', 'anna', '13900000000', { userPinType: 1, invoiceDTO: { invoiceType: 0 } }],
])('makes a sale for %s, whoever is served', async (_, publicPin, taxPhone, expected) => {
  const { submit, sent, dispatch } = await open({}, { publicPin, isPublicPin: publicPin === 'shop' });
  await screen.findByText('净化器');
  expect(sent('app.cart.settle.getOrderCheck')).toMatchObject({ ...deposit, settleType: 2, shopGuidePin: 'guide' });
  expect(screen.queryByText('发票') !== null).toBe(publicPin === 'shop');
  dispatch({ type: 'DeliveryOrderCheck/setInvoiceInfo', invoiceInfo: { ...person, taxPhone } });
  await submit();
  // Name and phone come from the delivery address, not from `ben`. `expected` is spread last, so
  // the passer-by's `userPinType` 1 replaces the 0 above it.
  expect(sent(CREATE)).toEqual({
    ...deposit,
    settleId: 'S1',
    settleType: 2,
    orderType: 4,
    shopId: 5,
    addressId: '7',
    locationId: '1-2-3-4',
    userPinType: 0,
    userName: '安娜',
    userPhone: '138****0000',
    shopGuidePin: 'guide',
    shopGuideName: '林夏',
    paymentPath: 2,
    remarks: '',
    ...expected,
  });
});

it.each([
  [4, 'DeliveryOrderResult'],
  [0, 'orderResult'],
  [undefined, 'DeliveryDedOrderListView'],
])('of a sale in state %s it shows %s', async (orderState, page) => {
  const { submit, routes } = await open({ [CREATE]: { data: { orderCode: 'O1', orderState } } });
  await screen.findByText('净化器');
  await submit();
  expect(routes.at(-1)).toBe(page);
});

// The deposit paid is 100 in each row. An equal total shows no strip, so the query finds null and
// `textContent` is undefined.
it.each([
  [100, undefined],
  [101, '订单金额高于已付定金'],
  [99.5, '已付定金高于订单金额'],
])('of a total of %s it says: %s', async (totalPayPrice, notice) => {
  await open({ 'app.cart.settle.getOrderCheck': { data: { ...settlement, totalPayPrice } } });
  await screen.findByText('净化器');
  expect(screen.queryByText(/^(订单金额高于|已付定金高于)/)?.textContent).toBe(notice);
});

it('closes when a colleague was faster, and clears only its own settlement', async () => {
  const refusal = { success: false, code: '1', message: '已转销售' };
  const { routes, sent, unmount, getState } = await open({ 'app.cart.settle.getOrderCheck': refusal });
  await expect.poll(() => routes.at(-1)).toBe('DeliveryDedOrderListView');
  unmount();
  // Leaving the page clears the settlement of `anna` with settle type 2. It is polled because the
  // request goes out some time after the unmount.
  await expect.poll(() => sent('app.cart.settle.clearOrder')).toEqual({ settleType: 2, userPin: 'anna' });
  expect(getState().Common.currentCpin).toBe('ben');
});
