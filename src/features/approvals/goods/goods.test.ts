/*
 * Tests how goods get into an application and how it is filed: scanning a code, sending the form,
 * the order of pages, and the lines that are held meanwhile. Routes are played as a plain list of
 * names, so each test can compare what lies open at the end. Answers of services come from
 * `freshApp`, and spies catch what toasts and dialogs would say.
 */
import { beforeEach, expect, it, test, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { KivDialog } from '#/components/dialog/KivDialog';
import { KivToast } from '#/components/dialog/KivToast';
import type { ScanRequest } from '#/features/scan/scanPage';
import { Actions } from '#/shell/Actions';
import { Global } from '#/shell/Global';
import { dispatch, getStore } from '#/shell/store';
import { order, orderLines } from '../delivery/orderLines';
import { openApplyList } from '../transfer/openApplyList';
import { fileGoods } from './fileGoods';
import { scanGoods } from './scanGoods';

const spies = () => ({
  said: vi.spyOn(KivToast, 'showString').mockReturnValue(),
  dialog: vi.spyOn(KivDialog, 'showCommonOnlyConfirm').mockReturnValue(),
});
let { said, dialog } = spies();
beforeEach(() => {
  ({ said, dialog } = spies());
});

/** Opens the scanner for a page, and gives what hears its codes. */
function scanFrom(
  answer: object | (() => object),
  onCode: (code: string) => void,
): Required<ScanRequest>['scanCallback'] {
  // `push` is replaced only while the scanner is opened, so the played routes stay as the test set
  // them. The callback is taken from the props of that call, and tests then act as the scanner by
  // calling it.
  freshApp({ answers: { 'app.production.product.getRealUrl': answer as never } });
  const open = vi.spyOn(Actions, 'push').mockImplementation(() => {});
  scanGoods(onCode);
  const target = open.mock.lastCall?.[0] as { props: ScanRequest } | undefined;
  open.mockRestore();
  return target?.props.scanCallback as never;
}

// An answer with `skuId` in it is an address from which the id is read, so `?skuId=123&from=tag`
// gives 123; a bare 123 is used as it is. A code of another type is passed on without asking the
// service.
test.each([
  ['priceTag', 'https://m.example/p?skuId=123&from=tag', '123'],
  ['priceTag', 'https://m.example/p?skuId=123', '123'],
  ['priceTag', '123', '123'],
  ['69', '', '6901'],
])('a %s that stands for "%s" is looked for by "%s"', async (codeType, data, code) => {
  const routes = playRouter('home', 'AddTransfer', 'ScanPage');
  // Checks the order, too: the scanner must be gone from the routes by the time `onCode` runs.
  const onCode = vi.fn(() => expect(routes).toEqual(['home', 'AddTransfer']));
  scanFrom({ data }, onCode)({ codeType, data: codeType === 'priceTag' ? '7' : code });
  await vi.waitFor(() => expect(onCode.mock.calls).toEqual([[code]]));
});

test.each([
  [false, ['home', 'AddTransfer']],
  [true, ['home', 'AddTransfer', 'ScanPage']],
])('a price tag that nobody knows closes the scanner, on a terminal (%s) nothing', async (isPosDevice, left) => {
  const routes = playRouter('home', 'AddTransfer', 'ScanPage');
  const onCode = vi.fn();
  const hear = scanFrom({ success: false, message: 'unknown' }, onCode);
  // Read when the scanner is to be closed, so setting it after the scan has begun is early enough.
  Global.isPosDevice = isPosDevice;
  hear({ codeType: 'priceTag', data: '7' });
  await vi.waitFor(() => expect(dialog).toHaveBeenCalled());
  expect([routes, onCode.mock.calls]).toEqual([left, []]);
});

it('leaves whatever lies on top alone when a price tag answers after its scanner was left', async () => {
  const routes = playRouter('home', 'AddTransfer', 'ScanPage');
  const onCode = vi.fn();
  let isAsked = false;
  const answer = () => {
    // Leaves the scanner while its question is still under way. A second `pop` on the answer would
    // take `AddTransfer` away as well.
    Actions.pop();
    isAsked = true;
    return { data: '5' };
  };
  scanFrom(answer, onCode)({ codeType: 'priceTag', data: '7' });
  await vi.waitFor(() => expect(isAsked).toBe(true));
  // Gives a late `pop`, dialog or `onCode` time to happen before the test says that there was
  // none.
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect([routes, onCode.mock.calls, dialog.mock.calls]).toEqual([['home', 'AddTransfer'], [], []]);
});

const down = { success: false, error: new Error(), resCodeToMessage: 'no connection' };
/**
 * Three minutes ahead, so that it counts as later than the filing under test.
 */
const soon = Date.now() + 180_000;
const [old, transfer, ordered] = [
  { flowKey: 'maxelReplWorkFlow', startTime: '2026-01-01 10:00:00' },
  { flowKey: 'maxelReplWorkFlow', startTime: soon },
  { flowKey: 'MaxelIbApplyFlow', startTime: soon },
];

// The fourth value counts calls of `onFiled`. A refusal keeps the chosen goods, with 0. Without
// any answer they are forgotten all the same, with 1, and the list is opened for the user to
// check. The newest flow settles a lost answer only if it is both recent and of the right kind,
// which `ordered` is not.
test.each([
  ['filed', { success: true }, old, 1, 'ResultPage', undefined],
  ['refused', { success: false, resCodeToMessage: 'no' }, old, 0, 'AddTransfer', 'no'],
  ['filed without an answer', down, transfer, 1, 'ResultPage', undefined],
  ['unanswered', down, old, 1, 'TransferApplication', '未收到回复，请在列表中核对'],
  ['unanswered beside another one', down, ordered, 1, 'TransferApplication', '未收到回复，请在列表中核对'],
])('an application that is %s', async (_, answer, newest, taken, top, words) => {
  const routes = playRouter('home', 'AddTransfer');
  freshApp({ answers: { 'app.workFlow.findByMyApplys': { data: { list: [newest] } } } });
  const onFiled = vi.fn();
  await fileGoods({ send: async () => answer, routeKey: 'TransferApplication', pages: ['AddTransfer'], onFiled });
  const told = said.mock.lastCall?.[0] ?? dialog.mock.lastCall?.[0].content;
  expect([onFiled.mock.calls.length, routes.at(-1), told]).toEqual([taken, top, words]);
});

it('keeps the first list and the last form below the lines, however many products are added', () => {
  const routes = playRouter('TransferApplication', 'AddTransfer', 'ResultPage', 'TransferApplication', 'AddTransfer');
  for (let product = 0; product < 5; product += 1) {
    Actions.push({ routeName: 'AddTransferProduct', props: { product: { outSkuId: String(product) } } });
    openApplyList();
  }
  // Five rounds leave seven routes: the three that `slice` skips and these four.
  expect(routes.slice(3)).toEqual(['TransferApplication', 'AddTransfer', 'AddTransferProduct', 'AddTransfer']);
});

it('holds each product once, a hundred at most, and nothing for another colleague', () => {
  freshApp();
  dispatch({ type: 'Common/setUserInfo', userInfo: { pin: 'a', shopId: 1 } });
  const line = (at: number, skuPlanNum = 1) => ({ id: String(at), skuId: String(at), skuPlanNum });
  for (let at = 0; at < 100; at += 1) order(line(at));
  expect([order(line(100)), orderLines.read().length]).toEqual([false, 100]);
  expect([order(line(0, 7)), orderLines.read().at(-1)]).toEqual([true, line(0, 7)]);
  orderLines.remove(orderLines.read().slice(1));
  expect(orderLines.read()).toEqual([line(1)]);
  // Only the shop changes and the pin stays `a`, so a move to another shop is enough to empty the
  // list.
  dispatch({ type: 'Common/setUserInfo', userInfo: { ...getStore().getState().Common.userInfo, shopId: 2 } });
  expect(orderLines.read()).toEqual([]);
});
