/*
 * Loads, renews and extends the home's recommended products, with the `NewHomeProductArea` state
 * as the memory between calls. A load takes a request number with `begin`, fetches, and writes its
 * answer only while that number is still the newest. Starting a load therefore voids the one
 * before it without cancelling it. `initData` also moves the state to the present account and
 * store; until that is done the area reads as empty.
 */
import { KivToast } from '#/components/dialog/KivToast';
import { t } from '#/i18n/i18n';
import type { Effects } from '#/shell/store';
import { ownerOf } from '../../owner';
import { eachOnce, firstRecord, PAGE_SIZE, type TabData } from './fetchProducts';
import { productAreaOf, TAB_TYPES, type TabRecord, type TabType } from './productAreaModel';
import { askRegionCodes } from './regionCodes';

export { fetchTabData, initWaterfallProducts } from './fetchProducts';

/** Begins a request. What it gives back tells whether a newer one, or another store, has come since. */
function begin({ put, select }: Effects): () => boolean {
  // Read from the raw state, because `productAreaOf` gives 0 after a change of store, and numbers
  // could then repeat.
  const request = select((state) => state.NewHomeProductArea.request) + 1;
  put({ type: 'NewHomeProductArea/updateState', payload: { request } });
  // Compared through `productAreaOf`: once the account or store differs, that yields the initial
  // state with request 0, which can't equal a number of at least 1.
  return () => select(productAreaOf).request === request;
}

async function fetchPage(tabType: TabType, page: number, tools: Effects): Promise<TabData | undefined> {
  // Read before the wait for the region codes, so that the page is asked for with the category
  // that held when the load began.
  const { activeCategoryId } = tools.select(productAreaOf);
  const isStar = tabType === TAB_TYPES.STAR_SELECT;
  // Spreading `false` adds nothing, so the other tabs send no region codes and don't wait for
  // them.
  const payload = { tabType, page, activeCategoryId, ...(isStar && (await askRegionCodes(tools))) };
  return tools.put({ type: 'NewHomeProductArea/fetchTabData', payload });
}

/** The categories of a tab; one without any leaves those that stand. */
const categoriesOf = ({ categoryList }: TabRecord) => (categoryList?.length ? { categoryList } : {});

/** Loads the active tab from its first page, with placeholders in the meantime. */
async function loadTab(tools: Effects): Promise<TabRecord | undefined> {
  const { put, select } = tools;
  const { activeTab: tabType, activeCategoryId } = select(productAreaOf);
  const isNewest = begin(tools);
  const empty = { list: [], pageNum: 1, last: true };
  // The loading mark is also a lock: while it stands, `chooseTab` and `loadMore` return at once.
  put({ type: 'NewHomeProductArea/setTab', tabType, record: { ...empty, loading: true } });
  const record = firstRecord(await fetchPage(tabType, 1, tools), activeCategoryId);
  if (!isNewest()) return undefined;
  put({ type: 'NewHomeProductArea/setTab', tabType, record });
  if (record.failed) KivToast.show(t('loadFailRetry'));
  return record;
}

/** Renews what stands, beginning with its first page: below that nobody has scrolled yet. */
async function renew(shown: TabRecord, tools: Effects): Promise<void> {
  const { put, select } = tools;
  const { activeTab, activeCategoryId } = select(productAreaOf);
  // With pages of ten, a list of eleven is cut to ten and `last` becomes false, so that page 2 can
  // be asked for again. A list of ten or fewer stays whole and keeps its own `last`.
  const hasMore = activeTab !== TAB_TYPES.STAR_SELECT && shown.list.length > PAGE_SIZE;
  const cut = hasMore ? { list: shown.list.slice(0, PAGE_SIZE), last: false } : {};
  const isNewest = begin(tools);
  // Only the active tab survives; the others load anew when chosen. `loading` is cleared because a
  // `loadMore` overtaken here has left it set and will no longer write.
  const resultsMap = { [activeTab]: { ...shown, ...cut, pageNum: 1, loading: false } };
  put({ type: 'NewHomeProductArea/updateState', payload: { resultsMap } });
  const data = await fetchPage(activeTab, 1, tools);
  if (!data || !isNewest()) return;
  const record = firstRecord(data, activeCategoryId);
  put({ type: 'NewHomeProductArea/setTab', tabType: activeTab, record });
  put({ type: 'NewHomeProductArea/updateState', payload: categoriesOf(record) });
}

