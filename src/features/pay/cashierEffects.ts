import { toast } from '#/components/dialog/KivToast';
import { KivVexaPay } from '#/host/KivVexaPay';
import { t } from '#/i18n/i18n';
import { Global } from '#/shell/Global';
import type { Effects } from '#/shell/store';
import {
  brokenCashier,
  cashierLogin,
  hasStoreName,
  isCashierOpening,
  isStillToPay,
  openCashier,
  payAtCashier,
} from './cashier';
import { orderNumberJson } from './payInfoRules';
import type { PayCallback, SwipeCard } from './payRecords';

/** The staff member at this terminal's till; nothing where there is none, which the user has been told then. */
async function cashierHere(tools: Effects) {
  if (!Global.isPosDevice) {
    toast(t('deviceNotSupportFunction'), 3000);
    return undefined;
  }
  if (!(await hasStoreName(tools))) return undefined;
  const { shopInfo, userInfo } = tools.select((s) => s.Common);
  return { ...cashierLogin(tools.select), cashierName: userInfo.userName, shopId: String(shopInfo.id) };
}

/** Opens the cashier's own settings. */
export async function openVexaPaySet(_: object, tools: Effects): Promise<void> {
  const cashier = await cashierHere(tools);
  if (!cashier || isCashierOpening() || !tools.isStillOnTop()) return;
  const { appId: _appId, ...identity } = cashier;
  const { techTenantId } = Global.identityInfo.tenantRelations;
  const result = await openCashier(() => KivVexaPay.openVexaPaySet({ ...identity, tenantId: techTenantId }));
  if (result === brokenCashier) toast(t('callFailed'), 3000);
}

interface ScanCodePay {
  payload: SwipeCard;
  callback?: PayCallback;
}

/** Takes the money for the order on the customer's side of the terminal. */
export async function startScanCodePay({ payload, callback }: ScanCodePay, tools: Effects): Promise<void> {
  const cashier = await cashierHere(tools);
  if (!cashier || isCashierOpening() || !(await isStillToPay(payload)) || !tools.isStillOnTop()) return;
  const orderNoJson = orderNumberJson({ ...payload, shopId: cashier.shopId });
  const payment = { order: payload, callback, token: cashier.cashierToken };
  await payAtCashier(() => KivVexaPay.startScanCodePay({ ...payload, ...cashier, orderNoJson }), payment, tools);
}

/** Gives the money back for the order on the customer's side of the terminal. */
export async function doVexaPayRefund({ payload }: { payload: SwipeCard }, tools: Effects): Promise<void> {
  const cashier = await cashierHere(tools);
  if (!cashier || isCashierOpening() || !tools.isStillOnTop()) return;
  const refund = { order: payload, token: cashier.cashierToken, noPinToQuery: true };
  await payAtCashier(() => KivVexaPay.doVexaPayRefund({ ...payload, ...cashier }), refund, tools);
}
