import { startInvoice } from '#/features/checkout/model/invoice';
import type { Invoice } from '#/features/checkout/popups/papers/invoice/invoiceRecords';
import { defineModel, keeping, later } from '#/shell/store';
import type { ServiceOrderCheck } from './serviceProductService';

interface QuickServicesState {
  /** Whose services are settled. */
  batchCode: string;
  /** What is settled; empty until it has come for this batch. */
  orderCheck: ServiceOrderCheck;
  invoiceInfo: Invoice;
}

const initial: QuickServicesState = { batchCode: '', orderCheck: {}, invoiceInfo: startInvoice };
const keep = keeping<QuickServicesState>();

/** The services of a quick sale on their way to an order. */
export const quickServicesOrderCheck = defineModel({
  namespace: 'SmartComfortQuickServiceOrderCheck',
  ofSale: true,
  state: initial,
  effects: later(() => import('./quickServicesEffects')),
  reducers: {
    setInvoiceInfo: keep('invoiceInfo'),
    setOrderCheck: keep('orderCheck'),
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
