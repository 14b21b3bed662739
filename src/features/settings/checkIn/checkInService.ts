import { request } from '#/net/request';

export const queryCheckInStatus = (params: object = {}) =>
  request<{ needChecked?: boolean | null; checked?: boolean | null; checkInTime?: string }>({
    functionId: 'app.promoter.dailyManage.checkInStatus',
    method: 'GET',
    params,
  });

/** Checks a promoter in for the day, at the place where they are. */
export const promoterCheckIn = (params: { lon: string; lat: string; address: string }) =>
  request<{ success?: boolean; checkInTime?: string }>({
    functionId: 'app.promoter.dailyManage.checkIn',
    method: 'GET',
    params,
  });
