import { request } from '#/net/request';

// Promoters sell for a manufacturer in the store.

/** Whether who signs in is a promoter who still has to prove it. */
export const queryPromoterStatus = () =>
  request<{ needVerify?: boolean }>({ functionId: 'app.promoter.status.query', method: 'GET', params: {} });
