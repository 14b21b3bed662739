import { defineModel, later } from '#/shell/store';

/** Takes deposits, and the money for them. */
export const depositSubmit = defineModel({
  namespace: 'DepositSubmit',
  state: {},
  effects: later(() => import('./depositSubmitEffects')),
});

declare module '#/shell/store' {
  interface Models {
    DepositSubmit: typeof depositSubmit;
  }
}
