import { affiliate } from '#/shell/config';

/** Goes with every call about the affiliate programme. */
export const CPS_AUTH_CHANNEL = { channelCode: 'CT', channelToolCode: 'SELVO' } as const;
export type CpsChannel = typeof CPS_AUTH_CHANNEL;

/** The menu that asks staff without an affiliate account to bind one. */
export const CPS_AUTH_PRODUCT_SALES_PAGE_PATH = 'ProductListSearch/normal';
export const CPS_PAGE_CODE = { PRODUCT_DETAILS: 'productDetailsPage' } as const;

/** Sales that pay staff as affiliates. */
const CPS_COMMISSION_BUSINESS_TYPES: readonly string[] = ['normal', 'normal-sellOnCredit'];
export const isCpsCommissionBusinessType = (businessType: string): boolean =>
  CPS_COMMISSION_BUSINESS_TYPES.includes(businessType);

/** The page on which staff bind their affiliate account. */
export const getVexaAuthenticationUrl = (encrypted: string): string => `${affiliate.authenticationPage}?p=${encrypted}`;

export const reasonOf = (error: unknown): string =>
  error instanceof Error && error.message ? error.message : JSON.stringify(error);
