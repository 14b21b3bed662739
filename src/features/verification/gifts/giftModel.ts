import { defineModel, later } from '#/shell/store';
import type { ReceiptForm } from './giftRecords';

interface GiftState {
  /** The receipt that was looked up last. */
  requisitionFormData: Partial<ReceiptForm>;
}
const state: GiftState = { requisitionFormData: {} };

/** Gifts that customers collect with a receipt. */
export const giftVerification = defineModel({
  namespace: 'GiftVerification',
  ofSale: true,
  state,
  effects: later(() => import('./giftEffects')),
  reducers: {
    setRequisitionFormData: (_: GiftState, { requisitionFormData }: GiftState): GiftState => ({ requisitionFormData }),
  },
});

declare module '#/shell/store' {
  interface Models {
    GiftVerification: typeof giftVerification;
  }
}
