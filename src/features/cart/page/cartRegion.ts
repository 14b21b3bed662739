/*
 * Turns the different forms of a destination into regions and text. A chosen address comes first,
 * then the location stored with the cart; the line of text falls back on the store's names last.
 * Stored locations are ids or names joined by hyphens, from province down to town, and
 * storeLocation writes the same form.
 */
import type { CustomerAddress } from '#/features/customer/address/addressRecords';
import type { RegionalAddress, ShopInfo } from '#/features/session/sessionRecords';
import type { CartInfo } from '../cartRecords';

type Region = Partial<RegionalAddress>;
type Address = Partial<CustomerAddress> | null;

/**
 * Missing ids become empty strings, while missing names stay undefined.
 */
export function regionOfAddress(address: Partial<CustomerAddress>): Region {
  const { provinceName, cityName, countyName, townName, addressId } = address;
  return {
    provinceId: String(address.provinceId ?? ''),
    cityId: String(address.cityId ?? ''),
    countyId: String(address.countyId ?? ''),
    townId: String(address.townId ?? ''),
    provinceName,
    cityName,
    countyName,
    townName,
    addressId,
  };
}

/** Where the cart goes; nothing while that isn't known. */
export function regionOfCart(address: Address, { locationId, locationName }: Partial<CartInfo>): Region | undefined {
  if (address?.addressId) return regionOfAddress(address);
  // Ids and names are needed together; with only one of them the region counts as unknown.
  if (!locationId || !locationName) return undefined;
  // Missing parts at the end become empty: "1-2-3" gives townId "".
  const [provinceId = '', cityId = '', countyId = '', townId = ''] = locationId.split('-');
  const [provinceName = '', cityName = '', countyName = '', townName = ''] = locationName.split('-');
  return { provinceId, cityId, countyId, townId, provinceName, cityName, countyName, townName };
}

/**
 * The order, from province to street, has to match that of the ids in storeLocation.
 */
const namesOf = (shop: Partial<ShopInfo>) => [
  shop.storeAddressProvinceName,
  shop.storeAddressCityName,
  shop.storeAddressCountryName,
  shop.storeAddressStreetName,
];

/** The cart's destination in one line. */
export const addressLine = (address: Address, cart: Partial<CartInfo>, shop: Partial<ShopInfo>): string =>
  address?.fullAddress || cart.locationName?.replaceAll('-', ' ') || namesOf(shop).join(' ');

/** The store's region, as forms begin with it. */
export const storeLocation = (shop: Partial<ShopInfo>) => ({
  productCartLocationId: [
    shop.storeAddressProvince,
    shop.storeAddressCity,
    shop.storeAddressCountry,
    shop.storeAddressStreet || '0',
  ].join('-'),
  productCartLocationName: namesOf(shop).filter(Boolean).join('-'),
});
