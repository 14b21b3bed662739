import { getStore } from '#/shell/store';
import type { CartAddition } from '../records';
import { handleLocationId } from '../settle/locationId';

const state = () => getStore().getState();
const text = (code: unknown) => String(code ?? '');

/** The cart's address, or else the customer's usual one or the store's region. */
function region() {
  const { ProductCartForQuick, Common } = state();
  const { checkAddress } = ProductCartForQuick;
  return checkAddress?.provinceId ? checkAddress : Common.regionalAddress;
}

/** Where the quick sale goes, as searches name it. */
export function regionCodes() {
  const { quickSaleAddressVo } = state().SmartComfortHome.smartQuickPayInfo;
  const { provinceId, cityId, countyId, townId } = quickSaleAddressVo?.provinceId ? quickSaleAddressVo : region();
  return {
    provinceCode: text(provinceId),
    cityCode: text(cityId),
    countyCode: text(countyId),
    townCode: text(townId),
  };
}

/** Where goods that are added go. */
export function destination(): Pick<CartAddition, 'locationId' | 'locationName' | 'addressId'> {
  const place = region();
  if (!place.provinceId) return { locationId: '', locationName: '', addressId: '' };
  const { provinceName, cityName, countyName, townName, townId, addressId = '' } = place;
  return {
    locationId: handleLocationId({ ...place, townId: townId || 0 }),
    locationName: [provinceName, cityName, countyName, townName].join(''),
    addressId,
  };
}
