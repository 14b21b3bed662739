/*
 * Draws the rows for what lowers the price: coupons, bundles, the store's price drop, exclusive or
 * partner discounts, and third-party payment. Each row reads the order check and the order type
 * for itself, then leaves itself out, explains in a note why it cannot be used, or opens its popup
 * through withAddress. Discounts that exclude each other are kept apart by those notes, which come
 * without a press handler. The tenant switch exported here also governs the activity rows.
 */
import {
  deliveryDepositTypes,
  hasCoupon,
  hasDropPrice,
  hasShopExclusiveDiscount,
} from '#/features/cart/settle/orderTypes';
import {
  ActDiscountTypeEnum,
  getShopExclusiveFloorLabelKeyByTenant,
  isOnlyExclusiveDiscountTabByTenant,
  shouldShowShopExclusiveFloor,
} from '#/features/order/detail/floors/exclusiveDiscount';
import { t } from '#/i18n/i18n';
import { configFunction, type TenantTable } from '#/i18n/tenant';
import { numberFixTwo } from '#/shell/utils/amounts';
import { bundleText } from '../../popups/benefits/bundleDeals';
import { usedOf } from '../../popups/benefits/couponSums';
import type { Settlement } from '../../settlementRecords';
import type { PopupKey } from '../benefits/useBenefits';
import { useCheckoutPage } from '../CheckoutContext';
import { FloorRow, useWithAddress } from '../FloorRow';
import { useCheckout } from '../useCheckout';

/** The industrial tenant sells without them. */
const withOffers: TenantTable<boolean> = { T1: false, default: true };
/**
 * A function and not a constant, so the tenant is looked up at each call and not once while the
 * module loads.
 */
export const hasOffersByTenant = (): boolean => configFunction(withOffers);

interface Props {
  openPopup: (key: PopupKey) => void;
}

/** What can be taken off the sum. */
export function DiscountFloors(props: Props) {
  const withAddress = useWithAddress();
  const { settleType } = useCheckoutPage();
  const settlement = useCheckout((checkout) => checkout.orderCheck);
  // Until there is an order check these are undefined: the coupon row then counts an empty list,
  // and the bundle row stays away.
  const { taoGouDiscountVo, availableCouponVOs } = settlement ?? {};
  // Bundles that cannot be used count too, so the customer can still open the popup and see them.
  const hasBundles = Boolean(taoGouDiscountVo?.actInfoList?.length || taoGouDiscountVo?.unActInfoList?.length);
  // The props that the coupon and bundle rows share. They are spread into the row, so only the
  // popup key differs.
  const choice = (key: PopupKey) => ({
    hint: t('pleaseSelect'),
    onPress: () => withAddress(() => props.openPopup(key)),
  });
  return (
    <>
      {hasCoupon.includes(settleType) && (
        <FloorRow label={t('coupon')} saving={usedOf(availableCouponVOs ?? [])} {...choice('coupon')} />
      )}
      {hasBundles && (
        <FloorRow label={t('bundleDiscount')} value={bundleText(taoGouDiscountVo)} {...choice('bundleDeal')} />
      )}
      <DropPriceFloor {...props} />
      <ExclusiveFloor {...props} />
      <ThirdPayFloor {...props} />
    </>
  );
}

/**
 * The amount comes from shopDirectCouponPrice in the checkout, not from the order check. Tenant
 * and order type decide first whether there is a row, and then the first conflict found supplies
 * the note.
 */
function DropPriceFloor({ openPopup }: Props) {
  const withAddress = useWithAddress();
  const { settleType } = useCheckoutPage();
  const settlement = useCheckout((checkout) => checkout.orderCheck);
  const dropPrice = useCheckout((checkout) => checkout.shopDirectCouponPrice);
  if (!hasOffersByTenant() || !hasDropPrice.includes(settleType)) return null;
  const { vsSuitPromotion, reCouponActivitySelected, danFanReCouponActivitySelected } = settlement ?? {};
  const label = t('storeDiscount');
  if (vsSuitPromotion) return <FloorRow label={label} note={t('storeDisIncomWithSetProd')} />;
  // Either kind of return coupon rules out the store discount. The row stays, to say why, but
  // cannot be pressed.
  if (reCouponActivitySelected || danFanReCouponActivitySelected)
    return <FloorRow label={label} note={t('storeDisWithReturnCoupon')} />;
  return (
    <FloorRow
      label={label}
      saving={dropPrice}
      hint={t('pleaseSelect')}
      onPress={() => withAddress(() => openPopup('dropPrice'))}
    />
  );
}

