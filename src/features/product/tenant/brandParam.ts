/*
 * Turns chosen brands into the brand part of a search request: ids for the HK tenant, names for
 * the others.
 */
import { isHKTenant } from '#/i18n/tenant';
import type { Brand, SearchRequest } from '../search/searchRecords';

/** Brands by their names. */
export function brandNamesOf(brands: readonly Partial<Brand>[] = []): Pick<SearchRequest, 'brandName'> {
  const brandName = brands.map((brand) => brand.brandName).join('|=|');
  // No brands join to an empty text, and then the key is left out altogether.
  return brandName ? { brandName } : {};
}

/** How a search is narrowed to brands. */
export function buildBrandParamByTenant(
  brands: readonly Partial<Brand>[] = [],
): Pick<SearchRequest, 'brandIds' | 'brandName'> {
  if (!isHKTenant()) return brandNamesOf(brands);
  const brandIds = brands.map(({ brandId }) => brandId).join(',');
  return brandIds ? { brandIds } : {};
}
