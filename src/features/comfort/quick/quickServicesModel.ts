import type { Invoice } from '#/features/checkout/popups/papers/invoice/records';
import { defineModel, later, mergeState } from '#/shell/store';
import { startInvoice } from '../serviceOrders/serviceInvoice';
import type { ServiceOrderCheck } from './serviceProductService';

export interface QuickServicesState {
  /** Whose services are settled. */
  batchCode: string;
  /** What is settled; empty until it has come for this batch. */
  orderCheck: ServiceOrderCheck;
  invoiceInfo: Invoice;
}

const initial: QuickServicesState = { batchCode: '', orderCheck: {}, invoiceInfo: startInvoice };

/** The services of a quick sale on their way to an order. */
export const quickServicesOrderCheck = defineModel({
  namespace: 'SmartComfortQuickServiceOrderCheck',
  state: initial,
  effects: later(() => import('./quickServicesEffects')),
  reducers: {
    updateState: mergeState<QuickServicesState>,
    setInvoiceInfo: (
      state: QuickServicesState,
      { invoiceInfo }: Pick<QuickServicesState, 'invoiceInfo'>,
    ): QuickServicesState => ({ ...state, invoiceInfo }),
    setOrderCheck: (
      state: QuickServicesState,
      { orderCheck }: Pick<QuickServicesState, 'orderCheck'>,
    ): QuickServicesState => ({ ...state, orderCheck }),
    /** A settlement begins: nothing of the one before is settled again, or invoiced to another customer. */
    begin: (state: QuickServicesState, { batchCode }: Pick<QuickServicesState, 'batchCode'>): QuickServicesState => ({
      ...initial,
      ...(state.batchCode === batchCode && { invoiceInfo: state.invoiceInfo }),
      batchCode,
    }),
  },
});

declare module '#/shell/store' {
  interface Models {
    SmartComfortQuickServiceOrderCheck: typeof quickServicesOrderCheck;
  }
}
