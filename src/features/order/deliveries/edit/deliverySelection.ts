/*
 * Turns a calendar answer into an offer, an offer into a selection, and a selection into the
 * request for a change. `offerOf` brings three kinds of calendar into one list and notes the day
 * of asking. `defaultSelection` makes the first selection from what was promised, and `chosen`
 * makes later ones from the popup. `shippingEditOf` needs the offer besides the selection, since
 * the kind of calendar decides the form of the request and the noted day decides whether its day
 * count still holds. Nothing is stored here, but the results depend on the clock.
 */
import dayjs from 'dayjs';
import { editTypeEnum } from '../../enums';
import type { CalendarDay, OrderCalendar, ShipDay, ShippingEdit } from '../../model/orderDeliveryService';
import type { DeliveryPromise, MasterOrderDetail } from '../../orderRecords';
import type { DateChoice } from '../OrderDetailExpressDatePopup';

/** The chosen day, with everything that goes back with it. */
export interface Selection {
  /**
   * Null as long as nothing is chosen; the page can't submit then.
   */
  dateStr: string | null;
  /** So many days after `countedFrom`. */
  reservingDate: number | null;
  /**
   * Null when no time was taken or promised; it goes out as an empty string.
   */
  timeRange: string | null;
  sendpay: string | null;
  /** 1 for Monday to 7 for Sunday. */
  week: number | null;
  batchId: string | null;
  /** When goods that leave the factory on the chosen day arrive. */
  deliveredDate: string | null;
}

/** The days on offer, and where they come from. */
export interface Offer {
  /**
   * Decides which promise is looked at, and whether the request carries `shipDateDomain` or
   * `calendarDomain`.
   */
  isFactoryDirectCalendar: boolean;
  /**
   * Null when the calendar that counts has no list, or when there is no calendar.
   */
  reservedCalendarList: readonly CalendarDay[] | null;
  /**
   * Set only when the large calendar is the one in use, so its code can't end up in a request for
   * a day of another calendar.
   */
  largePromiseTimeInfo: OrderCalendar['largePromiseTimeInfo'];
  /** The day on which they were asked for. */
  countedFrom: string;
}

const DAY = 'YYYY-MM-DD';
const FROM_FACTORY = 3;

/**
 * Also the base that other selections are spread over, so that fields they don't set are null and
 * not undefined.
 */
export const nothing: Selection = {
  dateStr: null,
  reservingDate: null,
  timeRange: null,
  sendpay: null,
  week: null,
  batchId: null,
  deliveredDate: null,
};

const today = (): string => dayjs().format(DAY);
/**
 * dayjs counts Sunday as 0, which becomes 7; Monday to Saturday are 1 to 6 already.
 */
export const weekOf = (day: string | number) => dayjs(day).day() || 7;
/**
 * Compares days and not texts, so a promised date that has a time of day still finds its day.
 */
const isSameDay = (one: string, other: string) => dayjs(one).isSame(other, 'day');
/**
 * Both ends are cut to midnight, so this counts calendar days: at 23:50 on 2 March, 4 March is 2
 * days off, though barely 24 hours remain. Today gives 0 and past days are negative.
 */
export const daysUntil = (day: string): number => dayjs(day).startOf('day').diff(dayjs().startOf('day'), 'day');

/** Days on which goods leave the factory, as days to choose. */
const mapShipCalendarListToReserved = (list?: readonly ShipDay[] | null): CalendarDay[] =>
  (list ?? []).map(({ shipDate, deliveredDate, sendPay }) => ({
    dateStr: dayjs(shipDate).format(DAY),
    week: weekOf(shipDate),
    sendpay: sendPay || null,
    deliveredDate: deliveredDate && dayjs(deliveredDate).isValid() ? dayjs(deliveredDate).format(DAY) : null,
    shipDateMs: shipDate,
    deliveredDateMs: deliveredDate ?? null,
  }));

/** The first calendar that is there counts. */
export function offerOf(answer?: OrderCalendar | null): Offer {
  // With no answer all three are undefined, and the result is an offer with a null list.
  const { shipPromiseTimeInfo, smallPromiseTimeInfo, largePromiseTimeInfo } = answer ?? {};
  const shipDays = mapShipCalendarListToReserved(shipPromiseTimeInfo?.shipCalendarList);
  const offer = { isFactoryDirectCalendar: false, largePromiseTimeInfo: null, countedFrom: today() };
  // An empty factory list falls through to the next calendar. A small calendar is different: once
  // it is there it counts, even without a list, and the large one isn't looked at.
  if (shipDays.length) return { ...offer, isFactoryDirectCalendar: true, reservedCalendarList: shipDays };
  if (smallPromiseTimeInfo) return { ...offer, reservedCalendarList: smallPromiseTimeInfo.calendarList ?? null };
  const reservedCalendarList = largePromiseTimeInfo?.reservedCalendarList ?? null;
  return { ...offer, largePromiseTimeInfo: largePromiseTimeInfo ?? null, reservedCalendarList };
}

/** The day that was promised, though it isn't on offer any more. */
const promised = (day: string, { shipmentOffset }: DeliveryPromise): Partial<Selection> => ({
  dateStr: day,
  week: weekOf(day),
  reservingDate: shipmentOffset ?? null,
});

/**
 * Days of the factory calendar carry no count, so it is taken from the clock. A promised day that
 * isn't in the list keeps the offset of its promise instead.
 */
function applyFactoryDirectDefaultCalendar(days: readonly CalendarDay[], day: string, promise: DeliveryPromise) {
  const found = days.find(({ dateStr }) => isSameDay(dateStr, day));
  if (!found) return promised(day, promise);
  const { dateStr, week, sendpay, deliveredDate } = found;
  return {
    dateStr,
    week,
    sendpay: sendpay || null,
    deliveredDate: deliveredDate || null,
    reservingDate: daysUntil(dateStr),
  };
}

