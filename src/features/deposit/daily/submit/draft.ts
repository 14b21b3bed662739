import type { WrittenForm } from '../../customer/useCustomerForm';
import { formNumbers } from '../../formNumbers';

/** What is written for a deposit. It outlives the form, which closes when goods are still to be added. */
export const newDraft = () => ({
  totalAmount: '',
  remark: '',
  customer: undefined as WrittenForm | undefined,
  numbered: formNumbers('formNum'),
});

export type DepositDraft = ReturnType<typeof newDraft>;
