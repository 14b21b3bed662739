/*
 * Shows a code for the customer to scan and polls the order's status until the payment has
 * succeeded or come to nothing. Success leads to the paid page; another final status is told in a
 * toast and leaves the page standing. The back button, or a wait that grew too long, opens a
 * question: `goOn` resumes the polling, with a fresh code if the old one is of no more use, and
 * `leave` asks for the status a last time.
 */
import QrCode from 'lucide-react-native/icons/qr-code';
import { useState } from 'react';
import { KivDialog } from '#/components/dialog/KivDialog';
import { KivLoading } from '#/components/dialog/KivLoading';
import { toast } from '#/components/dialog/KivToast';
import { ErrorState } from '#/components/list/ListEmptyImage';
import { useDetail } from '#/components/page/useDetail';
import { usePayPoll } from '#/features/pay/usePayPoll';
import { t } from '#/i18n/i18n';
import { Actions, notePage } from '#/shell/Actions';
import type { Amount } from '#/shell/utils/amounts';
import { continuePullOrderStatusList, ServiceGoodsOrderStatusEnum } from '../../enums';
import { queryServiceGoodsOrderStatus, queryServiceGoodsPayTypeInfo } from '../serviceGoodsService';
import { showPaid } from './afterPay';
import { PayCode, PayHint } from './PayCode';
import { PayCard, ServicePayPage } from './ServicePayPage';

const { SUCCESSFUL } = ServiceGoodsOrderStatusEnum;

interface Props {
  orderNum: string;
  serviceGoodsAmount?: Amount;
  payCode: string;
}

/** The customer scans a code with the phone and pays. */
export default function QRCodePay({ orderNum, serviceGoodsAmount, payCode }: Props) {
  const [isLeaving, setLeaving] = useState(false);
  /** The payment by the code on show has come to nothing. */
  const [isOver, setOver] = useState(false);
  // While set, `PayCode` gets no content, so the old code can't be scanned while its successor is
  // being fetched.
  const [isRenewing, setRenewing] = useState(false);
  const {
    detail: info,
    isFailed,
    load,
  } = useDetail(() => queryServiceGoodsPayTypeInfo({ orderNum, orderType: '1', payCode }), 'serverError', 5000);
  // Polling depends on this: without a code on show there is no payment to wait for.
  const hasCode = info !== undefined && !isFailed;

  const poll = usePayPoll(async () => {
    const { success, data } = await queryServiceGoodsOrderStatus({ orderNum });
    // A failed request, a missing status and a status on the continue list all return without
    // ending the poll, so one bad answer doesn't end the wait.
    if (!success || data?.payStatus === undefined || continuePullOrderStatusList.includes(data.payStatus)) return;
    const { payStatus, payStatusDes = '' } = data;
    poll.end(() => {
      if (payStatus === SUCCESSFUL) return showPaid();
      setOver(true);
      toast(t('paymentStatus', [payStatusDes]));
    });
  }, hasCode);

  const askToLeave = () => {
    // Stopped while the question is open, so that the page doesn't move on underneath it.
    poll.stop();
    setLeaving(true);
  };
  const goOn = async () => {
    setLeaving(false);
    // A code that still works is kept. A new one is fetched after a refused payment, or when none
    // could be loaded.
    if (isOver || !hasCode) {
      setRenewing(true);
      await load();
      setRenewing(false);
    }
    setOver(false);
    poll.goOn();
  };
  const leave = async () => {
    poll.stop();
    setLeaving(false);
    // Noted before the request, to be compared after it: when the page is no longer on top by
    // then, neither `showPaid` nor `pop` may act on another page.
    const isStillOnTop = notePage();
    // Nobody takes the money again when it came while the question stood here.
    const { data } = await KivLoading.during(() => queryServiceGoodsOrderStatus({ orderNum }));
    if (!isStillOnTop()) return;
    // A failed request has no successful status either and simply goes back.
    if (data?.payStatus === SUCCESSFUL) showPaid();
    else Actions.pop();
  };

  return (
    <ServicePayPage title={t('orderCollection')} amount={serviceGoodsAmount} onBack={askToLeave}>
      <PayCard icon={QrCode} title={t('scanToPay')}>
        {isFailed ? (
          <ErrorState onReload={() => void goOn()} />
        ) : (
          <>
            <PayCode content={isRenewing ? undefined : info?.orCodeUrl} label={t('scanToPay')} />
            <PayHint text={t('customerScanToPayWithWeChatAlipay')} />
          </>
        )}
      </PayCard>
      <KivDialog
        show={isLeaving || poll.isTooLong}
        titleText={t('tips')}
        contentText={t('continueWaitingForCustomerPayment')}
        onConfirm={() => void goOn()}
        onClose={() => void leave()}
      />
    </ServicePayPage>
  );
}
