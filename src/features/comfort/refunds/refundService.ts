import { KivLoading } from '#/components/common/KivLoading';
import { toast } from '#/components/common/KivToast';
import { sayFailure } from '#/components/common/sayFailure';
import { t } from '#/i18n/i18n';
import { request } from '#/net/request';
import { hasNoAnswer } from '#/net/result';
import { writeOnce } from '#/net/writeOnce';
import { applyRefund, type RefundApplication } from '../contracts/contractService';
import { REFUND_STATUS_ENUM as STATUS } from '../enums';
import type { ServiceRefundDetail } from './records';

const SHOWN = 5000;

export const queryServiceGoodsRefundOrderDetail = (params: { refundServiceId: string }) =>
  request<ServiceRefundDetail>({
    functionId: 'app.xhOrder.refund.detail',
    method: 'GET',
    numKeys: ['refundStatus', 'refundSkuNum'],
    params,
  });

/** Asks for a customer's money, once: sent again, the same application gives the same refund. Tells whether it is filed. */
export async function fileRefund(application: RefundApplication & { requestId: string }): Promise<boolean> {
  const write = () => applyRefund(application);
  const place = `refund ${application.requestId}`;
  const answer = await KivLoading.during(() =>
    writeOnce({ place, content: application, write, look: write, isDone: ({ success }) => success }),
  );
  if (answer.success) toast(t('refundProcessSubmitted'), 2000);
  else if (hasNoAnswer(answer)) toast(t('refundUnclear'), SHOWN);
  else sayFailure(answer, 'serverError', SHOWN);
  return answer.success;
}

/** It can be asked for once more. */
export const isFailedRefund = ({ refundStatus }: Pick<ServiceRefundDetail, 'refundStatus'>): boolean =>
  refundStatus === STATUS.REFUND_FAILED || refundStatus === STATUS.REVERSE_ORDER_FAILED;

/** Asks again for a refund that has failed. Tells whether that is filed. */
export async function retryRefund({ refundServiceId, retryTradeCode = '' }: ServiceRefundDetail): Promise<boolean> {
  const answer = await KivLoading.during(() =>
    writeOnce({
      place: `refund ${refundServiceId}`,
      content: retryTradeCode,
      write: () => applyRefund({ sceneType: 1, retryTradeCode }),
      look: () => queryServiceGoodsRefundOrderDetail({ refundServiceId }),
      isDone: ({ data }) => data && !(isFailedRefund(data) && data.retryTradeCode === retryTradeCode),
    }),
  );
  if (answer.success) toast(t('refundRetrySuccess'), 2000);
  else sayFailure({ resCodeToMessage: answer.resCodeToMessage || answer.message }, 'serverError', SHOWN);
  return answer.success;
}
