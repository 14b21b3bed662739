/*
 * Plays `fileOnce` against a made-up route stack and checks what it returns, which pages are left
 * and what the user is told. Each case feeds it an answer through `send` and lets `isFiled` stand
 * for the look into the list. `fileOnce` keeps the time of the last filing between calls, so the
 * rows of the first table build on each other.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { KivDialog } from '#/components/dialog/KivDialog';
import { KivToast } from '#/components/dialog/KivToast';
import { interruptSale } from '#/features/session/waitingSales';
import { KivNetInfo } from '#/host/KivNetInfo';
import { Actions } from '#/shell/Actions';
import { fileOnce } from './fileOnce';
import { NotSent, type ServiceResult } from './result';

/**
 * Its error is no `NotSent`, so the request may have arrived and the record has to be looked for.
 */
const lost = { success: false, error: new Error('no connection') };
const refused = { success: false, resCodeToMessage: 'no' };
const done = { success: true };
const MINUTE = 60_000;

const toasts: string[] = [];
/** What stays until it is read. */
const dialogs: unknown[] = [];
beforeEach(() => {
  freshApp();
  toasts.length = 0;
  dialogs.length = 0;
  vi.spyOn(KivToast, 'showString').mockImplementation((text) => void toasts.push(text));
  vi.spyOn(KivDialog, 'showCommonOnlyConfirm').mockImplementation(({ content }) => void dialogs.push(content));
});

/**
 * Without `isNumbered`, a lost answer whose record isn't found ends at the list and the dialog,
 * not at the kept form.
 */
const file = (send: () => Promise<ServiceResult>, isFiled: Parameters<typeof fileOnce>[0]['isFiled']) =>
  fileOnce({ send, isFiled, list: { routeName: 'InternalDelivery' }, pages: ['InternalDeliveryApply'] });

const form = ['Home', 'InternalDelivery', 'InternalDeliveryApply'];
const list = ['Home', 'InternalDelivery'];

// Order matters: the third row moves the bound to a minute after its own end, so the fourth row's
// record, half a minute ahead, counts as the earlier filing. Three minutes ahead lies beyond the
// bound that the first row left.
test.each<[string, ServiceResult, number | undefined, number, ServiceResult | undefined, string[]]>([
  ['answered', done, undefined, 0, done, form],
  ['refused', refused, undefined, 0, refused, form],
  ['seen after its answer was lost', lost, Date.now() + 3 * MINUTE, 1, done, form],
  ['mistaken for the one right before', lost, Date.now() + MINUTE / 2, 1, undefined, list],
  ['not seen after its answer was lost', lost, undefined, 1, undefined, list],
  ['mistaken for an older one', lost, Date.now() - 2 * MINUTE, 1, undefined, list],
])('what is %s', async (_, answer, madeAt, looks, outcome, left) => {
  const routes = playRouter(...form);
  // Hands `madeAt` to the real `isNew`, so the time window of `fileOnce` decides.
  const isFiled = vi.fn(async (isNew: (time?: number) => boolean) => isNew(madeAt));
  expect(await file(async () => answer, isFiled)).toEqual(outcome);
  expect([isFiled.mock.calls.length, routes]).toEqual([looks, left]);
  expect(dialogs).toEqual(outcome ? [] : ['未收到回复，请在列表中核对']);
});

test.each([
  ['the device has no connection', true, 0, '网络连接失败，请检查网络后重试'],
  ['the host signs nothing', false, 1, '请求出错，请稍后重试'],
])('the form stays where %s', async (_, isOffline, sent, text) => {
  const routes = playRouter(...form);
  vi.spyOn(KivNetInfo, 'getNetInfoOnce').mockResolvedValue({ type: '', isConnected: !isOffline });
  const send = vi.fn(async () => ({ success: false, error: new NotSent('') }));
  const isFiled = vi.fn(async () => false);
  expect(await file(send, isFiled)).toBeUndefined();
  expect([send, isFiled].map(({ mock }) => mock.calls.length)).toEqual([sent, 0]);
  expect([routes, toasts]).toEqual([form, [text]]);
});

test('a second press while it is under way files nothing', async () => {
  playRouter(...form);
  const send = vi.fn(async () => done);
  expect(await Promise.all([file(send, async () => false), file(send, async () => false)])).toEqual([done, undefined]);
  expect(send).toHaveBeenCalledTimes(1);
});

// After the pop the form is on top: the list replaces it, and the older list below is deleted,
// which leaves one.
test.each([done, lost])('who went a step back meanwhile finds the list in place of the form', async (answer) => {
  const routes = playRouter(...form, 'InternalDeliveryApplyDetail');
  const send = async () => {
    Actions.pop();
    return answer;
  };
  const pages = ['InternalDeliveryApply', 'InternalDeliveryApplyDetail'] as const;
  await fileOnce({ send, isFiled: async () => false, list: { routeName: 'InternalDelivery' }, pages });
  expect(routes).toEqual(list);
});

// Here the form ends at 3 of 4 routes, so nothing is replaced and only the one route at index 2 is
// deleted.
test.each([done, lost])('below a page that a notice has opened the form closes, and the list stays', async (answer) => {
  const routes = playRouter(...form);
  const send = async () => {
    Actions.push({ routeName: 'OrderDetail' } as never);
    return answer;
  };
  await file(send, async () => false);
  expect(routes).toEqual([...list, 'OrderDetail']);
});

test('a form above another one that waits closes alone', async () => {
  const routes = playRouter(...form);
  // The pages opened so far now count as below, so the waiting form stays although its route name
  // is among `pages`.
  interruptSale();
  Actions.push({ routeName: 'InternalDeliveryApply' } as never);
  await file(
    async () => lost,
    async () => false,
  );
  expect(routes).toEqual([...form, 'InternalDelivery']);
});
