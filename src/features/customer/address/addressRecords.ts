import type { CustomerInfo } from '#/features/session/sessionRecords';

type AreaId = string | number;

/** Where a customer's goods can go. Answers and requests have the same record. */
export interface CustomerAddress {
  /** Absent while the address is being created. */
  addressId?: string;
  /** The customer's; sent with a save. */
  pin?: string;
  name?: string;
  /** A saved one comes back with "*" in its middle. */
  mobile?: string;
  /** The whole number, sealed: for who has to call. */
  encMobile?: string;
  /** Of the phone: "0086". Empty when none was chosen. */
  areaCode?: string;
  provinceId: AreaId;
  provinceName: string;
  cityId: AreaId;
  cityName: string;
  countyId: AreaId;
  countyName: string;
  /** 0 or "0" where there is no street. */
  townId: AreaId;
  townName: string;
  addressDetail?: string;
  /** Region and detail in one. */
  fullAddress?: string;
  addressDefault?: boolean;
  /** Goods can be delivered there: only `true` says so. */
  effectiveFlag?: boolean;
  /** The customer's; sent with a new address. */
  flagInfo?: CustomerInfo['flagInfo'];
}

/** The answer to a question for a customer's addresses. */
export interface AddressBook {
  addressList?: readonly CustomerAddress[] | null;
  /** Staff may add addresses for this customer. */
  addAddressPermission?: boolean;
  /** So many addresses at most; 0 for any number. */
  maxNum?: number;
}

/** What was read out of a text that holds name, phone and address. Without a province nothing was. */
export type ReadAddress = Partial<Omit<CustomerAddress, 'mobile'>> & { phone?: string | number | null };

/** A chosen address goes back with it: `isNew` when it was added, and the page that asked comes back over the list. */
export type OnAddress = (address: CustomerAddress, isNew?: boolean) => void;
