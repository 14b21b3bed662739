import { timeFormat } from '#/shell/time';
import type { DeliveryCalendar, DeliveryDay, DeliveryGoods, DeliverySlot } from '../deliveryRecords';
import { calendarsOf, type DeliveryKind, daysOf, deliveryKinds, detailOf } from '../model/deliveryKinds';
import { installDaysOf } from '../model/marks';
import { calendarInUse, calendarTypes, daysFor, deliveryIn } from './chosenDelivery';
import { type TimeType, timeTypes } from './timeTypes';

const withCalendars = (
  kind: DeliveryKind,
  goods: DeliveryGoods,
  change: (calendar: DeliveryCalendar) => DeliveryCalendar,
): DeliveryGoods => ({ ...goods, [deliveryKinds[kind].calendars]: calendarsOf(kind, goods).map(change) });

/** Changes the days wherever they count: several calendars of goods from the factory may be in use. */
function withDays(time: TimeType, goods: DeliveryGoods, change: (day: DeliveryDay) => DeliveryDay): DeliveryGoods {
  const { kind, isInstall } = timeTypes[time];
  const { detail, days } = deliveryKinds[kind];
  const field = isInstall ? 'installCalendarList' : days;
  return withCalendars(kind, goods, (calendar) => {
    const list = daysFor(time, calendar);
    if (!calendar.selectStatus || !list.length) return calendar;
    return { ...calendar, [detail]: { ...detailOf(kind, calendar), [field]: list.map(change) } };
  });
}

/** Takes another calendar. Arranging the delivery later can be taken back by a second press. */
export function chooseCalendar(time: TimeType, goods: DeliveryGoods, calendarType: number): DeliveryGoods {
  const { kind } = timeTypes[time];
  const isTakenBack =
    kind === 'KivL' &&
    calendarType === calendarTypes.later &&
    calendarInUse(kind, goods)?.calendarType === calendarTypes.later;
  const other = calendarsOf(kind, goods).find((calendar) => calendar.calendarType !== calendarTypes.later);
  const type = isTakenBack ? other?.calendarType : calendarType;
  return withCalendars(kind, goods, (calendar) => ({ ...calendar, selectStatus: calendar.calendarType === type }));
}

/** Takes a day; a time stays chosen only on the same day. Without installation, its day is pressed again. */
export const chooseDay = (time: TimeType, goods: DeliveryGoods, { dateStr }: DeliveryDay): DeliveryGoods =>
  withDays(time, goods, (day) => {
    if (day.dateStr === dateStr) return { ...day, selected: !(timeTypes[time].isInstall && day.selected) };
    const timeList = day.timeList?.map((slot) => ({ ...slot, selected: false }));
    return { ...day, selected: false, ...(timeList && { timeList }) };
  });

export const chooseTime = (time: TimeType, goods: DeliveryGoods, { timeRange }: DeliverySlot): DeliveryGoods =>
  withDays(time, goods, (day) => {
    const timeList = day.timeList?.map((slot) => ({
      ...slot,
      selected: day.selected === true && slot.timeRange === timeRange,
    }));
    return timeList ? { ...day, timeList } : day;
  });

/** A day is chosen, with a time if it has any. */
export const isComplete = (time: TimeType, goods: DeliveryGoods): boolean =>
  daysFor(time, calendarInUse(timeTypes[time].kind, goods)).some(
    ({ selected, timeList }) => selected && (!timeList?.length || timeList.some((slot) => slot.selected)),
  );

/** The goods as the popup needs them: one of their calendars is in use. */
export function begun(time: TimeType, goods: DeliveryGoods): DeliveryGoods {
  const { kind } = timeTypes[time];
  const [first] = calendarsOf(kind, goods);
  return first && !calendarInUse(kind, goods) ? chooseCalendar(time, goods, first.calendarType) : goods;
}

/**
 * The goods once their days are confirmed: when they can be installed follows from the day of delivery. A chosen day
 * of installation stays only if they still come on the same day as `before`.
 */
export function confirmed(time: TimeType, goods: DeliveryGoods, before: DeliveryGoods): DeliveryGoods {
  const { kind, isInstall } = timeTypes[time];
  if (isInstall || (kind !== 'L' && kind !== 'KivL')) return goods;
  const [earlier, now] = [before, goods].map((one) => {
    const calendar = calendarInUse(kind, one);
    return calendar && deliveryIn(kind, calendar);
  });
  const installDate = earlier?.shipmentDate === now?.shipmentDate ? earlier?.installDate : undefined;
  const answeredOn = goods.answeredOn ?? timeFormat(Date.now(), 'YYYY-MM-DD');
  return withCalendars(kind, goods, (calendar) => {
    const detail = calendar.selectStatus && detailOf(kind, calendar);
    if (!detail) return calendar;
    const delivery = daysOf(kind, calendar).find(({ selected }) => selected);
    const installCalendarList = installDaysOf(detail, delivery, answeredOn)?.map((day) => ({
      ...day,
      selected: day.dateStr === installDate,
    }));
    return { ...calendar, [deliveryKinds[kind].detail]: { ...detail, installCalendarList } };
  });
}
