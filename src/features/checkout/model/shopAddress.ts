import type { ShopInfo } from '#/features/session/records';
import type { ShopAddress } from '../records';

/** Where goods are picked up: every request of a checkout carries it. */
export function shopAddressOf(shop: Partial<ShopInfo>): ShopAddress {
  const { storeAddressProvinceName = '', storeAddressCityName = '', storeAddressCountryName = '' } = shop;
  const townName = shop.storeAddressStreetName || '';
  const addressDetail = shop.storeAddressDetail ?? '';
  return {
    provinceId: shop.storeAddressProvince ?? '',
    cityId: shop.storeAddressCity ?? '',
    countyId: shop.storeAddressCountry ?? '',
    townId: shop.storeAddressStreet || 0,
    provinceName: storeAddressProvinceName,
    cityName: storeAddressCityName,
    countyName: storeAddressCountryName,
    townName,
    fullAddress: `${storeAddressProvinceName}${storeAddressCityName}${storeAddressCountryName}${townName}${addressDetail}`,
    addressDetail,
  };
}
