/*
 * Asks the order service three small questions and hands each answer on in its own way: to a
 * callback, to the store or as the return value.
 */
import { KivLoading } from '#/components/dialog/KivLoading';
import { sayFailure } from '#/components/dialog/sayFailure';
import type { Effects } from '#/shell/store';
import * as service from './orderService';

export async function checkDowngradinn({
  callBack,
}: {
  callBack?: (checkDegradation?: boolean) => void;
}): Promise<void> {
  const answer = await service.checkDowngradinn();
  if (answer.success) callBack?.(answer.data?.checkDegradation);
  else sayFailure(answer, 'submitRetryPrompt');
}

export async function getOrderTagList(_: object, { put }: Effects): Promise<void> {
  const { success, data } = await service.getOrderTagList();
  // A failure leaves the known tags as they are, without a message; a success without a list
  // empties them.
  if (success) put({ type: 'OrderManage/setOrderTagList', orderTagList: data?.orderTagList ?? [] });
}

/** Addresses under which photos that aren't public can be seen for a while. */
export async function querySensitiveUrl({ payload }: { payload: { objectIds: readonly string[] } }) {
  KivLoading.show();
  try {
    const { success, data, resCodeToMessage } = await service.generateViewUrl(payload);
    if (success) return data;
    sayFailure({ resCodeToMessage }, undefined, 3000);
    return null;
  } finally {
    // Runs after both returns and also when the call throws, so the loading sign can't stay
    // behind.
    KivLoading.hide();
  }
}
