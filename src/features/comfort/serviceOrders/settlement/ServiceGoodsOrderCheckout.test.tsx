/*
 * Plays the settlement page against faked answers, from the press on the submit button to the page
 * that follows. The tests cover three promises: an order is made once, a chosen invoice belongs to
 * one customer, and a special invoice waits for its company. Each test starts from a fresh app,
 * and open shows the page for one customer.
 */
import { act, cleanup, render, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { type App, freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { press } from '#/../tests/press';
import { KivToast } from '#/components/dialog/KivToast';
import { OverlayHost } from '#/kit/Portal';
import { wait } from '#/shell/clock';
import ServiceGoodsOrderCheckout from './ServiceGoodsOrderCheckout';

const [SAVE, STATE] = ['app.xhOrder.save', 'app.xhOrder.phs.pay.detail'];
const COMPANY = 'app.invoice.getQualification';
/**
 * The agreed price of 0 differs from the normal price of 100, and the order is expected to carry
 * the 100.
 */
const service = {
  skuCode: 'QS1',
  skuName: '空调安装',
  quantity: 2,
  normalPrice: 100,
  intentPrice: 0,
  mainImage: 'a.svg',
};
const place = {
  provinceCode: 1,
  provinceName: '浙江省',
  cityCode: 2,
  cityName: '杭州市',
  addressDetail: '江晖路 88 号',
};
/**
 * Name and mobile are masked, while customerName and cumstomerPhone are in full; the order must
 * carry the full ones.
 */
const buyer = (pin: string) => ({
  pin,
  name: '苏*',
  mobile: '139****0101',
  customerName: '苏晚',
  cumstomerPhone: '13900000101',
  addressDetail: place,
});

/**
 * These are shared by the tests and set anew before each. The last three are the current answers,
 * which a test may swap midway.
 */
let app: App;
let routes: readonly string[];
let save: object;
let state: object;
let company: object;
const sent = (functionId: string) => app.calls.filter((call) => call.functionId === functionId);

/**
 * Takes down the page shown before, so one test can open the settlement for two customers in turn
 * while the store keeps its state.
 */
function open(pin: string): void {
  cleanup();
  routes = playRouter('SmartComfortHomeContractDetail', 'ServiceGoodsOrderCheckout');
  const smartContractInfo = { externalOrderCode: 'HT1', customerInfo: buyer(pin) };
  app.dispatch({ type: 'Common/updateState', payload: { smartContractInfo, salesScene: 'contractSales' } });
  render(
    <>
      <ServiceGoodsOrderCheckout
        orderCheck={{ pendingOrderServiceSkuList: [service], pendingOrderServiceSkuPrice: 200 }}
      />
      <OverlayHost />
    </>,
  );
}

beforeEach(() => {
  vi.spyOn(KivToast, 'showString').mockReturnValue();
  save = { data: { orderId: '320000001' } };
  state = { data: { payStatus: 0 } };
  company = { data: null };
  // The answers are functions, so each call reads the variable as it is then; plain values would
  // freeze the ones set above.
  app = freshApp({
    answers: { [SAVE]: () => save, [STATE]: () => state, [COMPANY]: () => company },
  });
});

test('an order whose payment could not be asked for is not made a second time', async () => {
  open('su_wan');
  // The order itself succeeds and only the question about its payment fails, so the page stays
  // with an order already made.
  state = { success: false };
  await press('提交订单');
  await vi.waitFor(() => expect(sent(STATE)).toHaveLength(1));
  expect(sent(SAVE)[0]?.params).toMatchObject({
    externalOrderCode: 'HT1',
    customerPin: 'su_wan',
    skuList: [{ skuCode: 'QS1', skuQuantity: 2, normalPrice: 100 }],
    receiverAddress: { customerName: '苏晚', customerMobile: '13900000101', cityCode: 2, address: '江晖路 88 号' },
  });
  state = { data: { payStatus: 0 } };
  // A second press within this time means the first.
  await act(() => wait(600));
  await press('提交订单');
  await vi.waitFor(() => expect(routes).toEqual(['SmartComfortHomeContractDetail', 'ServiceGoodsPay']));
  // The second press asked for the payment state again but reused the order number from the first.
  expect(sent(SAVE)).toHaveLength(1);
});

test('an order that waits for its payment is shown in place of the settlement', async () => {
  open('su_wan');
  save = { success: false, resCode: 'RA1824', message: '有待支付的订单' };
  // The refusal with this code opens a dialog instead of a plain failure message, and its button
  // leads to the orders of the contract.
  await press('提交订单');
  await press('去支付');
  expect(routes).toEqual(['SmartComfortHomeContractDetail', 'BilledProduct']);
  // Opening those orders has also cleared the contract's data from the store.
  expect(app.getState().Common.salesScene).toBe('');
});

test('an invoice is kept for the customer who has chosen it, and for nobody else', async () => {
  const invoiceInfo = { invoiceType: 0, invoiceTitle: 1, invoiceContent: 0, invoiceCompanyName: '晚晚设计' };
  app.dispatch({ type: 'SmartComfortContractOrderCheck/setInvoiceInfo', invoiceInfo, customerPin: 'su_wan' });
  open('su_wan');
  await screen.findByText(/公司/);
  // The invoice in the store still carries the pin su_wan, so this customer gets the starting
  // invoice, made out to a person.
  open('lu_chen');
  await screen.findByText(/个人/);
});

test('with a special invoice nothing is ordered until its company is known', async () => {
  const invoiceInfo = { invoiceType: 1, invoiceContent: 0 };
  app.dispatch({ type: 'SmartComfortContractOrderCheck/setInvoiceInfo', invoiceInfo, customerPin: 'su_wan' });
  company = { success: false };
  open('su_wan');
  await press('提交订单');
  // One lookup came from opening the page, the other from the press.
  await vi.waitFor(() => expect(sent(COMPANY)).toHaveLength(2));
  company = { data: { company: '晚晚设计', taxNo: 'T1' } };
  await act(() => wait(600));
  // The company can be found by now, but the failed press must not order afterwards by itself; it
  // takes a new press.
  expect(sent(SAVE)).toEqual([]);
  await press('提交订单');
  await vi.waitFor(() => expect(sent(SAVE)).toHaveLength(1));
  expect(sent(SAVE)[0]?.params.invoice).toMatchObject({ companyName: '晚晚设计', taxpayerCode: 'T1' });
});

test("a company that couldn't be looked up is looked up again as the invoice opens", async () => {
  company = { success: false };
  open('su_wan');
  // The failed lookup has to be over before the answer changes, or the first one might already
  // succeed and prove nothing.
  await vi.waitFor(() => expect(sent(COMPANY)).toHaveLength(1));
  company = { data: { company: '晚晚设计', taxNo: 'T1' } };
  await press(await screen.findByText(/个人/));
  await press('专用发票');
  await screen.findByText('晚晚设计');
});
