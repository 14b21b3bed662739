import { toast } from '#/components/dialog/KivToast';
import { t } from '#/i18n/i18n';
import { isPhoneNumberCorrect } from '#/shell/utils';

/** Records are found by a customer's whole phone number. Says so where it isn't one. */
export function isWholePhone(word: string): boolean {
  const isWhole = isPhoneNumberCorrect(word);
  if (!isWhole) toast(t('enterCorrectMobileNumber'), 3000);
  return isWhole;
}
