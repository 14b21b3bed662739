/*
 * Shows the cashier's web page for one payment and closes once the order has an outcome. Messages
 * from the page arrive in `answer`: a cancel leaves at once, while a claim of payment only swaps
 * the page for a waiting view and has the order asked, through `ask`, until it is settled. The
 * payer is told by `useCashierPage` when the route closes, with the code that `endWith` set or,
 * failing that, as cancelled.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { ActivityIndicator, Text, View } from 'react-native';
import { KivDialog } from '#/components/dialog/KivDialog';
import { toast } from '#/components/dialog/KivToast';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles } from '#/components/styles';
import { KivWebView, type KivWebViewHandle } from '#/components/webView/KivWebView';
import type { WebViewMessageEvent } from '#/components/webView/pageMessages';
import { t } from '#/i18n/i18n';
import { handleCatchError } from '#/net/errors';
import { useClosePage } from '#/shell/closePage';
import { dispatch, getStore } from '#/shell/store';
import { parseRecord } from '#/shell/utils/records';
import { outcomeOf } from '../outcomeOf';
import { WaitingPhone } from '../pages/WaitingPhone';
import { usePayPoll } from '../usePayPoll';
import { type CashierMessage, cashierStatusEnum, payInfoForPage } from './messages';
import { useCashierPage } from './useCashierPage';

/** Takes the payment that the model holds, on the company's cashier page. */
export default function PhoneCashier() {
  const s = useStyles();
  const leave = useClosePage();
  // Read once on opening, so a later payment in the model doesn't change what this screen asks
  // about.
  const [payInfo] = useState(() => getStore().getState().Pay.payInfo);
  // While `url` is empty and no dialog shows, the address is still being fetched; if that fails,
  // `url` stays empty and the dialog opens.
  const { url, showReLoginDialog, hideReLoginDialog, endWith } = useCashierPage();
  /** The page says that the money is in. Only the order knows. */
  const [isSaidToBePaid, setSaidToBePaid] = useState(false);
  const page = useRef<KivWebViewHandle>(null);

  const ask = async () => {
    if (!payInfo) return;
    const outcome = await outcomeOf(payInfo);
    // No outcome yet means that the order still waits, so the screen stays and a later poll asks
    // again.
    if (!outcome) return;
    const isPaid = outcome === 'paid';
    poll.end(() => {
      toast(t(isPaid ? 'paySuccess' : 'orderNotPayable'), 3000);
      // Has to come before `leave`: the code is read when the route closes, and without this call
      // a paid order would be reported as cancelled.
      if (isPaid) endWith(0);
      leave();
    });
  };
  // Failures are caught here, so a lost answer settles nothing and the next poll can still
  // succeed.
  const askSafely = () => void ask().catch((error: unknown) => handleCatchError('PayH5', error));
  const poll = usePayPoll(askSafely, isSaidToBePaid);
  // As an effect event it sees the latest render's values without being a dependency, so the
  // effect below runs on the change of the claim, not on each render.
  const askAtOnce = useEffectEvent(askSafely);
  useEffect(() => {
    if (isSaidToBePaid) askAtOnce();
  }, [isSaidToBePaid]);

  const answer = ({ nativeEvent }: WebViewMessageEvent) => {
    const { functionId, params, callbackId } = parseRecord<CashierMessage>(nativeEvent.data) ?? {};
    // The status may come as a number or a string: 0 and "0" both count as completed. A missing
    // one becomes NaN, which matches neither status, so nothing happens.
    const status = Number.parseInt(String(params?.status), 10);
    if (functionId === 'getPayInfo') page.current?.doCallback(callbackId, payInfo && payInfoForPage(payInfo));
    else if (functionId !== 'payResult') console.warn('消息functionId不支持');
    else if (status === cashierStatusEnum.cancel) leave();
    else if (status === cashierStatusEnum.completed) setSaidToBePaid(true);
  };

  return (
    <PageContainer title={t('cashierDesk')} style={s.bgColorWhite}>
      {!url && !showReLoginDialog && (
        <View style={s.middle}>
          <ActivityIndicator aria-label={t('loadingEllipsis')} />
        </View>
      )}
      {url !== '' && !isSaidToBePaid && (
        <KivWebView
          ref={page}
          source={{ uri: url }}
          androidPhysicalBack
          listenKeyboard
          onOtherMessage={answer}
          onClose={leave}
        />
      )}
      {isSaidToBePaid && (
        <View style={s.middle} aria-live="polite">
          <WaitingPhone width={150} height={180} />
          <Text style={[s.fontTitle18, s.fontBold]}>{t('confirmingPayment')}</Text>
          <Text style={s.fontSubtitle14}>{t('confirmingPaymentHint')}</Text>
        </View>
      )}
      <KivDialog
        show={showReLoginDialog}
        titleText={t('tips')}
        contentText={t('signInToTakePayment')}
        confirmText={t('signInAgain')}
        cancelText={t('exitPay')}
        onConfirm={() => {
          // Nothing else clears this flag, so without the call the dialog would stay up for as
          // long as the screen does.
          hideReLoginDialog();
          void dispatch({ type: 'login/logout' });
        }}
        onClose={leave}
      />
      <KivDialog
        show={poll.isTooLong}
        titleText={t('tips')}
        contentText={t('paymentNotArrived')}
        confirmText={t('continueWait')}
        cancelText={t('exitPay')}
        onConfirm={poll.goOn}
        onClose={leave}
      />
    </PageContainer>
  );
}

const useStyles = makeStyles(() => ({
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 8, padding: 24 },
}));
