import { oneRowEach } from '#/components/common/recordPages';
import { sayFailure } from '#/components/common/sayFailure';
import { ListLoadingStateEnum } from '#/shell/enums';
import { newestOnly } from '#/shell/newest';
import type { Effects } from '#/shell/store';
import * as service from '../messageService';
import type { SearchRequest } from '../records';

const lists = newestOnly();
const details = newestOnly();

/** Whatever is on its way comes to nothing. */
export function dropSingleGroup(): void {
  for (const { drop } of [lists, details]) drop();
}

interface PageLoad {
  searchRequest: SearchRequest;
  /** The page replaces what shows. Only pages that follow wait for the one before them. */
  refreshFlag?: boolean;
}

/** Loads a page of one business type or else one group, as far as its messages are read or unread. */
export async function queryMessageList(
  { searchRequest, refreshFlag = false }: PageLoad,
  { put, select }: Effects,
): Promise<void> {
  const { loading, complete, end, error } = ListLoadingStateEnum;
  const { loadingState, readStatusFilter, selectedBusinessType, selectedGroupCode } = select((s) => s.messageCenter);
  if (!refreshFlag && loadingState === loading) return;
  const isNewest = lists.begin();
  put({ type: 'messageCenter/updateState', payload: { loadingState: loading } });

  const answer = await service.querySingleGroupMessagePage({
    ...searchRequest,
    ...(readStatusFilter !== 0 && { beRead: readStatusFilter === 2 }),
    ...(selectedBusinessType ? { businessType: selectedBusinessType } : { groupCode: selectedGroupCode }),
  });
  if (!isNewest()) return;
  const shown = refreshFlag ? [] : select((s) => s.messageCenter.messageList);
  // Stands unless the messages can be shown.
  put({
    type: 'messageCenter/updateState',
    payload: { selectedGroupCode: '', selectedGroupName: '', messageList: [], loadingState: error, totalPage: 0 },
  });
  if (!answer.success) return sayFailure(answer);
  const { groupCode, groupName, messagePage } = answer.data ?? {};
  const { totalPages, content } = messagePage ?? {};
  const totalPage = Number(totalPages ?? 1);
  put({ type: 'messageCenter/setSearchRequest', searchRequest: { ...searchRequest } });
  put({
    type: 'messageCenter/updateState',
    payload: {
      selectedGroupCode: groupCode ?? '',
      selectedGroupName: groupName ?? '',
      messageList: oneRowEach([...shown, ...(content ?? [])], ({ id }) => String(id)),
      loadingState: searchRequest.page + 1 === totalPage ? complete : end,
      totalPage,
    },
  });
}

export async function changeSearchValue(
  { payload }: { payload: Partial<SearchRequest> },
  { put, select }: Effects,
): Promise<void> {
  const searchRequest = { ...select((s) => s.messageCenter.searchRequest), ...payload };
  put({ type: 'messageCenter/setSearchRequest', searchRequest });
}

/** Loads a message for the plain detail. Answers whether it came. */
export async function queryMessageDetailById(
  { payload: { id } }: { payload: { id?: number | string } },
  { put }: Effects,
): Promise<boolean> {
  if (!id) return false;
  const isNewest = details.begin();
  const answer = await service.queryMessageDetailById({ id });
  if (!isNewest()) return true;
  if (answer.success && answer.data) {
    put({ type: 'messageCenter/updateState', payload: { selectedMessage: { ...answer.data, id } } });
    return true;
  }
  sayFailure(answer, 'queryFailed');
  return false;
}
