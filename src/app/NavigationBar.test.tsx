/*
 * Tests NavigationBar by the tabs it renders and the moves it causes. A fake router and a listener
 * for routeChange write each jump, reset and announcement as one line into `did`, so a single
 * expectation covers both what happened and in which order. Tab changes come from presses or from
 * the switchTab event. What the rest of the application would answer is replaced by spies on
 * `neighbours` or by answers given to freshApp.
 */
import type { NavigationState } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { KivToast } from '#/components/dialog/KivToast';
import { type Router, setActions } from '#/shell/Actions';
import { EventEmitter, eventNameList, type TabTarget } from '#/shell/EventEmitter';
import { Global } from '#/shell/Global';
import { NavigationBar } from './NavigationBar';
import { neighbours } from './neighbours';

let did: string[];
/**
 * For example, a jump to DataDashboard with { mix: 1 } becomes: jump "DataDashboard" {"mix":1}.
 * Props that are undefined join as an empty string, so such a line ends in a space, and the
 * expected lines below must keep it.
 */
const note = (what: string, ...details: unknown[]) =>
  void did.push([what, ...details.map((d) => JSON.stringify(d))].join(' '));

/**
 * Only these three methods exist; the casts hide that from the compiler, and a call to any other
 * would throw.
 */
const router = {
  ...({} as Router),
  jumpTo: ({ routeName, props }) => note('jump', routeName, props),
  resetTo: ({ routeName }) => note('reset', routeName),
  getCurrentRoutes: () => [{ routeName: 'HomeView', params: {} }],
} as Router;

/**
 * The single route is also the current one, as index is 0.
 */
const at = (name: string) => ({ index: 0, routes: [{ name, key: name }] }) as unknown as NavigationState;
const show = (routeName = 'HomeView') => render(<NavigationBar router={router} navState={at(routeName)} />);
/**
 * The query form returns an empty list where there is no bar, which one case expects. The get form
 * in `chosen` throws if no tab is selected.
 */
const tabs = () => screen.queryAllByRole('tab').map((tab) => tab.getAttribute('aria-label'));
const chosen = () => screen.getAllByRole('tab', { selected: true }).map((tab) => tab.getAttribute('aria-label'));

/**
 * Wrapped in act, so that the state changes the event causes are applied before the test goes on.
 */
async function switchTab(tab: TabTarget) {
  await act(async () => EventEmitter.emit(eventNameList.switchTab, tab));
}

beforeEach(() => {
  freshApp();
  did = [];
  setActions(router);
  const announce = (names: readonly string[]) => note('announce', ...names);
  EventEmitter.addEventListener(eventNameList.routeChange, announce);
  // Vitest runs the returned function after each test. It needs the same `announce` that was
  // added, so that this listener does not write into the list of the next test.
  return () => EventEmitter.removeEventListener(eventNameList.routeChange, announce);
});

describe('the footer of a home', () => {
  it.each([
    ['a single edition', {}, 'HomeView', ['首页', '开单', '消息 100', '我的']],
    [
      'the new home of a manager',
      { newHomeGrayFlag: true, homeTemplateType: 'manager' },
      'HomeView',
      ['首页', '数据', '开单', '动态', '我的'],
    ],
    [
      'the new home of operators',
      { newHomeGrayFlag: true, homeTemplateType: 'operate' },
      'HomeView',
      ['首页', '数据', '动态', '我的'],
    ],
    ['a cpos user', { newHomeGrayFlag: true, isCposOnlyUser: true }, 'CposHomeView', ['首页', '消息 100', '我的']],
    ['any other screen', {}, 'OrderCheckout', []],
  ] as const)('of %s', (_, state, routeName, expected) => {
    vi.spyOn(neighbours, 'useUnreadMessageCount').mockReturnValue(100);
    // Must come before the render, because NavigationBar reads these fields of Global while it
    // renders.
    Object.assign(Global, state);
    show(routeName);
    expect(tabs()).toEqual(expected);
    // The label carries the full count of 100, while the visible badge stops at 99+.
    if (expected.some((label) => label.startsWith('消息'))) expect(screen.getByText('99+')).toBeTruthy();
  });

  it('marks the data tab on the pages it leads to, and the middle one after a press', async () => {
    Object.assign(Global, { newHomeGrayFlag: true, homeTemplateType: 'guide' });
    show('DataDashboard');
    expect(chosen()).toEqual(['数据']);
    vi.useFakeTimers();
    fireEvent.click(screen.getByRole('tab', { name: '开单' }));
    await act(() => vi.advanceTimersByTimeAsync(200));
    expect(chosen()).toEqual(['开单']);
    // With the 200 ms before, 700 ms lie between the two presses. Each choice is read 200 ms after
    // its own press.
    await act(() => vi.advanceTimersByTimeAsync(500));
    fireEvent.click(screen.getByRole('tab', { name: '数据' }));
    await act(() => vi.advanceTimersByTimeAsync(200));
    expect(chosen()).toEqual(['数据']);
  });

  it.each([
    ['a cpos user', true, 'CposHomeView'],
    ['a single edition', false, 'HomeView'],
  ])("of %s shows a skin's picture only for the state it was made for", (_, isCposOnlyUser, home) => {
    Global.isCposOnlyUser = isCposOnlyUser;
    // This skin has a picture for the unselected message tab only.
    vi.spyOn(neighbours, 'useThemeImages').mockReturnValue({ msgIcon: 'https://skin/message.png' });
    const { rerender, container } = show(home);
    expect(container.innerHTML).toContain('https://skin/message.png');
    // Now the message tab is selected and the other key is looked up. The skin lacks it, so the
    // picture has to go rather than stand in for the wrong state.
    rerender(<NavigationBar router={router} navState={at('MessageCenter')} />);
    expect(container.innerHTML).not.toContain('https://skin/message.png');
  });
});

