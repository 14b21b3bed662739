import { useState } from 'react';
import { toast } from '#/components/dialog/KivToast';
import { sameCustomer } from '#/features/session/customer';
import { t } from '#/i18n/i18n';
import { useClosePage } from '#/shell/closePage';
import { useAlone } from '#/shell/useAlone';
import { useIsClosed } from '#/shell/useRouteClosed';
import { useSale } from '#/shell/useSale';
import { useSystemBack } from '#/shell/useSystemBack';
import { covered } from '../model/operate';
import type { SalesReceiptProps } from './receiptRecords';
import { allowSkipSubmit, deriveAreaCode, hasReceiptChanged, normalizeCompareValue, problemOf } from './receiptRules';
import { phoneCodeOf } from './useReceiptData';

interface Submission extends SalesReceiptProps {
  /** The customer's. */
  pin: string | null;
  loaded: () => Promise<void>;
}

/** Checks and saves the receipt, hands it to whoever opened the page, and closes the page. */
export function useReceiptSubmit({ pin, loaded, refresh }: Submission) {
  const sale = useSale();
  const { dispatch, getState } = sale;
  const receipt = () => getState().EditSalesReceipt;
  const alone = useAlone();
  const isClosed = useIsClosed();
  const closePage = useClosePage();
  const [isServed] = useState(() => sameCustomer(sale));
  /** The page shows, and still serves the same customer. */
  const isOpen = () => !isClosed.current && isServed();
  // Nobody leaves before the answer.
  const isSaving = () => receipt().saving;
  useSystemBack(isSaving);

  async function submit(): Promise<void> {
    // Before it has come, nobody knows its code, and without that another one would be made.
    if (receipt().loading) await covered(loaded);
    if (!isOpen()) return;
    if (pin && !receipt().hasFetched) {
      const payload = { field: 'phoneAreaCode' as const, value: deriveAreaCode(receipt()) };
      // A number that was typed is one of the country that showed beside it.
      if (receipt().receiptForm.phoneNumber) dispatch({ type: 'EditSalesReceipt/setFormValue', payload });
      await covered(() => dispatch({ type: 'EditSalesReceipt/fetchReceiptInfo', payload: { customerPin: pin } }));
    }
    if (!isOpen()) return;
    const { receiptForm: form, initialSnapshot: snapshot, maskedReceipt, hasFetched } = receipt();
    const areaCode = deriveAreaCode(receipt());
    const name = normalizeCompareValue(form.customerName);
    const phone = normalizeCompareValue(form.phoneNumber);
    const email = normalizeCompareValue(form.email);
    const handOver = () => {
      refresh?.({ invoicePersonalName: name, taxPhone: phone, taxEmail: email, areaCode });
      closePage();
    };
    if (allowSkipSubmit(hasReceiptChanged(form, snapshot, areaCode), snapshot, areaCode)) return handOver();
    const problem = problemOf(form, phoneCodeOf(getState()));
    if (problem) return toast(t(problem));
    if (!pin) return toast(t('editSalesReceiptOperationFailed'));
    if (normalizeCompareValue(form.phoneAreaCode) !== areaCode)
      dispatch({ type: 'EditSalesReceipt/setFormValue', payload: { field: 'phoneAreaCode', value: areaCode } });
    // An e-mail that couldn't be had, or only masked, stays as it is: nobody has seen what they would delete.
    const isEmailUnknown = !email && !snapshot.email && (!hasFetched || maskedReceipt.email !== '');
    await dispatch({
      type: 'EditSalesReceipt/submitReceiptInfo',
      payload: { code: form.code, name, pin, areaCode, phone, ...(!isEmailUnknown && { email }) },
      callback({ success }) {
        if (!success || !isOpen()) return;
        toast(t('editSalesReceiptSubmitSuccess'));
        handOver();
      },
    });
  }
  return () => void alone(submit);
}
