import { toast } from '#/components/common/KivToast';
import { t } from '#/i18n/i18n';
import { hasNoAnswer } from '#/net/result';
import type { Effects } from '#/shell/store';
import type { SubmittedOrder } from '../records';
import * as service from './checkoutService';
import { operate, sayFailure } from './operate';

interface Submission {
  params: { orderCode: string; useVirtualAsset: 0 | 1 };
  callBack?: (useVirtualAsset: 0 | 1, order: SubmittedOrder) => void;
  /** When nothing is known of the order, it may have been submitted all the same. */
  failedCallBack?: (isAnswerLost: boolean) => void;
}

/** Sends an order on its way to payment. */
export async function submitProvisionalOrder(submission: Submission, tools: Effects): Promise<void> {
  const { params, callBack, failedCallBack } = submission;
  await operate({
    tools,
    call: () => service.provisionalOrderSubmit(params),
    succeed: (order) => callBack?.(params.useVirtualAsset, order),
    fail: (answer) => {
      failedCallBack?.(answer.success || hasNoAnswer(answer));
      sayFailure(answer);
    },
  });
}

/** Looks up whether the customer can have special invoices. */
export async function getInvoiceQualification(_: object, tools: Effects): Promise<void> {
  const { currentCpin: customerPin, isPublicPin } = tools.select((s) => s.Common);
  if (!customerPin || isPublicPin) return;
  await operate({
    tools,
    noData: {},
    call: () => service.getInvoiceQualification({ customerPin }),
    succeed: (company) => {
      const addedTaxInvoiceInfo = company.taxNo
        ? {
            addedTaxCompanyName: company.company,
            addedTaxTaxpayerCode: company.taxNo,
            addedTaxRegisteredAddress: company.customerRegAddress,
            addedTaxRegisteredPhone: company.customerRegPhone,
            addedTaxOpenBank: company.customerBankName,
            addedTaxBankAccount: company.customerBankAccount,
          }
        : null;
      tools.put({ type: 'orderCheck/setAddedTaxInvoiceInfo', addedTaxInvoiceInfo });
    },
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
