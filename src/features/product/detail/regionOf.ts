import type { ChosenArea } from '#/components/area/records';
import type { RegionalAddress } from '#/features/session/records';

/** The region that was chosen in the area picker, two to four levels deep. */
export function regionOf([province, city, county, town]: readonly ChosenArea[]): Partial<RegionalAddress> {
  return {
    provinceName: province?.name,
    provinceId: province?.value,
    cityName: city?.name,
    cityId: city?.value,
    ...(county && { countyName: county.name, countyId: county.value }),
    ...(town && { townId: town.value, townName: town.value === '0' ? '' : town.name }),
  };
}
