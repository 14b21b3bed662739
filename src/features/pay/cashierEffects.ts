import { toast } from '#/components/common/KivToast';
import { KivVexaPay } from '#/host/KivVexaPay';
import { t } from '#/i18n/i18n';
import { Global } from '#/shell/Global';
import type { Effects, Select } from '#/shell/store';
import { cashierLogin, isCashierOpening, openCashier } from './cashier';
import { handleCashierResult } from './cashierResult';
import { orderNumberJson } from './payInfoRules';
import type { PayCallback, SwipeCard } from './records';

/** The staff member at this terminal's till; nothing where there is none, which the user has been told then. */
function cashierHere(select: Select) {
  if (!Global.isPosDevice) {
    toast(t('deviceNotSupportFunction'), 3000);
    return undefined;
  }
  const { shopInfo, userInfo } = select((s) => s.Common);
  if (!shopInfo.name) {
    toast(t('storeNameEmpty'), 3000);
    return undefined;
  }
  return { ...cashierLogin(select), cashierName: userInfo.userName, shopId: String(shopInfo.id) };
}

/** Opens the cashier's own settings. */
export async function openVexaPaySet(_: object, { select }: Effects): Promise<void> {
  const cashier = cashierHere(select);
  if (!cashier || isCashierOpening()) return;
  const { appId: _appId, ...identity } = cashier;
  const { techTenantId } = Global.identityInfo.tenantRelations;
  await openCashier(() => KivVexaPay.openVexaPaySet({ ...identity, tenantId: techTenantId }));
}

interface ScanCodePay {
  payload: SwipeCard;
  callback?: PayCallback;
}

/** Takes the money for the order on the customer's side of the terminal. */
export async function startScanCodePay({ payload, callback }: ScanCodePay, tools: Effects): Promise<void> {
  const cashier = cashierHere(tools.select);
  if (!cashier || isCashierOpening()) return;
  const orderNoJson = orderNumberJson({ ...payload, shopId: cashier.shopId });
  const result = await openCashier(() => KivVexaPay.startScanCodePay({ ...payload, ...cashier, orderNoJson }));
  await handleCashierResult(result, { order: payload, callback, token: cashier.cashierToken }, tools);
}

/** Gives the money back for the order on the customer's side of the terminal. */
export async function doVexaPayRefund({ payload }: { payload: SwipeCard }, tools: Effects): Promise<void> {
  const cashier = cashierHere(tools.select);
  if (!cashier || isCashierOpening()) return;
  const result = await openCashier(() => KivVexaPay.doVexaPayRefund({ ...payload, ...cashier }));
  await handleCashierResult(result, { order: payload, token: cashier.cashierToken, noPinToQuery: true }, tools);
}
