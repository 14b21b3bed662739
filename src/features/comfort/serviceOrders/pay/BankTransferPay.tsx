/*
 * Shows the account to which the customer transfers the money and copies it as text. On a first
 * visit the button also confirms the transfer; when the customer had chosen it before, it just
 * copies. `ServiceGoodsPay` decides which of the two it is by passing `isBankTransferView` for a
 * payment that is being processed.
 */
import Landmark from 'lucide-react-native/icons/landmark';
import { KivButton } from '#/components/button/KivButton';
import { sayFailure } from '#/components/dialog/sayFailure';
import { ErrorState } from '#/components/list/ListEmptyImage';
import { PlaceholderRows } from '#/components/list/Placeholder';
import { useDetail } from '#/components/page/useDetail';
import { makeStyles } from '#/components/styles';
import { copyToClipboard } from '#/components/text/copyToClipboard';
import { Facts } from '#/components/text/Facts';
import { type MessageKey, t } from '#/i18n/i18n';
import type { Amount } from '#/shell/utils/amounts';
import { queryServiceGoodsOrderStatus, queryServiceGoodsPayTypeInfo } from '../serviceGoodsService';
import type { ServicePayInfo } from '../serviceOrderRecords';
import { confirmTransfer } from './confirmTransfer';
import { PayCard, ServicePayPage } from './ServicePayPage';

interface Props {
  orderNum: string;
  payCode: string;
  serviceGoodsAmount?: Amount;
  /** The customer has chosen the transfer before. */
  isBankTransferView?: boolean;
}

/**
 * The shown facts and the copied text are both built from these rows, so a row added here appears
 * in both, in this order.
 */
const rows: ReadonlyArray<readonly [MessageKey, keyof ServicePayInfo]> = [
  ['payee', 'serviceSupplierName'],
  ['bankOfDeposit', 'bankName'],
  ['bankAccountVal', 'bankAccount'],
  ['remittanceCode', 'remittanceIdentificaCode'],
];

/** Where the customer transfers the money to, for them to take along. */
export default function BankTransferPay({ orderNum, payCode, serviceGoodsAmount, isBankTransferView }: Props) {
  const s = useStyles();
  // A transfer chosen earlier is read back from the order's status; otherwise the details of this
  // pay way are asked for. Both take the same parameters and are read as the same record.
  const query = isBankTransferView ? queryServiceGoodsOrderStatus : queryServiceGoodsPayTypeInfo;
  const {
    detail: info,
    isFailed,
    load,
  } = useDetail<ServicePayInfo>(() => query({ orderNum, orderType: '1', payCode }), 'serverError', 5000);

  // `tradeNum` is split off because the confirmation needs it and the text doesn't. Each row
  // becomes one line, title and value with a colon between; a missing value leaves the title and
  // the colon.
  async function copy({ tradeNum, ...account }: ServicePayInfo): Promise<void> {
    copyToClipboard(
      rows.map(([title, field]) => `${t(title)}:${account[field as keyof typeof account] ?? ''}`).join('\n'),
    );
    // Copying comes first, so the customer gets the account even if the confirmation below fails.
    // A transfer chosen before isn't confirmed a second time.
    if (isBankTransferView) return;
    const answer = await confirmTransfer({ orderNum, tradeNum });
    if (!answer.success) sayFailure(answer, 'serverError', 5000);
  }

  return (
    <ServicePayPage title={t('corporateTransfer')} amount={serviceGoodsAmount}>
      <PayCard icon={Landmark} title={t('corporateTransfer')}>
        {info && <Facts areSpread facts={rows.map(([title, field]) => [t(title), String(info[field] ?? '')])} />}
        {!info && (isFailed ? <ErrorState onReload={() => void load()} /> : <PlaceholderRows />)}
      </PayCard>
      {info && (
        <KivButton
          title={t(isBankTransferView ? 'copyPaymentMessage' : 'confirmTransferAndCopyMessage')}
          contentContainerStyle={s.button}
          textStyle={s.fontRed16}
          onPress={() => void copy(info)}
        />
      )}
    </ServicePayPage>
  );
}

const useStyles = makeStyles((c) => ({
  button: { height: 48, borderWidth: 1, borderColor: c.action, borderRadius: 4, backgroundColor: c.card },
}));
