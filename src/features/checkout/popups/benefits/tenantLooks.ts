import { dailyDepositHKTagIcon, dailyDepositTagIcon } from '#/components/images/orderCheckout';
import type { MessageKey } from '#/i18n/i18n';
import { configFunction, type TenantTable } from '#/i18n/tenant';

const depositCards: TenantTable<typeof dailyDepositTagIcon> = {
  T4: dailyDepositHKTagIcon,
  default: dailyDepositTagIcon,
};

/** What a daily deposit is drawn on. */
export const getDailyDepositBackgroundImageByTenant = () => configFunction(depositCards);

const exclusiveTitles: TenantTable<MessageKey> = { T3: 'storeSpecialDiscount', default: 'storeExclusiveDiscount' };

/** Message key of what a store calls the discounts that it grants. */
export const getShopExclusiveDialogTitleKeyByTenant = () => configFunction(exclusiveTitles);
