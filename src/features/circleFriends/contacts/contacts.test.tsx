/*
 * Tests the grouping of friends by letter, and the contact view against a played gateway. The
 * answer for recommended friends (type 2) is held back until a test calls giveRecommended, while
 * the answer for type 1 comes at once; this lets a test choose which arrives first. Each test
 * starts with a fresh app, whose recorded calls show what was asked.
 */
import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { type App, freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { press } from '#/../tests/press';
import { Actions } from '#/shell/Actions';
import { dispatch } from '#/shell/store';
import CircleContactView from './CircleContactView';
import { generateSection } from './FriendList';

const LIST = 'app.qlf.queryMyQy';
/**
 * The pin and the name follow from the id: '2' gives 'p2' and '圈友2', which the tests look for.
 */
const friend = (qyId: string, more: object = {}) => ({ qyId, qyPin: `p${qyId}`, qyName: `圈友${qyId}`, ...more });

let app: App;
/** Lets the list of recommended friends come. */
let giveRecommended: () => void;
const asked = (functionId: string) => app.calls.filter((call) => call.functionId === functionId);

beforeEach(() => {
  // Fakes Date alone. Real timers go on running, which the 20 ms pause and the waiting queries
  // below need.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date('2026-03-05T10:00:00') });
  const recommended = new Promise<void>((resolve) => {
    giveRecommended = resolve;
  });
  app = freshApp({
    answers: {
      // The friend's id is the type asked for, so the name on the screen tells which request it
      // came from.
      async [LIST]({ type }) {
        if (type === 2) await recommended;
        const one = friend(String(type), { activityFlag: '2', customerPhoneEncrypt: `sealed${type}` });
        // Null stands among the groups and among the friends, so the view has to get past both.
        return { data: { qyActiveData: null, qyGroupList: [null, { group: 'a', qyInfoList: [null, one] }] } };
      },
      'app.leads.getPrivacyNum': { data: { dataType: 0, privacyNum: '17000000001' } },
    },
  });
  dispatch({ type: 'Common/updateState', payload: { userInfo: { vexaErp: 'lin', pin: 'lin_xia' } } });
  playRouter('CircleFriendManage');
});
afterEach(() => {
  vi.useRealTimers();
});

it('puts friends under their letters, whatever their case, in the order of the answer', () => {
  const [one, two, three, four] = ['1', '2', '3', '4'].map((id) => friend(id));
  // 'b' and 'B' meet under B, null and a missing group meet under the empty letter, and a group
  // without a list still gets an empty section.
  const groups = [
    { group: 'b', qyInfoList: [one] },
    { group: null, qyInfoList: [two] },
    { group: 'A' },
    { group: 'B', qyInfoList: [three] },
    { qyInfoList: [four] },
  ];
  expect(generateSection(groups as never)).toEqual([
    { group: 'B', data: [one, three] },
    { group: '', data: [two, four] },
    { group: 'A', data: [] },
  ]);
});

it('never shows friends of the other kind, however late they come', async () => {
  render(<CircleContactView />);
  await press('我服务的');
  await screen.findByText('圈友1');
  // By now type 1 is chosen and shown, so this answer belongs to the kind that was left. The pause
  // gives it time to do harm.
  giveRecommended();
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect(screen.queryByText('圈友2')).toBeNull();
  expect(asked(LIST).map(({ params }) => [params.servicerErp, params.type])).toEqual([
    ['lin', 2],
    ['lin', 1],
  ]);
});

it('opens a friend with the month so far, and calls the one whose phone was pressed', async () => {
  const push = vi.spyOn(Actions, 'push').mockImplementation(() => {});
  giveRecommended();
  render(<CircleContactView />);
  fireEvent.click(await screen.findByText('圈友2'));
  // With the clock at 5 March, the period runs from the first of the month to that day.
  const qyInfo = { qyId: '2', qyPin: 'p2', startDate: '2026-03-01', endDate: '2026-03-05' };
  expect(push).toHaveBeenCalledWith({ routeName: 'CircleContactDetailView', props: { qyInfo, isRec: true } });

  await press(screen.getByRole('button', { name: '拨打电话 圈友2' }));
  await press('立即拨打');
  await waitFor(() =>
    expect(asked('app.leads.getPrivacyNum').map(({ params }) => params.customerPhone)).toEqual(['sealed2']),
  );
});
