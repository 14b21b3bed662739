/*
 * Builds the region record that trade-in works with from the address fields of a store. The result
 * is either complete down to the district or the shared empty record.
 */
import type { RenewGpsData } from '#/features/tradeIn/tradeInRecords';
import type { ShopInfo } from './sessionRecords';

export const noRegion: RenewGpsData = {
  province: '',
  provinceRegionCode: '',
  city: '',
  cityRegionCode: '',
  district: '',
  districtRegionCode: '',
  street: '',
  streetRegionCode: '',
  latitude: '',
  longitude: '',
};

/** The region where a store takes old products in; `noRegion` for one without a full address. */
export function recycleRegionOf(shop: Partial<ShopInfo>): RenewGpsData {
  const { storeAddressProvinceName: province, storeAddressProvince: provinceRegionCode } = shop;
  const { storeAddressCityName: city, storeAddressCity: cityRegionCode } = shop;
  const { storeAddressCountryName: district, storeAddressCountry: districtRegionCode } = shop;
  // Names and codes count alike: a city name without its code already gives `noRegion`. That is
  // the shared object itself, so callers must not change it. A missing street is no obstacle and
  // becomes ''.
  if (!province || !provinceRegionCode || !city || !cityRegionCode || !district || !districtRegionCode) return noRegion;
  return {
    ...noRegion,
    province,
    provinceRegionCode,
    city,
    cityRegionCode,
    district,
    districtRegionCode,
    street: shop.storeAddressStreetName || '',
    streetRegionCode: shop.storeAddressStreet || '',
  };
}
