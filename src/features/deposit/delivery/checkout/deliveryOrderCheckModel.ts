import { checkoutParts } from '#/features/checkout/model/checkoutModel';
import { defineModel, later } from '#/shell/store';

/** The settlement of a deposit, or of the sale that it becomes. */
export const deliveryOrderCheck = defineModel({
  namespace: 'DeliveryOrderCheck',
  ofSale: true,
  ...checkoutParts,
  effects: later(async () => {
    const { checkoutEffectsOf } = await import('#/features/checkout/model/checkoutEffectsOf');
    return checkoutEffectsOf({ settlement: 'DeliveryOrderCheck', cart: 'DeliveryProductCart' });
  }),
});

declare module '#/shell/store' {
  interface Models {
    DeliveryOrderCheck: typeof deliveryOrderCheck;
  }
}
