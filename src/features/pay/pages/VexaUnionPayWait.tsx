/*
 * Asks again and again how the payment stands, until it succeeds, fails or the user gives up.
 * usePayPoll sets off the questions, and the callbacks of each dispatch end it: success runs
 * endPayment with the callback, while failure and leaving only close this page. One dialog asks
 * before leaving, the other comes when the wait has grown too long, and isTooLong keeps them from
 * showing together.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { KivDialog } from '#/components/dialog/KivDialog';
import { toast } from '#/components/dialog/KivToast';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { useClosePage } from '#/shell/closePage';
import { dispatch } from '#/shell/store';
import type { PayPageProps } from '../payRecords';
import { usePayPoll } from '../usePayPoll';
import { endPayment } from './endPayment';
import { PayPage } from './PayPage';
import { OrderNumber, PayAmount, PayShares } from './PaySums';
import { WaitingPhone } from './WaitingPhone';

/** The customer's code has been taken, and the customer confirms the payment on the phone. */
export default function VexaUnionPayWait({ payInfo, callback }: PayPageProps) {
  const s = useStyles();
  const [isLeaving, setLeaving] = useState(false);
  const closePage = useClosePage();

  const succeed = () => {
    toast(t('paySuccess'));
    endPayment(callback);
  };
  // An empty reason counts as none, so the general text is shown instead.
  const fail = (reason?: string) => {
    toast(reason || t('paymentFailed'));
    closePage();
  };
  // The callback names poll itself, which works only as long as the first question is asked after
  // the hook has returned.
  const poll = usePayPoll(() => {
    void dispatch({
      type: 'Pay/vexaCashierQueryPayStatus',
      payload: { orderId: payInfo.orderNo, sceneType: 1 },
      successCallback: () => poll.end(succeed),
      failCallback: (reason) => poll.end(() => fail(reason)),
    });
  });
  // Stopping comes first, so the questions end along with the page.
  const leave = () => {
    poll.stop();
    closePage();
  };

  return (
    <PayPage title={t('vexaUnionPayName')} onBack={() => setLeaving(true)}>
      <View style={s.card}>
        <PayAmount payInfo={payInfo} />
        <OrderNumber orderNo={payInfo.orderNo} />
        <View style={s.shares}>
          <PayShares payInfo={payInfo} />
        </View>
        <WaitingPhone width={150} height={180} />
        <Text style={[s.fontTitle18, s.fontBold]}>{t('scanCodeSuccess')}</Text>
        <Text style={s.fontSubtitle14}>{t('waitingUserPay')}</Text>
      </View>
      <KivDialog
        show={isLeaving && !poll.isTooLong}
        titleText={t('tips')}
        contentText={t('exitPayConfirm')}
        onClose={() => setLeaving(false)}
        onConfirm={leave}
      />
      <KivDialog
        show={poll.isTooLong}
        titleText={t('tips')}
        contentText={t('continueWaitPayResult')}
        confirmText={t('continueWait')}
        cancelText={t('exitPay')}
        onConfirm={() => {
          // Takes back an earlier press on back; otherwise the exit question would come up as soon
          // as isTooLong is false again.
          setLeaving(false);
          poll.goOn();
        }}
        onClose={leave}
      />
    </PayPage>
  );
}

const useStyles = makeStyles((c) => ({
  card: { padding: 24, alignItems: 'center', gap: 8, borderRadius: 8, backgroundColor: c.card },
  shares: { alignSelf: 'stretch', marginTop: 8, paddingHorizontal: 12, borderRadius: 4, backgroundColor: c.page },
}));
