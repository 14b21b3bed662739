/*
 * Builds the four lines of text that go below a terminal's scan window, with the amounts turned
 * from fen into yuan.
 */
import { t } from '#/i18n/i18n';
import { moneyText } from '#/i18n/moneyText';
import { convertFenToYuan } from '#/shell/utils/amounts';
import type { PayPageInfo } from '../payRecords';

/** What a terminal's scan page says about the payment. */
export function buildPosCashierPayTip(payInfo?: Partial<PayPageInfo> | null): string {
  const { payAmount, actualPayment, activityDiscountAmount, orderNo = '' } = payInfo ?? {};
  // When no text comes out for an amount, its line shows -- instead of staying blank.
  const sum = (amount?: number) => moneyText(convertFenToYuan(amount)) || '--';
  return [
    sum(payAmount),
    `${t('customerPaid')}：${sum(actualPayment)}`,
    `${t('thirdPartyPaymentDiscount')}：${sum(activityDiscountAmount)}`,
    `${t('orderNumberColon')}${orderNo}`,
  ].join('\n');
}
