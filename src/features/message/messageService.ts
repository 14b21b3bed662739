import { request } from '#/net/request';

/** Whether messages of any group are unread. */
export const hasUnreadMessage = () =>
  request<boolean>({ functionId: 'app.message.hasUnread', method: 'POST', params: {} });
