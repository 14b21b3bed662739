interface Region {
  provinceId?: string | number;
  cityId?: string | number;
  countyId?: string | number;
  townId?: string | number;
}

/** A region as the cart service writes it: province, city, county and town. */
export const handleLocationId = ({ provinceId, cityId, countyId, townId }: Region): string =>
  [provinceId, cityId, countyId, townId].join('-');

type LocationId = string | null | undefined;
const withoutEnd = (locationId: LocationId) => locationId?.replace(/(-0?)+$/, '');

/** Where there is no town, some end with "0" and others with nothing. */
export const isSameLocation = (one: LocationId, other: LocationId): boolean => withoutEnd(one) === withoutEnd(other);
