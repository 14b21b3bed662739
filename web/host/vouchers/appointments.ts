/*
 * Makes a voucher of each appointment in the gateway's data, with scannedCodeOf for the scanner
 * and voucherCode for typing.
 */
import { appointments, scannedCodeOf } from '../../../gateway/verification/data/appointments';
import type { Voucher } from './voucher';

export const bookedVisits: readonly Voucher[] = appointments.map((one) => ({
  name: `预约 ${one.activityName}`,
  code: scannedCodeOf(one),
  number: one.voucherCode,
}));
