/*
 * Tests the strip of recommended products: first the merging and ordering as a plain function,
 * then the rendered component. The second test covers both the empty strip and the press on a
 * card, with a mocked router that records where it leads.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { type Router, setActions } from '#/shell/Actions';
import { emptyRecommend } from '../../recommend/strategyProducts';
import { getAllProducts, StrategyProductRecommend } from './StrategyProductRecommend';

/**
 * With isToday the item gets tag type 1, which is what moves it to the front.
 */
const product = (skuId: string, isToday = false) => ({
  skuId,
  skuName: `商品 ${skuId}`,
  mainImage: '',
  vexaPrice: 1299,
  subType: 2,
  tagTypes: isToday ? [1] : [],
});
const strip = (recommendData = emptyRecommend) =>
  render(<StrategyProductRecommend recommendData={recommendData} onScrollStart={() => {}} onScrollEnd={() => {}} />);

beforeEach(() => void freshApp());

test('what is pushed today comes first, and each product once', () => {
  // Merged in order this is big, both, today, main, today 2; the second 'both' is dropped, and
  // then the two tagged ones move ahead.
  const record = {
    ...emptyRecommend,
    bigProduct: [product('big'), product('both')],
    trending: [product('today', true), product('both')],
    mainPush: [product('main'), product('today 2', true)],
    todayMainPush: [product('not in the strip', true)],
  };
  expect(getAllProducts(record).map(({ skuId }) => skuId)).toEqual(['today', 'today 2', 'big', 'both', 'main']);
});

test('without a card there is no strip; a card opens its product with the price it shows', () => {
  // A product that is only in todayMainPush makes no card, so nothing renders.
  const { container, unmount } = strip({ ...emptyRecommend, todayMainPush: [product('today', true)] });
  expect(container.textContent).toBe('');
  unmount();

  const push = vi.fn();
  // The router has just the two methods given here, so the cast hides that the rest are absent.
  setActions({ getCurrentRoutes: () => [], push } as Partial<Router> as Router);
  strip({ ...emptyRecommend, newProduct: [product('7')] });
  fireEvent.click(screen.getByRole('button', { name: /商品 7/ }));
  expect(push).toHaveBeenCalledWith({ routeName: 'ProductDetail', props: { skuId: '7', skuPrice: 1299 } });
});
