/*
 * Checks how `useChoice` keeps two selections, one for sharing and one for editing, while the list
 * it is given changes. The tests call the hook's methods inside `act` and pass longer or different
 * lists through `rerender`, as paging and searching would. The last cases check the shortening of
 * tab names.
 */
import { act, renderHook } from '@testing-library/react';
import { beforeEach, expect, it } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { tabNameOf } from './choice';
import { useChoice } from './useChoice';

/**
 * `to` is exclusive, and the product with id 3 is the one that is off the shelf.
 */
const products = (from: number, to: number) =>
  Array.from({ length: to - from }, (_, at) => ({ skuId: String(from + at), isOffline: from + at === 3 }));
const all = products(0, 40);

// `void` drops the returned app, since Vitest treats a function returned from this hook as its
// clean-up.
beforeEach(() => void freshApp());

const start = (list = all) => renderHook(({ shown }) => useChoice(shown), { initialProps: { shown: list } });

// Of the 40 products 39 could be shared, so with 30 taken `isAllChecked` stays false.
it('shares thirty products at most, and none that is off the shelf', () => {
  const { result } = start();
  act(() => result.current.share(true));
  for (const product of all) act(() => result.current.tick(product));
  expect(result.current.shareSelectedProducts).toHaveLength(30);
  expect(result.current.shareSelectedProducts).not.toContain('3');
  expect(result.current.isAllChecked).toBe(false);
});

it('"all" takes in products that load later, until one is taken out', () => {
  const { result, rerender } = start(products(0, 10));
  act(() => result.current.share(true));
  act(() => result.current.tick(all[5] as (typeof all)[0]));
  act(() => result.current.clickCheckAll());
  // Product 5 was ticked by hand and keeps its first place; the others follow in list order,
  // without 3.
  expect(result.current.shareSelectedProducts.join()).toBe('5,0,1,2,4,6,7,8,9');
  rerender({ shown: products(0, 12) });
  expect(result.current.shareSelectedProducts).toHaveLength(11);
  // Unticking 5 leaves 10 of the 11 and ends "all", so products 12 and 13 are not added below.
  act(() => result.current.tick(all[5] as (typeof all)[0]));
  rerender({ shown: products(0, 14) });
  expect([result.current.shareSelectedProducts.length, result.current.isAllChecked]).toEqual([10, false]);
});

it('"all" takes in nothing that another search finds', () => {
  const { result, rerender } = start(products(0, 2));
  act(() => result.current.share(true));
  act(() => result.current.clickCheckAll());
  act(() => result.current.beginSearch());
  rerender({ shown: products(5, 9) });
  expect([result.current.shareSelectedProducts, result.current.isAllChecked]).toEqual([['0', '1'], false]);
});

it('keeps what is ticked while a page loads, and what is to be shared while others are edited', () => {
  const { result, rerender } = start(products(0, 2));
  act(() => result.current.share(true));
  act(() => result.current.tick(all[1] as (typeof all)[0]));
  act(() => result.current.edit(true));
  // While editing, "all" takes just what is loaded: the two later products stay unticked, unlike
  // when sharing.
  act(() => result.current.clickCheckAll());
  expect([result.current.isAllChecked, result.current.chosen]).toEqual([true, ['0', '1']]);
  rerender({ shown: products(0, 4) });
  expect([result.current.isAllChecked, result.current.chosen]).toEqual([false, ['0', '1']]);
  act(() => result.current.edit(false));
  expect([result.current.mode, result.current.chosen]).toEqual(['share', ['1']]);
});

// The emoji takes two UTF-16 units, so the last name has length 5 and a cut after 4 would leave
// half of it; that half is dropped.
it.each([
  ['新居套装', '新居套装'],
  ['新居套装二', '新居套装...'],
  ['新居套😀', '新居套...'],
])('the tab of %s reads %s', (name, short) => expect(tabNameOf(name)).toBe(short));
