import { useEffect, useLayoutEffect, useRef } from 'react';
import { getPhoneMaxLength } from '#/i18n/tenant';
import { dispatch, type RootState, useSelect } from '#/shell/store';
import { deriveAreaCode, normalizeCompareValue, resolvePhoneCodeInfo } from './receiptRules';

/** The code by whose rules the phone number is checked. */
export function phoneCodeOf({ EditSalesReceipt, Internationalization }: RootState): string {
  const areaCode = deriveAreaCode(EditSalesReceipt);
  const { phoneCodeInfoList, currentPhoneCodeInfo } = Internationalization;
  return resolvePhoneCodeInfo(areaCode, phoneCodeInfoList, currentPhoneCodeInfo)?.phoneCode ?? areaCode;
}

/** Loads a customer's receipt and tells what the page shows of it. */
export function useReceiptData(pin: string | null) {
  const receipt = useSelect((state) => state.EditSalesReceipt);
  const phoneCode = useSelect(phoneCodeOf);
  const hasPhoneCodes = useSelect((state) => state.Internationalization.phoneCodeInfoList.length > 0);
  const currentCountry = useSelect((state) => state.Internationalization.currentCountry);
  const loading = useRef<Promise<void>>(undefined);

  // The receipt of the customer before must not be drawn first.
  useLayoutEffect(() => {
    const autoFetchParams = pin ? { customerPin: pin } : null;
    loading.current = dispatch({ type: 'EditSalesReceipt/initPage', payload: { autoFetchParams } });
  }, [pin]);

  useEffect(() => {
    if (!hasPhoneCodes) void dispatch({ type: 'Internationalization/getPhoneCodeList', countryInfo: currentCountry });
  }, [hasPhoneCodes, currentCountry]);

  const areaCode = deriveAreaCode(receipt);
  const { customerName, phoneNumber, email } = receipt.maskedReceipt;
  return {
    receiptForm: receipt.receiptForm,
    saving: receipt.saving,
    areaCode,
    phoneCode,
    phoneMaxLength: getPhoneMaxLength(areaCode),
    masked: {
      customerName: normalizeCompareValue(customerName),
      phoneNumber: normalizeCompareValue(phoneNumber),
      email: normalizeCompareValue(email),
    },
    /** Resolves once the receipt has come, or can't be had. */
    loaded: async () => loading.current,
  };
}
