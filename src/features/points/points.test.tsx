/*
 * Drives the points screens and the staff search with answers keyed by function id, and checks
 * what is rendered, which requests went out, where the router stack ends and what the toasts said.
 * Screen tests first set up the app, through `open` where a screen needs answers or rights, then
 * `playRouter` if navigation matters, then render. Answers that must come late are promises whose
 * resolvers the test keeps and calls itself, so it decides the order of replies.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { beforeEach, describe, expect, it, test, vi } from 'vitest';
import { type Fresh, freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { press } from '#/../tests/press';
import { KivDialog } from '#/components/dialog/KivDialog';
import { KivToast } from '#/components/dialog/KivToast';
import { ALLOWED_MENU_ROUTERS, PERMISSION_BUTTONS } from '#/features/permissions/permissions';
import { dispatch } from '#/shell/store';
import EmployeePointsAppealResult from './appeal/EmployeePointsAppealResult';
import { MANAGER_ROLE_CODES } from './constants';
import EmployeePointsGrant from './form/EmployeePointsGrant';
import EmployeePointsHome from './home/EmployeePointsHome';
import EmployeePointsBasicOperation from './operation/EmployeePointsBasicOperation';
import { PersonalPointsList } from './own/PersonalPointsList';
import { PointsRecordCard } from './own/PointsRecordCard';
import { PickSheet } from './PickSheet';
import type { PointsRecord } from './pointsRecords';
import { queryStaffPage } from './pointsService';
import EmployeePointsIssueRecord from './store/EmployeePointsIssueRecord';

/**
 * Throws unless exactly one button matches, so looking one up is a check in itself.
 */
const button = (name: string | RegExp) => screen.getByRole('button', { name });
/**
 * Gives pending replies 20 ms of real time inside `act`. Where nothing is expected to change,
 * `waitFor` would pass at once and prove nothing, so the tests wait this out first.
 */
const settle = () => act(() => new Promise((resolve) => setTimeout(resolve, 20)));

/**
 * The rights become children of the points menu in the store, which is where `useMay` looks for
 * them. Without rights the menu is still there, with no children. Call it before rendering, or the
 * screen starts without its menu.
 */
function open(answers: Fresh['answers'], rights: Array<keyof typeof PERMISSION_BUTTONS> = []) {
  const app = freshApp({ answers });
  const childMenuList = rights.map((right) => ({ menuCode: PERMISSION_BUTTONS[right] }));
  const menu = { moduleSource: 2, menuRouter: ALLOWED_MENU_ROUTERS.EmployeePointsHome, childMenuList };
  dispatch({ type: 'PowerInfo/updateState', payload: { powerInfoList: [{ moduleAppList: [menu] }] as never } });
  return app;
}

/**
 * Toasts land here instead of on the screen. Tests compare the whole list, so an unexpected extra
 * toast fails them too; it is emptied before each test.
 */
let said: string[];
beforeEach(() => {
  said = [];
  vi.spyOn(KivToast, 'showString').mockImplementation((text) => void said.push(text));
});

// Both fields count: with `isAppealed` 1, status 1 gives the hint and the button, while status 3
// leaves only the hint. An unlisted appeal state such as 5 must offer nothing, just like a record
// without any state.
test.each<[Partial<PointsRecord>, string[]]>([
  [{ status: 1, isAppealed: 1 }, ['对扣减有异议，可以申诉', '申诉']],
  [{ status: 3, isAppealed: 1 }, ['对扣减有异议，可以申诉']],
  [{ status: 2, isAppealed: 2 }, ['申诉中', '申诉详情']],
  [{ status: 4, isAppealed: 3 }, ['(已失效)', '申诉成功', '申诉详情']],
  [{ status: 1, isAppealed: 4 }, ['申诉失败', '申诉详情']],
  [{ status: 1, isAppealed: 5 }, []],
  [{}, []],
])('offers what can be done about a deduction: %j', (state, expected) => {
  freshApp();
  const nothing = () => {};
  render(
    <PointsRecordCard
      item={{ flowId: '1', ...state }}
      isDeduct
      onDetailPress={nothing}
      onActionPress={nothing}
      onImagePress={nothing}
    />,
  );
  // Collects only texts about appeals or expiry, in the order they stand on the card, so the
  // comparison also catches a surplus button. The `queryAll` form returns an empty list where
  // `getAll` would throw, which the last two rows rely on.
  const texts = screen.queryAllByText(/申诉|失效/).map(({ textContent }) => textContent);
  expect(texts).toEqual(expected);
});

