import { useEffect } from 'react';
import { FootButton } from '#/components/button/FootButton';
import { useDetail } from '#/components/page/useDetail';
import type { KivVexaPayResult } from '#/host/KivVexaPay';
import { t } from '#/i18n/i18n';
import { moneyText } from '#/i18n/moneyText';
import { backToList } from '#/shell/backToList';
import { useClosePage } from '#/shell/closePage';
import { timeFormat } from '#/shell/time';
import { setDepositDetails } from '#/shell/tracks/deposits';
import { useReturn } from '#/shell/useReturn';
import { customerOfDeposit } from '../../documents/customers';
import { DocumentPage } from '../../documents/DocumentPage';
import { isPaid } from '../../payAhead';
import { iconOfDeposit, isToPay } from '../depositLook';
import type { Deposit } from '../depositRecords';
import { getOrderDetails } from '../depositService';
import { goodsRows } from '../goodsRows';
import { payDaily } from '../payDaily';

interface Props {
  /** A number where it was read from a code. */
  depositNum: string | number;
  /** The list's record: state, amount and customer may stand only there. */
  deposit?: Deposit;
  /** "CashierOrderList" or "TrackingListView": where it was opened. */
  from?: string;
}

const CASHIER_LIST = 'CashierOrderList';
const TIME = 'YYYY-MM-DD HH:mm';

/** Money that a customer has left in the store for some goods. */
export default function DepositDetails({ depositNum, deposit, from }: Props) {
  const {
    detail: loaded,
    isFailed,
    load,
  } = useDetail(() => getOrderDetails({ depositNum: String(depositNum) }), 'requestFailed', 2000);
  const detail = loaded && { ...deposit, ...loaded };
  const closePage = useClosePage();
  useEffect(() => setDepositDetails(), []);
  useReturn(() => void load());

  /** Back to the list, with its news. The cashier goes on here with what isn't paid. */
  function leave(result?: KivVexaPayResult): void {
    const isOver = isPaid(result) || from !== CASHIER_LIST;
    if (isOver && backToList(from, 'DepositDepositList', 'RCDJ')) return;
    // Where no list is open, the deposit itself shows that it is paid.
    if (isOver && !isPaid(result)) closePage();
    else void load();
  }
  const document = detail && {
    number: detail.depositNum,
    stateName: detail.statusName,
    icon: iconOfDeposit(detail.statusCode),
    amountName: t('depositAmount'),
    amount: detail.totalAmount,
    customer: customerOfDeposit(detail, detail.depositNum),
    goods: goodsRows(detail.depositProductList),
    facts: [
      [t('depositLeft'), moneyText(detail.availableAmount)],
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
      foot={
        detail && isToPay(detail) && <FootButton title={t('goToPayment')} onPress={() => payDaily(detail, leave)} />
      }
    />
  );
}
