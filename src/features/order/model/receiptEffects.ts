import { sayFailure } from '#/components/dialog/sayFailure';
import { Actions } from '#/shell/Actions';
import type { Effects } from '#/shell/store';
import type { OrderKey } from './orderService';
import * as service from './orderService';

interface Printing {
  payload: OrderKey;
  /** Runs at the end, whatever comes of it: when there is a receipt, once the user leaves it. */
  callback?: () => void;
}

const HAS_RECEIPT = 3;

/** Prints the receipt of an order, if it has one, and nobody has left the order meanwhile. */
export async function isAllowPrint({ payload, callback }: Printing, { put, isStillOnTop }: Effects): Promise<void> {
  const answer = await service.isAllowPrint(payload);
  if (answer.success && Number(answer.data) === HAS_RECEIPT && isStillOnTop()) {
    void put({ type: 'OrderManage/getPrintReceiptInfo', payload, callback });
    return;
  }
  if (!answer.success || !Number(answer.data)) sayFailure(answer, 'noReceiptYet');
  callback?.();
}

export async function getPrintReceiptInfo(
  { payload, callback }: Printing,
  { put, isStillOnTop }: Effects,
): Promise<void> {
  const answer = await service.getPrintReceiptInfo(payload);
  if (!answer.success || !answer.data) {
    callback?.();
    sayFailure(answer, 'noReceiptYet');
    return;
  }
  if (!isStillOnTop()) return callback?.();
  put({ type: 'OrderManage/setPrintReceiptInfo', printReceiptInfo: answer.data });
  Actions.push({ routeName: 'PrintReceipt', props: { callback } });
}
