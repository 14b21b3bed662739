/*
 * Defines the store model for the namespace productList and adds its type to the store's Models
 * interface by declaration merging.
 */
import { notBuilt } from '#/components/common/notBuilt';
import { defineModel } from '#/shell/store';

/** The products that a search has found. */
export const productList = defineModel({
  namespace: 'productList',
  state: {},
  effects: {
    async getProductList(_: { searchRequest: { skuIds: readonly string[] } }): Promise<void> {
      notBuilt('productList/getProductList');
    },
  },
});

declare module '#/shell/store' {
  interface Models {
    productList: typeof productList;
  }
}
