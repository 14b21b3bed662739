import { createContext, useContext, useSyncExternalStore } from 'react';
import type { MailingRegion } from './invoiceRecords';

/** All that is entered, also what the chosen kind of invoice doesn't show. */
export interface InvoiceForm {
  /** Codes of the three choices, as in the invoice. */
  selectInvoiceType: number;
  selectInvoiceTitle: number;
  selectInvoiceContent: number;
  customerPhone: string;
  email: string;
  invoicePersonalName: string;
  companyName: string;
  companyCode: string;
  addedTaxContacts: string;
  addedTaxAddress: MailingRegion;
  addedTaxAddressDetail: string;
  /** The mailing data are not those of the delivery address. */
  notCheckAddress: boolean;
}

/** Keeps a form outside of what draws it, so that a letter draws its own field and nothing else. */
export function keepForm(form: InvoiceForm) {
  const listeners = new Set<() => void>();
  return {
    read: () => form,
    change(part: Partial<InvoiceForm>) {
      form = { ...form, ...part };
      for (const tell of listeners) tell();
    },
    subscribe(listener: () => void) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
  };
}

type KeptForm = ReturnType<typeof keepForm>;

export const FormContext = createContext<KeptForm | null>(null);

export function useForm(): KeptForm {
  const form = useContext(FormContext);
  if (!form) throw new Error('An invoice field stands outside its form');
  return form;
}

/** One entry of the form; only its changes draw again. */
export function useEntry<N extends keyof InvoiceForm>(name: N): InvoiceForm[N] {
  const { subscribe, read } = useForm();
  const readEntry = () => read()[name];
  return useSyncExternalStore(subscribe, readEntry, readEntry);
}
