/*
 * Files a failed refund once more under its retry code and reports the outcome in a toast.
 * `writeOnce` is given the write together with a look at the refund's detail, from which `isDone`
 * tells whether a try has arrived.
 */
import { KivLoading } from '#/components/dialog/KivLoading';
import { toast } from '#/components/dialog/KivToast';
import { sayFailure } from '#/components/dialog/sayFailure';
import { t } from '#/i18n/i18n';
import { writeOnce } from '#/net/writeOnce';
import { applyRefund } from '../contracts/contractService';
import { canRetry, queryServiceGoodsRefundOrderDetail } from './refundService';

interface FailedRefund {
  refundServiceId: string;
  retryTradeCode?: string;
}

/** Asks again for a refund that has failed. Tells whether that is filed. */
export async function retryRefund({ refundServiceId, retryTradeCode = '' }: FailedRefund): Promise<boolean> {
  const answer = await KivLoading.during(() =>
    writeOnce({
      place: `refund ${refundServiceId}`,
      content: retryTradeCode,
      write: () => applyRefund({ sceneType: 1, retryTradeCode }),
      look: () => queryServiceGoodsRefundOrderDetail({ refundServiceId }),
      // Done once the detail no longer offers this very code. With 'r' sent, a refund still failed
      // with 'r' is not done, while one no longer failed, or failed anew with another code, is.
      isDone: ({ data }) => data && !(canRetry(data) && data.retryTradeCode === retryTradeCode),
    }),
  );
  if (answer.success) toast(t('refundRetrySuccess'), 2000);
  else sayFailure({ resCodeToMessage: answer.resCodeToMessage || answer.message }, 'serverError', 5000);
  return answer.success;
}
