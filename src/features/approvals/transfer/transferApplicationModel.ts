import { defineModel, keeping, later } from '#/shell/store';
import type { FlowDetail } from '../flow/flowRecords';
import type { ApplyLine, TransferUnderApproval } from './transferRecords';

interface TransferApplicationState {
  /** The lines of the next application. */
  cart: readonly ApplyLine[];
  /** The application that an approval is about, and its flow. */
  apploveDetail: Partial<TransferUnderApproval>;
  flowDetail: FlowDetail;
}

const state: TransferApplicationState = { cart: [], apploveDetail: {}, flowDetail: {} };
const keep = keeping<TransferApplicationState>();

/** Goods that move between stores, warehouses and suppliers. */
export const transferApplication = defineModel({
  namespace: 'TransferApplication',
  ofSale: ['cart'],
  state,
  effects: later(() => import('./transferApplicationEffects')),
  reducers: {
    setCart: keep('cart'),
    setApploveDetail: keep('apploveDetail'),
    setFlowDetail: keep('flowDetail'),
  },
});

declare module '#/shell/store' {
  interface Models {
    TransferApplication: typeof transferApplication;
  }
}
