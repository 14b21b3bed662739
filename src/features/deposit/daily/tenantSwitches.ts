import type { MessageKey } from '#/i18n/i18n';
import { configFunction, type TenantTable } from '#/i18n/tenant';

const exceptHK: TenantTable<boolean> = { T4: false, default: true };
const exceptTovrinAndHK: TenantTable<boolean> = { T3: false, T4: false, default: true };
const onlyHK: TenantTable<boolean> = { T4: true, default: false };
const texts: TenantTable<Record<'add' | 'submit' | 'amount', MessageKey>> = {
  T4: { add: 'addDepositHK', submit: 'submitDepositHk', amount: 'enterDepositAmountHK' },
  default: { add: 'addDeposit', submit: 'submitDeposit', amount: 'enterDepositAmount' },
};

// Message keys.
export const getAddDepositTextConfigByTenant = () => configFunction(texts).add;
export const getSubmitPageTitleConfigByTentant = () => configFunction(texts).submit;
export const getDepositAmountPlaceHolderConfigByTentant = () => configFunction(texts).amount;

/** Whether the store also takes deposits for what is sold online. */
export const getSearchResultTabBarVisibleByTenant = () => configFunction(exceptHK);
/** Whether results can be narrowed to the firm's own products. */
export const getSearchResultProductListHeaderVisibleByTenant = () => configFunction(exceptTovrinAndHK);
export const isEmailVisibleByTenant = () => configFunction(onlyHK);
