import type { RecordsPage } from '#/components/common/recordPages';
import { request } from '#/net/request';
import type { CheckInDetail, CheckInRow, VoucherKey } from './appointment';

export interface CheckInRequest {
  voucherCode: string;
  activityCode?: string;
}

export const queryCheckInDetail = (params: VoucherKey) =>
  request<CheckInDetail>({ functionId: 'app.appointment.checkIn.detail', method: 'GET', params });

export const saveCheckIn = (params: CheckInRequest) =>
  request({ functionId: 'app.appointment.checkIn.save', method: 'POST', params });

export const queryCheckInHistory = (_: object, page: number) =>
  request<RecordsPage<CheckInRow>>({ functionId: 'app.appointment.checkIn.page', method: 'GET', params: { page } });
