import type { AccountTypeEnum, deptTypeEnum } from '#/shell/enums';
import type { StaffUserInfo } from '#/shell/Global';

type ValueOf<T> = T[keyof T];
export type AccountType = ValueOf<typeof AccountTypeEnum>;

/** The signed-in staff member. */
export interface UserInfo extends StaffUserInfo {
  userName?: string;
  mobile?: string;
  /** Address of the avatar. */
  icon?: string;
  sex?: 'MALE' | 'FEMALE';
  tenantId?: string;
  accountType?: number;
  userDeptType?: ValueOf<typeof deptTypeEnum>;
  /** The departments from the top down, joined by "-". */
  deptNamePath?: string;
  deptCode?: string;
  internal?: boolean;
  /** None for staff without a store. */
  shopId?: number | null;
  shopName?: string;
  bStoreName?: string;
  /** 1 while a franchise store is chosen, 2 for the staff of one. */
  franchiseStoreRole?: number | null;
}

/** The staff member's store. */
export interface ShopInfo {
  id: number;
  name: string;
  /** Its warehouse; requests name it `whId` or `whid`. */
  siteId: string;
  storeAddressProvince: string;
  storeAddressProvinceName: string;
  storeAddressCity: string;
  storeAddressCityName: string;
  /** The county. */
  storeAddressCountry: string;
  storeAddressCountryName: string;
  storeAddressStreet?: string;
  storeAddressStreetName?: string;
  storeAddressDetail?: string;
  /** The store may sell with the education discount. */
  appleEduQualification?: boolean;
  /** Customer account of this till, for sales without a customer. */
  publicPin?: string;
}

/** The customer of the sale in progress. */
export interface CustomerInfo {
  pin: string;
  /** Masked. */
  mobile?: string;
  nickname?: string;
  /** Masked, as is the e-mail. What is masked comes encrypted, too. */
  realname?: string;
  email?: string;
  realNameEncrypt?: string;
  mobileEncrypt?: string;
  emailEncrypt?: string;
  /** Of the phone number. */
  countryCode?: string;
  /** Address of the avatar. */
  yunMidImageUrl?: string;
  /** 90 for companies. */
  userLevel?: number;
  flagInfo?: string;
  userTypeNameList?: readonly string[];
  /** Categories that the customer is interested in. */
  intentCateList?: readonly object[];
  /** Earlier visits. */
  thdList?: readonly object[];
  sourceType?: number | string;
}

/** Where the goods go: it decides on stock and prices. */
export interface RegionalAddress {
  provinceId: string | number;
  provinceName: string;
  cityId: string | number;
  cityName: string;
  countyId: string | number;
  countyName: string;
  /** 0 or "0" where there is no town. */
  townId: string | number;
  townName: string;
  /** It was chosen on a cart or checkout page that has closed. */
  pageBack?: boolean;
  /** The customer's address that it comes from. */
  addressId?: string;
}
