import { KivLoading } from '#/components/dialog/KivLoading';
import { toast } from '#/components/dialog/KivToast';
import { sayFailure } from '#/components/dialog/sayFailure';
import type { PayCallback, PayInfo } from '#/features/pay/payRecords';
import { queryPayAmount } from '#/features/pay/payService';
import { appendResCode, type KivVexaPayResult } from '#/host/KivVexaPay';
import { t } from '#/i18n/i18n';
import { pageWaiter } from '#/shell/pageWaiter';
import type { Effects } from '#/shell/store';

/** A payment whose amounts only the gateway knows. */
type OpenPayInfo = Omit<PayInfo, 'orderAmount' | 'payAmount'> & { orderAmount?: null; payAmount?: null };

interface PayAhead {
  payload: { payInfo: OpenPayInfo };
  /** Runs once on the page that asked for the money, however the payment ends. The code "0" means paid. */
  callback?: PayCallback;
}

export const isPaid = (result?: KivVexaPayResult): boolean => String(result?.code) === '0';

/** Takes money that a customer pays ahead: deposits and prepayments. */
export async function payAhead({ payload: { payInfo }, callback }: PayAhead, { put, isStillOnTop }: Effects) {
  const whenOnTop = pageWaiter();
  const end: PayCallback = (result) => whenOnTop(() => callback?.(result));
  const ask = () => KivLoading.during(() => queryPayAmount(payInfo));
  /** Some cashiers close without a word, and others' may get lost: what isn't open any more is paid. */
  async function settle(result?: KivVexaPayResult): Promise<void> {
    const isSettled = isPaid(result) || (await ask()).data?.payAmount === 0;
    end(isSettled ? appendResCode({ code: 0, msg: '' }) : result);
  }

  const answer = await ask();
  if (!isStillOnTop()) return end();
  const { orderAmount, payAmount } = answer.data ?? {};
  if (!orderAmount || !payAmount) {
    // A colleague may have been faster.
    if (payAmount === 0) toast(t('orderNotPayable'), 2000);
    else sayFailure(answer, 'paymentException', 2000);
    end();
    return;
  }
  const isHandedOn = await put({
    type: 'Pay/toPay',
    payload: { payInfo: { ...payInfo, orderAmount, payAmount } },
    callback: (result) => void settle(result),
  });
  if (isHandedOn === undefined) toast(t('paymentException'), 2000);
  if (!isHandedOn) end();
}
