import { defineModel, later, mergeState } from '#/shell/store';
import type { BatchDetail } from './records';

export interface InformationFillState {
  /** The batch that is being completed; empty while there is none. */
  informationFillDetail: Partial<BatchDetail>;
  invoiceInfo?: object;
}

const state: InformationFillState = { informationFillDetail: {} };

/** What a customer's quick sale still lacks before it becomes orders or a contract. */
export const smartComfortInformationFill = defineModel({
  namespace: 'SmartComfortInformationFill',
  state,
  effects: later(() => import('./informationFillEffects')),
  reducers: {
    updateState: mergeState<InformationFillState>,
    setInformationFillDetail: (
      state: InformationFillState,
      { informationFillDetail }: Pick<InformationFillState, 'informationFillDetail'>,
    ): InformationFillState => ({ ...state, informationFillDetail }),
    setInvoiceInfo: (
      state: InformationFillState,
      { invoiceInfo }: Pick<InformationFillState, 'invoiceInfo'>,
    ): InformationFillState => ({ ...state, invoiceInfo }),
  },
});

declare module '#/shell/store' {
  interface Models {
    SmartComfortInformationFill: typeof smartComfortInformationFill;
  }
}
