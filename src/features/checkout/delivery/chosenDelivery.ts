/*
 * Reads from the goods what is chosen for their delivery, without changing them. The choice has no
 * state of its own: it is the `selectStatus` of the calendars and the `selected` marks of days and
 * times. `calendarInUse` finds the calendar, `daysFor` and `deliveryIn` read its days, and
 * `chosenFor` gathers the result for all kinds, together with the way of each sku from
 * `shipmentOf`.
 */
import type {
  ChosenDelivery,
  DeliveryCalendar,
  DeliveryDay,
  DeliveryGoods,
  DeliverySku,
  SkuShipment,
} from '../deliveryRecords';
import {
  allDeliveryKinds,
  calendarsOf,
  type DeliveryKind,
  daysOf,
  deliveryKinds,
  detailOf,
  skusOf,
} from '../model/deliveryKinds';
import type { SkuFacts } from '../settlementRecords';
import { type TimeType, timeTypes } from './timeTypes';

type Goods = DeliveryGoods | null | undefined;

/** The chosen delivery of each kind of goods, as the models have it. */
export type DeliveryChoices = { [K in DeliveryKind as (typeof deliveryKinds)[K]['choice']]?: Goods };

export const calendarTypes = { normal: 0, maker: 1, later: 2 } as const;
export const shipments = { pickUp: 0, home: 1 } as const;
const MAIN = 0;
const GIFT = 1;

/**
 * The last one wins if several are in use: with types 0 and 1 both selected, in that order, it is
 * 1.
 */
export const calendarInUse = (kind: DeliveryKind, goods: Goods): DeliveryCalendar | undefined =>
  calendarsOf(kind, goods).findLast(({ selectStatus }) => selectStatus);

export function daysFor(time: TimeType, calendar: DeliveryCalendar | undefined): readonly DeliveryDay[] {
  const { kind, isInstall } = timeTypes[time];
  // Lets callers pass on the result of `calendarInUse` unchecked.
  if (!calendar) return [];
  return isInstall ? (detailOf(kind, calendar)?.installCalendarList ?? []) : daysOf(kind, calendar);
}

/** Whether there are times to choose from, too, if only on some days. */
export const hasSlots = (time: TimeType, goods: Goods): boolean =>
  daysFor(time, calendarInUse(timeTypes[time].kind, goods)).some(({ timeList }) => Boolean(timeList?.length));

/** What is marked in a calendar. */
export function deliveryIn(kind: DeliveryKind, calendar: DeliveryCalendar): ChosenDelivery {
  const { calendarType } = calendar;
  const chosen: ChosenDelivery = { pieceType: deliveryKinds[kind].pieceType, calendarType };
  const slotOf = ({ timeList }: DeliveryDay) => timeList?.find(({ selected }) => selected);
  // A marked time is enough for its day to count, even if the day itself isn't marked. Delivery
  // for later has no day, whatever its calendar holds.
  const day =
    calendarType === calendarTypes.later
      ? undefined
      : daysOf(kind, calendar).findLast((one) => one.selected || slotOf(one));
  const install = detailOf(kind, calendar)?.installCalendarList?.findLast(({ selected }) => selected);
  // Without a day its fields are left out, and `chosenFor` takes a missing `shipmentDate` as
  // nothing chosen. A day without a marked time gets an empty one.
  return {
    ...chosen,
    ...(day && { shipmentDate: day.dateStr, shipmentWeek: day.week, shipmentTime: slotOf(day)?.timeRange ?? '' }),
    ...(install && { installDate: install.dateStr, installWeek: install.week }),
  };
}

/** How a sku reaches the customer: the first way that is offered, unless another is chosen. */
export const shipmentOf = ({ shipmentType, shipmentSelect }: DeliverySku): number | undefined =>
  !shipmentType?.length || shipmentType.some((way) => way === shipmentSelect) ? shipmentSelect : shipmentType[0];

/** The maker brings no gifts alone. */
export function isMakerAllowed(kind: DeliveryKind, goods: Goods): boolean {
  if (kind === 'KivFD') return true;
  const isByMaker = calendarsOf(kind, goods).some(
    ({ calendarType, selectStatus }) => selectStatus && calendarType === calendarTypes.maker,
  );
  // Goods that are picked up don't count: a product picked up and its gift brought home make a
  // gift alone, which is refused. If nothing is brought, there is nothing to refuse.
  const brought = skusOf(kind, goods).filter((sku) => shipmentOf(sku) === shipments.home);
  const has = (type: number) => brought.some(({ skuType }) => skuType === type);
  return !isByMaker || has(MAIN) || !has(GIFT);
}

/**
 * What is saved of the choice: one delivery for each kind of goods, and the way of each sku. Goods whose calendars
 * are missing keep their day of `inOrder`.
 */
export function chosenFor(
  choices: DeliveryChoices,
  inOrder: readonly ChosenDelivery[] = [],
): { days: ChosenDelivery[]; skus: SkuShipment[] } {
  const days = allDeliveryKinds.flatMap((kind) => {
    const { choice, pieceType } = deliveryKinds[kind];
    const goods = choices[choice];
    const isBrought = skusOf(kind, goods).some((sku) => shipmentOf(sku) === shipments.home);
    // Without this, goods whose calendars failed to load would lose the day that the order already
    // has.
    if (isBrought && !calendarsOf(kind, goods).length) return inOrder.filter((day) => day.pieceType === pieceType);
    const calendar = skusOf(kind, goods).length ? calendarInUse(kind, goods) : undefined;
    const chosen = calendar && deliveryIn(kind, calendar);
    // A calendar in use isn't enough: it needs a day, unless delivery is arranged for later.
    return chosen && (chosen.shipmentDate || chosen.calendarType === calendarTypes.later) ? [chosen] : [];
  });
  // Lists every sku, also those that are picked up and those of a kind without a day.
  const skus = allDeliveryKinds.flatMap((kind) =>
    skusOf(kind, choices[deliveryKinds[kind].choice]).map((sku) => ({
      skuId: sku.skuId,
      shipmentType: shipmentOf(sku),
      skuType: sku.skuType,
      skuUuid: sku.skuUuid,
    })),
  );
  return { days, skus };
}

export type SkuFactsById = Readonly<Record<string, SkuFacts>> | null | undefined;

/**
 * False for gifts, and for products that the map doesn't know.
 */
export const isInstallable = ({ skuId, skuType }: DeliverySku, skuInfoMap: SkuFactsById): boolean =>
  skuType === MAIN && skuInfoMap?.[skuId]?.installRequired === 1;
