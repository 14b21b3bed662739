import { useEffect, useEffectEvent, useState } from 'react';
import { sayFailure } from '#/components/dialog/sayFailure';
import { getFiltrate } from '#/features/product/search/productSearchService';
import type { FilterConditions } from '#/features/product/search/searchRecords';
import { STOCK_OF } from '#/features/tradeIn/stockState';
import { isHKTenant } from '#/i18n/tenant';
import { newestOnly } from '#/shell/newest';
import type { StockFilter } from './SaleableFilterPanel';
import type { SaleableSearch } from './stockRecords';

const levels = { 1: 'firstCategoryId', 2: 'secondCategoryId', 3: 'thirdCategoryId' } as const;

/** What a filter adds to the question; without one it takes the last one back. */
export function filterFields({ category, brandIds }: StockFilter): Partial<SaleableSearch> {
  const level = levels[category?.field as keyof typeof levels];
  return {
    firstCategoryId: undefined,
    secondCategoryId: undefined,
    thirdCategoryId: undefined,
    ...(level && { [level]: category?.cateId }),
    brandIds: brandIds.join(',') || undefined,
  };
}

/** What remains of a filter where another search has other brands and categories to choose from, in their order. */
export function withinOptions({ category, brandIds }: StockFilter, options: FilterConditions): StockFilter {
  const categories = (options.cateList ?? []).flatMap((group) => [group, ...(group.cateList ?? [])]);
  return {
    category: categories.find(({ cateId }) => cateId === category?.cateId),
    brandIds: (options.brandList ?? []).map(({ brandId }) => brandId).filter((id) => brandIds.includes(id)),
  };
}

/** What the list can be narrowed by; nothing where it has no filter. */
export function useFilterOptions({ shopId, sourceType, skuSearchParam }: SaleableSearch, onFailed: () => void) {
  const [options, setOptions] = useState<FilterConditions>();
  const [tries, setTries] = useState(0);
  const [requests] = useState(newestOnly);
  const hasFilter = isHKTenant() && sourceType !== STOCK_OF.samples;

  const load = useEffectEvent(async () => {
    const isNewest = requests.begin();
    setOptions(undefined);
    if (!hasFilter) return;
    const search = { shopId: shopId ?? undefined, sourceType, skuSearchParam, checkSkuSearchParam: false };
    const answer = await getFiltrate(search);
    if (!isNewest()) return;
    if (answer.success) return setOptions(answer.data ?? {});
    onFailed();
    sayFailure(answer, 'queryFailed');
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: other products, other options
  useEffect(() => {
    void load();
    return requests.drop;
  }, [sourceType, skuSearchParam, tries, requests]);
  return { hasFilter, options, tryAgain: () => setTries(tries + 1) };
}
