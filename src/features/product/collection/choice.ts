import type { CollectedProduct } from './productCollectService';

export type Products = readonly CollectedProduct[];
type Ids = readonly string[];

export const isProductOffline = ({ isOffline }: CollectedProduct): boolean => isOffline === true;

export const idsOf = (products: Products): Ids => products.map(({ skuId }) => skuId);

export const toggled = (chosen: Ids, skuId: string): Ids =>
  chosen.includes(skuId) ? chosen.filter((id) => id !== skuId) : [...chosen, skuId];

const holdsAll = (chosen: Ids, wanted: Products): boolean => {
  const ids = new Set(chosen);
  return wanted.length > 0 && wanted.every(({ skuId }) => ids.has(skuId));
};

/** Whether every loaded product is chosen. */
export const isEachChosen = (chosen: Ids, products: Products): boolean => holdsAll(chosen, products);

const shareable = (products: Products): Products => products.filter((product) => !isProductOffline(product));

/** Whether every loaded product that can be shared is chosen. */
export const isEachShared = (chosen: Ids, products: Products): boolean => holdsAll(chosen, shareable(products));

/** What is chosen already stays in its order. */
export function withShareable(chosen: Ids, products: Products): Ids {
  const ids = new Set(chosen);
  const others = shareable(products).filter(({ skuId }) => !ids.has(skuId));
  return others.length ? [...chosen, ...idsOf(others)] : chosen;
}

/** The first characters of a long name; none of them is cut in half. */
export const tabNameOf = (name?: string | null): string =>
  name && name.length > 4 ? `${name.slice(0, 4).replace(/[\uD800-\uDBFF]$/, '')}...` : name || '--';
