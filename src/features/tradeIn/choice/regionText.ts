/*
 * Turns the stored recycling region into a line of text and converts it to and from the shape that
 * the region panel uses. The two shapes name things differently: "province" is a name in the store
 * but a code in the panel.
 */
import type { Region } from '#/features/customer/address/form/region';
import type { RenewGpsData } from '../tradeInRecords';

/**
 * Empty parts are dropped before joining, so no double spaces arise: "A", "B", nothing and "D"
 * give "A B D". A region without names gives an empty string, which callers can test.
 */
export const regionText = ({ province, city, district, street }: RenewGpsData): string =>
  [province, city, district, street].filter(Boolean).join(' ');

/** As the choice of a region knows it. */
export const toRegion = (region: RenewGpsData): Region => ({
  province: region.provinceRegionCode,
  provinceName: region.province,
  city: region.cityRegionCode,
  cityName: region.city,
  area: region.districtRegionCode,
  areaName: region.district,
  street: region.streetRegionCode,
  streetName: region.street,
});

/**
 * Undoes the conversion above for names and codes. The panel's shape has no coordinates, so they
 * are emptied here and those of the earlier region don't stay behind.
 */
export const fromRegion = (region: Region): RenewGpsData => ({
  province: region.provinceName,
  provinceRegionCode: region.province,
  city: region.cityName,
  cityRegionCode: region.city,
  district: region.areaName,
  districtRegionCode: region.area,
  street: region.streetName,
  streetRegionCode: region.street,
  latitude: '',
  longitude: '',
});
