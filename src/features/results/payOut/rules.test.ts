/*
 * Pins down the rules of the pay-out forms: what is wrong with an identity filing or a bank
 * account, when a filing takes input, and how banks are grouped. The two tables of problems start
 * from a record without faults and spoil a part of it in each case, so the expected key names the
 * first problem found.
 */
import { expect, test, vi } from 'vitest';
import { accountProblem } from './account/accountRules';
import { acceptsInput, problemOf } from './idCard/filingRules';
import { groupBanks } from './model/groupBanks';

/**
 * Characters 7 to 14 of the number, 19960312, agree with `birthDate`.
 */
const person = { name: '林夏', certificateNo: '330108199603120022', birthDate: '1996-03-12', address: '晴川里 6 幢' };
const complete = {
  isSelected: true,
  frontImgInfo: { imageId: 'f' },
  backImgInfo: { imageId: 'b' },
  currentManInfo: person,
};
/**
 * Cases are merged one level deep, so a changed field needs the whole person around it.
 */
const withPerson = (part: object) => ({ currentManInfo: { ...person, ...part } });

// With several faults the order shows: agreement, then front, then back. A number of 15 digits
// passes, a lower-case x doesn't. An address may have 19 characters but not 20.
test.each([
  [{}, undefined],
  [{ isSelected: false, frontImgInfo: {} }, 'readAgreementFirst'],
  [{ frontImgInfo: {}, backImgInfo: {} }, 'uploadIDCardFrontPhoto'],
  [{ backImgInfo: {} }, 'uploadIDCardBackPhoto'],
  [withPerson({ certificateNo: '33010819960312002x' }), 'IDNumberFormatError'],
  [withPerson({ certificateNo: undefined }), 'IDNumberFormatError'],
  [withPerson({ certificateNo: '330108960312002' }), undefined],
  [withPerson({ birthDate: '2008-12-31' }), undefined],
  [withPerson({ birthDate: '2009-01-01' }), 'birthdateBeOver'],
  [withPerson({ birthDate: '' }), 'birthdateBeOver'],
  [withPerson({ birthDate: 'soon' }), 'birthdateBeOver'],
  [withPerson({ address: ' ' }), 'homeAddressnotBeEmpty'],
  [withPerson({ address: '晴'.repeat(19) }), undefined],
  [withPerson({ address: '晴'.repeat(20) }), 'homeAddressTooLong'],
])('what is wrong with a filing: %j', (part, problem) => {
  // The age limit depends on today, so the date is fixed at 1 January 2026 local time (months
  // count from 0). Counted by calendar year, a birth in 2008 gives 18 and passes, one in 2009
  // gives 17 and fails. Only `Date` is faked; timers stay real.
  vi.useFakeTimers({ now: new Date(2026, 0, 1), toFake: ['Date'] });
  expect(problemOf({ ...complete, ...part })).toBe(problem);
});

// Nothing filed (undefined or 3) is open at once. Approved (0) and failed (1) open only for a
// change, and under review (2) stays closed even then.
test.each([
  [undefined, false, true],
  [3, false, true],
  [0, false, false],
  [0, true, true],
  [1, false, false],
  [1, true, true],
  [2, true, false],
])('a filing in state %s, opened for a change: %s, takes input: %s', (status, editable, isOpen) => {
  expect(acceptsInput({ status }, editable)).toBe(isOpen);
});

const account = {
  bankCardNo: '6200000000000000007',
  bankAccount: '江海银行',
  bankAccountCode: 'JH',
  bankName: '江海银行杭州市滨江区支行',
  bankUnionNo: '1',
  provinceCode: '33',
  provinceName: '浙江省',
  cityCode: '3301',
  cityName: '杭州市',
};

// Missing and empty count alike. Where two fields are empty, the card number is reported before
// the bank and the branch before its union number. The card number that is too long has one digit
// more than the valid one.
test.each([
  [{}, undefined],
  [{ bankCardNo: '', bankAccount: '' }, 'bankCardnotBeEmpty'],
  [{ bankAccount: undefined }, 'bankCannotBeEmpty'],
  [{ bankAccountCode: '' }, 'bankCodeCannotBeEmpty'],
  [{ cityName: '' }, 'bankProCitynotBeEmpty'],
  [{ bankName: '', bankUnionNo: '' }, 'bankBranchCannotBeEmpty'],
  [{ bankUnionNo: '' }, 'unionCodeCannotBeEmpty'],
  [{ bankCardNo: '62000000000000000070' }, 'bankCardNumberFormatError'],
  [{ bankCardNo: '6200 0000' }, 'bankCardNumberFormatError'],
])('what is wrong with an account: %j', (part, problem) => {
  expect(accountProblem({ ...account, ...part })).toBe(problem);
});

// 重庆, 长沙 and 厦门 begin with characters that have several readings, and must stand under C, C and X
// as place names. Lower-case 'abc' goes under A, and a name starting with a digit under '#', ahead
// of the letters.
test('banks stand under the letters of their readings, in the order in which they came', () => {
  const names = ['江海银行', '重庆银行', '建安银行', 'abc Bank', '长沙银行', '厦门银行', '88 银行'];
  const groups = groupBanks(names.map((bankName, at) => ({ bankName, bankCode: String(at) })));
  expect(groups.map(({ group, data }) => [group, ...data.map(({ bankName }) => bankName)])).toEqual([
    ['#', '88 银行'],
    ['A', 'abc Bank'],
    ['C', '重庆银行', '长沙银行'],
    ['J', '江海银行', '建安银行'],
    ['X', '厦门银行'],
  ]);
});
