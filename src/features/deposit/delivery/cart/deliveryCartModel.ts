/*
 * Registers the deposit cart in the store with the state and reducers shared by sale carts, while
 * its effects come through a dynamic import.
 */
import { initialSaleCart, saleCartReducers } from '#/features/cart/model/saleCart';
import { defineModel, later } from '#/shell/store';

/** The cart from which a deposit order is made. */
export const deliveryProductCart = defineModel({
  namespace: 'DeliveryProductCart',
  ofSale: true,
  state: initialSaleCart,
  effects: later(async () => {
    const { saleCartEffects } = await import('#/features/cart/model/saleCartEffects');
    // Has to match the namespace above, as it tells the shared effects which cart is theirs.
    return { ...saleCartEffects('DeliveryProductCart') };
  }),
  reducers: saleCartReducers,
});

declare module '#/shell/store' {
  interface Models {
    DeliveryProductCart: typeof deliveryProductCart;
  }
}
