/*
 * Keeps the channel order that is on show. Its effects are imported dynamically, apart from the
 * model.
 */
import { defineModel, later } from '#/shell/store';
import type { ChannelOrder } from './rapidRecords';

interface State {
  /**
   * Partial, because it is empty until an answer has come.
   */
  orderDetail: Partial<ChannelOrder>;
}
const state: State = { orderDetail: {} };

/** One order as the instant-delivery channel knows it. */
export const rapidDeliveryOrderDetailQo = defineModel({
  namespace: 'RapidDeliveryOrderDetailQo',
  state,
  effects: later(() => import('./rapidDetailEffects')),
  reducers: {
    // Replaces the order instead of merging, so no field of the previous one survives.
    setOrderDetail: (_: State, { payload }: { payload: State['orderDetail'] }): State => ({ orderDetail: payload }),
    clearData: (): State => state,
  },
});

/**
 * Adds the model to the store's types under its namespace.
 */
declare module '#/shell/store' {
  interface Models {
    RapidDeliveryOrderDetailQo: typeof rapidDeliveryOrderDetailQo;
  }
}
