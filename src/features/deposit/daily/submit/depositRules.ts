/*
 * Checks a deposit form before it is sent, then shapes the written draft into the record that goes
 * out. The two functions don't call each other: depositToSave repeats none of the checks and
 * relies on them having been made before.
 */
import type { MessageKey } from '#/i18n/i18n';
import { isPhoneCorrect } from '#/i18n/tenant';
import { nameTextCorrect } from '#/shell/utils';
import type { CustomerForm } from '../../customer/useCustomerForm';
import type { DepositToSave } from '../depositRecords';
import type { BasketEntry } from '../search/basketModel';
import { isEmailVisibleByTenant } from '../tenantSwitches';

/** What keeps a deposit from being sent, the first thing first. All texts are plain. */
export function depositFault(form: CustomerForm & { totalAmount: string }): MessageKey | undefined {
  const { totalAmount, customerName, customerPhone, areaCode, email } = form;
  // Negated so that text that is no number is refused as well: "abc" becomes NaN, and NaN > 0 is
  // false, just as 0 > 0 is for an empty field.
  if (!(Number(totalAmount) > 0)) return 'depositAmountNotZero';
  if (!customerName.trim()) return 'enterCustomerName';
  if (!nameTextCorrect(customerName)) return 'noEmojisOrSpecialChars';
  if (!customerPhone) return 'enterCustomerPhone';
  if (!isPhoneCorrect(customerPhone, areaCode)) return 'enterValidPhone';
  // Email is optional, so blank text passes. Where the tenant hides the field, no fault is
  // reported that the user couldn't mend.
  const isWrongEmail = isEmailVisibleByTenant() && email.trim() && !email.includes('@');
  return isWrongEmail ? 'enterCorrectEmail' : undefined;
}

interface Draft extends Pick<DepositToSave, 'customerPin' | 'totalAmount' | 'remark' | 'customerTitleCode'> {
  customer: CustomerForm;
  goods: readonly BasketEntry[];
}

export function depositToSave({
  customer,
  goods,
  remark,
  customerTitleCode,
  ...rest
}: Draft): Omit<DepositToSave, 'formNum'> {
  const { customerName, customerPhone, areaCode } = customer;
  // Trimmed first, so that an address of mere blanks leaves the email key out of the record.
  const email = customer.email.trim();
  return {
    ...rest,
    customerName: customerName.trim(),
    customerPhone,
    productList: goods.map(({ skuId, skuName, skuImage, selectNum }) => ({
      skuCode: skuId,
      skuName,
      skuImage,
      skuQuantity: selectNum,
    })),
    remark: remark.trim(),
    ...(email && { email }),
    ...(areaCode && { areaCode }),
    ...(customerTitleCode && { customerTitleCode }),
  };
}
