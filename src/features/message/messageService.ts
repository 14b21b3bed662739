import { request } from '#/net/request';
import type { ServiceResult } from '#/net/result';
import type { GroupSummary, Message, MessageGroup, SearchRequest, SingleGroupPage } from './messageRecords';

const json = { header: { 'Content-Type': 'application/json' } };
/** Some are too long for a number. */
const bigNumKeys = ['id', 'instanceId'];

/** Since when messages are shown, in the server's words. */
export const getDisplayDays = () =>
  request<string>({ functionId: 'app.messageNotice.getDisplayDays', method: 'GET', params: {} });

/** @public */
export const getMessageListByPin = (params: object) =>
  request({ functionId: 'app.messageNotice.getMessageListByPin', method: 'GET', params });

/** Marks one message read; without `ids` all of the staff member's. */
export const reportRead = (params: { ids?: string }) =>
  request({ functionId: 'app.messageNotice.reportRead', method: 'POST', params });

export const queryMessageGroup = (params: object) =>
  request<MessageGroup[]>({ functionId: 'app.messageNotice.message.group', method: 'GET', params });

export interface SingleGroupQuery extends SearchRequest {
  beRead?: boolean;
  /** Asked for in place of the group. */
  businessType?: string;
  groupCode?: string;
}
export const querySingleGroupMessagePage = (params: SingleGroupQuery) =>
  request<SingleGroupPage>({
    functionId: 'app.messageNotice.message.oneGroup.page',
    method: 'GET',
    bigNumKeys,
    params,
  });

export const queryMessageDetailById = (params: { id: number | string }) =>
  request<Message>({ functionId: 'app.messageNotice.message.detail', method: 'GET', bigNumKeys, params });

/** Whether messages of any group are unread. */
export const hasUnreadMessage = () =>
  request<boolean>({ functionId: 'app.message.hasUnread', method: 'POST', params: {}, ...json });

export const listMessageGroupSummary = (params: { pushTarget: number }) =>
  request<GroupSummary[]>({ functionId: 'app.message.groupSummary', method: 'POST', params, ...json });

export interface GroupListQuery {
  pushTarget: number;
  firstLevelCode: string;
  /** Left out for all kinds of message. */
  secondLevelCode?: string;
  page: number;
  size: number;
}
/** The page stands beside `success`, not in `data`. */
export interface GroupListAnswer extends ServiceResult {
  dataList?: readonly Message[];
  totalPage?: number;
  totalCount?: number;
}
export const getMessageListByGroupSetting = (params: GroupListQuery): Promise<GroupListAnswer> =>
  request({ functionId: 'app.message.list', method: 'POST', bigNumKeys, params, ...json });
