import { messagesOf } from './data/messages';
import { type Staff, staff, staffByPin } from './data/staff';
import { keptLogin, type Tab } from './tabs';

const inboxOf = ({ pin, posts }: Staff) => posts.flatMap((post) => messagesOf({ pin, post, shopId: post.shopId ?? 0 }));

/** The push service that reaches the device, which the browser's host plays. */
export const pushServices = {
  /** The newest message of a kind, or the one of an id, as a notice: of who is signed in, else of anybody. */
  pushMessage({ name }: { name: string }, tab: Tab) {
    const reader = staffByPin(keptLogin(tab).login?.pin);
    const message = (reader ? [reader] : staff).flatMap(inboxOf).find(({ id, kind }) => id === name || kind === name);
    if (!message) return {};
    const { id, kind: businessType, title, content: payload, jump } = message;
    return { push: { title, payload, extras: { ...jump, id, businessType } } };
  },
};
