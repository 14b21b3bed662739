/*
 * Holds the three requests about booked visits: one booking, the saving of a check-in, and a page
 * of the history. Both reads pass bigNumKeys, so that long codes arrive as text.
 */
import type { RecordsPage } from '#/components/list/recordPages';
import { request } from '#/net/request';
import type { CheckInDetail, CheckInRow, VoucherKey } from './appointment';

export interface CheckInRequest {
  voucherCode: string;
  activityCode?: string;
}

/** Numbers that can be too long for one, and a code that is compared as text. */
const bigNumKeys = ['voucherCode', 'fullVoucherCode', 'activityCode', 'receiveFormNum', 'voucherStatus'];

export const queryCheckInDetail = (params: VoucherKey) =>
  request<CheckInDetail>({ functionId: 'app.appointment.checkIn.detail', method: 'GET', bigNumKeys, params });

export const saveCheckIn = (params: CheckInRequest) =>
  request({ functionId: 'app.appointment.checkIn.save', method: 'POST', params });

/**
 * The first parameter fills the place of the filter that useRecords passes; only the page is sent.
 */
export const queryCheckInHistory = (_: object, page: number) =>
  request<RecordsPage<CheckInRow>>({
    functionId: 'app.appointment.checkIn.page',
    method: 'GET',
    bigNumKeys,
    params: { page },
  });
