/*
 * Checks the functions behind the address form without rendering a page: whether a form can be
 * sent, what is sent, and how regions are read from a cart, an address or a picker. The form cases
 * start from one complete form and change a part of it, so a result can be traced to that part.
 * Some regions are compared through `Object.values`, which makes the order of their keys part of
 * the expectation.
 */
import { beforeEach, expect, it } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { type AddressForm, addressOf, canClick } from './formRules';
import { type CartLocation, listsOf, namedRegion, regionOfAddress, regionOfCart, regionOfChoice } from './region';

beforeEach(() => void freshApp());

/**
 * County and street are missing here and become empty texts; the form still counts as complete
 * because only the province is required.
 */
const region = regionOfAddress({ provinceId: 330000, provinceName: '浙江省', cityId: 330100, cityName: '杭州市' });
const ready: AddressForm = {
  addressId: null,
  name: '苏晚',
  phone: '13900000101',
  cartIntentPhoneCode: '',
  addressDetail: '江晖路 88 号',
  selectAddress: region,
};

// A masked number passes only together with an `addressId`: a new address with "139****0101" would
// have no full number to keep.
it.each<[string, Partial<AddressForm>, boolean]>([
  ['complete', {}, true],
  ['with a province alone', { selectAddress: regionOfAddress({ provinceId: 330000 }) }, true],
  ['without a region', { selectAddress: regionOfAddress() }, false],
  ['without a name', { name: '  ' }, false],
  ['without a street', { addressDetail: ' ' }, false],
  ['with a short phone number', { phone: '1390000010' }, false],
  ['with a number of Hong Kong', { phone: '61230101', cartIntentPhoneCode: '0852' }, true],
  ['with a number of Hong Kong, called from elsewhere', { phone: '61230101' }, false],
  ['with a number of the mainland, called in Hong Kong', { cartIntentPhoneCode: '0852' }, false],
  ['new, with a masked number', { phone: '139****0101' }, false],
  ['known, with a masked number', { phone: '139****0101', addressId: '7' }, true],
])('takes a form %s: %#', (_, part, expected) => {
  expect(canClick({ ...ready, ...part })).toBe(expected);
});

it('sends the address in one as well, the id of a known one, the flags of a new one', () => {
  const owner = { pin: 'su_wan', flagInfo: '01' };
  const sent = addressOf({ ...ready, name: ' 苏晚 ' }, owner);
  expect(sent).toMatchObject({ name: '苏晚', cityId: 330100, countyId: '', flagInfo: '01', mobile: '13900000101' });
  expect(sent.fullAddress).toBe('浙江省杭州市江晖路 88 号');
  // A province and a city of the same name are both written out; the repetition is not removed.
  const municipality = regionOfAddress({
    provinceId: 310000,
    provinceName: '上海市',
    cityId: 310100,
    cityName: '上海市',
  });
  expect(addressOf({ ...ready, selectAddress: municipality }, owner).fullAddress).toBe('上海市上海市江晖路 88 号');
  expect(sent).not.toHaveProperty('addressId');
  expect(addressOf({ ...ready, addressId: '7' }, owner)).toMatchObject({ addressId: '7', pin: 'su_wan' });
});

// In "1-11-111-0" the street stays the number 0, while "undefined" and missing parts become empty
// texts. A name without "-" is taken as the province's only when there is a single id, so "浙江省杭州市"
// for "1-11" gives no names at all.
it.each<[CartLocation, (string | number)[]]>([
  [
    { productCartLocationId: '1-11-111-0', productCartLocationName: '浙江省-杭州市-滨江区' },
    [1, '浙江省', 11, '杭州市', 111, '滨江区', 0, ''],
  ],
  [{ productCartLocationId: '1', productCartLocationName: '浙江省' }, [1, '浙江省', '', '', '', '', '', '']],
  [{ productCartLocationId: '1-11', productCartLocationName: '浙江省杭州市' }, [1, '', 11, '', '', '', '', '']],
  [{ productCartLocationId: '1-undefined-' }, [1, '', '', '', '', '', '', '']],
  [{}, ['', '', '', '', '', '', '', '']],
])('begins with the region of the cart %j', (location, expected) => {
  expect(Object.values(regionOfCart(location))).toEqual(expected);
});

it('reads the choice of an area without streets', () => {
  // The value "0" is kept as the street's id, which tells an area without streets from a street
  // not yet chosen.
  const none = { name: '', value: '0' };
  const choice = [
    { name: '浙江省', value: '1' },
    { name: '杭州市', value: '11' },
    { name: '滨江区', value: '111' },
    none,
  ];
  expect(Object.values(regionOfChoice(choice))).toEqual(['1', '浙江省', '11', '杭州市', '111', '滨江区', '0', '']);
});

it('takes names and lists only from where the region lies', () => {
  const lists = {
    province: [{ areaId: 330000, name: '浙江省' }],
    city: [{ areaId: 330100, name: '杭州市' }],
    area: [{ areaId: 440305, name: '南山区' }],
    street: [{ areaId: 330108002, name: '长河街道' }],
  };
  // The county 330108 is not in the area list, so that list is dropped and the street list with
  // it, although it does contain 330108002.
  const wanted = regionOfCart({ productCartLocationId: '330000-330100-330108-330108002' });
  expect(namedRegion(wanted, lists)).toMatchObject({ provinceName: '浙江省', cityName: '杭州市', areaName: '' });
  expect(listsOf(wanted, lists)).toEqual({ ...lists, area: [], street: [] });
});
