import type { CustomerAddress } from '#/features/customer/address/addressRecords';
import { defineModel, later, mergeState } from '#/shell/store';

/** The quick sale under way. */
interface QuickSale {
  /** What the gateway keeps of this one customer's sale until it is submitted. */
  batchCode: string;
  /** Where the sale goes; empty when the batch has no address yet. */
  quickSaleAddressVo: Partial<CustomerAddress> | null;
  isCanChangeAddress: boolean;
}

interface SmartComfortHomeState {
  smartQuickPayInfo: QuickSale;
}

const initial: SmartComfortHomeState = {
  smartQuickPayInfo: { batchCode: '', quickSaleAddressVo: null, isCanChangeAddress: true },
};

/** Quick sales of smart comfort, each of which lies with the gateway in a batch of its own. */
export const smartComfortHome = defineModel({
  namespace: 'SmartComfortHome',
  ofSale: true,
  state: initial,
  effects: later(() => import('./smartComfortHomeEffects')),
  reducers: {
    updateState: mergeState<SmartComfortHomeState>,
    setSmartQuickPayInfo: (
      state: SmartComfortHomeState,
      { smartQuickPayInfo }: { smartQuickPayInfo: Partial<QuickSale> },
    ): SmartComfortHomeState => ({ ...state, smartQuickPayInfo: { ...state.smartQuickPayInfo, ...smartQuickPayInfo } }),
    forgetBatch: (state: SmartComfortHomeState): SmartComfortHomeState => ({
      ...state,
      smartQuickPayInfo: initial.smartQuickPayInfo,
    }),
  },
});

declare module '#/shell/store' {
  interface Models {
    SmartComfortHome: typeof smartComfortHome;
  }
}
