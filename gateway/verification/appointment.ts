/*
 * Checks customers in for booked visits. `find` brings the booking and an earlier check-in
 * together for one code, and `detail` and `save` decide from its result. `save` stores a check-in,
 * which then blocks that code in every shop, while `list` pages through those of the caller's own
 * shop.
 */
import dayjs from 'dayjs';
import type { CheckInDetail, CheckInRow } from '#/features/verification/checkin/appointment';
import { refused } from '../cart/cartAdd';
import { pageFrom0 } from '../core/pageFrom';
import type { Answer, Call, GatewayFunctions } from '../core/types';
import { staffByPin } from '../session/data/staff';
import { workplaceOf } from '../session/data/workplaces';
import { type CheckIn, checkIns, keepCheckIn } from './data/appointmentCheckIns';
import { type Appointment, appointments } from './data/appointments';

const SIZE = 10;
const WHOLE = 'AP-';

interface Key {
  voucherCode?: string;
  fullVoucherCode?: string;
}

/** A visit, and how the customer was checked in for it, if they were. */
function find({ voucherCode, fullVoucherCode = '' }: Key, { pin, tenant }: Call) {
  // A bare code wins; otherwise the prefix is cut off, so "AP-261200010101" becomes
  // "261200010101".
  const code = voucherCode ?? fullVoucherCode.replace(WHOLE, '');
  const shopId = workplaceOf(pin, tenant).shopId;
  const checkIn = checkIns().find((one) => one.voucherCode === code);
  // Tenant T4 finds just the Hong Kong bookings and other tenants just the rest, even with a
  // correct code.
  const booked = appointments.find((one) => one.voucherCode === code && Boolean(one.isHongKong) === (tenant === 'T4'));
  // `isUsed` counts a check-in at any shop, `checkIn` only one at the caller's. Used without a
  // check-in therefore means that another store did it.
  return { shopId, checkIn: checkIn?.shopId === shopId ? checkIn : undefined, isUsed: Boolean(checkIn), booked };
}

/**
 * A visit booked for today has 0 and is still open.
 */
const isOver = ({ inDays }: Appointment) => inDays < 0;

function statusOf(one: Appointment, checkIn?: CheckIn): CheckInDetail['voucherStatus'] {
  // Tested before the day, because past check-ins have negative `inDays` and would otherwise count
  // as expired.
  if (checkIn) return '2';
  return isOver(one) ? '9' : '1';
}

function detail(key: Key, call: Call): Answer {
  const { checkIn, isUsed, booked } = find(key, call);
  // The check-in goes first: it carries the booking's fields, and older ones have codes that
  // `appointments` does not contain.
  const one = checkIn ?? booked;
  if (!one) return refused('未找到该预约，请核对签到码');
  if (isUsed && !checkIn) return refused('该预约已在其他门店签到');
  // Without a check-in the day is counted from today, so `inDays` of 1 gives tomorrow at 14:00.
  const day = checkIn ? dayjs(checkIn.time) : dayjs().add(one.inDays, 'day');
  const data: CheckInDetail = {
    voucherCode: one.voucherCode,
    voucherStatus: statusOf(one, checkIn),
    activityCode: one.activityCode,
    activityName: one.activityName,
    customerPin: one.customerPin,
    reservationTime: day.hour(14).format('YYYY-MM-DD HH:00'),
    formInfoCOList: one.answers,
    verifyName: staffByPin(checkIn?.pin)?.name,
    verifyPin: checkIn?.pin,
    verifyTime: checkIn?.time,
    receiveFormNum: one.receiveFormNum,
  };
  return { data };
}

function save(key: Key, call: Call): Answer {
  const { shopId, isUsed, booked } = find(key, call);
  // Comes first because a booking stays in `appointments` after its check-in and would be found
  // again.
  if (isUsed) return refused('该顾客已签到');
  if (!booked || !shopId) return refused('未找到该预约，请核对签到码');
  if (isOver(booked)) return refused('该预约已过期');
  keepCheckIn(booked, shopId, call.pin ?? '');
  return {};
}

function list({ page }: { page: number | string }, { pin, tenant }: Call): Answer {
  const shopId = workplaceOf(pin, tenant).shopId;
  const found = checkIns().filter((one) => one.shopId === shopId);
  const { content, last } = pageFrom0(found, page, SIZE);
  const rows = content.map(
    ({ activityName, time, voucherCode }): CheckInRow => ({
      activityName,
      verifyTime: time,
      voucherCode,
      fullVoucherCode: WHOLE + voucherCode,
    }),
  );
  return { data: { content: rows, last } };
}

/** Visits to activities that customers have booked. */
export const appointmentFunctions: GatewayFunctions = {
  'app.appointment.checkIn.detail': detail,
  'app.appointment.checkIn.save': save,
  'app.appointment.checkIn.page': list,
};
