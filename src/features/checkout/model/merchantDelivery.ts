/*
 * Turns delivery answers into the calendars and chosen days that a checkout keeps, and turns what
 * it keeps back into requests. Normalizing makes a chosen time mark its day as well, and the
 * normalized calendars then take their place among a merchant's goods. Chosen days carry a store
 * id while they are held for display and lose it on the way into a save. The functions share no
 * state and build new objects instead of changing their arguments, though some hand back an
 * argument itself when there is nothing to do.
 */
import { type Id, normalizeSkuId, present } from '#/features/cart/merchant/ids';
import { filterPopSelectedCalendars, getPopAppliancesByStoreId } from '#/features/cart/merchant/settleGroups';
import { collectAppliancesSkuList } from '#/features/cart/merchant/settleLines';
import { isRecord } from '#/shell/utils/records';
import type {
  CalendarDetail,
  ChosenDelivery,
  DeliveryAnswer,
  DeliveryCalendar,
  DeliveryDay,
  DeliveryGoods,
  DeliverySku,
  DeliverySlot,
  MerchantDelivery,
  SkuShipment,
} from '../deliveryRecords';
import type { Settlement } from '../settlementRecords';
import { type DeliveryKind, daysOf, deliveryKinds } from './deliveryKinds';

type Maybe<T> = T | null | undefined;

/** Answers may have gaps in their lists. */
const withoutGaps = <T>(list: Maybe<readonly T[]>): T[] => (list ?? []).filter(Boolean);

/** Days and shipments as requests have them: the store stands beside them. */
export const removeStoreIdFromDeliveryItems = <T extends object>(
  items: Maybe<readonly T[]>,
): Array<Omit<T, 'storeId'>> =>
  withoutGaps(items).map((item) => {
    const { storeId: _, ...rest } = item as T & { storeId?: Id };
    return rest;
  });

export function stampStoreIdOnCalendarsForDisplay(
  days: Maybe<readonly ChosenDelivery[]>,
  storeId: Id,
): ChosenDelivery[] {
  const store = normalizeSkuId(storeId);
  // Without a usable store id the days are still copied, and a `storeId` they already had stays.
  return withoutGaps(days).map((day) => (store ? { ...day, storeId: store } : { ...day }));
}

type CalendarField = (typeof deliveryKinds)[DeliveryKind]['calendars'];

/** The goods of `primary`, with the calendars of `fallback` where it has none. */
export function preferAppliancesCalendarLists(
  primary: Maybe<DeliveryGoods>,
  fallback: Maybe<DeliveryGoods>,
  field: CalendarField,
): Maybe<DeliveryGoods> {
  if (!primary || !fallback) return primary ?? fallback;
  // Only the length of the list counts: a calendar without days still keeps the fallback out.
  if (primary[field]?.length || !fallback[field]?.length) return primary;
  // The day of the answer has to travel with its calendars, since installation days are counted
  // from it: an offset of 3 in an answer of 2026-03-07 means 2026-03-10.
  return { ...primary, [field]: fallback[field], answeredOn: fallback.answeredOn };
}

const chosenSlot = ({ timeList }: DeliveryDay): DeliverySlot | undefined => timeList?.find(({ selected }) => selected);

/** A day is chosen when one of its times is. */
const normalizeDays = (days: readonly DeliveryDay[]): readonly DeliveryDay[] =>
  withoutGaps(days).map((day) => (!day.selected && chosenSlot(day) ? { ...day, selected: true } : day));

export const normalizeSmallMediumCalendarVOList = (calendars: Maybe<readonly DeliveryCalendar[]>): DeliveryCalendar[] =>
  withoutGaps(calendars).map((calendar) => {
    // Just one spelling is normalized, and `sMCalendarDetailVO` goes first; the other stays as it
    // came.
    const field = calendar.sMCalendarDetailVO ? 'sMCalendarDetailVO' : 'smCalendarDetailVO';
    const detail = calendar[field];
    if (!detail?.calendarList) return calendar;
    return { ...calendar, [field]: { ...detail, calendarList: normalizeDays(detail.calendarList) } };
  });

