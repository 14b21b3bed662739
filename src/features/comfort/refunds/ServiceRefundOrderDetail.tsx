/*
 * Loads one refund by its number and shows its state, its service and the account that gets the
 * money. Until there is a detail, the page holds placeholder rows, or an error that offers to load
 * again. After that, the answer is completed from the row that the list handed over, and this
 * merged record decides the title, the account card and the retry button. A retry that is filed
 * loads the detail anew, so the page moves on to the new state by itself.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { ErrorState } from '#/components/list/ListEmptyImage';
import { PlaceholderRows } from '#/components/list/Placeholder';
import { PageContainer } from '#/components/page/PageContainer';
import { PageFoot } from '#/components/page/PageFoot';
import { StateFrame } from '#/components/page/StateFrame';
import { useDetail } from '#/components/page/useDetail';
import { makeStyles } from '#/components/styles';
import { copyToClipboard } from '#/components/text/copyToClipboard';
import { jumpToMiniAppFunc } from '#/features/miniapp/jumpToMiniAppFunc';
import { Card, InfoLine } from '#/features/order/detail/master/parts';
import { type MessageKey, t } from '#/i18n/i18n';
import { moneyText } from '#/i18n/moneyText';
import { ma_from_page_enum, mobile_approval_ma_uuid } from '#/shell/miniApps';
import { useAlone } from '#/shell/useAlone';
import type { RefundRow } from '../contracts/contractRecords';
import { serviceRefundTypeEnum } from '../enums';
import { RefundedService } from './RefundedService';
import { canRetryByTenant, RefundRetryButtonByTenant } from './RefundRetryButtonByTenant';
import { canRetry, isFailedRefund, queryServiceGoodsRefundOrderDetail } from './refundService';
import { retryRefund } from './retryRefund';
import type { ServiceRefundDetail } from './serviceRefundRecords';

/**
 * The refund's `processId` travels under the name `instanceId`, as a parameter of the page that
 * the mini app opens.
 */
const showProcess = (instanceId: string) =>
  jumpToMiniAppFunc(
    {
      fromPage: ma_from_page_enum.OtherPage,
      uuid: mobile_approval_ma_uuid,
      uriParams: { instanceId },
      path: '/processDetails',
    },
    null,
    false,
  );

interface Props {
  refundServiceId: string;
  /** What the list has told of it, for what the answer leaves out. */
  listed?: RefundRow;
}

/** A refund of services: how it stands, and where its money goes. */
export default function ServiceRefundOrderDetail({ refundServiceId, listed }: Props) {
  const s = useStyles();
  const query = () => queryServiceGoodsRefundOrderDetail({ refundServiceId });
  const { detail, isFailed, load } = useDetail(query, 'serverError', 5000);
  const alone = useAlone();
  const [retryLoading, setRetryLoading] = useState(false);
  if (!detail) {
    return (
      <PageContainer title={t('serviceRefundDetail')} style={s.bgColorGray}>
        {isFailed ? <ErrorState onReload={() => void load()} /> : <PlaceholderRows />}
      </PageContainer>
    );
  }
  // `??` falls back only on null and undefined, so whatever else the answer holds wins over the
  // list. If the answer has no amount and the list said '260.00', the page shows 260.00. The
  // status matters beyond its display, as `isFailedRefund` and `canRetry` below judge by the
  // merged one.
  const refund = {
    ...detail,
    refundStatus: detail.refundStatus ?? listed?.refundStatus,
    refundName: detail.refundName ?? listed?.refundName,
    refundAmount: detail.refundAmount ?? listed?.refundAmount,
  };
  const retry = ({ retryTradeCode }: ServiceRefundDetail) =>
    alone(async () => {
      // The button stays disabled until the load after the retry has ended as well. Otherwise it
      // could be pressed while the page still shows the failed state and holds the code already
      // used.
      setRetryLoading(true);
      // `retryRefund` tells the user about success or failure itself, so only its result counts
      // here. When nothing was filed, the detail on the page is kept.
      if (await retryRefund({ refundServiceId, retryTradeCode })) await load();
      setRetryLoading(false);
    });
  // The card number decides whether there is an account to show: without one, the whole account
  // card is left out. `refundPayType` has a default because it serves as a key into the texts for
  // the ways of refund.
  const { refundPayType = '', processInfos, bankCardNo, refundAmount } = refund;
  // Only the first process can be opened. Null, absent or empty `processInfos` all give undefined
  // here, and the line that leads to the process is not drawn.
  const process = processInfos?.[0]?.processId;
  return (
    <StateFrame
      title={t('serviceRefundDetail')}
      state={refund.refundName}
      isCancelled={isFailedRefund(refund)}
      aside={bankCardNo && <AccountCard refund={refund} />}
      foot={
        canRetryByTenant() &&
        canRetry(refund) && (
          <PageFoot isNarrow>
            <RefundRetryButtonByTenant disabled={retryLoading} onPress={() => void retry(refund)} />
          </PageFoot>
        )
      }
    >
      <Card>
        <RefundedService refund={{ ...listed, ...refund }} />
      </Card>
      <Card>
        <InfoLine
          label={t('refundNumber')}
          value={refundServiceId}
          action={t('copy')}
          onPress={() => copyToClipboard(refundServiceId)}
        />
        <InfoLine label={t('orderNumberSimple')} value={refund.orderId} />
        <InfoLine label={t('depositRefundAmount')} value={moneyText(refundAmount)} />
        <InfoLine label={t('refundWay')} value={serviceRefundTypeEnum()[refundPayType]} />
        <InfoLine label={t('refundReason')} value={refund.refundReason} />
        <InfoLine label={t('applicationTime')} value={refund.createTime} />
        {process && <InfoLine label={t('viewProcess')} onPress={() => showProcess(process)} />}
      </Card>
    </StateFrame>
  );
}

/**
 * Each entry is the key of a label, followed by the fields whose values stand beside it, in this
 * order. The first one joins two: 'Zhejiang' and 'Hangzhou' are shown as 'Zhejiang Hangzhou'. Both
 * keys and fields are checked by their types, so a field renamed in the record fails to compile
 * here.
 */
const accountRows: ReadonlyArray<readonly [MessageKey, ...(keyof ServiceRefundDetail)[]]> = [
  ['bankLocation', 'bankProvince', 'bankCity'],
  ['branchName', 'branchName'],
  ['accountName', 'bankAccountName'],
  ['refundBank', 'bankName'],
  ['bankAccountVal', 'bankCardNo'],
  ['unionCode', 'bankBranchCode'],
];

/** The account that receives the money of a transfer. */
function AccountCard({ refund }: { refund: ServiceRefundDetail }) {
  // An absent field counts as empty text, so its row keeps the label and the card has the same
  // rows for each refund.
  const s = useStyles();
  return (
    <Card title={t('refundAccount')}>
      <View style={s.rows}>
        {accountRows.map(([title, ...fields]) => (
          <View key={title} style={s.row}>
            <Text style={s.title}>{t(title)}</Text>
            <Text selectable style={s.value}>
              {fields.map((field) => refund[field] ?? '').join(' ')}
            </Text>
          </View>
        ))}
      </View>
    </Card>
  );
}

/**
 * The label keeps 30% of the width and the value takes the rest, so that values line up at the
 * right and long ones wrap.
 */
const useStyles = makeStyles((c) => ({
  rows: { gap: 12, marginTop: 8 },
  row: { flexDirection: 'row' },
  title: { width: '30%', fontSize: 14, lineHeight: 20, color: c.text2 },
  value: { flex: 1, fontSize: 14, lineHeight: 20, textAlign: 'right', color: c.text },
}));
