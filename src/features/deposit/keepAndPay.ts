import { KivLoading } from '#/components/dialog/KivLoading';
import { toast } from '#/components/dialog/KivToast';
import { sayFailure } from '#/components/dialog/sayFailure';
import type { PayOrderType } from '#/features/pay/payRecords';
import { type MessageKey, t } from '#/i18n/i18n';
import { hasNoAnswer, type ServiceResult } from '#/net/result';
import { sendOnline } from '#/net/sendOnline';
import { writeOnce } from '#/net/writeOnce';
import { pageWaiter } from '#/shell/pageWaiter';
import type { Effects } from '#/shell/store';
import { isPaid, payAhead } from './payAhead';
import { payInfoOf } from './payInfoOf';

interface Submission {
  orderType: PayOrderType;
  /** What was filled in, under the number of its form. */
  form: { formNum: string };
  customerPin: string;
  /** Sent again, the same form gives the same document. */
  save: () => Promise<ServiceResult<{ depositNum: string }>>;
  /** Says that nobody knows whether it was kept. */
  unclear: MessageKey;
  /** Kept, and paid or not. */
  onEnd: (isPaid: boolean) => void;
}

/** Keeps what a customer pays ahead, and takes the money at once. What isn't paid then waits in its list. */
export async function keepAndPay(submission: Submission, tools: Effects): Promise<void> {
  const { orderType, form, customerPin, save, unclear, onEnd } = submission;
  const place = `${orderType} ${form.formNum}`;
  const whenOnTop = pageWaiter();
  const answer = await KivLoading.during(() =>
    writeOnce({
      place,
      content: form,
      write: () => sendOnline(save),
      look: save,
      isDone: ({ success, data }) => success && (data ?? true),
    }),
  );
  if (!answer.success) {
    if (hasNoAnswer(answer)) toast(t(unclear), 3000);
    else sayFailure(answer, 'requestFailed', 2000);
    return;
  }
  // The form is done with, also for whoever comes back to it.
  if (!tools.isStillOnTop()) return whenOnTop(() => onEnd(false));
  const { depositNum } = answer.data ?? {};
  if (!depositNum) return onEnd(false);
  const payInfo = payInfoOf({ orderNo: depositNum, userOrderPin: customerPin, orderType });
  await payAhead({ payload: { payInfo }, callback: (result) => onEnd(isPaid(result)) }, tools);
}
