import type { Area } from '#/components/area/records';
import { request } from '#/net/request';
import type { CustomerAddress } from './addressModel';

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
  request<{ addressList?: readonly CustomerAddress[] | null; addAddressPermission?: boolean; maxNum?: number }>({
    functionId: 'app.cart.address.queryAddress',
    params,
  });
