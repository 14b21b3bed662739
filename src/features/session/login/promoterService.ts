import { request } from '#/net/request';

// Promoters sell for a manufacturer in the store.

/** Whether a promoter still has to prove who they are. */
export const queryPromoterStatus = () =>
  request<{ needVerify?: boolean }>({ functionId: 'app.promoter.status.query', method: 'GET', params: {} });

export const queryCheckInStatus = (params: object = {}) =>
  request<{ needChecked?: boolean; checked?: boolean; checkInTime?: string }>({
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
