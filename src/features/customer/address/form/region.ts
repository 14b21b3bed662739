import type { Area, ChosenArea } from '#/components/area/areaRecords';
import type { ShopInfo } from '#/features/session/sessionRecords';
import type { CustomerAddress } from '../addressRecords';

type Id = string | number;

/** The four levels of a region; the third is the county. A level without an area is an empty text. */
export interface Region {
  province: Id;
  provinceName: string;
  city: Id;
  cityName: string;
  area: Id;
  areaName: string;
  street: Id;
  streetName: string;
}

/** The region that the goods were priced for. */
export interface CartLocation {
  /** Province, city, county and street, joined by "-"; their names in the same way. */
  productCartLocationId?: string;
  productCartLocationName?: string;
}

type AddressLevels = Partial<
  Pick<
    CustomerAddress,
    'provinceId' | 'provinceName' | 'cityId' | 'cityName' | 'countyId' | 'countyName' | 'townId' | 'townName'
  >
>;

export const regionOfAddress = (address: AddressLevels = {}): Region => ({
  province: address.provinceId || '',
  provinceName: address.provinceName || '',
  city: address.cityId || '',
  cityName: address.cityName || '',
  area: address.countyId || '',
  areaName: address.countyName || '',
  // 0 says that there is none.
  street: address.townId ?? '',
  streetName: address.townName || '',
});

export const regionOfShop = (shop: Partial<ShopInfo>): Region =>
  regionOfAddress({
    provinceId: shop.storeAddressProvince,
    provinceName: shop.storeAddressProvinceName,
    cityId: shop.storeAddressCity,
    cityName: shop.storeAddressCityName,
    countyId: shop.storeAddressCountry,
    countyName: shop.storeAddressCountryName,
    townId: shop.storeAddressStreet || '',
    townName: shop.storeAddressStreetName,
  });

export function regionOfCart({ productCartLocationId = '', productCartLocationName = '' }: CartLocation = {}): Region {
  const ids = productCartLocationId.split('-');
  const id = (level: number) => {
    const number = Number.parseInt(ids[level] ?? '', 10);
    return Number.isNaN(number) ? '' : number;
  };
  const names = productCartLocationName.split('-');
  // Names that are written without a sign between them are no province.
  const name = (level: number) => (ids.length > 1 && names.length < 2 ? '' : (names[level] ?? ''));
  return {
    province: id(0),
    provinceName: name(0),
    city: id(1),
    cityName: name(1),
    area: id(2),
    areaName: name(2),
    street: id(3),
    streetName: name(3),
  };
}

/** The choice of an area picker, province first. "0" stands for no street. */
export const regionOfChoice = ([province, city, area, street]: readonly ChosenArea[]): Region => ({
  province: province?.value ?? '',
  provinceName: province?.name ?? '',
  city: city?.value ?? '',
  cityName: city?.name ?? '',
  area: area?.value ?? '',
  areaName: area?.name ?? '',
  street: street?.value ?? '',
  streetName: street?.value === '0' ? '' : (street?.name ?? ''),
});

interface AreaLists {
  province: readonly Area[];
  city: readonly Area[];
  area: readonly Area[];
  street: readonly Area[];
}

const find = (areas: readonly Area[], id: Id) => areas.find(({ areaId }) => String(areaId) === String(id));

/** With the names that only the lists know. */
export const namedRegion = (region: Region, lists: AreaLists): Region => ({
  ...region,
  provinceName: region.provinceName || find(lists.province, region.province)?.name || '',
  cityName: region.cityName || find(lists.city, region.city)?.name || '',
  areaName: region.areaName || find(lists.area, region.area)?.name || '',
  streetName: region.streetName || find(lists.street, region.street)?.name || '',
});

/** The lists that belong to a region: any page may have loaded others since, whose cities lie elsewhere. */
export function listsOf(region: Region, lists: AreaLists): AreaLists {
  const city = find(lists.city, region.city) ? lists.city : [];
  const area = city.length && find(lists.area, region.area) ? lists.area : [];
  const street = area.length && find(lists.street, region.street) ? lists.street : [];
  return { province: lists.province, city, area, street };
}
