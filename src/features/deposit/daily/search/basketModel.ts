import type { ProductItem } from '#/features/product/search/searchRecords';
import { defineModel } from '#/shell/store';

/** Goods as they are found, with the whole address of their picture. */
export interface FoundProduct extends Pick<ProductItem, 'skuId' | 'skuName' | 'skuPrice'> {
  skuImage?: string;
}

export interface BasketEntry extends FoundProduct {
  selectNum: number;
}

interface DepositSearchState {
  /** Whose deposit it is going to be. */
  customerPin: string;
  productBasket: { list: readonly BasketEntry[]; total: number };
}

const state: DepositSearchState = { customerPin: '', productBasket: { list: [], total: 0 } };

/** Puts so many of a product into the basket: 0 takes it out, and a new one goes last. */
function put(list: readonly BasketEntry[], entry: BasketEntry): readonly BasketEntry[] {
  const isThere = list.some(({ skuId }) => skuId === entry.skuId);
  const next = isThere ? list.map((one) => (one.skuId === entry.skuId ? entry : one)) : [...list, entry];
  return next.filter(({ selectNum }) => selectNum > 0);
}

/** The goods for which a customer is about to leave money. */
export const depositSearchView = defineModel({
  namespace: 'DepositSearchView',
  ofSale: true,
  state,
  reducers: {
    setProductBasket(now: DepositSearchState, { payload }: { payload: BasketEntry }): DepositSearchState {
      const list = put(now.productBasket.list, payload);
      return { ...now, productBasket: { list, total: list.reduce((sum, { selectNum }) => sum + selectNum, 0) } };
    },
    /** Another customer begins with an empty basket. */
    begin: (_: DepositSearchState, { customerPin }: { customerPin: string }): DepositSearchState => ({
      ...state,
      customerPin,
    }),
    setStateInit: () => state,
  },
});

declare module '#/shell/store' {
  interface Models {
    DepositSearchView: typeof depositSearchView;
  }
}
