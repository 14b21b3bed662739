import { defineModel, keeping, later } from '#/shell/store';
import type { BatchDetail } from './serviceBatchRecords';

interface InformationFillState {
  /** The batch that is being completed; empty while there is none. */
  informationFillDetail: Partial<BatchDetail>;
}

const state: InformationFillState = { informationFillDetail: {} };
const keep = keeping<InformationFillState>();

/** What a customer's quick sale still lacks before it becomes orders or a contract. */
export const smartComfortInformationFill = defineModel({
  namespace: 'SmartComfortInformationFill',
  ofSale: true,
  state,
  effects: later(() => import('./informationFillEffects')),
  reducers: { setInformationFillDetail: keep('informationFillDetail') },
});

declare module '#/shell/store' {
  interface Models {
    SmartComfortInformationFill: typeof smartComfortInformationFill;
  }
}