export const normalizeLargeAppliancesCalendarVOList = (
  calendars: Maybe<readonly DeliveryCalendar[]>,
): DeliveryCalendar[] =>
  withoutGaps(calendars).map((calendar) => {
    const { lACalendarDetailVO, laCalendarDetailVO, kivLaCalendarDetailVO } = calendar;
    // The first spelling present supplies the days. They are written to `lACalendarDetailVO` in
    // any case, so that readers of that field find them whatever the source.
    const detail = lACalendarDetailVO || laCalendarDetailVO || kivLaCalendarDetailVO;
    if (!detail?.reservedCalendarList) return calendar;
    const normalized: CalendarDetail = { ...detail, reservedCalendarList: normalizeDays(detail.reservedCalendarList) };
    // When `kivLaCalendarDetailVO` was the source, it gets the normalized days too, so that both
    // fields agree on what is chosen. Beside another spelling it keeps its own content.
    const isOwnKind = !lACalendarDetailVO && !laCalendarDetailVO;
    return {
      ...calendar,
      lACalendarDetailVO: normalized,
      ...(laCalendarDetailVO && { laCalendarDetailVO: normalized }),
      ...(isOwnKind && { kivLaCalendarDetailVO: normalized }),
    };
  });

function chosenDayIn(kind: DeliveryKind, calendar: Maybe<DeliveryCalendar>): ChosenDelivery[] {
  // A chosen time is enough, so this also works on days that weren't normalized. The first match
  // ends the search: if it has no date, the result is empty even when a later day is chosen.
  const day = calendar && withoutGaps(daysOf(kind, calendar)).find((one) => one.selected || chosenSlot(one));
  if (!calendar || !day?.dateStr) return [];
  return [
    {
      pieceType: deliveryKinds[kind].pieceType,
      calendarType: calendar.calendarType,
      shipmentDate: day.dateStr,
      shipmentWeek: day.week,
      shipmentTime: chosenSlot(day)?.timeRange ?? '',
    },
  ];
}

/** The days that an answer has chosen by itself: at most one for small and one for large goods. */
export function buildSelectedSettleCalendarsFromDeliveryResponse(answer: Maybe<DeliveryAnswer>): ChosenDelivery[] {
  const { smallMediumVO, largeAppliancesVO } = answer ?? {};
  // A list at the top of the answer wins even when it is empty; the nested goods are read only if
  // it is null or missing.
  const small = withoutGaps(answer?.smallMediumCalendarVOList ?? smallMediumVO?.smallMediumCalendarVOList);
  const large = withoutGaps(answer?.largeAppliancesCalendarVOList ?? largeAppliancesVO?.largeAppliancesCalendarVOList);
  const inUse = small.filter(({ selectStatus }) => selectStatus);
  // The first calendar in use with a chosen day is taken. If none in use has one, the first of
  // them stands and yields nothing; a calendar out of use counts only when none is in use. Large
  // goods are simpler: their first calendar in use decides, with or without a chosen day.
  const smallCalendar = inUse.find((calendar) => chosenDayIn('S', calendar).length) ?? inUse[0] ?? small[0];
  const largeCalendar = large.find(({ selectStatus }) => selectStatus) ?? large[0];
  return [...chosenDayIn('S', smallCalendar), ...chosenDayIn('L', largeCalendar)];
}

