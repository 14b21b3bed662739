import { startInvoice } from '#/features/checkout/model/invoice';
import type { Invoice } from '#/features/checkout/popups/papers/invoice/invoiceRecords';
import { defineModel } from '#/shell/store';

interface ContractOrderCheckState {
  invoiceInfo: Invoice;
  /** Whose invoice it is. */
  customerPin?: string;
}

const initial: ContractOrderCheckState = { invoiceInfo: startInvoice };

/** Keeps the invoice that a contract's customer has chosen for their next order of services. */
export const smartComfortContractOrderCheck = defineModel({
  namespace: 'SmartComfortContractOrderCheck',
  ofSale: true,
  state: initial,
  reducers: {
    setInvoiceInfo: (_, { invoiceInfo, customerPin }: Required<ContractOrderCheckState>): ContractOrderCheckState => ({
      invoiceInfo,
      customerPin,
    }),
  },
});

declare module '#/shell/store' {
  interface Models {
    SmartComfortContractOrderCheck: typeof smartComfortContractOrderCheck;
  }
}
