import type { ProductDetail } from '../detail/productRecords';

/** The chosen value of each sale property that has one, by the property's name. */
export type PropertyValues = Readonly<Record<string, string>>;

type Variants = Partial<Pick<ProductDetail, 'skuId' | 'attrResult'>>;

const properties = ({ attrResult }: Variants) => attrResult?.salePropList ?? [];

/** Ids arrive as texts or as numbers. */
export const isSku = (one: string | undefined, other: string | undefined): boolean => String(one) === String(other);

/** What the sku on show is made of. */
export function valuesOf(product: Variants): PropertyValues {
  const keys = Object.entries(product.attrResult?.skuMap ?? {}).filter(([, skuId]) => isSku(skuId, product.skuId));
  const parts = keys.at(-1)?.[0].split(',') ?? [];
  return Object.fromEntries(
    properties(product).flatMap(({ salePropName }, index) => {
      const value = parts[index];
      return value === undefined ? [] : [[salePropName, value]];
    }),
  );
}

/** The sku that has the chosen values; none when they aren't sold together. */
export function skuOf(product: Variants, values: PropertyValues): string | undefined {
  const parts = properties(product).flatMap(({ salePropName }) => values[salePropName] ?? []);
  return product.attrResult?.skuMap?.[parts.join(',')] || undefined;
}

/** Whether one can change from one product to the other. */
export const isVariantOf = ({ attrResult, skuId }: Variants, other?: string): boolean =>
  [skuId, ...Object.values(attrResult?.skuMap ?? {})].some((id) => isSku(id, other));
