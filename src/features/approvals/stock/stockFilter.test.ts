import { expect, test } from 'vitest';
import { filterFields } from './useStockFilter';

const brandList = ['3001', '3002', '3003'].map((brandId) => ({ brandId, brandName: brandId }));
const category = (field: number) => ({ cateId: '11', cateName: 'x', field });

test.each([
  [{ brandIds: ['3003', '3001', 'gone'] }, { brandIds: '3001,3003' }],
  [{ brandIds: [], category: category(2) }, { secondCategoryId: '11' }],
  [{ brandIds: [], category: category(3) }, { thirdCategoryId: '11' }],
  [{ brandIds: [], category: category(4) }, {}],
])('the filter %o asks for %o', (filter, fields) => {
  const asked = Object.entries(filterFields(filter, { brandList })).filter(([, value]) => value !== undefined);
  expect(Object.fromEntries(asked)).toEqual(fields);
});
