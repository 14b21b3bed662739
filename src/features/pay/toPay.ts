import { KivVexaPay } from '#/host/KivVexaPay';
import { Actions, getCurrentRouteInfo } from '#/shell/Actions';
import { Global } from '#/shell/Global';
import { pageWaiter } from '#/shell/pageWaiter';
import type { Effects, Select } from '#/shell/store';
import { setToPay } from '#/shell/tracks/orders';
import { cashierLogin, hasStoreName, isCashierOpening, isStillToPay, payAtCashier } from './cashier';
import { commonPayByTenant } from './commonPayByTenant';
import { orderNumberJson, payInfoFaults } from './payInfoRules';
import type { CompletedPayInfo, PayCallback, PayInfo } from './payRecords';

const PHONE_CASHIER = 'Pay';

interface ToPay {
  payload: { payInfo?: PayInfo | null };
  callback?: PayCallback;
}

/** Adds who takes the money, and where. */
function complete(payInfo: PayInfo, orderNoJson: string, select: Select): CompletedPayInfo {
  const { cashierName, userOrderPin, shopId, orderNo, orderType, accountBizType, currentPayWayList } = payInfo;
  const { orderAmount, payAmount, discountAmount = 0, orderTypeCode } = payInfo;
  return {
    cashierName: String(cashierName),
    userOrderPin: String(userOrderPin),
    shopId: String(shopId),
    orderNo: String(orderNo),
    orderType,
    orderAmount,
    payAmount,
    discountAmount,
    orderTypeCode,
    tenantId: Global.identityInfo.tenantRelations?.techTenantId,
    ...(accountBizType && { accountBizType }),
    ...(currentPayWayList?.length && { currentPayWayList }),
    ...(Global.isPosDevice
      ? { ...cashierLogin(select), orderNoJson, extra: '', showSuccessPage: 'SHOW_SUCCESS_PAGE' }
      : { cashierPin: select((s) => s.login.loginInfo.pin) ?? '' }),
  };
}

/**
 * Takes the money for a complete pay record. Answers whether it went on: false when the user knows why it didn't,
 * nothing when only the console does.
 */
export async function toPay({ payload, callback }: ToPay, tools: Effects): Promise<boolean | undefined> {
  const { put, select, isStillOnTop } = tools;
  const payInfo = payload?.payInfo;
  const faults = payInfoFaults(payInfo);
  for (const fault of faults) console.warn(fault);
  if (faults.length || !payInfo) return undefined;
  if (Global.isPosDevice && !(await hasStoreName(tools))) return false;
  // The same tap a second time: the first one is on its way.
  if (isCashierOpening() || getCurrentRouteInfo()?.routeName === PHONE_CASHIER) return true;
  if (!(await isStillToPay(payInfo))) return false;
  // Whoever has gone on to another page can pay for it later.
  if (!isStillOnTop()) return false;
  const whenOnTop = pageWaiter();
  const end: PayCallback = (result) => whenOnTop(() => callback?.(result));

  const orderNoJson = orderNumberJson(payInfo);
  const completed = complete(payInfo, orderNoJson, select);
  const token = Global.token;
  put({
    type: 'Pay/updateState',
    payload: { payInfo: completed, multiTerminalLoginToken: token, callback: end },
  });
  // Terminals run no mini-app, and say so.
  if (!commonPayByTenant({ ...completed, orderNoJson }, end).needToSDK) return !Global.isPosDevice;

  setToPay(select((s) => s.login.loginInfo.pin) ?? '');
  if (!Global.isPosDevice) {
    // It reads what it is to do from the model.
    Actions.push({ routeName: PHONE_CASHIER });
    return true;
  }
  const payment = { order: completed, callback: end, token, noPinToQuery: payInfo.noPinToQuery };
  await payAtCashier(() => KivVexaPay.doVexaPay(completed), payment, tools);
  return true;
}
