import { useCheckout } from '#/features/checkout/page/useCheckout';
import { TipStrip } from '#/features/checkout/popups/TipStrip';
import { t } from '#/i18n/i18n';

/** Says when the order costs something else than what was paid ahead. */
export function AmountNotice() {
  const settlement = useCheckout((checkout) => checkout.orderCheck);
  const [total, paid] = [Number(settlement?.totalPayPrice), Number(settlement?.deliveryDepositTotalPayPrice)];
  if (!settlement || total === paid) return null;
  return <TipStrip text={t(total > paid ? 'orderAmountGreaterThanDeposit' : 'depositAmountHigherThanOrder')} />;
}
