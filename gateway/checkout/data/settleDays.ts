import dayjs from 'dayjs';
import type {
  CalendarDetail,
  ChosenDelivery,
  DeliveryCalendar,
  DeliveryDay,
} from '#/features/checkout/deliveryRecords';
import { type DeliveryKind, daysOf, deliveryKinds } from '#/features/checkout/model/deliveryKinds';

/** Cities that the vans reach from the next warehouse; others take longer. */
const NEAR = [330100, 52994];

interface Plan {
  /** Days until the first delivery, from near and from far. */
  first: readonly [near: number, far: number];
  count: number;
  times?: readonly string[];
}

const plans: Readonly<Record<DeliveryKind, Plan>> = {
  S: { first: [0, 2], count: 7, times: ['09:00-15:00', '15:00-19:00', '19:00-22:00'] },
  L: { first: [1, 3], count: 14, times: ['08:00-12:00', '12:00-18:00'] },
  KivL: { first: [2, 4], count: 14 },
  KivFD: { first: [7, 9], count: 10 },
};
const express: Plan = { first: [0, 1], count: 3, times: ['09:00-12:00', '14:00-18:00'] };

/** The earliest time of a day at which goods of a kind are brought. */
export const firstTimeOf = (kind: DeliveryKind): string => plans[kind].times?.[0] ?? '';

const DATE = 'YYYY-MM-DD';
const dayAfter = (offset: number): DeliveryDay => {
  const date = dayjs().add(offset, 'day');
  return { dateStr: date.format(DATE), week: String(date.day() || 7) };
};

/** By when goods have to arrive so that a way to pay grants its discount. */
export interface Deadline {
  /** 1: so many days from now, 2: a certain day. */
  performableTimeType?: number;
  relativeTime?: string | number | null;
  absoluteTime?: string | number | null;
}

const lastDayOf = ({ performableTimeType, relativeTime, absoluteTime }: Deadline): string | undefined => {
  if (performableTimeType === 1) return dayjs().add(Number(relativeTime), 'day').format(DATE);
  return performableTimeType === 2 && absoluteTime ? dayjs(absoluteTime).format(DATE) : undefined;
};

interface Destination {
  cityId: number;
  /** Some of the goods have to be installed. */
  hasInstallation?: boolean;
  deadline?: Deadline | null;
}

/** What begins later than now; any other day has all its times. */
const timesLeft = (times: readonly string[], offset: number): readonly string[] =>
  offset ? times : times.filter((time) => Number(time.slice(0, 2)) > dayjs().hour());

function daysFor({ first: [near, far], count, times }: Plan, { cityId, deadline }: Destination): DeliveryDay[] {
  const start = NEAR.includes(cityId) ? near : far;
  const last = lastDayOf(deadline ?? {});
  return Array.from({ length: count }, (_, at) => start + at).flatMap((offset) => {
    const day = { ...dayAfter(offset), reservingDate: String(offset) };
    if (last && day.dateStr > last) return [];
    if (!times) return [day];
    const timeList = timesLeft(times, offset).map((timeRange) => ({ timeRange, selected: false }));
    return timeList.length ? [{ ...day, timeList }] : [];
  });
}

/** Installers come on one of the three days after a delivery, never on Sundays. */
const installations = (days: readonly DeliveryDay[]): CalendarDetail['reservingInstallDateMap'] =>
  Object.fromEntries(
    days.map(({ reservingDate }) => {
      const delivery = Number(reservingDate);
      return [delivery, [delivery + 1, delivery + 2, delivery + 3].filter((offset) => dayAfter(offset).week !== '7')];
    }),
  );

/** In answers, the days of large appliances stand under other names than in the application. */
const details = {
  S: 'sMCalendarDetailVO',
  L: 'laCalendarDetailVO',
  KivL: 'kivLaCalendarDetailVO',
  KivFD: 'kivFactoryDirectCalendarDetailVO',
} as const;

/** The ways in which goods of a kind can come, and their days. */
export function calendarsFor(kind: DeliveryKind, to: Destination): DeliveryCalendar[] {
  const calendar = (calendarType: number, plan: Plan): DeliveryCalendar => {
    const days = daysFor(plan, to);
    const isInstalled = to.hasInstallation && (kind === 'L' || kind === 'KivL');
    return {
      calendarType,
      selectStatus: false,
      [details[kind]]: {
        [deliveryKinds[kind].days]: days,
        ...(isInstalled && { supportInstall: true, reservingInstallDateMap: installations(days) }),
      },
    };
  };
  const isNear = NEAR.includes(to.cityId);
  return [
    calendar(0, plans[kind]),
    ...(isNear && (kind === 'S' || kind === 'L') ? [calendar(1, express)] : []),
    ...(kind === 'KivL' ? [{ calendarType: 2, selectStatus: false }] : []),
  ];
}

const hasTime = ({ timeList }: DeliveryDay, time: string | undefined) =>
  !timeList?.length || timeList.some(({ timeRange }) => timeRange === time);

/** Whether goods can still come when they were promised. */
export function isOffered(kind: DeliveryKind, calendars: readonly DeliveryCalendar[], choice: ChosenDelivery): boolean {
  const calendar = calendars.find(({ calendarType }) => calendarType === choice.calendarType);
  // Arranged later.
  if (calendar?.calendarType === 2) return true;
  const day = calendar && daysOf(kind, calendar).find(({ dateStr }) => dateStr === choice.shipmentDate);
  return day !== undefined && hasTime(day, choice.shipmentTime);
}

/** The soonest delivery, which counts until someone chooses another. */
export function soonest(kind: DeliveryKind, calendars: readonly DeliveryCalendar[]): ChosenDelivery[] {
  const [calendar] = calendars;
  const day = calendar && daysOf(kind, calendar)[0];
  if (!calendar || !day) return [];
  return [
    {
      pieceType: deliveryKinds[kind].pieceType,
      calendarType: calendar.calendarType,
      shipmentDate: day.dateStr,
      shipmentWeek: day.week,
      shipmentTime: day.timeList?.[0]?.timeRange ?? '',
      ...(kind === 'KivFD' && { deliveredStr: '发货后 2 至 4 天送达', promiseMsg: '按订单生产，由工厂直接发货' }),
    },
  ];
}

/** The calendars with a choice marked in them. */
export function marked(
  kind: DeliveryKind,
  calendars: readonly DeliveryCalendar[],
  choice: ChosenDelivery | undefined,
): DeliveryCalendar[] {
  return calendars.map((calendar) => {
    const selectStatus = calendar.calendarType === choice?.calendarType;
    const field = details[kind];
    const detail = calendar[field];
    if (!selectStatus || !detail) return { ...calendar, selectStatus };
    const days = daysOf(kind, calendar).map((day) => {
      const selected = day.dateStr === choice.shipmentDate;
      const timeList = day.timeList?.map((slot) => ({
        ...slot,
        selected: selected && slot.timeRange === choice.shipmentTime,
      }));
      return { ...day, selected, ...(timeList && { timeList }) };
    });
    return { ...calendar, selectStatus, [field]: { ...detail, [deliveryKinds[kind].days]: days } };
  });
}
