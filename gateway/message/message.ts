/*
 * Serves the message centre through two families of services, which differ in the form of their
 * answers. Each call builds the caller's inbox with inboxOf, and then counts, filters or pages it.
 * Nothing is kept between calls but the read marks, which change through reportRead alone. Several
 * answers rely on messagesOf giving the newest message first.
 */
import type { GroupSummary, Message, MessageGroup, SingleGroupPage } from '#/features/message/messageRecords';
import type { GroupListQuery, SingleGroupQuery } from '#/features/message/messageService';
import { refused } from '../cart/cartAdd';
import { pageFrom0 } from '../core/pageFrom';
import type { Call, GatewayFunctions } from '../core/types';
import { postOf } from '../session/data/staff';
import { storeOf } from '../session/storeOf';
import type { KeptMessage } from './data/keptMessage';
import { groupOf, messageGroups } from './data/messageGroups';
import { markRead, messagesOf, readBy } from './data/messages';

/** What the signed-in staff member gets, and which of it they have read. */
function inboxOf(call: Call) {
  const { pin = '', tenant } = call;
  const post = postOf(pin, tenant);
  // Somebody without a post in this tenant gets an empty inbox, not an error.
  const messages = post ? messagesOf({ pin, post, shopId: storeOf(call)?.id ?? 0 }) : [];
  const isRead = readBy(pin);
  const isIn = (groupCode: string) => (message: KeptMessage) => groupOf(message.kind)?.groupCode === groupCode;
  const unreadIn = (groupCode: string) =>
    messages.filter((message) => isIn(groupCode)(message) && !isRead(message)).length;
  return { messages, isRead, isIn, unreadIn };
}

export const hasUnread = (call: Call): boolean => {
  const { messages, isRead } = inboxOf(call);
  // False for an empty inbox, as every holds for no messages at all.
  return !messages.every(isRead);
};

/**
 * Takes kind and jump out, to send them under other names. The jump goes as JSON text together
 * with id and kind, or as '' when there is none.
 */
const messageOf = ({ kind, jump, ...message }: KeptMessage, beRead: boolean): Message => ({
  ...message,
  beRead,
  groupName: groupOf(kind)?.groupName,
  businessType: kind,
  extras: jump ? JSON.stringify({ ...jump, id: message.id, businessType: kind }) : '',
});

/** Staff have one set of messages; two generations of services tell of it. */
export const messageFunctions: GatewayFunctions = {
  'app.messageNotice.getDisplayDays': () => ({ data: '近一年' }),
  'app.messageNotice.reportRead'({ ids }: { ids?: string }, { pin = '' }) {
    // Without ids, everything is marked read.
    markRead(pin, ids);
    return {};
  },
  'app.messageNotice.message.group'(_, call) {
    const { unreadIn } = inboxOf(call);
    // Groups with nothing unread are listed too, with a count of 0.
    const data: MessageGroup[] = messageGroups.map(({ groupCode, groupName }) => ({
      groupCode,
      groupName,
      messageCount: unreadIn(groupCode),
    }));
    return { data };
  },
  'app.messageNotice.message.oneGroup.page'(query: SingleGroupQuery, call) {
    const { messages, isRead, isIn } = inboxOf(call);
    const { businessType, beRead } = query;
    // Nobody has chosen a group yet: the latest one.
    const group = businessType
      ? groupOf(businessType)
      : (messageGroups.find(({ groupCode }) => groupCode === query.groupCode) ?? groupOf(messages[0]?.kind ?? ''));
    // A given kind narrows the list to itself, otherwise the whole group is taken. beRead may be a
    // boolean or its text: 'false' leaves the unread ones, and undefined leaves all.
    const found = messages
      .filter((message) => (businessType ? message.kind === businessType : isIn(group?.groupCode ?? '')(message)))
      .filter((message) => beRead === undefined || isRead(message) === (String(beRead) === 'true'));
    const { content, totalPages } = pageFrom0(found, query.page, query.size);
    const data: SingleGroupPage = {
      groupCode: group?.groupCode,
      groupName: group?.groupName,
      messagePage: {
        totalPages,
        content: content.map((message) => ({ ...messageOf(message, isRead(message)), extrasJson: message.jump })),
      },
    };
    return { data };
  },
  'app.messageNotice.message.detail'({ id }: { id: string }, call) {
    const { messages, isRead } = inboxOf(call);
    // Searched in the caller's own inbox only, so the id of somebody else's message counts as
    // deleted.
    const message = messages.find((one) => one.id === String(id));
    return message ? { data: messageOf(message, isRead(message)) } : refused('消息已删除');
  },

  'app.message.hasUnread': (_, call) => ({ data: hasUnread(call) }),
  'app.message.groupSummary'(_, call) {
    const { messages, unreadIn } = inboxOf(call);
    // Groups are compared as objects below, which works because groupOf returns an element of
    // messageGroups itself.
    const latest = groupOf(messages[0]?.kind ?? '');
    const data: GroupSummary[] = messageGroups.map((group) => {
      // The kinds are sent as a list of settings, not as they stand.
      const { kinds, ...shown } = group;
      return {
        ...shown,
        isLatestGroup: group === latest,
        unreadMessageCount: unreadIn(group.groupCode),
        messageSettingItems: Object.entries(kinds).map(([messageCode, messageName]) => ({ messageCode, messageName })),
      };
    });
    return { data };
  },
  'app.message.list'(query: GroupListQuery, call) {
    const { messages, isRead, isIn } = inboxOf(call);
    const { firstLevelCode, secondLevelCode } = query;
    // Without a second code, all kinds of the group stay. The total is counted before the page is
    // cut.
    const found = messages
      .filter(isIn(firstLevelCode))
      .filter(({ kind }) => !secondLevelCode || kind === secondLevelCode);
    const { content, totalPages } = pageFrom0(found, query.page, query.size);
    return {
      dataList: content.map((message) => messageOf(message, isRead(message))),
      totalPage: totalPages,
      totalCount: found.length,
    };
  },
};
