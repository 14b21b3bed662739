import { KivLoading } from '#/components/dialog/KivLoading';
import { toast } from '#/components/dialog/KivToast';
import { sayFailure } from '#/components/dialog/sayFailure';
import { MASTER_ORDERS } from '#/features/order/list/lists';
import { t } from '#/i18n/i18n';
import { hasNoAnswer } from '#/net/result';
import { sendOnline } from '#/net/sendOnline';
import { writeOnce } from '#/net/writeOnce';
import { Actions, getCurrentRouteName, isRoute, notePage } from '#/shell/Actions';
import { pageCloser } from '#/shell/closePage';
import { uuid } from '#/shell/utils';
import { applyRefund, type RefundApplication } from '../contracts/contractService';

/** Back to whatever shows the order, which loads it again. */
function goBack(): void {
  const below = getCurrentRouteName().at(-2) ?? '';
  // The lists of orders call the tab by two names.
  const tab = { refreshOrderTypeFlag: MASTER_ORDERS, refreshOrderTyeFlag: MASTER_ORDERS };
  if (isRoute(below)) Actions.popToWithRefresh(below, { needReloadId: Date.now(), ...tab });
  else Actions.pop();
}

/**
 * Asks for a customer's money and leaves the form. What is sent again after a lost answer has the number of the first
 * time, by which the gateway knows that it is the same refund.
 */
export async function fileRefund(application: RefundApplication): Promise<void> {
  const isStillOnTop = notePage();
  const closePage = pageCloser();
  const numbered = { ...application, formId: uuid() };
  const write = () => applyRefund(numbered);
  const answer = await KivLoading.during(() =>
    writeOnce({
      place: `refund of ${application.orderId} ${application.skuUuid}`,
      content: application,
      write: () => sendOnline(write),
      look: write,
      isDone: ({ success }) => success,
    }),
  );
  if (hasNoAnswer(answer)) toast(t('noReplySendAgain'), 5000);
  else if (!answer.success) sayFailure(answer, 'serverError', 5000);
  else {
    toast(t('refundProcessSubmitted'), 2000);
    if (isStillOnTop()) goBack();
    else closePage();
  }
}
