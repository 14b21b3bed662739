/*
 * Holds the texts, tabs and switches that differ by tenant on the authorization pages. Each table
 * names the tenants that deviate and a `default` for the rest, and configFunction picks the entry
 * when a getter is called. The getters therefore have to be called at render and not kept from
 * import time, when the tenant may be another.
 */
import { t } from '#/i18n/i18n';
import { configFunction, type TenantTable } from '#/i18n/tenant';

/**
 * Texts are kept as functions so that `t` runs on use, not while the module loads.
 */
type Text = () => string;

const unableToScanTips: TenantTable<Text> = {
  T4: () => t('keyCustomerUnableToScanT4'),
  default: () => t('keyCustomerUnableToScan'),
};
export const getCustomerUnableToScanTipsByTenant = (): string => configFunction(unableToScanTips)();

// The list of authorized customers is searched by the end of the phone number, everywhere in the same way so far.
export const getCustomerAuthListPlaceholderByTenant = (): string => t('keyEnterLastThreeDigits');
/**
 * Belongs together with the placeholder above and the parameter name below: all three speak of
 * three digits, so change them as one.
 */
export const getCustomerAuthListSearchPhoneLengthByTenant = (): number => 3;
export const getCustomerAuthListSearchParamKeyByTenant = () => 'customerPhoneLastThree' as const;

const noDepositCustomerTips: TenantTable<Text> = {
  T4: () => t('keyNoRegularDepositCustomerHK'),
  default: () => t('keyNoRegularDepositCustomer'),
};
export const getNoRegularDepositCustomerTipsByTenant = (): string => configFunction(noDepositCustomerTips)();

export interface TabOption {
  value: number;
  label?: string | Text;
  text?: string | Text;
}

const defaultTabs: readonly TabOption[] = [
  { value: 1, label: () => t('keyViewRegularDepositAuthorized') },
  { value: 2, label: () => t('keyViewOtherAuthorized') },
];
/**
 * T4 rewords the first tab only. The values 1 and 2 are the same in both lists, so code that
 * handles a chosen value needs no tenant check.
 */
const tabs: TenantTable<readonly TabOption[]> = {
  T4: [
    { value: 1, label: () => t('keyViewRegularDepositAuthorized_HK') },
    { value: 2, label: () => t('keyViewOtherAuthorized') },
  ],
  default: defaultTabs,
};
export const getCustomerAuthTabBarOptionsByTenant = (): readonly TabOption[] => configFunction(tabs);
/**
 * The same for each tenant, T4 included; the getter above is the one that follows the tenant.
 */
export const generalTabs = defaultTabs;

const onlyQuorla: TenantTable<boolean> = { F0: true, default: false };
/** Whether the page explains itself on the first visit. */
export const customerAuthFirstInitGuideVisibleByTenant = (): boolean => configFunction(onlyQuorla);

const authorizeCopy: TenantTable<Text> = {
  F0: () => t('keyAskCustomerToAuthorizeF0'),
  T4: () => t('keyAskCustomerToAuthorizeT4'),
  default: () => t('keyAskCustomerToAuthorize'),
};
export const getAuthorizeCopy = (): string => configFunction(authorizeCopy)();

/**
 * One table answers two questions: T1 has neither the reload tip nor the customer tabs. An entry
 * changed here moves both.
 */
const notIndustrial: TenantTable<boolean> = { T1: false, default: true };
export const shouldShowReloadTip = (): boolean => configFunction(notIndustrial);
export const hasCustomerTabs = (): boolean => configFunction(notIndustrial);
