/*
 * Tells that the payment succeeded and offers one button, which leads to the deposit list through
 * `toDepositList`.
 */
import { OutcomePage } from '#/components/page/OutcomePage';
import { t } from '#/i18n/i18n';
import { getCurrencyKey } from '#/i18n/tenant';
import { toDepositList } from './toDepositList';

/** A deposit is paid. */
export default function PayResult() {
  return (
    <OutcomePage
      isDone
      text={t('customerPaymentSuccess')}
      buttonText={t(getCurrencyKey('backToRegularDepositList'))}
      onPress={toDepositList}
    />
  );
}
