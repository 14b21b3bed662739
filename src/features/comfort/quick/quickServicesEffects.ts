/*
 * Fetches what a batch has to settle and submits it as an order. The check goes into the store,
 * its address is looked up by another model, and the same query serves the submission as proof
 * when its own answer fails to come. Failures are told to the user here, so callers learn of them
 * by null or by a callback.
 */
import { KivLoading } from '#/components/dialog/KivLoading';
import { sayFailure } from '#/components/dialog/sayFailure';
import { hasNoAnswer, type ServiceResult } from '#/net/result';
import { writeOnce } from '#/net/writeOnce';
import type { Effects } from '#/shell/store';
import * as service from './serviceProductService';

const TIME = 5000;

/** Loads what is to be settled of a batch, and takes over where it goes. */
export async function querySchServiceProductOrderCheck(
  { params }: { params: { batchCode: string } },
  { put, select }: Effects,
): Promise<service.ServiceOrderCheck | null> {
  const answer = await KivLoading.during(() => service.querySchServiceProductOrderCheck(params));
  // The sale may have changed while the request ran. An answer for a batch that is no longer
  // current is dropped, even a failed one, without a message.
  if (select((s) => s.SmartComfortHome.smartQuickPayInfo.batchCode) !== params.batchCode) return null;
  if (!answer.success) {
    sayFailure(answer, 'serverError', TIME);
    return null;
  }
  const orderCheck = answer.data ?? {};
  put({ type: 'SmartComfortQuickServiceOrderCheck/setOrderCheck', orderCheck });
  const { addressId } = orderCheck;
  // Not awaited: the caller gets the check without waiting for the address.
  void put({ type: 'SmartComfortInformationFill/queryAddressAndUpdate', params: { addressId } });
  return orderCheck;
}

interface Submit {
  params: service.ServiceOrder;
  callBack?: (answer: ServiceResult) => void;
  /** Runs when no answer comes: they may be ordered all the same. */
  lostCallBack?: () => void;
}

/**
 * Calls `callBack` on success only. Without an answer `lostCallBack` runs before the message, so
 * the caller can note the doubt; a plain refusal gives just the message and null.
 */
export async function submitSchServiceProductOrder({
  params,
  callBack,
  lostCallBack,
}: Submit): Promise<null | undefined> {
  const { batchCode } = params;
  const answer = await writeOnce({
    place: `services of ${batchCode}`,
    content: params,
    write: () => service.submitSchServiceProductOrder(params),
    look: () => service.querySchServiceProductOrderCheck({ batchCode }),
    // What is settled has left the cart.
    isDone: ({ success, data }) => success && !data?.serviceProductItemDTOList?.length,
  });
  if (!answer.success) {
    if (hasNoAnswer(answer)) lostCallBack?.();
    sayFailure(answer, 'serverError', TIME);
    return null;
  }
  callBack?.(answer);
  return undefined;
}
