/*
 * Fetches the area codes on offer for a form, brings codes into one four-digit form for
 * comparison, and tells how long a phone number may be for a tenant.
 */
import { getCurrentTenant, type TenantTable } from '#/i18n/tenant';
import { request } from '#/net/request';

/** The forms that ask for an area code. */
export const AREA_CODE_SCENE_TYPE = {
  DEFAULT: '0',
  ADD_ADDRESS: '1',
  DAILY_DEPOSIT: '2',
  PRE_DEPOSIT: '3',
  SUSPEND: '4',
  ORDER_QUERY: '5',
  INVOICE: '6',
  SURVEY_QUERY: '7',
  OPERATOR: '8',
  CUSTOMER_REGISTER: '9',
  PHONE_AUTH: '10',
} as const;
/**
 * The strings "0" to "10" from the table above, so a new form needs an entry there before it can
 * ask.
 */
export type AreaCodeScene = (typeof AREA_CODE_SCENE_TYPE)[keyof typeof AREA_CODE_SCENE_TYPE];

/**
 * A tenant without an entry of its own gets the default: T4 has 8, others 11.
 */
const PHONE_INPUT_MAX_LENGTH_BY_TENANT: TenantTable<number> = { T4: 8, default: 11 };

/** @public */
export const getPhoneInputMaxLength = (tenant = getCurrentTenant()): number =>
  (PHONE_INPUT_MAX_LENGTH_BY_TENANT as Partial<Record<string, number>>)[tenant] ??
  PHONE_INPUT_MAX_LENGTH_BY_TENANT.default;

/** "86" and "+86" are "0086". */
export const normalizeAreaCodeFor4Digits = (code?: string | number | null): string =>
  code ? String(code).trim().replace(/^\+/, '').padStart(4, '0') : '';

export interface AreaCode {
  /**
   * Not sure to have four digits, so normalize it before comparing.
   */
  areaCode: string;
  /** Picture of the country's flag. */
  flagUrl?: string;
}

export const queryAreaCodeList = (params: { sceneType: AreaCodeScene }) =>
  request<readonly AreaCode[]>({
    functionId: 'app.tenant.areaCode.query',
    method: 'GET',
    bigNumKeys: ['areaCode'],
    params,
  });