/** A merchant's goods with the calendars that an answer has for them. @public */
export function mergePopDeliveryQueryIntoGroup<G extends MerchantDelivery>(
  group: Maybe<G>,
  answer: Maybe<DeliveryAnswer>,
  storeId?: Id,
): Maybe<G & { popDeliveryQueried?: boolean }> {
  if (!group || !answer) return group;
  const store = normalizeSkuId(present<Id>(answer.storeId, storeId, group.storeId, group.shopId));
  const goodsOf = (kind: 'S' | 'L' | 'KivL'): DeliveryGoods => {
    const { goods, skus, calendars } = deliveryKinds[kind];
    const normalize = kind === 'S' ? normalizeSmallMediumCalendarVOList : normalizeLargeAppliancesCalendarVOList;
    const own = group[goods];
    // `in` tells a list given as null, which empties the calendars, from an absent one, which
    // leaves the group's own in place.
    const list = calendars in answer ? answer[calendars] : own?.[calendars];
    return { ...own, [skus]: own?.[skus] ?? [], [calendars]: normalize(list) };
  };
  // Descriptions fall back to the group's when the answer's are null or missing. The chosen days
  // come from the answer alone: if it chose none, the group's earlier ones are not carried over.
  return {
    ...group,
    storeId: store,
    shopId: group.shopId ?? store,
    smallMediumCalendarDesc: answer.smallMediumCalendarDesc ?? group.smallMediumCalendarDesc,
    largeAppliancesCalendarDesc: answer.largeAppliancesCalendarDesc ?? group.largeAppliancesCalendarDesc,
    kivLargeAppliancesCalendarDesc: answer.kivLargeAppliancesCalendarDesc ?? group.kivLargeAppliancesCalendarDesc,
    selectedSettleCalendarVOs: stampStoreIdOnCalendarsForDisplay(
      buildSelectedSettleCalendarsFromDeliveryResponse(answer),
      store,
    ),
    smallMediumVO: goodsOf('S'),
    largeAppliancesVO: goodsOf('L'),
    kivLargeAppliancesVO: goodsOf('KivL'),
    popDeliveryQueried: true,
  };
}

/** What the delivery row of a merchant's goods shows. */
export function getPopGroupDeliveryDisplay(group: Maybe<MerchantDelivery>) {
  const selectedCalendars = filterPopSelectedCalendars(
    group?.selectedSettleCalendarVOs,
    group?.storeId || group?.shopId,
  ) as ChosenDelivery[];
  const { smallMediumVO, largeAppliancesVO, kivLargeAppliancesVO } = group ?? {};
  const calendars = [
    smallMediumVO?.smallMediumCalendarVOList,
    largeAppliancesVO?.largeAppliancesCalendarVOList,
    kivLargeAppliancesVO?.kivLargeAppliancesCalendarVOList,
  ];
  // Empty descriptions are passed over, so the first with text is shown. A calendar makes the row
  // selectable even if it has no days.
  return {
    calendarDesc:
      group?.smallMediumCalendarDesc ||
      group?.largeAppliancesCalendarDesc ||
      group?.kivLargeAppliancesCalendarDesc ||
      '',
    selectedCalendars,
    hasSelectableDelivery: selectedCalendars.length > 0 || calendars.some((list) => list?.length),
  };
}

interface Merchant {
  storeId?: Id;
  popAppliancesVO?: MerchantDelivery | null;
  popAppliancesMap?: Settlement['popAppliancesMap'];
}

/** A question for calendars, about the goods of one merchant. */
export function withPopDeliveryQueryParams<P extends { settleVO?: object }>(
  params: P,
  { storeId, popAppliancesVO, popAppliancesMap }: Merchant,
): P & { storeId?: string; popAppliancesVO?: MerchantDelivery } {
  const store = normalizeSkuId(storeId);
  // A merchant handed in directly goes before one looked up in the map.
  const merchant = popAppliancesVO ?? getPopAppliancesByStoreId(popAppliancesMap, store);
  // Without a store id or a merchant record, the question goes out as it came, map included.
  if (!params || !store || !isRecord(merchant)) return params;
  const without = <T extends object>(record: T) => {
    const { popAppliancesMap: _, ...rest } = record as T & Merchant;
    return rest;
  };
  // The map is taken from both levels, so that the question carries one merchant instead of all.
  // The named fields follow the spreads and so replace older values.
  return {
    ...without(params),
    storeId: store,
    popAppliancesVO: merchant,
    settleVO: { ...without(params.settleVO ?? {}), popAppliancesVO: merchant },
  } as unknown as P & { storeId: string; popAppliancesVO: MerchantDelivery };
}

