import { toast } from '#/components/common/KivToast';
import { t } from '#/i18n/i18n';
import { handleCatchError } from '#/net/errors';
import { vexaPayStatusEnum } from './enums';
import * as service from './payService';
import type { PrePayOrder } from './records';

const say = (message: string | undefined) => toast(message || t('paymentException'), 3000);

/** The order with the bank's code; nothing when it can't be had, which the user has been told then. */
export async function getPrePayOrder({ payload }: { payload: { orderNum: string } }): Promise<PrePayOrder | undefined> {
  const { success, data, resCodeToMessage } = await service.getPrePayOrder(payload);
  if (success) return data;
  say(resCodeToMessage);
  return undefined;
}

interface Confirmation {
  payload: service.PayWay;
  callback?: () => void;
  failCallback?: () => void;
}

/** Settles how the customer pays. */
export async function confirmTppPayWay({ payload, callback, failCallback }: Confirmation): Promise<void> {
  const { success, resCodeToMessage } = await service.confirmTppPayWay(payload);
  if (success) {
    callback?.();
    return;
  }
  say(resCodeToMessage);
  failCallback?.();
}

interface StateQuery {
  payload: { orderId: string };
  callback: () => void;
}

/** Calls back when the order no longer waits for its payment. That doesn't say that it is paid. */
export async function queryPayStatus({ payload, callback }: StateQuery): Promise<void> {
  const { success, data, resCodeToMessage } = await service.queryPayStatus({ orderId: payload.orderId });
  if (!success) say(resCodeToMessage);
  else if (!service.isUnpaid(data?.orderState)) callback();
}

interface UnionPayQuery {
  payload: { orderId: string; sceneType: 1 };
  successCallback: () => void;
  failCallback: (reason?: string) => void;
}

/** Calls back when a union payment has come to an end. Whoever waits asks again, so a failed query says nothing. */
export async function vexaCashierQueryPayStatus(query: UnionPayQuery): Promise<void> {
  const { orderId } = query.payload;
  try {
    const { success, data } = await service.queryPayStatus({ orderId, sceneType: 1 });
    if (!success) return;
    const { payStatus, failedReason } = data ?? {};
    if (payStatus === vexaPayStatusEnum.SUCCESS) query.successCallback();
    else if (payStatus === vexaPayStatusEnum.FAILED) query.failCallback(failedReason);
  } catch (error) {
    handleCatchError('Pay的vexaCashierQueryPayStatus方法', error);
  }
}
