import { ListLoadingStateEnum } from '#/shell/enums';
import { defineModel, keeping, later, mergeState } from '#/shell/store';
import type { GroupPageInfo, GroupSummary, Message, MessageGroup, SearchRequest } from './messageRecords';

export interface MessageCenterState {
  /** Unread messages of all groups. */
  unreadMessageCountAll: number;
  /** Since when messages are shown, in the server's words. */
  displayDayStr: string;
  messageGroupList: readonly MessageGroup[];

  // The list of a single group.
  searchRequest: SearchRequest;
  loadingState: ListLoadingStateEnum;
  totalPage: number;
  messageList: readonly Message[];
  /** 0: all, 1: unread, 2: read. */
  readStatusFilter: number;
  /** As the last answer names them. */
  selectedGroupCode: string;
  selectedGroupName: string;
  /** Wins over the group. */
  selectedBusinessType: string;

  /** What the plain detail shows. */
  selectedMessage: Partial<Message>;

  /** Notices may be opened. */
  loginCompleteFlag: boolean;
  /** The notice that waits for the end of the login, as the host gave it. */
  cachePushMessageArgs: unknown;
  /** Runs when the application comes back to the foreground with the message center on top. */
  onAppActiveCallback: () => void;

  // The message center.
  groupSummaryList: readonly GroupSummary[];
  selectedFirstLevelCode: string;
  /** Empty for all kinds of message. */
  selectedSecondLevelCode: string;
  messageListByGroup: readonly Message[];
  groupPageInfo: GroupPageInfo;
  groupListLoadingState: ListLoadingStateEnum;
}

export const initialMessages = (): MessageCenterState => ({
  unreadMessageCountAll: 0,
  displayDayStr: '',
  messageGroupList: [],
  searchRequest: { sort: 0, page: 0, size: 10 },
  loadingState: ListLoadingStateEnum.end,
  totalPage: 0,
  messageList: [],
  readStatusFilter: 0,
  selectedGroupCode: '',
  selectedGroupName: '',
  selectedBusinessType: '',
  selectedMessage: {},
  loginCompleteFlag: false,
  cachePushMessageArgs: null,
  onAppActiveCallback() {},
  groupSummaryList: [],
  selectedFirstLevelCode: '',
  selectedSecondLevelCode: '',
  messageListByGroup: [],
  groupPageInfo: { page: 0, size: 10, totalPage: 0, totalCount: 0 },
  groupListLoadingState: ListLoadingStateEnum.end,
});

/** The messages of the signed-in staff member and the push notices that announce them. */
export const messageCenter = defineModel({
  namespace: 'messageCenter',
  state: initialMessages(),
  effects: later(() => import('./messageCenterEffects')),
  reducers: {
    updateState: mergeState<MessageCenterState>,
    setSearchRequest: keeping<MessageCenterState>()('searchRequest'),
    setStateInit: (): MessageCenterState => initialMessages(),
  },
});

declare module '#/shell/store' {
  interface Models {
    messageCenter: typeof messageCenter;
  }
}
