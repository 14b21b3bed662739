import dayjs from 'dayjs';
import type { CalendarDetail, ChosenDelivery, DeliveryCalendar, DeliveryDay, DeliveryGoods } from '../deliveryRecords';
import { calendarsOf, type DeliveryKind, daysOf, deliveryKinds, detailOf } from './deliveryKinds';

/**
 * The days on which goods can be installed that come on a certain day; undefined when they can't be.
 * `answeredOn` ("YYYY-MM-DD") is the day of the answer that holds the calendar: the gateway counts from it.
 */
export const installDaysOf = (
  { reservingInstallDateMap }: CalendarDetail,
  delivery: DeliveryDay | undefined,
  answeredOn: string,
): readonly DeliveryDay[] | undefined =>
  reservingInstallDateMap?.[delivery?.reservingDate ?? '']?.map((offset) => {
    const date = dayjs(answeredOn).add(offset, 'day');
    return { dateStr: date.format('YYYY-MM-DD'), week: String(date.day() || 7), selected: false };
  });

const isLarge = (kind: DeliveryKind) => kind === 'L' || kind === 'KivL';

/** A calendar with other days, and with those of installation that follow from them. */
function withDays(
  kind: DeliveryKind,
  calendar: DeliveryCalendar,
  days: readonly DeliveryDay[],
  answeredOn: string,
): DeliveryCalendar {
  const { detail: field, days: daysField } = deliveryKinds[kind];
  const detail = detailOf(kind, calendar);
  if (!detail) return calendar;
  const delivery = days.find(({ selected }) => selected);
  const installCalendarList = detail.supportInstall ? installDaysOf(detail, delivery, answeredOn) : undefined;
  return {
    ...calendar,
    [field]: { ...detail, [daysField]: days, ...(isLarge(kind) && { installCalendarList }) },
  };
}

function markInstallDay(kind: DeliveryKind, calendar: DeliveryCalendar, installDate?: string): DeliveryCalendar {
  const detail = detailOf(kind, calendar);
  if (!detail?.installCalendarList) return calendar;
  const installCalendarList = detail.installCalendarList.map((day) => ({
    ...day,
    selected: day.dateStr === installDate,
  }));
  return { ...calendar, [deliveryKinds[kind].detail]: { ...detail, installCalendarList } };
}

/** A calendar with its days where pages look for them. */
function withDetail(kind: DeliveryKind, calendar: DeliveryCalendar): DeliveryCalendar {
  const detail = detailOf(kind, calendar);
  return detail ? { ...calendar, [deliveryKinds[kind].detail]: detail } : calendar;
}

/** Marks what was chosen for a kind of goods in its calendars. Without a choice, their marks stay as they are. */
export function markGoods(
  kind: DeliveryKind,
  goods: DeliveryGoods,
  chosen: readonly ChosenDelivery[] | null | undefined,
  answeredOn: string,
): DeliveryGoods {
  const { pieceType, calendars } = deliveryKinds[kind];
  const choice = chosen?.find((one) => one.pieceType === pieceType);
  const from = goods.answeredOn ?? answeredOn;
  const marked = calendarsOf(kind, goods).map((calendar) => {
    if (!choice) return withDetail(kind, calendar);
    // Goods from the factory have one day for all their calendars.
    const selectStatus = kind === 'KivFD' || calendar.calendarType === choice.calendarType;
    const days = daysOf(kind, calendar).map((day) => {
      const selected = selectStatus && day.dateStr === choice.shipmentDate;
      const timeList = day.timeList?.map((slot) => ({
        ...slot,
        selected: selected && slot.timeRange === choice.shipmentTime,
      }));
      return { ...day, selected, ...(timeList && { timeList }) };
    });
    const withChoice = withDays(kind, { ...calendar, selectStatus }, days, from);
    return markInstallDay(kind, withChoice, choice.installDate);
  });
  return { ...goods, answeredOn: from, ...(goods[calendars] && { [calendars]: marked }) };
}

/** The day that an answer proposes: the last with a chosen time, or else the first, if it has no times. */
function proposedDay(days: readonly DeliveryDay[]): DeliveryDay | undefined {
  const withTime = days.filter(({ timeList }) => timeList?.some(({ selected }) => selected));
  return withTime.at(-1) ?? (days[0]?.timeList?.length ? undefined : days[0]);
}

/** The calendars of an answer, with the days that it proposes. `chosen` is what the order has so far. */
export function markAnswer(
  kind: DeliveryKind,
  calendars: readonly DeliveryCalendar[] | null | undefined,
  answeredOn: string,
  chosen?: readonly ChosenDelivery[] | null,
): readonly DeliveryCalendar[] {
  if (kind === 'KivFD') {
    if (!calendars || calendars.some(({ selectStatus }) => selectStatus)) return calendars ?? [];
    // Nothing is proposed: all of them count, and the order keeps its day.
    const kivFactoryDirectCalendarVOList = calendars.map((calendar) => ({ ...calendar, selectStatus: true }));
    return calendarsOf(kind, markGoods(kind, { kivFactoryDirectCalendarVOList }, chosen, answeredOn));
  }
  return (calendars ?? []).map((calendar) => {
    const days = daysOf(kind, calendar);
    const proposed = calendar.selectStatus ? proposedDay(days) : undefined;
    const marked = days.map((day) => {
      const timeList = day.timeList?.map((slot) => ({ ...slot, selected: day === proposed && slot.selected === true }));
      return { ...day, selected: day === proposed, ...(timeList && { timeList }) };
    });
    return withDays(kind, calendar, marked, answeredOn);
  });
}
