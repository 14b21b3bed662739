/*
 * Checks who holds a model when several pages share it, and that holders are kept apart by model
 * and by sale.
 */
import { renderHook } from '@testing-library/react';
import { beforeEach, expect, it } from 'vitest';
import { freshApp } from '../../tests/freshApp';
import { getStore, type Sale } from './store';
import { useOwnModel } from './useOwnModel';

beforeEach(() => void freshApp());

/**
 * Each call renders the hook anew and so stands for another page.
 */
const open = (model = 'refund', sale?: Sale) => renderHook(() => useOwnModel(model, sale)).result.current;

it('gives a model to the page that took it last, and lets only that one empty it', () => {
  const below = open();
  // The entries are evaluated from left to right. The second `take` gives false because the page
  // already holds the model itself.
  expect([below.isOwn(), below.take(), below.take(), below.isOwn()]).toEqual([false, false, false, true]);
  const above = open();
  expect([above.isOwn(), above.take(), above.isOwn(), below.isOwn()]).toEqual([false, true, true, false]);
  // `below` has lost the model and can't empty it; `above` can do so once.
  expect([below.leave(), above.leave(), above.leave()]).toEqual([false, true, false]);
  expect(open().take()).toBe(false);
});

it('tells models apart, and sales where one is named', () => {
  const pages = [open(), open('order')];
  const first = getStore().getSale();
  pages.push(open('refund', first));
  getStore().leaveSale();
  pages.push(open('refund', getStore().getSale()));
  expect(pages.map((page) => page.take())).toEqual([false, false, false, false]);
  expect(pages.every((page) => page.isOwn())).toBe(true);
  // The first sale was left, but its page never called `leave`, so it still holds the model there.
  expect(open('refund', first).take()).toBe(true);
});
