/*
 * Runs the message center's model and effects against prepared answers, without any page. The open
 * helper starts a fresh app and offers short calls for the usual actions; the tests then check the
 * state, the requests sent and the toasts shown. Where the order of answers matters, slowly holds
 * them back and the test releases them by hand. Two lists are covered: messageListByGroup for the
 * tabs of the center, and messageList for the page of one group.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { type Fresh, freshApp } from '#/../tests/freshApp';
import { KivToast } from '#/components/dialog/KivToast';
import { Actions } from '#/shell/Actions';
import { Global } from '#/shell/Global';
import type { Message } from './messageRecords';

const SUMMARY = 'app.message.groupSummary';
const LIST = 'app.message.list';
const ONE_GROUP = 'app.messageNotice.message.oneGroup.page';
const GROUPS = 'app.messageNotice.message.group';
const READ = 'app.messageNotice.reportRead';

const toasts: string[] = [];
// The array is emptied in place because the spy pushes into this same one. The spy also replaces
// the real toast.
beforeEach(() => {
  toasts.length = 0;
  vi.spyOn(KivToast, 'showString').mockImplementation((text) => void toasts.push(text));
});

const rows = (...ids: number[]): Message[] => ids.map((id) => ({ id }));
const groups = (...codes: string[]) => codes.map((groupCode) => ({ groupCode, groupName: groupCode }));
const tab = (firstLevelCode: string) => ({ pushTarget: 0, firstLevelCode });

/**
 * The state comes as a function, so that each check reads the current one and not a snapshot from
 * the start. The ids are turned into numbers for short comparisons.
 */
function open(answers: Fresh['answers']) {
  const app = freshApp({ answers });
  const state = () => app.getState().messageCenter;
  return {
    ...app,
    state,
    ids: () => state().messageListByGroup.map(({ id }) => Number(id)),
    idsOfGroup: () => state().messageList.map(({ id }) => Number(id)),
    loadTabs: () => app.dispatch({ type: 'messageCenter/fetchGroupSummary', payload: { pushTarget: 0 } }),
    choose: (code: string) => app.dispatch({ type: 'messageCenter/switchFirstLevel', payload: tab(code) }),
    // Page 0 goes out as a refresh that replaces the list; later pages are added to it.
    load: (firstLevelCode: string, page: number) =>
      app.dispatch({
        type: 'messageCenter/fetchMessageListByGroup',
        payload: { ...tab(firstLevelCode), page, refreshFlag: page === 0 },
      }),
    loadGroup: (page: number) =>
      app.dispatch({
        type: 'messageCenter/queryMessageList',
        searchRequest: { sort: 0, page, size: 10 },
        refreshFlag: page === 0,
      }),
  };
}

/** Each answer waits until the test lets it go. */
function slowly<P>(answer: (params: P) => object) {
  // Released entries stay in the array, so an index keeps naming the same request: waiting[2] is
  // the third one made. For the same reason until expects the total number of requests so far, not
  // those still open.
  const waiting: Array<() => void> = [];
  const play = (params: P) => new Promise<object>((done) => waiting.push(() => done(answer(params))));
  return { waiting, play, until: (count: number) => vi.waitFor(() => expect(waiting).toHaveLength(count)) };
}
const numbers: Record<string, number> = { A: 10, B: 20 };
/**
 * The id tells where a message came from: tab A gives 10 on page 0 and 11 on page 1, tab B gives
 * 20 on page 0.
 */
const pageOfTab = ({ firstLevelCode = '', page = 0 }) => ({
  totalPage: 3,
  totalCount: 30,
  dataList: rows((numbers[firstLevelCode] ?? 0) + page),
});

// The last value counts the messages that arrive and also tells whether a list is requested:
// without groups there is no tab to load.
test.each([
  ['the latest group', [...groups('A'), { ...groups('B')[0], isLatestGroup: true }], 'B', 1],
  ['else the first', groups('A', 'B'), 'A', 1],
  ['none of none', [], '', 0],
])('opens %s', async (_, data, chosen, lists) => {
  const { loadTabs, state, calls } = open({ [SUMMARY]: { data }, [LIST]: pageOfTab });
  expect(await loadTabs()).toBe(true);
  await vi.waitFor(() => expect(state().messageListByGroup).toHaveLength(lists));
  expect(state().selectedFirstLevelCode).toBe(chosen);
  expect(calls.filter(({ functionId }) => functionId === LIST).map(({ params }) => params)).toEqual(
    lists ? [{ pushTarget: 0, firstLevelCode: chosen, page: 0, size: 10 }] : [],
  );
});

