/*
 * Hands both calls to the affiliate tracker, taking the token, flag or link out of their parameter
 * objects.
 */
import type { KivUnionModule } from '#/host/KivUnion';
import { clickAffiliateLink, startAffiliateTracker } from '../affiliateTracker';

export default {
  initUnion: async ({ token, appFlag }) => startAffiliateTracker(token, appFlag),
  jumpUnion: async ({ url }) => clickAffiliateLink(url),
} satisfies KivUnionModule;
