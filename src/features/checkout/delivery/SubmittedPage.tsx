import { MASTER_ORDERS } from '#/features/order/list/lists';
import { openOrderList } from '#/features/order/list/orderPages';
import { SubmittedNews } from '#/features/order/submitted/SubmittedNews';
import { t } from '#/i18n/i18n';
import { useBackKey } from '#/shell/useBackKey';
import { endSale, leaveSale } from '../page/afterOrder';

/** The list of orders, with the newest sales. */
export const viewOrder = (): void => openOrderList(MASTER_ORDERS);

/** An order is there that can't be paid for yet; `tip` says why. Nobody goes back to what has made it. */
export function SubmittedPage({ tip }: { tip: string }) {
  useBackKey(leaveSale);
  return <SubmittedNews title={t('orderSubmittedSuccessfully')} tip={tip} onHome={endSale} onView={viewOrder} />;
}
