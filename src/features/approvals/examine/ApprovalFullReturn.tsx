/*
 * Shows an offer of coupons for approval, with the facts of order and offer above the quoted
 * goods. useQuotedApproval gets the props and the process type, while the records shown are read
 * from the store.
 */
import { t } from '#/i18n/i18n';
import { useSelect } from '#/shell/store';
import { ApprovalPage } from '../ApprovalPage';
import { stepsOf } from '../flow/history';
import { factsAround, factsOfOffer, isThere } from './facts';
import { quotedGoodsRow } from './QuotedGoodsRow';
import { type ApprovalProps, examineRules, reasonOrRemark } from './useExamined';
import { useQuotedApproval } from './useQuotedApproval';

/** The store wants to give coupons for the next purchase. */
export default function ApprovalFullReturn(props: ApprovalProps) {
  // The list is mapped without a fallback, so the state must hold an array from the start.
  const { orderInfo, productList } = useSelect((state) => state.ExamineAndApproveCommision);
  const { id, approval } = useQuotedApproval({ ...props, processType: 1 });
  // Order and offer facts both come from orderInfo, the one record that is waited for. The goods
  // aren't, so the document can show before they are there.
  const document = {
    facts: factsAround(orderInfo, factsOfOffer(orderInfo)),
    goods: { alwaysShown: 1, rows: productList.map(quotedGoodsRow) },
  };
  return (
    <ApprovalPage
      title={t('couponBackApproval')}
      approval={approval}
      document={isThere(orderInfo) ? document : undefined}
      history={stepsOf(approval.flow?.nodeChangeResults)}
      rules={examineRules({ id, needsRemark: true, placeholder: reasonOrRemark })}
      fromPage={props.fromPage}
    />
  );
}
