/*
 * Loads and changes what concerns the delivery of an order. Queries go through load(), which
 * reports failures and returns plain data, or straight to the service where the caller does the
 * reporting. Changes that arrange or withdraw a delivery share arrange(), which reads the order's
 * detail to tell whether the wanted state is there. Delivery info goes to the store, unless a
 * newer question has been asked meanwhile.
 */
import { KivLoading } from '#/components/dialog/KivLoading';
import { toast } from '#/components/dialog/KivToast';
import { sayFailure } from '#/components/dialog/sayFailure';
import { type MessageKey, t } from '#/i18n/i18n';
import { hasNoAnswer, type ServiceResult } from '#/net/result';
import { writeOnce } from '#/net/writeOnce';
import type { Effects } from '#/shell/store';
import { ask } from './ask';
import * as service from './orderDeliveryService';
import { getMasterOrderDetail } from './orderService';
import { editOrder } from './shippingEdits';
import { type Submission, submit } from './submit';

/**
 * The never parameter lets any one-argument function fit, whatever its parameter type.
 */
type Params<F extends (params: never) => unknown> = Parameters<F>[0];

/** Null when it was refused, nothing when no answer came. The user is told of both. */
async function load<T>(call: () => Promise<ServiceResult<T>>, failed?: MessageKey): Promise<T | null | undefined> {
  const answer = await KivLoading.during(call);
  // A success without data gives null as well, so null alone doesn't prove a refusal.
  if (answer.success) return answer.data ?? null;
  sayFailure(answer, failed);
  return hasNoAnswer(answer) ? undefined : null;
}

export const getEditInfo = ({ params }: { params: Params<typeof service.getEditInfo> }) =>
  load(() => service.getEditInfo(params), 'serverError');
export const getCalendar = ({ params }: { params: Params<typeof service.getCalendar> }) =>
  load(() => service.getCalendar(params), 'serverError');

type ShippingSubmission = Omit<Submission, 'callback'> & {
  params: service.ShippingEdit;
  /**
   * Callers spell this one callBack; it is renamed before it reaches submit().
   */
  callBack?: Submission['callback'];
};
/** Changes what an order says about its delivery, or the serial numbers of its goods. */
export const submitShippingInfo = (
  { params, callBack, finishCallback }: ShippingSubmission,
  tools: Effects,
): Promise<void> =>
  submit(() => editOrder(params, tools), 'submitSuccess', 'submitFailed', { callback: callBack, finishCallback });

/** Arranges the delivery of an order that has none, or takes it back. */
const arrange = (orderId: string, content: object, write: () => Promise<ServiceResult>, isWanted = true) =>
  writeOnce({
    place: `delivery of ${orderId}`,
    content,
    write,
    look: () => getMasterOrderDetail({ orderId }),
    // Without detail data nothing counts as done. For taking a delivery back, isWanted is false:
    // an order with no prototypeDistributeInfo gives false === false, which is done.
    isDone: ({ data }) => data && Boolean(data.prototypeDistributeInfo) === isWanted,
  });

/**
 * Folds both kinds of failure into null, so the caller can't tell a refusal from a missing answer.
 */
export const getPrototypeDistribution = async ({ payload }: { payload: service.SampleDaysQuery }) =>
  (await load(() => service.getPrototypeDistribution(payload))) ?? null;

export async function createPrototypeDistribution({
  payload,
  callback,
}: {
  payload: service.SampleDelivery;
  callback?: () => void;
}): Promise<null> {
  const answer = await KivLoading.during(() =>
    arrange(payload.orderNo, payload, () => service.createPrototypeDistribution(payload)),
  );
  if (answer.success) callback?.();
  else sayFailure(answer);
  // Null after success and failure alike: the caller learns of success through the callback.
  return null;
}

// Who asks shows that it is under way, and what went wrong.
export const checkDeliveryBaseInfo = ({ payload }: { payload: service.CourierQuery }) =>
  service.checkDeliveryBaseInfo(payload);
export const checkDeliveryTime = ({ payload }: { payload: service.CourierTimeQuery }) =>
  service.checkDeliveryTime(payload);

export async function submitDistributionRequest({
  payload,
  callback,
}: {
  payload: service.CourierRequest;
  callback?: (answer: ServiceResult) => void;
}): Promise<ServiceResult> {
  const answer = await KivLoading.during(() =>
    arrange(payload.orderNum, payload, () => service.submitDistributionRequest(payload)),
  );
  // The success message depends on a callback; without one, only the returned answer tells.
  if (!answer.success) sayFailure(answer);
  else if (callback) {
    toast(t('promiseSuccess'));
    callback(answer);
  }
  return answer;
}

export async function getDeliveryInfo({ payload }: { payload: { orderNum: string } }, tools: Effects) {
  // Must come before the request goes out, so that a later call makes this one outdated.
  const isNewest = ask('deliveryInfo', tools);
  const answer = await KivLoading.during(() => service.getDeliveryInfo(payload));
  // An outdated answer still returns to the caller, but neither touches the store nor shows its
  // failure.
  if (!isNewest()) return answer;
  if (answer.success) tools.put({ type: 'OrderManage/setDeliveryInfo', deliveryInfo: answer.data ?? {} });
  else sayFailure(answer, 'serverError');
  return answer;
}

export const cancelDistribute = ({
  payload,
  ...callbacks
}: Submission & { payload: { orderNum: string } }): Promise<void> =>
  submit(
    () => arrange(payload.orderNum, {}, () => service.cancelDistribute(payload), false),
    'cancelDistributeSuccess',
    'serverError',
    callbacks,
  );
