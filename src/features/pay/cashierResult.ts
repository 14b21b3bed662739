import { toast } from '#/components/dialog/KivToast';
import type { KivVexaPayResult } from '#/host/KivVexaPay';
import { t } from '#/i18n/i18n';
import { Global } from '#/shell/Global';
import { AppLog } from '#/shell/log';
import type { Effects } from '#/shell/store';
import { payTypeEnum } from './enums';
import type { PayCallback } from './payRecords';

const CANCELLED = 1;
const LOGIN_EXPIRED = 2;

interface Response {
  payload: { data: KivVexaPayResult };
  /** Who waits for this result, null for nobody. Left out, it is for the payment that the model holds. */
  callback?: PayCallback | null;
}

/** Hands the cashier's result to whoever waits for it. */
export async function responsePayResult({ payload, callback }: Response, { put, select }: Effects): Promise<void> {
  const { data } = payload;
  const { code, msg, resCode } = data;
  AppLog.i('支付结果回调', JSON.stringify({ code, msg, resCode }));
  const held = select((s) => s.Pay.callback);
  const caller = callback === undefined ? held : callback;
  put({ type: 'Pay/updateState', payload: { responseData: data, callback: caller === held ? null : held } });
  caller?.(data);
}

export interface PaidOrder {
  orderNo?: string;
  orderType?: string;
  userOrderPin?: string;
}

export interface OpenedCashier {
  /** What the cashier was opened for. */
  order: PaidOrder;
  callback?: PayCallback | null;
  /** The login of that moment. */
  token: string;
  /** Nobody asks for a receipt. */
  noPinToQuery?: boolean;
  /** Waits until staff are back on the page that the cashier was opened from. */
  whenOnTop: (run: () => void) => void;
}

/** Goes on after the cashier: to the receipt of a paid order, out of an expired login, or back to the caller. */
export async function handleCashierResult(
  result: KivVexaPayResult,
  opened: OpenedCashier,
  tools: Effects,
): Promise<void> {
  const { order, callback = null, token, noPinToQuery } = opened;
  const { put, select, isStillOnTop } = tools;
  // Whoever waited for it has signed out, and the next login has nothing to do with it.
  if (Global.token !== token) return;
  const { code, msg } = result;
  const isPaid = String(code) === '0';
  const hasReceipt = isPaid && order.orderType === payTypeEnum.XSDD && !noPinToQuery;
  // Whoever has gone on, by a notice or past a cashier that was silent for long, hears of it when they are back.
  const isAwaited = isStillOnTop();
  if (isAwaited && !hasReceipt && code !== LOGIN_EXPIRED) {
    if (!isPaid && code !== CANCELLED) toast(msg || t('paymentException'), 3000);
    await put({ type: 'Pay/responsePayResult', payload: { data: result }, callback });
    return;
  }
  // From here on the model must not hold it: it would answer a later payment.
  if (select((s) => s.Pay.callback) === callback) put({ type: 'Pay/updateState', payload: { callback: null } });
  if (hasReceipt && isAwaited) {
    const payload = { orderId: String(order.orderNo), pin: String(order.userOrderPin) };
    await put({ type: 'OrderManage/isAllowPrint', payload, callback: () => callback?.() });
  } else if (code === LOGIN_EXPIRED) {
    AppLog.i('登录失效', '登录态失效');
    await put({ type: 'login/logout' });
  } else opened.whenOnTop(() => void handleCashierResult(result, opened, tools));
}
