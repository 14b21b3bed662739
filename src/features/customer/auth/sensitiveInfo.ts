import { request } from '#/net/request';

/** Encrypted fields as the gateway sent them, one or more. */
export interface EncryptedInfo {
  customerPhoneEncrypt?: string;
  customerNameEncrypt?: string;
  emailEncrypt?: string;
  addressEncrypt?: string;
}

export interface PlainInfo {
  customerPhone?: string;
  customerName?: string;
  email?: string;
  /** Street and house, without the areas. */
  address?: string;
}

/** The plain values of masked personal data. They are for the moment: never log or keep them. */
export const sensitiveInfoDecrypt = (params: EncryptedInfo) =>
  request<PlainInfo>({ functionId: 'app.tde.decrypt', method: 'GET', params });
