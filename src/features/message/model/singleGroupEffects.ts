/*
 * Loads the message list of one group or business type, and the single message of the plain
 * detail. The list takes its filters from the `messageCenter` state, goes through the shared pager
 * and returns by `updateState`, together with the group that the answer names, which the next page
 * then asks for. Detail loads share one guard, so that only the newest fills `selectedMessage`.
 */
import { sayFailure } from '#/components/dialog/sayFailure';
import { modelPages } from '#/components/list/modelPages';
import { ListLoadingStateEnum } from '#/shell/enums';
import { newestOnly } from '#/shell/newest';
import type { Effects } from '#/shell/store';
import type { Message, SearchRequest } from '../messageRecords';
import * as service from '../messageService';

const details = newestOnly();

/** Whatever is on its way comes to nothing. */
export const dropSingleGroup = details.drop;

/**
 * Spread over the loaded values in `show`, so an error empties the list, the page count and the
 * group.
 */
const nothing = { selectedGroupCode: '', selectedGroupName: '', messageList: [], totalPage: 0 };
const loadMessages = modelPages<Message, SearchRequest>(({ id }) => String(id), sayFailure);

interface PageLoad {
  searchRequest: SearchRequest;
  /** The page replaces what shows. */
  refreshFlag?: boolean;
}

/** Loads a page of one business type or else one group, as far as its messages are read or unread. */
export async function queryMessageList(
  { searchRequest, refreshFlag = false }: PageLoad,
  { put, select }: Effects,
): Promise<void> {
  // Read once before the request: a filter changed while the page is on its way counts from the
  // next load on.
  const { readStatusFilter, selectedBusinessType, selectedGroupCode } = select((s) => s.messageCenter);
  await loadMessages({
    searchRequest,
    page: refreshFlag ? 0 : searchRequest.page,
    async load() {
      // Filter 0 sends no `beRead`, 1 sends false and 2 sends true.
      const { data, ...answer } = await service.querySingleGroupMessagePage({
        ...searchRequest,
        ...(readStatusFilter !== 0 && { beRead: readStatusFilter === 2 }),
        ...(selectedBusinessType ? { businessType: selectedBusinessType } : { groupCode: selectedGroupCode }),
      });
      const { messagePage, ...group } = data ?? {};
      const totalPages = Number(messagePage?.totalPages ?? 1);
      // Pages count from 0: page 2 of 3 is the last, as 2 + 1 is 3. An answer without a page count
      // is taken as one page.
      const last = searchRequest.page + 1 === totalPages;
      return { ...answer, data: { content: messagePage?.content, totalPages, last, ...group } };
    },
    now() {
      const { messageList: records, totalPage: totalPages, loadingState } = select((s) => s.messageCenter);
      return { records, totalPages, loadingState };
    },
    show({ records: messageList, loadingState, totalPages: totalPage }, data) {
      const { groupCode, groupName } = data ?? {};
      const group = { selectedGroupCode: groupCode ?? '', selectedGroupName: groupName ?? '' };
      // Group and `searchRequest` change only when data came; otherwise the state keeps the
      // request of the last page that did.
      put({
        type: 'messageCenter/updateState',
        payload: {
          messageList,
          loadingState,
          totalPage,
          ...(loadingState === ListLoadingStateEnum.error && nothing),
          ...(data && { ...group, searchRequest }),
        },
      });
    },
  });
}

export async function changeSearchValue(
  { payload }: { payload: Partial<SearchRequest> },
  { put, select }: Effects,
): Promise<void> {
  // Given fields win and the rest stay: page 0 and size 10 with a payload of page 1 give page 1
  // and size 10.
  const searchRequest = { ...select((s) => s.messageCenter.searchRequest), ...payload };
  put({ type: 'messageCenter/setSearchRequest', searchRequest });
}

/** Loads a message for the plain detail. Answers whether it came. */
export async function queryMessageDetailById(
  { payload: { id } }: { payload: { id?: number | string } },
  { put }: Effects,
): Promise<boolean> {
  // A missing or empty id, or 0, ends here without a request or a message.
  if (!id) return false;
  const isNewest = details.begin();
  const answer = await service.queryMessageDetailById({ id });
  // Overtaken by a newer detail: true, so that the caller doesn't report a failure.
  if (!isNewest()) return true;
  if (answer.success && answer.data) {
    // The id asked for replaces the one in the answer, so it keeps the form the caller gave it.
    put({ type: 'messageCenter/updateState', payload: { selectedMessage: { ...answer.data, id } } });
    return true;
  }
  sayFailure(answer, 'queryFailed');
  return false;
}
