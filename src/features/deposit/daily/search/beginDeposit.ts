import { toast } from '#/components/common/KivToast';
import { checkSettlementSubmitPermission } from '#/features/permissions/permissions';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { dispatch, getStore } from '#/shell/store';
import { setAddDeposit } from '#/shell/tracks/deposits';
import { askWhoPays } from '../../askWhoPays';

/** Whether the staff member may take deposits, and has a store to take them for; says why not. */
export function mayTakeDeposits(): boolean {
  const { Common, PowerInfo } = getStore().getState();
  const { accountType } = Common.userInfo;
  const hasStore = Boolean(Common.shopInfo.id);
  const isGranted = checkSettlementSubmitPermission({
    accountType,
    isDailyDeposit: true,
    powerInfoList: PowerInfo.powerInfoList,
  });
  if (!isGranted || !hasStore) toast(t(isGranted ? 'accountNotConfiguredForStore' : 'noSaleMenuPermission'), 2000);
  return isGranted && hasStore;
}

/** A customer agrees, then the goods are looked for. */
export function beginDeposit(): void {
  setAddDeposit();
  if (!mayTakeDeposits()) return;
  askWhoPays((customerPin) => {
    dispatch({ type: 'DepositSearchView/begin', customerPin });
    Actions.replace({ routeName: 'DepositSearchView' });
  });
}
