/*
 * Shows one application to move goods: its state, its facts, its transfer code as text and bar
 * code, and its goods. The record from the list gives the number to ask with, and is then joined
 * with the loaded detail. The result is reshaped into what the shared application page draws,
 * which also gets the failure flag and a way to load again.
 */
import { useDetail } from '#/components/page/useDetail';
import { OrderNoBarcodeFloor } from '#/features/order/detail/floors/OrderNoBarcodeFloor';
import { t } from '#/i18n/i18n';
import { getStore } from '#/shell/store';
import { timeFormat } from '#/shell/time';
import { GoodsLine } from '../GoodsLine';
import { ApplicationPage } from '../goods/ApplicationPage';
import { pictureOf } from '../goods/pictureOf';
import { withDetail } from '../goods/withDetail';
import { withShop } from '../goods/withShop';
import { stateOfTransfer } from './applyStates';
import type { Transfer, TransferLine } from './transferRecords';
import { getDetail } from './transferService';

/**
 * Missing quantities read 0. The key is `outSkuId`, by which React tells the rows of an
 * application apart.
 */
const goodsRow = (line: TransferLine) => (
  <GoodsLine
    key={line.outSkuId}
    picture={pictureOf(line)}
    code={t('itemCode') + line.outSkuId}
    name={line.skuName}
    facts={[
      [t('purchaseDepartment'), line.ouName],
      [t('supplier'), line.supplierName],
      [t('adjustmentTypeColon'), line.transferTypeName],
      [t('adjustmentAreaColon'), line.targetPartitionName],
      [t('requestQuantityColon'), line.applyQty ?? 0],
    ]}
  />
);

/** An application to move goods. Once it is approved its bar code hands them out. */
export default function TransferDetailView({ transfer }: { transfer: Transfer }) {
  const { moveNo } = transfer;
  const {
    detail: loaded,
    isFailed,
    load,
  } = useDetail(() => {
    // Read when the load runs, not when the page is drawn, so loading again takes the tenant of
    // that moment.
    const { tenantId } = getStore().getState().Common.userInfo;
    return withShop(({ id: whId }) => getDetail({ moveNo, tenantId, whId }));
  }, 'queryFailed');
  // Stays empty until the detail has come; the list's record alone isn't shown as an application.
  const detail = loaded && withDetail(transfer, loaded);
  // `as const` keeps each fact a pair of label and value instead of widening it to a loose array.
  // A detail whose list of goods is null or missing gives no rows.
  const application = detail && {
    number: detail.moveNo,
    state: stateOfTransfer(detail.applyStatus),
    stateName: detail.applyStatusName,
    facts: [
      [t('applicationTime'), detail.createDateStr && timeFormat(detail.createDateStr, 'YYYY.MM.DD HH:mm:ss')],
      [t('applicant'), detail.createByName],
      [t('applicationRemark'), detail.approveRemark],
      // To be read out where it can't be scanned.
      [t('transferCode'), detail.ladingCode],
    ] as const,
    more: <OrderNoBarcodeFloor orderNo={detail.ladingCode} label={t('transferCode')} />,
    rows: (detail.stkMoveDetailDtsDtoRsList ?? []).map(goodsRow),
  };
  return (
    <ApplicationPage
      title={t('transferDetail')}
      application={application}
      isFailed={isFailed}
      onReload={() => void load()}
    />
  );
}
