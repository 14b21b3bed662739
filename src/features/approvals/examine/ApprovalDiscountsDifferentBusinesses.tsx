/*
 * Puts together the approval of a discount shared with a partner from records in the store: the
 * order, the partner's terms and, for some approvals, an audit. useQuotedApproval gets the props
 * and the settings of this kind of approval, and tells whether an audit belongs to it. The page is
 * given the document only when the records it needs are there, so it doesn't show half of one.
 */
import { t } from '#/i18n/i18n';
import { moneyText } from '#/i18n/moneyText';
import { useSelect } from '#/shell/store';
import { numberFixTwoWithZero } from '#/shell/utils/amounts';
import { ApprovalPage } from '../ApprovalPage';
import { stepsOf } from '../flow/history';
import { CurrentStatus } from './CurrentStatus';
import type { PartnerGoods } from './documents';
import { factsAround, factsOfAudit, isThere } from './facts';
import { GoodsFigures } from './GoodsFigures';
import { categoryShare } from './shares';
import { type ApprovalProps, examineRules, reasonOrRemark } from './useExamined';
import { useQuotedApproval } from './useQuotedApproval';

/**
 * The position is the key, so two entries with the same skuCode still make two rows.
 */
const goodsRow = (goods: PartnerGoods, at: number) => (
  <GoodsFigures
    key={at}
    code={goods.skuCode}
    name={goods.skuName}
    num={goods.quantity}
    figures={[
      [numberFixTwoWithZero(goods.redPrice), t('goodsPrice')],
      [numberFixTwoWithZero(goods.price), t('totalPrice')],
      [categoryShare(goods.discountProportion), t('categoryRatio')],
    ]}
  />
);

/** A company of another industry shares a discount. */
export default function ApprovalDiscountsDifferentBusinesses(props: ApprovalProps) {
  const { orderInfo, straightDownInfo, differentBusinessesInfo } = useSelect(
    (state) => state.ExamineAndApproveCommision,
  );
  // The props are spread first, so the settings written here win over props of the same name.
  const { id, approval, hasAudit } = useQuotedApproval({
    ...props,
    processType: 4,
    needsFlowKey: true,
    promotions: ['1'],
    isShared: true,
  });
  // Taken apart before isThere has looked at it, so the state has to hold an object from the
  // start, even an empty one.
  const { partnerName, activityName, discountAmount, limitAmount, skuList } = differentBusinessesInfo;
  // With an audit three records must have come, without one just two. Waiting for the audit in
  // either case would hold back a document that has none.
  const hasCome = [orderInfo, differentBusinessesInfo, ...(hasAudit ? [straightDownInfo] : [])].every(isThere);
  // Built at each render, even before the records have come, so its parts must bear empty ones.
  // The audit's facts follow those of the partner.
  const document = {
    status: approval.flow && <CurrentStatus flow={approval.flow} />,
    facts: factsAround(orderInfo, [
      [t('approvalPartner'), partnerName],
      [t('approvalPartnerOffer'), activityName],
      [t('discountAmount'), moneyText(discountAmount)],
      [t('approvalLimit'), moneyText(limitAmount)],
      ...(hasAudit ? factsOfAudit(straightDownInfo) : []),
    ]),
    goods: { alwaysShown: 1, rows: (skuList ?? []).map(goodsRow) },
  };
  return (
    <ApprovalPage
      title={t('partnerDiscountApproval')}
      approval={approval}
      document={hasCome ? document : undefined}
      history={stepsOf(approval.flow?.nodeChangeResults)}
      rules={examineRules({ id, flowKey: props.flowKey, needsRemark: true, placeholder: reasonOrRemark })}
      fromPage={props.fromPage}
    />
  );
}
