/*
 * Answers and changes the details that a customer's receipts are made out to. They come from the
 * customer's account, with the stored changes laid over them, so a field that was never changed
 * follows the account. Personal details go out masked for showing, with the full text sealed
 * beside them.
 */
import { seal } from '../core/sealed';
import { stored } from '../core/store';
import type { GatewayFunctions } from '../core/types';
import { addressOf } from '../customer/data/customerAddresses';
import { customerOf, maskedEmail, maskedName, maskedPhone } from '../customer/data/customers';

interface Receipt {
  code: string;
  areaCode: string;
  name: string;
  phone: string;
  email: string;
}

/** What stands on a customer's receipts, where it differs from their account. */
const receipts = stored<Record<string, Partial<Receipt>>>('receipts', () => ({}));

/**
 * The stored changes are spread last and win over the account. Undefined means that there is no
 * such customer.
 */
function receiptOf(pin: string): Receipt | undefined {
  const customer = customerOf(pin);
  if (!customer) return undefined;
  const { areaCode, name, phone, email = '' } = customer;
  return { code: `SR${customer.pin}`, areaCode, name, phone, email, ...receipts.value[pin] };
}

interface Update extends Partial<Receipt> {
  pin: string;
  addressId?: string;
}

export const checkoutReceiptFunctions: GatewayFunctions = {
  'app.sales.receipt.query'({ customerPin }: { customerPin: string }) {
    const receipt = receiptOf(customerPin);
    if (!receipt) return { success: false, code: '404', message: '没有这位顾客' };
    const { code, areaCode, name, phone, email } = receipt;
    // The sealed email is left out when there is none, so its absence tells that the field is
    // empty.
    return {
      data: {
        code,
        areaCode,
        name: maskedName(name),
        phone: maskedPhone(phone),
        email: maskedEmail(email),
        nameEncrypt: seal('contact', name),
        phoneEncrypt: seal('contact', phone),
        ...(email && { emailEncrypt: seal('contact', email) }),
      },
    };
  },
  /** An address comes alone: the receipt is made out to whoever gets the goods there. */
  'app.sales.receipt.update'({ pin, addressId, email, ...typed }: Update) {
    if (!receiptOf(pin)) return { success: false, code: '404', message: '没有这位顾客' };
    const address = addressOf(pin, addressId);
    // When the address is found, its area code, name and mobile number replace whatever was typed;
    // the email is taken from the request either way.
    const { areaCode, name, phone } = address ? { ...address, phone: address.mobile } : typed;
    // Undefined fields are dropped, as they would otherwise hide the account's values when spread
    // over them. An empty string is kept and does override: an email of '' leaves the receipts
    // without one.
    const changes = Object.entries({ areaCode, name, phone, email }).filter(([, text]) => text !== undefined);
    receipts.change((all) => {
      all[pin] = { ...all[pin], ...Object.fromEntries(changes) };
    });
    return { data: true };
  },
};
