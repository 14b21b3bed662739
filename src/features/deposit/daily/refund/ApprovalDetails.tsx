import { useState } from 'react';
import { sayFailure } from '#/components/common/sayFailure';
import { stepsOfTimeline } from '#/features/approvals/flow/history';
import { flowLoader } from '#/features/approvals/flow/loadFlow';
import type { FlowInstance, Opinion } from '#/features/approvals/flow/records';
import { ApprovalPage } from '#/features/approvals/frame/ApprovalPage';
import { GoodsLine } from '#/features/approvals/frame/GoodsLine';
import { useApproval } from '#/features/approvals/frame/useApproval';
import { t } from '#/i18n/i18n';
import { getCurrencySymbolByTenant } from '#/i18n/tenant';
import { dispatch } from '#/shell/store';
import { numberFixTwo, times } from '#/shell/utils/amounts';
import { acceptedText } from '../../acceptedText';
import { getRefundDetails } from '../depositService';
import type { DepositRefund } from '../records';

interface Props {
  instanceId: string;
  /** Where a decision has to show. */
  fromPage?: string;
}

/** Whether a customer gets a deposit back. */
export default function ApprovalDetails({ instanceId, fromPage }: Props) {
  const [loadFlow] = useState(flowLoader);
  const [held, setHeld] = useState<FlowInstance>();
  const [refund, setRefund] = useState<DepositRefund>();

  async function load(): Promise<boolean> {
    let flow: FlowInstance | undefined;
    await loadFlow({ instanceId }, ({ flowInstanceInfo }) => {
      flow = flowInstanceInfo ?? undefined;
    });
    if (!flow?.flowKeyUniqueId) return false;
    const answer = await getRefundDetails({ refundNum: flow.flowKeyUniqueId });
    if (!answer.success) sayFailure(answer, 'requestFailed', 2000);
    setHeld(flow);
    setRefund(answer.data);
    return true;
  }
  const approval = useApproval({ instanceId, held, load });
  const deposit = refund?.depositDetail;
  const document = refund && {
    facts: [
      [t('depositNumber'), refund.depositNum],
      [t('customerInformation'), [deposit?.customerName, deposit?.customerPhone].filter(Boolean).join('  ')],
      [t('depositAmount'), `${getCurrencySymbolByTenant()}${numberFixTwo(deposit?.totalAmount)}`],
      [t('approvalReason'), refund.refundReason],
    ] as const,
    goods: {
      rows: (deposit?.depositProductList ?? []).map(({ skuCode, skuName, skuImage, skuQuantity }) => (
        <GoodsLine
          key={skuCode}
          picture={skuImage}
          code={t('goodsCodeFormatted', [skuCode])}
          name={skuName}
          facts={[['', times(skuQuantity)]]}
        />
      )),
    },
  };
  const decide = async (opinion: Opinion, comments: string) =>
    (await dispatch({
      type: 'DepositApprovalDetails/workFlowFunc',
      payload: { instanceId, opinion, comments: comments.replace(/\s/g, '') },
    })) === true;
  return (
    <ApprovalPage
      title={t('depositRefund')}
      approval={approval}
      document={document}
      history={stepsOfTimeline(approval.flow?.nodeChangeResults)}
      rules={{ decide, placeholder: () => t('remarkInputTips'), clean: acceptedText }}
      fromPage={fromPage}
    />
  );
}
