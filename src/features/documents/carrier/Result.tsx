/*
 * Tells how filing or voiding a carrier document ended, using the result handed over by the
 * caller. The type picks the wording and where the button leads.
 */
import { whyFailed } from '#/components/dialog/sayFailure';
import { OutcomePage } from '#/components/page/OutcomePage';
import { t } from '#/i18n/i18n';
import type { ServiceResult } from '#/net/result';
import { Actions } from '#/shell/Actions';
import { backToList } from '#/shell/backToList';

interface Props {
  result: Partial<ServiceResult<unknown>>;
  /** Whether a document was filed or voided. */
  type: 'create' | 'cancel';
  /** 1: the package brings a coupon. */
  isIssueCoupons?: number;
}

function toOrderList(): void {
  // Falls back to opening the list in place of this page when backToList reports that it could not
  // return to one.
  if (!backToList(undefined, 'OperatorOrderList', '')) Actions.replace({ routeName: 'OperatorOrderList' });
}

/** What became of a document that was filed or voided. */
export default function Result({ result, type, isIssueCoupons }: Props) {
  // The result may be partial, so a missing success counts as failure.
  const isDone = result.success === true;
  const reason = isDone ? undefined : t('failureReasonFormatted', [whyFailed(result, 'none')]);
  if (type !== 'create')
    return (
      <OutcomePage
        isDone={isDone}
        text={t(isDone ? 'documentVoidedSuccessfully' : 'documentVoidingFailed')}
        detail={reason}
        buttonText={t('returnToDocumentList')}
        onPress={toOrderList}
      />
    );
  // Only a successful filing leads to the list; after a failed one the button pops back to the
  // page beneath. The coupon notice needs both success and isIssueCoupons of 1.
  return (
    <OutcomePage
      isDone={isDone}
      text={t(isDone ? 'operatorAppSubSuccess' : 'operatorApplicationSubmissionFailed')}
      detail={isDone && isIssueCoupons === 1 ? t('systemWillIssueOperatorCoupon') : reason}
      buttonText={t(isDone ? 'viewOperatorDocument' : 'returnToAddDocument')}
      onPress={isDone ? toOrderList : Actions.pop}
    />
  );
}
