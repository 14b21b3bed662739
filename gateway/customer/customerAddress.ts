/*
 * Keeps customers' addresses and reads pasted text into the fields of one. Adding and changing
 * share `save`, which checks the form, works out the areas from the lowest id given and answers
 * with the masked address. Pasted text is only taken apart, not kept: phone first, then name, then
 * areas, and what remains is the address detail.
 */
import type { Area } from '#/components/area/areaRecords';
import { addressText } from '#/features/customer/address/addressText';
import { seal } from '../core/sealed';
import type { Answer, GatewayFunctions } from '../core/types';
import { hongKong } from '../core/words/hongKong';
import { areasOf, ROOT } from './data/areas';
import {
  addressesOf,
  addressOf,
  isReached,
  type KeptAddress,
  keepAddress,
  levelsOf,
  MOST_ADDRESSES,
  pathTo,
} from './data/customerAddresses';
import { customerOf, isPhone, isWalkIn, maskedPhone } from './data/customers';

interface AddressForm extends Partial<Record<keyof KeptAddress, string | number | null>> {
  pin?: string;
  name?: string;
  mobile?: string;
  addressDetail?: string;
}

/**
 * The kept address is spread first, so that the masked phone replaces the full one, which goes out
 * only sealed.
 */
const answered = (address: KeptAddress) => ({
  ...address,
  mobile: maskedPhone(address.mobile),
  encMobile: seal('contact', address.mobile),
  fullAddress: addressText(address),
  effectiveFlag: isReached(address),
});

const refuse = (message: string): Answer => ({ success: false, resCode: 'RA0400', message });

/**
 * With `known` this changes an address and leaves its default flag as it was; without it, it adds
 * one, which becomes the default if it is the customer's first.
 */
function save(form: AddressForm, known?: KeptAddress): Answer {
  const { pin = '', name = '', mobile = '', addressDetail = '' } = form;
  if (!customerOf(pin)) return refuse('没有这位顾客');
  // The form's code goes first, then the kept one, then a guess by length: 61230101 has eight
  // digits and gets 0852, other lengths get 0086.
  const areaCode = String(form.areaCode || known?.areaCode || (mobile.length === 8 ? '0852' : '0086'));
  const isHidden = mobile.includes('*');
  // A form for a kept address may send the phone back masked. The asterisks then stand for the
  // kept number, which is stored again; a new address has no such number, so there they are
  // refused.
  if (isHidden ? !known : !isPhone(areaCode, mobile)) return refuse('手机号格式不正确');
  // Goes from town up to province and takes the first id that leads to a path, so the most precise
  // one given decides the levels above it.
  const path = [form.townId, form.countyId, form.cityId, form.provinceId].map((id) => pathTo(id)).find((one) => one[0]);
  if (!name.trim() || !addressDetail.trim() || !path) return refuse('地址不完整');
  const address = keepAddress(pin, {
    addressId: known?.addressId ?? '',
    name,
    mobile: isHidden ? (known?.mobile ?? '') : mobile,
    areaCode,
    ...levelsOf(path),
    addressDetail,
    addressDefault: known ? known.addressDefault : addressesOf(pin).length === 0,
  });
  return { data: [answered(address)] };
}

/** "浙江省" is also written "浙江", "滨江区" "滨江", and in Hong Kong "區" for "区". */
const namesOf = ({ name }: Area): string[] =>
  [name, hongKong(name), name.length > 2 ? name.replace(/^中国|(省|市|区|街道)$/g, '') : name].filter(Boolean);

/** Hong Kong's addresses name these, and rarely the district. */
const neighbourhoods: Readonly<Record<string, RegExp>> = {
  中西区: /中環|上環|西環|半山/,
  油尖旺区: /尖沙咀|油麻地|旺角/,
  沙田区: /大圍|馬鞍山|火炭/,
};

/** The areas that a text names, from the province down, and what stands behind them. */
function readAreas(text: string): { path: Area[]; rest: string } {
  // Searches depth first and stops at the first area that fits, so the order of areasOf decides
  // between several.
  const find = (from: unknown, rest: string): { path: Area[]; rest: string } | undefined => {
    for (const area of areasOf(from)) {
      const name = namesOf(area).find((one) => rest.includes(one));
      // After an area's name the text is cut behind it, but a neighbourhood is cut in front: 尖沙咀
      // leads to 油尖旺区 and stays in the address. An area without neighbourhoods gets a pattern that
      // matches nothing, hence -1.
      const start = name ? rest.indexOf(name) + name.length : rest.search(neighbourhoods[area.name] ?? /(?!)/);
      const after = start < 0 ? rest : rest.slice(start);
      // Looks below an area even if the text doesn't name it, so a city or district alone still
      // brings its province into the path.
      const below = find(area.areaId, after);
      if (below) return { path: [area, ...below.path], rest: below.rest };
      if (start >= 0) return { path: [area], rest: after };
    }
    return undefined;
  };
  return find(ROOT, text) ?? { path: [], rest: text };
}

/** Reads name, phone and address out of what someone has pasted. */
function recognise(text: string): Answer {
  // Takes eleven digits from 13 to 19, or eight from 2 to 9, with spaces between groups. The
  // checks on both sides keep it from cutting a phone out of a longer number.
  const phone = /(?<!\d)(1[3-9]\d ?\d{4} ?\d{4}|[2-9]\d{3} ?\d{4})(?!\d)/.exec(text)?.[0] ?? '';
  const parts = text
    .replace(phone, ' ')
    .split(/[\s,，;；]+/)
    .filter(Boolean);
  // The first part of two to four characters without a digit or an area in it; areas have to be
  // ruled out because many are just as short.
  const name =
    parts.find((part) => part.length > 1 && part.length <= 4 && !readAreas(part).path.length && !/\d/.test(part)) ?? '';
  const { path, rest } = readAreas(parts.filter((part) => part !== name).join(' '));
  const { provinceId, ...levels } = levelsOf(path);
  return {
    data: {
      ...(provinceId > 0 && { provinceId }),
      ...levels,
      name,
      phone: phone.replaceAll(' ', ''),
      addressDetail: rest.trim(),
    },
  };
}

export const customerAddressFunctions: GatewayFunctions = {
  'app.cart.address.queryAddress'({ pin, addressId }: { pin: string; addressId?: string }) {
    const found = addressId ? addressOf(pin, addressId) : undefined;
    // An id that isn't found gives an empty list, not a failure.
    const list = addressId ? (found ? [found] : []) : addressesOf(pin);
    // Companies keep their addresses themselves, in the shopping app; staff may add the first one.
    const addAddressPermission = customerOf(pin)?.level !== 'company' || !addressesOf(pin).length;
    return {
      data: {
        addressList: list.map(answered),
        addAddressPermission,
        maxNum: isWalkIn(pin) ? MOST_ADDRESSES + 1 : MOST_ADDRESSES,
      },
    };
  },
  'app.cart.address.insertAddress'(form: AddressForm) {
    if (!isWalkIn(String(form.pin)) && addressesOf(form.pin).length >= MOST_ADDRESSES)
      return { success: false, code: 'F001', message: '收货地址已达上限' };
    return save(form);
  },
  'app.cart.address.updateAddress'(form: AddressForm) {
    const known = addressOf(form.pin, form.addressId);
    return known ? save(form, known) : refuse('地址不存在');
  },
  'app.ai.address': ({ address = '' }: { address?: string }) => recognise(address),
};
