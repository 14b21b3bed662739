import { defineModel, keeping, later } from '#/shell/store';

export interface ServiceProductState {
  queryParams?: object;
}

const state: ServiceProductState = {};
const keep = keeping<ServiceProductState>();

/** The services that can go into a quick sale's cart. */
export const quickSalesServiceProduct = defineModel({
  namespace: 'QuickSalesServiceProduct',
  state,
  effects: later(() => import('./serviceProductEffects')),
  reducers: { setQueryParams: keep('queryParams') },
});

declare module '#/shell/store' {
  interface Models {
    QuickSalesServiceProduct: typeof quickSalesServiceProduct;
  }
}
