import { KivLoading } from '#/components/dialog/KivLoading';
import { toast } from '#/components/dialog/KivToast';
import { sayFailure } from '#/components/dialog/sayFailure';
import { t } from '#/i18n/i18n';
import { ServiceGoodsOrderStatusEnum } from '../enums';
import { queryServiceGoodsOrderStatus } from './serviceGoodsService';
import type { ServicePayState } from './serviceOrderRecords';

/** How far the payment of an order is; nothing when nobody can tell, and that was said. */
export async function askPayState(orderNum: string, time = 2000): Promise<ServicePayState | undefined> {
  const answer = await KivLoading.during(() => queryServiceGoodsOrderStatus({ orderNum }));
  if (answer.success && answer.data) return answer.data;
  sayFailure(answer, 'serverError', time);
  return undefined;
}

/** Whether money can still be taken for an order. A payment that failed, or whose code was left, is tried again. */
export const isPayable = ({ payStatus }: ServicePayState): boolean =>
  payStatus !== ServiceGoodsOrderStatusEnum.SUCCESSFUL && payStatus !== ServiceGoodsOrderStatusEnum.CANCELLED;

export const sayNotPayable = ({ payStatusDes = '' }: ServicePayState): void =>
  toast(t('currentPaymentStatusNotCollectible', [payStatusDes]), 2000);
