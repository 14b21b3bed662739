import { useEffect } from 'react';
import { FootButton } from '#/components/common/FootButton';
import { useDetail } from '#/components/common/useDetail';
import { t } from '#/i18n/i18n';
import { backToList } from '#/shell/backToList';
import { timeFormat } from '#/shell/time';
import { setDepositDetails } from '#/shell/tracks/deposits';
import { useReturn } from '#/shell/useReturn';
import { numberFixTwo } from '#/shell/utils/amounts';
import { DocumentPage } from '../../documents/DocumentPage';
import { isPaid } from '../../payAhead';
import { iconOfDeposit, isToPay } from '../depositLook';
import { getOrderDetails } from '../depositService';
import { goodsRows } from '../goodsRows';
import { payDaily } from '../payDaily';

interface Props {
  /** A number where it was read from a code. */
  depositNum: string | number;
  /** "CashierOrderList" or "TrackingListView": where it was opened. */
  from?: string;
}

const TIME = 'YYYY-MM-DD HH:mm';

/** Money that a customer has left in the store for some goods. */
export default function DepositDetails({ depositNum, from }: Props) {
  const { detail, isFailed, load } = useDetail(
    () => getOrderDetails({ depositNum: String(depositNum) }),
    'requestFailed',
    2000,
  );
  useEffect(() => setDepositDetails(), []);
  useReturn(() => void load());

  function pay(): void {
    if (!detail) return;
    payDaily(detail, (result) => {
      // A list that isn't open can't show that it is paid: the deposit itself does then.
      if (!isPaid(result) || !backToList(from, 'DepositDepositList', 'RCDJ')) void load();
    });
  }
  const document = detail && {
    number: detail.depositNum,
    stateName: detail.statusName,
    icon: iconOfDeposit(detail.statusCode),
    amountName: t('depositAmount'),
    amount: detail.totalAmount,
    customer: detail,
    goods: goodsRows(detail.depositProductList),
    facts: [
      [t('depositLeft'), numberFixTwo(detail.availableAmount)],
      [t('depositTakenAt'), detail.createTime && timeFormat(detail.createTime, TIME)],
      [t('paymentTime'), detail.payTime && timeFormat(detail.payTime, TIME)],
      [t('shoppingGuide'), detail.salesmanName],
      [t('remark'), detail.remark],
    ] as const,
  };
  return (
    <DocumentPage
      title={t('dailyDeposit')}
      document={document}
      isFailed={isFailed}
      onReload={() => void load()}
      foot={detail && isToPay(detail) && <FootButton title={t('goToPayment')} onPress={pay} />}
    />
  );
}
