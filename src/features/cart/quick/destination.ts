import { getStore } from '#/shell/store';
import type { CartAddition } from '../records';
import { handleLocationId } from '../settle/locationId';

const state = () => getStore().getState();
const text = (code: unknown) => String(code ?? '');

/** Where the quick sale goes, as searches name it: to the customer, or else to the store's region. */
export function regionCodes() {
  const { SmartComfortHome, Common } = state();
  const address = SmartComfortHome.smartQuickPayInfo.quickSaleAddressVo;
  const { shopInfo } = Common;
  const [province, city, county, town] = address?.provinceId
    ? [address.provinceId, address.cityId, address.countyId, address.townId]
    : [
        shopInfo.storeAddressProvince,
        shopInfo.storeAddressCity,
        shopInfo.storeAddressCountry,
        shopInfo.storeAddressStreet,
      ];
  return { provinceCode: text(province), cityCode: text(city), countyCode: text(county), townCode: text(town) };
}

/** Where goods that are added go: to the cart's address, or else to the customer's usual one or the store's region. */
export function destination(): Pick<CartAddition, 'locationId' | 'locationName' | 'addressId'> {
  const { ProductCartForQuick, Common } = state();
  const { checkAddress } = ProductCartForQuick;
  const region = checkAddress?.provinceId ? checkAddress : Common.regionalAddress;
  if (!region.provinceId) return { locationId: '', locationName: '', addressId: '' };
  const { provinceName, cityName, countyName, townName, townId, addressId = '' } = region;
  return {
    locationId: handleLocationId({ ...region, townId: townId || 0 }),
    locationName: [provinceName, cityName, countyName, townName].join(''),
    addressId,
  };
}
