/*
 * Sends a press on a banner to its destination through a table keyed by link type: a page, a
 * mini-app, an activity or the sale of a product. Both activity types share one opener, which
 * derives the path from the tenant and the activity type and passes the banner's link as the
 * activity code. A link type without an entry, or none at all, opens nothing.
 */
import { jumpToMiniAppFunc } from '#/features/miniapp/jumpToMiniAppFunc';
import { isHKTenant } from '#/i18n/tenant';
import { ma_from_page_enum, marketing_activity_uuid } from '#/shell/miniApps';
import type { Banner } from '../../homeService';
import { openPage } from '../../menuDispatch';
import { sell } from '../products/openProduct';

/** What a banner opens. */
const bannerLinkTypeEnum = {
  NONE: '0',
  CUSTOM_URL: '1',
  PRODUCT_SKU: '3',
  CUSTOM_PAGE: '4',
  OSTRA: '9',
  PRESET_ACTIVITY: '10',
  INTERACTIVE_ACTIVITY: '11',
} as const;

const marketingActivityTypes: ReadonlySet<string> = new Set(['PRODUCT_MARKETING']);
const activityPaths = { marketing: '/', nonMarketing: '/activityDetails', hk: '/activityDetails' } as const;

function pathOf({ activityType = '' }: Banner): string {
  // The tenant is asked first, so under HK the activity type has no say.
  if (isHKTenant()) return activityPaths.hk;
  // A missing type counts as '' and leads to '/activityDetails'; only 'PRODUCT_MARKETING' leads to
  // '/'.
  return marketingActivityTypes.has(activityType) ? activityPaths.marketing : activityPaths.nonMarketing;
}

const openApp = (uuid: string, target: object = {}) =>
  jumpToMiniAppFunc({ fromPage: ma_from_page_enum.HomeView, uuid, ...target }, null, false);
const openActivity = (banner: Banner) =>
  openApp(marketing_activity_uuid, { path: pathOf(banner), uriParams: { activityCode: banner.linkUrl } });

const openers: Readonly<Partial<Record<string, (banner: Banner) => void>>> = {
  // The address travels encoded: 'x?a=1' is passed on as 'x%3Fa%3D1'.
  [bannerLinkTypeEnum.CUSTOM_URL]: ({ linkUrl = '', title = '' }) =>
    openPage('CommonH5', title, { extras: { targetUrl: encodeURIComponent(linkUrl) } }),
  [bannerLinkTypeEnum.PRODUCT_SKU]: ({ linkUrl = '', title }) => void sell({ skuId: linkUrl, skuName: title }),
  [bannerLinkTypeEnum.CUSTOM_PAGE]: ({ linkUrl = '', title = '' }) => openPage(linkUrl, title),
  [bannerLinkTypeEnum.OSTRA]: ({ linkUrl = '' }) => openApp(linkUrl),
  [bannerLinkTypeEnum.PRESET_ACTIVITY]: openActivity,
  [bannerLinkTypeEnum.INTERACTIVE_ACTIVITY]: openActivity,
};

/** Opens what a banner of the new home leads to. */
export const openBanner = (banner: Banner): void => openers[banner.linkType ?? '']?.(banner);
