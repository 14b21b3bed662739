/*
 * Plays the check-in page and the effect behind it against canned answers and a played router.
 * Most cases render the page through open, press the button with confirm, and then compare the
 * requests made with the routes left. The last table skips the page and dispatches getCheckInInfo
 * directly.
 */
import { act, render, screen } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { type Fresh, freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { press } from '#/../tests/press';
import { KivToast } from '#/components/dialog/KivToast';
import { Global } from '#/shell/Global';
import type { ReceiptForm } from '../gifts/giftRecords';
import type { CheckInDetail } from './appointment';
import AppointmentCheckInView from './page/AppointmentCheckInView';

const DETAIL = 'app.appointment.checkIn.detail';
const SAVE = 'app.appointment.checkIn.save';
const FORM = 'app.store.gift.receiveForm.info';
const GIVE = 'app.store.gift.verify';

/**
 * The base visit is unused and names no gift form. Its second answer is empty, and the test of the
 * states expects that question to stay hidden.
 */
const visit: CheckInDetail = {
  voucherCode: '12',
  voucherStatus: '1',
  activityCode: 'A',
  activityName: '烘焙课',
  customerPin: 'su_wan',
  reservationTime: '2026-12-23 14:00',
  formInfoCOList: [
    { title: '家电', value: '烤箱' },
    { title: '备注', value: '' },
    { title: '人数', value: '2 位' },
  ],
};
const umbrella = { giftCode: 'U', giftName: '雨伞', giftType: '2', receiveNum: 1 };
const receipt: ReceiptForm = { receiveFormNum: '34', verifyStatus: 'UNVERIFIED', giftList: [umbrella] };

let said: string[];
// Toasts are collected in said, which starts empty for each test, so that a test can count the
// messages.
beforeEach(() => {
  said = [];
  vi.spyOn(KivToast, 'showString').mockImplementation((text) => void said.push(text));
});
/**
 * Waits 20 real milliseconds inside act, so that answers and the renders they cause are through
 * before a test looks.
 */
const settle = () => act(() => new Promise((resolve) => setTimeout(resolve, 20)));

/**
 * Fields in detail override the base visit. The router starts with the check-in page on top of
 * HomeView, so a changed last route shows that the page moved on.
 */
function open(answers: Fresh['answers'], detail: Partial<CheckInDetail> = {}, form?: ReceiptForm) {
  const app = freshApp({ answers });
  // T4 is the tenant for which the last table expects the gift form to be fetched; for F0 it
  // expects none.
  if (form) Global.identityInfo.currTenant = 'T4';
  const routes = playRouter('HomeView', 'AppointmentCheckIn');
  render(<AppointmentCheckInView detail={{ ...visit, ...detail }} form={form} />);
  return { ...app, routes };
}
async function confirm(): Promise<void> {
  await press('立即签到');
  await settle();
}

// The first press gives the gifts and then fails to save, which leaves one message and the same
// page. The second press must send the save alone, so the calls read GIVE, save, save. DETAIL is
// not among them: a plain refusal is not looked up.
it('hands the gifts of a visit out once, though the check-in fails after it', async () => {
  let isDown = true;
  const { calls, routes } = open({ [GIVE]: {}, [SAVE]: () => ({ success: !isDown }) }, {}, receipt);
  await confirm();
  await act(() => vi.waitFor(() => expect(said).toHaveLength(1)));
  expect(routes.at(-1)).toBe('AppointmentCheckIn');
  isDown = false;
  await confirm();
  const save = [SAVE, { voucherCode: '12', activityCode: 'A' }];
  expect(calls.map(({ functionId, params }) => [functionId, params])).toEqual([
    [GIVE, { receiveFormNum: '34', giftList: [{ giftCode: 'U', cardNums: [], num: 1 }] }],
    save,
    save,
  ]);
  expect(routes).toEqual(['HomeView', 'CheckInSuccess']);
});

// With status '2' the button hands out gifts only: no save is sent, and the page ends on
// VerifySuccess instead of CheckInSuccess.
it('hands the gifts of a visit out that is checked in already', async () => {
  const { calls, routes } = open({ [GIVE]: {} }, { voucherStatus: '2' }, receipt);
  await press('立即核销');
  await settle();
  expect(calls.map(({ functionId }) => functionId)).toEqual([GIVE]);
  expect(routes).toEqual(['HomeView', 'VerifySuccess']);
});

it.each([
  ['gone through', '2', 'CheckInSuccess'],
  ['not gone through', '1', 'AppointmentCheckIn'],
] as const)('looks a check-in up whose answer got lost: %s', async (_, voucherStatus, page) => {
  const { routes } = open({
    [DETAIL]: { data: { ...visit, voucherStatus } },
    // A thrown error leaves open whether the server saved, unlike an answer with success false.
    // The status in DETAIL then decides which page is on top.
    [SAVE]: () => {
      throw new Error('The line is cut');
    },
  });
  await confirm();
  expect(routes.at(-1)).toBe(page);
});

// A used visit folds its answers, so '2 位' gives way to the word that unfolds them. The filter
// keeps the order of words, and the expected lists have to follow it.
it.each([
  ['1', ['烤箱', '2 位', '立即签到']],
  ['2', ['烤箱', '展开']],
  ['9', []],
] as const)('shows what counts for a visit in state %s', (voucherStatus, expected) => {
  open({}, { voucherStatus });
  const words = ['烤箱', '2 位', '备注', '展开', '立即签到'];
  expect(words.filter((word) => screen.queryByText(word))).toEqual(expected);
});

// The columns are tenant, title, isWanted, fields added to the visit, requests expected and pages
// opened. In the last row isWanted is false, so the effect stops after DETAIL, before the gift
// form.
it.each<[string, string, boolean, Partial<CheckInDetail>, string[], number]>([
  ['F0', 'without its gifts', true, { receiveFormNum: '34' }, [DETAIL], 1],
  ['T4', 'with its gifts', true, { receiveFormNum: '34' }, [DETAIL, FORM], 1],
  ['T4', 'that has none', true, {}, [DETAIL], 1],
  ['T4', 'that nobody waits for any more', false, { receiveFormNum: '34' }, [DETAIL], 0],
])('%s opens a visit %s', async (tenant, _, isWanted, more, asked, opened) => {
  const { dispatch, calls } = freshApp({
    answers: { [DETAIL]: { data: { ...visit, ...more } }, [FORM]: { data: receipt } },
  });
  Global.identityInfo.currTenant = tenant as 'F0';
  const routes = playRouter('HomeView');
  const params = { voucherCode: '12' };
  await dispatch({ type: 'AppointmentCheckIn/getCheckInInfo', params, isWanted: () => isWanted });
  expect(calls.map(({ functionId }) => functionId)).toEqual(asked);
  // The router starts with one route, so the rest are the pages that the effect pushed.
  expect(routes.length - 1).toBe(opened);
});
