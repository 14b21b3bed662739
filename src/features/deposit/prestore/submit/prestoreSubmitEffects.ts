/*
 * Carries out the writes of the prepayment feature: making an order and taking its money,
 * cancelling it, and asking for a refund. Making goes through keepAndPay. The other two share one
 * pattern: under the loading sign, writeOnce gets the write together with a way to look the order
 * up and to recognise that the change has happened, then the user is told and the caller gets a
 * boolean.
 */
import { KivLoading } from '#/components/dialog/KivLoading';
import { toast } from '#/components/dialog/KivToast';
import { sayFailure } from '#/components/dialog/sayFailure';
import { t } from '#/i18n/i18n';
import { writeOnce } from '#/net/writeOnce';
import { Actions } from '#/shell/Actions';
import type { Effects } from '#/shell/store';
import { keepAndPay } from '../../keepAndPay';
import { type PrestoreToMake, prestoreStatusEnum } from '../prestoreRecords';
import * as service from '../prestoreService';

export { payAhead as Pay } from '../../payAhead';

export const submit = ({ payload }: { payload: PrestoreToMake }, tools: Effects): Promise<void> =>
  keepAndPay(
    {
      orderType: 'YCDJ',
      form: payload,
      customerPin: payload.customerCode,
      save: () => service.makeOrder(payload),
      unclear: 'prestoreUnclear',
      // Replaces the form, so that going back from the list does not reopen an order that was
      // already sent.
      onEnd: () => Actions.replace({ routeName: 'PrestoreOrderList' }),
    },
    tools,
  );

interface Cancelling {
  payload: { depositNum: string; cancelUserName: string };
}

/** Tells whether the prepayment is cancelled. */
export async function cancelSubmit({ payload }: Cancelling): Promise<boolean> {
  const { depositNum } = payload;
  const answer = await KivLoading.during(() =>
    writeOnce({
      place: `cancel prepayment ${depositNum}`,
      write: () => service.cancelOrder(payload),
      look: () => service.getOrderDetails({ depositNum }),
      // A missing order or any other status does not count as cancelled.
      isDone: ({ data }) => data?.statusCode === prestoreStatusEnum.CANCELLED,
    }),
  );
  if (answer.success) toast(t('cancelSuccess'), 2000);
  else sayFailure(answer, 'requestFailed', 2000);
  return answer.success;
}

interface Asking {
  payload: service.RefundToAskFor;
  /** What the coupon belongs to. */
  depositNum: string;
}

/** Tells whether the refund is asked for. */
export async function applyRefund({ payload, depositNum }: Asking): Promise<boolean> {
  // Names the one coupon of the order to be refunded. The order's own number is needed besides,
  // because the lookup fetches the whole order.
  const { depositDetailNum } = payload;
  const answer = await KivLoading.during(() =>
    writeOnce({
      place: `refund of ${depositDetailNum}`,
      write: () => service.applyRefund(payload),
      look: () => service.getOrderDetails({ depositNum }),
      // The order may hold several coupons, so the number must match and that same entry must
      // carry a refundNum. Another coupon's refund does not count, nor does a missing list.
      isDone: ({ data }) =>
        data?.depositDetailList?.some((item) => item.depositDetailNum === depositDetailNum && item.refundNum),
    }),
  );
  if (answer.success) toast(t('submitSuccess'), 2000);
  else sayFailure(answer, 'requestFailed', 2000);
  return answer.success;
}
