/*
 * Tests the recommendations from the raw answer to the press on "more". The first tests call the
 * transforming functions and the tag lookup directly; the last one renders the component against a
 * prepared answer and watches where it navigates.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { Actions } from '#/shell/Actions';
import { Global } from '#/shell/Global';
import { KivLog } from '#/shell/log';
import { HotProductRecommend } from './HotProductRecommend';
import {
  emptyRecommend,
  getTagTextKey,
  type RecommendItem,
  transformArrayResponseData,
  transformResponseData,
} from './strategyProducts';

/**
 * The picture address is empty and the price 1 unless `more` overrides them.
 */
const item = (skuId: string, subType: number, more?: Partial<RecommendItem>): RecommendItem => ({
  skuId,
  skuName: `商品${skuId}`,
  mainImage: '',
  vexaPrice: 1,
  subType,
  ...more,
});

test('an answer becomes a list for each sub-type; what is malformed is left out with a warning', () => {
  // Replaces the logger's output, so that warnings can be counted without being printed.
  const warn = vi.spyOn(KivLog, 'w').mockReturnValue();
  const [a, b] = [item('a', 2), item('b', 2)];
  // Covers four cases at once: a null within a list, a null list, a list that is a string, and the
  // unknown code 9. All of them are dropped, and b under 2 stays.
  expect(transformResponseData({ 2: [a, null, b], 3: null, 4: 'x', 9: [b] })).toEqual({
    ...emptyRecommend,
    mainPush: [a, b],
  });
  // Checked before the calls below, because the keyed form skips unknown codes silently, whereas
  // the single list warns about them.
  expect(warn).not.toHaveBeenCalled();
  expect(transformArrayResponseData([a, item('x', 9), null, b])).toEqual({ ...emptyRecommend, mainPush: [a, b] });
  expect(transformResponseData(null)).toEqual(emptyRecommend);
  expect(transformArrayResponseData({ 2: [a] })).toEqual(emptyRecommend);
  // One for the unknown sub-type 9, one for the null answer and one for the object where a list
  // was expected.
  expect(warn).toHaveBeenCalledTimes(3);
});

// The first two rows differ in the role alone: tag 1 wins over sub-type 3 for a guide, but not for
// a shopkeeper. An unknown sub-type without tag 1 gives an empty key.
test.each([
  [false, 3, [1], 'strategyTagTodayMainPush'],
  [true, 3, [1], 'strategyTagNewProduct'],
  [false, 1, undefined, 'strategyTagSLevel'],
  [false, 9, [2], ''],
])('for a shopkeeper (%s), sub-type %i with the tags %j says "%s"', (isShopKeeper, subType, tagTypes, key) => {
  freshApp();
  Global.identityInfo.isShopKeeper = isShopKeeper;
  expect(getTagTextKey({ subType, tagTypes })).toBe(key);
});

// The guide's titles show that the component's own order counts: 6 stands before 2. The first
// "more" therefore belongs to 6.
test.each<[string, Record<number, RecommendItem[]>, boolean, string[], object]>([
  ['a guide', { 2: [item('a', 2)], 6: [item('b', 6)] }, false, ['今日主推', '主推'], { bundleSubType: 6 }],
  ['a shopkeeper', { 5: [item('a', 5)] }, true, ['大单品'], { path: '/MonthlyHighlight' }],
  ['nobody', {}, false, [], {}],
])('the search recommends to %s', async (_, data, isShopKeeper, titles, page) => {
  const app = freshApp({ answers: { 'app.product.strategy.hot.query': { data } } });
  Global.identityInfo.isShopKeeper = isShopKeeper;
  const push = vi.spyOn(Actions, 'push').mockReturnValue();
  const { container } = render(<HotProductRecommend />);
  await vi.waitFor(() => expect(app.calls.length).toBe(1));
  // Lets pending promises settle within `act`. Without this wait, the case with no titles could
  // pass before its answer had been handled.
  await act(() => new Promise((done) => setTimeout(done)));
  const shown = () => screen.queryAllByRole('heading').map((title) => title.textContent);
  await vi.waitFor(() => expect(shown()).toEqual(titles));
  if (titles.length === 0) {
    expect(container.innerHTML).toBe('');
    return;
  }
  fireEvent.click(screen.getAllByText('查看更多')[0] as HTMLElement);
  await vi.waitFor(() => expect(push).toHaveBeenCalled());
  // `slice(1, -1)` takes the outer braces off, so the expected pair is found at any depth: `{
  // bundleSubType: 6 }` becomes `"bundleSubType":6`.
  expect(JSON.stringify(push.mock.lastCall)).toContain(JSON.stringify(page).slice(1, -1));
});
