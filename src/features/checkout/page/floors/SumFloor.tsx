/*
 * Lists the sums of the order check: goods and freight in every case, promotions and the paid
 * deposit only when there are any.
 */
import { t } from '#/i18n/i18n';
import { moneyText } from '#/i18n/moneyText';
import { FloorRow } from '../FloorRow';
import { useCheckout } from '../useCheckout';

/** What the goods and their way to the customer cost. */
export function SumFloor() {
  const settlement = useCheckout((checkout) => checkout.orderCheck);
  const deposit = settlement?.deliveryDepositTotalPayPrice;
  const promotions = settlement?.totalPromotionPrice;
  // Missing goods or freight sums are written as 0. The other two need an amount above 0, and a
  // missing one fails that test because NaN > 0 is false. The minus sign is added here, so those
  // amounts are expected to be positive.
  return (
    <>
      <FloorRow label={t('goodsAmount')} value={moneyText(settlement?.totalPrice || 0)} />
      {Number(promotions) > 0 && <FloorRow label={t('promotionAmount')} value={`-${moneyText(promotions)}`} />}
      <FloorRow label={t('freight')} value={moneyText(settlement?.totalFreight || 0)} />
      {Number(deposit) > 0 && <FloorRow label={t('depositPaid')} value={`-${moneyText(deposit)}`} />}
    </>
  );
}
