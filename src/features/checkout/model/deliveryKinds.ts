/*
 * Ties each of the four kinds of goods to its piece type and to the names of the fields that hold
 * its goods, skus, calendars, days and choice. The accessors take a kind and a record, look the
 * field's name up in the table and give an empty list when the record or the field is missing.
 * Days take two steps: first the detail of the calendar, then the list within it.
 */
import { filled } from '#/features/cart/merchant/ids';
import type { CalendarDetail, DeliveryCalendar, DeliveryDay, DeliveryGoods, DeliverySku } from '../deliveryRecords';

/** `KIVLAGER`: the company's own large appliances; `KIVFACTORYDIRECT`: what comes straight from the factory. */
export const pieceTypeEnum = { SMALL: 0, LAGER: 1, KIVLAGER: 2, KIVFACTORYDIRECT: 3 } as const;

/** Where the goods of each kind stand in settlements, answers and the checkout's state. */
export const deliveryKinds = {
  S: {
    pieceType: pieceTypeEnum.SMALL,
    goods: 'smallMediumVO',
    skus: 'smallMediumSkuVOList',
    calendars: 'smallMediumCalendarVOList',
    detail: 'sMCalendarDetailVO',
    days: 'calendarList',
    choice: 'selectSmallVo',
  },
  L: {
    pieceType: pieceTypeEnum.LAGER,
    goods: 'largeAppliancesVO',
    skus: 'largeAppliancesSkuVOList',
    calendars: 'largeAppliancesCalendarVOList',
    detail: 'lACalendarDetailVO',
    days: 'reservedCalendarList',
    choice: 'selectLagVo',
  },
  KivL: {
    pieceType: pieceTypeEnum.KIVLAGER,
    goods: 'kivLargeAppliancesVO',
    skus: 'kivLargeAppliancesSkuVOList',
    calendars: 'kivLargeAppliancesCalendarVOList',
    detail: 'lACalendarDetailVO',
    days: 'reservedCalendarList',
    choice: 'selectKivLagVo',
  },
  KivFD: {
    pieceType: pieceTypeEnum.KIVFACTORYDIRECT,
    goods: 'kivFactoryDirectVO',
    skus: 'kivFactoryDirectSkuVOList',
    calendars: 'kivFactoryDirectCalendarVOList',
    detail: 'kivFactoryDirectCalendarDetailVO',
    days: 'pickCalendarList',
    choice: 'selectKivFactoryDirectVo',
  },
} as const;

export type DeliveryKind = keyof typeof deliveryKinds;
/**
 * In the order of the table: S, L, KivL, KivFD. `Object.keys` is typed as plain strings, hence the
 * cast.
 */
export const allDeliveryKinds = Object.keys(deliveryKinds) as readonly DeliveryKind[];

export const skusOf = (kind: DeliveryKind, goods?: DeliveryGoods | null): readonly DeliverySku[] =>
  goods?.[deliveryKinds[kind].skus] ?? [];

export const calendarsOf = (kind: DeliveryKind, goods?: DeliveryGoods | null): readonly DeliveryCalendar[] =>
  goods?.[deliveryKinds[kind].calendars] ?? [];

/** The days of a calendar, however the answer spells their field. */
export function detailOf(kind: DeliveryKind, calendar: DeliveryCalendar): CalendarDetail | null | undefined {
  // The table's `detail` names just the first spelling; reading by it alone would miss days under
  // the second.
  if (kind === 'S') return filled(calendar.sMCalendarDetailVO, calendar.smCalendarDetailVO);
  if (kind === 'KivFD') return calendar.kivFactoryDirectCalendarDetailVO;
  // L and KivL both end here.
  return filled(calendar.lACalendarDetailVO, calendar.laCalendarDetailVO, calendar.kivLaCalendarDetailVO);
}

/**
 * For L that is `reservedCalendarList` of the detail, for KivFD `pickCalendarList`; a null detail
 * gives an empty list.
 */
export const daysOf = (kind: DeliveryKind, calendar: DeliveryCalendar): readonly DeliveryDay[] =>
  detailOf(kind, calendar)?.[deliveryKinds[kind].days] ?? [];