describe('the home of points', () => {
  const ROLES = 'app.base.user.roles';

  // Each row holds the answer about roles, a text to wait for and the routes left at the end. When
  // the roles can't be read, the page takes itself off the stack, so `points` is gone.
  it.each<[string, object, RegExp, string[]]>([
    [
      'a manager',
      { data: { roleList: [{ roleCode: MANAGER_ROLE_CODES[0] }] } },
      /积分卡已全部发放/,
      ['home', 'points'],
    ],
    ['anybody else', { data: {} }, /暂无积分记录/, ['home', 'points']],
    ['nobody whose role is unknown', { success: false }, /员工积分/, ['home']],
  ])('is there for %s', async (_, answer, text, routes) => {
    open({ [ROLES]: answer, 'app.points.flow.list': {}, 'app.points.account': {} });
    const stack = playRouter('home', 'points');
    render(<EmployeePointsHome />);
    await screen.findByText(text);
    await waitFor(() => expect(stack).toEqual(routes));
  });
});

it("shows no period's total under another", async () => {
  const answers: Array<() => void> = [];
  // The first question stays open until the test answers it. The one for `flowType` 2 fails at
  // once, and its stored resolver then does nothing, since a promise settles only once.
  open({
    'app.points.account': ({ flowType }: { flowType: number }) =>
      new Promise<object>((resolve) => {
        answers.push(() => resolve({ data: { positivePointsTotal: 12, negativePointsTotal: '3' } }));
        if (flowType === 2) resolve({ success: false });
      }),
  });
  render(<PersonalPointsList />);
  await press('扣减');
  await screen.findByText('重新加载');
  // Now the first tab's total arrives, while the deductions are on show. Neither `+12` nor `-12`
  // may appear: the total isn't known for this tab, so `--` has to stay.
  answers[0]?.();
  await settle();
  expect([screen.queryByText('+12'), screen.queryByText('-12'), screen.queryByText('--')]).toEqual([
    null,
    null,
    expect.anything(),
  ]);
});

it("keeps a period's total when the answer to an earlier question comes late", async () => {
  let answer = () => {};
  open({
    'app.points.account': ({ flowType }: { flowType: number }) =>
      flowType === 2
        ? { data: { negativePointsTotal: 3 } }
        : new Promise<object>((resolve) => {
            // Set when the first tab asks; until then `answer` does nothing. Here the deductions
            // succeed at once with 3, so the late 12 would have a good total to overwrite.
            answer = () => resolve({ data: { positivePointsTotal: 12 } });
          }),
  });
  render(<PersonalPointsList />);
  await press('扣减');
  await screen.findByText('-3');
  answer();
  await settle();
  screen.getByText('-3');
});

it('shows every record, also those without a number', async () => {
  // None has a `flowId`, so the service falls back on page and place and the row keys become
  // `0/0`, `0/1` and `0/2`. Points come as strings here, as the gateway may send them.
  const flowList = ['09:00', '10:00', '11:00'].map((createTime) => ({
    createTime,
    detailName: '服务之星',
    points: '5',
  }));
  open({ 'app.points.account': { data: { flowList, positivePointsTotal: '15' } } });
  render(<PersonalPointsList />);
  expect(await screen.findAllByText('+5')).toHaveLength(3);
  expect(screen.getByText('+15')).toBeTruthy();
});

it.each(['fileUrl', 'ossUrl'])('shows the pictures of an appeal that come as %s', (field) => {
  freshApp();
  const { container } = render(
    <EmployeePointsAppealResult
      item={{ isAppealed: 2, appealAttachments: [{ [field]: 'https://a.test/proof.jpg' }] }}
    />,
  );
  expect(container.innerHTML).toContain('https://a.test/proof.jpg');
});

