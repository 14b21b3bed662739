import { oneRowEach } from '#/components/common/recordPages';
import { sayFailure } from '#/components/common/sayFailure';
import { ListLoadingStateEnum } from '#/shell/enums';
import { newestOnly } from '#/shell/newest';
import type { Effects } from '#/shell/store';
import type { MessageCenterState } from '../messageCenterModel';
import { getMessageListByGroupSetting, listMessageGroupSummary } from '../messageService';

/** Loads of the tabs, choices among them, and loads of the chosen tab's messages. */
const summaries = newestOnly();
const choices = newestOnly();
const lists = newestOnly();

/** Whatever is on its way comes to nothing. */
export function dropGroups(): void {
  for (const { drop } of [summaries, choices, lists]) drop();
}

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

const loadFirstPage = (tab: Tab, { put }: Effects) =>
  void put({ type: 'messageCenter/fetchMessageListByGroup', payload: { ...tab, page: 0, refreshFlag: true } });

/** Loads the tabs and the messages of the latest group. Answers whether the tabs came. */
export async function fetchGroupSummary(
  { payload: { pushTarget } }: { payload: { pushTarget: number } },
  tools: Effects,
): Promise<boolean> {
  const { put, select } = tools;
  const isNewest = summaries.begin();
  const isChoiceOpen = choices.begin();
  const answer = await listMessageGroupSummary({ pushTarget });
  if (!isNewest()) return true;
  const groupSummaryList = answer.data;
  if (!answer.success || !Array.isArray(groupSummaryList)) {
    sayFailure(answer, 'queryFailed');
    return false;
  }
  const chosen = select((s) => s.messageCenter.selectedFirstLevelCode);
  if (!isChoiceOpen() && groupSummaryList.some(({ groupCode }) => groupCode === chosen)) {
    // A tab pressed meanwhile stays.
    put({ type: 'messageCenter/updateState', payload: { groupSummaryList } });
    return true;
  }
  const latest = groupSummaryList.find(({ isLatestGroup }) => isLatestGroup) ?? groupSummaryList[0];
  const firstLevelCode = latest?.groupCode ?? '';
  lists.drop();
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
  choices.begin();
  tools.put({
    type: 'messageCenter/updateState',
    payload: { selectedFirstLevelCode: firstLevelCode, selectedSecondLevelCode: '', ...noMessages() },
  });
  loadFirstPage({ pushTarget, firstLevelCode }, tools);
}

export async function switchSecondLevel({ payload }: { payload: Required<Tab> }, tools: Effects): Promise<void> {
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
  /** The page replaces what shows. Only pages that follow wait for the one before them. */
  refreshFlag?: boolean;
}

export async function fetchMessageListByGroup({ payload }: { payload: PageLoad }, tools: Effects): Promise<void> {
  const { put, select } = tools;
  const { pushTarget, firstLevelCode, secondLevelCode = '', page = 0, size = 10, refreshFlag = false } = payload;
  const { loading, complete, end, error } = ListLoadingStateEnum;
  if (!refreshFlag && select((s) => s.messageCenter.groupListLoadingState) === loading) return;
  const isNewest = lists.begin();
  put({ type: 'messageCenter/updateState', payload: { groupListLoadingState: loading } });

  const tab = { pushTarget, firstLevelCode, ...(secondLevelCode && { secondLevelCode }) };
  const answer = await getMessageListByGroupSetting({ ...tab, page, size });
  const now = select((s) => s.messageCenter);
  const isChosen = now.selectedFirstLevelCode === firstLevelCode && now.selectedSecondLevelCode === secondLevelCode;
  if (!isNewest() || !isChosen) return;
  // Stands unless the messages can be shown.
  put({ type: 'messageCenter/updateState', payload: { groupListLoadingState: error } });
  if (!answer.success) return sayFailure(answer);
  const { totalPage = 0, totalCount = 0 } = answer;
  const shown = refreshFlag ? [] : now.messageListByGroup;
  put({
    type: 'messageCenter/updateState',
    payload: {
      messageListByGroup: oneRowEach([...shown, ...(answer.dataList ?? [])], ({ id }) => String(id)),
      groupPageInfo: { page, size, totalPage, totalCount },
      groupListLoadingState: page + 1 >= totalPage ? complete : end,
    },
  });
}
