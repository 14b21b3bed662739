import { KivLoading } from '#/components/common/KivLoading';
import { toast } from '#/components/common/KivToast';
import { sayFailure } from '#/components/common/sayFailure';
import { t } from '#/i18n/i18n';
import { hasNoAnswer, type ServiceResult } from '#/net/result';
import { Actions, notePage } from '#/shell/Actions';

interface Filing {
  send: () => Promise<ServiceResult>;
  /** The list that shows what becomes of the application. */
  routeKey: 'InternalDelivery' | 'TransferApplication';
  /** Takes what was filed out of what is chosen. */
  onFiled: () => void;
}

/** Files an application for goods, and shows what came of it. */
export async function fileGoods({ send, routeKey, onFiled }: Filing): Promise<void> {
  const isStillOnTop = notePage();
  const answer = await KivLoading.during(send);
  if (hasNoAnswer(answer)) {
    // It may have been filed all the same. Once more would file it twice.
    toast(t('applicationUnanswered'), 3000);
    if (isStillOnTop()) Actions.push({ routeName: routeKey });
    return;
  }
  if (!answer.success) return sayFailure(answer, 'operationFailed');
  onFiled();
  if (!isStillOnTop()) return;
  const texts = { des: t('submitSuccessPendingApproval'), title: t('returnApplicationList') };
  Actions.push({ routeName: 'ResultPage', props: { status: true, ...texts, routeKey } });
}