describe('a grant', () => {
  // The rule for deductions comes first, so a form that simply took the first rule would fail.
  // Card names join rule and card code: `moreB` can only be card B of the rule `more`.
  const answers = {
    'app.staff.page': { data: { content: [{ name: '林夏', vexaErp: 'lin' }], last: true } },
    'app.points.rule.list': {
      data: {
        list: [
          { ruleCode: 'less', directionCode: 2 },
          { ruleCode: 'more', directionCode: 1 },
        ],
      },
    },
    'app.points.rule.detail.list': ({ ruleCode }: { ruleCode: string }) => ({
      data: {
        list: ['A', 'B'].map((code, at) => ({ itemId: at + 1, pid: 0, detailCode: code, detailName: ruleCode + code })),
      },
    }),
  };
  const reason = () => screen.getByRole<HTMLInputElement>('textbox', { name: '发放理由' });
  // Opens the sheet, picks a card and confirms. The opening button is matched by the start of its
  // name, so this works again after a card has been chosen.
  const choose = async (name: string) => {
    await press(button(/^积分卡 /));
    await press(await screen.findByRole('radio', { name }));
    await press(button('确定'));
  };

  it('goes out once, and closes only its own page', async () => {
    let answer = () => {};
    const { calls } = open(
      {
        ...answers,
        'app.points.grant': () =>
          new Promise<object>((resolve) => {
            // Holds the grant's reply back, so that the router can change while the request is
            // still under way.
            answer = () => resolve({});
          }),
      },
      ['PointsIssue'],
    );
    playRouter('home', 'grant');
    render(<EmployeePointsGrant />);
    await press(button(/^获得员工/));
    await press(await screen.findByRole('radio', { name: /林夏/ }));
    await press(button('确定'));
    await choose('moreB');
    fireEvent.change(reason(), { target: { value: ' 帮忙 ' } });
    await press(button('确认发放'));
    await waitFor(() => expect(calls.at(-1)?.functionId).toBe('app.points.grant'));
    // Another page now lies over the form. Going back one step on success would close `message`;
    // the form has to remove its own entry and leave `home` and `message`.
    const stack = playRouter('home', 'grant', 'message');
    answer();
    await settle();
    expect(stack).toEqual(['home', 'message']);
    const grants = calls.filter(({ functionId }) => functionId === 'app.points.grant');
    // A single entry proves that the grant went out once. The number is made by the form, so just
    // its type is checked, and the typed ` 帮忙 ` must have lost its spaces.
    expect(grants.map(({ params }) => params)).toEqual([
      {
        bookingNo: expect.any(String),
        vexaErp: 'lin',
        ruleCode: 'more',
        detailCode: 'B',
        evidenceAttachments: [],
        evidenceRemark: '帮忙',
      },
    ]);
    expect(said).toEqual(['已发放']);
  });

  it('lets the AI write, but never over what was typed, nor for an earlier choice', async () => {
    const waiting: Array<() => void> = [];
    open(
      {
        ...answers,
        'app.points.reason.suggest': ({ detailCode }: { detailCode: string }) =>
          new Promise<object>((resolve) => {
            waiting.push(() => resolve({ data: { reason: `for ${detailCode}` } }));
          }),
      },
      ['PointsIssue'],
    );
    render(<EmployeePointsGrant />);
    await press(button('AI 帮写'));
    // Without a card there is nothing to suggest a reason for: a toast says so and no request
    // leaves.
    expect([said, waiting]).toEqual([['请选择积分卡'], []]);
    await choose('moreA');
    await act(() => new Promise((resolve) => setTimeout(resolve, 500)));
    // Asks for card A, then switches to B before the reply. When `for A` comes, the field must
    // stay empty, as it would explain the wrong card.
    await press(button('AI 帮写'));
    await choose('moreB');
    waiting[0]?.();
    await settle();
    expect(reason().value).toBe('');

    // The dialog is replaced by a spy, so the question stays unanswered until the test calls its
    // `onConfirm`. Until then the count of requests must stay at 1; afterwards the suggestion may
    // replace `typed`.
    const ask = vi.spyOn(KivDialog, 'showCommon').mockReturnValue();
    fireEvent.change(reason(), { target: { value: 'typed' } });
    await press(button('AI 帮写'));
    expect(waiting).toHaveLength(1);
    act(() => ask.mock.lastCall?.[0].onConfirm?.());
    await settle();
    waiting[1]?.();
    await waitFor(() => expect(reason().value).toBe('for B'));
  });
});

