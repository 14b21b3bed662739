/*
 * Shows a quotation whose customer wants to pay later, with its goods and coupon offer.
 * useQuotedApproval does the loading and returns the id, the approval and whether a discount audit
 * belongs to it; the records themselves are read from the shared state. The same flowKey goes into
 * loading and into the decision.
 */
import { t } from '#/i18n/i18n';
import { useSelect } from '#/shell/store';
import { ApprovalPage } from '../ApprovalPage';
import { stepsOf } from '../flow/history';
import { factsAround, factsOfAudit, factsOfOffer, isThere } from './facts';
import { quotedGoodsRow } from './QuotedGoodsRow';
import { type ApprovalProps, examineRules, reasonOrRemark } from './useExamined';
import { useQuotedApproval } from './useQuotedApproval';

/** The customer wants to pay later. */
export default function ApprovalSellOnCredit(props: ApprovalProps) {
  const { orderInfo, productList, straightDownInfo } = useSelect((state) => state.ExamineAndApproveCommision);
  const { id, approval, hasAudit } = useQuotedApproval({
    ...props,
    processType: 3,
    needsFlowKey: true,
    promotions: ['1', '2'],
  });
  // Built on each render, even from empty records, and handed on only once they have come. The
  // audit's facts stand before those of the offer.
  const document = {
    facts: factsAround(orderInfo, [...(hasAudit ? factsOfAudit(straightDownInfo) : []), ...factsOfOffer(orderInfo)]),
    goods: { alwaysShown: 1, rows: productList.map(quotedGoodsRow) },
  };
  // With an audit, both records must be there: a loaded quotation beside an audit that is still {}
  // shows no document yet.
  return (
    <ApprovalPage
      title={t('creditSaleApproval')}
      approval={approval}
      document={isThere(orderInfo) && (!hasAudit || isThere(straightDownInfo)) ? document : undefined}
      history={stepsOf(approval.flow?.nodeChangeResults, ({ resultName }) => resultName ?? '')}
      rules={examineRules({ id, flowKey: props.flowKey, needsRemark: true, placeholder: reasonOrRemark })}
      fromPage={props.fromPage}
    />
  );
}
