/*
 * Shows one of two outcome pages, picked by the `success` of the result that is passed in: a filed
 * application leads on to the list, a failed one tells the reason and goes back one page.
 */
import { whyFailed } from '#/components/dialog/sayFailure';
import { OutcomePage } from '#/components/page/OutcomePage';
import { t } from '#/i18n/i18n';
import type { ServiceResult } from '#/net/result';
import { Actions } from '#/shell/Actions';
import { toApplyList } from './newApplication';

/** What became of an application. */
export default function Result({ result }: { result: Partial<ServiceResult<unknown>> }) {
  // The result is `Partial`, so `success` may be missing; that counts as failed.
  return result.success ? (
    <OutcomePage
      isDone
      text={t('documentSubmittedAwaitingApproval')}
      buttonText={t('viewDocument')}
      onPress={toApplyList}
    />
  ) : (
    <OutcomePage
      isDone={false}
      text={t('applicationFailed')}
      detail={t('reason', [whyFailed(result, 'none')])}
      buttonText={t('returnToAppleEduDiscountApplication')}
      onPress={Actions.pop}
    />
  );
}
