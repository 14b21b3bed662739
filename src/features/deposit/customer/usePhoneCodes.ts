import { useEffect } from 'react';
import { isDecryptionVisibleByTenant } from '#/i18n/tenant';
import { dispatch, useSelect } from '#/shell/store';

/**
 * The area codes of the tenant's countries; none until they have come, and where all numbers are mainland ones. A lone
 * one only stands in for those that couldn't be had.
 */
export function usePhoneCodes() {
  const { phoneCodeInfoList, currentCountry } = useSelect((state) => state.Internationalization);
  const isMissing = isDecryptionVisibleByTenant() && phoneCodeInfoList.length === 0;
  useEffect(() => {
    if (isMissing) void dispatch({ type: 'Internationalization/getPhoneCodeList', countryInfo: currentCountry });
  }, [isMissing, currentCountry]);
  return phoneCodeInfoList.length > 1 ? phoneCodeInfoList : undefined;
}
