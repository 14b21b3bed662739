/*
 * Runs a table of actions while the device reports no connection, and checks that the user is told
 * of the network error and that no call goes out. A row holds either the fields of an action to
 * dispatch under its type, or a function to run directly.
 */
import { expect, test, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { KivToast } from '#/components/dialog/KivToast';
import { fileRefund } from '#/features/comfort/refunds/fileRefund';
import { KivNetInfo } from '#/host/KivNetInfo';
import { t } from '#/i18n/i18n';

/** Work that nobody can look for once its answer is lost. */
const works: ReadonlyArray<readonly [string, object | (() => Promise<void>)]> = [
  ['DepositSubmit/submitDeposit', { payload: { formNum: '1', customerPin: 'c' } }],
  ['PrestoreSubmit/submit', { payload: { formNum: '1', customerCode: 'c' } }],
  ['VerifyCoupon/verifyCoupon', { params: {} }],
  ['VerifyCoupon/useEquity', { params: {} }],
  ['Shipment/checkOutForCode', { skuId: '7', payload: { doCode: '1' } }],
  ['OrderManage/CancelBaoJiaOrder', { orderId: '1', detailCallBack: () => {} }],
  ['PersonalCenter/feedbackSave', { payload: {} }],
  ['fileRefund', () => fileRefund({ orderId: '1', skuUuid: 'u' } as never)],
];

test.each(works)('%s: what never goes out is not called unclear', async (type, action) => {
  playRouter('home');
  const { dispatch, calls } = freshApp({});
  const said = vi.spyOn(KivToast, 'showString').mockImplementation(() => {});
  // The connection check is answered here, so the test does not depend on the machine's own
  // network.
  vi.spyOn(KivNetInfo, 'getNetInfoOnce').mockResolvedValue({ type: 'none', isConnected: false });
  await (typeof action === 'function' ? action() : dispatch({ type, ...action } as never));
  // Compares the whole list of messages: a second one beside the network error fails the test too.
  expect(said.mock.calls.map(([text]) => text)).toEqual([t('networkError')]);
  expect(calls).toEqual([]);
});
