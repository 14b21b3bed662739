import type { LadderScope } from '../tradeInRecords';

/** By the keys of a scope: what its entries are, and what their fields begin with. */
const tables = {
  categoryList: { kind: 'category', field: 'category' },
  brandList: { kind: 'brand', field: 'brand' },
  skuList: { kind: 'product', field: 'sku' },
} as const;

export interface Table {
  kind: (typeof tables)[keyof typeof tables]['kind'];
  rows: ReadonlyArray<readonly [code: string, name: string]>;
}

/** What a scope tells of, in its own order. */
export const tablesOf = (scope: LadderScope | null | undefined): Table[] =>
  Object.entries(scope ?? {}).flatMap(([key, list]: [string, unknown]) => {
    const table = key in tables ? tables[key as keyof typeof tables] : undefined;
    if (!table || !Array.isArray(list) || !list.length) return [];
    const { kind, field } = table;
    // Codes come as numbers, too.
    const textOf = (entry: Record<string, unknown>, end: string) => String(entry[field + end] ?? '');
    return [{ kind, rows: list.map((entry) => [textOf(entry, 'Code'), textOf(entry, 'Name')] as const) }];
  });
