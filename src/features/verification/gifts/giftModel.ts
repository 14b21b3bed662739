import { defineModel, later } from '#/shell/store';
import type { GiftRecord, ReceiptForm } from './giftRecords';

export interface GiftState {
  /** The receipt in work. */
  requisitionFormData: Partial<ReceiptForm>;
  /** Its gifts. */
  giftData: readonly GiftRecord[];
}
const state: GiftState = { requisitionFormData: {}, giftData: [] };

/** Gifts that customers collect with a receipt. */
export const giftVerification = defineModel({
  namespace: 'GiftVerification',
  state,
  effects: later(() => import('./giftEffects')),
  reducers: {
    setRequisitionFormData: (
      _: GiftState,
      { requisitionFormData }: Pick<GiftState, 'requisitionFormData'>,
    ): GiftState => ({ requisitionFormData, giftData: requisitionFormData.giftList ?? [] }),
    clearGiftInfo: (): GiftState => state,
  },
});

declare module '#/shell/store' {
  interface Models {
    GiftVerification: typeof giftVerification;
  }
}
