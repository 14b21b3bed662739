import { useState } from 'react';
import { toast } from '#/components/dialog/KivToast';
import { t } from '#/i18n/i18n';
import { isPhoneNumberCorrect } from '#/shell/utils';

/**
 * A search for a customer's phone number. It begins with the search key; once emptied, everything shows again. `note`
 * keeps what is typed for the list's next load.
 */
export function usePhoneSearch(search: (phone: string) => void, note: (phone: string) => void) {
  const [text, setText] = useState('');
  return {
    text,
    onChangeText(next: string): void {
      setText(next);
      note(next.trim());
      if (!next && text) search('');
    },
    onSubmit(): void {
      const phone = text.trim();
      if (isPhoneNumberCorrect(phone)) search(phone);
      else toast(t('enterCorrectMobileNumber'), 3000);
    },
  };
}
