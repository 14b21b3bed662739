/*
 * Checks the steps around the submission of a batch: what hindranceOf finds before it, where
 * goOnWith leads after it, and how withGroups orders the rows. The first two run through tables of
 * small batches built from the same goods and services. What follows a submission shows as
 * returned news, as a payment request or as a page on top, so that test looks in these three
 * places.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { t } from '#/i18n/i18n';
import type { BatchDetail, BatchQuotation, QuotedProduct, SubmitOutcome } from '../serviceBatchRecords';
import { classNamesIn, withGroups } from './quotationRows';
import { goOnWith, hindranceOf } from './submitBatch';

/**
 * One product without any SKU is enough, since hindranceOf only asks whether the list of products
 * has a length.
 */
const goods: BatchQuotation = { state: 1, provisionalCartProductDTOList: [{ itemType: 1 }] };
const services: BatchQuotation = { state: 1, serviceProductInfos: [{ productCode: 'Q' }] };
const batch = (provisionalOrderResDTOList: BatchQuotation[] | null, more: Partial<BatchDetail> = {}): BatchDetail => ({
  batchCode: 'b',
  customerPin: 'c',
  provisionalOrderResDTOList,
  ...more,
});

// The order of the checks counts: a batch with a refused quotation (state 3) and a cancelled one
// (state -1) is reported as cancelled, because hindranceOf asks for that first.
test.each<[string, BatchDetail, ReturnType<typeof hindranceOf>]>([
  ['nothing', batch(null), 'serviceProductUseBusinessOpportunity'],
  ['services alone', batch([services]), 'serviceProductUseBusinessOpportunity'],
  ['goods', batch([goods]), undefined],
  ['services without a day', batch([goods, services]), 'startWorkDateCannotBeEmpty'],
  ['services with a day', batch([goods, services], { plannedCommenceDate: '2030-05-01' }), undefined],
  [
    'what was refused and cancelled',
    batch([
      { ...goods, state: 3 },
      { ...goods, state: -1 },
    ]),
    'cancelledQuotationCannotSubmit',
  ],
  ['what was refused', batch([{ ...goods, state: 3 }]), 'existSubmitFailStatusQuoteCannotSubmitPleaseRecreateOrder'],
])('a batch of %s', (_, detail, hindrance) => {
  expect(hindranceOf(detail)).toBe(hindrance);
});

const paid = 'app.order.pay.detail';
beforeEach(() => void vi.restoreAllMocks());

// An empty outcome stands for a lost answer, and goOnWith then falls back on the submitType of the
// batch: 'unrequired' without codes ends at the list, 'submit' without a contract code in the news
// contractCodeInList.
test.each<[string, BatchDetail, SubmitOutcome, boolean, string | undefined]>([
  ['one order is paid', batch([goods]), { sceneType: 'unrequired', externalCodes: ['1'] }, false, 'payment'],
  ['several are listed', batch([goods]), { sceneType: 'unrequired', externalCodes: ['1', '2'] }, false, 'OrderList'],
  ['one for the phone is listed', batch([goods]), { sceneType: 'unrequired', externalCodes: ['1'] }, true, 'OrderList'],
  ['none is listed', batch([goods]), { sceneType: 'unrequired', externalCodes: null }, false, 'OrderList'],
  ['a lost answer is looked up', batch([goods], { submitType: 'unrequired' }), {}, false, 'OrderList'],
  [
    'approval comes first',
    batch([{ ...goods, state: 0 }], { submitType: 'unrequired' }),
    { sceneType: 'unrequired', externalCodes: ['1'] },
    false,
    'quotationSubmitSuccessContactManager',
  ],
  ['a saved contract', batch([goods]), { sceneType: 'save' }, false, 'contactManagerForApprovalAndCode'],
  [
    'a contract',
    batch([goods]),
    { sceneType: 'submit', contractCode: 'h' },
    false,
    'contactCustomerConfirmContractMiniProgram',
  ],
  ['what nobody knows promises no contract', batch([goods]), { sceneType: 'later' }, false, undefined],
  ['a contract whose code was lost', batch([goods], { submitType: 'submit' }), {}, false, 'contractCodeInList'],
])('after the submission: %s', async (_, detail, outcome, isOnPhone, expected) => {
  // The answer never comes, so a payment gets no further than this request while the test looks at
  // it.
  const { calls, getState } = freshApp({ answers: { 'app.order.pay.detail': () => new Promise(() => {}) } });
  const routes = playRouter('SmartComfortHome', 'InformationFill');
  const news = goOnWith(detail, outcome, isOnPhone);
  // pay doesn't wait for its dispatch, so the request may come only after goOnWith has returned.
  await vi.waitFor(() => {
    const isPaid = calls.some(({ functionId }) => functionId === paid);
    // Staying on InformationFill counts as undefined, which is what an unknown scene such as
    // 'later' has to give.
    const top = routes.at(-1) === 'InformationFill' ? undefined : routes.at(-1);
    const found = news ? news.confirmText : isPaid ? 'payment' : top;
    expect(found).toBe(news ? t(expected as 'contractCodeInList') : expected);
  });
  // 1 is the tab for QUOTATIONS, which toPayment asks for when the customer goes on by phone; 2 is
  // the default, MASTER_ORDERS.
  if (expected === 'OrderList') expect(getState().OrderManage.orderTye).toBe(isOnPhone ? 1 : 2);
});

test('goods stand with what comes with them, by their class, also behind a bundle', () => {
  // The second SKU has an itemType other than 0, so groupsOf hangs it on the first one as an
  // extra. It has no class, which must not matter, as only main rows are compared.
  const product = (skuId: string, smartComfortItemType: number): QuotedProduct => ({
    provisionalOrderSkuDTOList: [
      { skuId, itemType: 0, smartComfortItemType },
      { skuId: `${skuId}+`, itemType: 2 },
    ],
  });
  const bundle: QuotedProduct = { itemType: 3, childProvisionalCartProductList: [product('a', 2), product('b', 1)] };
  const quotation = {
    provisionalCartProductDTOList: [bundle, product('c', 2)],
    serviceProductInfos: [{ productCode: 's', category: 1, categoryName: '空调' }],
  };
  // The bundle is unpacked first, which gives a (class 2), b (1), c (2) and s (1). The sort is
  // stable, so b and s come to the front in that order, and a stays ahead of c.
  const { groups } = withGroups(quotation);
  expect(classNamesIn([{ serviceProductInfos: null }, quotation])).toEqual({ 1: '空调' });
  // The first value of a main row is its skuId or productCode, because the rows above name that
  // key first.
  expect(groups.map(({ main, extras }) => [Object.values(main)[0], extras.map(({ skuId }) => skuId)])).toEqual([
    ['b', ['b+']],
    ['s', []],
    ['a', ['a+']],
    ['c', ['c+']],
  ]);
});
