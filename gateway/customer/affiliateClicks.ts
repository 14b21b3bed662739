/*
 * Records a click on an affiliate link for whoever is signed in on the tab, and answers null if
 * nobody is or nothing was recorded.
 */
import { signedIn } from '../core/access';
import { keptLogin, type Tab } from '../core/tabs';
import { clickAffiliateLink } from './data/affiliates';

/** What the affiliate tracker tells its own server. */
export const affiliateServices = {
  affiliateClick({ url }: { url: string }, tab: Tab) {
    const { pin, a2 } = keptLogin(tab).login ?? {};
    const visitor = signedIn({ pin, wskey: a2 });
    return { unpl: (visitor && clickAffiliateLink(visitor, String(url))) ?? null };
  },
};
