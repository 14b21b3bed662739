import { request } from '#/net/request';

// Promoters sell for a manufacturer in the store.

/** Whether a promoter still has to prove who they are. */
export const queryPromoterStatus = () =>
  request<{ needVerify?: boolean }>({ functionId: 'app.promoter.status.query', method: 'GET', params: {} });