// The tab set by hand must outlast the failure, and exactly one toast must report it.
test('tabs that fail to load leave what is there, and say why', async () => {
  const { loadTabs, state, dispatch } = open({ [SUMMARY]: { success: false, message: '超时' } });
  dispatch({
    type: 'messageCenter/updateState',
    payload: { groupSummaryList: groups('A'), selectedFirstLevelCode: 'A' },
  });
  expect(await loadTabs()).toBe(false);
  expect([state().groupSummaryList.length, state().selectedFirstLevelCode, toasts.length]).toEqual([1, 'A', 1]);
});

test('pages follow one another, each message once, until the last page', async () => {
  // Message 8 is on two pages, as happens when a new message shifts the rest along. Pages 0 and 1
  // give 9, 8, 7 and the state -1, for more to come; page 2 adds 6 and ends at 0. Loading page 0
  // again drops the rest.
  const pages = [rows(9, 8), rows(8, 7), rows(6)];
  const { choose, load, ids, state } = open({
    [LIST]: ({ page }: { page: number }) => ({ totalPage: 3, totalCount: 5, dataList: pages[page] }),
  });
  await choose('A');
  await vi.waitFor(() => expect(ids()).toEqual([9, 8]));
  await load('A', 1);
  expect([ids(), state().groupListLoadingState]).toEqual([[9, 8, 7], -1]);
  await load('A', 2);
  expect([ids().length, state().groupListLoadingState, state().groupPageInfo.page]).toEqual([4, 0, 2]);
  await load('A', 0);
  expect(ids()).toEqual([9, 8]);
});

// The requests are, in order, A, B and A again; asking for page 1 while A still loads adds none.
test('a tab chosen while another one loads shows its own messages alone', async () => {
  const { waiting, play, until } = slowly(pageOfTab);
  const { choose, load, ids, state } = open({ [LIST]: play });
  void choose('A');
  await until(1);
  // The end of the list is reached while it loads.
  await load('A', 1);
  void choose('B');
  await until(2);
  void choose('A');
  await until(3);
  // The newest request is answered first. The two older answers come after it and must leave its
  // list alone, the first one too, although it belongs to the same tab.
  waiting[2]?.();
  await vi.waitFor(() => expect(ids()).toEqual([10]));
  waiting[1]?.();
  waiting[0]?.();
  void load('A', 1);
  await until(4);
  waiting[3]?.();
  await vi.waitFor(() => expect(ids()).toEqual([10, 11]));
  expect([state().selectedFirstLevelCode, state().groupListLoadingState]).toEqual(['A', -1]);
});

// The groups arrive after B was chosen. Taking the first of them, as on a first load, would throw
// the user back to A.
test('a tab chosen while the tabs load again stays', async () => {
  const { waiting, play, until } = slowly(() => ({ data: groups('A', 'B') }));
  const { loadTabs, choose, ids, state } = open({ [SUMMARY]: play, [LIST]: pageOfTab });
  const loading = loadTabs();
  await until(1);
  await choose('B');
  await vi.waitFor(() => expect(ids()).toEqual([20]));
  waiting[0]?.();
  await loading;
  expect([state().groupSummaryList.length, state().selectedFirstLevelCode, ids()]).toEqual([2, 'B', [20]]);
});

// Both cases end in state 2, but only the failed request shows a toast; a dataList that is no list
// passes silently.
test.each([
  ['fails', { success: false, message: '超时' }, 1],
  ['is damaged', { dataList: 5 }, 0],
])('a page that %s can be asked for again', async (_, answer, said) => {
  const { choose, state } = open({ [LIST]: answer });
  await choose('A');
  await vi.waitFor(() => expect(state().groupListLoadingState).toBe(2));
  expect(toasts).toHaveLength(said);
});

// Filter 0 leaves beRead out, 1 asks for false and 2 for true. A chosen kind is sent as
// businessType in place of the group code.
test.each([
  [0, '', { groupCode: 'G' }],
  [1, '', { groupCode: 'G', beRead: false }],
  [2, 'order_paid', { businessType: 'order_paid', beRead: true }],
])('the list of a group asks for what is chosen: filter %i, kind "%s"', async (readStatusFilter, kind, asked) => {
  // The page count comes as a string and has to end up as the number 2. Page 1 is then the last,
  // and as it repeats message 1 the list keeps a length of 1.
  const data = { groupCode: 'G', groupName: '订单', messagePage: { totalPages: '2', content: rows(1) } };
  const { loadGroup, dispatch, state, calls } = open({ [ONE_GROUP]: { data } });
  const chosen = { readStatusFilter, selectedBusinessType: kind, selectedGroupCode: 'G' };
  dispatch({ type: 'messageCenter/updateState', payload: chosen });
  await loadGroup(0);
  expect(calls[0]?.params).toEqual({ sort: 0, page: 0, size: 10, ...asked });
  expect(state()).toMatchObject({ selectedGroupName: '订单', loadingState: -1, totalPage: 2 });
  await loadGroup(1);
  expect([state().loadingState, state().searchRequest.page, state().messageList.length]).toEqual([0, 1, 1]);
});

