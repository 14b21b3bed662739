import type { CustomerInfo } from '#/features/session/records';
import { request } from '#/net/request';
import type { ParkedCartEntry } from '../records';

export interface ParkedSearch {
  /** 0: parked in the store, 9: negotiated with a customer. */
  cartType: number | string;
  customerName?: string;
  customerPhone?: string;
  customerPin?: string;
}

/** The customer of a parked cart. */
export type ParkedCustomer = Pick<CustomerInfo, 'pin' | 'mobile' | 'nickname' | 'yunMidImageUrl'>;

export const getQueryHangingOrder = (params: ParkedSearch) =>
  request<readonly ParkedCartEntry[]>({
    functionId: 'app.cart.cartIntent.getCartIntentList',
    method: 'GET',
    bigNumKeys: ['id'],
    numKeys: ['num'],
    params,
  });

export const delHangOrder = (data: { id: string }) =>
  request({ sys: 'tarnGW', url: 'app.cart.cartIntent.deleteCartIntent', method: 'POST', data });

interface CustomerQuery {
  customerPinSet: readonly string[];
  shopId?: number | null;
  interfaceVersion: 1;
  size: number;
}

export const getUserInfo = (data: CustomerQuery) =>
  request<{ list?: readonly ParkedCustomer[] | null }>({
    sys: 'tarnGW',
    url: 'app.authorize.getEffectiveCustomerList',
    method: 'POST',
    data,
  });
