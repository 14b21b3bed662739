/*
 * Shows the discount that a store asks for on a quotation. useQuotedApproval loads the approval
 * and its records into the shared state, from which the facts are put together once both have
 * come. The decision uses the id that the hook returns, since the props may carry it as instanceId
 * or as processId.
 */
import { t } from '#/i18n/i18n';
import { useSelect } from '#/shell/store';
import { ApprovalPage } from '../ApprovalPage';
import { stepsOf } from '../flow/history';
import { factsAround, factsOfAudit, isThere } from './facts';
import { type ApprovalProps, examineRules, reasonOrRemark } from './useExamined';
import { useQuotedApproval } from './useQuotedApproval';

/** The store wants to take something off a quotation. */
export default function ApprovalStraightDown(props: ApprovalProps) {
  const { orderInfo, straightDownInfo } = useSelect((state) => state.ExamineAndApproveCommision);
  const { id, approval } = useQuotedApproval({ ...props, processType: 0, isDiscount: true });
  // Both records start as {} and arrive separately, so one alone would give facts with gaps.
  const hasCome = isThere(orderInfo) && isThere(straightDownInfo);
  return (
    <ApprovalPage
      title={t('discountApproval')}
      approval={approval}
      document={hasCome ? { facts: factsAround(orderInfo, factsOfAudit(straightDownInfo)) } : undefined}
      history={stepsOf(approval.flow?.nodeChangeResults)}
      rules={examineRules({ id, needsRemark: true, placeholder: reasonOrRemark })}
      fromPage={props.fromPage}
    />
  );
}
