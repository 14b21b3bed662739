import { t } from '#/i18n/i18n';
import { getCurrencySymbolByTenant } from '#/i18n/tenant';
import { convertFenToYuan } from '#/shell/utils/amounts';
import type { PayPageInfo } from '../records';

/** What a terminal's scan page says about the payment. */
export function buildPosCashierPayTip(payInfo?: Partial<PayPageInfo> | null): string {
  const { payAmount, actualPayment, activityDiscountAmount, orderNo = '' } = payInfo ?? {};
  const sum = (amount?: number) => `${getCurrencySymbolByTenant()}${convertFenToYuan(amount)}`;
  return [
    sum(payAmount),
    `${t('customerPaid')}：${sum(actualPayment)}`,
    `${t('thirdPartyPaymentDiscount')}：${sum(activityDiscountAmount)}`,
    `${t('orderNumberColon')}${orderNo}`,
  ].join('\n');
}