it('leads to the form only while there are cards, and shows nothing to those without the right', async () => {
  let answer = () => {};
  // One promise serves every request for the list, so the button is pressed while the number of
  // cards left is still unknown. Once it turns out to be 0, a toast takes the place of the form.
  const late = new Promise<object>((resolve) => {
    answer = () => resolve({ data: { remainingGrant: 0 } });
  });
  const answers = { 'app.points.flow.list': () => late, 'app.points.rule.list': {} };
  open(answers, ['PointsIssue']);
  const stack = playRouter('home');
  const { unmount } = render(<EmployeePointsIssueRecord />);
  await press(button('发放积分'));
  answer();
  await screen.findByText('暂无积分记录');
  expect([stack, said]).toEqual([['home'], ['积分卡已全部发放']]);
  unmount();
  // The same answers without the right. No calls at all means that the screen is held back before
  // it loads anything, not merely hidden afterwards.
  const { calls } = open(answers);
  render(<EmployeePointsIssueRecord />);
  await screen.findByText('暂无此功能权限，请联系店长');
  expect(calls).toEqual([]);
});

it('takes the button away once a month is confirmed, though the list fails to load again', async () => {
  const summary = { summaryCode: 'm', year: 2026, month: 11, directionCode: 2, canConfirm: 1, isConfirmed: 0 };
  // Confirming succeeds but takes the line down, so each later load of the list fails. The button
  // must go on the strength of the confirmation alone, and the month already loaded must stay.
  let isLineUp = true;
  open(
    {
      'app.points.commission.performance.list': () =>
        isLineUp ? { data: { list: [{ ...summary, deductAmount: '5' }] } } : { success: false },
      'app.points.commission.confirm': () => {
        isLineUp = false;
        return {};
      },
    },
    ['PointsBasicOperation'],
  );
  render(<EmployeePointsBasicOperation />);
  await screen.findByText('-¥5.00');
  await press(button(/^确认/));
  await waitFor(() => expect(screen.queryByRole('button', { name: /^确认/ })).toBeNull());
  screen.getByText('2026年11月');
});

// `Amy` could be an account, so that is tried first; finding nobody, the service asks by name and
// remembers the word, so page 2 goes straight to the name. `amy01` is found as an account and
// stays one. `林` has no Latin letters and is only a name.
test.each([
  ['Amy', ['vexaErp Amy 1', 'name Amy 1', 'name Amy 2'], ['Amy Wong']],
  ['amy01', ['vexaErp amy01 1', 'vexaErp amy01 2'], ['Amy Wong']],
  ['林', ['name 林 1', 'name 林 2'], []],
])('colleagues are looked for by "%s" as %o, until a page is empty', async (word, asked, found) => {
  const amy = { name: 'Amy Wong', vexaErp: 'amy01' };
  const { calls } = freshApp({
    answers: {
      'app.staff.page': ({ name, vexaErp, page }: { name?: string; vexaErp?: string; page: number }) => {
        const isFound = vexaErp ? amy.vexaErp === vexaErp : amy.name.includes(name ?? '');
        // No `last` is sent, so the service must infer it: a page with somebody on it may have a
        // successor, an empty one ends the search.
        return { data: { content: Number(page) === 1 && isFound ? [amy] : [] } };
      },
    },
  });
  // These must run one after the other, since the second question depends on what the first has
  // learned about the word.
  const first = await queryStaffPage({ word }, 0);
  const next = await queryStaffPage({ word }, 1);
  expect(
    calls.map(({ params: { name, vexaErp, page } }) => `${name ? 'name' : 'vexaErp'} ${name ?? vexaErp} ${page}`),
  ).toEqual(asked);
  expect(first.data?.content?.map(({ name }) => name)).toEqual(found);
  expect([first.data?.last, next.data?.last]).toEqual([!found.length, true]);
});

it('finds others of the name that it has begun with', async () => {
  freshApp();
  const load = vi.fn(async () => ({ success: true, data: { content: [{ name: '林夏' }], last: true } }));
  const onSearch = vi.fn();
  render(
    <PickSheet
      title=""
      load={load}
      keyOf={({ name }) => name}
      textOf={(one) => one}
      searchPlaceholder="find"
      firstWord="林夏"
      onSearch={onSearch}
      emptyText=""
      onConfirm={() => {}}
      onClose={() => {}}
    />,
  );
  await screen.findByText('林夏');
  // Enter is pressed with the word unchanged. The sheet must still search afresh, and report only
  // this search, not the load it opened with.
  fireEvent.keyDown(screen.getByPlaceholderText('find'), { key: 'Enter' });
  await waitFor(() => expect(load).toHaveBeenCalledTimes(2));
  expect(onSearch).toHaveBeenCalledExactlyOnceWith('林夏');
});
