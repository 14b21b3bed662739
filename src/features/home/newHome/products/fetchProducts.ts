/*
 * Fetches product pages for the tabs and turns them into the records that the store keeps. One
 * function chooses the query for a tab, another shapes its first page, and the first load walks
 * through the tabs with both. The walk reaches fetchTabData through put, by its action type, and
 * waits for the result.
 */
import { oneRowEach } from '#/components/list/recordPages';
import type { Effects } from '#/shell/store';
import { ownerOf } from '../../owner';
import { type Product, type ProductAreaState, TAB_TYPES, type TabRecord, type TabType } from './productAreaModel';
import {
  type Category,
  identityOf,
  queryOldTabProducts,
  queryStarTabProducts,
  type RegionCodes,
} from './productService';
import { knownRegionCodes } from './regionCodes';
import { parseHomepageTopicStarList } from './starList';

export const PAGE_SIZE = 10;
const HOME_SCENE = 1;

interface TabQuery extends RegionCodes {
  tabType: TabType;
  page?: number;
  size?: number;
  activeCategoryId?: string;
}

export interface TabData {
  list: readonly Product[];
  last: boolean;
  categoryList?: readonly Category[];
  frequentlyUsedCategoryList?: readonly Category[];
}

/** One page of a tab; undefined when it could not be had. */
export async function fetchTabData(
  { payload }: { payload: TabQuery },
  { put, select }: Effects,
): Promise<TabData | undefined> {
  // What isn't named here goes to the star query as region codes, so a new field of TabQuery has
  // to be named here too.
  const { tabType, page = 1, size = PAGE_SIZE, activeCategoryId = '', ...regionCodes } = payload;
  // The star list comes whole, so it ignores page and size and is at once the last page.
  if (tabType === TAB_TYPES.STAR_SELECT) {
    const { success, data } = await queryStarTabProducts(regionCodes);
    return success ? { list: parseHomepageTopicStarList(data ?? {}), last: true } : undefined;
  }
  // Read before the query, to be compared after it: if the owner changed in between, the default
  // store's name is not put into the state. The products are returned either way.
  const owner = select(ownerOf);
  // Today's tab is asked for as type 1 with a tagType; the others send their own value as the
  // type.
  const strategy = tabType === TAB_TYPES.TODAY_MAIN_PUSH ? { type: 1, tagType: 1 } : { type: tabType };
  const paging = { page, size, queryScene: HOME_SCENE, thirdCategoryId: activeCategoryId };
  const { success, data } = await queryOldTabProducts({ ...strategy, ...paging });
  if (!success) return undefined;
  const { pageData, categoryList, frequentlyUsedCategoryList, defaultShopName } = data ?? {};
  if (defaultShopName && select(ownerOf) === owner) {
    put({ type: 'NewHomeProductArea/setDefaultShopName', defaultShopName });
  }
  // An answer without page data counts as an empty last page, so the list ends there and doesn't
  // ask for more.
  return {
    list: pageData?.content ?? [],
    last: pageData?.last ?? true,
    categoryList: categoryList ?? [],
    frequentlyUsedCategoryList: frequentlyUsedCategoryList ?? [],
  };
}

/** Goods that moved between two pages came twice. */
export const eachOnce = (list: readonly Product[]): readonly Product[] =>
  oneRowEach(list, (product) => identityOf(product) ?? product);

/** A tab after its first page, or after that failed. */
export const firstRecord = (data: TabData | undefined, activeCategoryId = ''): TabRecord => ({
  list: eachOnce(data?.list ?? []),
  pageNum: 1,
  last: data?.last ?? true,
  loading: false,
  failed: !data,
  activeCategoryId,
  categoryList: data?.frequentlyUsedCategoryList?.length ? data.frequentlyUsedCategoryList : data?.categoryList,
});

/** Looks through the tabs until one has products. The others load when they are pressed. */
export async function initWaterfallProducts(
  _: object,
  tools: Effects,
): Promise<Pick<ProductAreaState, 'resultsMap' | 'activeTab' | 'categoryList'>> {
  const resultsMap: Partial<Record<TabType, TabRecord>> = {};
  // One tab after the other, as a later one is asked only if those before it had no products. A
  // failed tab counts as empty here, but its record keeps the failure.
  for (const tabType of Object.values(TAB_TYPES)) {
    // The region codes are fetched only when the walk gets as far as the star tab.
    const payload = { tabType, ...(tabType === TAB_TYPES.STAR_SELECT && (await knownRegionCodes(tools))) };
    const record = firstRecord(await tools.put({ type: 'NewHomeProductArea/fetchTabData', payload }));
    resultsMap[tabType] = record;
    if (record.list.length > 0) return { resultsMap, activeTab: tabType, categoryList: record.categoryList ?? [] };
  }
  // No tab had products. The chosen one has its record in the map by now, so the page shows an
  // error or an empty notice instead of endless placeholders.
  return { resultsMap, activeTab: TAB_TYPES.TODAY_MAIN_PUSH, categoryList: [] };
}
