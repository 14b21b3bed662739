import type { QrCodeType } from '#/shell/enums';
import type { AuthorizationScene } from '../tenant/authCodeRequest';

/** A customer who lets the store serve them, as the gateway lists them. */
export interface AuthorizedCustomer {
  customerPin: string;
  /** Address of their picture; empty for the drawn one. */
  customerProfilePic?: string;
  customerNickNameShow?: string;
  /** Masked. */
  customerMobilePhone?: string;
  /** What they agreed to. */
  authorizedTypeName?: string;
  authorizedExpiredTime?: string | number;
}

export interface CustomerPage {
  content: readonly AuthorizedCustomer[];
  totalPages: number;
}

/** 1: customers with a deposit, 2: all others, empty: everyone. */
export type CustomerQueryScene = '' | 1 | 2;

export interface CustomerSearch {
  queryScene?: CustomerQueryScene;
  customerPhoneLastThree?: string;
  customerPhone?: string;
  interfaceVersion: number;
  /** Counted from 0. */
  page: number;
  size: number;
  shopId?: string | number;
  /** Sent for product sales only. */
  authorizedScene?: number;
  customerPin?: string;
}

/** What a code is asked for with. */
export interface CodeRequest extends AuthorizationScene {
  /** 1: phone, 2: terminal. */
  authorizedTool?: 1 | 2;
  qrCodeType?: QrCodeType;
  /** One tenant's server reads it under this name. */
  qrcodeType?: QrCodeType;
}

/** The code that a customer scans to agree. */
export interface AuthorizationCode {
  qrCodeUuid?: string;
  /** The finished picture, where the server draws it. */
  base64Image?: string;
  /** What the code says, where it is drawn here. */
  qrCodeContent?: string;
}

/** Whether somebody has agreed by a code. */
export interface Consent {
  qrCodeUuid: string;
  successFlag: boolean;
  customerPin?: string;
}

export interface CustomerStatus {
  /** The customer may be served. */
  status?: boolean;
  /** Why not. */
  resCodeToMessage?: string;
}

/** What a code sent to a phone is for. */
export const captchaSceneTypeEnum = { REGISTER: 0, AUTH: 1 } as const;

export interface CaptchaRequest {
  sceneType: (typeof captchaSceneTypeEnum)[keyof typeof captchaSceneTypeEnum];
  /** Four digits: "0086". */
  areaCode: string;
  mobile: string;
}

export interface CaptchaProof extends CaptchaRequest {
  captcha: string;
}
