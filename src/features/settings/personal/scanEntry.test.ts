/*
 * Runs toScanPage with a dispatch that only records actions, so no code is really read or
 * resolved. A test opens the scanner, feeds text to the recorded scanCallback, and then either
 * checks the CustomerAuth/resolveCustomerCode question or answers it through its own callback.
 * What follows shows in three places: the recorded actions, the routes that were replaced and the
 * toasts. Timers are faked, so delayed navigation happens only when a test moves the clock.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { KivToast } from '#/components/dialog/KivToast';
import { Actions, type Router, setActions } from '#/shell/Actions';
import { Global } from '#/shell/Global';
import { setStore } from '#/shell/store';
import { toScanPage } from './scanEntry';

type Sent = { type: string; [field: string]: unknown };
type Callback = (value: object | string) => void;

const replaced: string[] = [];
const toasts = vi.fn();
let sent: Sent[];

/** The models that read codes are played: only what they are asked for counts. */
beforeEach(() => {
  const app = freshApp();
  sent = [];
  // The router below pushes into this same array, so it is emptied in place.
  replaced.length = 0;
  const dispatch = (action: Sent) => void sent.push(action);
  setStore({ ...app, dispatch: dispatch as unknown as typeof app.dispatch });
  setActions({
    ...({} as Router),
    replace: ({ routeName }) => void replaced.push(routeName),
    getCurrentRoutes: () => [],
  });
  toasts.mockClear();
  vi.spyOn(KivToast, 'showString').mockImplementation(toasts);
  vi.useFakeTimers();
  // Vitest runs a function returned from beforeEach as the cleanup after each test.
  return () => {
    Actions.action = undefined;
  };
});

/**
 * Gives the first action of that name; a later one of the same type has to be read from the end of
 * sent.
 */
const find = (name: string) => sent.find(({ type }) => type === name);
/**
 * Works only after toScanPage, which puts the callback into the action.
 */
const scan = (data: string) =>
  (find('Common/toScanPage') as unknown as { scanCallback: Callback }).scanCallback({ data });
const asked = () => find('CustomerAuth/resolveCustomerCode') as { params: object; callback: Callback } | undefined;

it.each<[string, object | undefined]>([
  ['hello', undefined],
  ['null', undefined],
  ['6901234567892', { scanType: undefined, isIntentionsList: false }],
  ['{"scanType":"4","source":"3"}', { scanType: '4', isIntentionsList: true }],
  ['{"scanType":"4","source":"9"}', { scanType: '4', isIntentionsList: false }],
  ['{"scanType":"5","source":"1"}', { scanType: '5', isIntentionsList: false }],
  ['{"isMiniApp":true,"uri":"https://evil"}', { scanType: undefined, isIntentionsList: false }],
])('asks whose code %s is', (data, params) => {
  toScanPage({ current: false });
  scan(data);
  // Without params no question may be asked at all. Otherwise content must be the scanned text
  // itself, not the parsed record: 6901234567892 parses to a number without a scanType, yet goes
  // out as the same digits.
  expect(asked()?.params).toEqual(params && { ...params, content: data });
  // The text null is valid JSON but parses to null, just what a failed parse gives, so it gets the
  // error toast as hello does.
  expect(toasts).toHaveBeenCalledTimes(params ? 0 : 1);
});

it('opens the report of the year from an office display', () => {
  toScanPage({ current: false });
  scan('{"scanType":"5","source":"2"}');
  // This pair of scanType and source returns before the question about a customer is dispatched.
  expect(asked()).toBeUndefined();
  expect(replaced).toEqual(['CommonMiniApp']);
});

it.each([
  ['the single editions', false, false, 'PersonalCenter'],
  ['the new home', true, false, 'PersonalCenterNew'],
  ['the counter', true, true, 'PersonalCenter'],
])("opens the personal center of %s for a large screen's code", async (_, newHomeGrayFlag, isCposOnlyUser, center) => {
  Object.assign(Global, { newHomeGrayFlag, isCposOnlyUser });
  toScanPage({ current: false });
  scan('{"scanType":"1","source":"1"}');
  asked()?.callback({ success: true });
  // The scanner is replaced by a timer of 100 ms, so nothing is in replaced before this.
  await vi.advanceTimersByTimeAsync(100);
  expect(replaced).toEqual([center]);
});

it.each([
  ['closes the scanner', false, 1],
  ['leaves that to the host of a terminal', true, 0],
])('says that the customer is served now, and %s', (_, isPosDevice, times) => {
  Global.isPosDevice = isPosDevice;
  const pop = vi.spyOn(Actions, 'pop').mockReturnValue();
  toScanPage({ current: false });
  scan('6901234567892');
  // An answer that is a plain string means served; an object would need success to be true.
  asked()?.callback('su_wan');
  expect([toasts.mock.calls.length, pop.mock.calls.length]).toEqual([1, times]);
});

it('drops what is scanned while an intention list loads', async () => {
  const handled = { current: false };
  toScanPage(handled);
  scan('{"scanType":"4","source":"1"}');
  asked()?.callback({ success: true, data: { intentionInfo: { all: [1] } } });
  expect(sent.at(-1)).toMatchObject({
    type: 'Common/getIntentionsList',
    payload: { intentionsListInfo: { all: [1] } },
  });
  const before = sent.length;
  // The first answer has raised handled.current before its first await, so this scan returns
  // before it is even parsed.
  scan('{"scanType":"4","source":"1"}');
  expect(sent).toHaveLength(before);
  // Lets the awaited dispatch settle and then runs the timer without a delay that lowers the flag
  // and opens the list.
  await vi.advanceTimersByTimeAsync(1);
  expect(replaced).toHaveLength(1);
  expect(handled.current).toBe(false);
});
