import { t } from '#/i18n/i18n';
import { useCheckout } from '../useCheckout';
import { FloorRow } from './FloorRow';
import { money } from './money';

/** What the goods and their way to the customer cost. */
export function SumFloor() {
  const settlement = useCheckout((checkout) => checkout.orderCheck);
  const deposit = settlement?.deliveryDepositTotalPayPrice;
  const promotions = settlement?.totalPromotionPrice;
  return (
    <>
      <FloorRow label={t('goodsAmount')} value={money(settlement?.totalPrice)} />
      {Number(promotions) > 0 && <FloorRow label={t('promotionAmount')} value={`-${money(promotions)}`} />}
      <FloorRow label={t('freight')} value={money(settlement?.totalFreight)} />
      {Number(deposit) > 0 && <FloorRow label={t('depositPaid')} value={`-${money(deposit)}`} />}
    </>
  );
}
