import { defineModel, later } from '#/shell/store';

/** Makes prepayments, takes the money for them, cancels them, and asks for money back. */
export const prestoreSubmit = defineModel({
  namespace: 'PrestoreSubmit',
  state: {},
  effects: later(() => import('./prestoreSubmitEffects')),
});

declare module '#/shell/store' {
  interface Models {
    PrestoreSubmit: typeof prestoreSubmit;
  }
}
