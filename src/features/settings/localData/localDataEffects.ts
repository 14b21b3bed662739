/*
 * Loads the two sides of the local data: what a store offers for download, and how much the device
 * already holds. Each effect takes a marker before it waits and checks it afterwards, so that a
 * late answer can't overwrite a newer one. Entries without a size are dropped before the groups
 * and their total go into the state together.
 */
import { toast } from '#/components/dialog/KivToast';
import { KivDownloadUtil } from '#/host/KivDownloadUtil';
import { t } from '#/i18n/i18n';
import { handleCatchError } from '#/net/errors';
import { requestTarn } from '#/net/requestTarn';
import { newestOnly } from '#/shell/newest';
import type { Effects } from '#/shell/store';
import { computerPlus, numberFixTwo } from '#/shell/utils';
import type { ContentGroup, ContentGroups } from './localDataModel';

/** The content that a store may keep on its screens. */
const queryManualCache = (params: { storeId?: string | number; businessCode: string }) =>
  requestTarn<Record<string, ContentGroup | null>>({ functionId: 'arvrQueryMaxelCacheList', method: 'GET', params });

const contentQueries = newestOnly();
/**
 * Separate from `contentQueries`, so that asking for the sizes doesn't outdate a running content
 * query.
 */
const sizeQueries = newestOnly();

/**
 * Sizes may be strings, which a plain `+` would join instead of adding. The sum starts at 0, so no
 * groups give 0.
 */
const totalOf = (groups: ContentGroups): number =>
  Number(numberFixTwo(Object.values(groups).reduce((sum, { totalSize }) => computerPlus(sum, totalSize), 0)));

export async function getManualCache(
  { storeId }: { storeId?: string | number },
  { put, select }: Effects,
): Promise<void> {
  const isNewest = contentQueries.begin();
  // Another store's content goes before the request, so it shows neither during the wait nor after
  // a refusal. For the same store the old content stays until a good answer replaces it.
  if (select((state) => state.localData.storeId) !== storeId)
    put({ type: 'localData/updateState', payload: { storeId, manualCacheData: {}, totalManualCacheData: 0 } });
  const { code, data } = await queryManualCache({ storeId, businessCode: 'vexa_maxel' });
  if (code !== 0 || !isNewest()) return;
  // A missing group or a text such as '-' turns into NaN, which is not above 0, so it drops out
  // along with zero.
  const offered = Object.entries(data ?? {}).filter(
    (entry): entry is [string, ContentGroup] => Number(entry[1]?.totalSize) > 0,
  );
  const manualCacheData = Object.fromEntries(offered);
  put({
    type: 'localData/updateState',
    payload: { manualCacheData, totalManualCacheData: totalOf(manualCacheData) },
  });
}

export async function getCleanCache(_: object, { put }: Effects): Promise<void> {
  const isNewest = sizeQueries.begin();
  // After a failure the handler returns nothing, so the check below leaves the last known sizes in
  // place. An empty list passes that check and clears them.
  const sizes = await KivDownloadUtil.getDownloadFilesSize().catch((error: unknown) => {
    handleCatchError('localData的getCleanCache方法', error);
    toast(t('queryFailed'));
  });
  if (!sizes || !isNewest()) return;
  const kept = sizes.map(({ key, mbSize }) => [key, { totalSize: Number(mbSize) }] as const);
  const cleanCacheData = Object.fromEntries(kept.filter(([, { totalSize }]) => totalSize));
  put({
    type: 'localData/updateState',
    payload: { cleanCacheData, totalCleanCacheData: totalOf(cleanCacheData) },
  });
}
