import type { GatewayFunctions } from '../core/types';
import { postOf, type Role } from '../session/data/staff';

/** What the page of each role shows beside its tools and figures, in this order. */
const pages: Record<Role, readonly string[]> = {
  guide: ['banner', 'news', 'product'],
  manager: ['task', 'banner', 'news', 'product'],
  shopkeeper: ['task', 'banner', 'news', 'product'],
  operations: ['task', 'banner', 'news'],
  headquarters: ['task', 'banner', 'news', 'product'],
  cpos: [],
};

/** The page of the configurable home. */
export const homePageFunctions: GatewayFunctions = {
  'app.homepage.getPageDetail': (_, { pin, tenant }) => {
    const post = postOf(pin, tenant);
    const componentList = (post ? pages[post.role] : []).map((type) =>
      type === 'news' ? { type, sectionCode: `${tenant}-news` } : { type },
    );
    return { data: { siteCode: `site-${tenant}`, componentList } };
  },
};
