/*
 * Checks the way from choices in the filter to a search request. The helpers build selections with
 * the real toggles, and filterRequest turns those into parameters, so one row of the table covers
 * both steps. Separate tests cover groups that open and close, and the pattern for price bounds.
 */
import { beforeEach, expect, it, test } from 'vitest';
import { Global, initialGlobal } from '#/shell/Global';
import type { SearchRequest, SelectedAttributes, SelectedBrands } from '../../search/searchRecords';
import { chosenValues, isBound, toggleBrand, toggleGroup, toggleValue } from './choices';
import { filterRequest } from './filterRequest';

/**
 * Id and name differ (A1 and A), so a row shows which of the two went into the request.
 */
const brand = (name: string) => ({ brandId: `${name}1`, brandName: name });
const value = (attrId: string) => ({ attrId, attrName: `value ${attrId}` });
const group = (attrId: string) => ({ attrId, attrName: `group ${attrId}`, extAttrList: [] });

/**
 * Toggles the names in turn from an empty selection, so a repeated name is taken out again: 'A',
 * 'A' ends with an empty brandList.
 */
const chooseBrands = (...names: string[]) =>
  names.reduce<SelectedBrands>((choice, name) => toggleBrand(choice, brand(name)), {});
/**
 * Each pair is an attribute's id and then the id of its group.
 */
const chooseValues = (...pairs: Array<[string, string]>) =>
  pairs.reduce<SelectedAttributes>((choice, [id, parentId]) => toggleValue(choice, value(id), parentId), {});

const none = { selectedBrandObj: {}, selectedExtAttrObj: {}, selectedCateItem: {} };
/**
 * Here pageNum must go back to 1, while qlsp, minPrice and brandName must vanish unless a row
 * chooses them anew.
 */
const current: SearchRequest = {
  pageNum: 4,
  pageSize: 10,
  skuSearchParam: 'tv',
  sortType: 3,
  sourceType: 2,
  qlsp: 1,
  minPrice: '1',
  brandName: 'old',
};
const kept = { pageNum: 1, pageSize: 10, skuSearchParam: 'tv', sortType: 3, sourceType: 2, client: 'android' };

// The table writes a tenant into the shared Global, which would otherwise carry over into the next
// test.
beforeEach(() => Object.assign(Global, initialGlobal()));

// The columns are label, lower bound, upper bound, choices, expected additions and tenant. Groups
// stand in the order of their first value: 12 in 5, 21 in 7 and 13 in 5 give 12||13::5^^21::7. A
// group whose last value is taken back keeps its place, as ::7.
test.each<[string, string, string, Partial<typeof none>, SearchRequest, string?]>([
  ['nothing', '', '', none, {}],
  ['a lower bound', '500', '', none, { minPrice: '500' }],
  ['bounds the wrong way round', '500', '100', none, { minPrice: '100', maxPrice: '500' }],
  ['bounds by number, not by text', '900', '1000', none, { minPrice: '900', maxPrice: '1000' }],
  ['brands', '', '', { selectedBrandObj: chooseBrands('A', 'B') }, { brandName: 'A|=|B' }],
  ['brands in Hong Kong', '', '', { selectedBrandObj: chooseBrands('A', 'B') }, { brandIds: 'A1,B1' }, 'T4'],
  ['a brand taken back', '', '', { selectedBrandObj: chooseBrands('A', 'A') }, {}],
  [
    'a category',
    '',
    '',
    { selectedCateItem: { selectedCateItem: { cateId: '9', cateName: 'TV' } } },
    { thirdCategoryId: '9' },
  ],
  [
    'attributes',
    '',
    '',
    { selectedExtAttrObj: chooseValues(['12', '5'], ['21', '7'], ['13', '5']) },
    { expandName: '12||13::5^^21::7' },
  ],
  [
    'an attribute taken back',
    '',
    '',
    { selectedExtAttrObj: chooseValues(['12', '5'], ['21', '7'], ['21', '7']) },
    { expandName: '12::5^^::7' },
  ],
])(
  'narrows a search by %s, and drops what narrowed it before',
  (_, minPrice, maxPrice, choices, more, tenant = 'F0') => {
    Global.identityInfo.currTenant = tenant;
    expect(filterRequest(current, { minPrice, maxPrice }, { ...none, ...choices })).toEqual({ ...kept, ...more });
  },
);

it('keeps what is chosen in a group that opens and closes', () => {
  const chosen = chooseValues(['12', '5']);
  const open = toggleGroup(toggleGroup(chosen, group('5')), group('7'));
  expect(open.extAttrList).toEqual([group('5'), group('7')]);
  const closed = toggleGroup(open, group('5'));
  expect(closed.extAttrList).toEqual([group('7')]);
  expect(chosenValues(closed, '5')).toEqual(['value 12']);
});

// The full-width digits fail because \d matches only 0 to 9 in JavaScript. Empty text passes, as
// it means no bound.
test.each([
  ['', true],
  ['5', true],
  ['500', true],
  ['0', false],
  ['05', false],
  ['1.5', false],
  ['-3', false],
  ['12 ', false],
  ['１２', false],
])('takes %j as a price bound: %s', (text, isTaken) => expect(isBound(text)).toBe(isTaken));
