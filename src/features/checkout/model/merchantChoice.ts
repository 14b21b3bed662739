/*
 * Builds the merchants of a settlement anew so that one store has the days chosen for it, with
 * calendars and descriptions that its answer lacks filled in from the previous settlement, while
 * the other merchants pass through as they are.
 */
import { getPopAppliancesByStoreId } from '#/features/cart/merchant/settleGroups';
import type { ChosenDelivery, MerchantDelivery } from '../deliveryRecords';
import type { Settlement } from '../settlementRecords';
import { type DeliveryKind, deliveryKinds } from './deliveryKinds';
import { preferAppliancesCalendarLists, stampStoreIdOnCalendarsForDisplay } from './merchantDelivery';

type Merchants = Settlement['popAppliancesMap'];

/** The merchants of a new settlement, one of them with the days that were chosen just now. */
export function withMerchantChoice(
  store: string,
  chosen: readonly ChosenDelivery[] | null | undefined,
  answered: Merchants,
  previous: Merchants,
): Merchants {
  const merchants = answered && Object.keys(answered).length ? answered : previous;
  const earlier = getPopAppliancesByStoreId(previous, store) as MerchantDelivery | undefined;
  const merchant = (getPopAppliancesByStoreId(merchants, store) as MerchantDelivery | undefined) ?? earlier;
  if (!merchants || !merchant) return merchants;
  // Entries may be filed under something other than the store's id, so the key is found by object
  // identity. A merchant that only `previous` knows matches no entry of the answer and goes in
  // under `store`.
  const key = Object.keys(merchants).find((one) => merchants[one] === merchant) ?? store;
  // The first list with days in it wins, so an empty choice falls back to the answer's days and
  // then to the earlier ones instead of clearing them.
  const days = [chosen, merchant.selectedSettleCalendarVOs, earlier?.selectedSettleCalendarVOs];
  const goodsOf = (kind: DeliveryKind & ('S' | 'L' | 'KivL')) => {
    const { goods, calendars } = deliveryKinds[kind];
    return preferAppliancesCalendarLists(merchant[goods] ?? earlier?.[goods], earlier?.[goods], calendars);
  };
  return {
    ...merchants,
    [key]: {
      ...merchant,
      storeId: store,
      selectedSettleCalendarVOs: stampStoreIdOnCalendarsForDisplay(
        days.find((list) => list?.length),
        store,
      ),
      smallMediumVO: goodsOf('S'),
      largeAppliancesVO: goodsOf('L'),
      kivLargeAppliancesVO: goodsOf('KivL'),
      smallMediumCalendarDesc: merchant.smallMediumCalendarDesc ?? earlier?.smallMediumCalendarDesc,
      largeAppliancesCalendarDesc: merchant.largeAppliancesCalendarDesc ?? earlier?.largeAppliancesCalendarDesc,
      kivLargeAppliancesCalendarDesc:
        merchant.kivLargeAppliancesCalendarDesc ?? earlier?.kivLargeAppliancesCalendarDesc,
    },
  };
}
