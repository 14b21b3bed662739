import { request } from '#/net/request';

/** To whom receipts are made out in Hong Kong. */
export interface SalesReceipt {
  code?: string;
  areaCode?: string;
  name?: string;
  phone?: string;
  /** Masked. */
  email?: string;
  nameEncrypt?: string;
  phoneEncrypt?: string;
  emailEncrypt?: string;
}

export const querySalesReceiptInfo = (params: { customerPin: string }) =>
  request<SalesReceipt>({ functionId: 'app.sales.receipt.query', params });

interface ReceiptUpdate extends Omit<SalesReceipt, `${string}Encrypt`> {
  pin: string;
  addressId?: string;
  /** 1: an address was chosen. */
  saveSceneType?: 1;
}

export const updateSalesReceiptInfo = (params: ReceiptUpdate) =>
  request({ functionId: 'app.sales.receipt.update', params });
