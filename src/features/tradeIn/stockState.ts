/** Whose stock the pages show: the store's, that of the online shop, or the samples on show. */
export const STOCK_OF = { store: 1, online: 2, samples: 3 } as const;
export type StockOf = (typeof STOCK_OF)[keyof typeof STOCK_OF];

/** What the list of stock and the page of one product share. */
export interface StockState {
  topTabNum2: StockOf;
  /** Sku code of the product whose stock shows. */
  saleableDetailId: string;
}

export const stockState: StockState = { topTabNum2: STOCK_OF.store, saleableDetailId: '' };
