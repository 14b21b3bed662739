import { defineModel, later, mergeState } from '#/shell/store';

export interface SmartComfortHomeState {
  /** The quick sale under way. */
  smartQuickPayInfo: { batchCode: string; quickSaleAddressVo: object | null; isCanChangeAddress: boolean };
}

const initial: SmartComfortHomeState = {
  smartQuickPayInfo: { batchCode: '', quickSaleAddressVo: null, isCanChangeAddress: true },
};

/** Contracts and quick sales of smart-comfort services. */
export const smartComfortHome = defineModel({
  namespace: 'SmartComfortHome',
  state: initial,
  effects: later(() => import('./smartComfortHomeEffects')),
  reducers: {
    updateState: mergeState<SmartComfortHomeState>,
  },
});

declare module '#/shell/store' {
  interface Models {
    SmartComfortHome: typeof smartComfortHome;
  }
}