/** Loads the area with its home, and again with all sections. */
export async function initData(_: object, tools: Effects): Promise<void> {
  const { put, select } = tools;
  put({ type: 'NewHomeProductArea/changeOwner', owner: select(ownerOf) });
  const { activeTab, isChosen, resultsMap } = select(productAreaOf);
  const shown = resultsMap[activeTab];
  if (shown?.list.length) return renew(shown, tools);
  if (isChosen) {
    await loadTab(tools);
    return;
  }
  const isNewest = begin(tools);
  // An empty map holds no loading record, so `chooseTab` is not locked during this first load.
  put({ type: 'NewHomeProductArea/updateState', payload: { resultsMap: {} } });
  const first = await put({ type: 'NewHomeProductArea/initWaterfallProducts' });
  if (!isNewest()) return;
  if (!first) KivToast.show(t('loadFailRetry'));
  const payload = first ?? { resultsMap: { [activeTab]: firstRecord(undefined) } };
  put({ type: 'NewHomeProductArea/updateState', payload });
}

export async function chooseTab({ tabType }: { tabType: TabType }, tools: Effects): Promise<void> {
  const { put, select } = tools;
  const { activeTab, resultsMap } = select(productAreaOf);
  if (tabType === activeTab || resultsMap[activeTab]?.loading) return;
  // Even a kept tab that needs no request takes a number, so that an answer still under way, such
  // as a renewal's, is dropped.
  begin(tools);
  const chosen = { activeTab: tabType, activeCategoryId: '', isChosen: true };
  put({ type: 'NewHomeProductArea/updateState', payload: chosen });
  const kept = resultsMap[tabType];
  // A list narrowed to a category is not reused, because choosing a tab sets the category back to
  // all.
  const record = kept?.list.length && !kept.activeCategoryId ? kept : await loadTab(tools);
  if (record) put({ type: 'NewHomeProductArea/updateState', payload: categoriesOf(record) });
}

/** Shows one category of the active tab; pressed again, all of them. */
export async function chooseCategory({ categoryId }: { categoryId: string }, tools: Effects): Promise<void> {
  const activeCategoryId = tools.select(productAreaOf).activeCategoryId === categoryId ? '' : categoryId;
  tools.put({ type: 'NewHomeProductArea/updateState', payload: { activeCategoryId, isChosen: true } });
  await loadTab(tools);
}

/** The next page of the active tab. When it fails the tab stays as it was, and is asked for again. */
export async function loadMore(_: object, tools: Effects): Promise<void> {
  const { put, select } = tools;
  const { activeTab: tabType, resultsMap } = select(productAreaOf);
  const shown = resultsMap[tabType];
  if (!shown || shown.last || shown.loading) return;
  const isNewest = begin(tools);
  put({ type: 'NewHomeProductArea/setTab', tabType, record: { ...shown, loading: true } });
  const pageNum = shown.pageNum + 1;
  const data = await fetchPage(tabType, pageNum, tools);
  if (!isNewest()) return;
  // A failed page leaves this undefined, so `pageNum` stays and the next call asks for the same
  // page. The record is rebuilt from `shown` as it was before the request, which also takes the
  // loading mark off.
  const longer = data && { list: eachOnce([...shown.list, ...data.list]), pageNum, last: data.last };
  put({ type: 'NewHomeProductArea/setTab', tabType, record: { ...shown, ...longer, failed: !data } });
}
