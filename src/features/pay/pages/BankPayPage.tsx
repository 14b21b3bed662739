import { type ReactNode, useState } from 'react';
import { Text, View } from 'react-native';
import { KivDialog } from '#/components/dialog/KivDialog';
import { sayFailure } from '#/components/dialog/sayFailure';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { handleCatchError } from '#/net/errors';
import type { PayPageProps } from '../payRecords';
import { isUnpaid, queryPayStatus } from '../payService';
import { usePayPoll } from '../usePayPoll';
import { endPayment } from './endPayment';
import { PayPage } from './PayPage';
import { OrderNumber, PayAmount, PayShares } from './PaySums';

interface Props extends PayPageProps {
  title: string;
  /** The customer can pay, so that it is worth asking whether they have. */
  isReady: boolean;
  /** What the customer needs for it. */
  children: ReactNode;
}

/** Waits until the order is paid through the bank, or gone. */
export function BankPayPage({ payInfo, callback, title, isReady, children }: Props) {
  const s = useStyles();
  const [isIdle, setIdle] = useState(false);
  const end = () => endPayment(callback);

  const ask = async () => {
    const { success, data, resCodeToMessage } = await queryPayStatus({ orderId: payInfo.orderNo });
    if (success && !isUnpaid(data?.orderState)) poll.end(end);
    // Once the wait is over, this would be said of whatever came after it.
    else if (!success && poll.isWaiting()) sayFailure({ resCodeToMessage }, 'paymentException', 3000);
  };
  const poll = usePayPoll(() => {
    ask().catch((error: unknown) => handleCatchError('查询订单状态失败:', error));
  }, isReady);

  return (
    <PayPage title={title} onBack={end}>
      <View style={s.order}>
        <OrderNumber orderNo={payInfo.orderNo} />
      </View>
      <View style={s.card}>
        <PayAmount payInfo={payInfo} sign="¥" />
        <View style={s.shares}>
          <PayShares payInfo={payInfo} sign="¥" />
        </View>
        {children}
      </View>
      <KivDialog
        show={poll.isTooLong && !isIdle}
        titleText={t('tips')}
        titleTextStyle={s.fontBold}
        contentText={t('continueWaitingForCustomerPayment')}
        onClose={() => setIdle(true)}
        onConfirm={poll.goOn}
      />
    </PayPage>
  );
}

/** What the customer is to do, below its picture. */
export function BankPayTip({ children }: { children: string }) {
  const s = useStyles();
  return <Text style={s.tip}>{children}</Text>;
}

const useStyles = makeStyles((c) => ({
  order: { padding: 12, borderRadius: 8, backgroundColor: c.card },
  card: {
    paddingVertical: 24,
    paddingHorizontal: 12,
    alignItems: 'center',
    gap: 12,
    borderRadius: 8,
    backgroundColor: c.card,
  },
  shares: { width: 224 },
  tip: { fontSize: 14, lineHeight: 20, textAlign: 'center', color: c.text2 },
}));
