import { sayFailure } from '#/components/dialog/sayFailure';
import { handleCatchError } from '#/net/errors';
import { writeOnce } from '#/net/writeOnce';
import { vexaPayStatusEnum } from './enums';
import type { PrePayOrder } from './payRecords';
import * as service from './payService';

/** The order with the bank's code; nothing when it can't be had, which the user has been told then. */
export async function getPrePayOrder({ payload }: { payload: { orderNum: string } }): Promise<PrePayOrder | undefined> {
  const answer = await service.getPrePayOrder(payload);
  if (answer.success && answer.data) return answer.data;
  sayFailure(answer, 'paymentException', 3000);
  return undefined;
}

interface Confirmation {
  payload: service.PayWay;
  /** Of the customer: with it the order tells which of the bank's ways holds. */
  pin?: string;
  callback?: () => void;
  failCallback?: () => void;
}

const ASKED: readonly unknown[] = [vexaPayStatusEnum.PAYING, vexaPayStatusEnum.SUCCESS];

/** Settles how the customer pays. What holds already counts, though no answer came. */
export async function confirmTppPayWay({ payload, pin = '', callback, failCallback }: Confirmation): Promise<void> {
  const { orderId } = payload;
  const writing = {
    place: `payment ${orderId}`,
    // A phone shows a new code each time: as long as the order is the same, so is a scanned payment.
    content: 'payType' in payload ? payload : undefined,
    write: () => service.confirmTppPayWay(payload),
  };
  const { success, resCodeToMessage } = await ('payType' in payload
    ? writeOnce({
        ...writing,
        look: () => service.getOrderToPay({ orderNum: orderId, pin }),
        isDone: ({ data }) => data?.confirmedPayWay === payload.payType,
      })
    : writeOnce({
        ...writing,
        look: () => service.queryPayStatus({ orderId, sceneType: 1 }),
        isDone: ({ data }) => ASKED.includes(data?.payStatus),
      }));
  if (success) {
    callback?.();
    return;
  }
  sayFailure({ resCodeToMessage }, 'paymentException', 3000);
  failCallback?.();
}

interface StateQuery {
  payload: { orderId: string };
  callback: () => void;
  /** Nobody can tell. */
  failCallback?: () => void;
}

/** Calls back when the order no longer waits for its payment. That doesn't say that it is paid. */
export async function queryPayStatus({ payload, callback, failCallback }: StateQuery): Promise<void> {
  const { success, data, resCodeToMessage } = await service.queryPayStatus({ orderId: payload.orderId });
  if (!success) {
    sayFailure({ resCodeToMessage }, 'paymentException', 3000);
    failCallback?.();
  } else if (!service.isUnpaid(data?.orderState)) callback();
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
