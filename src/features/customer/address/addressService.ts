import type { Area } from '#/components/area/areaRecords';
import { request } from '#/net/request';
import type { AddressBook, CustomerAddress, ReadAddress } from './addressRecords';

const bigNumKeys = ['addressId', 'areaCode'];

/** The areas that one consists of. */
export const getArea = (areaId: number | string) =>
  request<readonly Area[]>({
    sys: 'tarnGW',
    url: 'app.cart.area.getChildAreaList',
    method: 'GET',
    data: { body: { areaId } },
  });

/** Where a customer's goods can go; with an `addressId`, that address alone. */
export const getAddress = (params: { pin: string; addressId?: string }) =>
  request<AddressBook>({ functionId: 'app.cart.address.queryAddress', bigNumKeys, params });

/** Answers with the address as it is kept, the only one in the list. */
export const addAddress = (address: CustomerAddress) =>
  request<readonly CustomerAddress[]>({
    sys: 'tarnGW',
    url: 'app.cart.address.insertAddress',
    method: 'POST',
    bigNumKeys,
    data: address,
  });

export const updateAddress = (address: CustomerAddress) =>
  request<readonly CustomerAddress[]>({
    sys: 'tarnGW',
    url: 'app.cart.address.updateAddress',
    method: 'POST',
    bigNumKeys,
    data: address,
  });

/** Reads name, phone and address out of a text. */
export const analysizeAddress = (params: { address: string }) =>
  request<ReadAddress>({ sys: 'tarnGW', url: 'app.ai.address', method: 'GET', data: params });
