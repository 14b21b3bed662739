/*
 * Puts together the approval page for a deposit with later delivery. The approval itself comes
 * from useExamined, while the order and its goods are asked for by dispatch and read back from the
 * store. ApprovalPage gets both, along with the history and the rules for deciding.
 */
import { ApprovalPage } from '#/features/approvals/ApprovalPage';
import { factsAround, isThere } from '#/features/approvals/examine/facts';
import {
  type ApprovalProps,
  examineRules,
  reasonOrRemark,
  useExamined,
} from '#/features/approvals/examine/useExamined';
import { stepsOf } from '#/features/approvals/flow/history';
import { t } from '#/i18n/i18n';
import { dispatch, useSelect } from '#/shell/store';
import { DepositGoods } from './DepositGoods';

const DEPOSIT = 2;

/** Whether a customer gets goods at the price that was agreed, and delivered later. */
export default function ApprovalDelivery({ instanceId, processId, fromPage }: ApprovalProps) {
  const { orderInfo, productList } = useSelect((state) => state.ExamineAndApproveCommision);
  // instanceId wins where both ids are given; the same id then serves the approval, the document
  // request and the rules.
  const id = instanceId || processId || '';
  const approval = useExamined({
    id,
    loadDocument({ orderCode = '' }) {
      // The request below carries just the process id and type, so the order code goes into the
      // store separately, and first.
      dispatch({ type: 'ExamineAndApproveCommision/setOrderCode', orderCode });
      return [
        dispatch({
          type: 'ExamineAndApproveCommision/getProvisionalOrderDetailForDelivery',
          payload: { processDTO: { processId: id, processType: DEPOSIT } },
        }),
      ];
    },
  });
  const goods = {
    alwaysShown: productList.length,
    // biome-ignore lint/suspicious/noArrayIndexKey: an order may have the same goods twice
    rows: productList.map((one, at) => <DepositGoods key={at} goods={one} />),
  };
  // Without orderInfo the page gets no document, though history and rules are passed on all the
  // same.
  return (
    <ApprovalPage
      title={t('deliveryDepositApproval')}
      approval={approval}
      document={isThere(orderInfo) ? { facts: factsAround(orderInfo, []), goods } : undefined}
      history={stepsOf(approval.flow?.nodeChangeResults)}
      rules={examineRules({ id, needsRemark: true, placeholder: reasonOrRemark })}
      fromPage={fromPage}
    />
  );
}
