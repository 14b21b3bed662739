import { viewOrder } from '#/features/checkout/delivery/SubmittedPage';
import { endSale, leaveSale } from '#/features/checkout/page/afterOrder';
import { SubmittedNews } from '#/features/order/submitted/SubmittedNews';
import { t } from '#/i18n/i18n';
import { useBackKey } from '#/shell/useBackKey';
import { showDeposits } from './afterDeposit';

/** A deposit waits for its approval, or is becoming a sale (`orderState` 4). Nobody goes back to what has made it. */
export default function OrderResultView({ orderState }: { orderState?: number }) {
  useBackKey(leaveSale);
  return orderState ? (
    <SubmittedNews
      title={t('depositConversionSuccess')}
      tip={t('submitOrderAfterSystemProcessing')}
      onHome={endSale}
      onView={viewOrder}
    />
  ) : (
    <SubmittedNews
      title={t('depositSubmitted')}
      tip={t('contactRelevantPersonnelForApproval')}
      onHome={endSale}
      onView={showDeposits}
    />
  );
}
