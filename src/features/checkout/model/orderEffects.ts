import { toast } from '#/components/dialog/KivToast';
import { sayFailure } from '#/components/dialog/sayFailure';
import { quotationStateEnum } from '#/features/order/rules/quotationStates';
import { KivNetInfo } from '#/host/KivNetInfo';
import { t } from '#/i18n/i18n';
import { hasNoAnswer, isLoginOver, NotSent } from '#/net/result';
import type { Effects } from '#/shell/store';
import type { SubmittedOrder } from '../settlementRecords';
import * as service from './checkoutService';
import { qualificationOf } from './invoice';
import { isSubmitted, stateOf } from './isSubmitted';
import { operate } from './operate';

/** What never went out calls nothing: it can be submitted again. */
interface Submission {
  params: { orderCode: string; useVirtualAsset: 0 | 1 };
  callBack?: (useVirtualAsset: 0 | 1, order: SubmittedOrder) => void;
  /** Hears whether it is among the master orders all the same, or waits for approval. */
  failedCallBack?: (isSubmitted: boolean, isInApproval: boolean) => void;
  /** Nobody can tell. Submitted again, it is one order all the same. */
  unclearCallBack?: () => void;
}

/** Sends an order on its way to payment. */
export async function submitProvisionalOrder(submission: Submission, tools: Effects): Promise<void> {
  const { params, callBack, failedCallBack, unclearCallBack } = submission;
  // What can't go out stays where it is, to be submitted with the next press.
  if (await KivNetInfo.isOffline()) return toast(t('networkError'));
  await operate({
    tools,
    call: () => service.provisionalOrderSubmit(params),
    succeed: (order) => callBack?.(params.useVirtualAsset, order),
    async fail(answer) {
      if (answer.error instanceof NotSent) return sayFailure(answer, 'systemErrorPleaseTryAgainLater');
      // What was submitted before, without an answer, is refused now.
      const state = isLoginOver(answer) ? undefined : await stateOf(params.orderCode);
      const isThere = isSubmitted(state);
      const isUnknown = state === undefined && (answer.success || hasNoAnswer(answer));
      if (isUnknown) unclearCallBack?.();
      else failedCallBack?.(isThere, state === quotationStateEnum.IN_APPROVAL);
      if (isThere) toast(t('submitSuccess'));
      else sayFailure(answer, 'systemErrorPleaseTryAgainLater');
      return undefined;
    },
  });
}

/** Looks up whether the customer can have special invoices. */
export async function getInvoiceQualification(_: object, tools: Effects): Promise<void> {
  const { currentCpin: customerPin, isPublicPin } = tools.select((s) => s.Common);
  if (!customerPin || isPublicPin) {
    tools.put({ type: 'orderCheck/setAddedTaxInvoiceInfo', addedTaxInvoiceInfo: null });
    return;
  }
  await operate({
    tools,
    noData: {},
    call: () => service.getInvoiceQualification({ customerPin }),
    succeed: (company) =>
      tools.put({ type: 'orderCheck/setAddedTaxInvoiceInfo', addedTaxInvoiceInfo: qualificationOf(company) }),
  });
}

/** The agreement that customers accept before they order a service. */
export async function getValidAgreement(
  { callBack }: { callBack?: (isValid: true) => void },
  tools: Effects,
): Promise<void> {
  await operate({
    tools,
    call: service.getValidAgreementInfo,
    noData: { version: '' },
    succeed: (validAgreement) => {
      if (!validAgreement.version) {
        toast(t('contactCobbleOperation'));
        return;
      }
      tools.put({ type: 'orderCheck/setValidAgreement', validAgreement });
      callBack?.(true);
    },
  });
}
