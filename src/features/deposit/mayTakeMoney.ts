import { toast } from '#/components/dialog/KivToast';
import { checkSettlementSubmitPermission, type SettlementRequest } from '#/features/permissions/permissions';
import { t } from '#/i18n/i18n';
import { getStore } from '#/shell/store';

/** Whether the staff member may take money ahead, and has a store to take it for; says why not. */
export function mayTakeMoney(kind: Pick<SettlementRequest, 'isDailyDeposit' | 'isPrestore'>): boolean {
  const { Common, PowerInfo } = getStore().getState();
  const { accountType } = Common.userInfo;
  const hasStore = Boolean(Common.shopInfo.id);
  const isGranted = checkSettlementSubmitPermission({ ...kind, accountType, powerInfoList: PowerInfo.powerInfoList });
  if (!isGranted || !hasStore) toast(t(isGranted ? 'accountNotConfiguredForStore' : 'noSaleMenuPermission'), 2000);
  return isGranted && hasStore;
}
