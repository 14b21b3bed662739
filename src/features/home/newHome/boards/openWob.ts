import { jumpToMiniAppFunc } from '#/features/miniapp/jumpToMiniAppFunc';
import { ma_from_page_enum, wob_ma_uuid } from '#/shell/miniApps';

/** Opens a page of the data mini-app. */
export const openWob = (uriParams: Record<string, unknown>): void =>
  jumpToMiniAppFunc({ fromPage: ma_from_page_enum.HomeView, uuid: wob_ma_uuid, uriParams }, null, false);
