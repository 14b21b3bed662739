/*
 * Checks the form for a visit from its rules up to the navigation after saving. The rules and the
 * wheels are called directly, with a set tenant or clock; the page itself is played with a router
 * whose open pages can be read. `answer` stands for the gateway and is set by each test that
 * submits.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import dayjs from 'dayjs';
import { beforeEach, expect, it, vi } from 'vitest';
import { type App, freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { press } from '#/../tests/press';
import { KivToast } from '#/components/dialog/KivToast';
import { restingRows } from '#/components/sheet/wheelRows';
import { Actions } from '#/shell/Actions';
import { Global } from '#/shell/Global';
import { comingTimes, momentText } from './DateTimePicker';
import TrackingVisitView from './TrackingVisitView';
import { emptyVisit, visitFault } from './visitRules';

const NOTE = 'app.leads.addTrack';

let app: App;
let said: string[];
let answer: () => object | Promise<object>;

beforeEach(() => {
  said = [];
  vi.spyOn(KivToast, 'showString').mockImplementation((text) => void said.push(text));
  app = freshApp({ answers: { [NOTE]: () => answer() } });
});

/**
 * Counted from the real clock, so that it stays in the future whenever the tests run.
 */
const soon = dayjs().add(1, 'day').format('YYYY-MM-DD HH:mm:ss');
// The order of the checks counts: the first row lacks an intention too, yet the emoji is named. In
// the last row "139" passes because no number is asked for, and " 91234567 " passes once trimmed.
it.each([
  ['noEmoticonsTips', 'F0', { content: '好👌' }, false],
  ['selectCustomerTags', 'F0', { followTime: soon }, false],
  ['selectFollowUpTime', 'F0', { intentionTag: 5 }, false],
  ['followUpTimePassed', 'F0', { intentionTag: 2, followTime: '2026-03-01 10:00:00' }, false],
  ['invalidPhoneFormat', 'F0', { intentionTag: 1, customerPhone: '1390000010' }, true],
  ['invalidPhoneFormat', 'T4', { intentionTag: 1, customerPhone: '13900000101' }, true],
  [undefined, 'T4', { intentionTag: 1, customerPhone: ' 91234567 ' }, true],
  [undefined, 'F0', { intentionTag: 5, followTime: soon, customerPhone: '139' }, false],
] as const)('finds first what is missing: %s', (fault, tenant, visit, asksForPhone) => {
  Global.identityInfo.currTenant = tenant;
  expect(visitFault({ ...emptyVisit, ...visit }, asksForPhone)).toBe(fault);
});

it('offers only times to come', () => {
  // Only the date is faked; timers keep running.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date('2026-03-30T22:58:30') });
  // Gives the keys on which the wheels come to rest when they are turned to `time`.
  const rest = (...time: string[]) => restingRows(comingTimes, time).join(' ');
  // A time that has passed moves on to the first one possible, 22:59. The 30 days begin with 30
  // March and so end with 28 April, which keeps its 09:05; 29 April is no longer among them and
  // falls back to the start.
  expect([rest(), rest('2026-03-30', '09', '05'), rest('2026-04-28', '09', '05'), rest('2026-04-29')]).toEqual([
    '2026-03-30 22 59',
    '2026-03-30 22 59',
    '2026-04-28 09 05',
    '2026-03-30 22 59',
  ]);
  // One minute later is already the next day, so the day wheel has to move as well.
  vi.setSystemTime(new Date('2026-03-30T23:59:30'));
  expect(rest('2026-03-30', '23', '59')).toBe('2026-03-31 00 00');
  expect(momentText('2026-03-02 09:05:00')).toBe('2026年3月2日 周一 9:05');
});

/**
 * With this source and document type the form asks for a number as soon as the customer is
 * interested.
 */
const form = <TrackingVisitView trackDetailId="GJ1-1" trackCode="GJ1" sourceType={0} documentType={1} />;

it('notes a visit, without a number that is only half there, and goes back to the lead', async () => {
  // The list of open pages, which changes as the form navigates.
  const open = playRouter('TrackingListView', 'TrackingDetailView', 'TrackingVisitView');
  render(form);
  await press('提交');
  await press('顾客意向');
  await press('有意向');
  fireEvent.change(screen.getByLabelText('手机号'), { target: { value: '1390000' } });
  // The row now shows the chosen intention, so this press opens the panel again.
  await press('有意向');
  await press('无意向');
  fireEvent.change(screen.getByLabelText('备注'), { target: { value: ' wants a quiet one ' } });
  answer = () => ({ success: false, message: '暂不可用' });
  await press('提交');
  await vi.waitFor(() => expect(said).toEqual(['请选择顾客意向', '暂不可用']));
  answer = () => ({});
  // A pressed button rests for a moment, and the second submit would be lost without this wait.
  await act(() => new Promise((resolve) => setTimeout(resolve, 600)));
  await press('提交');
  await vi.waitFor(() => expect(open).toEqual(['TrackingListView', 'TrackingDetailView']));
  // The half-typed number became null and the remark lost its outer spaces.
  const params = {
    trackDetailId: 'GJ1-1',
    intentionTag: 2,
    customerPhone: null,
    content: 'wants a quiet one',
    followTime: '',
  };
  expect(app.calls.at(-1)).toMatchObject({ functionId: NOTE, params });
});

it('leaves the next lead alone when the form was left before its visit was noted', async () => {
  const open = playRouter('TrackingListView', 'TrackingDetailView', 'TrackingVisitView');
  let arrive: (body: object) => void = () => {};
  answer = () =>
    new Promise((resolve) => {
      arrive = resolve;
    });
  render(form);
  await press('顾客意向');
  await press('未接通');
  await press('提交');
  await vi.waitFor(() => expect(app.calls).toHaveLength(1));
  // The form and its lead GJ1 are gone, and another lead takes their place while the visit is
  // still under way.
  Actions.popTo('TrackingListView');
  Actions.push({ routeName: 'TrackingDetailView', props: { trackCode: 'GJ2' } });
  const refresh = vi.spyOn(Actions, 'popToWithRefresh');
  arrive({});
  await vi.waitFor(() => expect(said).toEqual(['提交成功']));
  // GJ2 is on top, which is neither the form nor its lead, so it is neither refreshed nor closed.
  expect(refresh).not.toHaveBeenCalled();
  expect(open).toEqual(['TrackingListView', 'TrackingDetailView']);
});
