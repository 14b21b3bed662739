import { keptLogin, type Tab } from '../core/tabs';
import type { Call } from '../core/types';
import { type Staff, staff, staffByPin } from '../session/data/staff';
import { messagesOf } from './data/messages';

/** Of the company that they have chosen; before that, of all they work for. */
const inboxOf = ({ pin, posts }: Staff, tenant: string) =>
  posts
    .filter(({ tenantId }) => !tenant || tenantId === tenant)
    .flatMap((post) => messagesOf({ pin, post, shopId: post.shopId ?? 0 }));

/** The push service that reaches the device, which the browser's host plays. */
export const pushServices = {
  /** The newest message of a kind, or the one of an id, as a notice: of who is signed in, else of anybody. */
  pushMessage({ name, tenant }: Pick<Call, 'tenant'> & { name: string }, tab: Tab) {
    const reader = staffByPin(keptLogin(tab).login?.pin);
    const message = (reader ? [reader] : staff)
      .flatMap((one) => inboxOf(one, tenant))
      .find(({ id, kind }) => id === name || kind === name);
    if (!message) return {};
    const { id, kind: businessType, title, content: payload, jump } = message;
    return { push: { title, payload, extras: { ...jump, id, businessType } } };
  },
};
