import { OutcomePage } from '#/components/common/OutcomePage';
import { t } from '#/i18n/i18n';
import { getCurrencyKey } from '#/i18n/tenant';
import { useBackKey } from '#/shell/useBackKey';
import { toDepositList } from './toDepositList';

/** A deposit is paid. No way leads back to its form, which would take it once more. */
export default function PayResult() {
  useBackKey(() => {
    toDepositList();
    return true;
  });
  return (
    <OutcomePage
      isDone
      text={t('customerPaymentSuccess')}
      buttonText={t(getCurrencyKey('backToRegularDepositList'))}
      onPress={toDepositList}
    />
  );
}
