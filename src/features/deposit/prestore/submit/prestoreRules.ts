import type { MessageKey } from '#/i18n/i18n';
import { isPhoneCorrect } from '#/i18n/tenant';
import { nameTextCorrect } from '#/shell/utils';
import { looksLikeEmail } from '#/shell/utils/texts';
import type { CustomerForm } from '../../customer/useCustomerForm';

/** What keeps a prepayment from being sent, the first thing first. All texts are plain. */
export function customerFault(form: CustomerForm): MessageKey | undefined {
  const { customerName, customerPhone, areaCode, email } = form;
  if (!customerName.trim()) return 'enterCustomerName';
  if (!nameTextCorrect(customerName)) return 'noEmojisOrSpecialChars';
  if (email && !looksLikeEmail(email)) return 'enterCorrectEmail';
  if (!customerPhone) return 'enterCustomerPhone';
  return isPhoneCorrect(customerPhone, areaCode) ? undefined : 'enterValidPhone';
}
