import { defineModel, later } from '#/shell/store';

/** The services that can go into a quick sale's cart. */
export const quickSalesServiceProduct = defineModel({
  namespace: 'QuickSalesServiceProduct',
  state: {},
  effects: later(() => import('./serviceProductEffects')),
});

declare module '#/shell/store' {
  interface Models {
    QuickSalesServiceProduct: typeof quickSalesServiceProduct;
  }
}
