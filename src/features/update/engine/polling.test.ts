/*
 * Drives the polling with a simulated clock and a simulated application state, and counts its
 * looks by the calls of a mocked `checkAndPop`. `pass` moves the time, `tell` brings the
 * application to the front or sends it away, and `heard` collects what the hook was given. The
 * polling keeps its state in its module, which all tests here share, so each test has to end with
 * a stop.
 */
import { AppState, type AppStateStatus } from 'react-native';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { EventEmitter, eventNameList } from '#/shell/EventEmitter';
import { checkAndPop } from './checkAndPop';
import { clearColdDownloadActive, setColdDownloadActive } from './flowFlags';
import { initConsumeUpdatePolling, stopConsumeUpdatePolling } from './polling';
import { noteRefusal } from './refusals';
import type { UpdateRunResult } from './updateRecords';

vi.mock('./checkAndPop', () => ({ checkAndPop: vi.fn() }));

const params = { curHotVersion: '3.15.0', clientType: 'APP' };
const result: UpdateRunResult = { success: true, code: 200 };
const heard: unknown[] = [];
const afterCheckAndPop = (told: unknown) => void heard.push(told);
const MINUTE = 60_000;
const looks = () => vi.mocked(checkAndPop).mock.calls.length;
/**
 * The async variant also lets promises settle between timers. `pass(0)` therefore runs a look that
 * is due at once, up to its result.
 */
const pass = (minutes: number) => vi.advanceTimersByTimeAsync(minutes * MINUTE);

let tell: (state: AppStateStatus) => void;

beforeEach(() => {
  freshApp({ host: { KivUpdate: {} } });
  // The simulated clock also drives `Date.now()`, by which the polling reckons when a look is due.
  vi.useFakeTimers();
  for (const level of ['log', 'warn', 'error'] as const) vi.spyOn(console, level).mockReturnValue();
  heard.length = 0;
  // Resetting also drops answers that an earlier test prepared but didn't use.
  vi.mocked(checkAndPop).mockReset().mockResolvedValue(result);
  let state: AppStateStatus = 'active';
  vi.spyOn(AppState, 'currentState', 'get').mockImplementation(() => state);
  const listeners = new Set<(state: AppStateStatus) => void>();
  vi.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
    listeners.add(listener);
    return { remove: () => listeners.delete(listener) };
  });
  tell = (next) => {
    // The state changes before the listeners hear of it, because the polling reads
    // `AppState.currentState` again while it handles the event.
    state = next;
    for (const listener of listeners) listener(next);
  };
});

afterEach(() => {
  // Clears the timer and the listener before the mocks are restored.
  stopConsumeUpdatePolling();
  vi.restoreAllMocks();
});

it('looks at once, then one interval after each look has ended, and only while the application is in front', async () => {
  const options = { silentOnCheckFail: true };
  initConsumeUpdatePolling(() => params, options, { intervalMs: 5 * MINUTE, afterCheckAndPop });
  await pass(0);
  expect(vi.mocked(checkAndPop).mock.calls).toEqual([[params, options]]);
  expect(heard).toEqual([result]);

  // The next one asks something, for longer than the interval.
  let answer = (_: UpdateRunResult) => {};
  // Stays open until `answer` is called, like a dialog that nobody has answered yet.
  vi.mocked(checkAndPop).mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
  // The second look starts at minute 5 and is still open at minute 12, so none starts at minute
  // 10.
  await pass(12);
  expect(looks()).toBe(2);
  answer(result);
  // Answered at minute 12, the look makes the next one due at minute 17; now it is minute 16.
  await pass(4);
  expect(looks()).toBe(2);

  tell('background');
  await pass(10);
  expect(looks()).toBe(2);
  // At minute 26 the look of minute 17 is overdue and runs at once. The next is due at minute 31,
  // and the short absence that follows doesn't shift it.
  tell('active');
  await pass(0);
  expect(looks()).toBe(3);
  tell('background');
  await pass(3);
  tell('active');
  await pass(1);
  expect(looks()).toBe(3);
  await pass(1);
  expect(looks()).toBe(4);
});

it.each([
  ['an update is under way', () => params, { success: true, updateDownloadInProgress: true }],
  ['nobody knows which device this is', () => ({ curHotVersion: '1' }), { success: false, code: -2 }],
  ['asking for the versions fails', () => Promise.reject(new Error('host')), { success: false, code: -2 }],
  ['the look fails', () => params, { success: false, code: -1, message: 'lost' }],
])('goes on when %s', async (reason, checkParams, told) => {
  if (reason === 'an update is under way') setColdDownloadActive();
  // In the first look only the last row gets as far as `checkAndPop`; the others end before it.
  vi.mocked(checkAndPop).mockRejectedValueOnce(new Error('lost'));
  const broken = vi.fn((one: unknown) => {
    heard.push(one);
    // Throws after noting the result, so the second entry proves that a failing hook doesn't end
    // the polling either.
    throw new Error('hook');
  });
  initConsumeUpdatePolling(checkParams, {}, { intervalMs: MINUTE, afterCheckAndPop: broken });
  await pass(0);
  clearColdDownloadActive();
  expect(heard).toEqual([expect.objectContaining(told)]);
  await pass(1);
  expect(heard).toHaveLength(2);
});

it('hands no result of an earlier polling to the next one, which looks at once', async () => {
  let answer = (_: UpdateRunResult) => {};
  vi.mocked(checkAndPop).mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
  initConsumeUpdatePolling(() => params, {}, { intervalMs: MINUTE, afterCheckAndPop });
  await pass(0);
  const next = { curHotVersion: '4', clientType: 'POS' };
  const newer = vi.fn();
  // -1 is no valid interval, so the minute of the earlier polling stays in force.
  initConsumeUpdatePolling(() => next, {}, { intervalMs: -1, afterCheckAndPop: newer });
  await pass(5);
  // The new polling is due, but waits until the open look of the former one has ended.
  expect(looks()).toBe(1);
  answer({ ...result, message: 'old' });
  await pass(0);
  expect(vi.mocked(checkAndPop).mock.calls.at(-1)).toEqual([next, {}]);
  // The old result reaches neither hook; the new one hears just its own.
  expect([heard, newer.mock.calls]).toEqual([[], [[result]]]);
  stopConsumeUpdatePolling();
  await pass(5);
  expect(looks()).toBe(2);
});

it('asks nobody at once who has just refused', async () => {
  noteRefusal();
  initConsumeUpdatePolling(() => params, {}, { intervalMs: 5 * MINUTE });
  // The refusal postpones the first look by a whole interval, to minute 5.
  await pass(4);
  expect(looks()).toBe(0);
  await pass(1);
  expect(looks()).toBe(1);
  EventEmitter.emit(eventNameList.moved, undefined);
  // After `moved` the refusal no longer counts, so this polling looks at once.
  initConsumeUpdatePolling(() => params);
  await pass(0);
  expect(looks()).toBe(2);
});

it('never looks on a host that can’t be updated', async () => {
  freshApp({ host: { KivUpdate: undefined } });
  initConsumeUpdatePolling(() => params);
  await pass(99);
  expect(looks()).toBe(0);
});
