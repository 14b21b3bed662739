import { defineModel, later } from '#/shell/store';

/** The way to the payment of services, for the rooms below this one. */
export const smartComfortServiceOrder = defineModel({
  namespace: 'SmartComfortServiceOrder',
  state: {},
  effects: later(() => import('./serviceOrderEffects')),
  reducers: {},
});

declare module '#/shell/store' {
  interface Models {
    SmartComfortServiceOrder: typeof smartComfortServiceOrder;
  }
}
