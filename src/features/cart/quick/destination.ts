/*
 * Works out where a quick sale goes, as codes for searches and as a location for added goods. Each
 * call reads the store afresh and takes either the sale's own address or the shop's region as a
 * whole, so the two are never mixed.
 */
import { regionOf } from '#/features/session/customer';
import { getStore } from '#/shell/store';
import type { CartAddition } from '../cartRecords';
import { handleLocationId } from '../settle/locationId';

const state = () => getStore().getState();
/**
 * Null and undefined become an empty string, while a code of 0 stays '0'.
 */
const text = (code: unknown) => String(code ?? '');

const storeRegion = () => regionOf(state().Common.shopInfo);

/** Where the quick sale goes, as searches name it. */
export function regionCodes() {
  const { quickSaleAddressVo } = state().SmartComfortHome.smartQuickPayInfo;
  // The province decides: an address without one is passed over even if it has a city.
  const { provinceId, cityId, countyId, townId } = quickSaleAddressVo?.provinceId ? quickSaleAddressVo : storeRegion();
  return {
    provinceCode: text(provinceId),
    cityCode: text(cityId),
    countyCode: text(countyId),
    townCode: text(townId),
  };
}

/** Where goods that are added go. */
export function destination(): Pick<CartAddition, 'locationId' | 'locationName' | 'addressId'> {
  const { checkAddress } = state().ProductCartForQuick;
  const place = checkAddress?.provinceId ? checkAddress : storeRegion();
  if (!place.provinceId) return { locationId: '', locationName: '', addressId: '' };
  const { provinceName, cityName, countyName, townName, townId, addressId = '' } = place;
  // `join` writes missing names as nothing, so a place without a town gives just province, city
  // and county.
  return {
    locationId: handleLocationId({ ...place, townId: townId || 0 }),
    locationName: [provinceName, cityName, countyName, townName].join(''),
    addressId,
  };
}
