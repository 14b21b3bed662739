import type { MessageKey } from '#/i18n/i18n';
import { configFunction, type TenantTable } from '#/i18n/tenant';

const exclusiveTitles: TenantTable<MessageKey> = { T3: 'storeSpecialDiscount', default: 'storeExclusiveDiscount' };

/** Message key of what a store calls the discounts that it grants. */
export const getShopExclusiveDialogTitleKeyByTenant = () => configFunction(exclusiveTitles);
