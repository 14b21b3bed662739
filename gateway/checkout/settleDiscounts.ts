/*
 * Works out what a settlement takes off through a partner or store discount and through bundle
 * deals, along with the offers to show. The sale type and the sum of the basis decide what is on
 * offer, and the kept settlement says what was chosen. Both exported functions draw their amount
 * from the remainder they are given and report what take returns, not what they asked for. Offers
 * that are merely listed draw nothing.
 */
import { deliveryDepositTypes, hasCoupon, hasShopExclusiveDiscount } from '#/features/cart/settle/orderTypes';
import type { BundleActivity, BundleDeals, BundleTier, DiscountActivity } from '#/features/checkout/benefitRecords';
import type { Settlement } from '#/features/checkout/settlementRecords';
import { cents } from '../core/amounts';
import { isWalkIn } from '../customer/data/customers';
import { type BundleOffer, bundleOffers, DISCOUNT, type DiscountOffer, discountOffers } from './data/settleOffers';
import { type Basis, type Remainder, thisMonth } from './settleSums';

/**
 * Rounded down to whole units: a share of 0.05 of 1999 is 99.95 and gives 99. An offer without a
 * share gives 0.
 */
const highestOf = ({ ownSum }: Basis, { share = 0 }: DiscountOffer): number => Math.floor(ownSum * share);

/** Partners grant theirs on each sale of today, the store its own on some. */
const offersFor = ({ saleType }: Basis): DiscountOffer[] =>
  discountOffers.filter(({ discountTypeCode }) =>
    discountTypeCode === DISCOUNT.ofPartner
      ? !deliveryDepositTypes.includes(saleType)
      : hasShopExclusiveDiscount.includes(saleType),
  );

/** The discount that counts, with its amount. */
function discountChosen(basis: Basis): { offer: DiscountOffer; amount: number } | undefined {
  const { discount, dropPrice } = basis.kept;
  // A dropped price rules out any discount, even one that is still kept as chosen.
  const offer = dropPrice ? undefined : offersFor(basis).find(({ activityId }) => activityId === discount?.activityId);
  // The choice is ignored, not deleted, while the sum is below the bound; it counts again once the
  // sum reaches it.
  if (!offer || basis.ownSum < offer.from) return undefined;
  // A fixed amount of the offer goes before the one entered. Otherwise the entry is capped: 150
  // asked for with a limit of 99 gives 99.
  return { offer, amount: offer.amount ?? Math.min(discount?.amount ?? 0, highestOf(basis, offer)) };
}

type Discounts = Pick<
  Settlement,
  'variousMatesDiscountVo' | 'totalVariousMatesDiscount' | 'totalStoreExclusiveDiscount'
>;

export function discountsFor(basis: Basis, remainder: Remainder): Discounts {
  const offers = basis.ownSum > 0 ? offersFor(basis) : [];
  const chosen = discountChosen(basis);
  // Taken once and reused below, because another call of take would draw on the remainder again.
  const taken = chosen ? remainder.take(chosen.amount) : 0;
  const isOfStore = chosen?.offer.discountTypeCode === DISCOUNT.ofStore;
  const { begin, end } = thisMonth();
  const actInfoList = offers.map((offer): DiscountActivity => {
    const { activityId, discountTypeCode, name, from } = offer;
    // Compares objects, which works because both lists are filtered from the same discountOffers;
    // copying the offers in offersFor would leave none selected.
    const selected = offer === chosen?.offer;
    return {
      activityId,
      discountTypeCode,
      ...(discountTypeCode === DISCOUNT.ofPartner
        ? { activityEnterpriseName: name }
        : { activityName: name, discount: selected ? taken : '', maxAvailableAmount: highestOf(basis, offer) }),
      displayBeginTime: begin,
      displayEndTime: end,
      selected,
      unAvailableReason: basis.ownSum < from ? `商品满 ${from} 元可用` : '',
    };
  });
  // The amount goes into one of the two totals and leaves the other at 0, so adding them up
  // doesn't count it twice.
  return {
    variousMatesDiscountVo: offers.length
      ? { actInfoList, unavailableReason: basis.kept.dropPrice ? '与门店立减不可同享' : '' }
      : null,
    totalVariousMatesDiscount: isOfStore ? 0 : taken,
    totalStoreExclusiveDiscount: isOfStore ? taken : 0,
  };
}

/** What a tier grants for a sum. */
function worthOf({ taoGouDiscountType }: BundleOffer, tier: BundleOffer['tiers'][number], sum: number): number {
  // The defaults make an incomplete tier harmless: without a discount or proportion it grants 0,
  // and without a limit it isn't capped.
  const { threshold, discount = 0, proportion = 1, limitDiscount = Infinity } = tier;
  if (taoGouDiscountType === 1) return discount;
  // Type 2 takes off a proportion: 1000 at 0.9 gives about 100. The remaining types grant the
  // discount once per full threshold: 2500 with a threshold of 1000 and a discount of 80 gives
  // 160.
  const worth = taoGouDiscountType === 2 ? sum * (1 - proportion) : Math.floor(sum / threshold) * discount;
  return Math.min(limitDiscount, cents(worth));
}

/**
 * Counts from 1, so the first tier of an activity A5 is A51.
 */
const tierIdOf = ({ activityId }: BundleOffer, at: number) => `${activityId}${at + 1}`;

export function bundlesFor(
  basis: Basis,
  remainder: Remainder,
): { taoGouDiscountVo: BundleDeals | null; reduction: number } {
  const { kept, saleType, ownSum } = basis;
  // Returns before anything is taken from the remainder.
  if (!hasCoupon.includes(saleType) || isWalkIn(kept.userPin) || ownSum <= 0)
    return { taoGouDiscountVo: null, reduction: 0 };
  const { begin, end } = thisMonth();
  let reduction = 0;
  const activities = bundleOffers.map((offer): BundleActivity => {
    // Tier ids come from the position in this filtered list. They stay the same for a changing sum
    // only if the tiers are listed by rising threshold.
    const reached = offer.tiers.filter(({ threshold }) => ownSum >= threshold);
    const tierList = reached.map((tier, at): BundleTier => {
      const id = tierIdOf(offer, at);
      const selected = kept.bundle?.activityId === offer.activityId && kept.bundle.tierId === id;
      // Only the tier that was chosen draws on the remainder. Its worth is reckoned from the full
      // own sum, whatever has been taken before.
      if (selected) reduction = remainder.take(worthOf(offer, tier, ownSum));
      return { id, ...tier, selected };
    });
    const { activityId, activityName, taoGouDiscountType, tiers } = offer;
    return {
      activityId,
      activityName,
      taoGouDiscountType,
      discountTypeCode: DISCOUNT.bundle,
      displayBeginTime: begin,
      displayEndTime: end,
      tierList,
      selected: tierList.some(({ selected }) => selected),
      unAvailableReason: reached.length ? '' : `商品满 ${tiers[0]?.threshold} 元可用`,
    };
  });
  // The reason decides the list: an activity without a reached tier has one, and can't be selected
  // as its tier list is empty.
  return {
    taoGouDiscountVo: {
      actInfoList: activities.filter(({ unAvailableReason }) => !unAvailableReason),
      unActInfoList: activities.filter(({ unAvailableReason }) => unAvailableReason),
    },
    reduction,
  };
}
