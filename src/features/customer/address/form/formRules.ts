import type { CustomerInfo } from '#/features/session/sessionRecords';
import { isPhoneCorrect } from '#/i18n/tenant';
import { isMasked } from '#/shell/utils';
import type { CustomerAddress } from '../addressRecords';
import type { Region } from './region';

export interface AddressForm {
  /** Set when the address is kept already. */
  addressId: string | null;
  name: string;
  phone: string;
  /** "0852"; empty when none was chosen. */
  cartIntentPhoneCode: string;
  addressDetail: string;
  selectAddress: Region;
}

export function isPhoneReady({ phone, cartIntentPhoneCode, addressId }: AddressForm): boolean {
  // The number of a kept address is known with "*" in its middle only.
  return isPhoneCorrect(phone.trim(), cartIntentPhoneCode) || (isMasked(phone) && addressId !== null);
}

/** Whether the form can be sent. */
export const canClick = (form: AddressForm): boolean =>
  form.name.trim() !== '' &&
  form.addressDetail.trim() !== '' &&
  isPhoneReady(form) &&
  Boolean(form.selectAddress.province);

interface Owner {
  pin: string;
  flagInfo?: CustomerInfo['flagInfo'];
}

/** What is sent to be kept. */
export function addressOf(form: AddressForm, { pin, flagInfo }: Owner): CustomerAddress {
  const { addressId, name, phone, cartIntentPhoneCode, addressDetail, selectAddress: region } = form;
  const { provinceName, cityName, areaName, streetName } = region;
  return {
    pin,
    name: name.trim(),
    provinceId: region.province,
    cityId: region.city,
    countyId: region.area,
    townId: region.street,
    provinceName,
    cityName,
    countyName: areaName,
    townName: streetName,
    addressDetail,
    fullAddress: [provinceName, cityName, areaName, streetName, addressDetail].join(''),
    areaCode: cartIntentPhoneCode,
    mobile: phone,
    ...(addressId ? { addressId } : { flagInfo }),
  };
}
