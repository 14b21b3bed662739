import { request } from '#/net/request';
import type { BindRequest, MainOrderPage, MainOrderSearch, UnbindRequest } from './bindingRecords';

/** Some come as numbers, and can be too long for one. */
const bigNumKeys = ['orderIdStr', 'dispatcherOrderSN', 'skuUuid', 'skuId', 'skuCode'];

/** Finds main orders, in the other channel unless told otherwise. */
export const searchMainOrders = ({ bindMethod = 'phone', ...params }: MainOrderSearch = {}) =>
  request<MainOrderPage>({
    functionId:
      bindMethod === 'phone' ? 'app.ordering.order.queryStarOrderForPage' : 'app.ordering.order.queryOrderForPage',
    method: 'POST',
    bigNumKeys,
    params,
  });

export const bindWarranty = (params: BindRequest) =>
  request({
    functionId: 'app.ordering.ew.createBind',
    method: 'POST',
    header: { 'Content-Type': 'application/json' },
    params,
  });

export const unbindWarranty = (params: UnbindRequest) =>
  request({ functionId: 'app.ordering.ew.unbind', method: 'GET', params });
