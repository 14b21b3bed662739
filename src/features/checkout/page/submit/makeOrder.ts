import { KivDialog } from '#/components/dialog/KivDialog';
import { toast } from '#/components/dialog/KivToast';
import { sayFailure, whyFailed } from '#/components/dialog/sayFailure';
import { KivNetInfo } from '#/host/KivNetInfo';
import { t } from '#/i18n/i18n';
import { hasNoAnswer, isLoginOver, NotSent, type ServiceResult } from '#/net/result';
import { KivLog } from '#/shell/log';
import { logOperation } from '#/shell/logOperation';
import { submitOrder } from '../../model/checkoutService';
import { DRONE_REGULATION_RES_CODE, isDroneRegulationEnabledByTenant } from '../../model/droneRegulation';
import { covered } from '../../model/operate';
import type { CreatedOrder, OrderRequest, Settlement } from '../../settlementRecords';
import type { CheckoutTerms } from '../terms';
import { tagOf } from '../useCheckoutScreen';
import { commonOrderOf, orderRequestOf } from './orderRequest';
import { goOn, sendOrder } from './sendOrder';
import type { Submission } from './useSubmission';

const SERVICE_EXPIRED = ['80019', '2010246'];
const TOLD_IN_DIALOG = ['2010465', '2010466'];

/** Makes an order, unless the same one is there already. Where none is known to be made, staff hear why. */
async function make(params: OrderRequest, submission: Submission): Promise<CreatedOrder | undefined> {
  const { progress, terms, model, dispatch } = submission;
  const earlier = progress.ordered();
  if (earlier?.order && JSON.stringify(earlier.request) === JSON.stringify(params)) return earlier.order;
  logOperation(terms?.event ?? '提交订单');
  KivLog.i(tagOf(terms), `提交订单：${params.settleId}`);
  const answer = await covered(() => submitOrder(params));
  // Without a code nobody could go on with it, but lists show it all the same.
  const data = terms ? { orderCode: '', ...answer.data } : answer.data;
  const created = answer.success && (terms || data?.orderCode) ? data : undefined;
  const isSent = !(answer.error instanceof NotSent);
  if (isSent && (answer.success || hasNoAnswer(answer) || isLoginOver(answer))) progress.note(params, created);
  // What was refused may have changed: the next attempt looks first. An order made before it is still there.
  else if (isSent) dispatch({ type: `${model}/setOutdated` as const, isOutdated: true });
  if (created) return created;
  if (terms) KivLog.i('发货定金submitOrder', `失败：${answer.code ?? ''} ${answer.message ?? ''}`);
  sayWhy(answer, submission);
  return undefined;
}

function sayWhy(answer: ServiceResult, { ask, isOnTop }: Submission): void {
  const code = String(answer.code);
  if (answer.resCode === DRONE_REGULATION_RES_CODE && isDroneRegulationEnabledByTenant()) ask({ name: 'drone' });
  else if (SERVICE_EXPIRED.includes(code)) toast(t('serviceProductExpired'), 3000);
  else if (TOLD_IN_DIALOG.includes(code) && isOnTop())
    KivDialog.showCommonOnlyConfirm({
      title: t('tips'),
      content: whyFailed(answer, 'systemErrorPleaseTryAgainLater'),
      confirm: t('confirm'),
      showCloseIcon: true,
      onConfirm: KivDialog.hide,
    });
  else sayFailure(answer, 'systemErrorPleaseTryAgainLater');
}

/** Makes an order of what shows on the page, and sends it on its way. */
export async function makeOrder(settlement: Settlement, submission: Submission, agreement?: string): Promise<void> {
  const { terms, noteCheckout } = submission;
  const isOpen = noteCheckout();
  const isOffline = await KivNetInfo.isOffline();
  if (!isOpen()) return;
  if (isOffline) toast(t('networkError'));
  else if (terms) await fileOrder(terms, settlement, submission, agreement);
  else await buyHere(settlement, submission, agreement);
}

async function buyHere(settlement: Settlement, submission: Submission, agreement?: string): Promise<void> {
  const { progress, request, choices, state, isOnTop, noteCheckout } = submission;
  const isOpen = noteCheckout();
  const order = await make(orderRequestOf(request(), state(), settlement, choices, agreement), submission);
  if (!order || !isOpen()) return;
  const send = () => sendOrder(order, submission);
  if (isOnTop()) await send();
  // Its customer isn't served as long as another page lies above. Until then nothing else becomes of it.
  else progress.waitFor(() => void progress.run(send));
}

/** An order with terms of its own goes its own way afterwards. */
async function fileOrder(
  terms: CheckoutTerms,
  settlement: Settlement,
  submission: Submission,
  agreement?: string,
): Promise<void> {
  const { progress, request, state, noteCheckout } = submission;
  const isOpen = noteCheckout();
  const before = progress.ordered();
  const common = commonOrderOf(request(), state(), settlement, agreement);
  const order = await make(terms.orderOf(common, state().orderCheck), submission);
  if (!isOpen()) return;
  if (order) goOn(submission, () => terms.goOn(order), terms.showOrders);
  // No answer for the second time: the list tells whether the order is there.
  else if (before && before !== progress.ordered() && progress.isUnknown()) goOn(submission, terms.showOrders);
}
