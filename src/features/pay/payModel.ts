import type { KivVexaPayResult } from '#/host/KivVexaPay';
import { defineModel, later, mergeState } from '#/shell/store';
import type { CompletedPayInfo, PayCallback } from './payRecords';

export type { SwipeCard } from './payRecords';

interface PayState {
  /** The last payment that was handed on. */
  payInfo: CompletedPayInfo | null;
  /** The login of that moment. */
  multiTerminalLoginToken: string;
  /** How the cashier ended last. */
  responseData: KivVexaPayResult | null;
  /** Waits for the end of that payment. */
  callback: PayCallback | null;
}

const state: PayState = { payInfo: null, multiTerminalLoginToken: '', responseData: null, callback: null };

/** Takes money for orders, in the way that the store, the device and the order allow. */
export const pay = defineModel({
  namespace: 'Pay',
  state,
  effects: later(() => import('./payEffects')),
  reducers: {
    updateState: mergeState<PayState>,
  },
});

declare module '#/shell/store' {
  interface Models {
    Pay: typeof pay;
  }
}
