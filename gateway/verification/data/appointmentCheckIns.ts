/*
 * Keeps the check-ins of all stores in one stored list. It starts with 45 made-up visits per
 * store, derived from the bookings of that store's region, and `keepCheckIn` adds real ones in
 * front. Whether a code was used before is for the caller to test.
 */
import dayjs from 'dayjs';
import { stored } from '../../core/store';
import { TIME } from '../../order/data/orderBook';
import { dice } from '../../product/data/goods';
import { stores } from '../../session/data/company';
import { staff } from '../../session/data/staff';
import { type Appointment, appointments } from './appointments';

/**
 * Holds a copy of the booking, so a check-in can be shown without looking the booking up.
 */
export interface CheckIn extends Appointment {
  shopId: number;
  /** Who checked the customer in. */
  pin: string;
  time: string;
}

const COUNT = 45;

/** A year of a store, the latest first. */
function yearOf({ id, tenantId }: (typeof stores)[number]): CheckIn[] {
  const shopId = Number(id);
  const pins = staff.filter(({ posts }) => posts.some((post) => post.shopId === shopId)).map(({ pin }) => pin);
  // Bookings without the flag count as mainland ones, hence the default.
  const kinds = appointments.filter(({ isHongKong = false }) => isHongKong === (tenantId === 'T4'));
  return Array.from({ length: COUNT }, (_, at) => {
    // The form number belongs to one booking, so past visits made from it go without.
    const { receiveFormNum: _gifts, ...kind } = kinds[dice(kinds.length, shopId, at, 1)] as Appointment;
    // Steps of eight days: -8 for the latest row, -360 for the last.
    const inDays = (at + 1) * -8;
    const time = dayjs().startOf('day').add(inDays, 'day');
    return {
      ...kind,
      voucherCode: `${time.format('YYMM')}${shopId}${String(COUNT - at).padStart(4, '0')}`,
      inDays,
      shopId,
      pin: pins[dice(pins.length, shopId, at, 2)] ?? '',
      time: time.add(10 * 60 + dice(600, shopId, at, 3), 'minute').format(TIME),
    };
  });
}

const records = stored('checkIns', () => stores.flatMap(yearOf));

export const checkIns = (): readonly CheckIn[] => records.value;

export function keepCheckIn(appointment: Appointment, shopId: number, pin: string): void {
  records.change((all) => all.unshift({ ...appointment, shopId, pin, time: dayjs().format(TIME) }));
}
