/*
 * Makes the three requests behind the parked carts: list them, delete one, find their customers.
 * Customers arrive under two sets of field names, which `parkedCustomerOf` brings into one form
 * before they reach the store.
 */
import type { CustomerInfo } from '#/features/session/sessionRecords';
import { request } from '#/net/request';
import type { ParkedCartEntry } from '../cartRecords';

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

/** As the service has them: the list of those who have agreed names its customers' fields in full. */
interface FoundCustomer extends Partial<ParkedCustomer> {
  customerPin?: string;
  customerNickNameShow?: string;
  customerMobilePhone?: string;
  customerProfilePic?: string;
}

/**
 * The short name wins wherever it isn't null or undefined. `{ customerPin: 'c',
 * customerMobilePhone: '138****2046' }` gives the pin 'c' and that mobile, with nickname and
 * picture undefined. Only the pin falls back to an empty string.
 */
export const parkedCustomerOf = (found: FoundCustomer): ParkedCustomer => ({
  pin: found.pin ?? found.customerPin ?? '',
  nickname: found.nickname ?? found.customerNickNameShow,
  mobile: found.mobile ?? found.customerMobilePhone,
  yunMidImageUrl: found.yunMidImageUrl ?? found.customerProfilePic,
});

interface CustomerQuery {
  customerPinSet: readonly string[];
  shopId?: number | null;
  interfaceVersion: 1;
  /**
   * The caller sets it to the number of pins that it sends.
   */
  size: number;
}

/**
 * The customers may come under `list` or `content`, so both are optional here and the caller
 * picks.
 */
export const getUserInfo = (data: CustomerQuery) =>
  request<{ list?: readonly FoundCustomer[] | null; content?: readonly FoundCustomer[] | null }>({
    sys: 'tarnGW',
    url: 'app.authorize.getEffectiveCustomerList',
    method: 'POST',
    data,
  });
