/*
 * Shows the approval of an internal order together with its plan and goods. useMoveApproval loads
 * the flow first and then the plan, both through the InternalDelivery model, and ApprovalPage
 * draws the result. Decisions go through decideOnMove.
 */
import { toast } from '#/components/dialog/KivToast';
import { t } from '#/i18n/i18n';
import { dispatch, useSelect } from '#/shell/store';
import { ApprovalPage } from '../ApprovalPage';
import type { PlanLine } from '../delivery/deliveryRecords';
import type { FlowDetail } from '../flow/flowRecords';
import { stepsOfTimeline } from '../flow/history';
import { GoodsLine } from '../GoodsLine';
import { decideOnMove, useMoveApproval } from './useMoveApproval';

/**
 * A missing planned quantity counts as 0. The fact has an empty label because the translated text
 * already holds the number.
 */
const goodsRow = ({ completeMainPic, skuId, skuName, skuPlanNum = 0 }: PlanLine) => (
  <GoodsLine
    key={skuId}
    picture={completeMainPic ?? ''}
    code={t('itemCodeFormatted', [skuId])}
    name={skuName}
    facts={[['', t('applyQuantityInfo', [skuPlanNum])]]}
  />
);

interface Props {
  instanceId: string;
  /** The same approval, where the opener has it. */
  flowDetail?: FlowDetail;
}

/** A store wants goods from its warehouse. */
export default function InternalDeliveryFlow({ instanceId, flowDetail }: Props) {
  const held = useSelect((state) => state.InternalDelivery.flowDetail.flowInstanceInfo);
  const { approval, document: plan } = useMoveApproval({
    instanceId,
    held,
    queryFlow: (query) => dispatch({ type: 'InternalDelivery/queryFlowDetail', ...query }),
    // Runs only after the flow has arrived, since it needs startOrgCode from it. The plan number
    // comes from the flowDetail prop if that has one, else from the loaded flow; || also passes
    // over an empty string.
    loadDocument: ({ flowKeyUniqueId, startOrgCode }) =>
      dispatch({
        type: 'InternalDelivery/getPoPlanDetail',
        poPlanNo: flowDetail?.flowInstanceInfo?.flowKeyUniqueId || flowKeyUniqueId || '',
        shopId: startOrgCode,
        pageType: 'flow',
      }),
    documentIn: (state) => state.InternalDelivery.poPlanDetail,
  });
  // Stays undefined until the plan is there. A plan without an item list still gives a document,
  // with no rows.
  const document = plan && {
    facts: [
      [t('approvalOrderNo'), plan.poPlanNo],
      [t('storeName'), plan.shopName],
      [t('approvalCategory'), plan.firstCategoryName],
      [t('approvalReason'), plan.reason],
    ] as const,
    goods: { rows: (plan.poPlanItemDtoList ?? []).map(goodsRow) },
  };
  return (
    <ApprovalPage
      title={t('internalOrderApproval')}
      approval={approval}
      document={document}
      history={stepsOfTimeline(approval.flow?.nodeChangeResults)}
      rules={{
        decide: decideOnMove(instanceId),
        placeholder: () => t('enterRemark'),
        askForRemark: () => toast(t('fillInRemark'), 2000),
      }}
    />
  );
}
