/*
 * Registers the parked deposit carts in the store, built from the shared parts for parked carts.
 */
import { initialParked, parkedReducers } from '#/features/cart/parked/handingOrderModel';
import { defineModel, later } from '#/shell/store';

/** The parked deposit carts. */
export const deliveryHandingOrder = defineModel({
  namespace: 'DeliveryHandingOrder',
  state: initialParked,
  effects: later(async () => {
    const { parkedEffects } = await import('#/features/cart/parked/handingOrderEffects');
    // Names this model to the shared effects, so it must stay equal to the namespace.
    return parkedEffects('DeliveryHandingOrder');
  }),
  reducers: parkedReducers,
});

declare module '#/shell/store' {
  interface Models {
    DeliveryHandingOrder: typeof deliveryHandingOrder;
  }
}
