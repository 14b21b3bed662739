import { defineModel, later, mergeState } from '#/shell/store';

interface CustomerRegisterState {
  /** A registration is under way. */
  registering: boolean;
}
const state: CustomerRegisterState = { registering: false };

/** Opens an account for a customer. */
export const customerRegister = defineModel({
  namespace: 'CustomerRegister',
  ofSale: true,
  state,
  effects: later(() => import('./customerRegisterEffects')),
  reducers: { updateState: mergeState<CustomerRegisterState> },
});

declare module '#/shell/store' {
  interface Models {
    CustomerRegister: typeof customerRegister;
  }
}