/** What the chosen discount of the store or of a partner takes off. */
function totalDiscountOf(settlement: Settlement): Settlement['totalStoreExclusiveDiscount'] {
  // Takes the first selected entry; with none, chosen is undefined.
  const chosen = settlement.variousMatesDiscountVo?.actInfoList?.find(({ selected }) => selected);
  // Where the tenant has only the exclusive tab, the type of the chosen entry does not matter.
  // Elsewhere it must be shopExclusive; with nothing chosen the total for the partners' discounts
  // is returned.
  const isExclusive =
    isOnlyExclusiveDiscountTabByTenant() || chosen?.discountTypeCode === ActDiscountTypeEnum.shopExclusive;
  return isExclusive ? settlement.totalStoreExclusiveDiscount : settlement.totalVariousMatesDiscount;
}

function ExclusiveFloor({ openPopup }: Props) {
  const withAddress = useWithAddress();
  const { settleType } = useCheckoutPage();
  const settlement = useCheckout((checkout) => checkout.orderCheck);
  // The settlement test has to come first, since the second test already reads from it.
  if (!settlement || !shouldShowShopExclusiveFloor(settlement.variousMatesDiscountVo)) return null;
  const label = t(getShopExclusiveFloorLabelKeyByTenant());
  const unavailableReason = settlement.variousMatesDiscountVo?.unavailableReason;
  if (unavailableReason) return <FloorRow label={label} note={unavailableReason} />;
  // The popup follows the order type, while the amount in totalDiscountOf follows the chosen
  // discount. The two are decided separately, so a change to one does not carry over to the other.
  const popup = hasShopExclusiveDiscount.includes(settleType) ? 'shopExclusive' : 'variousMatesDiscount';
  return (
    <FloorRow
      label={label}
      saving={totalDiscountOf(settlement)}
      hint={t('pleaseSelect')}
      onPress={() => withAddress(() => openPopup(popup))}
    />
  );
}

/**
 * The checks run from the broadest obstacle to the narrowest: tenant or order type, corporate
 * transfer, no payment data, then the reason in that data. The first that applies decides what is
 * shown.
 */
function ThirdPayFloor({ openPopup }: Props) {
  const withAddress = useWithAddress();
  const { choices, settleType } = useCheckoutPage();
  const { thirdPayInfoVo, thirdPayDiscount } = useCheckout((checkout) => checkout.orderCheck) ?? {};
  if (!hasOffersByTenant() || deliveryDepositTypes.includes(settleType)) return null;
  const label = t('thirdPay');
  // The other half of this rule is in CorporateTransferFloor, which refuses to switch on while a
  // third-party payment stands in the way. Change both together.
  if (choices.isCorporateTransfer)
    return <FloorRow label={label} note={t('corporateTransferMutualExclusionWithThirdPay')} />;
  if (!thirdPayInfoVo) return <FloorRow label={label} note={t('noThirdPartyPaymentActivities')} />;
  const { unAvailableReason, availableActivityVoList, availableMainActivityVoList } = thirdPayInfoVo;
  if (unAvailableReason) return <FloorRow label={label} note={unAvailableReason} />;
  // The test for empty text cannot be dropped: Number(null) and Number('') are both 0 and would
  // pass the second test, giving an estimate where there is no amount.
  const isEstimated = numberFixTwo(thirdPayDiscount) !== '' && Number(thirdPayDiscount) >= 0;
  const hasActivities = Boolean(availableActivityVoList?.length || availableMainActivityVoList?.length);
  // A length, used only for its truth. One entry in either main list, available or not, is enough
  // to choose the thirdPayNew popup.
  const isNewForm = availableMainActivityVoList?.length || thirdPayInfoVo.unAvailableMainActivityVoList?.length;
  // An estimate is shown as the value. Without one, activities on offer leave just the hint, and
  // having neither adds the note.
  return (
    <FloorRow
      label={label}
      value={isEstimated ? t('estimatedDiscountDuringPayment') + thirdPayDiscount + t('yuan') : undefined}
      hint={t('pleaseSelect')}
      note={isEstimated || hasActivities ? undefined : t('noAvaThirdPartyPayAct')}
      onPress={() => withAddress(() => openPopup(isNewForm ? 'thirdPayNew' : 'thirdPay'))}
    />
  );
}
