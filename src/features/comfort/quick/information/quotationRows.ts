import type { BatchQuotation, QuotedProduct, QuotedSku, ServiceProduct } from '../serviceBatchRecords';

type QuotationRow = ServiceProduct | QuotedSku;

/** Goods with what comes with them, or a service. */
export interface QuotationGroup {
  main: QuotationRow;
  extras: readonly QuotedSku[];
}

export type ShownQuotation = BatchQuotation & { groups: readonly QuotationGroup[] };

const BUNDLE = 3;

/** The goods of a bundle stand among all others. */
function skusOf(products: readonly QuotedProduct[] | null | undefined): QuotedSku[] {
  return (products ?? []).flatMap(({ itemType, childProvisionalCartProductList: parts, provisionalOrderSkuDTOList }) =>
    itemType === BUNDLE && parts?.length ? skusOf(parts) : [...(provisionalOrderSkuDTOList ?? [])],
  );
}

export const isService = (row: QuotationRow): row is ServiceProduct => 'productCode' in row;

const classOf = (row: QuotationRow): number => (isService(row) ? row.category : row.smartComfortItemType) || 0;

function groupsOf(rows: readonly QuotationRow[]): QuotationGroup[] {
  const groups: Array<QuotationGroup & { extras: QuotedSku[] }> = [];
  for (const row of rows) {
    const last = groups.at(-1);
    if (last && !isService(row) && row.itemType) last.extras.push(row);
    else groups.push({ main: row, extras: [] });
  }
  return groups;
}

/** Goods and services, class by class. What comes with goods stays behind them, whatever class it has itself. */
export function withGroups(quotation: BatchQuotation): ShownQuotation {
  const { provisionalCartProductDTOList: products, serviceProductInfos: services } = quotation;
  const groups = groupsOf([...skusOf(products), ...(services ?? [])]);
  return { ...quotation, groups: groups.sort((a, b) => classOf(a.main) - classOf(b.main)) };
}

/** Names of the classes that the services of quotations have. Goods have the same ones, and don't name them. */
export const classNamesIn = (quotations: readonly BatchQuotation[]): Record<string, string> =>
  Object.fromEntries(
    quotations.flatMap(({ serviceProductInfos }) =>
      (serviceProductInfos ?? []).map(({ category = '', categoryName = '' }) => [category, categoryName]),
    ),
  );

export function pictureOf(row: QuotationRow): string | undefined {
  if (isService(row)) return row.mainImage ?? undefined;
  return row.imgUrl && (row.imgPrefix ?? '') + row.imgUrl;
}