/**
 * What a sku holds as `shipmentSelect` goes out as `shipmentType`.
 */
const shipmentsOf = (goods: Maybe<MerchantDelivery | Settlement>): SkuShipment[] =>
  (collectAppliancesSkuList(goods) as readonly DeliverySku[]).map(({ skuId, shipmentSelect, skuType, skuUuid }) => ({
    skuId,
    shipmentType: shipmentSelect,
    skuType,
    skuUuid,
  }));

interface Confirmed {
  /** The merchant whose delivery is being chosen; none for the store's own goods. */
  currentStoreId?: Id;
  /**
   * These go into the lists first, which is why they win over earlier choices for the same kind of
   * goods.
   */
  currentCalendars?: readonly ChosenDelivery[] | null;
  currentSkuShipments?: readonly SkuShipment[] | null;
  orderCheck?: Settlement | null;
}

/** The choice that is being saved, with those made earlier for all other goods: one day for each kind. */
export function mergeConfirmDeliveryListsByStores(confirmed: Confirmed) {
  const { currentStoreId, currentCalendars, currentSkuShipments, orderCheck } = confirmed;
  const current = normalizeSkuId(currentStoreId);
  // Both are new arrays, so pushing to them below leaves the caller's lists alone. Repeats within
  // the current lists stay, as keys are checked only for what is added later.
  const lists = {
    settleCalendarRequestDTOList: removeStoreIdFromDeliveryItems(currentCalendars),
    settleSkuShipmentRequestDTOS: removeStoreIdFromDeliveryItems(currentSkuShipments),
  };
  if (!orderCheck) return lists;

  // The piece type alone is the key, so a second day for it is dropped even if it comes from
  // another calendar or merchant.
  const dayKey = ({ pieceType }: Pick<ChosenDelivery, 'pieceType'>) => String(pieceType);
  // A missing, null or empty `skuUuid` gives the same key, such as '9#0#'.
  const skuKey = ({ skuId, skuType, skuUuid }: SkuShipment) => `${skuId}#${skuType}#${skuUuid || ''}`;
  const days = new Set(lists.settleCalendarRequestDTOList.map(dayKey));
  const skus = new Set(lists.settleSkuShipmentRequestDTOS.map(skuKey));
  const add = (chosen: Maybe<readonly ChosenDelivery[]>, goods: MerchantDelivery | Settlement) => {
    for (const day of removeStoreIdFromDeliveryItems(chosen)) {
      if (!days.has(dayKey(day))) lists.settleCalendarRequestDTOList.push(day);
      days.add(dayKey(day));
    }
    for (const sku of shipmentsOf(goods)) {
      if (!skus.has(skuKey(sku))) lists.settleSkuShipmentRequestDTOS.push(sku);
      skus.add(skuKey(sku));
    }
  };

  // With no merchant in hand the current choice is for the own goods, so their earlier one is left
  // out. Days stamped with a store are filtered away here.
  if (current)
    add(
      withoutGaps(orderCheck.selectedSettleCalendarVOs).filter(({ storeId }) => !normalizeSkuId(storeId)),
      orderCheck,
    );
  // The first merchant with a day for a piece type wins. Keys that are whole numbers come in
  // ascending order, whatever order they were added in.
  for (const [key, store] of Object.entries(orderCheck.popAppliancesMap ?? {})) {
    if (!store) continue;
    // The map's key stands in when the record has neither id. The current merchant is skipped,
    // because its new choice is already in the lists.
    const id = normalizeSkuId(store.storeId || store.shopId || key);
    if (id && id !== current) add(store.selectedSettleCalendarVOs, store);
  }
  return lists;
}
