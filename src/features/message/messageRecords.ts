import type { MessageJump } from './push/jump';

export interface Message {
  id: number | string;
  title?: string;
  content?: string;
  createTime?: string | number;
  beRead?: boolean;
  groupName?: string;
  /** Kind of message, such as "service_form_notice". */
  businessType?: string;
  /** What it opens, a `MessageJump` as JSON text. */
  extras?: string | null;
  /** The same as a record; only in the list of a single group. */
  extrasJson?: (MessageJump & { startUserName?: string; startVexaPin?: string }) | null;
}

/** Messages of one topic with the number of unread ones. */
export interface MessageGroup {
  groupCode: string;
  groupName: string;
  messageCount?: number;
}

/** A kind of message within a group. */
export interface MessageSetting {
  messageCode: string;
  messageName: string;
}

/** A group as a tab of the message center. */
export interface GroupSummary {
  groupCode: string;
  groupName: string;
  /** Chosen when the message center opens. */
  isLatestGroup?: boolean;
  /** Addresses of the tab's pictures. */
  iconUrlSelected?: string;
  iconUrlUnselected?: string;
  unreadMessageCount?: number;
  messageSettingItems?: readonly MessageSetting[];
}

/** Pages count from 0. */
export interface GroupPageInfo {
  page: number;
  /** Of each page. */
  size: number;
  totalPage: number;
  totalCount: number;
}

export interface SearchRequest {
  sort: number;
  page: number;
  size: number;
}

export interface SingleGroupPage {
  groupCode?: string;
  groupName?: string;
  messagePage?: { totalPages?: number; content?: readonly Message[] };
}
