import { t } from '#/i18n/i18n';

/** The tab with the products of all groups. */
export const all = 0;
export const defaultGroupTab = () => ({ id: all, groupName: t('all'), isAll: true });

export const terminal = { APP: 1, PDA: 2, DUAL_SCREEN_POS: 3 } as const;

export const shareConfig = { MAX_SHARE_PRODUCTS: 30 } as const;

/** No further group can be created then. */
export const MOST_GROUPS = 5;