describe('a change of the tab', () => {
  // Only the code `mixed` counts as mixed, so the other data rows need no answer of their own.
  const isMixed = async ({ erpCode }: { erpCode: string }) => ({ data: { isMixAll: erpCode === 'mixed' ? 1 : 0 } });
  const data: TabTarget = { type: 'data', pageRoute: 'CommonMiniApp', pageProps: { mix: 1 } };

  // The move is expected before the announcement. Where DataDashboard opens in place of the mini
  // app, the announcement still names CommonMiniApp, the route that was asked for. The franchise
  // store's row expects no announcement.
  it.each<[string, TabTarget, Partial<typeof neighbours>, string[]]>([
    ['home', { type: 'home', pageRoute: 'HomeView' }, {}, ['reset "HomeView"', 'announce "HomeView"']],
    [
      'news',
      { type: 'news', pageRoute: 'NewsDashboard', pageProps: { path: '/a' } },
      {},
      ['jump "NewsDashboard" {"path":"/a"}', 'announce "NewsDashboard"'],
    ],
    ['data', data, { mayOpenDataMiniApp: () => true }, ['jump "CommonMiniApp" {"mix":1}', 'announce "CommonMiniApp"']],
    [
      'data of a franchise store',
      data,
      { useUser: () => ({ franchiseStoreRole: 1 }) },
      ['jump "StoreSalesDashboard" '],
    ],
    ['data without the right to it', data, {}, ['jump "DataDashboard" {"mix":1}', 'announce "CommonMiniApp"']],
    [
      'mixed data',
      data,
      { useUser: () => ({ vexaErp: 'mixed' }), mayOpenDataMiniApp: () => true },
      ['jump "DataDashboard" {"mix":1,"isMixAll":true}', 'announce "CommonMiniApp"'],
    ],
  ])('to %s', async (_, tab, answers, expected) => {
    freshApp({ answers: { get_wob_mix_pre_white_list: isMixed } });
    // The names come out of Object.entries as plain strings; the cast to one of them only
    // satisfies the compiler.
    for (const [name, answer] of Object.entries(answers))
      vi.spyOn(neighbours, name as 'useUser').mockImplementation(answer as never);
    show();
    await switchTab(tab);
    // Some changes wait for an answer first, so the lines may come after switchTab has returned.
    await vi.waitFor(() => expect(did).toEqual(expected));
  });

  it('to news leaves the article that is open there', async () => {
    const article = { path: '/noticeDetail', pageParams: { code: 'A1' } };
    const jumpTo = vi.spyOn(router, 'jumpTo');
    show('NewsDashboard');
    await switchTab({ type: 'news', pageRoute: 'NewsDashboard' });
    // The jump's props are laid over the article's. toEqual ignores undefined values, so this
    // passes only if the jump names both path and pageParams as undefined; a prop left out would
    // keep the article's value.
    expect({ ...article, ...jumpTo.mock.lastCall?.[0].props }).toEqual({});
  });

  it('drops an answer that arrives after a later change', async () => {
    // A placeholder: the promise below runs its function at once and puts its own resolver here.
    let answer = (_: object) => {};
    const slowly = new Promise<object>((done) => {
      answer = done;
    });
    const { calls } = freshApp({ answers: { get_wob_mix_pre_white_list: () => slowly } });
    vi.spyOn(neighbours, 'mayOpenDataMiniApp').mockReturnValue(true);
    show();
    await switchTab(data);
    // The request must be out before the next change, or there would be no late answer to drop.
    await vi.waitFor(() => expect(calls).toHaveLength(1));
    await switchTab({ type: 'my', pageRoute: 'PersonalCenterNew' });
    answer({ data: {} });
    // Gives the late answer time to cause a wrong jump; without the wait the check could pass too
    // early.
    await act(() => new Promise((done) => setTimeout(done, 20)));
    expect(did).toEqual(['jump "PersonalCenterNew" ', 'announce "PersonalCenterNew"']);
  });

  it('says when the staff member has no right to open an order', async () => {
    const toast = vi.spyOn(KivToast, 'showString').mockReturnValue(undefined as never);
    show();
    await switchTab({ type: 'kaiDan' });
    expect(toast).toHaveBeenCalledWith('暂无开单权限，请联系店长', 2000, 'center');
    // The refusal ends the change: neither a move nor an announcement follows.
    expect(did).toEqual([]);
  });
});
