import type { CustomerAddress } from './addressRecords';

type Names = Partial<Pick<CustomerAddress, 'provinceName' | 'cityName' | 'countyName' | 'townName'>>;

/** The names of a region, from the province down. A municipality is province and city in one. */
export const regionNames = ({ provinceName, cityName, countyName, townName }: Names): string[] =>
  [provinceName, cityName === provinceName ? '' : cityName, countyName, townName].filter((name): name is string =>
    Boolean(name),
  );

/** Region and detail in one. */
export const addressText = (address: Names & Pick<CustomerAddress, 'addressDetail'>): string =>
  [...regionNames(address), address.addressDetail].join('');
