/*
 * Works out which coupons and prepaid deposits a customer can use in a settlement and how much the
 * chosen ones take off. Both exported functions look up what belongs to `userPin`, start from an
 * empty list when the sale type doesn't allow the benefit, and split the rest into available and
 * unavailable. They draw on the `Remainder` that the caller hands in: `take` lowers it, so what
 * was taken earlier limits what comes later. Coupons are first tested one by one, then against
 * each other, and at last taken off in the order in which they were chosen.
 */
import { hasCoupon, hasDailyDeposit } from '#/features/cart/settle/orderTypes';
import type { Coupon, DailyDeposit } from '#/features/checkout/benefitRecords';
import { cents } from '../core/amounts';
import { storeById } from '../session/data/company';
import type { OwnedCoupon } from './data/ownedCoupon';
import { depositsOf, purseOf } from './data/settlePurse';
import { type Basis, type Remainder, thisMonth } from './settleSums';

/**
 * These labels can't stand beside a rebate: `fits` turns them down as soon as `kept.rebates` has
 * an entry.
 */
const isReturning = ({ label }: OwnedCoupon) => label === 'MF_TF' || label === 'MF_DF';

/** What the goods come to that a coupon is for. */
function fittingSum({ ownGoods, ownSum }: Basis, { kinds }: OwnedCoupon): number {
  if (!kinds) return ownSum;
  // `kinds` holds prefixes of `kindId`, so '16' fits '1601' as well as '1602'.
  const fitting = ownGoods.filter(({ goods }) => kinds.some((kind) => goods.kindId.startsWith(kind)));
  return cents(fitting.reduce((sum, { product, num }) => sum + Number(product.showPrice) * num, 0));
}

/**
 * `rate` is the share still to be paid and `worth` the cap. With a rate of 0.9, a worth of 100 and
 * fitting goods for 2000, the 200 worked out is cut to 100; for goods of 600 it is 60. Without a
 * rate `worth` counts as it is.
 */
const worthOf = (basis: Basis, coupon: OwnedCoupon): number =>
  coupon.rate ? Math.min(coupon.worth, cents(fittingSum(basis, coupon) * (1 - coupon.rate))) : coupon.worth;

/** Of the coupons that exclude each other, the one named first counts. */
function compatible(basis: Basis, coupons: readonly OwnedCoupon[], chosen: readonly string[]): OwnedCoupon[] {
  const kept: OwnedCoupon[] = [];
  // Keeps the order of `chosen`, not that of the purse, because the first one wins below. Ids
  // without a matching coupon drop out.
  const wanted = chosen.flatMap((id) => coupons.find((one) => one.id === id) ?? []);
  // One that is granted for coming back goes with one prepaid coupon only.
  const isStrict = wanted.find(({ label }) => label !== 'YUCUN')?.label?.startsWith('MF_');
  for (const coupon of wanted) {
    const isPrepaid = coupon.label === 'YUCUN';
    // Prepaid coupons and the others form two groups that don't block each other. If all quotas
    // are met, YUCUN, YUCUN, MF_TF keeps the first and the third; with a label in third place that
    // doesn't start with MF_, all three stay.
    const others = kept.filter((one) => (one.label === 'YUCUN') === isPrepaid);
    if (fittingSum(basis, coupon) >= coupon.quota && (!others.length || (isPrepaid && !isStrict))) kept.push(coupon);
  }
  return kept;
}

interface CouponResult {
  availableCouponVOs: Coupon[];
  unavailableCouponVOs: Coupon[];
  preStoreCouponSelectedNum: number;
  manFanCouponSelectedNum: number;
}

/** The customer's coupons, with the chosen ones marked and taken off. */
export function couponsFor(basis: Basis, chosen: readonly string[], remainder: Remainder): CouponResult {
  const { kept, saleType } = basis;
  const coupons = hasCoupon.includes(saleType) ? purseOf(kept.userPin) : [];
  const hasRebate = kept.rebates.length > 0;
  const fits = (coupon: OwnedCoupon) =>
    fittingSum(basis, coupon) >= coupon.quota && !(hasRebate && isReturning(coupon)) && worthOf(basis, coupon) > 0;
  const selected = compatible(basis, coupons.filter(fits), chosen);
  // Taking happens once per selected coupon, here, and `answered` just looks the result up. The
  // map is keyed by the coupon objects themselves, so `coupons` must not be fetched or copied anew
  // in between. A coupon that finds nothing left stays selected with 0 in use.
  const used = new Map(selected.map((coupon) => [coupon, remainder.take(worthOf(basis, coupon))]));
  const { begin, end } = thisMonth();
  const answered = (coupon: OwnedCoupon): Coupon => ({
    id: coupon.id,
    selected: used.has(coupon),
    readOnly: false,
    discount: worthOf(basis, coupon),
    currentUseDiscount: used.get(coupon) ?? 0,
    quota: coupon.quota,
    businessLabel: coupon.rate ? '240' : '',
    multiLabel: coupon.label ?? '',
    isShopAvailable: 1,
    depositDiscount: coupon.prepaid ?? 0,
    discountInfos: coupon.rate ? [{ discount: coupon.rate }] : null,
    beginTime: begin,
    endTime: end,
    limitStr: coupon.title,
  });
  return {
    availableCouponVOs: coupons.filter(fits).map(answered),
    unavailableCouponVOs: coupons.filter((coupon) => !fits(coupon)).map(answered),
    preStoreCouponSelectedNum: selected.filter(({ label }) => label === 'YUCUN').length,
    manFanCouponSelectedNum: selected.filter(isReturning).length,
  };
}

interface DepositResult {
  availableDailyDepositVos: DailyDeposit[];
  unavailableDailyDepositVos: DailyDeposit[];
  totalDailyDepositPrice: number;
}

/** What the customer has paid ahead; it serves in the store that took it. */
export function depositsFor({ kept, saleType }: Basis, chosen: readonly string[], remainder: Remainder): DepositResult {
  const deposits = hasDailyDeposit.includes(saleType) ? depositsOf(kept.userPin) : [];
  // Deposits are drawn on in the order of `depositsOf`, not in that of the choice. With 600 left,
  // chosen deposits of 300 and 500 use 300 each.
  const answered = deposits.map(({ depositNum, shopId, amount }) => {
    const isHere = shopId === kept.shopId;
    const selected = isHere && chosen.includes(depositNum);
    const storeName = storeById(shopId)?.name ?? '';
    return {
      depositNum,
      storeName,
      availableAmount: amount,
      currentUseAmount: selected ? remainder.take(amount) : 0,
      selected,
      readOnly: false,
      unavailableReason: isHere ? '' : `仅限在${storeName}使用`,
    };
  });
  // The empty reason is what marks a deposit as available, so any text put there moves it to the
  // other list.
  return {
    availableDailyDepositVos: answered.filter(({ unavailableReason }) => !unavailableReason),
    unavailableDailyDepositVos: answered.filter(({ unavailableReason }) => unavailableReason),
    totalDailyDepositPrice: cents(answered.reduce((sum, { currentUseAmount }) => sum + currentUseAmount, 0)),
  };
}
