/*
 * Answers a click on an affiliate link with the `unpl` it yields for the login kept in the tab, or
 * null for none.
 */
import { signedIn } from './access';
import { clickAffiliateLink } from './data/affiliates';
import { keptLogin, type Tab } from './tabs';

/** What the affiliate tracker tells its own server. */
export const affiliateServices = {
  affiliateClick({ url }: { url: string }, tab: Tab) {
    const { pin, a2 } = keptLogin(tab).login ?? {};
    const visitor = signedIn({ pin, wskey: a2 });
    return { unpl: (visitor && clickAffiliateLink(visitor, String(url))) ?? null };
  },
};
