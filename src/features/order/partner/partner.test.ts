/*
 * Tests the warranty sale from its encrypted address to the way back after payment. The cipher is
 * compared with Node's own, and the address is taken apart and decrypted again. Payment and
 * navigation run on a fresh app whose routes, toasts and native calls are recorded. Tables hold
 * the cases, so a new case is mostly a new row.
 */
import { createCipheriv } from 'node:crypto';
import { beforeEach, expect, it, onTestFinished, test, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { KivToast } from '#/components/dialog/KivToast';
import { EXTENDED_WARRANTY_DES_KEY } from '#/shell/config';
import { Global } from '#/shell/Global';
import { answerPartner } from './answerPartner';
import { decryptByDES, encryptByDES } from './des';
import { partnerAddress } from './partnerAddress';
import { payWarranty } from './payWarranty';

/**
 * Longer than the eight bytes that DES uses, so the cipher below has to cut it.
 */
const KEY = 'letters17abc';

/** Three times the same key is single DES. */
function hiddenElsewhere(text: string): string {
  // Encrypting, decrypting and encrypting with one key leaves a single encryption, as the first
  // two steps cancel out. ECB takes no initial vector, hence null.
  const cipher = createCipheriv('des-ede3-ecb', KEY.slice(0, 8).repeat(3), null);
  return cipher.update(text, 'utf8', 'hex') + cipher.final('hex');
}

// The lengths matter: the empty text and the one of eight bytes each gain a full block of padding.
// The others bring characters of two, three and four bytes and signs that are escaped in
// addresses.
it.each(['', '1999', '12345678', '林夏', 'a/b+c&d=é 😀'])('hides "%s" as others do', (text) => {
  const hidden = encryptByDES(text, KEY);
  expect(hidden).toBe(hiddenElsewhere(text));
  expect(decryptByDES(hidden, KEY)).toBe(text);
});

const chosen = { checkedServiceSkuId: 's1', checkedMainSkuId: 'm1', checkedCategoryCode: 'YB' };
const order = { orderId: '31', pin: 'zhao', orderPayTime: '2026-12-01 10:00:00' };
const staff = { pin: 'lin', userName: '林夏', shopId: 1001 };

// T3 has no number of its own and falls back to 36. A price of 0 and an empty end time count as
// missing: the price stays as an empty value, while completeTime is left out altogether.
test.each([
  ['F0', {}, {}, 'submitTime=2026-12-01 10:00:00&orderId=31', '', 36],
  ['T4', { yanBaoPrice: 1999 }, { orderEndTime: 'E' }, 'submitTime=2026-12-01 10:00:00&completeTime=E&', '1999', 55],
  ['T3', { yanBaoPrice: 0 }, { orderEndTime: '' }, 'submitTime=2026-12-01 10:00:00&orderId=31', '', 36],
])('the address for tenant %s', (tenant, price, end, times, shownPrice, source) => {
  freshApp();
  Global.identityInfo.currTenant = tenant;
  const [, query = ''] = partnerAddress({ ...chosen, ...price }, { ...order, ...end }, staff).split('?');
  expect(query).toContain(`skuId=s1&mainSkuId=m1&${times}`);
  const values = Object.fromEntries(query.split('&').map((pair) => pair.split('=')));
  // An empty value is returned as it is, since there is nothing to decrypt.
  const shown = (name: string) => values[name] && decryptByDES(values[name], EXTENDED_WARRANTY_DES_KEY);
  expect(['guidePin', 'guideName', 'userPin', 'mainSkuPrice'].map(shown)).toEqual(['lin', '林夏', 'zhao', shownPrice]);
  expect(values.source).toBe(String(source));
  // Neither account name may stand in the address in clear. Hexadecimal digits can't spell them by
  // chance.
  expect(query).not.toMatch(/zhao|lin/);
});

let said: string[];
beforeEach(() => {
  said = [];
  // Toasts are collected instead of shown, so a test can compare their texts and order.
  vi.spyOn(KivToast, 'showString').mockImplementation((text) => void said.push(text));
  vi.spyOn(console, 'warn').mockReturnValue();
});

const ROUTE = 'ExtendeWarrantyH5Webview';
const sale = { orderNo: '71', orderAmount: 1900, payAmount: 1900 };

// A sale of 0 counts as paid and goes straight back to the list. A missing or empty amount becomes
// NaN, which like -5 fails the test for more than 0, so Pay is not opened and the exception is
// shown.
test.each<[string, object, string[], string[]]>([
  ['amounts', {}, [], ['OrderList', ROUTE, 'Pay']],
  ['amounts as text', { payAmount: '1900', discountAmount: '0' }, [], ['OrderList', ROUTE, 'Pay']],
  ['nothing to pay', { payAmount: 0 }, ['订单已支付'], ['OrderList']],
  ['no amount', { payAmount: undefined }, ['支付异常，请先确认订单状态'], ['OrderList', ROUTE]],
  ['an empty amount', { payAmount: '' }, ['支付异常，请先确认订单状态'], ['OrderList', ROUTE]],
  ['a negative amount', { payAmount: -5 }, ['支付异常，请先确认订单状态'], ['OrderList', ROUTE]],
  ['no order', { orderNo: undefined }, ['支付异常，请先确认订单状态'], ['OrderList', ROUTE]],
])('a sale with %s', async (_, change, toasts, routes) => {
  const { dispatch } = freshApp();
  const userInfo = { userName: '林夏', shopId: 1001 };
  dispatch({ type: 'Common/updateState', payload: { userInfo } });
  const open = playRouter('OrderList', ROUTE);
  await payWarranty({ ...sale, ...change }, order, undefined);
  expect(said).toEqual(toasts);
  expect(open).toEqual(routes);
});

test('a terminal whose cashier never came back takes the money later', async () => {
  vi.useFakeTimers();
  // Registered before anything can fail, so later tests get real timers back in any case.
  onTestFinished(() => void vi.useRealTimers());
  // This promise never settles, as with a cashier app that doesn't report back.
  const doVexaPay = vi.fn(() => new Promise(() => {}));
  const unpaid = { 'app.order.pay.detail': { data: { orderState: 1, payStatus: 0 } } };
  const { dispatch } = freshApp({ host: { KivVexaPayModule: { doVexaPay } }, answers: unpaid });
  Global.isPosDevice = true;
  const shop = { userInfo: { userName: '林夏', shopId: 1001 }, shopInfo: { name: '湖滨店' } };
  dispatch({ type: 'Common/updateState', payload: shop });
  playRouter('OrderList', ROUTE);
  // Neither call is awaited, since payment can't finish here. The second one must not open the
  // cashier again.
  for (const _ of ['pressed', 'twice']) void payWarranty(sale, order, undefined);
  await vi.waitFor(() => expect(doVexaPay).toHaveBeenCalledTimes(1));
  await vi.advanceTimersByTimeAsync(15_000);
  // Time alone doesn't start another payment. It only lets the next press through, which the last
  // step checks.
  expect(doVexaPay).toHaveBeenCalledTimes(1);
  void payWarranty(sale, order, undefined);
  await vi.waitFor(() => expect(doVexaPay).toHaveBeenCalledTimes(2));
});

const lists = ['OrderList', 'CashierOrderList'];
// Any origin but the cashier's list leads to OrderList, and the screens above it go. With no list
// below, the mini-app is closed and OrderList takes the place of the warranty page.
test.each<[string, string[], string[]]>([
  ['CashierOrderList', [...lists, ROUTE], lists],
  ['elsewhere', [...lists, ROUTE], ['OrderList']],
  ['no list, paid in a mini-app', ['Home', ROUTE, 'MiniApp'], ['Home', 'OrderList']],
])('a paid warranty of %s leads back to its list', async (from, before, routes) => {
  freshApp();
  const open = playRouter(...before);
  // An amount of 0 skips the cashier, so just the way back is tested.
  await payWarranty({ ...sale, payAmount: 0 }, order, from);
  expect(open).toEqual(routes);
});

// "constructor" is a name that every object inherits. As an app it matches neither known one, and
// as a function id it must not be found in the table, so no answer comes.
test.each<[string, object, object | undefined]>([
  ['checkShareAppInstalled', { app: 'weiXin' }, { isInstalled: true }],
  ['checkShareAppInstalled', { app: 'constructor' }, {}],
  ['weChatShare', { weixinType: 2, shareType: 'miniProgram' }, {}],
  [
    'weChatShare',
    { weixinType: 2, shareType: 'text', shareText: 'a' },
    { shareResult: expect.objectContaining({ scene: 'timeline' }) },
  ],
  ['savePicture', { base64Url: 'data:image/png;base64,AAAA' }, { saveResult: false }],
  ['constructor', {}, undefined],
])('answers %s %j', async (functionId, params, answer) => {
  freshApp({
    host: {
      KivWechatShare: {
        checkWxInstalled: async () => true,
        doWxShare: async ({ scene }: { scene: string }) => ({ code: 0, scene }),
      },
      KivNativeUtil: { savePictureWithBase64String: () => Promise.reject(new Error('full')) },
    },
  });
  const doCallback = vi.fn();
  await answerPartner(JSON.stringify({ functionId, params, callbackId: 'cb' }), doCallback, vi.fn());
  // Comparing the whole list of calls also proves that the page was answered exactly once, with
  // two arguments. The answer may have more fields than the row names.
  if (answer) expect(doCallback.mock.calls).toEqual([['cb', expect.objectContaining(answer)]]);
  else expect(doCallback).not.toHaveBeenCalled();
});
