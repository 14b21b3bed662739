import { Global } from '#/shell/Global';
import { isPhoneNumberCorrect, isPhoneNumberCorrectByHK } from '#/shell/utils/texts';
import { type MessageKey, t } from './i18n';

/** Keys of tables by tenant. The tablet edition and Tovrin are one tenant: a row for one is a row for both. */
export const tenantEnum = { QUORLA: 'F0', VEXA_INDUSTRIAL: 'T1', SELVO_PAD: 'T3', TOVRIN: 'T3', HK: 'T4' } as const;
export type TenantCode = (typeof tenantEnum)[keyof typeof tenantEnum];

/** The tenants with their names in the current language. */
export const tenantEnumFunc = (): Record<TenantCode, { code: TenantCode; name: string }> => ({
  F0: { code: 'F0', name: t('VexaQuorlaAppliances') },
  T1: { code: 'T1', name: t('vexaGongYe') },
  T3: { code: 'T3', name: t('vexaselvoPad') },
  T4: { code: 'T4', name: t('vexaHK') },
});

/** The tenant's name in the current language; none for a code that isn't known. */
export const getTenantName = (code: string): string | undefined =>
  (tenantEnumFunc() as Partial<Record<string, { name: string }>>)[code]?.name;

/** Code of the chosen identity's tenant, empty before one is chosen. */
export const getCurrentTenant = (): string => Global.identityInfo.currTenant;

/** What differs by tenant: a row for each that needs one, and "default" for all others. */
export type TenantTable<T> = { readonly [code in TenantCode]?: T } & { readonly default: T };

/** The current tenant's row. Ask when it is needed: the tenant may change. */
export function configFunction<T>(table: TenantTable<T>): T {
  const row = (table as Partial<Record<string, T>>)[getCurrentTenant()];
  return row === undefined ? table.default : row;
}

const isTenant = (code: TenantCode) => () => getCurrentTenant() === code;
export const isQuorlaTenant = isTenant('F0');
export const isIndustrialTenant = isTenant('T1');
export const isTovrinTenant = isTenant('T3');
export const isHKTenant = isTenant('T4');

/** Whether it is a phone number where the tenant is. */
export const isPhoneCorrectByTenant = (phone: string): boolean =>
  (isHKTenant() ? isPhoneNumberCorrectByHK : isPhoneNumberCorrect)(phone);

const currencySymbols: TenantTable<string> = { T4: 'HK$', default: '¥' };

/** The sign before prices. */
export const getCurrencySymbolByTenant = (): string => configFunction(currencySymbols);

// The record keeps the full-width sign; prices use the narrow one above.
const currencies: TenantTable<{ code: string; symbol: string }> = {
  T4: { code: 'HKD', symbol: 'HK$' },
  default: { code: 'CNY', symbol: '￥' },
};
export const getCurrencyCodeByTenant = () => configFunction(currencies);

const i18nKeySuffixConfig: TenantTable<'' | '_HK'> = { T4: '_HK', default: '' };

/** Keys that have a second text, under the key with "_HK", for the Hong Kong tenant. */
type KeyWithVariant = { [K in MessageKey]: `${K}_HK` extends MessageKey ? K : never }[MessageKey];

/** The message key of the tenant's own wording. */
export const getCurrencyKey = (key: KeyWithVariant): MessageKey =>
  `${key}${configFunction(i18nKeySuffixConfig)}` as MessageKey;

const prestoreTextConfig: TenantTable<{ preStore: MessageKey; prestoreDeposit: MessageKey }> = {
  T4: { preStore: 'advanceDeposit', prestoreDeposit: 'advanceDeposit' },
  default: { preStore: 'prestore', prestoreDeposit: 'prestoreDeposit' },
};

/** Message keys for what customers pay ahead. */
export const getPrestoreTextByTenant = () => configFunction(prestoreTextConfig);

const customerVisitEntryByTenantConfig: TenantTable<{ visible: boolean }> = {
  T3: { visible: false },
  T4: { visible: false },
  default: { visible: true },
};
export const isCustomerVisitEntryVisibleByTenant = (): boolean =>
  configFunction(customerVisitEntryByTenantConfig).visible;

const onlyHK: TenantTable<boolean> = { T4: true, default: false };
export const isPhoneAreaCodeVisibleByTenant = (): boolean => configFunction(onlyHK);
export const isDecryptionVisibleByTenant = (): boolean => configFunction(onlyHK);

const popSalesByTenant: TenantTable<{ enabled: boolean }> = { T3: { enabled: true }, default: { enabled: false } };

/** Third-party merchants' products are sold on phones only. */
export const isTovrinAppPopSalesEnabled = (): boolean =>
  configFunction(popSalesByTenant).enabled &&
  !Global.isPosDevice &&
  !Global.isPadOrLargeScreenClient &&
  !Global.isScenarizationClient;

export const isPopProduct = ({ skuType }: { skuType?: string | number }): boolean => Number(skuType) === 1;

export const HONG_KONG_PHONE_CODE = '0852';

export const isHongKongAreaCode = (code?: string | number | null): boolean =>
  !!code && String(code).replace(/^0+/, '') === '852';

export const getPhoneMaxLength = (areaCode: string): number => (isHongKongAreaCode(areaCode) ? 8 : 11);

/** Whether it is a phone number of that country; without a code, of the mainland. */
export const isPhoneCorrect = (phone: string, areaCode: string): boolean =>
  (isHongKongAreaCode(areaCode) ? isPhoneNumberCorrectByHK : isPhoneNumberCorrect)(phone);
