/** What the gateway keeps: to whom a customer's receipts are made out. */
export interface SalesReceipt {
  code?: string;
  areaCode?: string;
  /** Name, phone number and e-mail are masked. */
  name?: string;
  phone?: string;
  email?: string;
  nameEncrypt?: string;
  phoneEncrypt?: string;
  emailEncrypt?: string;
}

export interface ReceiptUpdate {
  /** The customer's. */
  pin: string;
  /** Of the receipt; empty for one that isn't kept yet. */
  code?: string;
  name?: string;
  areaCode?: string;
  phone?: string;
  /** Without it the kept one stays. */
  email?: string;
  addressId?: string;
  /** 1: an address was chosen. */
  saveSceneType?: 1;
}

/** A receipt while it is edited. All values are plain. */
export interface ReceiptForm {
  code: string;
  customerName: string;
  /** "0086" or "0852"; other countries as the gateway writes them. Empty before a receipt has come. */
  phoneAreaCode: string;
  phoneNumber: string;
  email: string;
  emailEncrypt: string;
}

/** The fields that are typed. */
export type ReceiptField = 'customerName' | 'phoneNumber' | 'email';

export type MaskedReceipt = Pick<ReceiptForm, ReceiptField | 'phoneAreaCode'>;
export type EncryptedReceipt = Record<'nameEncrypt' | 'phoneEncrypt' | 'emailEncrypt', string>;

/** A receipt that was saved, named as orders name their invoice. */
interface SavedReceipt {
  invoicePersonalName: string;
  taxPhone: string;
  /** May be empty. */
  taxEmail: string;
  areaCode: string;
}

/** Properties of the route "SalesReceipt". The receipt is that of the current customer. */
export interface SalesReceiptProps {
  refresh?: (receipt: SavedReceipt) => void;
}