test('the list of a group shows what was chosen last, and is empty after a failure', async () => {
  // The answer depends on the filter: message 1 for all, message 2 for unread, a failure for read.
  const { waiting, play, until } = slowly(({ beRead }: { beRead?: boolean }) =>
    beRead ? { success: false } : { data: { messagePage: { content: rows(beRead === undefined ? 1 : 2) } } },
  );
  const { loadGroup, dispatch, state, idsOfGroup } = open({ [ONE_GROUP]: play });
  const show = (readStatusFilter: number) => {
    dispatch({ type: 'messageCenter/updateState', payload: { readStatusFilter } });
    return loadGroup(0);
  };
  const all = show(0);
  await until(1);
  const unread = show(1);
  await until(2);
  // Unread was chosen last and is answered first; the late answer for all must not replace message
  // 2.
  waiting[1]?.();
  await unread;
  waiting[0]?.();
  await all;
  expect([idsOfGroup(), state().loadingState]).toEqual([[2], 0]);
  // A failed first page must not leave the unread messages standing under the "read" filter.
  const read = show(2);
  await until(3);
  waiting[2]?.();
  await read;
  expect([idsOfGroup(), state().loadingState, toasts.length]).toEqual([[], 2, 1]);
});

test.each([
  [true, 2, 0, 0],
  [true, 1, 1, 5],
  [false, 2, 1, 5],
])('counts what is unread (terminal %s, account %i)', async (isPosDevice, accountType, asked, count) => {
  // Adds up to 2 + 0 + 3 + 0 = 5: a missing count and one that is no number add nothing, and a
  // numeric string counts as its number.
  const data = [{ messageCount: 2 }, {}, { messageCount: '3' }, { messageCount: '-' }];
  const { dispatch, state, calls } = open({ [GROUPS]: { data } });
  Global.isPosDevice = isPosDevice;
  dispatch({ type: 'Common/setUserInfo', userInfo: { accountType } });
  await dispatch({ type: 'messageCenter/jumpToHomeHandle' });
  expect([calls.length, state().unreadMessageCountAll]).toEqual([asked, count]);
});

// What decides is whether ids are given: without them the request goes out with empty parameters
// and a toast confirms it.
test('marking all messages read is confirmed, marking one is not', async () => {
  const { dispatch, calls } = open({ [READ]: {} });
  await dispatch({ type: 'messageCenter/reportRead', payload: { ids: '7' } });
  expect(toasts).toEqual([]);
  await dispatch({ type: 'messageCenter/reportRead' });
  expect([toasts, calls.map(({ params }) => params)]).toEqual([['已全部标为已读'], [{ ids: '7' }, {}]]);
});

// The answer brings no message text, and a general one is expected in the toast.
test('an error of the gateway itself is told, too', async () => {
  const { dispatch } = open({ [READ]: { success: false, echo: true, code: '500' } });
  await dispatch({ type: 'messageCenter/reportRead' });
  expect(toasts).toEqual(['请求失败，请稍后重试']);
});

// The app becomes active twice, first with another page on the stack and then with the message
// center, yet the callback may run just once.
test('coming back to the foreground reloads the message center alone', async () => {
  const { dispatch } = open({});
  const onAppActiveCallback = vi.fn();
  dispatch({ type: 'messageCenter/updateState', payload: { onAppActiveCallback } });
  const stack = vi.spyOn(Actions, 'getCurrentRoutes');
  for (const routeName of ['OrderList', 'MessageCenter']) {
    stack.mockReturnValue([{ routeName, params: {} }]);
    await dispatch({ type: 'messageCenter/appActive' });
  }
  expect(onAppActiveCallback).toHaveBeenCalledOnce();
  stack.mockRestore();
});

test('nothing of the account stays after signing out, nor does it come later', async () => {
  const { waiting, play, until } = slowly(pageOfTab);
  const { choose, dispatch, state } = open({ [LIST]: play });
  void choose('A');
  await until(1);
  const payload = { selectedMessage: { id: 1 }, cachePushMessageArgs: {}, loginCompleteFlag: true };
  dispatch({ type: 'messageCenter/updateState', payload });
  await dispatch({ type: 'messageCenter/messageLogout' });
  // Kept by reference: the check with toBe below fails if the late answer replaces the state
  // object at all, even with equal contents.
  const empty = state();
  waiting[0]?.();
  // Gives the released answer time to run through the effects; checking at once would pass even if
  // it were stored a moment later.
  await new Promise((done) => setTimeout(done, 20));
  expect(state()).toBe(empty);
  expect(empty).toMatchObject({ selectedMessage: {}, cachePushMessageArgs: null, loginCompleteFlag: false });
  expect([empty.selectedFirstLevelCode, empty.messageListByGroup]).toEqual(['', []]);
});
