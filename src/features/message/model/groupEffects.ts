/*
 * Fills the tabs of the message center and the paged list below them. A summary load or a press on
 * a tab puts the choice and an empty list into the `messageCenter` state, then puts
 * `fetchMessageListByGroup` for page 0, which reads the list back from that state and writes the
 * new one. Two guards at module level, one for summary loads and one for choices, keep a late
 * summary answer from replacing a newer one or a tab pressed meanwhile that still exists.
 */
import { sayFailure } from '#/components/dialog/sayFailure';
import { modelPages } from '#/components/list/modelPages';
import { ListLoadingStateEnum } from '#/shell/enums';
import { newestOnly } from '#/shell/newest';
import type { Effects } from '#/shell/store';
import type { MessageCenterState } from '../messageCenterModel';
import type { Message } from '../messageRecords';
import { getMessageListByGroupSetting, listMessageGroupSummary } from '../messageService';

/** Loads of the tabs, and choices among them. */
const summaries = newestOnly();
export const choices = newestOnly();

/** Whatever is on its way comes to nothing. */
export function dropGroups(): void {
  for (const { drop } of [summaries, choices]) drop();
}

/**
 * Spread into the same `updateState` as the new choice, so that the old tab's messages never show
 * under the new one.
 */
const noMessages = (): Pick<MessageCenterState, 'messageListByGroup' | 'groupPageInfo' | 'groupListLoadingState'> => ({
  messageListByGroup: [],
  groupPageInfo: { page: 0, size: 10, totalPage: 0, totalCount: 0 },
  groupListLoadingState: ListLoadingStateEnum.end,
});

interface Tab {
  pushTarget: number;
  firstLevelCode: string;
  secondLevelCode?: string;
}

/**
 * Nobody waits for the page: `fetchGroupSummary` answers true once the tabs are there, even if
 * their messages then fail to load.
 */
const loadFirstPage = (tab: Tab, { put }: Effects) =>
  void put({ type: 'messageCenter/fetchMessageListByGroup', payload: { ...tab, page: 0, refreshFlag: true } });

/**
 * Without `isChoiceOpen` the load begins its own on `choices` when it is called, so only tabs
 * pressed after that count.
 */
interface SummaryLoad {
  pushTarget: number;
  /** Whether no tab has been pressed since the load began, which may be earlier than this. */
  isChoiceOpen?: () => boolean;
}

/** Loads the tabs and the messages of the latest group. Answers whether the tabs came. */
export async function fetchGroupSummary(
  { payload: { pushTarget, isChoiceOpen = choices.begin() } }: { payload: SummaryLoad },
  tools: Effects,
): Promise<boolean> {
  const { put, select } = tools;
  const isNewest = summaries.begin();
  const answer = await listMessageGroupSummary({ pushTarget });
  // An overtaken load leaves the state alone and answers true, so that its caller doesn't take it
  // for a failure.
  if (!isNewest()) return true;
  const groupSummaryList = answer.data;
  // A successful answer without an array counts as a failure too, since `some` and `find` below
  // need one. An empty array passes.
  if (!answer.success || !Array.isArray(groupSummaryList)) {
    sayFailure(answer, 'queryFailed');
    return false;
  }
  // Read after the wait, so this is the tab pressed during the request and not the one from before
  // it.
  const chosen = select((s) => s.messageCenter.selectedFirstLevelCode);
  if (!isChoiceOpen() && groupSummaryList.some(({ groupCode }) => groupCode === chosen)) {
    // A tab pressed meanwhile stays.
    put({ type: 'messageCenter/updateState', payload: { groupSummaryList } });
    return true;
  }
  // With tabs A and B, B opens if it is marked as latest, and A if neither is. An empty list gives
  // an empty code, and then no messages are asked for.
  const latest = groupSummaryList.find(({ isLatestGroup }) => isLatestGroup) ?? groupSummaryList[0];
  const firstLevelCode = latest?.groupCode ?? '';
  put({
    type: 'messageCenter/updateState',
    payload: {
      groupSummaryList,
      selectedFirstLevelCode: firstLevelCode,
      selectedSecondLevelCode: '',
      ...noMessages(),
    },
  });
  if (firstLevelCode) loadFirstPage({ pushTarget, firstLevelCode }, tools);
  return true;
}

export async function switchFirstLevel({ payload }: { payload: Tab }, tools: Effects): Promise<void> {
  const { pushTarget, firstLevelCode } = payload;
  // Called for its effect alone: `isChoiceOpen` of a summary load on its way turns false, and its
  // answer leaves this tab chosen.
  choices.begin();
  tools.put({
    type: 'messageCenter/updateState',
    payload: { selectedFirstLevelCode: firstLevelCode, selectedSecondLevelCode: '', ...noMessages() },
  });
  loadFirstPage({ pushTarget, firstLevelCode }, tools);
}

export async function switchSecondLevel({ payload }: { payload: Required<Tab> }, tools: Effects): Promise<void> {
  // The first level goes into the query only; the state keeps the one it has.
  const { pushTarget, firstLevelCode, secondLevelCode } = payload;
  choices.begin();
  tools.put({
    type: 'messageCenter/updateState',
    payload: { selectedSecondLevelCode: secondLevelCode, ...noMessages() },
  });
  loadFirstPage({ pushTarget, firstLevelCode, secondLevelCode }, tools);
}

interface PageLoad extends Tab {
  page?: number;
  size?: number;
  /** The page replaces what shows. */
  refreshFlag?: boolean;
}

const loadMessages = modelPages<Message, Tab>(({ id }) => String(id), sayFailure);

export async function fetchMessageListByGroup(
  { payload }: { payload: PageLoad },
  { put, select }: Effects,
): Promise<void> {
  const { pushTarget, firstLevelCode, secondLevelCode, page = 0, size = 10, refreshFlag } = payload;
  // An empty second level is left out of the query, which then asks for all kinds of message.
  const tab = { pushTarget, firstLevelCode, ...(secondLevelCode && { secondLevelCode }) };
  await loadMessages({
    searchRequest: tab,
    page: refreshFlag ? 0 : page,
    async load() {
      const query = { ...tab, page, size };
      // The answer carries its page beside `success`; here it moves into `data`, under the names
      // the shared pager works with.
      const { dataList: content, totalPage: totalPages, ...answer } = await getMessageListByGroupSetting(query);
      return { ...answer, data: { content, totalPages, totalCount: answer.totalCount ?? 0 } };
    },
    now() {
      const { messageListByGroup, groupListLoadingState } = select((s) => s.messageCenter);
      return { records: messageListByGroup, loadingState: groupListLoadingState };
    },
    show({ records, loadingState, totalPages: totalPage }, data) {
      // Without `data` the last `groupPageInfo` stays, and only the records and the loading state
      // change.
      put({
        type: 'messageCenter/updateState',
        payload: {
          messageListByGroup: records,
          groupListLoadingState: loadingState,
          ...(data && { groupPageInfo: { page, size, totalPage, totalCount: data.totalCount } }),
        },
      });
    },
  });
}
