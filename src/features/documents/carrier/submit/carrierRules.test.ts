/*
 * Checks the rules of the carrier form without rendering it: which fault is told first, which
 * choices fall away after another one, and what the filed document holds. The cases start from one
 * complete set of choices and texts and change only what they are about, so a failing case points
 * to its own change. That shared set must stay free of faults.
 */
import { expect, test } from 'vitest';
import { type CarrierTexts, carrierFault, carrierForm } from './carrierRules';
import { type Choices, type Picker, withChoice } from './choices';

/**
 * The name stands in the choice and in the record, as `carrierForm` takes department and brand
 * names from the choice but those of colleagues from the record.
 */
const choice = (key: string, more: object = {}) => ({ key, name: `N${key}`, record: { name: `N${key}`, ...more } });
/**
 * Gives "a" and "a-pin", so that a mix-up of the two accounts, or of two roles, would show.
 */
const person = (name: string) => choice(name, { vexaErp: name, pin: `${name}-pin` });
/**
 * The records hold only the fields that are read, hence the cast. The package type has the key
 * "11" but the id 11, which lets the test see which of the two is filed.
 */
const choices = {
  department: choice('G1', { optDeptCode: 'G1' }),
  brand: choice('8', { brandId: 8 }),
  shoppingGuide: person('a'),
  shoppingGuideLeader: person('b'),
  businessSpecialist: person('c'),
  businessManager: person('d'),
  operator: choice('1', { code: '1' }),
  packageType: choice('11', { id: 11 }),
  userType: choice('2', { code: '2' }),
  packageName: choice('P', { id: 'P', monthlyAmount: 129 }),
} as unknown as Choices;
/**
 * The prepaid amount sits exactly on the limit, so the first case also proves that 10000 is
 * allowed. The remark has blanks around it to show the trimming.
 */
const texts: CarrierTexts = {
  customerName: '苏晚',
  prepayAmount: '10000',
  mainItemAmount: '',
  ispNum: '178',
  orderRemark: ' 周六 装 ',
  businessPhone: '13900000101',
  areaCode: '',
};

// Each row names a case, the choices taken away, the texts typed instead and the fault expected.
// "1x" turns into NaN and must be caught by the limit.
test.each<[string, Partial<Record<Picker, undefined>>, Partial<CarrierTexts>, string | undefined]>([
  ['all is there', {}, {}, undefined],
  ['a brand is not needed', { brand: undefined }, {}, undefined],
  ['the first thing missing is told', { department: undefined, operator: undefined }, {}, 'qingXuanZeGuiZu'],
  ['a colleague was taken back', { businessManager: undefined }, { prepayAmount: '' }, 'qingShuRuYeWuFuZeRen'],
  ['nothing prepaid is 0', {}, { prepayAmount: '0' }, undefined],
  ['no amount', {}, { prepayAmount: '' }, 'enterPrepaymentAmount'],
  ['too much', {}, { prepayAmount: '10001' }, 'prepaymentAmountExceedsLimit'],
  ['no number at all', {}, { prepayAmount: '1x' }, 'prepaymentAmountExceedsLimit'],
  ['no carrier number', {}, { ispNum: '' }, 'operatorNumberCannotBeEmpty'],
  ['a hostile remark', {}, { orderRemark: '<b>' }, 'noEmojisOrSpecialChars'],
  ['eight digits here', {}, { businessPhone: '61230101' }, 'enterValidPhone'],
  ['eight digits in Hong Kong', {}, { businessPhone: '61230101', areaCode: '0852' }, undefined],
])('%s', (_, missing, typed, fault) => {
  // A key set to undefined overwrites the complete choice when spread, which is how a picker goes
  // missing.
  expect(carrierFault({ ...choices, ...missing }, { ...texts, ...typed })).toBe(fault);
});

// The last row chooses operator "1" again: the key is the same, so nothing falls away.
test.each<[Picker, string, Picker[]]>([
  ['department', 'G2', ['brand']],
  ['operator', '3', ['packageType', 'packageName']],
  ['packageType', '12', ['packageName']],
  ['userType', '3', ['packageName']],
  ['packageName', 'Q', []],
  ['operator', '1', []],
])('another choice of %s (%s) takes away %s', (picker, key, gone) => {
  // The names come out in the order of `choices`, which is why 'packageType' stands before
  // 'packageName'.
  const now = withChoice(choices, picker, choice(key));
  expect(Object.keys(choices).filter((name) => !now[name as Picker])).toEqual(gone);
});

// `toMatchObject` looks only at the fields listed, so others may be added to the document without
// breaking this.
test('the document names customer, colleagues and photos', () => {
  const draft = { sessionId: 'r', customerPin: 'su_wan', choices, userName: '林夏' };
  const photos = ['x', 'y', 'z'].map((imageKey) => ({ imageKey }));
  expect(carrierForm({ ...draft, texts, photos })).toMatchObject({
    customerPin: 'su_wan',
    comboRuleId: 'P',
    monthlyAmount: 129,
    departmentName: 'NG1',
    // As the lists had them.
    ispTypeId: '1',
    comboCategoryId: 11,
    brandId: 8,
    departmentCode: 'G1',
    shoppingGuideErp: 'a',
    shoppingGuideLeaderPin: 'b-pin',
    specialistName: 'Nc',
    specialistLeaderErp: 'd',
    orderRemark: '周六 装',
    hbSaveCertInfoReqDTO: { sessionId: 'r', name: '林夏', imageKeys: 'x,y,z' },
  });
  // Without brand and photos the fields are still there, empty or null, whereas an empty area code
  // must leave no key at all.
  const bare = carrierForm({ ...draft, choices: { ...choices, brand: undefined }, texts, photos: [] });
  expect(bare).toMatchObject({ hbSaveCertInfoReqDTO: null, brandId: '', brandName: '' });
  expect(bare).not.toHaveProperty('businessPhoneMcc');
  expect(carrierForm({ ...draft, texts: { ...texts, areaCode: '0852' }, photos }).businessPhoneMcc).toBe('0852');
});
