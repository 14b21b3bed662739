import { t } from '#/i18n/i18n';

export const AppointmentCheckInStatusEnum = { UNUSED: '1', USED: '2', EXPIRED: '9' } as const;
type AppointmentCheckInStatus = (typeof AppointmentCheckInStatusEnum)[keyof typeof AppointmentCheckInStatusEnum];

export const AppointmentCheckInStatusNameEnum = (): Record<AppointmentCheckInStatus, string> => ({
  1: t('appointmentCheckIn'),
  2: t('checkedIn'),
  9: t('expired'),
});

/** The code of a booking: as the customer reads it, or whole, as the history keeps it. */
export type VoucherKey = { voucherCode: string } | { fullVoucherCode: string };

/** A visit to an activity that a customer has booked. */
export interface CheckInDetail {
  voucherCode: string;
  voucherStatus: AppointmentCheckInStatus;
  activityCode: string;
  activityName: string;
  customerPin: string;
  reservationTime: string;
  /** What the customer has answered to the questions of the booking. */
  formInfoCOList?: ReadonlyArray<{ title: string; value?: string | null }> | null;
  /** Who checked the customer in, and when. */
  verifyName?: string | null;
  verifyPin?: string | null;
  verifyTime?: string | null;
  /** Gifts that come with the visit. */
  receiveFormNum?: string | null;
}

export interface CheckInRow {
  activityName: string;
  verifyTime: string;
  voucherCode: string;
  fullVoucherCode: string;
}
