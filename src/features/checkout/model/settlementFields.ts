/*
 * Works out the part of the checkout state that follows from a settlement, without storing
 * anything itself. `fieldsOf` brings it all together for the caller to put into the store in one
 * go. Two things carry over from the state before: the calendars that were asked for earlier and
 * the installation choices. The rest is derived anew, so whatever the settlement no longer has
 * disappears.
 */
import { isHKTenant } from '#/i18n/tenant';
import type { DeliveryPlan, DeliverySku } from '../deliveryRecords';
import type { InstallChoice, Settlement, SkuFacts } from '../settlementRecords';
import type { MainActivity } from '../thirdPayRecords';
import type { CheckoutState, InvoiceDemands } from './checkoutModel';
import { choicesOf, couponsOf, rebatesOf } from './choices';
import { allDeliveryKinds, type DeliveryKind, deliveryKinds, skusOf } from './deliveryKinds';
import { preferAppliancesCalendarLists } from './merchantDelivery';

type Activities = readonly MainActivity[] | null | undefined;

/**
 * Only a literal `true` counts as chosen, and the first such activity wins.
 */
export const chosenActivity = (activities: Activities): MainActivity | undefined =>
  activities?.find(({ selected }) => selected === true);

export function demandsOf(activities: Activities): InvoiceDemands {
  const { realNameAuth = false, idInTaxNum = false } = chosenActivity(activities) ?? {};
  // The name is locked by `realNameAuth` alone, the tax code only by both flags together. With
  // `realNameAuth` true and `idInTaxNum` false, the name is fixed and the tax code stays open.
  return {
    mainActInfo: { isRealNameAuthentication: realNameAuth, isTaxCodeShowIDCard: idInTaxNum },
    isDisabledTaxCode: realNameAuth && idInTaxNum,
    isDisabledName: realNameAuth,
  };
}

const linesOf = (settlement: Settlement, kinds: readonly DeliveryKind[]): readonly DeliverySku[] =>
  kinds.flatMap((kind) => skusOf(kind, settlement[deliveryKinds[kind].goods]));

/**
 * The string '0' is truthy, so it needs a check of its own beside missing and empty values.
 */
const isMarked = (facts?: SkuFacts) => Boolean(facts?.wlttpzsp) && facts?.wlttpzsp !== '0';

const hasMarkedDelivery = (settlement: Settlement): boolean =>
  linesOf(settlement, ['S', 'L', 'KivL']).some(
    ({ skuId, shipmentSelect }) => shipmentSelect === 1 && isMarked(settlement.skuInfoMap?.[skuId]),
  );

/** Large appliances are installed, unless staff say otherwise. */
function installChoiceOf(settlement: Settlement): InstallChoice | null {
  const wanted = linesOf(settlement, ['L', 'KivL']).filter(
    ({ skuId, skuType }) => skuType === 0 && settlement.skuInfoMap?.[skuId]?.installRequired === 1,
  );
  // Null instead of an empty object matters: `fieldsOf` keeps any map that is there already, so an
  // empty one would stop later settlements from filling it in.
  return wanted.length ? Object.fromEntries(wanted.map(({ skuId }) => [skuId, { installRequired: 1 }])) : null;
}

/** The goods of a settlement of a certain day, with the calendars that were asked for earlier. */
export const planOf = (settlement: Settlement, settledOn: string, earlier: DeliveryPlan): DeliveryPlan =>
  Object.fromEntries(
    allDeliveryKinds.map((kind) => {
      const { goods, calendars } = deliveryKinds[kind];
      const own = settlement[goods];
      // A copy gets the day, so the settlement itself stays as it was answered.
      const dated = own && { ...own, answeredOn: settledOn };
      // Each kind gets an entry. Null clears goods that an earlier settlement had and this one
      // doesn't.
      return [goods, dated ? preferAppliancesCalendarLists(dated, earlier[goods], calendars) : null];
    }),
  );

/** All that follows from a new settlement. */
export const fieldsOf = (settlement: Settlement, state: CheckoutState, settledOn: string): Partial<CheckoutState> => ({
  orderCheck: settlement,
  shopDirectCouponPrice: settlement.shopDirectCouponPrice ?? null,
  coupon: couponsOf(settlement),
  settle: rebatesOf(settlement),
  ...choicesOf(settlement),
  ...demandsOf(settlement.thirdPayInfoVo?.availableMainActivityVoList),
  ...planOf(settlement, settledOn, state),
  wlttFlag: hasMarkedDelivery(settlement),
  skuBasicSpecialMap: state.skuBasicSpecialMap ?? (isHKTenant() ? installChoiceOf(settlement) : null),
  settledOn,
});
