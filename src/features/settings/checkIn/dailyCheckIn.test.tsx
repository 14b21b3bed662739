/*
 * Runs the card against a played host and server and judges it by its visible text, its toasts and
 * the check-in requests sent. The show helper sets up the app and renders the card, and each test
 * varies the status, the check-in's answer or the location. Clocks are faked just where a test
 * turns on a new day or on the location's time limit.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { AppState } from 'react-native';
import { beforeEach, expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { press } from '#/../tests/press';
import { KivToast } from '#/components/dialog/KivToast';
import { DailyCheckIn } from './DailyCheckIn';

const STATUS = 'app.promoter.dailyManage.checkInStatus';
const CHECK_IN = 'app.promoter.dailyManage.checkIn';
const MORNING = '2026-12-23 09:05:07';

const toasts = vi.fn();
// The spy forwards texts to one shared mock, which is emptied here so that no test sees another's
// toasts.
beforeEach(() => {
  toasts.mockClear();
  vi.spyOn(KivToast, 'showString').mockImplementation((text) => toasts(text));
});

interface Played {
  /**
   * A function is for a status that has to change between reads.
   */
  status?: object | (() => object);
  answer?: object;
  locate?: () => Promise<object>;
}

/**
 * By default the status has no details, which counts as needed and not yet done, so the button is
 * there to press.
 */
async function show({ status = { data: {} }, answer = {}, locate }: Played) {
  const KivTencentLbs = {
    checkLocationAuth: async () => true,
    requestLocationAuth: async () => true,
    requestLocationInfo: locate ?? (async () => ({ code: 0, data: { lon: 120.2, lat: 30.1 } })),
  };
  const app = freshApp({ host: { KivTencentLbs }, answers: { [STATUS]: status, [CHECK_IN]: answer } });
  await act(async () => void render(<DailyCheckIn />));
  // A second, empty act lets updates that follow the first answer settle.
  await act(async () => {});
  const sent = () => app.calls.filter(({ functionId }) => functionId === CHECK_IN).map(({ params }) => params);
  return { sent };
}

// Rows without a button and a time expect an empty page, as the card then draws nothing.
it.each<[string, object, string?, string?]>([
  ['a status without details', { data: {} }, '签到', '签到时间：--:--:--'],
  ['a check-in this morning', { data: { checked: true, checkInTime: MORNING } }, '已签到', '签到时间：09:05:07'],
  ['a check-in at an unknown time', { data: { checked: true } }, '已签到', '签到时间：'],
  ['somebody who need not', { data: { needChecked: false } }],
  ['a status that cannot be read', { success: false }],
])('shows %s', async (_, status, button, time) => {
  await show({ status });
  if (button) await screen.findByText(button);
  expect(document.body.textContent).toBe(button ? `每日签到异常申请${time}${button}` : '');
});

it('checks in once, where the device is', async () => {
  const { sent } = await show({ answer: { data: { success: true, checkInTime: MORNING } } });
  await press('签到');
  await screen.findByText('签到时间：09:05:07');
  // This label is no longer a button, so the press must add no second request.
  await press('已签到');
  // The coordinates were numbers and go out as strings; the missing address becomes an empty one.
  expect(sent()).toEqual([{ lon: '120.2', lat: '30.1', address: '' }]);
  expect(toasts.mock.calls).toEqual([['签到成功']]);
});

it.each([
  ['counted, though its answer was lost', true, '签到时间：09:05:07', '签到成功'],
  ['was refused', false, '签到时间：--:--:--', '不在门店范围内'],
])('tells of a check-in that %s', async (_, checked, time, news) => {
  let asked = 0;
  // The counter is 0 at the first read, which gives an open status. The second read, made after
  // the failed check-in, gets the row's checked value and so decides the outcome.
  const status = () => ({ data: asked++ ? { checked, checkInTime: MORNING } : {} });
  await show({ status, answer: { success: false, message: '不在门店范围内' } });
  await press('签到');
  await vi.waitFor(() => expect(toasts.mock.calls).toEqual([[news]]));
  await screen.findByText(time);
});

it('shows the next day anew once staff are back, also when the last look has failed', async () => {
  // With Date alone faked, real timers keep running for waitFor and findByText.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date('2026-12-23T20:00:00') });
  const comeBack = vi.spyOn(AppState, 'addEventListener');
  let status: object = { data: { checked: true, checkInTime: MORNING } };
  await show({ status: () => status });
  const later = (next: object) => {
    status = next;
    // The last registered listener is called directly, as if the app had come to the front.
    return act(async () => comeBack.mock.lastCall?.[1]('active'));
  };
  // Still the same day: the server's changed status isn't read, and the card stays checked.
  await later({ data: {} });
  await screen.findByText('已签到');
  vi.setSystemTime(new Date('2026-12-24T09:00:00'));
  // On the new day the unsuccessful status clears yesterday's state. With no day stored, the next
  // return asks again.
  await later({ success: false });
  await vi.waitFor(() => expect(document.body.textContent).toBe(''));
  await later({ data: {} });
  await screen.findByText('签到时间：--:--:--');
});

it('gives up on a location that never comes, and sends nothing when it comes late', async () => {
  let answer = (_: object) => {};
  const { sent } = await show({ locate: () => new Promise((resolve) => (answer = resolve)) });
  // Faked before the press, so that the wait behind the location limit runs on this clock.
  vi.useFakeTimers();
  fireEvent.click(screen.getByText('签到'));
  await act(() => vi.advanceTimersByTimeAsync(1000));
  expect(screen.getByText('签到中…')).toBeTruthy();
  // Together with the second above this makes 31,000 ms, past the limit of 30,000.
  await act(() => vi.advanceTimersByTimeAsync(30_000));
  vi.useRealTimers();
  expect(toasts.mock.calls).toEqual([['无法获取位置，请开启定位后重试']]);
  // The race is already settled, so the late location changes nothing and no request follows.
  await act(async () => answer({ code: 0, data: { lon: 1, lat: 1 } }));
  expect(screen.getByText('签到')).toBeTruthy();
  expect(sent()).toEqual([]);
});
