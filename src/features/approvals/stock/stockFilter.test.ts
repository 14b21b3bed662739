/*
 * Checks the way from a chosen filter to the fields of the question, with what is no longer on
 * offer left out.
 */
import { expect, test } from 'vitest';
import { filterFields, withinOptions } from './useStockFilter';

const brandList = ['3001', '3002', '3003'].map((brandId) => ({ brandId, brandName: brandId }));
/**
 * The number is both id and level, so category 4 is on offer but has no field of its own and asks
 * for nothing. Brands come out in the order offered, not the order chosen.
 */
const category = (field: number) => ({ cateId: String(field), cateName: 'x', field });
const options = { brandList, cateList: [{ ...category(1), cateList: [2, 3, 4].map(category) }] };

test.each([
  [{ brandIds: ['3003', '3001', 'gone'] }, { brandIds: '3001,3003' }],
  [{ brandIds: [], category: category(2) }, { secondCategoryId: '2' }],
  [{ brandIds: [], category: category(3) }, { thirdCategoryId: '3' }],
  [{ brandIds: [], category: category(4) }, {}],
  [{ brandIds: [], category: { ...category(2), cateId: 'gone' } }, {}],
])('the filter %o asks for %o', (filter, fields) => {
  const asked = Object.entries(filterFields(withinOptions(filter, options))).filter(([, value]) => value !== undefined);
  expect(Object.fromEntries(asked)).toEqual(fields);
});
