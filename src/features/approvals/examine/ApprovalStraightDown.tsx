import { t } from '#/i18n/i18n';
import { useSelect } from '#/shell/store';
import { ApprovalPage } from '../shared/ApprovalPage';
import { factsAround, factsOfAudit, isThere } from '../shared/examine/facts';
import { type ApprovalProps, examineRules, reasonOrRemark } from '../shared/examine/useExamined';
import { stepsOf } from '../shared/flow/history';
import { useQuotedApproval } from './useQuotedApproval';

/** The store wants to take something off a quotation. */
export default function ApprovalStraightDown(props: ApprovalProps) {
  const { orderInfo, straightDownInfo } = useSelect((state) => state.ExamineAndApproveCommision);
  const { id, approval } = useQuotedApproval({ ...props, processType: 0, isDiscount: true });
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
