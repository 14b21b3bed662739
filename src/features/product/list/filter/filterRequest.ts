/*
 * Builds the request that a submitted filter sends. It starts from a fresh object and copies only
 * the word, sort order and source of the current search, so earlier bounds, brands and attributes
 * drop out by themselves. Each helper returns a partial object that is spread in and adds no key
 * when nothing is chosen.
 */
import { client, type ProductListState } from '../../search/productListModel';
import type { SearchRequest, SelectedAttributes } from '../../search/searchRecords';
import { buildBrandParamByTenant } from '../../tenant/brandParam';

export interface Prices {
  minPrice: string;
  maxPrice: string;
}

type Choices = Pick<ProductListState, 'selectedBrandObj' | 'selectedExtAttrObj' | 'selectedCateItem'>;

function priceRange({ minPrice, maxPrice }: Prices): Partial<Prices> {
  // Compared as numbers, because as text '900' would be greater than '1000'. A range is turned
  // round only if both bounds are given: 500 and 100 become 100 to 500.
  const isTurned = minPrice !== '' && maxPrice !== '' && Number(minPrice) > Number(maxPrice);
  const [low, high] = isTurned ? [maxPrice, minPrice] : [minPrice, maxPrice];
  // Spreading an empty string adds no keys, so an empty bound is left out.
  return { ...(low && { minPrice: low }), ...(high && { maxPrice: high }) };
}

function attributes({ extAttrListChild = [] }: SelectedAttributes): Pick<SearchRequest, 'expandName'> {
  const groups = extAttrListChild.map(
    ({ parentId, extAttrListChild: values }) => `${values.map(({ attrId }) => attrId).join('||')}::${parentId}`,
  );
  return groups.length ? { expandName: groups.join('^^') } : {};
}

/** The current search, narrowed by what is chosen in the filter and by nothing else. */
export function filterRequest(
  current: SearchRequest,
  prices: Prices,
  choices: Choices,
  brandsOf = buildBrandParamByTenant,
): SearchRequest {
  const { skuSearchParam, sortType, sourceType } = current;
  const category = choices.selectedCateItem.selectedCateItem;
  return {
    pageNum: 1,
    pageSize: 10,
    skuSearchParam,
    sortType,
    sourceType,
    client,
    ...priceRange(prices),
    ...(category && { thirdCategoryId: category.cateId }),
    ...brandsOf(choices.selectedBrandObj.brandList),
    ...attributes(choices.selectedExtAttrObj),
  };
}
