interface Region {
  provinceId?: string | number;
  cityId?: string | number;
  countyId?: string | number;
  townId?: string | number;
}

/** A region as the cart service writes it: province, city, county and town. */
export const handleLocationId = ({ provinceId, cityId, countyId, townId }: Region): string =>
  [provinceId, cityId, countyId, townId].join('-');
