import type { ContractAddress, ContractCustomer } from './contractRecords';

/** What a contract says of its customer, readable. */
export interface PlainCustomer {
  name?: string;
  mobile?: string;
  /** Street and house. */
  address?: string;
}

/** The customer of the contract that is sold from. */
export interface ContractBuyer extends ContractCustomer {
  /** Spelled so by everybody who reads it. */
  cumstomerPhone?: string;
  customerName?: string;
  addressDetail: ContractAddress & {
    provinceId?: string | number;
    cityId?: string | number;
    countyId?: string | number;
    /** 0 where there is no town. */
    townId: string | number;
    addressDetail?: string;
  };
}

export function handleCustomInfo(customer?: ContractCustomer | null, plain: PlainCustomer = {}): ContractBuyer {
  const place = customer?.addressDetail ?? {};
  return {
    ...customer,
    cumstomerPhone: plain.mobile,
    customerName: plain.name,
    addressDetail: {
      ...place,
      provinceId: place.provinceCode,
      cityId: place.cityCode,
      countyId: place.countyCode,
      townId: place.townCode || 0,
      addressDetail: plain.address,
    },
  };
}
