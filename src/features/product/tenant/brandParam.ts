import { isHKTenant } from '#/i18n/tenant';
import type { Brand, SearchRequest } from '../search/records';

/** How a search is narrowed to brands. */
export function buildBrandParamByTenant(
  brands: readonly Partial<Brand>[] = [],
): Pick<SearchRequest, 'brandIds' | 'brandName'> {
  const brandIds = brands.map(({ brandId }) => brandId).join(',');
  const brandName = brands.map((brand) => brand.brandName).join('|=|');
  if (isHKTenant()) return brandIds ? { brandIds } : {};
  return brandName ? { brandName } : {};
}
