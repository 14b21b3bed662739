import { dispatch } from '#/shell/store';
import type { Region } from './region';

const COUNTRY = 4744;

/** Loads the area lists down to a region's streets; without a region the provinces alone. */
export function loadAreas({ province, city, area }: Region): void {
  const isKnown = Boolean(province);
  void dispatch({
    type: 'address/getProvinceInfo',
    params: isKnown ? { provinceId: province, cityId: city, countyId: area } : { provinceId: COUNTRY },
    isGetCityInfo: isKnown,
    isNeedInit: isKnown,
  });
}
