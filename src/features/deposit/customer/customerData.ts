import { querySalesReceiptInfo } from '#/features/checkout/receiptService';
import { type EncryptedInfo, type PlainInfo, sensitiveInfoDecrypt } from '#/features/customer/auth/sensitiveInfo';
import { getBasicInfoByPinWithMask } from '#/features/session/sessionService';

/** What is known of a customer who pays ahead. Name, phone number and e-mail are masked. */
export interface CustomerRecord extends PlainInfo, EncryptedInfo {
  phoneAreaCode?: string;
  customerTitleCode?: string;
}

/** The customer's saved receipt or, where there is none, their account. */
export async function getCustomerInfo(customerPin: string): Promise<CustomerRecord | undefined> {
  const { data: receipt } = await querySalesReceiptInfo({ customerPin });
  if (receipt?.name || receipt?.phone)
    return {
      customerName: receipt.name,
      customerPhone: receipt.phone,
      phoneAreaCode: receipt.areaCode,
      email: receipt.email,
      customerNameEncrypt: receipt.nameEncrypt,
      customerPhoneEncrypt: receipt.phoneEncrypt,
      emailEncrypt: receipt.emailEncrypt,
      customerTitleCode: receipt.code,
    };
  const { data: account } = await getBasicInfoByPinWithMask({ pin: customerPin, loadType: 3 });
  return (
    account && {
      customerName: account.realname,
      customerPhone: account.mobile,
      phoneAreaCode: account.countryCode,
      email: account.email,
      customerNameEncrypt: account.realNameEncrypt,
      customerPhoneEncrypt: account.mobileEncrypt,
      emailEncrypt: account.emailEncrypt,
    }
  );
}

const plainNames = {
  customerNameEncrypt: 'customerName',
  customerPhoneEncrypt: 'customerPhone',
  emailEncrypt: 'email',
  addressEncrypt: 'address',
} as const satisfies Record<keyof EncryptedInfo, keyof PlainInfo>;

/** The plain text behind one masked field, or nothing when it can't be had. */
export async function plainTextOf(field: keyof EncryptedInfo, token?: string): Promise<string | undefined> {
  if (!token) return undefined;
  const { data } = await sensitiveInfoDecrypt({ [field]: token });
  return data?.[plainNames[field]] || undefined;
}