/** What is chosen at first: what was promised, else the soonest time. */
export function defaultSelection(offer: Offer, premiseInfos: MasterOrderDetail['premiseInfos']): Selection {
  const { isFactoryDirectCalendar } = offer;
  const days = offer.reservedCalendarList ?? [];
  // The factory's promise is found by its type, wherever it stands among the others. For the other
  // calendars the first promise counts.
  const promise = isFactoryDirectCalendar
    ? premiseInfos?.find(({ businessType }) => businessType === FROM_FACTORY)
    : premiseInfos?.[0];
  const day = promise?.shipmentDate;
  // A date that can't be read, such as 'soon', counts as no promise.
  if (promise && day && dayjs(day).isValid()) {
    if (isFactoryDirectCalendar) return { ...nothing, ...applyFactoryDirectDefaultCalendar(days, day, promise) };
    const timeRange = promise.shipmentTime ?? null;
    const found = days.find(({ dateStr }) => isSameDay(dateStr, day));
    const slot = found?.timeList?.find((one) => one.timeRange === timeRange);
    // Days of a large calendar have no times, so they come through here even when they are found:
    // the promise gives the count, and the code is added later from the offer.
    if (!found || !slot) return { ...nothing, timeRange, ...promised(day, promise) };
    return { ...nothing, timeRange, ...ofSlot(found, slot) };
  }
  // Nothing is sorted here: the soonest time is the first time of the first day, so the lists must
  // come in order.
  const [first] = days;
  const slot = first?.timeList?.[0];
  // Without a promise, a factory day or a day without times isn't chosen beforehand; the user has
  // to pick it.
  if (isFactoryDirectCalendar || !first || !slot) return nothing;
  return { ...nothing, timeRange: slot.timeRange, ...ofSlot(first, slot) };
}

const ofSlot = ({ dateStr, week }: CalendarDay, slot: NonNullable<CalendarDay['timeList']>[number]) => ({
  dateStr,
  week,
  reservingDate: slot.reservingDate ?? null,
  sendpay: slot.sendpay || null,
  batchId: slot.batchId || null,
});

/** What was chosen in the popup, or nothing when its time isn't one of its day. */
export function chosen({ deliveryDate, deliveryTime }: DateChoice, offer: Offer): Selection | undefined {
  // The texts must be equal here, unlike in `defaultSelection`, where two ways of writing the same
  // day match.
  const day = offer.reservedCalendarList?.find(({ dateStr }) => dateStr === deliveryDate);
  const slot = deliveryTime ? day?.timeList?.find(({ timeRange }) => timeRange === deliveryTime) : undefined;
  // A time is refused when its day isn't on offer, or when the day has times and this isn't one of
  // them. A day without a list of times lets the time pass.
  if (deliveryTime && (!day || (day.timeList?.length && !slot))) return undefined;
  return {
    dateStr: deliveryDate,
    reservingDate: slot?.reservingDate ?? (deliveryDate ? daysUntil(deliveryDate) : null),
    timeRange: deliveryTime || null,
    sendpay: slot?.sendpay || day?.sendpay || null,
    week: day?.week ?? null,
    batchId: slot?.batchId ?? null,
    deliveredDate: (offer.isFactoryDirectCalendar && day?.deliveredDate) || null,
  };
}

const midnightOf = (day: string) => dayjs(day).startOf('day').valueOf();

/** The request for the chosen day. The address goes back as it is. */
export function shippingEditOf(order: MasterOrderDetail, selection: Selection, offer: Offer): ShippingEdit {
  // The `townId` may be missing and is sent as 0, just as it is when the calendar is asked for.
  const { orderId, pin, provinceId, cityId, countyId, townId, address } = order;
  const { sendpay, deliveredDate, timeRange, batchId, reservingDate } = selection;
  const dateStr = selection.dateStr ?? '';
  const request: ShippingEdit = {
    orderId,
    pin,
    applyDate: new Date().toISOString(),
    addressDomain: { provinceId, cityId, countyId, townId: townId ?? 0, addrDetail: address },
  };
  // A day still on offer sends the milliseconds it came with. Otherwise they are made from local
  // midnight of the day, and an arrival or code that isn't known is left out.
  if (offer.isFactoryDirectCalendar) {
    const day = offer.reservedCalendarList?.find((one) => one.dateStr === dateStr);
    const deliveryDate = day?.deliveredDateMs ?? (deliveredDate ? midnightOf(deliveredDate) : undefined);
    const sendPay = sendpay ?? day?.sendpay ?? undefined;
    return {
      ...request,
      editType: editTypeEnum.DELIVERY_INSTALLATION,
      shipDateDomain: {
        shipDate: day?.shipDateMs ?? midnightOf(dateStr),
        ...(deliveryDate !== undefined && { deliveryDate }),
        ...(sendPay && { sendPay }),
      },
    };
  }
  // The code of the slot or day goes first; the large calendar's own code fills in when there is
  // none.
  const code = sendpay ?? offer.largePromiseTimeInfo?.sendpay;
  // The page may have been open at midnight, since when all days are one closer.
  const isCounted = offer.countedFrom === today();
  // `codDate` is put together as text, so the day stays the one chosen; turning local midnight
  // into UTC could move it to the day before.
  return {
    ...request,
    calendarDomain: {
      dateStr,
      reservingDate: isCounted && typeof reservingDate === 'number' ? reservingDate : daysUntil(dateStr),
      timeRange: timeRange ?? '',
      ...(code && { sendpay: code }),
      codDate: `${dayjs(dateStr).format(DAY)}T00:00:00.000Z`,
      batchId,
    },
  };
}
