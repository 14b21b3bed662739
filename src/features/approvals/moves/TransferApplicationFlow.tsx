/*
 * Shows the approval of a transfer: its facts, its goods and the history of decisions. The flow
 * and the transfer both come through the TransferApplication model, loaded in that order by
 * useMoveApproval. ApprovalPage draws them and passes a decision to decideOnMove.
 */
import { t } from '#/i18n/i18n';
import { dispatch, useSelect } from '#/shell/store';
import { ApprovalPage } from '../ApprovalPage';
import { stepsOfTimeline } from '../flow/history';
import { GoodsLine } from '../GoodsLine';
import type { LineUnderApproval, TransferUnderApproval } from '../transfer/transferRecords';
import { decideOnMove, useMoveApproval } from './useMoveApproval';

/** The goods leave an area of the store. */
const OUT_OF_STORE = 1;

/**
 * Takes the transfer first and then each line, because the type and direction stand on the
 * transfer and are repeated for every product. With moveType 1 the area shown is the one the goods
 * leave, with any other value the one they go to. The key is the position, so two lines with the
 * same sku don't clash.
 */
const goodsRow =
  ({ moveType, transferTypeStr }: Partial<TransferUnderApproval>) =>
  (line: LineUnderApproval, at: number) => (
    <GoodsLine
      key={at}
      picture={line.mainPic ? (line.addrPrefix ?? '') + line.mainPic : ''}
      code={t('itemCode') + line.skuId}
      name={line.skuName}
      facts={[
        [t('purchaseDepartment'), line.ouName],
        [t('supplier'), line.supplierName],
        [t('adjustmentTypeColon'), transferTypeStr],
        [t('adjustmentAreaColon'), moveType === OUT_OF_STORE ? line.sourcePartitionStr : line.targetPartitionStr],
        [t('requestQuantityColon'), line.expectedReplQty ?? 0],
      ]}
    />
  );

/** Somebody wants goods moved between stores, warehouses and suppliers. */
export default function TransferApplicationFlow({ instanceId }: { instanceId: string }) {
  const held = useSelect((state) => state.TransferApplication.flowDetail.flowInstanceInfo);
  const { approval, document: transfer } = useMoveApproval({
    instanceId,
    held,
    queryFlow: (query) => dispatch({ type: 'TransferApplication/queryFlowDetail', ...query }),
    // The transfer is asked for by the id of the approval itself; only whId has to come from the
    // loaded flow.
    loadDocument: ({ startOrgCode }) =>
      dispatch({ type: 'TransferApplication/getApploveDetail', flowId: instanceId, whId: startOrgCode }),
    documentIn: (state) => state.TransferApplication.apploveDetail,
  });
  // The flow may not be there yet, hence the empty object. Without a name the fact is '' rather
  // than a pair of empty brackets.
  const { startUserName = '', startPin = '' } = approval.flow ?? {};
  const document = transfer && {
    facts: [
      [t('approvalTransferNo'), transfer.moveNo],
      [t('approvalTransferType'), transfer.transferTypeStr],
      [t('approvalReason'), transfer.applyReason],
      [t('approvalStarter'), startUserName && `${startUserName}（${startPin}）`],
    ] as const,
    goods: { rows: (transfer.stkMoveDetailDtsDtoRsList ?? []).map(goodsRow(transfer)) },
  };
  return (
    <ApprovalPage
      title={t('transferApproval')}
      approval={approval}
      document={document}
      history={stepsOfTimeline(approval.flow?.nodeChangeResults)}
      rules={{ decide: decideOnMove(instanceId), placeholder: () => t('remarkInputTips') }}
    />
  );
}
