import { randomUUID } from 'node:crypto';
import { affiliateServices } from '../customer/affiliateClicks';
import { customerPhoneServices } from '../customer/customerPhones';
import { pushServices } from '../message/pushMessages';
import { jumpServices } from '../pages/jumpServices';
import { payDeskServices } from '../pay/payDesk';
import { recommendationServices } from '../product/recommendedGoods';
import { loginServices } from '../session/logins';
import { hostKey, signFor } from './keys';
import type { Tab } from './tabs';

/** What the browser's host asks of its own server, at `/host/<name>`. Nothing else reaches them. */
// biome-ignore lint/suspicious/noExplicitAny: each service names the parameters it reads
export const hostServices: Record<string, (params: any, tab: Tab) => unknown> = {
  /** A key to sign with, for as long as the page is open. */
  session() {
    const session = randomUUID();
    return { session, key: hostKey(session) };
  },

  /** Signs for a page that may not use the browser's own cryptography, because it didn't come by a safe way. */
  sign: ({ session, text }: { session: string; text: string }) => ({ sign: signFor(session, text) }),

  ...loginServices,
  ...jumpServices,
  ...affiliateServices,
  ...customerPhoneServices,
  ...payDeskServices,
  ...pushServices,
  ...recommendationServices,
};
