import { toast } from '#/components/dialog/KivToast';
import { type MessageKey, t } from '#/i18n/i18n';
import { getStore } from '#/shell/store';
import { checkSettlementSubmitPermission, isSaleGranted, type SettlementRequest } from './permissions';

/** A deposit on a later delivery is no sale of the kind that was chosen at home. */
export const depositSale = { businessType: '', isDeliveryDeposit: true } as const;

/** Whether the account has a store. Its record may be missing all the same, when it couldn't be loaded. */
export const belongsToStore = (): boolean => typeof getStore().getState().Common.userInfo.shopId === 'number';

/**
 * Whether the staff member may sell, and has a store to sell for; says why not. Every way into a sale asks this before
 * anything else, whichever page it stands on. Without `sale` it is about the kind of sale that has begun.
 */
export function maySell(
  sale: Pick<SettlementRequest, 'businessType' | 'from' | 'isDeliveryDeposit'> & { salesScene?: string } = {},
): boolean {
  const { Common, PowerInfo } = getStore().getState();
  const { businessType, salesScene } = Common;
  const isGranted = isSaleGranted({ businessType, salesScene, ...sale, powerInfoList: PowerInfo.powerInfoList });
  const hasStore = belongsToStore();
  if (!isGranted || !hasStore) toast(t(isGranted ? 'accountNotConfiguredForStore' : 'noSaleMenuPermission'), 1500);
  return isGranted && hasStore;
}

/** Why the store's record isn't there. */
export const whyNoStore = (): MessageKey => (belongsToStore() ? 'queryFailed' : 'accountNotConfiguredForStore');

/** Whether the staff member may also submit the sale of a single piece, which nobody could finish for them; says why not. */
export function maySubmitPiece(isClearance: boolean): boolean {
  const { Common, PowerInfo } = getStore().getState();
  const isGranted = checkSettlementSubmitPermission({
    businessType: Common.businessType,
    isClearance,
    isPrototype: !isClearance,
    powerInfoList: PowerInfo.powerInfoList,
    accountType: Common.userInfo.accountType,
  });
  if (!isGranted) toast(t('noPermission'), 1500);
  return isGranted;
}
