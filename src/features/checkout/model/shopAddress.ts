/*
 * Builds the pick-up address from the store's record and fills in whatever is missing, so that no
 * part is left undefined.
 */
import type { ShopInfo } from '#/features/session/sessionRecords';
import type { ShopAddress } from '../settlementRecords';

/** Where goods are picked up: every request of a checkout carries it. */
export function shopAddressOf(shop: Partial<ShopInfo>): ShopAddress {
  const provinceName = shop.storeAddressProvinceName ?? '';
  const cityName = shop.storeAddressCityName ?? '';
  const countyName = shop.storeAddressCountryName ?? '';
  const townName = shop.storeAddressStreetName || '';
  const addressDetail = shop.storeAddressDetail ?? '';
  // The parts are joined without a separator, so a missing one leaves no gap. A missing or empty
  // town id becomes the number 0, unlike the other ids.
  return {
    provinceId: shop.storeAddressProvince ?? '',
    cityId: shop.storeAddressCity ?? '',
    countyId: shop.storeAddressCountry ?? '',
    townId: shop.storeAddressStreet || 0,
    provinceName,
    cityName,
    countyName,
    townName,
    fullAddress: [provinceName, cityName, countyName, townName, addressDetail].join(''),
    addressDetail,
  };
}
