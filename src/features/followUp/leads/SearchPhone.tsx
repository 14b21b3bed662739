/*
 * Keeps the text of a phone search and passes on only a number that the tenant's check accepts, or
 * undefined to end the search.
 */
import { useRef, useState } from 'react';
import { toast } from '#/components/dialog/KivToast';
import { SearchBox, type SearchEvent } from '#/components/form/SearchBox';
import { t } from '#/i18n/i18n';
import { isPhoneCorrectByTenant } from '#/i18n/tenant';

/** Finds a customer's leads by their whole phone number. */
export function SearchPhone({ onSubmitSearchPhone }: { onSubmitSearchPhone: (phone: string | undefined) => void }) {
  const [searchPhone, setSearchPhone] = useState('');
  const isTyping = useRef(false);

  function submit(phone: string): void {
    // A wrong number brings a toast and leaves the list alone. An empty one skips the check and
    // lifts the search.
    if (phone && !isPhoneCorrectByTenant(phone)) toast(t('enterCorrectMobileNumber'), 3000);
    else onSubmitSearchPhone(phone || undefined);
  }
  function searchFunc({ type, context }: SearchEvent): void {
    // Noted in a ref, so that the input events that follow can tell emptying by hand from clearing
    // the box without focus, which ends the search at once.
    if (type === 'onFocus' || type === 'onBlur') isTyping.current = type === 'onFocus';
    if (type === 'onSubmitEditing') submit(context.trim());
    if (type !== 'input') return;
    setSearchPhone(context);
    // Whoever empties it while typing is about to type another number.
    if (!context && !isTyping.current) onSubmitSearchPhone(undefined);
  }
  return (
    <SearchBox
      searchValue={searchPhone}
      searchPlaceholder={t('enterCustomerPhoneNumberToQuery')}
      searchInputProps={{ inputMode: 'numeric' }}
      searchFunc={searchFunc}
    />
  );
}
